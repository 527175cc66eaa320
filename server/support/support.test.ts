import type { SupportConversation, SupportTicket } from "core/support/supportRecords";
import { type RunningServer, startServer } from "../index";
import { signIn, visit } from "../testing/visitor";

let server: RunningServer;
beforeAll(async () => {
  server = await startServer();
});
afterAll(() => server.close());

const ticket = {
  subject: "A question",
  message: "How do I change my picture?",
  contact: "",
  name: "",
  entryPoint: "portal",
  attachmentUrl: "",
  attachmentMimeType: "",
  devicePlatform: "web",
  deviceOs: "",
  deviceOsVersion: "",
};

test("a ticket that is sent twice is created once, and gets an automatic answer", async () => {
  const anna = signIn(server, "anna");
  const { clock, pushes } = server.core;
  const unread = async () => (await anna.get("/support/unread-count")).body.unreadCount;
  const request = { ...ticket, clientRequestId: "support_1" };
  const russian = { "accept-language": "ru-RU,ru;q=0.9,en;q=0.8" };
  const { body } = await anna.call("POST", "/support/tickets", request, russian);
  expect((await anna.post("/support/tickets", request)).body).toEqual(body);
  expect(await unread()).toBe(0);

  clock.advance(5_000);
  expect(await unread()).toBe(1);
  expect(pushes.sent.at(-1)).toMatchObject({
    user: anna.user.ID,
    data: { screen: "SupportConversation", params: JSON.stringify({ conversationId: body.conversation.ID }) },
  });
  const address = `/support/tickets/${body.conversation.ID}`;
  await anna.post(`${address}/messages`, { ...ticket, message: "", attachmentUrl: "/uploads/a-1.png" });
  const conversation: SupportConversation = (await anna.get(`${address}/messages`)).body;
  expect(conversation.ticket).toMatchObject({ ...body.conversation, subject: "A question", unreadCount: 1 });
  expect(conversation.messages).toMatchObject([
    { direction: "outbound", text: ticket.message },
    { direction: "inbound", text: expect.stringContaining("Спасибо") },
    { direction: "outbound", text: "", mediaUrl: "/uploads/a-1.png" },
  ]);
  await anna.post(`${address}/read`, {});
  expect(await unread()).toBe(0);
  expect((await anna.post(`${address}/messages`, { ...ticket, message: " " })).status).toBe(400);
});

test("guests can open tickets, and users can't read each other's", async () => {
  const { body, status } = await visit(server).post("/support/tickets", { ...ticket, clientRequestId: "a" });
  expect(status).toBe(200);
  const vera = signIn(server, "vera");
  const [own]: SupportTicket[] = (await vera.get("/support/tickets?page=1&limit=1")).body.tickets;
  expect(own).toMatchObject({ subject: expect.any(String), entryPoint: "portal" });
  const arjun = signIn(server, "arjun");
  for (const id of [body.conversation.ID, own?.ID]) {
    expect((await arjun.get(`/support/tickets/${id}/messages`)).status).toBe(404);
    expect((await arjun.post(`/support/tickets/${id}/messages`, ticket)).status).toBe(404);
    expect((await arjun.post(`/support/tickets/${id}/read`, {})).status).toBe(404);
  }
});

test("questions to a preacher are public, and each user has one vote per question", async () => {
  const [sanjay, arjun] = [signIn(server, "sanjay"), signIn(server, "arjun")];
  const address = `/support/preachers/${sanjay.user.ID}/questions`;
  const [first, second] = (await arjun.get(address)).body.questions;
  expect(first).toMatchObject({ voteCount: 0, myVote: false, excerpt: expect.any(String) });

  const vote = async (body: object) => (await arjun.post(`/support/tickets/${second.id}/vote`, body)).body;
  expect(await vote({})).toEqual({ voted: true, votes: 1 });
  expect(await vote({ value: true })).toEqual({ voted: true, votes: 1 });
  expect((await arjun.get(address)).body.questions[0]).toMatchObject({ id: second.id, myVote: true });
  expect(await vote({})).toEqual({ voted: false, votes: 0 });
  expect((await arjun.post("/support/tickets/1/vote", {})).status).toBe(404); // a ticket, not a question
});
