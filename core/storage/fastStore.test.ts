/*
 * Tests the fallback to memory and the copying of values from the asynchronous store. The fast
 * store is opened while its module loads, so `start` sets up the mocks first and then requires new
 * copies of the modules. A normal import at the top would share one store among the tests.
 */
import type { AsyncStore } from "platform/asyncStore.types";
import type { OpenFastStorage } from "platform/fastStorage.types";

/** Loads the modules as on a fresh start, with the given stored values. */
function start(texts: Record<string, string>, open?: OpenFastStorage) {
  jest.resetModules();
  // The spy can remain from an earlier test, so its calls are cleared to keep the count of
  // warnings correct.
  jest.spyOn(console, "warn").mockClear().mockReturnValue();
  const multiGet: AsyncStore["multiGet"] = async (keys) => keys.map((key) => [key, texts[key] ?? null]);
  jest.doMock("platform/asyncStore", () => ({ asyncStore: { multiGet } }));
  if (open) jest.doMock("platform/fastStorage", () => ({ openFastStorage: open }));
  const store: typeof import("./fastStore") = require("./fastStore");
  const { migrateToFastStore }: typeof import("./migrateToFastStore") = require("./migrateToFastStore");
  return { ...store, migrateToFastStore };
}

test("without the native store, values are kept in memory, and one warning is logged", () => {
  const { fastStoreSetBool, fastStoreGetBool, fastStoreGetString, fastStoreSetString } = start({}, () => {
    throw new Error("No native half");
  });
  fastStoreSetBool("seen", true);
  fastStoreSetString("word", "yes");
  // Booleans are kept as texts. "yes" is neither "true" nor "false", so it reads as undefined.
  expect([fastStoreGetString("seen"), fastStoreGetBool("seen"), fastStoreGetBool("word")]).toEqual([
    "true",
    true,
    undefined,
  ]);
  expect(console.warn).toHaveBeenCalledTimes(1);
});

test("values of earlier versions are copied once, without overwriting newer ones", async () => {
  const texts = { user: '{"ID":1}', pushToken: "null", active_math_id: "old" };
  const { migrateToFastStore, ...store } = start(texts);
  // Deliberately not awaited, so that the next line writes a newer value while the copying is
  // still under way.
  const copying = migrateToFastStore();
  store.fastStoreSetString("active_math_id", "chosen meanwhile");
  await copying;
  expect(store.fastStoreGetString("user")).toBe('{"ID":1}');
  expect(store.fastStoreContains("pushToken")).toBe(false);
  expect(store.fastStoreGetString("active_math_id")).toBe("chosen meanwhile");

  // The old store still has this value, so a second copying would bring it back.
  store.fastStoreDelete("user");
  await migrateToFastStore();
  expect(store.fastStoreContains("user")).toBe(false);
});
