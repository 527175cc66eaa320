/*
 * Draws a trip's route as a vertical line of dots with the name and description of each place
 * beside it. Places with neither are dropped first, and colours and connecting lines are then
 * worked out from positions in the remaining list.
 */
import { useTranslation } from "core/language/useTranslation";
import { usePlaceNames } from "core/location/placeNames";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import { StyleSheet, View } from "react-native";
import type { RoutePoint } from "../yatraRecords";

/** Places of the route, from the green dot to the red one. */
export function RouteTimeline({ route }: { route: RoutePoint[] }) {
  const { t } = useTranslation();
  const names = usePlaceNames();
  const { colors } = useTheme();
  // The form allows an empty first place.
  const points = route.filter(({ name, description }) => name || description);
  // A route made up of empty places shows no heading either.
  if (points.length === 0) return null;
  // Counted after filtering, so a blank final place can't take the red dot.
  const last = points.length - 1;
  // The last place is tested first, so a single place is red, not green. Three places give green,
  // accent, red.
  const findColor = (place: number) =>
    place === last ? colors.danger : place === 0 ? colors.success : colors.accent;
  return (
    <View>
      <Text kind="heading" style={styles.heading}>
        {t("travel.trip.route")}
      </Text>
      {points.map(({ name, description }, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a route can visit a place twice, and never changes here
        <View key={place} style={styles.point}>
          <View style={styles.rail}>
            <View style={[styles.dot, { backgroundColor: findColor(place) }]} />
            {place < last ? <View style={[styles.way, { backgroundColor: colors.border }]} /> : null}
          </View>
          <View style={styles.words}>
            {name ? <Text kind="strong">{names.city(name)}</Text> : null}
            {description ? <Text tone="secondary">{description}</Text> : null}
          </View>
        </View>
      ))}
    </View>
  );
}

/**
 * The space between places is padding inside `words`, not a gap between rows. It makes the row
 * taller, and `way` stretches through it towards the next dot.
 */
const styles = StyleSheet.create({
  heading: { marginBottom: 12 },
  point: { flexDirection: "row", gap: 14 },
  rail: { width: 14, alignItems: "center" },
  dot: { width: 14, height: 14, borderRadius: 7, marginTop: 5 },
  way: { flex: 1, width: 2, marginTop: 4 },
  words: { flex: 1, paddingBottom: 18, gap: 2 },
});
