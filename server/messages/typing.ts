/*
 * Passes typing signals from one user's live connection to another's, without storing them.
 */
import type { Core } from "../core/core";

/** Typing indicators. */
export function typing({ live, people }: Core) {
  live.on("typing", (user, input) => {
    const recipientId = input.id("recipientId");
    // Dropped without an error, so the typist learns nothing.
    if (!people.maySee(user.ID, recipientId)) return;
    live.send(recipientId, {
      type: "typing",
      senderId: user.ID,
      recipientId,
      isTyping: input.flag("isTyping"),
    });
  });
}
