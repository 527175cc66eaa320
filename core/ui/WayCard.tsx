import type { LucideIcon } from "lucide-react-native";
import { StyleSheet, View } from "react-native";
import { Card } from "./Card";
import { Text } from "./Text";
import { useLargeLetters } from "./useLargeLetters";
import { useTheme } from "./useTheme";

interface Props {
  icon: LucideIcon;
  title: string;
  detail?: string;
  /** Has room for longer words below the icon. */
  isTall?: boolean;
  onPress: () => void;
}

/** Leads to another part of an area. Two of them stand side by side. */
export function WayCard({ icon: Icon, title, detail, isTall, onPress }: Props) {
  const { colors, inks } = useTheme();
  const isLarge = useLargeLetters();
  const lines = isTall || isLarge ? 2 : 1;
  return (
    <Card onPress={onPress} style={[styles.way, isTall ? styles.tall : styles.low]}>
      {isTall || !isLarge ? (
        <View style={[styles.icon, { backgroundColor: colors.accentSoft }]}>
          <Icon size={18} color={inks.accent} />
        </View>
      ) : null}
      <View style={!isTall && styles.texts}>
        <Text kind="label" lines={detail ? lines : 2}>
          {title}
        </Text>
        {detail ? (
          <Text kind="caption" tone="secondary" lines={lines}>
            {detail}
          </Text>
        ) : null}
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  way: { flex: 1, gap: 10, paddingHorizontal: 12 },
  low: { flexDirection: "row", alignItems: "center", paddingVertical: 8 },
  tall: { paddingVertical: 12 },
  icon: { width: 34, height: 34, borderRadius: 12, alignItems: "center", justifyContent: "center" },
  texts: { flex: 1 },
});
