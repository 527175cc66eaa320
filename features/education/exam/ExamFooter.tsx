/*
 * Draws the buttons below an exam question. It keeps no state: the parent owns the position and
 * the answers, and is told where to move or to finish.
 */
import { useTranslation } from "core/language/useTranslation";
import { Button } from "core/ui/Button";
import { ButtonRow } from "core/ui/ButtonRow";

interface Props {
  /** Index of the current question. */
  place: number;
  isLast: boolean;
  isAnswered: boolean;
  isSubmitting: boolean;
  onMove: (place: number) => void;
  onFinish: () => void;
}

/**
 * At place 3 the buttons lead to 2 and 4; at 0 there is no way back. The prefixes "back" and "on"
 * keep the siblings' keys distinct.
 */
export function ExamFooter({ place, isLast, isAnswered, isSubmitting, onMove, onFinish }: Props) {
  const { t } = useTranslation();
  return (
    <ButtonRow>
      {place > 0 ? (
        <Button
          key={`back ${place}`}
          kind="secondary"
          title={t("common.back")}
          disabled={isSubmitting}
          onPress={() => onMove(place - 1)}
        />
      ) : null}
      <Button
        // A new button for each question, so that a double press doesn't skip one.
        key={`on ${place}`}
        title={t(isLast ? "education.finish" : "education.next")}
        disabled={!isAnswered}
        busy={isSubmitting}
        onPress={isLast ? onFinish : () => onMove(place + 1)}
      />
    </ButtonRow>
  );
}
