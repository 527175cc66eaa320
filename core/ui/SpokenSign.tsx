import type { ReactNode } from "react";
import { type StyleProp, View, type ViewStyle } from "react-native";

interface Props {
  name: string;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A sign that tells what no word beside it tells. Screen readers say its name in its place; other icons are silent. */
export const SpokenSign = ({ name, style, children }: Props) => (
  <View role="img" aria-label={name} style={style}>
    {children}
  </View>
);
