/*
 * Draws a selectable tile with a picture above its title, and gives press feedback before it calls
 * the handler. Selection is the parent's: it shows in the border, background and text, and is
 * passed on for screen readers.
 */
import { usePressFeedback } from "core/frame/usePressFeedback";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import { Image } from "expo-image";
import type { ReactNode } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";

interface Props {
  title: string;
  isChosen: boolean;
  /** Marks the chosen tile. Default: the user's accent colour. */
  accent?: string;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
  /** Photo that fills the tile in place of its children. */
  photo?: string;
  children: ReactNode;
}

/** Tile for one of the pictures that a room can have. */
export function PictureTile({ title, isChosen, accent, onPress, style, photo, children }: Props) {
  const { colors } = useTheme();
  const vibrate = usePressFeedback();
  const press = () => {
    vibrate();
    onPress();
  };
  // The photo comes last so that it covers the children and title. It fills the area inside the
  // border, so the mark of the chosen tile stays visible.
  return (
    <Touchable
      label={title}
      selected={isChosen}
      onPress={press}
      style={[
        styles.tile,
        {
          backgroundColor: isChosen ? colors.accentSoft : colors.surface,
          borderColor: isChosen ? (accent ?? colors.accent) : colors.border,
        },
        style,
      ]}
    >
      <View style={styles.picture}>{children}</View>
      <Text kind="caption" lines={1} align="center" tone={isChosen ? "primary" : "secondary"}>
        {title}
      </Text>
      {photo ? <Image source={photo} style={StyleSheet.absoluteFill} alt="" /> : null}
    </Touchable>
  );
}

/**
 * The border is equally wide whether chosen or not, so choosing a tile doesn't shift its content.
 * Hiding the overflow clips a photo to the rounded corners.
 */
const styles = StyleSheet.create({
  tile: {
    height: 84,
    borderRadius: 18,
    borderWidth: 2,
    paddingHorizontal: 4,
    paddingBottom: 6,
    overflow: "hidden",
  },
  picture: { flex: 1, alignItems: "center", justifyContent: "center" },
});
