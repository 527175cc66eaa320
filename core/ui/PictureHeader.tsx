import { useScreenPlace } from "core/frame/ScreenPlace";
import { Image, type ImageContentPosition, type ImageSource } from "expo-image";
import type { ReactNode } from "react";
import { StatusBar, StyleSheet, type TextStyle, useWindowDimensions, View } from "react-native";
import { BackButton } from "./BackButton";
import { column } from "./column";
import { LetterGrowth, Text } from "./Text";

interface Props {
  picture: ImageSource | number | string;
  /** What has to be seen of it. */
  position?: ImageContentPosition;
  title: string;
  titleStyle?: TextStyle;
  detail: string;
  /** Gives the picture more room, and on phones the name a line of its own below the buttons. */
  isTall?: boolean;
  /** Stands between the buttons and the name of a tall one. */
  middle?: ReactNode;
  onBack: () => void;
  /** Stands at the right. */
  children?: ReactNode;
}

/** An area's name on its picture, which reaches up behind the phone's own bar. */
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
  // In wide windows it would lie across what the picture shows in its middle.
  const isBelow = isTall && (middle || width <= column.maxWidth);
  const titles = (
    <LetterGrowth value={1.2}>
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
    </LetterGrowth>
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
