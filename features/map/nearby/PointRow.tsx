/*
 * Draws one point as a row with three press targets: the body focuses the point, and the two
 * buttons ask for a route and open the details. Focus and route go to the parent through
 * callbacks, while the details open directly through `openPoint`.
 */
import { useTranslation } from "core/language/useTranslation";
import type { MapMarker } from "core/map/map.types";
import { formatDistance } from "core/map/mapDrawing";
import { Avatar } from "core/ui/Avatar";
import { IconButton } from "core/ui/IconButton";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import Info from "lucide-react-native/icons/info";
import Navigation from "lucide-react-native/icons/navigation";
import { StyleSheet, View } from "react-native";
import { KindBadge } from "../KindBadge";
import { openPoint } from "../kinds";

interface Props {
  point: MapMarker;
  onFocus: () => void;
  onRoute: () => void;
}

export function PointRow({ point, onFocus, onRoute }: Props) {
  const { t, language } = useTranslation();
  const { inks } = useTheme();
  // An empty `avatarUrl` counts as none and gives way to the badge of the type. An empty subtitle
  // takes up no line.
  const { type, title, subtitle, avatarUrl, distance } = point;
  // Compares with undefined because 0 is a real distance and must still be formatted. The empty
  // string hides the line.
  const away = distance === undefined ? "" : formatDistance(distance, language);
  return (
    <View style={styles.row}>
      <Touchable onPress={onFocus} style={styles.point}>
        {avatarUrl ? <Avatar name={title} url={avatarUrl} size={44} /> : <KindBadge type={type} />}
        <View style={styles.texts}>
          <Text kind="strong" lines={1}>
            {title}
          </Text>
          {subtitle ? (
            <Text kind="caption" tone="secondary" lines={1}>
              {subtitle}
            </Text>
          ) : null}
          {away ? (
            <Text kind="caption" tone="accent">
              {away}
            </Text>
          ) : null}
        </View>
      </Touchable>
      <IconButton icon={Navigation} label={t("map.route")} color={inks.accent} onPress={onRoute} />
      <IconButton icon={Info} label={t("common.info")} color={inks.accent} onPress={() => openPoint(point)} />
    </View>
  );
}

/**
 * `flex: 1` gives the texts the width that the buttons leave, so a long title is cut to its one
 * line and doesn't push the buttons out.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center" },
  point: { flex: 1, minHeight: 64, flexDirection: "row", alignItems: "center", gap: 12 },
  texts: { flex: 1 },
});
