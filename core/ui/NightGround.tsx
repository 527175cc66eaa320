import { LinearGradient } from "expo-linear-gradient";
import { StyleSheet } from "react-native";

/** The night sky behind what has to do with QMX. Its screens are always dark. */
export function NightGround() {
  return <LinearGradient colors={["#0A0A14", "#12122B", "#0A0A14"]} style={StyleSheet.absoluteFill} />;
}
