import type { SharedContent } from "./files.types";

/** For places that take one text: the message, and the address below it unless it holds it already. */
export function joinShared({ message = "", url = "" }: SharedContent): string {
  return message.includes(url) ? message : [message, url].filter(Boolean).join("\n");
}
