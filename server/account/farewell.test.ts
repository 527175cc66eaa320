/*
 * Tests what remains for others when somebody deletes an account: chats, channels, rooms and
 * product ratings. Each test gets an empty server of its own with two users, and further users
 * arrive where a third party matters. They act through the HTTP routes, mostly with helpers that
 * fail on an unexpected status, and look at the server's core only for what the routes don't show.
 * The deletion itself is always the real route, so its whole chain of steps is covered.
 */
import { readFileSync } from "node:fs";
import path from "node:path";
import type { InjectOptions } from "fastify";
import { type RunningServer, startServer } from "../index";
import { visit } from "../testing/visitor";

const picture = new Uint8Array(readFileSync(path.join(__dirname, "../seeds/pictures/portrait-anna.png")));

let server: RunningServer;
let anna: ReturnType<typeof arrive>;
let boris: ReturnType<typeof arrive>;
beforeEach(async () => {
  server = await startServer({ scene: "empty" });
  [anna, boris] = [arrive("Анна"), arrive("Борис")];
});
afterEach(() => server.close());

/**
 * Creates a finished account with an open session and returns its ID with ways to send requests as
 * that user. It reads the current server, so it can't be called before the server has started.
 */
function arrive(karmicName: string) {
  const { accounts, sessions } = server.core;
  const { ID } = accounts.create({ karmicName, isProfileComplete: true });
  const caller = visit(server, sessions.open(ID, "phone").accessToken);
  // Asks for Russian, because the name shown for a deleted account depends on the language and is
  // compared in Russian below.
  const read = async (address: string) =>
    (await caller.call("GET", address, undefined, { "accept-language": "ru" })).body;
  const make = async (address: string, payload: InjectOptions["payload"]) => {
    const { status, body } = await caller.post(address, payload);
    // The address and body are compared along with the status only so that a failure prints them.
    expect([address, status, body]).toEqual([address, 200, body]);
    return body;
  };
  const write = (to: number, content: string) =>
    make("/messages", { recipientId: to, type: "text", content });
  return { ID, ...caller, read, make, write };
}

function formOf(part: string, fields: Record<string, string> = {}) {
  const form = new FormData();
  for (const [name, text] of Object.entries(fields)) form.append(name, text);
  form.append(part, new File([picture], "a.png"));
  return form;
}

const leave = async ({ call }: typeof anna) => expect((await call("DELETE", "/account")).status).toBe(200);
/**
 * Requests the file without signing in and looks at the status alone.
 */
const show = async (address: string) => (await server.app.inject(address)).statusCode;
const nameless = { spiritualName: "Удалённый аккаунт" };

test("messages and photos sent to a deleted account stay with their sender", async () => {
  const clara = arrive("Клара");
  await anna.write(boris.ID, "From Anna");
  const own = await boris.write(anna.ID, "From Boris");
  // Form fields are text, so the ID has to be converted.
  const fields = { type: "image", recipientId: String(anna.ID) };
  const photo = await boris.make("/messages/media", formOf("file", fields));
  const hers = await anna.make(
    "/messages/media",
    formOf("file", { ...fields, recipientId: String(boris.ID) }),
  );
  // Clara only receives, so nothing in this chat is her own. It should vanish with Anna, unlike
  // the chat with Boris.
  await anna.write(clara.ID, "Clara has never answered");
  const tellChange = jest.spyOn(server.core.live, "tellChange");
  await leave(anna);
  expect(tellChange).toHaveBeenCalledWith(boris.ID, "person"); // he may have the chat with her open

  const gone = { ID: anna.ID, ...nameless, isDeleted: true };
  expect(await boris.read(`/users/${anna.ID}`)).toEqual(gone);
  const inbox = () => boris.read("/messages/conversations");
  // Anna's photo was sent after the one by Boris. With hers gone, his becomes the last message,
  // and her unread messages no longer count.
  expect((await inbox()).items).toEqual([
    expect.objectContaining({ peerUser: gone, lastMessageId: photo.ID, unreadCount: 0 }),
  ]);
  expect((await clara.read("/messages/conversations")).items).toEqual([]);
  const { items } = await boris.read(`/messages/history?peerUserId=${anna.ID}`);
  expect(items.map(({ ID }: { ID: number }) => ID)).toEqual([own.ID, photo.ID]);
  // The files follow their messages: the photo Boris sent can still be loaded, the one from Anna
  // can't.
  expect([await show(photo.content), await show(hers.content)]).toEqual([200, 404]);

  expect((await boris.post("/messages", { recipientId: anna.ID, type: "text", content: "?" })).status).toBe(
    404,
  );
  // Boris still controls what is left: he can't write to the deleted account, but can delete his
  // own message and archive the chat. Clara has no chat left to archive, hence her 404.
  expect((await boris.call("DELETE", `/messages/${own.ID}`)).status).toBe(200);
  const archive = (who: typeof boris) =>
    who.call("PUT", `/messages/preferences/${anna.ID}`, { archived: true });
  expect([(await archive(boris)).status, (await archive(clara)).status]).toEqual([200, 404]);
  expect((await inbox()).items).toEqual([]);
});

test("a channel passes to its team with all its contents, and is deleted only if it has none", async () => {
  const found = (title: string) => anna.make("/channels", { title, description: "", isPublic: true });
  const [{ ID: shared }, { ID: lonely }] = [await found("Together"), await found("Alone")];
  // The editor joins before the admin. That Boris becomes the owner below shows that the higher
  // role counts, not the earlier arrival.
  const editor = arrive("Клара");
  await anna.make(`/channels/${shared}/members`, { userId: editor.ID, role: "editor" });
  await anna.make(`/channels/${shared}/members`, { userId: boris.ID, role: "admin" });
  const { coverUrl } = await anna.make(`/channels/${shared}/cover/upload`, formOf("cover"));
  const post = (who: typeof anna, content: string) =>
    who.make(`/channels/${shared}/posts`, { type: "text", content });
  const publish = ({ ID }: { ID: number }) => anna.make(`/channels/${shared}/posts/${ID}/publish`, {});
  // Three posts cover the cases: one by Anna and one by Boris get published, and one by Anna stays
  // a draft.
  const [first, second, draft] = [await post(anna, ""), await post(boris, "His"), await post(anna, "Draft")];
  await publish(first);
  await publish(second);
  const comments = `/channels/${shared}/posts/${second.ID}/comments`;
  await anna.make(comments, { body: "Hers" });
  // The broadcast is planned by Anna but not started, so that its new owner has to be able to
  // start it.
  const { id: live } = await anna.make(`/channels/${shared}/live`, { title: "Kirtan" });
  await leave(anna);

  const { channel, viewerRole } = await boris.read(`/channels/${shared}`);
  // The cover was uploaded by Anna, yet must survive the removal of her files because the channel
  // still uses it.
  expect([channel.ownerId, viewerRole, await show(coverUrl)]).toEqual([boris.ID, "owner", 200]);
  expect((await boris.read(`/channels/${shared}/members`)).members).toHaveLength(2);
  expect((await boris.get(`/channels/${lonely}`)).status).toBe(404);
  const { posts } = await boris.read(`/channels/${shared}/posts?includeDraft=true`);
  expect(posts.map(({ ID }: { ID: number }) => ID).sort()).toEqual([first.ID, second.ID, draft.ID]);
  // The draft was written by Anna, and now Boris edits it as the owner.
  await boris.call("PATCH", `/channels/${shared}/posts/${draft.ID}`, { type: "text", content: "Ours" });
  expect((await boris.read(comments)).comments).toEqual([
    expect.objectContaining({ body: "Hers", user: expect.objectContaining(nameless) }),
  ]);
  // Two of the three posts were published, and the draft must stay out of the feed.
  expect((await boris.read("/v2/feed?include=posts")).items).toHaveLength(2);

  await boris.make(`/channels/${shared}/live/${live}/start`, {});
  const { roomId } = await editor.make(`/channels/${shared}/live/${live}/join`, {});
  // The host is whoever owns the channel now, not Anna, who planned the broadcast.
  expect(server.core.rooms.hostOf(roomId)).toBe(boris.ID);

  // With the admin gone too, the editor is the last one left and inherits the channel.
  await leave(boris);
  expect((await editor.read(`/channels/${shared}`)).viewerRole).toBe("owner");
});

test("a room keeps the messages of a deleted account, without the name", async () => {
  // Anna owns this room, so it also has to survive the loss of its owner.
  const { ID: roomId } = server.core.rooms.create({ name: "Gita", owner: anna.ID, members: [boris.ID] });
  await anna.make("/messages", { roomId, type: "text", content: "Shall we read?" });
  await boris.make("/messages", { roomId, type: "text", content: "Yes" });
  await leave(anna);
  const { items } = await boris.read(`/messages/history?roomId=${roomId}`);
  expect(items.map(({ senderName }: { senderName: string }) => senderName)).toEqual([
    nameless.spiritualName,
    "Борис",
  ]);
});

test("a room without an owner, as for an ad, is deleted with its last member", async () => {
  const { rooms } = server.core;
  // There is no owner to replace here, so only the number of members decides: with one left the
  // room stays, with none it goes.
  const { ID } = rooms.create({ name: "A brass lamp", members: [anna.ID, boris.ID] });
  await leave(anna);
  expect(rooms.membersOf(ID)).toMatchObject([{ user: boris.ID }]);
  await leave(boris);
  expect(rooms.list("id = ?", ID)).toEqual([]);
});

test("deleting an account removes its reviews and their ratings", async () => {
  const { ID: shop } = await boris.make("/shops", { name: "Honey", description: "Sweet", city: "Kazan" });
  const product = { name: "Honey", description: "Sweet", basePrice: 1, stock: 1 };
  const { ID } = await boris.make("/products", product);
  server.core.clock.advance(10_000); // shops are approved after a few seconds
  await anna.make(`/products/${ID}/reviews`, { rating: 1, comment: "Bitter" });
  await arrive("Клара").make(`/products/${ID}/reviews`, { rating: 5, comment: "Sweet" });
  const read = async () => [
    (await boris.read(`/products/${ID}`)).reviewsCount,
    (await boris.read(`/shops/${shop}`)).rating,
  ];
  // Ratings of 1 and 5 average 3. Without the review by Anna only the 5 is left, so the count
  // falls to 1 and the shop's rating rises to 5.
  expect(await read()).toEqual([2, 3]);
  await leave(anna);
  expect(await read()).toEqual([1, 5]);
});
