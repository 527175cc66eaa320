import type { ChannelPost } from "../channelRecords";

const day = 24 * 3_600_000;

/** Authors can change what is out for a day, and what isn't for as long as they like. */
export function isAuthorEditAllowed(
  { status, publishedAt, CreatedAt }: Pick<ChannelPost, "status" | "publishedAt" | "CreatedAt">,
  now: number,
): boolean {
  return status !== "published" || now - new Date(publishedAt || CreatedAt).getTime() <= day;
}
