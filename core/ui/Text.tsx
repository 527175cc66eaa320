import { languageOf, PageLanguage } from "core/language/languageOf";
import { fontStyle } from "core/theme/fonts";
import { getFontScale } from "platform/fontScale";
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

/** Maximum font scale. Body text scales without a limit; larger text scales less. */
const growths: { [Kind in TextKind]?: number } = {
  display: 1.2,
  title: 1.2,
  heading: 1.5,
  label: 1.7,
  caption: 1.7,
};

/** A title never becomes smaller than body text. */
function getGrowth(kind: TextKind, style: StyleProp<TextStyle>): number | undefined {
  const growth = growths[kind];
  const body = kinds.body.fontSize;
  if (!growth || kinds[kind].fontSize <= body) return growth;
  const { fontSize = kinds[kind].fontSize } = StyleSheet.flatten(style) ?? {};
  return Math.max(growth, (getFontScale() * body) / fontSize);
}

/** Limits the font scale of everything within, for places of a fixed height: a bar, a tile. */
export const MaxFontScale = createContext<number | undefined>(undefined);

export type TextKind = keyof typeof kinds;

interface Props {
  kind?: TextKind;
  /** Level-1 heading, which names the screen. Each screen has exactly one, usually from its `Header`. */
  isTitle?: boolean;
  /**
   * Level-2 heading, for a section of the screen. The default for the kind "heading"; cards, rows and numbers have
   * none.
   */
  isHeading?: boolean;
  tone?: Tone;
  /** Bold, but with the same size and scaling as the surrounding text. */
  isBold?: boolean;
  align?: "left" | "center" | "right";
  /** Maximum number of lines. */
  lines?: number;
  /** Shrinks the text slightly before truncating it. Not supported in browsers. */
  shrinks?: boolean;
  selectable?: boolean;
  /** Language of the text, if it can't be detected from its script: Sanskrit is written like Hindi. */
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
  // React Native's types lack these attributes of the web.
  const forBrowsers: object = { "aria-level": level, lang: isForeign ? language : undefined };
  const fills = StyleSheet.flatten(style)?.flex !== undefined;
  const limit = useContext(MaxFontScale);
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
  // Where scaling is limited this much, there is no room for more lines either.
  return getFontScale() > 1 ? (
    <WholeWords {...letters} keepsLines={limit !== undefined && limit <= 1.2} />
  ) : (
    <PlainText {...letters} />
  );
}

const styles = StyleSheet.create({
  bold: fontStyle("Nunito", 700),
  // Otherwise a long word would push its neighbours out of the row in browsers.
  filling: { minWidth: 0 },
});
