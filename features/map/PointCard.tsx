/*
 * Shows a point's badge, texts and distance above two buttons. Closing and routing are left to the
 * parent, which owns the selection and the route, while the details are opened directly from the
 * point.
 */
import { useTranslation } from "core/language/useTranslation";
import type { MapMarker } from "core/map/map.types";
import { formatDistance } from "core/map/mapDrawing";
import { Button } from "core/ui/Button";
import { ButtonRow } from "core/ui/ButtonRow";
import { IconButton } from "core/ui/IconButton";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import Navigation from "lucide-react-native/icons/navigation";
import X from "lucide-react-native/icons/x";
import { StyleSheet, View } from "react-native";
import { KindBadge } from "./KindBadge";
import { openPoint } from "./kinds";

interface Props {
  point: MapMarker;
  /**
   * Marks the route button as busy while the parent's request runs.
   */
  isFindingRoute: boolean;
  /**
   * The parent decides what happens: it finds a walking route, or opens directions for an
   * approximate point.
   */
  onRoute: () => void;
  onClose: () => void;
}

/** Card of the selected point, with buttons for the route and the details. */
export function PointCard({ point, isFindingRoute, onRoute, onClose }: Props) {
  const { t, language } = useTranslation();
  const { colors, brand } = useTheme();
  // An empty subtitle is left out. The distance is compared with undefined instead, so a distance
  // of 0 is still shown.
  const { type, title, subtitle, distance } = point;
  return (
    <View style={[styles.card, brand.shadows.medium, { backgroundColor: colors.background }]}>
      <View style={styles.head}>
        <KindBadge type={type} />
        <View style={styles.texts}>
          <Text kind="strong" lines={2}>
            {title}
          </Text>
          {subtitle ? (
            <Text kind="caption" tone="secondary" lines={2}>
              {subtitle}
            </Text>
          ) : null}
          {distance === undefined ? null : (
            <Text kind="caption" tone="accent">
              {formatDistance(distance, language)}
            </Text>
          )}
        </View>
        <IconButton icon={X} label={t("common.close")} onPress={onClose} />
      </View>
      <ButtonRow>
        <Button
          kind="secondary"
          icon={Navigation}
          title={t("map.route")}
          onPress={onRoute}
          busy={isFindingRoute}
        />
        <Button title={t("common.details")} onPress={() => openPoint(point)} />
      </ButtonRow>
    </View>
  );
}

/**
 * The texts take the width left between the badge and the close button, so long titles wrap
 * instead of pushing the button out.
 */
const styles = StyleSheet.create({
  card: { padding: 12, gap: 12, borderRadius: 20 },
  head: { flexDirection: "row", gap: 12 },
  texts: { flex: 1, justifyContent: "center" },
});
