import type { AsyncStore } from "platform/asyncStore.types";
import type { OpenFastStorage } from "platform/fastStorage.types";

/** The modules as they are after a start, on a device that remembers the given texts. */
function start(texts: Record<string, string>, open?: OpenFastStorage) {
  jest.resetModules();
  jest.spyOn(console, "warn").mockClear().mockReturnValue();
  const multiGet: AsyncStore["multiGet"] = async (keys) => keys.map((key) => [key, texts[key] ?? null]);
  jest.doMock("platform/asyncStore", () => ({ asyncStore: { multiGet } }));
  if (open) jest.doMock("platform/fastStorage", () => ({ openFastStorage: open }));
  const store: typeof import("./fastStore") = require("./fastStore");
  const { migrateToFastStore }: typeof import("./migrateToFastStore") = require("./migrateToFastStore");
  return { ...store, migrateToFastStore };
}

test("a device without the fast store works from memory, and complains once", () => {
  const { fastStoreSetBool, fastStoreGetBool, fastStoreGetString, fastStoreSetString } = start({}, () => {
    throw new Error("No native half");
  });
  fastStoreSetBool("seen", true);
  fastStoreSetString("word", "yes");
  expect([fastStoreGetString("seen"), fastStoreGetBool("seen"), fastStoreGetBool("word")]).toEqual([
    "true",
    true,
    undefined,
  ]);
  expect(console.warn).toHaveBeenCalledTimes(1);
});

test("what earlier versions kept is copied once, but never over something newer", async () => {
  const texts = { user: '{"ID":1}', pushToken: "null", active_math_id: "old" };
  const { migrateToFastStore, ...store } = start(texts);
  const copying = migrateToFastStore();
  store.fastStoreSetString("active_math_id", "chosen meanwhile");
  await copying;
  expect(store.fastStoreGetString("user")).toBe('{"ID":1}');
  expect(store.fastStoreContains("pushToken")).toBe(false);
  expect(store.fastStoreGetString("active_math_id")).toBe("chosen meanwhile");

  store.fastStoreDelete("user");
  await migrateToFastStore();
  expect(store.fastStoreContains("user")).toBe(false);
});
