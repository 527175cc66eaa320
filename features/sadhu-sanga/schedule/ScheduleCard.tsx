/*
 * Draws one seminar as a card: its start on the left, a tag, title and venue beside it, and the
 * buttons below. `isOffline` picks the tag, and `useVenue` makes the same distinction for the
 * venue line, so the two agree. Pressing the upper part opens the service's details; the buttons
 * stand outside that area and handle their own presses.
 */
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { Card } from "core/ui/Card";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import type { UpcomingSeminar } from "features/services";
import { StyleSheet, View } from "react-native";
import { SeminarButtons } from "../seminars/SeminarButtons";
import { isOffline } from "../seminars/useSeminars";
import { useVenue } from "../seminars/useVenue";

/**
 * Each key is also the last part of a translation key, so renaming one means renaming its text.
 * Text and background are fixed as pairs and don't follow the theme.
 */
const tags = {
  offline: { color: "#08704D", backgroundColor: "#DEF4EC" },
  online: { color: "#BE1239", backgroundColor: "#FDE8EC" },
};

/** Date and place of a seminar, with a button to book it. */
export function ScheduleCard({ service, nextAt }: UpcomingSeminar) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  const venue = useVenue();
  const kind = isOffline(service) ? "offline" : "online";
  return (
    <Card name={service.title} style={styles.card}>
      <Touchable onPress={() => open("ServiceDetail", { serviceId: service.id })} style={styles.top}>
        <View style={[styles.start, { borderColor: colors.border }]}>
          <Start at={nextAt} zone={service.timezone} />
        </View>
        <View style={styles.body}>
          <Text kind="caption" style={[styles.tag, tags[kind]]}>
            {t(`portal.sadhuSangaSchedule.tags.${kind}`)}
          </Text>
          <Text kind="strong" lines={2}>
            {service.title}
          </Text>
          <Text kind="caption" tone="secondary" lines={1}>
            {venue(service)}
          </Text>
        </View>
      </Touchable>
      <SeminarButtons service={service} />
    </Card>
  );
}

/**
 * Start in the seminar's zone. Without a date the day is left out and the time reads "--:--".
 */
function Start({ at, zone }: { at?: number; zone: string }) {
  const { time, weekdayAndDay, otherZone } = useFormat();
  // Stays undefined without a date. The extra line appears only if `otherZone` returns something
  // to show.
  const other = at && otherZone(at, zone);
  return (
    <>
      {at === undefined ? null : (
        <Text kind="caption" tone="accent" align="center" style={styles.day}>
          {weekdayAndDay(at, zone)}
        </Text>
      )}
      <Text kind="heading" isHeading={false} lines={1} align="center">
        {at === undefined ? "--:--" : time(at, zone)}
      </Text>
      {other ? (
        <Text kind="caption" tone="secondary" align="center">
          {other}
        </Text>
      ) : null}
    </>
  );
}

/**
 * The fixed width of `start` makes the titles line up from card to card, however long the time or
 * zone is.
 */
const styles = StyleSheet.create({
  card: { padding: 14, gap: 12 },
  top: { flexDirection: "row", gap: 12 },
  start: { width: 98, paddingRight: 10, borderRightWidth: 1, justifyContent: "center" },
  day: { fontWeight: "700" },
  body: { flex: 1, gap: 3 },
  tag: {
    alignSelf: "flex-start",
    borderRadius: 8,
    overflow: "hidden",
    paddingHorizontal: 8,
    paddingVertical: 1,
    fontSize: 11,
    fontWeight: "700",
  },
});
