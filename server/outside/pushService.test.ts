/*
 * Tests pushes over real WebSockets against a server that runs for the whole file. openPage
 * connects as a browser would and waits for its token, which must be registered for the user
 * before pushes can arrive. The steps of the test build on each other: they reuse one token, and
 * each page keeps the pushes it has received so far.
 */
import { WebSocket } from "ws";
import { type RunningServer, startServer } from "../index";
import { signIn } from "../testing/visitor";

let server: RunningServer;
beforeAll(async () => {
  server = await startServer();
});
afterAll(() => server.close());

type Message = { token?: string; push?: { notification: { title: string } } };

/** A browser page that listens for pushes. */
async function openPage(token = "") {
  const line = new WebSocket(`${server.url.replace("http", "ws")}/outside/push?token=${token}`);
  const messages: Message[] = [];
  // Added before the wait below, so the token is already in messages when that wait ends.
  line.on("message", (data) => messages.push(JSON.parse(String(data))));
  await new Promise((resolve) => line.once("message", resolve));
  return {
    token: messages[0]?.token ?? "",
    async readTitles(count: number) {
      // The first message holds the token, so readTitles(2) waits until there are 3 messages.
      while (messages.length <= count) await new Promise((resolve) => line.once("message", resolve));
      return messages.slice(1).map(({ push }) => push?.notification.title);
    },
    async close() {
      line.close();
      await new Promise((resolve) => line.once("close", resolve));
    },
  };
}

const push = (title: string, type: "news" | "voip_call" = "news") => ({
  notification: { title, body: "" },
  data: { type },
});

test("pushes reach the browser that the user has registered, even if it was closed", async () => {
  const vera = signIn(server, "vera");
  const send = (title: string, type?: "voip_call") =>
    server.core.pushes.send(vera.user.ID, push(title, type));
  const page = await openPage();
  // No token belongs to the user yet, so this push isn't kept: the first title read later is "a".
  send("before the registration");
  await vera.post("/push-tokens/register", { token: page.token, deviceId: "browser" });
  send("a");
  expect(await page.readTitles(1)).toEqual(["a"]);

  await page.close();
  send("b");
  send("a call", "voip_call"); // is over by the time the page opens again
  const later = await openPage(page.token);
  expect(later.token).toBe(page.token);
  send("c");
  expect(await later.readTitles(2)).toEqual(["b", "c"]);

  // The tabs of one browser share its storage, so each push goes to only one of them.
  const tab = await openPage(page.token);
  send("d");
  expect(await tab.readTitles(1)).toEqual(["d"]);
  await tab.close();
  send("e");
  expect(await later.readTitles(3)).toEqual(["b", "c", "e"]);
});
