import { ApiFailure, failureText, hasAdvice } from "core/api/failure";
import type { TextKey, Translate } from "core/language/useTranslation";

const reasons: [words: string, text: TextKey][] = [
  ["upload_timeout", "videoCircles.errorUploadTimeout"],
  ["category is required", "videoCircles.requiredCategory"],
  ["matha is required", "videoCircles.requiredMatha"],
  ["media_service_unavailable", "videoCircles.serviceUnavailable"],
  ["media_url_not_allowed", "videoCircles.sourceNotAllowed"],
  ["media service is temporarily unavailable", "videoCircles.serviceUnavailable"],
];

/** Error message for a failed upload. For a 403 the server's own message is shown. */
export function explainPublishingFailure(error: unknown, t: Translate): string {
  if (hasAdvice(error)) return failureText(error, t);
  if (error instanceof ApiFailure && error.status === 403 && error.words) return error.words;
  const message = error instanceof Error ? error.message.toLowerCase() : "";
  const reason = reasons.find(([words]) => message.includes(words))?.[1];
  return t(reason ?? "videoCircles.errorPublish");
}
