import { useTranslation } from "core/language/useTranslation";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import Plus from "lucide-react-native/icons/plus";
import { StyleSheet } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

/** Floats over the end of the list, where the thumb is. */
export function AddButton({ onPress }: { onPress: () => void }) {
  const { t } = useTranslation();
  const { colors, onAccent, brand } = useTheme();
  const { bottom } = useSafeAreaInsets();
  return (
    <Touchable
      label={t("portal.createService.header.createTitle")}
      onPress={onPress}
      style={[styles.button, brand.shadows.medium, { bottom: 20 + bottom, backgroundColor: colors.accent }]}
    >
      <Plus size={28} color={onAccent} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    position: "absolute",
    right: 20,
    width: 60,
    height: 60,
    borderRadius: 30,
    alignItems: "center",
    justifyContent: "center",
  },
});
