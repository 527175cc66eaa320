import { vibrateBriefly } from "platform/vibration";
import { createContext, isValidElement, type ReactNode, useContext, useId } from "react";
import { type PressableProps, Pressable as SystemPressable } from "react-native";
import { browserPress } from "./browserPress";
import { isStrayTap } from "./strayTap";

/** Enables haptic feedback for all presses within. */
export const HapticFeedback = createContext(false);

interface Props extends PressableProps {
  /** A double tap switches the toggle only once, not back again. */
  isSteady?: boolean;
}

/** React Native's `Pressable`, but a double tap doesn't press a control that has replaced the first one meanwhile. */
export function Pressable({ onPress, isSteady, ...props }: Props) {
  const id = useId();
  const isFelt = useContext(HapticFeedback);
  // The label of a toggle may change with its state, but it is still the same control.
  const state = props["aria-checked"] ?? props["aria-selected"] ?? props["aria-expanded"];
  const readMeaning = () => (state === undefined ? readName(props) : isSteady && state);
  return (
    <SystemPressable
      {...props}
      {...browserPress(props)}
      onPress={
        onPress &&
        ((event) => {
          if (isStrayTap(`${id} ${readMeaning()}`, event)) return;
          if (isFelt) vibrateBriefly(8);
          onPress(event);
        })
      }
    />
  );
}

/** The label, or else the text content. */
const readName = ({ accessibilityLabel, children }: PressableProps) =>
  accessibilityLabel ?? readWords(children as ReactNode);

function readWords(content: ReactNode): string {
  if (Array.isArray(content)) return content.map(readWords).join(" ");
  if (isValidElement<{ children?: ReactNode }>(content)) return readWords(content.props.children);
  return typeof content === "string" ? content : "";
}
