import { useTranslation } from "core/language/useTranslation";
import { Button } from "core/ui/Button";
import { ButtonRow } from "core/ui/ButtonRow";

interface Props {
  /** Of the question shown, counted from 0. */
  place: number;
  isLast: boolean;
  isAnswered: boolean;
  isSubmitting: boolean;
  onMove: (place: number) => void;
  onFinish: () => void;
}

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
        // Another one for each question, so that a double tap doesn't pass over one.
        key={`on ${place}`}
        title={t(isLast ? "education.finish" : "education.next")}
        disabled={!isAnswered}
        busy={isSubmitting}
        onPress={isLast ? onFinish : () => onMove(place + 1)}
      />
    </ButtonRow>
  );
}
