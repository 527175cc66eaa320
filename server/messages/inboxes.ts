/*
 * Registers the HTTP routes for listing conversations, marking them as read, setting preferences
 * and searching within one conversation. Each route acts for the signed-in user. The two routes
 * that change something store it first and then call conversations.notify. The media index and the
 * text search both end in find and differ only in their SQL condition and its value.
 */
import type { FastifyInstance } from "fastify";
import type { ChatPreference, MessageCursorPage } from "features/chat";
import type { Core } from "../core/core";
import type { Input } from "../core/input";
import { matchesSearch } from "../core/words";
import type { Conversations } from "./conversations";
import type { Messages } from "./store";

/** Limit for live read receipts. Older messages show theirs when they are loaded again. */
const maxTicks = 100;

/** Routes for the list of conversations, read receipts and search. */
export function inboxes(api: FastifyInstance, core: Core, messages: Messages, conversations: Conversations) {
  const { live } = core;

  api.get("/messages/conversations", async ({ user, input, language }) =>
    conversations.list(user.ID, input, language),
  );

  api.post("/messages/conversations/:peerId/read", async ({ user, input }) => {
    const peer = input.id("peerId");
    const read = messages.markRead(user.ID, peer);
    // When nothing was unread, neither receipts nor a conversation update go out, so repeated
    // calls stay silent.
    if (read.length === 0) return { ok: true };
    // All messages are marked by now; of 250 ids only the last 100 are announced.
    for (const messageId of read.slice(-maxTicks)) {
      live.send(peer, {
        type: "message_read",
        peerUserId: user.ID,
        senderId: peer,
        recipientId: user.ID,
        messageId,
      });
    }
    conversations.notify(user.ID, peer);
    return { ok: true };
  });

  api.put("/messages/preferences/:peerId", async ({ user, input }): Promise<ChatPreference> => {
    const peer = input.id("peerId");
    const preference = conversations.setPreference(user.ID, peer, input);
    conversations.notify(user.ID, peer);
    return preference;
  });

  api.get("/messages/media-index", async ({ user, input }): Promise<MessageCursorPage> => {
    // The added commas allow whole names only: "image,audio" becomes ",image,audio,", which
    // contains ",audio," but not ",aud,". A space after a comma would prevent the match. ?5 is the
    // value handed to find.
    const condition = "content <> '' AND instr(',' || ?5 || ',', ',' || type || ',') > 0";
    return find(user.ID, input, condition, input.text("types", 200));
  });

  api.get("/messages/search", async ({ user, input }): Promise<MessageCursorPage> => {
    // Called for its checks alone; the search value comes from words("q").
    input.requiredText("q", 300);
    return find(user.ID, input, matchesSearch("search", "?5"), input.words("q"));
  });

  /** Newest first. */
  function find(user: number, input: Input, condition: string, value: string): MessageCursorPage {
    const limit = Math.min(input.optionalId("limit") ?? 50, 100);
    const before = input.optionalId("cursor");
    const { items, hasMore } = messages.list(
      [user, input.id("peerUserId")],
      { before, limit, condition },
      value,
    );
    return { items, hasMore, nextCursor: hasMore ? String(items.at(-1)?.ID) : null };
  }
}
