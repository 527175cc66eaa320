import { useScreenPlace } from "core/frame/ScreenPlace";
import { Image, type ImageContentPosition, type ImageSource } from "expo-image";
import type { ReactNode } from "react";
import { StatusBar, StyleSheet, type TextStyle, useWindowDimensions, View } from "react-native";
import { BackButton } from "./BackButton";
import { column } from "./column";
import { MaxFontScale, Text } from "./Text";

interface Props {
  picture: ImageSource | number | string;
  /** Part of the picture that must stay visible. */
  position?: ImageContentPosition;
  title: string;
  titleStyle?: TextStyle;
  detail: string;
  /** Larger picture. On phones the title is then on a line of its own below the buttons. */
  isTall?: boolean;
  /** Shown between the buttons and the title if `isTall`. */
  middle?: ReactNode;
  onBack: () => void;
  /** Rendered on the right. */
  children?: ReactNode;
}

/** Header with a title on a picture, which extends behind the status bar. */
export function PictureHeader({
  picture,
  position = "center",
  title,
  titleStyle,
  detail,
  isTall,
  middle,
  onBack,
  children,
}: Props) {
  const { top, isInFront } = useScreenPlace();
  const { width } = useWindowDimensions();
  // In wide windows the title would cover the middle of the picture.
  const isBelow = isTall && (middle || width <= column.maxWidth);
  const titles = (
    <MaxFontScale value={1.2}>
      <View style={isBelow ? styles.below : styles.titles}>
        <Text
          kind="title"
          isTitle
          lines={2}
          align={isBelow ? "center" : undefined}
          style={[styles.title, isTall && styles.large, titleStyle]}
        >
          {title}
        </Text>
        <Text kind="caption" lines={3} align={isBelow ? "center" : undefined} style={styles.subtitle}>
          {detail}
        </Text>
      </View>
    </MaxFontScale>
  );
  return (
    <View
      style={[
        styles.banner,
        isTall && (isBelow ? styles.wrapped : styles.roomy),
        { marginTop: -top, paddingTop: top + 12 },
      ]}
    >
      <Image source={picture} style={StyleSheet.absoluteFill} contentPosition={position} alt="" />
      <View style={[StyleSheet.absoluteFill, styles.veil]} />
      {isInFront ? <StatusBar barStyle="light-content" /> : null}
      <BackButton isOnPicture onPress={onBack} />
      {isBelow ? <View style={styles.titles} /> : titles}
      {children}
      {middle}
      {isBelow ? titles : null}
    </View>
  );
}

const styles = StyleSheet.create({
  banner: {
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    paddingHorizontal: 12,
    paddingBottom: 12,
    overflow: "hidden",
  },
  veil: { backgroundColor: "rgba(0, 0, 0, 0.4)" },
  wrapped: { flexWrap: "wrap" },
  roomy: { minHeight: 124 },
  titles: { flex: 1 },
  below: { width: "100%", paddingTop: 6 },
  large: { fontSize: 26, lineHeight: 34 },
  title: { fontSize: 19, lineHeight: 25, color: "#FFFFFF" },
  subtitle: { fontSize: 11, lineHeight: 14, textTransform: "uppercase", color: "#FFFFFF" },
});
