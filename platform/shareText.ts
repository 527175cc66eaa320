import type { SharedContent } from "./files.types";

/** Text with the link on a new line, unless it already contains the link. */
export function joinShared({ message = "", url = "" }: SharedContent): string {
  return message.includes(url) ? message : [message, url].filter(Boolean).join("\n");
}
