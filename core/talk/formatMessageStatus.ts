import type { DisplayMessage } from "./DisplayMessage";

const marks = { sending: "·", sent: "✓", seen: "✓✓", failed: "!" };

/** Symbol for the delivery status of the user's own message. */
export const formatMessageStatus = (status: DisplayMessage["status"]): string =>
  status ? marks[status] : "";
