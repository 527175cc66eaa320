import type { DisplayMessage } from "./DisplayMessage";

const marks = { sending: "·", sent: "✓", seen: "✓✓", failed: "!" };

/** What has become of one's own message. */
export const formatMessageStatus = (status: DisplayMessage["status"]): string =>
  status ? marks[status] : "";
