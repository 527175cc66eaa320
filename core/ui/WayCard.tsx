import type { LucideIcon } from "lucide-react-native";
import { StyleSheet, View } from "react-native";
import { Card } from "./Card";
import { IconTile } from "./IconTile";
import { Skeleton } from "./Skeleton";
import { Text } from "./Text";
import { useLargeFont } from "./useLargeFont";

interface Props {
  icon: LucideIcon;
  title: string;
  detail?: string;
  /** Taller, with room for longer texts below the icon. */
  isTall?: boolean;
  onPress: () => void;
}

/** Card that links to another part of an area. Two are placed side by side. */
export function WayCard({ icon, title, detail, isTall, onPress }: Props) {
  const isLarge = useLargeFont();
  return (
    <Card onPress={onPress} style={[styles.way, isTall ? styles.tall : styles.low]}>
      {isTall || !isLarge ? <IconTile icon={icon} size={34} /> : null}
      <View style={!isTall && styles.texts}>
        <Text kind="label" lines={2}>
          {title}
        </Text>
        {detail ? (
          <Text kind="caption" tone="secondary" lines={2}>
            {detail}
          </Text>
        ) : null}
      </View>
    </Card>
  );
}

/** Placeholder while it isn't known where the card leads. */
export const WaySkeleton = () => <Skeleton height="auto" borderRadius={18} style={styles.way} />;

const styles = StyleSheet.create({
  way: { flex: 1, gap: 10, paddingHorizontal: 12 },
  low: { flexDirection: "row", alignItems: "center", paddingVertical: 8 },
  tall: { paddingVertical: 12 },
  texts: { flex: 1 },
});
