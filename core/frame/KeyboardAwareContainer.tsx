import { KeyboardAvoidingView } from "platform/keyboard";
import type { ReactNode } from "react";
import type { StyleProp, ViewStyle } from "react-native";

interface Props {
  style?: StyleProp<ViewStyle>;
  /** Room left free above the keyboard. Below 0 the keyboard may cover that much, such as the space at the bottom. */
  extraOffset?: number;
  children: ReactNode;
}

/**
 * Keeps the fields of a form clear of the keyboard. It measures where it stands, so headers, status bar and sheets
 * need not be counted in.
 */
export function KeyboardAwareContainer({ extraOffset = 0, ...rest }: Props) {
  return (
    <KeyboardAvoidingView automaticOffset behavior="padding" keyboardVerticalOffset={extraOffset} {...rest} />
  );
}
