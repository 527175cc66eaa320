/*
 * Tests the routes around a call on one running server: donations, reports, relay credentials and
 * the STUN reply. State carries over from test to test, so the donation test compares the balance
 * with an earlier reading. The relay test starts a server of its own, because it needs other
 * settings.
 */
import { createHmac } from "node:crypto";
import { createSocket } from "node:dgram";
import { once } from "node:events";
import { type RunningServer, startServer } from "../index";
import { answerBinding } from "../outside/stun";
import { signIn } from "../testing/visitor";

let server: RunningServer;
beforeAll(async () => {
  server = await startServer();
});
afterAll(() => server.close());

test("a donation after a call is paid once, in whole amounts, and only from a sufficient balance", async () => {
  const vera = signIn(server, "vera");
  const balance = () => server.core.wallet.balance(vera.user.ID).balance;
  const before = balance();
  const give = async (callSessionId: string, amount: unknown) =>
    (await vera.post("/calls/support-transfer", { callSessionId, amount })).status;
  expect(await give("call-1", 10)).toBe(200);
  expect(await give("call-1", 10)).toBe(200); // a retry after a lost response
  // Needs a new call, as a known one would count as a retry. The first donation has lowered the
  // balance, so this is always too much: from 50.5, it asks for 51 when 40.5 is left.
  expect(await give("call-2", Math.ceil(before))).toBe(402);
  for (const amount of [0, -5, 1.5, undefined]) expect(await give("call-3", amount)).toBe(400);
  expect(balance()).toBe(before - 10);
});

test("accepts reports, and rejects those without a call", async () => {
  const { post } = signIn(server, "arjun");
  const report = { callSessionId: "call-1", event: "call_ended", result: "local", platform: "web" };
  expect((await post("/calls/diagnostics", report)).status).toBe(200);
  expect((await post("/calls/diagnostics", { event: "call_ended" })).status).toBe(400);
  const feedback = { callSessionId: "call-1", rating: 5, reasons: [], platform: "web" };
  // The second round has the same user, call and topic, so it replaces the stored row instead of
  // failing on the primary key.
  for (const _ of ["first", "again"]) expect((await post("/calls/feedback", feedback)).status).toBe(200);
  expect((await post("/calls/feedback", { callSessionId: "call-1" })).status).toBe(400);
});

test("relay credentials expire after a day", async () => {
  const turnSecret = "shared";
  const other = await startServer({ turnUrls: "turn:a:3478,turns:a:5349", turnSecret });
  const { get, user } = signIn(other, "vera");
  const [given] = (await get("/turn-credentials")).body.iceServers;
  await other.close();
  const [ends, owner] = given.username.split(":");
  expect(given.urls).toEqual(["turn:a:3478", "turns:a:5349"]);
  expect(Number(owner)).toBe(user.ID);
  // A precision of -1 allows a difference of less than 5 seconds, which covers the rounding to
  // whole seconds and the time that the request took.
  expect(Number(ends) - Date.now() / 1000).toBeCloseTo(24 * 3600, -1);
  expect(given.credential).toBe(createHmac("sha1", turnSecret).update(given.username).digest("base64"));
});

test("the built-in STUN server returns the address of the device", async () => {
  // The example of RFC 5769.
  const head = Buffer.from("000100002112a442b7e7a701bc34d686fa87dfae", "hex");
  const answer = answerBinding(head, "192.0.2.1", 32853)?.toString("hex");
  expect(answer).toBe("0101000c2112a442b7e7a701bc34d686fa87dfae002000080001a147e112a643");
  expect(answerBinding(Buffer.from("GET / HTTP/1.1\r\n\r\n"), "192.0.2.1", 1)).toBeUndefined();
  expect(answerBinding(head, "192.0.2.1", 0)).toBeUndefined(); // no port to reply to

  const { body } = await signIn(server, "vera").get("/turn-credentials");
  const device = createSocket("udp4");
  // The server answers UDP on the same port number as HTTP.
  device.send(head, Number(new URL(server.url).port), "127.0.0.1");
  const [heard] = await once(device, "message");
  device.close();
  expect(heard.subarray(0, 2).toString("hex")).toBe("0101");
  // Without TURN addresses in the settings, the list names this server itself, with the port it
  // really listens on.
  expect(body.iceServers[0].urls[0]).toMatch(new RegExp(`^stun:.*:${new URL(server.url).port}$`));
});
