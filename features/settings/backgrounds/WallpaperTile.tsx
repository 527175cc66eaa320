/*
 * Draws a picture as a framed tile, with a coloured veil and a tick when it is chosen. With
 * onPress it is a radio button, and without it a plain view of the same look. The colour of the
 * mark and the size of the tile are exported, so that swatches and the add tile can match.
 */
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import { Image } from "expo-image";
import Check from "lucide-react-native/icons/check";
import { StyleSheet, View } from "react-native";

interface Props {
  uri: string;
  isChosen: boolean;
  label?: string;
  small?: boolean;
  /** Without it the tile isn't a button. */
  onPress?: () => void;
}

/**
 * The veil below repeats this colour as 255,153,51 with less opacity, so change both.
 */
export const chosenColor = "#FF9933";

export function WallpaperTile({ uri, isChosen, label, small, onPress }: Props) {
  const { colors } = useTheme();
  const look = [
    small ? styles.small : styles.tile,
    { borderColor: isChosen ? chosenColor : colors.border, backgroundColor: colors.surface },
  ];
  const content = (
    <>
      <Image source={uri} alt="" transition={120} style={StyleSheet.absoluteFill} />
      {isChosen ? (
        <View style={[StyleSheet.absoluteFill, styles.veil]}>
          <Check size={26} strokeWidth={3} color="#FFFFFF" />
        </View>
      ) : null}
    </>
  );
  if (!onPress) return <View style={look}>{content}</View>;
  return (
    <Touchable role="radio" label={label} selected={isChosen} onPress={onPress} style={look}>
      {content}
    </Touchable>
  );
}

/** Fits four times into the width of a small phone. */
export const tileSize = { width: 66, height: 112, borderRadius: 14 };

/**
 * Spreads tileSize while the module loads, so that constant has to be defined above. Four tiles of
 * 66 with three gaps of 8 take 288.
 */
const styles = StyleSheet.create({
  tile: { ...tileSize, borderWidth: 2, overflow: "hidden" },
  small: { width: 52, height: 52, borderRadius: 12, borderWidth: 2, overflow: "hidden" },
  veil: {
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: "rgba(255,153,51,0.45)",
  },
});
