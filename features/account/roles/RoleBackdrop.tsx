import { useTheme } from "core/ui/useTheme";
import { LinearGradient } from "expo-linear-gradient";
import { StyleSheet } from "react-native";

/** The dark ground in the colour of the role. */
export function RoleBackdrop() {
  const { role } = useTheme();
  return <LinearGradient colors={role.gradient} style={StyleSheet.absoluteFill} />;
}
