import logo from "assets/logo_tilak.png";
import { Image, StyleSheet, View } from "react-native";

/** Replaces the portal while an Android phone is still starting. Looks like the splash. */
export function StartUpShell({ onLayout }: { onLayout: () => void }) {
  return (
    <View style={styles.shell} onLayout={onLayout}>
      <Image source={logo} style={styles.logo} resizeMode="contain" alt="" />
    </View>
  );
}

const styles = StyleSheet.create({
  shell: { flex: 1, alignItems: "center", justifyContent: "center", backgroundColor: "#F8F3EA" },
  logo: { width: 220, height: 220 },
});
