import { vibrateBriefly } from "platform/vibration";
import { createContext, isValidElement, type ReactNode, useContext, useId } from "react";
import { type PressableProps, Pressable as SystemPressable } from "react-native";
import { browserPress } from "./browserPress";
import { isSlip } from "./secondTap";

/** Set around what answers each press with a short vibration. */
export const IsFelt = createContext(false);

interface Props extends PressableProps {
  /** A double tap switches it once, and not back again. */
  isSteady?: boolean;
}

/** React Native's own, but for a quick second tap: it doesn't reach what has come under the finger meanwhile. */
export function Pressable({ onPress, isSteady, ...props }: Props) {
  const id = useId();
  const isFelt = useContext(IsFelt);
  // What is switched on and off may change its name by it, and stays the same.
  const state = props["aria-checked"] ?? props["aria-selected"] ?? props["aria-expanded"];
  const readMeaning = () => (state === undefined ? readName(props) : isSteady && state);
  return (
    <SystemPressable
      {...props}
      {...browserPress(props)}
      onPress={
        onPress &&
        ((event) => {
          if (isSlip(`${id} ${readMeaning()}`, event)) return;
          if (isFelt) vibrateBriefly(8);
          onPress(event);
        })
      }
    />
  );
}

/** Most controls are named by the words that stand in them. */
const readName = ({ accessibilityLabel, children }: PressableProps) =>
  accessibilityLabel ?? readWords(children as ReactNode);

function readWords(content: ReactNode): string {
  if (Array.isArray(content)) return content.map(readWords).join(" ");
  if (isValidElement<{ children?: ReactNode }>(content)) return readWords(content.props.children);
  return typeof content === "string" ? content : "";
}
