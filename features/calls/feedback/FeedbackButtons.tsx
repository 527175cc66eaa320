/*
 * Draws the skip button, the main button and an optional error message; it holds no state, so the
 * step around it controls them all.
 */
import { useTranslation } from "core/language/useTranslation";
import { Button } from "core/ui/Button";
import { ButtonRow } from "core/ui/ButtonRow";
import { Text } from "core/ui/Text";
import { View } from "react-native";

interface Props {
  title: string;
  onPress: () => void;
  onSkip: () => void;
  /**
   * Locks the skip button while a request runs, so the card can't be skipped halfway through.
   */
  busy: boolean;
  /**
   * Affects the main button only, so skipping stays possible.
   */
  disabled?: boolean;
  /**
   * An empty string shows nothing, just like undefined.
   */
  error?: string;
}

/** The buttons and the error message below both steps. */
export function FeedbackButtons({ title, onPress, onSkip, busy, disabled, error }: Props) {
  const { t } = useTranslation();
  return (
    <>
      <ButtonRow>
        <Button kind="secondary" title={t("calls.actions.skip")} onPress={onSkip} disabled={busy} />
        <Button title={title} onPress={onPress} busy={busy} disabled={disabled} />
      </ButtonRow>
      {error ? (
        <View aria-live="polite">
          <Text kind="caption" tone="danger" align="center">
            {error}
          </Text>
        </View>
      ) : null}
    </>
  );
}
