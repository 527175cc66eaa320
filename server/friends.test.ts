/*
 * Plays friend requests, blocks and their refusals through HTTP, with one user acting and another
 * looking at the outcome. One server with its demo community serves the whole run, so rows and
 * pushes left by one test are still there in the next. That is why tests clear the pushes, filter
 * them by person or look only at the newest request.
 */
import type { Contact } from "core/directory/contact";
import { type RunningServer, startServer } from "./index";
import { signIn } from "./testing/visitor";

let server: RunningServer;
beforeAll(async () => {
  server = await startServer();
});
afterAll(() => server.close());

test("two users who request each other become friends, until one of them ends it", async () => {
  const [rohan, anna] = [signIn(server, "rohan"), signIn(server, "anna")];
  const haveFriend = async () =>
    (await anna.get("/friends")).body.some(({ ID }: Contact) => ID === rohan.user.ID);
  // The repeated request must return the id of the first one: it finds the waiting row and adds
  // none.
  const { body } = await rohan.post("/friends/request", { receiverId: anna.user.ID });
  expect((await rohan.post("/friends/request", { receiverId: anna.user.ID })).body).toEqual(body);
  expect(await haveFriend()).toBe(false);

  // Anna's request meets Rohan's waiting one, so it makes them friends without an accept and
  // returns the id of his request.
  expect((await anna.post("/friends/request", { receiverId: rohan.user.ID })).body).toEqual(body);
  expect(await haveFriend()).toBe(true);
  expect((await rohan.post("/friends/request", { receiverId: anna.user.ID })).status).toBe(409);

  // `userId` may be sent as long as it names the caller. One call ends the friendship for both
  // sides.
  await rohan.post("/friends/remove", { userId: rohan.user.ID, friendId: anna.user.ID });
  expect(await haveFriend()).toBe(false);

  // Becoming friends erased the record of the first push, so the next request notifies Anna again.
  // Cancelling keeps that record, so the one after it is silent. Three posts therefore leave
  // exactly one push.
  server.core.pushes.clear();
  const { id: requestId } = (await rohan.post("/friends/request", { receiverId: anna.user.ID })).body;
  await rohan.post("/friends/request/cancel", { requestId });
  await rohan.post("/friends/request", { receiverId: anna.user.ID });
  expect(server.core.pushes.sent).toMatchObject([{ user: anna.user.ID, data: { type: "friend_request" } }]);
});

test("a blocked user disappears from the lists and loses the rights of a friend", async () => {
  const [arjun, grace] = [signIn(server, "arjun"), signIn(server, "grace")];
  const pair = { userId: arjun.user.ID, blockedId: grace.user.ID };
  await arjun.post("/blocks/add", pair);
  // Grace owns the room, so a lack of ownership can't explain the 403 that follows.
  const roomId = server.core.rooms.create({ name: "Come in", owner: grace.user.ID }).ID;
  expect((await grace.post("/rooms/invite", { roomId, userId: arjun.user.ID })).status).toBe(403);
  expect((await arjun.get("/blocks")).body).toMatchObject([{ nickname: "grace" }]);
  expect((await arjun.get("/contacts?tab=blocked")).body).toMatchObject({ total: 1 });
  expect((await arjun.get("/contacts?tab=all&q=grace")).body.total).toBe(0);
  expect((await grace.post("/friends/request", { receiverId: arjun.user.ID })).status).toBe(403);

  // He is hidden from them too. Old conversations keep his name, but show nothing else.
  expect((await grace.get("/contacts?q=arjun")).body.items).toEqual([]);
  // `toEqual` fails on any further field with a value, so a detail added to what blocked users see
  // breaks this test.
  const { spiritualName, karmicName, nickname, avatarUrl } = arjun.user;
  const { body: seen } = await grace.get(`/users/${arjun.user.ID}`);
  expect(seen).toEqual({ ID: arjun.user.ID, spiritualName, karmicName, nickname, avatarUrl });

  await arjun.post("/blocks/remove", pair);
  expect((await arjun.get("/blocks")).body).toEqual([]);
  // The 200 also shows that unblocking doesn't restore the demo friendship of these two, since
  // friends would get a 409.
  expect((await grace.post("/friends/request", { receiverId: arjun.user.ID })).status).toBe(200);
});

test("a user can't act for another user, on themselves or on an account that doesn't exist", async () => {
  const [ilya, leela] = [signIn(server, "ilya"), signIn(server, "leela")];
  const blockedId = leela.user.ID;
  // The body names Leela as the acting user while Ilya is signed in, which is refused. His own id
  // passes in the next call, even as a string.
  expect((await ilya.post("/blocks/add", { userId: leela.user.ID, blockedId: 1 })).status).toBe(403);
  expect((await ilya.post("/blocks/add", { userId: String(ilya.user.ID), blockedId })).status).toBe(200);
  expect((await ilya.post("/blocks/add", { blockedId: ilya.user.ID })).status).toBe(400);
  expect((await ilya.post("/friends/request", { receiverId: 999 })).status).toBe(404);
  expect((await ilya.post("/friends/request", { receiverId: "1 OR 1" })).status).toBe(400);
});

test("a request reaches its recipient in their language, and only they can answer it", async () => {
  const [emily, leela, vera] = [signIn(server, "emily"), signIn(server, "leela"), signIn(server, "vera")];
  const ask = (receiver: typeof vera) => emily.post("/friends/request", { receiverId: receiver.user.ID });
  const { id: requestId } = (await ask(vera)).body;
  // The second request finds the first still waiting and sends no push, so the list below must
  // hold exactly one.
  await ask(vera);
  const pushes = server.core.pushes.sent.filter(({ user }) => user === vera.user.ID);
  expect(pushes).toMatchObject([
    {
      notification: { title: "Новый запрос в друзья", body: expect.stringContaining("хочет добавить вас") },
      data: { type: "friend_request", requestId: String(requestId), senderId: String(emily.user.ID) },
    },
  ]);
  const incoming = async () => (await vera.get("/friends/requests")).body;
  // Vera has requests from the demo data too. The list runs from oldest to newest, so this one is
  // last.
  expect((await incoming()).at(-1)).toMatchObject({
    id: requestId,
    senderId: emily.user.ID,
    createdAt: expect.stringMatching(/^20/),
  });

  const answer = (person: typeof vera, deed: string) =>
    person.post(`/friends/request/${deed}`, { requestId }).then(({ status }) => status);
  // Emily sent the request and Leela has no part in it. Both get the same 404 as for a missing
  // request, and it stays open for Vera.
  for (const deed of ["accept", "reject"]) {
    expect(await answer(emily, deed)).toBe(404);
    expect(await answer(leela, deed)).toBe(404);
  }
  // Only the sender can cancel, so this fails for Vera although the request is hers to answer.
  // Accepting deletes it, which is why rejecting it afterwards finds nothing.
  expect(await answer(vera, "cancel")).toBe(404);
  expect(await answer(vera, "accept")).toBe(200);
  expect(await answer(vera, "reject")).toBe(404);
  expect((await vera.get("/friends")).body).toContainEqual(expect.objectContaining({ ID: emily.user.ID }));
});

test("requests end when declined, withdrawn or blocked, and notify once a week", async () => {
  const [daniel, leela] = [signIn(server, "daniel"), signIn(server, "leela")];
  const ask = async () =>
    (await daniel.post("/friends/request", { receiverId: leela.user.ID })).body.id as number;
  const waiting = async () => (await leela.get("/friends/requests")).body;
  // Each ending runs on a fresh request and must leave Leela's list empty, or the next round would
  // find more than one entry. Blocking comes last because it stops further requests.
  const endings = [
    (requestId: number) => leela.post("/friends/request/reject", { requestId }),
    (requestId: number) => daniel.post("/friends/request/cancel", { requestId }),
    () => leela.post("/blocks/add", { blockedId: daniel.user.ID }),
  ];
  for (const end of endings) {
    const id = await ask();
    expect(await waiting()).toMatchObject([{ id }]);
    expect((await end(id)).status).toBe(200);
    expect(await waiting()).toEqual([]);
  }
  const { clock, pushes } = server.core;
  const countRings = () => pushes.sent.filter(({ data }) => data.senderId === String(daniel.user.ID)).length;
  // Three requests were sent, but the record of the first push outlives all three endings.
  expect(countRings()).toBe(1);
  // The user who blocks can't send a request either.
  expect((await leela.post("/friends/request", { receiverId: daniel.user.ID })).status).toBe(403);

  await leela.post("/blocks/remove", { blockedId: daniel.user.ID });
  // Exactly seven days are enough, as the limit itself counts as expired. The block has to be
  // lifted first, or the request would be refused.
  clock.advance(7 * 24 * 3_600_000);
  await signIn(server, "daniel").post("/friends/request", { receiverId: leela.user.ID });
  expect(countRings()).toBe(2);
});
