import { WebSocket } from "ws";
import { nameOf } from "../core/accounts";
import type { Frame } from "../core/live";
import { type RunningServer, startServer } from "../index";
import type { PersonKey } from "../seeds/people";
import { signIn } from "../testing/visitor";

let server: RunningServer;
let sockets: WebSocket[];
beforeEach(async () => {
  server = await startServer();
  sockets = [];
});
afterEach(() => server.close());

/** Until everything sent so far has reached the server (first round) and the others (second round). */
async function settle() {
  for (const _ of ["there", "and back"])
    await Promise.all(
      sockets.map((socket) => {
        socket.ping();
        return new Promise((resolve) => socket.once("pong", resolve));
      }),
    );
}

/** A device of one of the community. What it hears can be read as "type from sender". */
async function open(person: PersonKey) {
  const { user, tokens } = signIn(server, person);
  const address = `${server.url.replace("http", "ws")}/api/ws/${user.ID}?token=${tokens.accessToken}`;
  const socket = new WebSocket(address);
  const frames: Frame[] = [];
  socket.on("message", (data) => frames.push(JSON.parse(String(data))));
  await new Promise((resolve) => socket.once("open", resolve));
  sockets.push(socket);
  return {
    id: user.ID,
    frames,
    send: (frame: object) => socket.send(JSON.stringify(frame)),
    async hear(): Promise<string[]> {
      await settle();
      return frames.splice(0).map(({ type, senderId }) => `${type} from ${senderId}`);
    },
  };
}

test("a call rings on every device until one takes it", async () => {
  const [vera, phone, tablet] = [await open("vera"), await open("arjun"), await open("arjun")];
  vera.send({
    type: "offer",
    targetId: phone.id,
    payload: { sdp: "o" },
    callerName: "Somebody else",
    roomId: 3,
  });
  vera.send({ type: "candidate", targetId: phone.id, payload: { candidate: "c" } });
  expect(await tablet.hear()).toEqual([`offer from ${vera.id}`, `candidate from ${vera.id}`]);
  expect(phone.frames[0]).toEqual({
    type: "offer",
    senderId: vera.id,
    payload: { sdp: "o" },
    callerName: nameOf(server.core.accounts.get(vera.id)),
    roomId: expect.stringMatching(/^[\da-f]{8}-[\da-f]{4}-4[\da-f]{3}-[89ab][\da-f]{3}-[\da-f]{12}$/),
  });
  expect(server.core.pushes.sent).toMatchObject([
    {
      user: phone.id,
      data: { type: "voip_call", senderId: String(vera.id), callUUID: phone.frames[0]?.roomId },
    },
  ]);

  await phone.hear();
  phone.send({ type: "answer", targetId: vera.id, payload: {} });
  expect(await vera.hear()).toEqual([`answer from ${phone.id}`]);
  expect(await phone.hear()).toEqual([]);
  expect(tablet.frames.at(-1)).toMatchObject({ type: "hangup", isTaken: true }); // no missed call
  expect(await tablet.hear()).toEqual([`hangup from ${vera.id}`]);
  tablet.send({ type: "answer", targetId: vera.id, payload: {} });
  expect([await vera.hear(), await tablet.hear()]).toEqual([[], [`hangup from ${vera.id}`]]);
  // It rings no more, also not for a device that comes now, and not after a minute.
  expect(await (await open("arjun")).hear()).toEqual([]);
  server.core.clock.advance(60_000);
  expect(await vera.hear()).toEqual([]);
});

test("a phone that wakes up finds the call and its candidates, until somebody hangs up", async () => {
  const vera = await open("vera");
  const arjun = signIn(server, "arjun").user.ID;
  vera.send({ type: "offer", targetId: arjun, payload: {} });
  vera.send({ type: "candidate", targetId: arjun, payload: {} });
  await vera.hear();
  const phone = await open("arjun");
  const tablet = await open("arjun");
  const call = [`offer from ${vera.id}`, `candidate from ${vera.id}`];
  expect([await phone.hear(), await tablet.hear()]).toEqual([call, call]);

  phone.send({ type: "hangup", targetId: vera.id, payload: {} });
  expect(await vera.hear()).toEqual([`hangup from ${arjun}`]);
  expect(await tablet.hear()).toEqual([`hangup from ${vera.id}`]);
  expect(await (await open("arjun")).hear()).toEqual([]);
});

test.each(["answer", "hangup"])(
  "an %s finds a caller whose line was dead, until they call again",
  async (reply) => {
    const [dead, arjun] = [await open("vera"), await open("arjun")];
    const call = () => dead.send({ type: "offer", targetId: arjun.id, payload: {} });
    call();
    await arjun.hear();
    for (const type of [reply, "candidate"]) arjun.send({ type, targetId: dead.id, payload: {} });
    await arjun.hear();
    const renewed = await open("vera");
    expect(await renewed.hear()).toEqual([`${reply} from ${arjun.id}`, `candidate from ${arjun.id}`]);
    call();
    await arjun.hear();
    expect(await (await open("vera")).hear()).toEqual([]);
  },
);

test("of two who call each other at once no other device rings on", async () => {
  const [vera, arjun] = [await open("vera"), await open("arjun")];
  const [tablet, laptop] = [await open("vera"), await open("arjun")];
  vera.send({ type: "offer", targetId: arjun.id, payload: {} });
  await vera.hear();
  arjun.send({ type: "offer", targetId: vera.id, payload: {} });
  await arjun.hear();
  for (const { frames } of [vera, arjun, tablet, laptop]) frames.length = 0;
  vera.send({ type: "answer", targetId: arjun.id, payload: {} });
  expect(await vera.hear()).toEqual([]);
  expect(await arjun.hear()).toEqual([`answer from ${vera.id}`]);
  expect(await tablet.hear()).toEqual([`hangup from ${arjun.id}`]);
  expect(await laptop.hear()).toEqual([`hangup from ${vera.id}`, `answer from ${vera.id}`]);
});

test("who calls somebody who is talking hears so at once, unless another device has taken the call", async () => {
  const [vera, phone, tablet] = [await open("vera"), await open("arjun"), await open("arjun")];
  const call = async () => {
    vera.send({ type: "offer", targetId: phone.id, payload: {} });
    await tablet.hear();
  };
  await call();
  phone.send({ type: "hangup", targetId: vera.id, isTalking: true });
  await phone.hear();
  expect(vera.frames).toEqual([{ type: "hangup", senderId: phone.id, isTalking: true }]);
  expect(await tablet.hear()).toEqual([`hangup from ${vera.id}`]);

  await call();
  tablet.send({ type: "answer", targetId: vera.id, payload: {} });
  await vera.hear();
  phone.send({ type: "hangup", targetId: vera.id, isTalking: true });
  expect(await vera.hear()).toEqual([]);
});

test("nobody rings for longer than a minute", async () => {
  const [vera, arjun] = [await open("vera"), await open("arjun")];
  vera.send({ type: "offer", targetId: arjun.id, payload: {} });
  await arjun.hear();
  server.core.clock.advance(59_000);
  expect(await arjun.hear()).toEqual([]);
  server.core.clock.advance(1000);
  expect(await arjun.hear()).toEqual([`hangup from ${vera.id}`]);
  expect(await vera.hear()).toEqual([`hangup from ${arjun.id}`]);
});

test("people who blocked each other, or who are gone, can't be called", async () => {
  const [vera, daniel] = [await open("vera"), await open("daniel")];
  daniel.send({ type: "offer", targetId: vera.id, payload: {} });
  daniel.send({ type: "offer", targetId: 999, payload: {} });
  daniel.send({ type: "offer", targetId: daniel.id, payload: {} });
  expect(await daniel.hear()).toEqual([`hangup from ${vera.id}`, "hangup from 999", "error from undefined"]);
  daniel.send({ type: "typing", recipientId: vera.id, isTyping: true });
  expect(await vera.hear()).toEqual([]);
  expect(server.core.pushes.sent).toEqual([]);
});

test("a block ends the call between two people, and no frame passes any more", async () => {
  const [vera, arjun] = [await open("vera"), await open("arjun")];
  vera.send({ type: "offer", targetId: arjun.id, payload: {} });
  await arjun.hear();
  arjun.send({ type: "answer", targetId: vera.id, payload: {} });
  await vera.hear();
  await signIn(server, "vera").post("/blocks/add", { blockedId: arjun.id });
  expect(await vera.hear()).toContain(`hangup from ${arjun.id}`);
  expect(await arjun.hear()).toContain(`hangup from ${vera.id}`);
  for (const type of ["candidate", "answer", "hangup", "typing"])
    for (const name of [type, `room_${type}`])
      arjun.send({ type: name, targetId: vera.id, recipientId: vera.id, payload: {} });
  expect(await vera.hear()).toEqual([]);
});
