/*
 * Asks the location service for the device's position when pressed and hands the result to the
 * parent. The button shows as busy while the request runs, and a failure opens an alert instead of
 * calling the parent.
 */
import { useTranslation } from "core/language/useTranslation";
import { geoLocationService } from "core/location/geoLocationService";
import { useAction } from "core/query/useAction";
import { dialog } from "core/ui/dialog";
import { IconButton } from "core/ui/IconButton";
import { useTheme } from "core/ui/useTheme";
import LocateFixed from "lucide-react-native/icons/locate-fixed";
import type { Position } from "platform/position.types";
import { StyleSheet, View } from "react-native";

/** Shows the device's position on the map. */
export function LocateButton({ onFound }: { onFound: (position: Position) => void }) {
  const { t } = useTranslation();
  const { colors, brand, inks } = useTheme();
  const locate = useAction(geoLocationService.detectLocation, {
    whileOpen: true,
    // Passes on just the two coordinates, so other fields of the result don't end up in the
    // parent's state.
    onSuccess: ({ latitude, longitude }) => onFound({ latitude, longitude }),
    onFailure: () =>
      dialog.alert({ title: t("map.permission_denied_title"), message: t("map.permission_denied_body") }),
  });
  return (
    <View style={[styles.button, brand.shadows.medium, { backgroundColor: colors.background }]}>
      <IconButton
        icon={LocateFixed}
        color={inks.accent}
        label={t("map.locate")}
        onPress={locate.run}
        busy={locate.isRunning}
      />
    </View>
  );
}

/**
 * The button keeps its own width at the end edge instead of stretching across its container.
 */
const styles = StyleSheet.create({ button: { alignSelf: "flex-end", borderRadius: 22 } });
