import Plus from "lucide-react-native/icons/plus";
import { StyleSheet } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { Touchable } from "./Touchable";
import { useTheme } from "./useTheme";

interface Props {
  label: string;
  onPress: () => void;
}

/**
 * Floating action button at the bottom of a list. Leave space for it in the list: `endSpace={addButtonSpace}`. Place it
 * before the list in the tree, otherwise keyboard users reach it only after thousands of rows.
 */
export function AddButton({ label, onPress }: Props) {
  const { colors, onAccent, brand } = useTheme();
  const { bottom } = useSafeAreaInsets();
  return (
    <Touchable
      label={label}
      onPress={onPress}
      style={[styles.button, brand.shadows.medium, { bottom: 20 + bottom, backgroundColor: colors.accent }]}
    >
      <Plus size={28} color={onAccent} />
    </Touchable>
  );
}

export const addButtonSpace = 96;

const styles = StyleSheet.create({
  button: {
    position: "absolute",
    zIndex: 1,
    right: 20,
    width: 60,
    height: 60,
    borderRadius: 30,
    alignItems: "center",
    justifyContent: "center",
  },
});
