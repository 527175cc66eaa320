/*
 * Shows the preacher's route as a column of stops joined by a line. Roadmap reads the points and
 * passes them on in the order received; Stop draws a point's card, and Track the dot and the way
 * to the next one. One role check governs editing: it gives the stops an edit action and adds a
 * button for the whole route. Both open the same management screen, with or without a point's ID.
 */
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { usePlaceNames } from "core/location/placeNames";
import { open } from "core/navigation/open";
import { Button } from "core/ui/Button";
import { Card } from "core/ui/Card";
import { Chip } from "core/ui/Chip";
import { ReadPart } from "core/ui/ReadPart";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import ArrowDown from "lucide-react-native/icons/arrow-down";
import MapPin from "lucide-react-native/icons/map-pin";
import { StyleSheet, View } from "react-native";
import type { ChannelRole, RoadmapPoint } from "../channelRecords";
import { canEditPosts } from "../channelRights";
import { openMap } from "./openMap";
import { findPointAddress } from "./pointAddress";
import { useRoadmap } from "./preacherQueries";

/** The preacher's route: past, current and future stops. */
export function Roadmap({ channelId, role }: { channelId: number; role?: ChannelRole }) {
  const { t } = useTranslation();
  const query = useRoadmap(channelId);
  // Empty while there is no data too, so the team's button checks `query.data` as well. Otherwise
  // it would offer to add a first point before the route has been read.
  const points = query.data ?? [];
  const isTeam = canEditPosts(role);
  // Without an ID the screen is opened for the whole route. The button below wraps the call in a
  // function of its own, so that nothing passed by the press can be taken for a point's ID.
  const edit = (pointId?: number) => open("ChannelRoadmapManage", { channelId, pointId });
  return (
    <ReadPart
      title={t("portal.channelDetailsSadhu.roadmap.title")}
      subtitle={t("portal.channelDetailsSadhu.roadmap.subtitle")}
      query={query}
      empty={points.length > 0 ? undefined : t("portal.channelDetailsSadhu.roadmap.empty")}
    >
      <View>
        {points.map((point, place) => (
          <Stop
            key={point.id}
            point={point}
            isLast={place === points.length - 1}
            onEdit={isTeam ? () => edit(point.id) : undefined}
          />
        ))}
      </View>
      {isTeam && query.data ? (
        <Button
          kind="secondary"
          title={t(`portal.channelDetailsSadhu.roadmap.${points.length > 0 ? "editRoute" : "addFirstPoint"}`)}
          onPress={() => edit()}
        />
      ) : null}
    </ReadPart>
  );
}

interface StopProps {
  point: RoadmapPoint;
  /**
   * Ends the track at this stop's dot, without a line or an arrow.
   */
  isLast: boolean;
  /**
   * Left out for readers outside the team, and the edit chip with it.
   */
  onEdit?: () => void;
}

function Stop({ point, isLast, onEdit }: StopProps) {
  const { t } = useTranslation();
  const names = usePlaceNames();
  // The stop's time is formatted with the point's own time zone.
  const { dayAndTime, placeTime } = useFormat();
  // The status becomes the end of a translation key as it is, except that "future" is looked up as
  // "upcoming".
  const { title, status, eventAt, timezone, note } = point;
  const isCurrent = status === "current";
  // The address is worked out on the press, not on each render. `openMap` receives translation
  // keys here, not finished texts.
  const showOnMap = () =>
    openMap(findPointAddress(point), {
      title: "portal.channelDetailsSadhu.alerts.locationTitle",
      missing: "portal.channelDetailsSadhu.alerts.locationMissing",
    });
  // The row stretches the track to the height of the card plus its bottom margin of 12, so the
  // line runs on to where the next stop begins. Moving that space out of the card, for example
  // into a gap between stops, would break the line.
  return (
    <View style={styles.stop}>
      <Track isCurrent={isCurrent} isLast={isLast} />
      <Card style={styles.card}>
        <View style={styles.line}>
          <Text kind="strong" lines={1} style={styles.fill}>
            {title}
          </Text>
          <Text kind="label" tone={isCurrent ? "accent" : "secondary"}>
            {t(`portal.channelDetailsSadhu.roadmap.status.${status === "future" ? "upcoming" : status}`)}
          </Text>
        </View>
        <Text kind="label" tone="secondary" lines={2}>
          {names.street(point) || t("portal.channelDetailsSadhu.roadmap.locationPending")}
        </Text>
        {eventAt ? <Text kind="label">{placeTime(eventAt, timezone, dayAndTime)}</Text> : null}
        {note ? (
          <Text kind="label" tone="secondary" lines={2}>
            {note}
          </Text>
        ) : null}
        <View style={styles.buttons}>
          <Chip icon={MapPin} title={t("portal.channelDetailsSadhu.roadmap.openOnMap")} onPress={showOnMap} />
          {onEdit ? <Chip title={t("portal.channelDetailsSadhu.roadmap.edit")} onPress={onEdit} /> : null}
        </View>
      </Card>
    </View>
  );
}

/** Vertical line that connects the stops. */
function Track({ isCurrent, isLast }: { isCurrent: boolean; isLast: boolean }) {
  const { colors } = useTheme();
  // Only the current stop gets a filled dot; undefined leaves the others as a hollow ring in the
  // accent colour.
  const fill = isCurrent ? colors.accent : undefined;
  return (
    <View style={styles.track}>
      <View style={[styles.dot, { borderColor: colors.accent, backgroundColor: fill }]} />
      {isLast ? null : (
        <>
          <View style={[styles.way, { backgroundColor: colors.border }]} />
          <ArrowDown size={14} color={colors.textSecondary} />
        </>
      )}
    </View>
  );
}

/**
 * The dot's radius is half its width, which makes it a circle. `way` takes whatever height the dot
 * and the arrow leave, so the line grows with the length of the card's text.
 */
const styles = StyleSheet.create({
  stop: { flexDirection: "row", gap: 10 },
  track: { width: 14, alignItems: "center", paddingTop: 20 },
  dot: { width: 12, height: 12, borderRadius: 6, borderWidth: 2 },
  way: { width: 2, flex: 1, marginTop: 4 },
  card: { flex: 1, marginBottom: 12, gap: 6 },
  line: { flexDirection: "row", alignItems: "center", gap: 10 },
  fill: { flex: 1 },
  buttons: { flexDirection: "row", flexWrap: "wrap", gap: 8, marginTop: 4 },
});
