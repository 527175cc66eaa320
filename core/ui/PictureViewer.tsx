import { useTranslation } from "core/language/useTranslation";
import { Image } from "expo-image";
import X from "lucide-react-native/icons/x";
import { StyleSheet, useWindowDimensions, View } from "react-native";
import { GestureHandlerRootView } from "react-native-gesture-handler";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { IconButton } from "./IconButton";
import { Layer } from "./Layer";
import { FixedMode } from "./useTheme";
import { ZoomView } from "./ZoomView";

interface Props {
  /** The picture's full address. */
  source: string;
  /** What it shows, in words. */
  label: string;
  onClose: () => void;
}

/** One picture on the whole screen, where it can be looked at closely. Mount it only while it is open. */
export function PictureViewer({ source, label, onClose }: Props) {
  const { t } = useTranslation();
  const { top } = useSafeAreaInsets();
  const { width } = useWindowDimensions();
  return (
    <Layer onClose={onClose}>
      <FixedMode value="dark">
        {/* Android's layers are windows of their own, without the gestures of the app. */}
        <GestureHandlerRootView style={styles.ground}>
          <View accessibilityViewIsModal role="dialog" aria-label={label} style={styles.fill}>
            <ZoomView>
              <Image
                source={source}
                alt={label}
                contentFit="contain"
                transition={120}
                style={[styles.picture, { height: width * 1.5 }]}
              />
            </ZoomView>
            <View style={[styles.close, { top: top + 8 }]}>
              <IconButton icon={X} label={t("common.close")} onPress={onClose} filled />
            </View>
          </View>
        </GestureHandlerRootView>
      </FixedMode>
    </Layer>
  );
}

const styles = StyleSheet.create({
  ground: { flex: 1, backgroundColor: "rgba(0, 0, 0, 0.95)" },
  fill: { flex: 1 },
  // Browsers would take a movement for the wish to drag the picture out of the page.
  picture: { width: "100%", maxHeight: "100%", pointerEvents: "none" },
  close: { position: "absolute", right: 12 },
});
