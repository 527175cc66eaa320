import { type FontFamily, fontStyle } from "core/theme/fonts";
import { createContext, type ReactNode, useContext } from "react";
import { Text as PlainText, type StyleProp, StyleSheet, type TextStyle } from "react-native";
import { type Tone, useTheme } from "./useTheme";

const kinds = {
  display: { family: "Playfair Display", weight: 700, size: 30, line: 38 },
  title: { family: "Playfair Display", weight: 700, size: 22, line: 29 },
  heading: { family: "Nunito", weight: 700, size: 17, line: 23 },
  body: { family: "Nunito", weight: 400, size: 16, line: 23 },
  strong: { family: "Nunito", weight: 700, size: 16, line: 23 },
  label: { family: "Nunito", weight: 600, size: 14, line: 19 },
  caption: { family: "Nunito", weight: 400, size: 13, line: 18 },
} as const satisfies Record<
  string,
  { family: FontFamily; weight: 400 | 600 | 700; size: number; line: number }
>;

/** How far letters follow the phone's letter size, in places that can't grow with them: a bar, a tile. */
export const LetterGrowth = createContext<number | undefined>(undefined);

export type TextKind = keyof typeof kinds;

interface Props {
  kind?: TextKind;
  tone?: Tone;
  align?: "left" | "center" | "right";
  /** Cuts the text after so many lines. */
  lines?: number;
  /** Becomes a little smaller before it is cut. Browsers can't do that. */
  shrinks?: boolean;
  selectable?: boolean;
  onPress?: () => void;
  style?: StyleProp<TextStyle>;
  children: ReactNode;
}

export function Text({ kind = "body", tone = "primary", align, lines, shrinks, style, ...rest }: Props) {
  const { inks } = useTheme();
  const { family, weight, size, line } = kinds[kind];
  const isHeader = kind === "display" || kind === "title" || kind === "heading";
  const fills = StyleSheet.flatten(style)?.flex !== undefined;
  return (
    <PlainText
      accessibilityRole={isHeader ? "header" : undefined}
      numberOfLines={lines}
      adjustsFontSizeToFit={shrinks}
      maxFontSizeMultiplier={useContext(LetterGrowth)}
      minimumFontScale={shrinks ? 0.8 : undefined}
      style={[
        fontStyle(family, weight),
        { fontSize: size, lineHeight: line, color: inks[tone], textAlign: align },
        fills && styles.filling,
        style,
      ]}
      {...rest}
    />
  );
}

// In browsers one long word would push its neighbours out of the row.
const styles = StyleSheet.create({ filling: { minWidth: 0 } });
