import { finished } from "node:stream";
import type { ChatMessage } from "core/talk/ChatMessage";
import type { FastifyReply } from "fastify";
import { nameOf } from "../core/accounts";
import type { Core } from "../core/core";
import type { Push } from "../core/pushes";
import { Refusal } from "../core/refusal";
import { preferredLanguage } from "../core/texts";
import { type Conversations, summarise } from "./conversations";
import type { Messages, NewMessage } from "./store";

/** Brings messages to people. */
export class Post {
  constructor(
    readonly core: Core,
    readonly messages: Messages,
    readonly conversations: Conversations,
  ) {}

  /** Whether one may write to the other. */
  check(sender: number, recipient: number) {
    if (sender === recipient) throw new Refusal(400, "You can't do this with yourself");
    this.core.accounts.get(recipient);
    this.core.people.checkReach(sender, recipient);
  }

  /**
   * Everybody hears of the message before they hear that the conversation has changed: else the app would load it anew.
   * The sender's devices hear of it after the answer, which already shows it on one of them.
   */
  send(reply: FastifyReply | undefined, content: NewMessage, notice?: Push): ChatMessage {
    const { db, invites, live } = this.core;
    const { senderId, recipientId } = content;
    this.check(senderId, recipientId);
    const message = db.transact(() => {
      this.conversations.open(senderId, recipientId);
      return this.messages.add(content);
    });
    invites.activate(senderId);
    live.send(recipientId, { ...message });
    this.conversations.tell(recipientId, senderId);
    const ownState = this.conversations.createFrame(senderId, recipientId); // the server may close meanwhile
    const tellSender = () => {
      live.send(senderId, { ...message });
      if (ownState) live.send(senderId, ownState);
    };
    if (reply) db.afterCommit(() => finished(reply.raw, tellSender));
    else tellSender();
    this.#notify(message, notice);
    return message;
  }

  /** A push to the devices that aren't here, unless the conversation is muted. */
  #notify(message: ChatMessage, notice?: Push) {
    const { accounts, live, pushes } = this.core;
    const { senderId, recipientId = 0 } = message;
    if (this.conversations.isMuted(recipientId, senderId)) return;
    const senderName = nameOf(accounts.get(senderId));
    const body = summarise(message, preferredLanguage(accounts.get(recipientId).language));
    const push: Push = notice ?? {
      notification: { title: senderName, body },
      data: { type: "new_message", senderId: String(senderId), senderName, messageId: String(message.ID) },
    };
    pushes.send(recipientId, push, live.sessionsOf(recipientId));
  }
}
