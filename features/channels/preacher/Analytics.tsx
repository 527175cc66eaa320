/*
 * Draws a channel's statistics: a fixed grid of figures, then the cities with their registrations.
 * The grid comes from a table that pairs fields of the query's data with caption keys, and is
 * drawn only once there is data. The city list is empty until then, so the text for having no
 * cities also waits for the data; otherwise loading would look like an empty result.
 */
import { useFormat } from "core/language/useFormat";
import { type TextKey, useTranslation } from "core/language/useTranslation";
import { usePlaceNames } from "core/location/placeNames";
import { Card } from "core/ui/Card";
import { ReadPart } from "core/ui/ReadPart";
import { Text } from "core/ui/Text";
import { StyleSheet, View } from "react-native";
import type { PreacherAnalytics } from "../channelRecords";
import { useAnalytics } from "./preacherQueries";

/**
 * Leaves out the city list, so that a field named in the table can be passed straight to the
 * number format.
 */
type Figure = Exclude<keyof PreacherAnalytics, "activeCities">;

/**
 * Each inner list is one line on the screen: two figures in the first, three in the second. The
 * first field of a line also serves as its React key, so two lines must not begin with the same
 * field.
 */
const rows: [Figure, TextKey][][] = [
  [
    ["totalLectureViews", "portal.channelDetailsSadhu.analytics.lectureViews"],
    ["seminarRegistrations", "portal.channelDetailsSadhu.analytics.seminarRegistrations"],
  ],
  [
    ["liveSessionsTotal", "portal.channelDetailsSadhu.analytics.liveSessions"],
    ["liveUniqueViewersTotal", "portal.channelDetailsSadhu.analytics.uniqueViewers"],
    ["liveWatchMinutesTotal", "portal.channelDetailsSadhu.analytics.watchMinutes"],
  ],
];

/** Statistics of a preacher's channel, for its owner and admins. */
export function Analytics({ channelId }: { channelId: number }) {
  // `t` takes the fixed texts, `find` the caption keys that come out of the table.
  const { t, find } = useTranslation();
  const { number } = useFormat();
  const query = useAnalytics(channelId);
  const names = usePlaceNames();
  const cities = query.data?.activeCities ?? [];
  return (
    <Card>
      <ReadPart title={t("portal.channelDetailsSadhu.analytics.title")} query={query}>
        {query.data
          ? rows.map((row) => (
              <View key={row[0]?.[0]} style={styles.row}>
                {row.map(([figure, name]) => (
                  <View key={figure} style={styles.fill}>
                    <Text kind="title">{number(query.data[figure])}</Text>
                    <Text kind="caption" tone="secondary">
                      {find(name)}
                    </Text>
                  </View>
                ))}
              </View>
            ))
          : null}
        <Text kind="strong">{t("portal.channelDetailsSadhu.analytics.activeCities")}</Text>
        {query.data && cities.length === 0 ? (
          <Text tone="secondary">{t("portal.channelDetailsSadhu.analytics.citiesEmpty")}</Text>
        ) : null}
        {cities.map(({ city, registrations }) => (
          <View key={city} style={styles.row}>
            <Text lines={1} style={styles.fill}>
              {names.city(city)}
            </Text>
            <Text kind="strong" tone="accent">
              {registrations}
            </Text>
          </View>
        ))}
      </ReadPart>
    </Card>
  );
}

/**
 * `fill` gives the figures of a line equal widths, and lets a city's name take the room its count
 * leaves.
 */
const styles = StyleSheet.create({ row: { flexDirection: "row", gap: 12 }, fill: { flex: 1 } });
