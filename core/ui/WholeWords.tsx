import { getFontScale } from "platform/fontScale";
import { useState } from "react";
import { Text, type TextLayoutEvent, type TextProps } from "react-native";

interface Props extends TextProps {
  /** The number of lines can't increase. */
  keepsLines?: boolean;
}

/**
 * For large font sizes: allows twice as many lines, and shrinks the text where a word would be broken in the middle.
 */
export function WholeWords({ keepsLines, maxFontSizeMultiplier, numberOfLines, ...props }: Props) {
  const words = String(props.children);
  const [fitting, setFitting] = useState<{ words: string; growth: number }>();
  const wanted = Math.min(getFontScale(), maxFontSizeMultiplier ?? Number.POSITIVE_INFINITY);
  const growth = fitting?.words === words ? fitting.growth : wanted;
  const fit = ({ nativeEvent }: TextLayoutEvent) => {
    if (growth > 1 && breaksWord(nativeEvent.lines)) setFitting({ words, growth: Math.max(1, growth * 0.9) });
  };
  return (
    <Text
      {...props}
      numberOfLines={numberOfLines && (keepsLines ? 1 : 2) * numberOfLines}
      maxFontSizeMultiplier={growth}
      onTextLayout={fit}
    />
  );
}

/** Longer strings, such as URLs, may be broken. */
const longestWord = 22;

function breaksWord(lines: { text: string }[]): boolean {
  const text = lines.map((line) => line.text).join("\n");
  const broken = text.matchAll(/\S*(?:[\p{L}\p{M}\p{N}]|\p{N}[.,])\n[\p{L}\p{M}\p{N}]\S*/gu);
  return [...broken].some(([word]) => word.length <= longestWord + 1);
}
