import { KeyboardAvoidingView } from "platform/keyboard";
import type { ReactNode } from "react";
import type { StyleProp, ViewStyle } from "react-native";

interface Props {
  style?: StyleProp<ViewStyle>;
  /**
   * Space between the field and the keyboard. If negative, the keyboard may cover that much, e.g. the padding at the
   * bottom.
   */
  extraOffset?: number;
  children: ReactNode;
}

/**
 * Keeps form fields above the keyboard. It measures its own position, so headers, status bar and sheets need no offset.
 */
export function KeyboardAwareContainer({ extraOffset = 0, ...rest }: Props) {
  return (
    <KeyboardAvoidingView automaticOffset behavior="padding" keyboardVerticalOffset={extraOffset} {...rest} />
  );
}
