import { useTranslation } from "core/language/useTranslation";
import { Button } from "core/ui/Button";
import { ButtonRow } from "core/ui/ButtonRow";
import { Text } from "core/ui/Text";
import { View } from "react-native";

interface Props {
  title: string;
  onPress: () => void;
  onSkip: () => void;
  busy: boolean;
  disabled?: boolean;
  error?: string;
}

/** What both steps end with: the way on, the way out, and what went wrong. */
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
