/*
 * Sets up messaging on the server: it creates the tables, builds one store, one conversation
 * keeper and one sender, and registers routes and event handlers around them. The helpers called
 * from here receive those same instances, so they work on shared state. A posted text goes to the
 * room's talk if the request has a room id and otherwise through the sender to one person. History
 * splits the same way, while deletion works on the store directly and then tells both people. The
 * tables have to exist before the store is built.
 */
import type { ChatMessage } from "core/talk/ChatMessage";
import type { FastifyInstance } from "fastify";
import type { MessageHistoryPage } from "features/chat";
import { refuseOthers } from "../core/callers";
import type { Core } from "../core/core";
import { Refusal } from "../core/refusal";
import { RoomTalk } from "../rooms/talk";
import { originOf } from "../web";
import { Conversations, createConversationTable } from "./conversations";
import { addPastTalks } from "./demoConversations";
import { inboxes } from "./inboxes";
import { media } from "./media";
import { MessageSender } from "./messageSender";
import { createMessageTables, Messages } from "./store";
import { transcription } from "./transcription";
import { typing } from "./typing";

/** Messages between two users and in rooms. */
export function messages(api: FastifyInstance, core: Core) {
  const { contacts, db, demo, events, live, people, rooms, secrets, uploads } = core;
  secrets.push("SELECT id, content FROM messages");
  // Has to run before `new Messages(core)`, whose constructor hands over a reindexing callback
  // that reads and updates this table.
  createMessageTables(db);
  createConversationTable(db);
  const store = new Messages(core);
  const conversations = new Conversations(core, store);
  const sender = new MessageSender(core, store, conversations);
  const talk = new RoomTalk(core);
  // Each user has their own view of a conversation, so a change is announced twice: for users 5
  // and 9 this calls `notify(5, 9)` and `notify(9, 5)`.
  const tellBoth = (one: number, other: number) => {
    conversations.notify(one, other);
    conversations.notify(other, one);
  };
  // The callback's `people` hides the outer `people` taken from `core`: here it is the argument
  // given when the demo data is made.
  demo.set("messages", (people) => addPastTalks(store, conversations, people));
  events.on("friendship", tellBoth);
  events.on("farewell", (leaver) => conversations.close(leaver));
  // Lets other parts of the server write a message in a user's name. If `maySee` says no, the
  // message is dropped without an error. There is no request to answer, hence `undefined` in place
  // of a reply.
  events.on("directMessage", (senderId, recipientId, content, notice) => {
    if (people.maySee(senderId, recipientId))
      sender.send(undefined, { senderId, recipientId, type: "text", content }, notice);
  });
  inboxes(api, core, store, conversations);
  media(api, core, sender);
  transcription(api, core, store);
  typing(core);

  api.post("/messages", async ({ user, input, language }, reply): Promise<ChatMessage> => {
    // Whatever sender the input names, both branches below use the signed-in `user`.
    refuseOthers(user, input, "senderId");
    input.choice("type", ["text"]);
    const content = input.requiredText("content");
    // A room id takes precedence: if the input also holds a `recipientId`, it isn't read. Writing
    // needs both room checks, while reading the history below needs just the first.
    if (input.has("roomId")) {
      rooms.check(input.id("roomId"), user.ID);
      rooms.checkWriter(input.id("roomId"), user.ID);
      return db.transact(() => talk.say(user, input.id("roomId"), content, language));
    }
    const message = { senderId: user.ID, recipientId: input.id("recipientId"), type: "text", content };
    return sender.send(reply, message);
  });

  // The target is looked up through `contacts.find` with the user's own id, so what can be shared
  // depends on what that lookup returns for this user.
  api.post("/messages/share-contact", async ({ user, input }, reply): Promise<ChatMessage> => {
    const target = contacts.find(user.ID, input.id("targetUserId"));
    if (!target) throw new Refusal(404, "This person is no longer here");
    // The defaults replace missing fields with empty strings. Otherwise they would be `undefined`,
    // and JSON would drop their keys from the card.
    const { ID, spiritualName = "", karmicName = "", nickname = "", city = "", country = "" } = target;
    // Names the shared fields one by one, so that nothing else in the target's record gets into
    // the message. A field added to contacts later stays out until it is listed here.
    const contact = { id: ID, spiritualName, karmicName, nickname, city, country };
    const recipientId = input.id("recipientId");
    // A card has no `content`; its data travels in `mapData`, from which the store also takes the
    // names for the search text.
    const card = { senderId: user.ID, recipientId, type: "contact_card", mapData: { contact } };
    return sender.send(reply, card);
  });

  api.get("/messages/history", async (request): Promise<MessageHistoryPage> => {
    const { user, input, language } = request;
    const before = input.optionalId("beforeId");
    // A page has 30 messages unless the request says otherwise, and 100 at most: a limit of 500
    // becomes 100.
    const limit = Math.min(input.optionalId("limit") ?? 30, 100);
    if (input.has("roomId")) {
      rooms.check(input.id("roomId"), user.ID);
      return talk.read(input.id("roomId"), language, { before, limit, origin: originOf(request) });
    }
    // One side of the pair is always the signed-in user, so the query can't reach a conversation
    // between two others.
    const { items, hasMore } = store.list([user.ID, input.id("peerUserId")], { before, limit });
    // `reverse()` changes `items` in place and runs before `items[0]` is read, so the order of
    // these properties matters. Say the store returns 9, 8, 7 and there are more: the answer holds
    // 7, 8, 9, and `nextBeforeId` is 7, the oldest, from which the next page goes back. Without
    // more messages it is null.
    return { items: items.reverse(), hasMore, nextBeforeId: hasMore ? (items[0]?.ID ?? null) : null };
  });

  api.delete("/messages/:id", async ({ user, input }) => {
    const message = store.find(input.id("id"));
    const { senderId = 0, recipientId = 0 } = message ?? {};
    // A stranger gets the same answer as for a message that doesn't exist, and so doesn't learn
    // that it does. The recipient passes this test and is refused by the next one, as only the
    // sender may delete.
    if (!message || ![senderId, recipientId].includes(user.ID))
      throw new Refusal(404, "This message is no longer available");
    if (senderId !== user.ID) throw new Refusal(403, "You can only do this for yourself");
    store.remove(message.ID);
    for (const person of [senderId, recipientId])
      live.send(person, { type: "delete_message", messageId: message.ID });
    // Comes after the removal and after `delete_message`, so the conversation is announced when
    // the message is already gone from the store.
    tellBoth(senderId, recipientId);
    // For other types `content` refers to an upload. It is removed last: if that fails, the
    // request fails, but the message stays deleted and both people have been told.
    if (message.type !== "text") await uploads.remove(message.content, user.ID);
    return { ok: true };
  });
}
