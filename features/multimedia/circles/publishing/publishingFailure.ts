import type { TextKey } from "core/language/useTranslation";

const reasons: [words: string, text: TextKey][] = [
  ["upload_timeout", "videoCircles.errorUploadTimeout"],
  ["category is required", "videoCircles.requiredCategory"],
  ["matha is required", "videoCircles.requiredMatha"],
  ["media_service_unavailable", "videoCircles.serviceUnavailable"],
  ["media_url_not_allowed", "videoCircles.sourceNotAllowed"],
  ["media service is temporarily unavailable", "videoCircles.serviceUnavailable"],
];

/** What people read when a circle wasn't published. */
export function findPublishingFailure(error: unknown): TextKey {
  const message = error instanceof Error ? error.message.toLowerCase() : "";
  return reasons.find(([words]) => message.includes(words))?.[1] ?? "videoCircles.errorPublish";
}
