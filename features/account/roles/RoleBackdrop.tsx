/*
 * Fills its parent with the gradient of the role that the current theme supplies.
 */
import { useTheme } from "core/ui/useTheme";
import { LinearGradient } from "expo-linear-gradient";
import { StyleSheet } from "react-native";

/** Dark background in the role's colour. */
export function RoleBackdrop() {
  const { role } = useTheme();
  return <LinearGradient colors={role.gradient} style={StyleSheet.absoluteFill} />;
}
