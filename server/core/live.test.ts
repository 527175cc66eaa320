/*
 * Runs the WebSocket connections against one real server: who may connect, the order of frames,
 * malformed input, presence and shutdown. Each test signs in its own users and connects through
 * `listen`. The server is shared, so an advanced clock or a registered handler stays in place for
 * later tests, and the test that closes the server has to come last.
 */
import type { Contact } from "core/directory/contact";
import { WebSocket } from "ws";
import { type RunningServer, startServer } from "../index";
import { signIn, visit } from "../testing/visitor";

let server: RunningServer;
beforeAll(async () => {
  server = await startServer({ testControls: true });
});
afterAll(() => server.close());

/** Opens a user's WebSocket and records its frames. */
function listen(user: number, token = "") {
  const address = `${server.url.replace("http", "ws")}/api/ws/${user}?token=${encodeURIComponent(token)}`;
  const socket = new WebSocket(address);
  const frames: Record<string, unknown>[] = [];
  // Both promises start listening at once, so an event that fires before a test awaits it isn't
  // lost.
  const isOpen = new Promise((resolve) => socket.once("open", resolve));
  const closed = new Promise<number>((resolve) => socket.once("close", resolve));
  const next = () => new Promise((resolve) => socket.once("message", resolve));
  // Registered before any listener of `next`, so a frame is already in `frames` when `next`
  // resolves.
  socket.on("message", (data) => frames.push(JSON.parse(String(data))));
  return { socket, frames, isOpen, closed, next };
}

test("only the user themselves can open their WebSocket", async () => {
  const vera = signIn(server, "vera");
  const arjun = signIn(server, "arjun");
  // The app refreshes its tokens at 4401, and must not at the other code.
  expect(await listen(vera.user.ID, "nonsense").closed).toBe(4401);
  // Arjun's token is valid, so it passes authentication and fails only when its user is compared
  // with the ID in the path.
  expect(await listen(vera.user.ID, arjun.tokens.accessToken).closed).toBe(4403);
});

test("frames reach all devices of a user in the order they were sent", async () => {
  const { user, tokens } = signIn(server, "vera");
  const devices = [listen(user.ID, tokens.accessToken), listen(user.ID, tokens.accessToken)];
  await Promise.all(devices.map(({ isOpen }) => isOpen));
  // Sizes grow from 0 to 499 characters of three bytes each, so a frame that is cut, lost or
  // overtaken breaks the comparison.
  const sent = Array.from({ length: 500 }, (_, index) => ({ type: "text", index, text: "ॐ".repeat(index) }));
  for (const frame of sent) server.core.live.send(user.ID, frame);
  server.core.live.send(user.ID, { type: "last" });
  for (const { frames, next, socket } of devices) {
    // Checks before it waits: the second device may have received everything while the first was
    // read, and `next` would then never resolve.
    while (frames.at(-1)?.type !== "last") await next();
    expect(frames.slice(0, -1)).toEqual(sent);
    socket.close();
  }
});

test("a malformed frame gets an error, and the connection stays open", async () => {
  const { user, tokens } = signIn(server, "vera");
  const { socket, frames, isOpen, next, closed } = listen(user.ID, tokens.accessToken);
  await isOpen;
  const log = jest.spyOn(console, "error").mockImplementation();
  server.core.live.on("fails", async () => {
    throw new Error("A server error");
  });
  const broken = ["{", "7", "null", '{"type":7}', Buffer.from([0, 255]), '{"type":"fails"}'];
  for (const frame of [...broken, JSON.stringify({ type: "typing", senderId: user.ID + 1 })]) {
    socket.send(frame);
    await next();
    expect(frames.pop()).toEqual({ type: "error", error: expect.any(String) });
  }
  // Only the plain error from the "fails" handler is logged; the other six frames are refused,
  // which the client is told without a log entry.
  expect(log).toHaveBeenCalledTimes(1);
  log.mockRestore();

  // Above the limit of 262,144 bytes, so the connection is closed with 1009, "message too big",
  // while the server keeps answering.
  socket.send("x".repeat(1_000_000));
  expect(await closed).toBe(1009);
  expect((await visit(server).get("/support/config")).status).toBe(200);
});

test("users are online while their connection is open, and it closes with their session", async () => {
  const { clock } = server.core;
  const vera = signIn(server, "vera");
  const grace = signIn(server, "grace");
  const { isOpen, closed } = listen(grace.user.ID, grace.tokens.accessToken);
  await isOpen;
  const readLastSeen = async () => {
    const { body } = await visit(server, vera.tokens.accessToken).get(`/users/${grace.user.ID}`);
    return Date.parse((body as Contact).lastSeen ?? "");
  };

  clock.advance(600_000);
  // Ten minutes after connecting, an open connection still counts as seen just now.
  expect(clock.now() - (await readLastSeen())).toBeLessThan(1000);
  await grace.post("/auth/logout", { refreshToken: grace.tokens.refreshToken });
  expect(await closed).toBe(4401);
  // Once the connection is closed, the last-seen time stands still while the clock moves on.
  clock.advance(60_000);
  expect(clock.now() - (await readLastSeen())).toBeGreaterThanOrEqual(60_000);
});

test("a server closes at once, even with users online", async () => {
  const { user, tokens } = signIn(server, "leela");
  const { isOpen, closed } = listen(user.ID, tokens.accessToken);
  await isOpen;
  await Promise.all([server.close(), closed]);
});
