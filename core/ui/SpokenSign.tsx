import type { ReactNode } from "react";
import { Platform, type StyleProp, View, type ViewStyle } from "react-native";

interface Props {
  name: string;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A sign that tells what no word beside it tells. Screen readers say its name in its place; other icons are silent. */
export const SpokenSign = ({ name, style, children }: Props) => (
  // iPhones say nothing else's name. Within a button Android would make it a stop of its own.
  <View accessible={Platform.OS === "ios"} role="img" aria-label={name} style={style}>
    {children}
  </View>
);
