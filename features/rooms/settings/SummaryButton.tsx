/*
 * Requests a summary of the room's messages on a press and shows it in a dialog, or reports the
 * failure through `tellFailure`. The button is busy while the request runs.
 */
import { usePressFeedback } from "core/frame/usePressFeedback";
import { useTranslation } from "core/language/useTranslation";
import { useAction } from "core/query/useAction";
import { Button } from "core/ui/Button";
import { dialog } from "core/ui/dialog";
import { type RoomId, roomService } from "../roomService";
import { tellFailure } from "./tellFailure";

/** Shows a summary of recent messages. */
export function SummaryButton({ roomId }: { roomId: RoomId }) {
  const { t } = useTranslation();
  const vibrate = usePressFeedback();
  const summary = useAction(() => roomService.getSummary(roomId), {
    whileOpen: true,
    // The text from `getSummary` becomes the body of the dialog unchanged.
    onSuccess: (message) => void dialog.alert({ title: t("chat.summary"), message }),
    onFailure: tellFailure("chat.summaryError"),
  });
  const press = () => {
    vibrate();
    void summary.run();
  };
  return (
    <Button kind="secondary" title={`📝 ${t("chat.getSummary")}`} busy={summary.isRunning} onPress={press} />
  );
}
