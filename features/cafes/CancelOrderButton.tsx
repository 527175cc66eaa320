/*
 * Draws a cancel button that runs the given action once the user agrees. The caller supplies the
 * request and what follows it, so the same button and wording serve different screens.
 */
import { useTranslation } from "core/language/useTranslation";
import { type ActionOptions, useAction } from "core/query/useAction";
import { Button } from "core/ui/Button";
import { dialog } from "core/ui/dialog";
import CircleX from "lucide-react-native/icons/circle-x";

/**
 * Callers can set only these two options. The confirmation is not among them.
 */
interface Props extends Pick<ActionOptions, "invalidates" | "onFailure"> {
  cancel: () => Promise<unknown>;
}

/** Cancels an order after a confirmation, for the guest or the staff. */
export function CancelOrderButton({ cancel, ...options }: Props) {
  const { t } = useTranslation();
  const { run, isRunning } = useAction(cancel, {
    ...options,
    // Comes after the spread, so the options passed in can't replace the question.
    confirm: () =>
      dialog.confirm({
        title: t("cafe.tracking.cancelConfirmTitle"),
        message: t("cafe.tracking.cancelConfirmDesc"),
        yes: t("cafe.tracking.cancelYes"),
        no: t("cafe.tracking.cancelNo"),
        danger: true,
      }),
  });
  return (
    <Button
      kind="secondary"
      tone="danger"
      icon={CircleX}
      title={t("cafe.tracking.cancelOrder")}
      onPress={run}
      busy={isRunning}
    />
  );
}
