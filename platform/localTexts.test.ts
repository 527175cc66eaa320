/** The module as it starts in a browser with room for so many texts; without a number nothing may be stored there. */
function start(room?: number) {
  const kept: Record<string, string> = {};
  const storage = {
    getItem: (key: string) => kept[key] ?? null,
    setItem(key: string, text: string) {
      if (!(key in kept) && Object.keys(kept).length === room) throw new Error("QuotaExceededError");
      kept[key] = text;
    },
    removeItem: (key: string) => void delete kept[key],
  };
  const get = () => {
    if (room === undefined) throw new Error("SecurityError");
    return storage;
  };
  Object.defineProperty(globalThis, "localStorage", { configurable: true, get });
  jest.resetModules();
  const { localTexts }: typeof import("./localTexts") = require("./localTexts");
  return { texts: localTexts("app:"), kept };
}

test.each([
  ["has room", 2, { "app:token": "t", "app:user": "u" }],
  ["is full", 1, { "app:token": "t" }],
  ["keeps nothing", undefined, {}],
])("a browser that %s carries the app until it is closed", (_, room, lasting) => {
  const { texts, kept } = start(room);
  texts.set("token", "t");
  texts.set("user", "u");
  expect([texts.get("token"), texts.get("user")]).toEqual(["t", "u"]);
  expect(kept).toEqual(lasting);
  texts.delete("user");
  expect(texts.get("user")).toBeUndefined();
});
