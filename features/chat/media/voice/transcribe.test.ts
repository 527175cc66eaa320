/*
 * Runs `transcribe` against a stubbed message service and stubbed dialogs, and checks when the
 * user is asked, when the paid request goes out and what is said afterwards. Both the notice of a
 * charge and the explanation of a failure are observed through the spy on `dialog.alert`.
 */
import { ApiFailure } from "core/api/failure";
import { getTranslation, type TextKey } from "core/language/useTranslation";
import type { DisplayMessage } from "core/talk/DisplayMessage";
import { dialog } from "core/ui/dialog";
import { messageService, type TranscriptionResult } from "../../messages/messageService";
import { transcribe } from "./transcribe";

const voice: DisplayMessage = { id: "7", text: "", sender: "other", type: "audio" };
const answer = (chargedQmx: number) =>
  ({ transcript: { text: "Namaste" }, billing: { chargedQmx } }) as TranscriptionResult;

const told = jest.spyOn(dialog, "alert").mockResolvedValue();
const asked = jest.spyOn(dialog, "confirm");
const quoted = jest.spyOn(messageService, "getTranscribeQuote");
const written = jest.spyOn(messageService, "transcribeMessage");
// Clears only the recorded calls. The stubbed answer of `dialog.alert` is set once above and has
// to survive this.
beforeEach(() => jest.clearAllMocks());

test.each([
  [0, undefined, true],
  [4, true, true],
  [4, false, false],
])("%d QMX, confirmed: %s, transcribed: %s", async (price, agrees = false, isWritten) => {
  quoted.mockResolvedValue({ messageId: 7, billing: answer(price).billing });
  written.mockResolvedValue(answer(price));
  asked.mockResolvedValue(agrees);
  await transcribe(1, voice);
  // The free row answers the dialog with false by default and is still transcribed, which shows
  // that a price of 0 never reaches the question.
  expect(asked).toHaveBeenCalledTimes(price ? 1 : 0);
  expect(written).toHaveBeenCalledTimes(isWritten ? 1 : 0);
  expect(told).toHaveBeenCalledTimes(isWritten && price ? 1 : 0);
});

test.each<[number, TextKey]>([
  [404, "chat.voice.transcribeUnavailable"],
  [405, "chat.voice.transcribeUnavailable"],
  [502, "chat.voice.transcribeFailed"],
])("explains the status %d", async (status, reason) => {
  jest.spyOn(console, "warn").mockReturnValue();
  quoted.mockResolvedValue({ messageId: 7, billing: answer(0).billing });
  written.mockRejectedValue(new ApiFailure({ status, request: { method: "POST", path: "/" } }));
  await transcribe(1, voice);
  const { t } = getTranslation();
  expect(told).toHaveBeenCalledWith({ title: t("common.error"), message: t(reason) });
});

test("sends no request for a message that is still being sent", async () => {
  // `Number("upload_1")` is NaN, so the message is refused before a quote is requested, and the
  // one alert explains it.
  await transcribe(1, { ...voice, id: "upload_1" });
  expect(quoted).not.toHaveBeenCalled();
  expect(told).toHaveBeenCalledTimes(1);
});
