import { StyleSheet } from "react-native";
import { Text } from "./Text";

/** Names a screen that shows no title, for screen readers and the browser's page. */
export function HiddenTitle({ children }: { children: string }) {
  return (
    <Text isTitle lines={1} style={styles.hidden}>
      {children}
    </Text>
  );
}

const styles = StyleSheet.create({
  // Phones don't read what has no opacity.
  hidden: { position: "absolute", width: 1, height: 1, color: "transparent", pointerEvents: "none" },
});
