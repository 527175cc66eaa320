/*
 * Multiplies the font size and line height of a style by the browser's letter size, up to the
 * given maximum.
 */
import { StyleSheet, type TextProps, type TextStyle } from "react-native";
import { getLetterSize } from "./letterSize.web";

/** What phones do by themselves with the letters of texts and fields. */
export function growLetters<
  Props extends Pick<TextProps, "style" | "allowFontScaling" | "maxFontSizeMultiplier">,
>(props: Props): Props {
  if (props.allowFontScaling === false) return props;
  // Both 0 and undefined mean no limit. With a letter size of 2 and a maximum of 1.5, 16 becomes
  // 24.
  const growth = Math.min(getLetterSize(), props.maxFontSizeMultiplier || Number.POSITIVE_INFINITY);
  const { fontSize, lineHeight }: TextStyle = StyleSheet.flatten(props.style) ?? {};
  const grown = {
    ...(fontSize && { fontSize: fontSize * growth }),
    ...(lineHeight && { lineHeight: lineHeight * growth }),
  };
  return { ...props, style: [props.style, grown] };
}
