/*
 * Draws a round button with a check mark that gives press feedback and then calls `onPress`. It
 * knows nothing about saving: the caller decides when it is disabled and what a press does.
 */
import { usePressFeedback } from "core/frame/usePressFeedback";
import { useTranslation } from "core/language/useTranslation";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import Check from "lucide-react-native/icons/check";
import { StyleSheet } from "react-native";

interface Props {
  disabled: boolean;
  onPress: () => void;
}

export function SaveButton({ disabled, onPress }: Props) {
  const { t } = useTranslation();
  const { colors, onAccent } = useTheme();
  const vibrate = usePressFeedback();
  const press = () => {
    vibrate();
    onPress();
  };
  return (
    <Touchable
      label={t("common.save")}
      disabled={disabled}
      onPress={press}
      style={[styles.button, { backgroundColor: colors.accent }]}
    >
      <Check size={22} color={onAccent} />
    </Touchable>
  );
}

/**
 * The radius is half of the side, 22 of 44, which makes the square a circle.
 */
const styles = StyleSheet.create({
  button: { width: 44, height: 44, borderRadius: 22, alignItems: "center", justifyContent: "center" },
});
