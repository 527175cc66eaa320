import { StyleSheet } from "react-native";
import { Text } from "./Text";

/** Title for screen readers and the browser tab, for screens without a visible one. */
export function HiddenTitle({ children }: { children: string }) {
  return (
    <Text isTitle lines={1} style={styles.hidden}>
      {children}
    </Text>
  );
}

const styles = StyleSheet.create({
  // Phones skip elements with an opacity of 0.
  hidden: { position: "absolute", width: 1, height: 1, color: "transparent", pointerEvents: "none" },
});
