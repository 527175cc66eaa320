import type { ReactNode } from "react";
import { Platform, type StyleProp, View, type ViewStyle } from "react-native";

interface Props {
  name: string;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/**
 * Icon that carries information not contained in the text. Screen readers read its name; all other icons are hidden
 * from them.
 */
export const LabelledIcon = ({ name, style, children }: Props) => (
  // iPhones only read the names of accessible elements. On Android that would make it a separate stop within a button.
  <View accessible={Platform.OS === "ios"} role="img" aria-label={name} style={style}>
    {children}
  </View>
);
