import type { LucideIcon } from "lucide-react-native";
import { StyleSheet, View } from "react-native";
import { FillingPicture } from "./FillingPicture";
import { useTheme } from "./useTheme";

interface Props {
  /** Its picture's address. */
  source?: string | null;
  /** Stands there without a picture. */
  icon: LucideIcon;
  size: number;
  isRound?: boolean;
}

/** A small picture that stands for something: a shop, a cafe, what was ordered. */
export function Emblem({ source, icon: Icon, size, isRound }: Props) {
  const { colors, inks } = useTheme();
  const shape = { width: size, height: size, borderRadius: isRound ? size / 2 : size / 4 };
  return (
    <View aria-hidden style={[styles.emblem, shape, { backgroundColor: colors.accentSoft }]}>
      {source ? <FillingPicture address={source} /> : <Icon size={size / 2} color={inks.accent} />}
    </View>
  );
}

const styles = StyleSheet.create({
  emblem: { alignItems: "center", justifyContent: "center", overflow: "hidden" },
});
