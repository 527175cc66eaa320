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

/** Sends messages to other users. */
export class MessageSender {
  constructor(
    readonly core: Core,
    readonly messages: Messages,
    readonly conversations: Conversations,
  ) {}

  /** Throws unless the sender may write to the recipient. */
  check(sender: number, recipient: number) {
    if (sender === recipient) throw new Refusal(400, "You can't do this with yourself");
    this.core.accounts.get(recipient);
    this.core.people.checkReach(sender, recipient);
  }

  /**
   * The message is sent before the updated conversation, otherwise the app would fetch it again. The sender's devices
   * get both after the HTTP response, which already shows the message on one of them.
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
    this.conversations.notify(recipientId, senderId);
    const ownState = this.conversations.createFrame(senderId, recipientId); // created now, because the server may close before it is sent
    const tellSender = () => {
      live.send(senderId, { ...message });
      if (ownState) live.send(senderId, ownState);
    };
    if (reply) db.afterCommit(() => finished(reply.raw, tellSender));
    else tellSender();
    this.#notify(message, notice);
    return message;
  }

  /** Sends a push to devices that aren't online, unless the conversation is muted. */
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
