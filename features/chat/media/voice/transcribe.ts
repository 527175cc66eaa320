/*
 * Takes a voice message from quote to stored transcript: it reads the price, asks the user if
 * there is one, requests the text, adds it to the conversation and reports a charge. Failures on
 * the way are shown to the user here instead of being thrown to the caller.
 */
import { ApiFailure, Declined, failureText, hasAdvice } from "core/api/failure";
import { number } from "core/api/records";
import { getTranslation, type TextKey } from "core/language/useTranslation";
import { log } from "core/log";
import { queryClient } from "core/query/queryClient";
import type { DisplayMessage } from "core/talk/DisplayMessage";
import { dialog } from "core/ui/dialog";
import { showProblem } from "core/ui/showProblem";
import { showShortage } from "core/ui/showShortage";
import { messageService, type TranscriptionBilling } from "../../messages/messageService";
import { addTranscript } from "../../state/directMessages";

/** Transcribes a voice message once the user has confirmed the price. */
export async function transcribe(userId: number, { id }: DisplayMessage): Promise<void> {
  const { t } = getTranslation();
  const messageId = Number(id);
  // Written as a negation because NaN fails every comparison: `messageId <= 0` would let an id
  // such as "upload_1" through.
  if (!(messageId > 0)) return showFailure("chat.voice.transcribeUnavailable");
  try {
    const quote = (await messageService.getTranscribeQuote(messageId)).billing;
    if (!(await confirmTranscribeQuote(quote))) return;
    const { transcript, billing } = await messageService.transcribeMessage(messageId, quote.chargedQmx);
    addTranscript(userId, id, transcript.text);
    // A free transcription ends here, since the wallet hasn't changed and there is no charge to
    // report.
    if (billing.chargedQmx <= 0) return;
    void queryClient.invalidateQueries({ queryKey: [userId, "wallet"] });
    const message = t("chat.voice.charged", { amount: billing.chargedQmx });
    await dialog.alert({ title: t("chat.voice.ready"), message });
  } catch (error) {
    // Ends quietly, with neither a log entry nor a dialog.
    if (error instanceof Declined) return;
    log.failure("Failed to transcribe message", error);
    const { status, body } = error instanceof ApiFailure ? error : {};
    // Advice carried by the error comes first, even for a 402; the shortage dialog and the general
    // reasons are for errors without it.
    if (hasAdvice(error)) return showProblem(failureText(error, t));
    if (status === 402) return showShortage(number(body?.missing));
    // An error without a status looks up key 0, which has no entry, and so gets the general text,
    // as a 502 does.
    await showFailure(reasons[status ?? 0] ?? "chat.voice.transcribeFailed");
  }
}

const reasons: Record<number, TextKey> = {
  404: "chat.voice.transcribeUnavailable",
  405: "chat.voice.transcribeUnavailable",
};

async function confirmTranscribeQuote(billing: TranscriptionBilling): Promise<boolean> {
  const { chargedQmx, weeklyQuotaRemaining, weeklyQuotaTotal } = billing;
  // Nothing to pay counts as consent, so the dialog is skipped.
  if (chargedQmx <= 0) return true;
  const { t } = getTranslation();
  const values = { charged: chargedQmx, remaining: weeklyQuotaRemaining, total: weeklyQuotaTotal };
  return dialog.confirm({
    title: t("chat.voice.transcribeTitle"),
    message: t("chat.voice.transcribeBody", values),
    yes: t("chat.voice.continue"),
  });
}

function showFailure(reason: TextKey): Promise<void> {
  const { t } = getTranslation();
  return showProblem(t(reason));
}
