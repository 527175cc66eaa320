import { languageOf, PageLanguage } from "core/language/languageOf";
import { fontStyle } from "core/theme/fonts";
import { getLetterSize } from "platform/letterSize";
import { createContext, type ReactNode, useContext } from "react";
import { Text as PlainText, type StyleProp, StyleSheet, type TextStyle } from "react-native";
import { type Tone, useTheme } from "./useTheme";
import { WholeWords } from "./WholeWords";

const kinds = StyleSheet.create({
  display: { ...fontStyle("Playfair Display", 700), fontSize: 30, lineHeight: 38 },
  title: { ...fontStyle("Playfair Display", 700), fontSize: 22, lineHeight: 29 },
  heading: { ...fontStyle("Nunito", 700), fontSize: 17, lineHeight: 23 },
  body: { ...fontStyle("Nunito", 400), fontSize: 16, lineHeight: 23 },
  strong: { ...fontStyle("Nunito", 700), fontSize: 16, lineHeight: 23 },
  label: { ...fontStyle("Nunito", 600), fontSize: 14, lineHeight: 19 },
  caption: { ...fontStyle("Nunito", 400), fontSize: 13, lineHeight: 18 },
});

/** How far they follow the phone's letter size, which running text does without an end: what is large already grows less. */
const growths: { [Kind in TextKind]?: number } = {
  display: 1.2,
  title: 1.2,
  heading: 1.5,
  label: 1.7,
  caption: 1.7,
};

/** A title never becomes smaller than the text below it. */
function getGrowth(kind: TextKind, style: StyleProp<TextStyle>): number | undefined {
  const growth = growths[kind];
  const body = kinds.body.fontSize;
  if (!growth || kinds[kind].fontSize <= body) return growth;
  const { fontSize = kinds[kind].fontSize } = StyleSheet.flatten(style) ?? {};
  return Math.max(growth, (getLetterSize() * body) / fontSize);
}

/** How far letters follow the phone's letter size, in places that can't grow with them: a bar, a tile. */
export const LetterGrowth = createContext<number | undefined>(undefined);

export type TextKind = keyof typeof kinds;

interface Props {
  kind?: TextKind;
  /** Names the screen. Each has exactly one, and mostly its `Header` sees to that. */
  isTitle?: boolean;
  /** Begins a part of the screen, as those of the kind "heading" do. Cards, rows and figures don't. */
  isHeading?: boolean;
  tone?: Tone;
  /** Stands out within a text, or among its like, and is as large as they are, also when letters grow. */
  isBold?: boolean;
  align?: "left" | "center" | "right";
  /** Cuts the text after so many lines. */
  lines?: number;
  /** Becomes a little smaller before it is cut. Browsers can't do that. */
  shrinks?: boolean;
  selectable?: boolean;
  /** Where its letters don't tell the language: Sanskrit has those of Hindi. */
  lang?: string;
  onPress?: () => void;
  style?: StyleProp<TextStyle>;
  children: ReactNode;
}

export function Text({
  kind = "body",
  isTitle,
  isHeading,
  tone = "primary",
  isBold,
  align,
  lines,
  shrinks,
  lang,
  style,
  ...rest
}: Props) {
  const { inks } = useTheme();
  const beginsPart = isHeading ?? kind === "heading";
  const level = !rest.children ? undefined : isTitle ? 1 : beginsPart ? 2 : undefined;
  const language = lang ?? languageOf(rest.children);
  const isForeign = language !== useContext(PageLanguage);
  // React Native's types leave out what only browsers know.
  const forBrowsers: object = { "aria-level": level, lang: isForeign ? language : undefined };
  const fills = StyleSheet.flatten(style)?.flex !== undefined;
  const limit = useContext(LetterGrowth);
  const letters = {
    accessibilityRole: level && ("header" as const),
    numberOfLines: lines,
    adjustsFontSizeToFit: shrinks,
    maxFontSizeMultiplier: limit ?? getGrowth(kind, style),
    minimumFontScale: shrinks ? 0.8 : undefined,
    style: [
      kinds[kind],
      { color: inks[tone], textAlign: align },
      isBold && styles.bold,
      fills && styles.filling,
      style,
    ],
    ...forBrowsers,
    ...rest,
  };
  // Where letters hardly grow, there is no room for more lines.
  return getLetterSize() > 1 ? (
    <WholeWords {...letters} keepsLines={limit !== undefined && limit <= 1.2} />
  ) : (
    <PlainText {...letters} />
  );
}

const styles = StyleSheet.create({
  bold: fontStyle("Nunito", 700),
  // In browsers one long word would push its neighbours out of the row.
  filling: { minWidth: 0 },
});
