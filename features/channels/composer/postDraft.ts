import type { Changes } from "core/query/formEdits";
import type { Fault } from "core/ui/FormField";
import type { VideoCircle } from "features/multimedia";
import type { ChannelPost } from "../channelRecords";
import type { PostRequest } from "../channelService";
import { maxCircles, type PostCircle, type PostImage, writePostMedia } from "../postMedia";
import { tidyJson } from "../tidyJson";

/** A post as the editor holds it. */
export interface PostDraft {
  content: string;
  images: PostImage[];
  circles: PostCircle[];
  ctaType: string;
  ctaPayloadJson: string;
  /** Undefined until the author has chosen. */
  deliverPersonally?: boolean;
}

export type ChangeDraft = (changes: Changes<PostDraft>) => void;

export const emptyDraft: PostDraft = {
  content: "",
  images: [],
  circles: [],
  ctaType: "none",
  ctaPayloadJson: "",
};

/** Size to which the server crops every photo. */
const frame = { width: 1080, height: 1350 };
const imageTypes = ["image/png", "image/webp"];

export const readImage = ({ url, width, height, mimeType }: PostImage): PostImage => {
  const type = mimeType.trim().toLowerCase();
  return {
    url: url.trim(),
    width: width > 0 ? width : frame.width,
    height: height > 0 ? height : frame.height,
    mimeType: imageTypes.includes(type) ? type : "image/jpeg",
  };
};

export const readDraft = (post: ChannelPost): PostDraft => ({
  content: post.content,
  images: post.images.map(readImage),
  circles: post.circles,
  ctaType: post.ctaType,
  ctaPayloadJson: post.ctaPayloadJson,
  deliverPersonally: post.deliverPersonally,
});

const hasMedia = ({ images, circles }: PostDraft): boolean => images.length + circles.length > 0;

export const findFault = (draft: PostDraft): Fault<PostDraft> | undefined =>
  draft.content.trim() || hasMedia(draft)
    ? undefined
    : { field: "content", text: "portal.channelPostComposer.alerts.addContentOrMedia" };

/** Posts of a private channel are also sent as direct messages, unless the author turns that off. */
export function isDelivered({ deliverPersonally }: PostDraft, isPublic?: boolean): boolean {
  if (isPublic === undefined) return deliverPersonally ?? false;
  return !isPublic && (deliverPersonally ?? true);
}

export const writeDraft = (draft: PostDraft, isPublic?: boolean): PostRequest => ({
  type: hasMedia(draft) ? "media" : "text",
  content: draft.content.trim(),
  mediaJson: writePostMedia(draft),
  ctaType: draft.ctaType,
  ctaPayloadJson: draft.ctaType === "none" ? "" : tidyJson(draft.ctaPayloadJson),
  deliverPersonally: isDelivered(draft, isPublic),
});

/** The selected circles in order of selection. Attached ones stay, even if they are no longer offered. */
export function chooseCircles(ids: number[], attached: PostCircle[], offered: VideoCircle[]): PostCircle[] {
  const known = new Map([...attached, ...offered.map(readCircle)].map((circle) => [circle.id, circle]));
  return ids.flatMap((id) => known.get(id) ?? []).slice(0, maxCircles);
}

export const readCircle = ({
  id,
  mediaUrl,
  thumbnailUrl,
  durationSec,
  expiresAt,
}: VideoCircle): PostCircle => ({ id, mediaUrl, thumbnailUrl, durationSec, expiresAt });
