/*
 * Shows the stops in the order given, each with buttons to edit, move, delete or make it the
 * current one. Editing is passed up to the parent, while the other actions go to useRouteChanges,
 * which calls the service. The list holds no state of its own, so a change shows up once the
 * parent passes new points.
 */
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { usePlaceNames } from "core/location/placeNames";
import { Card } from "core/ui/Card";
import { Chip } from "core/ui/Chip";
import { IconButton } from "core/ui/IconButton";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import ArrowDown from "lucide-react-native/icons/arrow-down";
import ArrowUp from "lucide-react-native/icons/arrow-up";
import Trash2 from "lucide-react-native/icons/trash-2";
import { StyleSheet, View } from "react-native";
import type { RoadmapPoint } from "../../channelRecords";
import { useRouteChanges } from "./useRouteChanges";

interface Props {
  channelId: number;
  /**
   * The order matters: an index in this array is what move receives as the stop's place.
   */
  points: RoadmapPoint[];
  onEdit: (point: RoadmapPoint) => void;
  /**
   * Called with the id after the service has deleted the stop, so that a form open on it can be
   * closed.
   */
  onDeleted: (pointId: number) => void;
}

/** List of stops to reorder, edit and delete. */
export function RoutePoints({ channelId, points, onEdit, onDeleted }: Props) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  // isBusy covers all three actions and all rows. While one runs, the arrows, delete and "set
  // current" are disabled everywhere, so two changes of the route can't overlap from here. Editing
  // stays possible.
  const { isBusy, setCurrent, remove, move } = useRouteChanges(channelId, onDeleted);
  // The arrows hand over the whole list with the stop's index and a step. For A, B, C, pressing
  // down on A calls move(points, 0, 1), which gives B, A, C. The first stop can't go up and the
  // last can't go down, so a single stop has both arrows disabled. Each icon's label includes the
  // stop's title, since otherwise the labels would be the same in every row.
  return (
    <Card>
      <Text kind="heading">{t("portal.channelRoadmapManage.pointsTitle")}</Text>
      {points.length === 0 ? <Text tone="secondary">{t("portal.channelRoadmapManage.empty")}</Text> : null}
      {points.map((point, place) => (
        <View key={point.id} style={[styles.point, { borderColor: colors.border }]}>
          <About point={point} />
          <View style={styles.actions}>
            <Chip title={t("common.edit")} onPress={() => onEdit(point)} />
            <View style={styles.icons}>
              <IconButton
                icon={ArrowUp}
                label={`${t("portal.channelRoadmapManage.moveUp")}: ${point.title}`}
                size={20}
                disabled={isBusy || place === 0}
                onPress={() => move(points, place, -1)}
              />
              <IconButton
                icon={ArrowDown}
                label={`${t("portal.channelRoadmapManage.moveDown")}: ${point.title}`}
                size={20}
                disabled={isBusy || place === points.length - 1}
                onPress={() => move(points, place, 1)}
              />
              <IconButton
                icon={Trash2}
                label={`${t("common.delete")}: ${point.title}`}
                size={20}
                color={colors.danger}
                disabled={isBusy}
                onPress={() => remove(point)}
              />
            </View>
            {point.status === "current" ? null : (
              <Chip
                selected
                title={t("portal.channelRoadmapManage.setCurrent")}
                disabled={isBusy}
                onPress={() => setCurrent(point)}
              />
            )}
          </View>
        </View>
      ))}
    </Card>
  );
}

/**
 * Text part of a row: title, status, place and, if set, the time. It returns a fragment, so its
 * pieces become direct children of the row and take their spacing from the row's gap.
 */
function About({ point }: { point: RoadmapPoint }) {
  const { t } = useTranslation();
  const names = usePlaceNames();
  // The time is formatted with the stop's own timezone, as the event takes place there.
  const { dayAndTime, placeTime } = useFormat();
  return (
    <>
      <View style={styles.line}>
        <Text kind="strong" lines={1} style={styles.fill}>
          {point.title}
        </Text>
        <Text kind="label" tone="accent">
          {t(`portal.channelRoadmapManage.status.${point.status}`)}
        </Text>
      </View>
      <Text kind="label" tone="secondary" lines={2}>
        {names.street(point) || t("portal.channelRoadmapManage.locationMissing")}
      </Text>
      {point.eventAt ? (
        <Text kind="caption" tone="secondary">
          {placeTime(point.eventAt, point.timezone, dayAndTime)}
        </Text>
      ) : null}
    </>
  );
}

/**
 * The action line wraps on narrow screens. The automatic left margin takes up the free space of
 * the line and pushes the icons, and a chip after them, to its far end.
 */
const styles = StyleSheet.create({
  point: { paddingTop: 12, gap: 4, borderTopWidth: StyleSheet.hairlineWidth },
  line: { flexDirection: "row", alignItems: "center", gap: 10 },
  fill: { flex: 1 },
  actions: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: 8, marginTop: 4 },
  icons: { flexDirection: "row", marginLeft: "auto" },
});
