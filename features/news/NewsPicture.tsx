/*
 * Draws a news picture over a gradient with a newspaper icon. Both are rendered in any case, so
 * the space isn't blank when there is no usable address.
 */
import { getMediaUrl } from "core/api/media";
import { FillingPicture } from "core/ui/FillingPicture";
import { useTheme } from "core/ui/useTheme";
import { LinearGradient } from "expo-linear-gradient";
import Newspaper from "lucide-react-native/icons/newspaper";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";

interface Props {
  url: string;
  /** Size of the fallback icon. */
  signSize: number;
  style?: StyleProp<ViewStyle>;
}

export function NewsPicture({ url, signSize, style }: Props) {
  const { colors } = useTheme();
  // Without a resulting address the picture is left out and the icon stays visible.
  const source = getMediaUrl(url);
  return (
    <View style={[styles.picture, style]}>
      <LinearGradient colors={[colors.surfaceElevated, colors.surface]} style={StyleSheet.absoluteFill} />
      <Newspaper size={signSize} color={colors.textSecondary} strokeWidth={1.2} />
      {source ? <FillingPicture address={source} /> : null}
    </View>
  );
}

/**
 * Clips the picture to the corners if the caller's style rounds them.
 */
const styles = StyleSheet.create({
  picture: { alignItems: "center", justifyContent: "center", overflow: "hidden" },
});
