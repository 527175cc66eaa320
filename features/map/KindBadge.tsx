/*
 * Draws a white icon in a coloured circle for a point's type. The icon comes from the local list
 * of types, while the colour comes from the map configuration if that has one for the type.
 */
import type { MapMarker } from "core/map/map.types";
import { mapConfigQuery } from "core/map/mapConfigQuery";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { useTheme } from "core/ui/useTheme";
import { StyleSheet, View } from "react-native";
import { colorOf, iconOf } from "./kinds";

/** Icon of a point's type, in the colour that the server sets for it. */
export function KindBadge({ type }: Pick<MapMarker, "type">) {
  const theme = useTheme();
  const config = useRead(mapConfigQuery(useUserId()));
  // Capitalised because JSX treats lowercase names as built-in elements.
  const Icon = iconOf(type);
  // The theme's colour is used until the configuration has loaded, and for a type without an entry
  // in it.
  const backgroundColor = config.data?.markers[type]?.color ?? colorOf(type, theme);
  return (
    <View style={[styles.badge, { backgroundColor }]}>
      <Icon size={22} color="#FFFFFF" />
    </View>
  );
}

const styles = StyleSheet.create({
  badge: { width: 44, height: 44, borderRadius: 22, alignItems: "center", justifyContent: "center" },
});
