import { LinearGradient } from "expo-linear-gradient";
import { StyleSheet } from "react-native";

/** Dark blue background of all screens about QMX, which are always dark. */
export function NightGround() {
  return <LinearGradient colors={["#0A0A14", "#12122B", "#0A0A14"]} style={StyleSheet.absoluteFill} />;
}
