/** Loads the module in a browser with a storage limit in characters. Without a limit, the storage is disabled. */
function start(room?: number, kept: Record<string, string> = {}) {
  const storage = {
    getItem: (key: string) => kept[key] ?? null,
    setItem(key: string, text: string) {
      // Only the values count towards the limit, not their keys. The new text takes the place of
      // the old one before counting.
      const texts = Object.values({ ...kept, [key]: text });
      if (texts.join("").length > (room ?? 0)) throw new Error("QuotaExceededError");
      kept[key] = text;
    },
    removeItem: (key: string) => void delete kept[key],
  };
  const get = () => {
    // The access to `localStorage` itself throws, which `openStorage` has to catch.
    if (room === undefined) throw new Error("SecurityError");
    // Its keys are those of the stored values.
    return new Proxy(storage, {
      ownKeys: () => Object.keys(kept),
      // `Object.keys` skips keys without an enumerable descriptor, and the proxy's target has none
      // of the stored keys.
      getOwnPropertyDescriptor: () => ({ enumerable: true, configurable: true }),
    });
  };
  Object.defineProperty(globalThis, "localStorage", { configurable: true, get });
  // `localTexts` opens the storage once while it loads and remembers unsaved values, so each test
  // needs a new instance. Both modules are required after the reset so that they share the same
  // `fullStorage`.
  jest.resetModules();
  const { localTexts }: typeof import("./localTexts") = require("./localTexts");
  const { watchFullStorage }: typeof import("./fullStorage") = require("./fullStorage");
  const tell = jest.fn();
  watchFullStorage(tell);
  return { texts: localTexts("app:"), kept, tell };
}

// With room for one character the token is stored first. The user then doesn't fit, so the token
// is taken out of the storage too, and nothing lasts.
test.each([
  ["has free storage", 2, { "app:token": "t", "app:user": "u" }],
  ["has full storage", 1, {}],
  ["has no storage", undefined, {}],
])("a browser that %s keeps all values until the page is closed", (_, room, lasting) => {
  const { texts, kept } = start(room);
  texts.set("token", "t");
  texts.set("user", "u");
  expect([texts.get("token"), texts.get("user")]).toEqual(["t", "u"]);
  expect(kept).toEqual(lasting);
  texts.delete("user");
  expect(texts.get("user")).toBeUndefined();
});

// The values take 4 + 1 + 5 = 10 of 12 characters. "long talk" would make it 15, but 10 without
// the cached inbox. "a very long talk" still needs 17 without it.
test.each([
  ["the user's data replaces cached data if the storage is full", "chats", "long talk", "long talk", 0],
  [
    "if that isn't enough, the old value stays and the user is warned",
    "chats",
    "a very long talk",
    "talk",
    1,
  ],
  [
    "a cache replaces no other values, and causes no warning",
    "chat_inbox_v1",
    "a great many letters",
    "inbox",
    0,
  ],
])("%s", (_, key, text, lasting, told) => {
  const before = { "app:chats": "talk", "app:user": "V", "app:chat_inbox_v1": "inbox" };
  const { texts, kept, tell } = start(12, before);
  texts.set(key, text);
  // The new text is readable in this tab even where the storage kept the old one.
  expect(texts.get(key)).toBe(text);
  expect(kept[`app:${key}`]).toBe(lasting);
  expect(tell).toHaveBeenCalledTimes(told);
});

test("with full storage each tab has a complete session: the stored one or its own", () => {
  const { texts, kept } = start(10, { "app:user": "V", "app:token": "v1" });
  // The longer name doesn't fit, but a stored profile exists, so that one stays and the session
  // isn't moved into the tab.
  texts.set("user", "a very long name");
  expect([texts.get("user"), texts.get("token")]).toEqual(["V", "v1"]);

  for (const key of ["user", "token"]) texts.delete(key);
  texts.set("user", "Boris");
  // "Boris" fits, but with "b-long" there are 11 characters for a room of 10, so both values move
  // into this tab.
  texts.set("token", "b-long");
  expect(kept).toEqual({});
  Object.assign(kept, { "app:user": "A", "app:token": "a1", "app:refreshToken": "a2" }); // by another tab
  // The refresh token must be undefined: taking it from the other tab would mix two accounts.
  expect(["user", "token", "refreshToken"].map(texts.get)).toEqual(["Boris", "b-long", undefined]);
  texts.delete("token");
  expect([texts.get("token"), kept["app:token"]]).toEqual([undefined, "a1"]);
});
