import { createTextStorage } from "platform/textStorage";

/** The phone's encrypted storage, which persists between starts. */
const encrypted = new Map<string, string>();

/** Loads the session modules as on a fresh start. */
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

test("users stay signed in if the phone's key store fails, and their tokens are unencrypted only until it works again", async () => {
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
