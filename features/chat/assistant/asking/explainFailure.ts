import { ApiFailure, failureText } from "core/api/failure";
import type { Translate } from "core/language/useTranslation";

/** Terms that only operators of the server understand. */
const technical =
  /ai service error|api error|trace_id|unauthorized|api key|некорректный api ключ|status\s*[45]0\d/i;

/** Returns the error message for the user. Technical details are replaced with a general text. */
export function explainFailure(error: unknown, t: Translate): string {
  return shouldMaskAssistantError(error) ? t("chat.technicalFailure") : failureText(error, t);
}

function shouldMaskAssistantError(error: unknown): boolean {
  if (!(error instanceof ApiFailure)) return false;
  const { status = 0, message } = error;
  const isTheirs = [400, 500].includes(status - (status % 10)) && status !== 402; // an empty wallet, which the user can mend
  return isTheirs || technical.test(message);
}
