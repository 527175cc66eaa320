import { StyleSheet, type TextProps, type TextStyle } from "react-native";
import { getFontScale } from "./fontScale.web";

/** Applies the browser's font size to texts and fields, which phones do automatically. */
export function scaleFont<
  Props extends Pick<TextProps, "style" | "allowFontScaling" | "maxFontSizeMultiplier">,
>(props: Props): Props {
  if (props.allowFontScaling === false) return props;
  const growth = Math.min(getFontScale(), props.maxFontSizeMultiplier || Number.POSITIVE_INFINITY);
  const { fontSize, lineHeight }: TextStyle = StyleSheet.flatten(props.style) ?? {};
  const grown = {
    ...(fontSize && { fontSize: fontSize * growth }),
    ...(lineHeight && { lineHeight: lineHeight * growth }),
  };
  return { ...props, style: [props.style, grown] };
}
