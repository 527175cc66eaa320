/*
 * Stacks a circle's media area, its labels and its action buttons in one card. The circle is
 * passed down unchanged, and the hooks here only turn its city, tradition and category into
 * readable names. A wish to comment goes up together with the circle, so a list can use one
 * handler for all its cards.
 */
import { usePlaceNames } from "core/location/placeNames";
import { Card } from "core/ui/Card";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import { useOptionTitle } from "features/account";
import type { LucideIcon } from "lucide-react-native";
import MapPin from "lucide-react-native/icons/map-pin";
import Tag from "lucide-react-native/icons/tag";
import { StyleSheet, View } from "react-native";
import { useCategoryTitle } from "../categories";
import type { TimedCircle } from "../countdown";
import type { PreviewTimes } from "../feed/PreviewTimes";
import { CircleActions } from "./CircleActions";
import { MediaArea, widest } from "./MediaArea";

interface Props {
  circle: TimedCircle;
  /** Price of a boost, undefined while unknown. */
  boostPrice?: number;
  isPreviewed: boolean;
  previewTimes: PreviewTimes;
  onComment: (circle: TimedCircle) => void;
}

/**
 * `preview` collects the remaining props, `isPreviewed` and `previewTimes`, for `MediaArea`. A
 * prop added to `Props` ends up there too unless it is taken out here.
 */
export function CircleCard({ circle, boostPrice, onComment, ...preview }: Props) {
  const titleOf = useCategoryTitle();
  const names = usePlaceNames();
  const traditionOf = useOptionTitle();
  // Each of the three may be empty. If all are, the container is left out as well, since its
  // padding would leave a gap above the buttons.
  const { city, matha: tradition, category } = circle;
  return (
    <Card style={styles.card}>
      <MediaArea circle={circle} {...preview} />
      {city || tradition || category ? (
        <View style={styles.labels}>
          <Label icon={MapPin} text={names.city(city)} />
          <Label text={tradition && traditionOf(tradition)} />
          <Label icon={Tag} text={category && titleOf(category)} />
        </View>
      ) : null}
      <CircleActions circle={circle} boostPrice={boostPrice} onComment={() => onComment(circle)} />
    </Card>
  );
}

/**
 * Returns nothing for an empty text, so the card can pass all three labels without checking each.
 * An empty tradition, for example, reaches this as "" and leaves no empty pill.
 */
function Label({ icon: Icon, text }: { icon?: LucideIcon; text: string }) {
  const { colors } = useTheme();
  if (!text) return null;
  return (
    <View style={[styles.label, { backgroundColor: colors.accentSoft }]}>
      {Icon ? <Icon size={14} color={colors.textSecondary} /> : null}
      <Text kind="caption" lines={1} style={styles.text}>
        {text}
      </Text>
    </View>
  );
}

/**
 * Without padding the picture reaches the card's edges, and `overflow` clips it to the card's
 * outline. `widest` also limits the width from which the picture's height is calculated, so the
 * proportions hold on wide screens.
 */
const styles = StyleSheet.create({
  card: { padding: 0, gap: 0, overflow: "hidden", width: "100%", maxWidth: widest, alignSelf: "center" },
  labels: { flexDirection: "row", flexWrap: "wrap", gap: 6, paddingHorizontal: 14, paddingTop: 12 },
  label: {
    maxWidth: "100%",
    flexDirection: "row",
    alignItems: "center",
    gap: 5,
    paddingHorizontal: 10,
    paddingVertical: 4,
    borderRadius: 13,
  },
  text: { flexShrink: 1 },
});
