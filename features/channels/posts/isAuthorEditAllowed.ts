import type { ChannelPost } from "../channelRecords";

const day = 24 * 3_600_000;

/** Published posts can be edited for a day, unpublished ones at any time. */
export function isAuthorEditAllowed(
  { status, publishedAt, CreatedAt }: Pick<ChannelPost, "status" | "publishedAt" | "CreatedAt">,
  now: number,
): boolean {
  return status !== "published" || now - new Date(publishedAt || CreatedAt).getTime() <= day;
}
