/*
 * Checks private messages from end to end: sending, history, inbox, live events and pushes. The
 * helpers write, history and inbox make HTTP requests as a given person, while listen opens a
 * socket whose events take(n) hands out in order. One server serves all the tests, so what a test
 * writes stays there for the next ones, and the expected names and counts rest on the seeds plus
 * those leftovers.
 */
import type { ChatMessage } from "core/talk/ChatMessage";
import type { Conversation } from "features/chat";
import { type RunningServer, startServer } from "../index";
import { listen } from "../testing/listen";
import { signIn } from "../testing/visitor";

let server: RunningServer;
beforeAll(async () => {
  server = await startServer();
});
afterAll(() => server.close());

type Person = ReturnType<typeof signIn>;

const write = async (sender: Person, recipient: Person, content: string): Promise<ChatMessage> =>
  (await sender.post("/messages", { recipientId: recipient.user.ID, content, type: "text" })).body;
const history = async (reader: Person, peer: Person, query = "") =>
  (await reader.get(`/messages/history?peerUserId=${peer.user.ID}${query}`)).body;
const inbox = async (person: Person, query = ""): Promise<Conversation[]> =>
  (await person.get(`/messages/conversations?limit=50${query}`)).body.items;

test("a message arrives on both sides before the updated conversation", async () => {
  const [leela, maria] = [signIn(server, "leela"), signIn(server, "maria")];
  // Both sockets must be open before the first message, since live events reach only connected
  // devices. hers belongs to Leela, hisOwn to Maria.
  const [hers, hisOwn] = [await listen(server, leela), await listen(server, maria)];
  const message = await write(maria, leela, " नमस्ते **Leela** ");
  const read = { ID: message.ID, senderId: maria.user.ID, type: "text", content: " नमस्ते **Leela** " };
  expect(message).toMatchObject(read);
  // The message keeps its outer spaces, but the conversation shows it trimmed. The asterisks stay
  // in both.
  const state = { type: "conversation_updated", messageId: message.ID, lastMessage: "नमस्ते **Leela**" };
  expect(await hers.take(2)).toMatchObject([
    read,
    { ...state, peerUserId: maria.user.ID, unreadCount: 1, relationshipStatus: "none" },
  ]);
  // The sender gets the same two events, with her own view of the conversation: Leela as the peer
  // and nothing unread.
  expect(await hisOwn.take(2)).toMatchObject([read, { ...state, peerUserId: leela.user.ID, unreadCount: 0 }]);

  const second = await write(maria, leela, "?");
  // Takes the events of the second message off both sockets; otherwise the next take would return
  // them instead of the read receipts.
  await Promise.all([hers.take(2), hisOwn.take(2)]);
  await leela.post(`/messages/conversations/${maria.user.ID}/read`);
  // One event per message: the app marks only the named message as read.
  expect(await hisOwn.take(2)).toMatchObject(
    [message, second].map(({ ID }) => ({ type: "message_read", peerUserId: leela.user.ID, messageId: ID })),
  );
  // The receipts went to Maria, who wrote the messages. Leela, who read them, gets only her new
  // unread count.
  expect(await hers.take(1)).toMatchObject([{ type: "conversation_updated", unreadCount: 0 }]);
  // A page runs from old to new and these two had no earlier messages, so index 1 is the second
  // one.
  expect((await history(maria, leela)).items[1].readAt).toBeDefined();

  await maria.call("DELETE", `/messages/${second.ID}`);
  // With the newest message gone, the conversation falls back to the one before it.
  expect(await hers.take(2)).toMatchObject([
    { type: "delete_message", messageId: second.ID },
    { type: "conversation_updated", messageId: message.ID },
  ]);
  expect((await maria.call("DELETE", `/messages/${second.ID}`)).status).toBe(404);
  await maria.call("DELETE", `/messages/${message.ID}`);
  // Deleting the last message empties the conversation but still sends an update, so that the app
  // can clear the preview and the counter.
  expect(await hers.take(2)).toMatchObject([
    { type: "delete_message" },
    { lastMessage: "", unreadCount: 0, pinned: false },
  ]);

  const { id } = (await maria.post("/friends/request", { receiverId: leela.user.ID })).body;
  const request = { type: "conversation_updated", peerUserId: maria.user.ID, friendRequestId: id };
  // A friend request changes the conversation even without a message, and Leela sees it from the
  // receiving side.
  expect(await hers.take(1)).toMatchObject([{ ...request, relationshipStatus: "incoming_request" }]);
  for (const { socket } of [hers, hisOwn]) socket.close();
});

test("rejects a message that is too long", async () => {
  const [rohan, maria] = [signIn(server, "rohan"), signIn(server, "maria")];
  // One character above the limit, which the error text shows with a thousands separator.
  const tooLong = { recipientId: maria.user.ID, content: "a".repeat(10_001), type: "text" };
  expect((await rohan.post("/messages", tooLong)).body.error).toContain("10,000");
});

test("a long conversation is split into pages, each with the oldest message first", async () => {
  const [rohan, emily] = [signIn(server, "rohan"), signIn(server, "emily")];
  // Odd numbers come from Rohan and even ones from Emily, so every full page mixes both
  // directions.
  for (let line = 1; line <= 7; line++)
    await write(line % 2 ? rohan : emily, line % 2 ? emily : rohan, `${line}`);
  const pages: string[] = [];
  // Starts with 0 and not null, because null is the server's sign that no older page is left and
  // ends the loop.
  let before: number | null = 0;
  while (before !== null) {
    const page = await history(rohan, emily, `&limit=3&beforeId=${before || ""}`);
    pages.push(page.items.map(({ content }: ChatMessage) => content).join(""));
    before = page.nextBeforeId;
    expect(page.hasMore).toBe(before !== null);
  }
  // Seven messages in threes: the newest page holds 5 to 7, the next 2 to 4, and the last only 1.
  // Pages go back in time, while the messages within a page go forward.
  expect(pages).toEqual(["567", "234", "1"]);
});

test("only the two users of a conversation can see or change it", async () => {
  const [vera, mikhail, ilya] = [signIn(server, "vera"), signIn(server, "mikhail"), signIn(server, "ilya")];
  const { ID } = await write(vera, mikhail, "Только вам");
  // Ilya has a conversation with Vera too. It must contain his one message and nothing of what she
  // wrote to Mikhail; the array has to match in length as well.
  expect(await history(ilya, vera)).toMatchObject({ items: [{ senderId: ilya.user.ID }] });
  // To an outsider the message doesn't seem to exist. Mikhail can see it, so he learns instead
  // that he may not delete it.
  expect((await ilya.call("DELETE", `/messages/${ID}`)).status).toBe(404);
  expect((await mikhail.call("DELETE", `/messages/${ID}`)).status).toBe(403);
  // Naming someone else as the sender is refused, even though the named pair may write to each
  // other.
  const asOther = { senderId: vera.user.ID, recipientId: mikhail.user.ID, content: "?" };
  expect((await ilya.post("/messages", asOther)).status).toBe(403);
  // Takes whichever audio message the query finds first; the 404 requires that Ilya has no part in
  // it.
  const voice = server.core.db.get<{ id: number }>("SELECT id FROM messages WHERE type = 'audio'")?.id;
  expect((await ilya.post(`/messages/${voice}/transcribe`, {})).status).toBe(404);

  const daniel = signIn(server, "daniel"); // whom Vera has blocked
  expect((await daniel.post("/messages", { recipientId: vera.user.ID, content: "Hey" })).status).toBe(403);
});

test("a deleted message disappears from inboxes, and doesn't delete a file that it merely links to", async () => {
  const [sanjay, emily] = [signIn(server, "sanjay"), signIn(server, "emily")];
  // The text of the message is the address of an existing picture, which must outlive the message
  // because it was never uploaded with it.
  const picture = "/uploads/portrait-vera.png";
  const { ID } = await write(sanjay, emily, picture);
  await sanjay.call("DELETE", `/messages/${ID}`);
  expect((await server.app.inject(picture)).statusCode).toBe(200);
  // The conversation stays in the inbox, with an empty preview.
  const emptied = { peerUserId: sanjay.user.ID, lastMessagePreview: "" };
  expect(await inbox(emily)).toContainEqual(expect.objectContaining(emptied));
});

test("the inbox can be filtered, searched and paged", async () => {
  const vera = signIn(server, "vera");
  const names = (items: Conversation[]) => items.map(({ peerUserPreview }) => peerUserPreview);
  // toEqual also fixes the order of the names, not just who is listed.
  expect(names(await inbox(vera, "&filter=unread"))).toEqual(["Мария Орлова", "Arjuna Das", "Илья Ветров"]);
  // One has written, the other has only sent a friend request.
  const requests = await inbox(vera, "&filter=requests");
  expect(requests.map(({ relationshipStatus }) => relationshipStatus)).toEqual(
    Array(2).fill("incoming_request"),
  );
  const { body: asked } = await vera.get("/friends/requests");
  // A conversation without messages takes its date from the friend request, so that it can be
  // sorted among the others.
  expect(requests.map(({ lastMessageAt }) => lastMessageAt)).toContain(asked.at(-1).createdAt);
  expect(names(await inbox(vera))).not.toContain("Shyamananda Das");
  // Part of a surname in capitals is enough, in Cyrillic as well.
  expect(names(await inbox(vera, "&q=ОРЛОВ"))).toEqual(["Мария Орлова"]);

  const anna = signIn(server, "anna");
  const address = (peer: Person) => `/messages/preferences/${peer.user.ID}`;
  const answer = await vera.call("PUT", address(anna), { pinned: true });
  expect(answer.body).toMatchObject({ pinned: true, pinnedAt: expect.any(String), muted: false });
  const all = await inbox(vera);
  // Pinning moves Anna to the top of the list.
  expect(all[0]?.peerUserId).toBe(anna.user.ID);
  const paged: Conversation[] = [];
  let cursor: string | null = "";
  while (cursor !== null) {
    const { body } = await vera.get(`/messages/conversations?limit=2&cursor=${cursor}`);
    paged.push(...body.items);
    cursor = body.nextCursor;
  }
  // Pages of two, joined together, must equal the list fetched at once: nothing missing or
  // repeated, and the pinned conversation still first. The comparison needs an inbox that fits
  // into the 50 items inbox asks for.
  expect(paged).toEqual(all);

  await vera.call("PUT", address(anna), { archived: true });
  expect(names(await inbox(vera, "&filter=archived"))).toEqual(["Анна Белова"]);
  // A new message brings the conversation back out of the archive.
  await write(anna, vera, "Я вернулась");
  expect(await inbox(vera, "&filter=archived")).toEqual([]);
});

test("a push goes only to devices on which the app is closed", async () => {
  // Ilya signs in twice, which gives one user two sessions, each with its own push token.
  const [anna, home, phone] = [signIn(server, "anna"), signIn(server, "ilya"), signIn(server, "ilya")];
  const { ID } = (await anna.post("/rooms", { name: "Двор", isPublic: true })).body;
  for (const person of [home, phone]) await person.post(`/rooms/${ID}/join`, {});
  await home.post("/push-tokens/register", { token: "home" });
  await phone.post("/push-tokens/register", { token: "phone" });
  // Only the session "home" is connected while the messages are sent.
  const tab = await listen(server, home);
  // The spy records the calls and still runs the real method. It is removed at the end because the
  // later tests use the same server.
  const send = jest.spyOn(server.core.pushes.service, "send");
  await write(anna, home, "Ты где?");
  await anna.post("/messages", { roomId: ID, type: "text", content: "Ты где?" });
  tab.socket.close();
  // One private and one room message make two pushes, both to the phone. Without the check for
  // open sessions there would be four calls.
  expect(send.mock.calls.map(([token, { data }]) => [token, data?.type])).toEqual([
    ["phone", "new_message"],
    ["phone", "room_message"],
  ]);
  send.mockRestore();
});

test("a sent friend request appears among the sender's requests until it is withdrawn", async () => {
  const [priya, ilya] = [signIn(server, "priya"), signIn(server, "ilya")];
  const device = await listen(server, priya);
  const { id } = (await priya.post("/friends/request", { receiverId: ilya.user.ID })).body;
  const asked = { relationshipStatus: "outgoing_request", friendRequestId: id };
  // Priya's own device is told about the request that she has just sent.
  expect(await device.take(1)).toMatchObject([{ peerUserId: ilya.user.ID, ...asked }]);
  const find = async () =>
    (await inbox(priya, "&filter=requests")).find(({ peerUserId }) => peerUserId === ilya.user.ID);
  // This test writes no message, yet the entry has a date.
  expect(await find()).toMatchObject({ ...asked, lastMessageAt: expect.stringMatching(/^20/) });
  await priya.post("/friends/request/cancel", { requestId: id });
  expect(await find()).toBeUndefined();
  device.socket.close();
});

test("a user whose app is closed gets a push, unless the conversation is muted", async () => {
  const [anna, ilya] = [signIn(server, "anna"), signIn(server, "ilya")];
  const { pushes } = server.core;
  await write(anna, ilya, "Ты где?");
  expect(pushes.sent.at(-1)).toMatchObject({
    user: ilya.user.ID,
    notification: { title: "Анна Белова", body: "Ты где?" },
    data: { type: "new_message", senderId: String(anna.user.ID) },
  });
  // Copies the number, so it stays the same when the array grows.
  const { length } = pushes.sent;
  await ilya.call("PUT", `/messages/preferences/${anna.user.ID}`, { muted: true });
  await write(anna, ilya, "Ау!");
  // Anna is connected from here on. The unchanged length thus covers two reasons for sending no
  // push: Ilya has muted Anna, and Anna has the app open when he answers.
  const device = await listen(server, anna);
  await write(ilya, anna, "Здесь");
  expect(pushes.sent).toHaveLength(length);
  device.socket.close();
});
