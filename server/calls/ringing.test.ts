/*
 * Tests the signalling of calls over real WebSocket connections, with a fresh server for each
 * test. Reading a device's frames first waits until everything under way has arrived, so an empty
 * list means that nothing was sent. It also empties the list, so the next check sees only what
 * came later. The tests advance the server's clock instead of waiting for signals to expire.
 */
import { WebSocket } from "ws";
import { nameOf } from "../core/accounts";
import type { Frame } from "../core/live";
import { type RunningServer, startServer } from "../index";
import type { PersonKey } from "../seeds/people";
import { signIn } from "../testing/visitor";

let server: RunningServer;
/**
 * Holds the devices of the current test only: a socket of a closed server would never answer a
 * ping, and the wait would hang.
 */
let sockets: WebSocket[];
beforeEach(async () => {
  server = await startServer();
  sockets = [];
});
afterEach(() => server.close());

/** Waits until all frames have reached the server (first round) and the other devices (second round). */
async function settle() {
  // This works because a connection keeps its order: the pong to a ping sent after a frame proves
  // that the server has read that frame.
  for (const _ of ["there", "and back"])
    await Promise.all(
      sockets.map((socket) => {
        socket.ping();
        return new Promise((resolve) => socket.once("pong", resolve));
      }),
    );
}

/** A device of a demo user. `receive` returns the received frames as "type from sender". */
async function open(person: PersonKey) {
  const { user, tokens } = signIn(server, person);
  const address = `${server.url.replace("http", "ws")}/api/ws/${user.ID}?token=${tokens.accessToken}`;
  const socket = new WebSocket(address);
  const frames: Frame[] = [];
  // Listens before the connection opens, as the server sends the kept signals as soon as a device
  // connects.
  socket.on("message", (data) => frames.push(JSON.parse(String(data))));
  await new Promise((resolve) => socket.once("open", resolve));
  sockets.push(socket);
  return {
    id: user.ID,
    frames,
    send: (frame: object) => socket.send(JSON.stringify(frame)),
    async receive(): Promise<string[]> {
      await settle();
      // Empties the array in place, so that `frames` stays the same list for the tests that read
      // it directly.
      return frames.splice(0).map(({ type, senderId }) => `${type} from ${senderId}`);
    },
  };
}

const offer = { type: "offer", payload: { sdp: "o", callId: "first" } };
const candidate = { type: "candidate", payload: { candidate: "c", callId: "first" } };
const news = (word: string) => ({ type: "candidate", payload: { news: word, callId: "first" } });

test("a call rings on every device, and a repeated offer sends no second push", async () => {
  const [vera, phone, tablet] = [await open("vera"), await open("arjun"), await open("arjun")];
  // The name and the room are made up by the sender. The server must replace both, with the
  // account's name and a random id.
  const call = () => vera.send({ ...offer, targetId: phone.id, callerName: "Somebody else", roomId: 3 });
  call();
  vera.send({ ...candidate, targetId: phone.id });
  expect(await tablet.receive()).toEqual([`offer from ${vera.id}`, `candidate from ${vera.id}`]);
  // The tablet's wait covered all sockets, so the phone has its frames too. They are read directly
  // and stay in its list.
  const [heard] = phone.frames;
  expect(heard).toEqual({
    type: "offer",
    senderId: vera.id,
    payload: offer.payload,
    callerName: nameOf(server.core.accounts.get(vera.id)),
    roomId: expect.stringMatching(/^[\da-f]{8}-[\da-f]{4}-4[\da-f]{3}-[89ab][\da-f]{3}-[\da-f]{12}$/),
  });
  call();
  await phone.receive();
  // The tablet's list was emptied above, so this is the repeated offer alone, with the room id of
  // the first.
  expect(tablet.frames).toEqual([heard]);
  expect(server.core.pushes.sent).toMatchObject([
    {
      user: phone.id,
      data: { type: "voip_call", senderId: String(vera.id), callUUID: heard?.roomId },
    },
  ]);
});

test("a device that connects gets the signals of a call, until it ends or a minute has passed", async () => {
  const vera = await open("vera");
  const arjun = signIn(server, "arjun").user.ID;
  const call = async () => {
    for (const frame of [offer, candidate]) vera.send({ ...frame, targetId: arjun });
    // Called only for its wait: both signals must be stored before the clock moves on.
    await vera.receive();
  };
  await call();
  server.core.clock.advance(59_000);
  const phone = await open("arjun");
  expect(await phone.receive()).toEqual([`offer from ${vera.id}`, `candidate from ${vera.id}`]);
  // Now exactly 60 seconds have passed. A signal is sent only while its end lies after the current
  // time, so it is already too old.
  server.core.clock.advance(1000);
  expect(await (await open("arjun")).receive()).toEqual([]);

  await call();
  phone.send({ ...news("over"), targetId: vera.id });
  await phone.receive();
  // The news that the call is over deleted its signals in both directions. The news itself was
  // kept for vera, not for arjun.
  expect(await (await open("arjun")).receive()).toEqual([]);

  vera.send({ ...news("over"), targetId: arjun });
  await vera.receive();
  phone.send({ ...news("over"), targetId: vera.id }); // repeated after a reconnect
  await phone.receive();
  // The repeated news deletes the signals of the call again, but spares vera's news, which a
  // device that still rings needs.
  expect(await (await open("arjun")).receive()).toEqual([`candidate from ${vera.id}`]);
});

test("a flood of large signals isn't kept, as it would overload the recipient's next connection", async () => {
  const [rohan, vera] = [await open("rohan"), signIn(server, "vera").user.ID];
  const large = { type: "candidate", targetId: vera, payload: { candidate: "c".repeat(250_000) } };
  // Each frame alone exceeds the 100,000 characters that are kept between two users, so not even
  // the first is stored.
  for (let count = 0; count < 30; count++) rohan.send(large);
  await rohan.receive();
  expect(await (await open("vera")).receive()).toEqual([]);
});

test.each([
  ["an answer", [{ type: "answer", payload: { callId: "first" } }]],
  // The plain hang-up isn't kept, as it would end the next call.
  ["the end of a call", [news("over"), { type: "hangup", payload: {} }]],
])("%s reaches a caller whose connection was dead", async (_, replies) => {
  const [dead, arjun] = [await open("vera"), await open("arjun")];
  dead.send({ ...offer, targetId: arjun.id });
  await arjun.receive();
  for (const reply of replies) arjun.send({ ...reply, targetId: dead.id });
  await arjun.receive();
  // The first connection is still open here and got the replies as well. What counts is that a new
  // one gets the kept reply again.
  expect(await (await open("vera")).receive()).toEqual([`${replies[0]?.type} from ${arjun.id}`]);
});

test("blocked, unknown and own accounts can't be called", async () => {
  const [vera, daniel] = [await open("vera"), await open("daniel")];
  daniel.send({ type: "offer", targetId: vera.id, payload: {} });
  daniel.send({ type: "offer", targetId: 999, payload: {} });
  daniel.send({ type: "offer", targetId: daniel.id, payload: {} });
  // A blocked caller sees the same hang-up as for an unknown account. The refusal of a call to
  // oneself is an error frame without a sender. No block is made here, so the test relies on the
  // demo data for it.
  expect(await daniel.receive()).toEqual([
    `hangup from ${vera.id}`,
    "hangup from 999",
    "error from undefined",
  ]);
  daniel.send({ type: "typing", recipientId: vera.id, isTyping: true });
  expect(await vera.receive()).toEqual([]);
  expect(server.core.pushes.sent).toEqual([]);
});

test("a block ends the call between two users, and stops all further frames", async () => {
  const [vera, arjun] = [await open("vera"), await open("arjun")];
  vera.send({ type: "offer", targetId: arjun.id, payload: {} });
  await arjun.receive();
  arjun.send({ type: "answer", targetId: vera.id, payload: {} });
  await vera.receive();
  await signIn(server, "vera").post("/blocks/add", { blockedId: arjun.id });
  expect(await vera.receive()).toContain(`hangup from ${arjun.id}`);
  expect(await arjun.receive()).toContain(`hangup from ${vera.id}`);
  // Typing frames name their recipient in another field than call frames, so each frame carries
  // both.
  for (const type of ["candidate", "answer", "hangup", "typing"])
    for (const name of [type, `room_${type}`])
      arjun.send({ type: name, targetId: vera.id, recipientId: vera.id, payload: {} });
  expect(await vera.receive()).toEqual([]);
  // The block deleted the offer and the answer before it stored its own hang-up, so only that is
  // left.
  expect(await (await open("vera")).receive()).toEqual([`hangup from ${arjun.id}`]);
});
