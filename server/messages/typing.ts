import type { Core } from "../core/core";

/** Tells people that somebody is writing to them. */
export function typing({ live, people }: Core) {
  live.on("typing", (user, input) => {
    const recipientId = input.id("recipientId");
    if (!people.maySee(user.ID, recipientId)) return;
    live.send(recipientId, {
      type: "typing",
      senderId: user.ID,
      recipientId,
      isTyping: input.flag("isTyping"),
    });
  });
}
