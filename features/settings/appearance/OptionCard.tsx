/*
 * Draws one option of a radio group as a card with a title and an explanation. It holds no state:
 * the parent decides through isChosen which card is marked and changes that in onPress.
 */
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import Check from "lucide-react-native/icons/check";
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";

/**
 * A picture takes the place of the tick, so a chosen card with a picture is recognised by its
 * frame and background alone. The tint needs both isTinted and isChosen.
 */
interface Props {
  title: string;
  detail: string;
  isChosen: boolean;
  onPress: () => void;
  /** Preview on the left. */
  picture?: ReactNode;
  /** Shows the title of the chosen option in the accent colour. */
  isTinted?: boolean;
}

/** Option with an explanation. */
export function OptionCard({ title, detail, isChosen, onPress, picture, isTinted }: Props) {
  const { colors, inks } = useTheme();
  return (
    <Touchable
      role="radio"
      selected={isChosen}
      onPress={onPress}
      style={[
        styles.card,
        {
          backgroundColor: isChosen ? colors.accentSoft : colors.surface,
          borderColor: isChosen ? colors.accent : colors.border,
        },
      ]}
    >
      {picture}
      <View style={styles.texts}>
        <Text kind="strong" tone={isChosen && isTinted ? "accent" : "primary"}>
          {title}
        </Text>
        <Text kind="caption" tone="secondary">
          {detail}
        </Text>
      </View>
      {picture ? null : (
        <View style={styles.mark}>{isChosen ? <Check size={20} color={inks.accent} /> : null}</View>
      )}
    </Touchable>
  );
}

/**
 * The mark keeps its width of 20, the size of the tick, even when it is empty. Without that the
 * texts would wrap differently once the card is chosen.
 */
const styles = StyleSheet.create({
  card: {
    borderRadius: 16,
    borderWidth: 1,
    padding: 14,
    flexDirection: "row",
    alignItems: "center",
    gap: 12,
  },
  texts: { flex: 1, gap: 2 },
  mark: { width: 20 },
});
