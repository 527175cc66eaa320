import { Text, type TextKind } from "core/ui/Text";
import { type ComponentProps, createContext, useContext } from "react";
import { ZEVO_COLORS } from "./colors";

/** Whether text uses a light colour: on the background and on dark cards, but not on light ones. */
export const LightInk = createContext(true);

interface Props extends ComponentProps<typeof Text> {
  kind?: TextKind;
  /** Lower contrast, for explanations and captions. */
  quiet?: boolean;
}

export function ZevoText({ quiet, style, ...text }: Props) {
  const isLight = useContext(LightInk);
  return <Text {...text} style={[{ color: getInk(isLight, quiet) }, style]} />;
}

/** Colour for icons next to a text. */
export function useInk(): string {
  return getInk(useContext(LightInk));
}

function getInk(isLight: boolean, quiet?: boolean): string {
  if (isLight) return quiet ? "rgba(255,244,224,0.78)" : ZEVO_COLORS.parchment;
  return quiet ? "rgba(42,24,16,0.76)" : ZEVO_COLORS.ink;
}
