import type { Core } from "../core/core";
import { isBlocked } from "../friends";

/** Tells people that somebody is writing to them. */
export function typing({ db, live }: Core) {
  live.on("typing", (user, input) => {
    const recipientId = input.id("recipientId");
    if (isBlocked(db, user.ID, recipientId)) return;
    live.send(recipientId, {
      type: "typing",
      senderId: user.ID,
      recipientId,
      isTyping: input.flag("isTyping"),
    });
  });
}
