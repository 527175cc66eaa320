import { useTranslation } from "core/language/useTranslation";
import { Button } from "core/ui/Button";
import { Text } from "core/ui/Text";
import { StyleSheet, View } from "react-native";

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
      <View style={styles.buttons}>
        <Button
          kind="secondary"
          title={t("calls.actions.skip")}
          onPress={onSkip}
          disabled={busy}
          style={styles.button}
        />
        <Button title={title} onPress={onPress} busy={busy} disabled={disabled} style={styles.button} />
      </View>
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

const styles = StyleSheet.create({
  buttons: { flexDirection: "row", gap: 10 },
  button: { flex: 1, paddingHorizontal: 8 },
});
