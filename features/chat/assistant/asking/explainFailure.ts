import { ApiFailure, failureText } from "core/api/failure";
import type { Translate } from "core/language/useTranslation";

/** Words for the people who run the server. */
const technical =
  /ai service error|api error|trace_id|unauthorized|api key|некорректный api ключ|status\s*[45]0\d/i;

/** Why there is no answer, without what only the people who run the server understand. */
export function explainFailure(error: unknown, t: Translate): string {
  return shouldMaskAssistantError(error) ? t("chat.technicalFailure") : failureText(error, t);
}

function shouldMaskAssistantError(error: unknown): boolean {
  if (!(error instanceof ApiFailure)) return false;
  const { status = 0, message } = error;
  const isTheirs = [400, 500].includes(status - (status % 10)) && status !== 402; // an empty wallet isn't
  return isTheirs || technical.test(message);
}
