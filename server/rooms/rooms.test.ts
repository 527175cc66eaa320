/*
 * Checks rooms from the outside: what each role may do, how messages and notifications reach
 * members, how links and calls work. Requests go through the HTTP routes as signed-in demo people,
 * and the tests look into the server's core only to set the scene, move the clock or read the
 * pushes. Every test gets a fresh server, and most of them open the same small room first.
 * Requests to the media server are caught by a mock that fails, so no test needs one.
 */
import { createHmac } from "node:crypto";
import type { ChatMessage } from "core/talk/ChatMessage";
import type { MessageHistoryPage } from "features/chat";
import type { ListedRoom } from "features/rooms";
import { type RunningServer, startServer } from "../index";
import type { PersonKey } from "../seeds/people";
import { listen } from "../testing/listen";
import { signIn } from "../testing/visitor";

/**
 * Stands in for the network on which the media server would be reached, and records what was asked
 * of it.
 */
const askMediaServer = jest.spyOn(global, "fetch");
let server: RunningServer;
beforeEach(async () => {
  // The reset drops the calls of the test before, so the first recorded call belongs to the
  // current one.
  askMediaServer.mockReset().mockRejectedValue(new Error("No route"));
  jest.spyOn(console, "error").mockReturnValue();
  // The three sfu values reappear in the tests of calls: as the address, the issuer and the
  // signing key of a token.
  server = await startServer({ sfuUrl: "wss://sfu.example", sfuKey: "key", sfuSecret: "secret" });
});
afterEach(() => server.close());

const day = 24 * 3_600_000;
const idOf = (person: PersonKey) => signIn(server, person).user.ID;
const picture = { imageUrl: "lotus" };
/**
 * The position in the book, which any member may change through the room itself but only the owner
 * through its settings.
 */
const place = { currentChapter: 2, currentVerse: 13 };

/** Vera's room, with Mikhail as admin and Maria as member. Anna is Vera's friend, Arjun knows none of them. */
async function openRoom(isPublic = false): Promise<number> {
  const vera = signIn(server, "vera");
  const room = {
    name: " Чтение ",
    description: "",
    isPublic,
    ownerId: vera.user.ID,
    startTime: "",
    bookCode: "bg",
  };
  // The language of the request becomes the language of the room, which a later test reads back as
  // "ru".
  const roomId = (await vera.call("POST", "/rooms", room, { "accept-language": "ru" })).body.ID;
  // Admits both directly, without the route's condition that an invited person has to be a friend.
  server.core.rooms.admit(roomId, idOf("mikhail"), "admin");
  server.core.rooms.admit(roomId, idOf("maria"));
  return roomId;
}

test("each role may do exactly what it is allowed to", async () => {
  const id = await openRoom();
  const member = { roomId: id, userId: idOf("maria") };
  // Each entry has a title, a method, a path, a body and the status that each listed person should
  // get.
  const calls: [
    string,
    "GET" | "POST" | "PUT",
    string,
    object | undefined,
    Partial<Record<PersonKey, number>>,
  ][] = [
    ["read", "GET", `/rooms/${id}`, undefined, { vera: 200, mikhail: 200, maria: 200, arjun: 403 }],
    ["read messages", "GET", `/messages/history?roomId=${id}`, undefined, { maria: 200, arjun: 403 }],
    [
      "write",
      "POST",
      "/messages",
      { roomId: String(id), content: "!", type: "text" },
      { maria: 200, arjun: 403 },
    ],
    [
      "send an empty message",
      "POST",
      "/messages",
      { roomId: id, content: " ", type: "text" },
      { maria: 400 },
    ],
    ["turn the page", "PUT", `/rooms/${id}`, place, { vera: 200, maria: 200, arjun: 403 }],
    ["change the picture", "PUT", `/rooms/${id}`, picture, { vera: 200, mikhail: 403, maria: 403 }],
    [
      "use another user's photo",
      "PUT",
      `/rooms/${id}`,
      { imageUrl: "/uploads/portrait-vera.png" },
      { vera: 400 },
    ],
    ["change the settings", "PUT", `/rooms/${id}/settings`, place, { vera: 200, mikhail: 403, maria: 403 }],
    ["list the members", "GET", `/rooms/${id}/members`, undefined, { maria: 200, arjun: 403 }],
    ["join a private room", "POST", `/rooms/${id}/join`, {}, { maria: 200, arjun: 403 }],
    ["ask for a link", "POST", `/rooms/${id}/invite-link`, {}, { vera: 200, mikhail: 200, maria: 403 }],
    ["appoint admins", "POST", "/rooms/role", { ...member, role: "admin" }, { mikhail: 403, maria: 403 }],
    [
      "invite a user who isn't a friend",
      "POST",
      "/rooms/invite",
      { roomId: id, userId: idOf("rohan") },
      { vera: 403 },
    ],
    ["invite a member", "POST", "/rooms/invite", member, { vera: 409 }],
    ["remove the owner", "POST", "/rooms/remove", { roomId: id, userId: idOf("vera") }, { mikhail: 403 }],
    ["remove an admin", "POST", "/rooms/remove", { roomId: id, userId: idOf("mikhail") }, { mikhail: 403 }],
    ["remove a member", "POST", "/rooms/remove", member, { maria: 403, mikhail: 200 }],
  ];
  // All calls work on the same room, one after another. Removing Maria succeeds and has to come
  // last, because the entries before it need her as a member.
  for (const [what, method, path, body, expected] of calls) {
    const answers: Partial<Record<PersonKey, number>> = {};
    // People are asked in the order in which they are listed. In the last entry Maria is refused
    // first, and only then does Mikhail remove her.
    for (const person of Object.keys(expected) as PersonKey[])
      answers[person] = (await signIn(server, person).call(method, path, body)).status;
    // Comparing the title along with the answers makes a failure say which action it was.
    expect([what, answers]).toEqual([what, expected]);
  }
});

test("a new room appears in its owner's list, and a public one in all lists", async () => {
  const id = await openRoom(true);
  // Gives undefined if the room isn't in the person's list.
  const list = async (person: PersonKey): Promise<ListedRoom | undefined> =>
    (await signIn(server, person).get("/rooms")).body.find(({ ID }: ListedRoom) => ID === id);
  // The three are Vera, Mikhail and Maria. The name keeps its spaces.
  const shown = { name: " Чтение ", isPublic: true, membersCount: 3 };
  expect(await list("vera")).toMatchObject({ ...shown, myRole: "owner", isMember: true, canJoin: false });
  expect(await list("arjun")).toMatchObject({ ...shown, isMember: false, canJoin: true });
  // Joining twice is no error and counts once, so the room has 4 members afterwards and not 5.
  for (const _ of ["first", "again"])
    expect((await signIn(server, "arjun").post(`/rooms/${id}/join`, {})).status).toBe(200);
  expect(await list("arjun")).toMatchObject({
    membersCount: 4,
    myRole: "member",
    isMember: true,
    canJoin: false,
  });
});

test("settings are updated partially, and the time can be removed", async () => {
  const id = await openRoom();
  const vera = signIn(server, "vera");
  const change = (changes: object) => vera.call("PUT", `/rooms/${id}/settings`, changes);
  const startTime = "2030-05-09T04:00:00.000Z";
  await change({ name: "Утро", description: "С чаем", startTime, ...place });
  // Sends a single field. The name, time and place from the call before have to survive it.
  await change({ aiEnabled: true });
  // The book and the language were never sent here: they come from the creation of the room.
  const settings = { name: "Утро", description: "С чаем", bookCode: "bg", language: "ru", aiEnabled: true };
  expect((await vera.get(`/rooms/${id}`)).body).toMatchObject({ ...settings, ...place, startTime });
  // An explicit null removes the time, whereas a missing field leaves it as it is.
  await change({ startTime: null });
  expect((await vera.get(`/rooms/${id}`)).body).toMatchObject({ ...settings, startTime: null });
  // A name of nothing but spaces is refused.
  expect((await change({ name: " " })).status).toBe(400);
});

test("a message reaches every member once, and sends a push to those who are offline", async () => {
  const id = await openRoom();
  const [vera, maria, arjun] = (["vera", "maria", "arjun"] as const).map((person) => signIn(server, person));
  // Only narrows the types, since elements taken from a mapped array may be undefined for the
  // compiler.
  if (!vera || !maria || !arjun) throw new Error();
  // Mikhail is the one member without a connection, which makes him the one who gets pushes. Arjun
  // listens too, but isn't in the room.
  const devices = await Promise.all([vera, maria, arjun].map((person) => listen(server, person)));
  await maria.post("/messages", {
    senderId: maria.user.ID,
    roomId: id,
    content: "Кто сегодня?",
    type: "text",
  });
  const message = { roomId: id, senderId: maria.user.ID, senderName: "Мария Орлова", type: "text" };
  // The writer's own device gets the message as well as Vera's.
  await Promise.all(
    devices
      .slice(0, 2)
      .map((device) => device.take(1).then((frames) => expect(frames).toMatchObject([message]))),
  );
  await vera.post("/messages", { roomId: id, content: "Я", type: "text" });
  // Maria's next frame has to be the second message. A repetition of the first would show up here.
  expect(await devices[1]?.take(1)).toMatchObject([{ content: "Я" }]);
  // Counts what nobody has taken yet: the second message on Vera's device, nothing on Maria's, and
  // nothing at all for Arjun.
  expect(devices.map(({ frames }) => frames.length)).toEqual([1, 0, 0]);
  // One push for each of the two messages, both to Mikhail.
  expect(server.core.pushes.sent.map(({ user, data }) => [user, data.type, data.roomName])).toEqual([
    [idOf("mikhail"), "room_message", " Чтение "],
    [idOf("mikhail"), "room_message", " Чтение "],
  ]);
});

test("the history has pages, with absolute URLs for its files", async () => {
  // Vera belongs to room 2, one of the demo rooms, whose 13 messages make pages of 5, 5 and 3.
  const vera = signIn(server, "vera");
  const read = async (query: string): Promise<MessageHistoryPage> =>
    (await vera.get(`/messages/history?roomId=2&limit=5${query}`)).body;
  const ids: number[] = [];
  const kinds = new Map<string, string>();
  // Starts without a position, at the newest page, and goes back until the server says that there
  // is no more.
  for (let before = ""; ; ) {
    const { items, hasMore, nextBeforeId } = await read(before);
    // Each page is older than the one before, so it goes in front. Within a page the messages are
    // in ascending order already.
    ids.unshift(...items.map(({ ID }: ChatMessage) => ID));
    for (const { type, content } of items) kinds.set(type, content);
    if (!hasMore) break;
    before = `&beforeId=${nextBeforeId}`;
  }
  // Fails if pages overlap or if messages are out of order.
  expect(ids).toEqual([...new Set(ids)].sort((one, other) => one - other));
  expect(ids).toHaveLength(13);
  for (const kind of ["image", "audio", "document"])
    expect(kinds.get(kind)).toMatch(/^http:\/\/[^/]+\/uploads\//);
});

test("an invite link works for a month, but not for removed members", async () => {
  const id = await openRoom();
  const { inviteLink, inviteToken } = (await signIn(server, "mikhail").post(`/rooms/${id}/invite-link`, {}))
    .body;
  expect(new URL(inviteLink).pathname).toBe(`/rooms/join/${inviteToken}`);
  const join = (person: PersonKey, token: string) =>
    signIn(server, person).post("/rooms/join-by-token", { token });
  const room = { roomId: id, roomName: " Чтение " };
  // Following the link again is harmless for Arjun, and so is following it as the owner.
  for (const person of ["arjun", "arjun", "vera"] as const)
    expect((await join(person, inviteToken)).body).toEqual(room);
  // The link must not turn the owner into an ordinary member.
  expect(server.core.rooms.roleOf(id, idOf("vera"))).toBe("owner");
  expect((await join("rohan", "nonsense")).status).toBe(404);

  // The second name holds the body for the two routes below, not a signed-in visitor.
  const [vera, maria] = [signIn(server, "vera"), { roomId: id, userId: idOf("maria") }];
  await vera.post("/rooms/remove", maria);
  // The link is still valid, but not for somebody who was removed. An invitation by hand lifts
  // that, and then the link works for her again.
  expect((await join("maria", inviteToken)).status).toBe(403);
  expect((await vera.post("/rooms/invite", maria)).status).toBe(200);
  expect((await join("maria", inviteToken)).body).toEqual(room);

  // One day more than the 30 for which a link is valid.
  server.core.clock.advance(31 * day);
  expect((await join("rohan", inviteToken)).body.error).toMatch(/\w/);
});

test("the assistant answers questions where it is enabled, without an account", async () => {
  const id = await openRoom();
  const vera = signIn(server, "vera");
  const device = await listen(server, vera);
  const ask = (content: string) =>
    vera.call("POST", "/messages", { roomId: id, content, type: "text" }, { "accept-language": "ru" });
  // Asked while the assistant is switched off, so this question stays without an answer.
  await ask("Что такое экадаши?");
  await vera.call("PUT", `/rooms/${id}/settings`, { aiEnabled: true });
  await ask("Что такое экадаши?");
  // Also ends with a question mark, but must not get an answer.
  await ask("Придёшь?");
  // The answer comes with a delay on the server's clock, so time has to pass first.
  server.core.clock.advance(5000);
  // Five frames are three messages, one answer and one notice that the settings changed, which is
  // filtered out.
  const frames = (await device.take(5)).filter(({ type }) => type !== "room_changed");
  expect(frames.map(({ senderId }) => senderId)).toEqual([vera.user.ID, vera.user.ID, vera.user.ID, 0]);
  // The answer repeats the question, leaves a blank line and then explains.
  expect(frames[3]?.content).toMatch(/^Что такое экадаши\?\n\n.*одиннадцатый день/);
});

test("members are notified once, 15 minutes before the reading, at the latest time that was set", async () => {
  const id = await openRoom();
  const vera = signIn(server, "vera");
  const { clock, pushes } = server.core;
  const [first, second] = [3, 5].map((hours) => clock.stamp(clock.now() + hours * 3_600_000));
  // The time moves from five hours to three and back, and is then set once more unchanged. Only
  // the last value may lead to a notification, and only to one.
  for (const startTime of [second, first, second, second])
    await vera.call("PUT", `/rooms/${id}/settings`, { startTime });
  const heard = () => pushes.sent.filter(({ data }) => data.roomId === String(id)).length;
  // The notice for three hours would have come at 2.75 hours and the one for five is due at 4.75.
  // At 4.7 hours neither may have been sent.
  clock.advance(4.7 * 3_600_000);
  expect(heard()).toBe(0);
  clock.advance(0.1 * 3_600_000);
  // At 4.8 hours each of the three members has got exactly one.
  expect(heard()).toBe(3);

  const [host, mikhail] = [signIn(server, "vera"), signIn(server, "mikhail")]; // sessions expire after a few hours
  await mikhail.post("/blocks/add", { blockedId: host.user.ID });
  // A million milliseconds are 16 minutes and 40 seconds, so the notice is due 100 seconds from
  // now.
  const startTime = clock.stamp(clock.now() + 1e6);
  await host.call("PUT", `/rooms/${id}/settings`, { name: "I know where you live", startTime });
  clock.advance(1e6);
  // Two more and not three, because Mikhail has blocked the host and is left out.
  expect(heard()).toBe(5);
  await mikhail.post("/blocks/remove", { blockedId: host.user.ID });
});

test("only members get a token for the room's calls, signed for the media server", async () => {
  const id = await openRoom();
  const askAs = (person: PersonKey) => signIn(server, person).post(`/rooms/${id}/sfu/token`, {});
  const { wsUrl, token } = (await askAs("maria")).body;
  expect(wsUrl).toBe("wss://sfu.example");
  // A JWT has three parts: header, payload and signature.
  const [head, body, signature] = token.split(".");
  // Signs the first two parts again with the configured secret, as the media server would do to
  // verify the token.
  expect(createHmac("sha256", "secret").update(`${head}.${body}`).digest("base64url")).toBe(signature);
  const { iss, sub, video, exp } = JSON.parse(Buffer.from(body, "base64url").toString());
  expect({ iss, sub, room: video.room }).toEqual({
    iss: "key",
    sub: String(idOf("maria")),
    room: `room-${id}`,
  });
  // The expiry is in seconds, hence the division. A token is valid for at most a minute.
  expect(exp - Date.now() / 1000).toBeLessThanOrEqual(60);
  expect((await askAs("arjun")).status).toBe(403);
});

test("a removed member is out of the call, even if the media server doesn't respond", async () => {
  const id = await openRoom();
  const device = await listen(server, signIn(server, "maria"));
  const removal = { roomId: id, userId: idOf("maria") };
  // Succeeds although the mock rejects the request to the media server.
  expect((await signIn(server, "vera").post("/rooms/remove", removal)).status).toBe(200);
  // The removed person's own device is told, so that the app can leave the room.
  expect(await device.take(1)).toEqual([{ type: "room_changed", roomId: id, isRemoved: true }]);
  const [address, { body }] = askMediaServer.mock.calls[0] as unknown as [URL, { body: string }];
  // The configured address begins with wss, but this request goes to the same host over https.
  expect(address.href).toBe("https://sfu.example/twirp/livekit.RoomService/RemoveParticipant");
  // The room and the identity have to be written as they are in the token, or the media server
  // would look for somebody else.
  expect(JSON.parse(body)).toEqual({ room: `room-${id}`, identity: String(idOf("maria")) });
});
