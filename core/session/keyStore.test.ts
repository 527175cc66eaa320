import { createTextStorage } from "platform/textStorage";

/** What the phone keeps in its encrypted store from one start to the next. */
const encrypted = new Map<string, string>();

/** The session as the app finds it at a start, and what people can do with it. */
async function start(hasKeyStore: boolean) {
  const { asyncStore } = require("platform/asyncStore");
  jest.resetModules();
  jest.doMock("platform/asyncStore", () => ({ asyncStore }));
  jest.doMock("platform/fastStorage", () => ({
    openFastStorage() {
      if (hasKeyStore) return createTextStorage(encrypted);
      throw new Error("The key store has failed");
    },
  }));
  const { log }: typeof import("core/log") = require("core/log");
  jest.spyOn(log, "info").mockReturnValue();
  jest.spyOn(log, "failure").mockReturnValue();
  const session: typeof import("./session") = require("./session");
  const { getAccessToken }: typeof import("./tokens") = require("./tokens");
  await session.restoreSession();
  const who = [session.getSession().user?.ID, await getAccessToken()];
  return { ...session, asyncStore, who };
}

test("a phone whose key store fails keeps people signed in, and their tokens in the open only as long as it does", async () => {
  global.fetch = jest.fn(async () => new Response("{}"));
  const first = await start(true);
  await first.login({ ID: 1 }, "token of Vera");

  const broken = await start(false);
  await broken.login({ ID: 2 }, "token of Arjun");
  expect((await start(false)).who).toEqual([2, "token of Arjun"]);

  const mended = await start(true);
  expect(mended.who).toEqual([2, "token of Arjun"]);
  expect(await mended.asyncStore.getItem("token")).toBeNull();

  await (await start(false)).login({ ID: 1 }, "token of Vera");
  await (await start(false)).logout();
  expect((await start(true)).who).toEqual([undefined, undefined]);
});
