import { useTranslation } from "core/language/useTranslation";
import X from "lucide-react-native/icons/x";
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { GestureHandlerRootView } from "react-native-gesture-handler";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { IconButton } from "./IconButton";
import { Layer } from "./Layer";
import { Look } from "./useTheme";

interface Props {
  /** Accessible name of the content. */
  label: string;
  onClose: () => void;
  children: ReactNode;
}

/** Full-screen dark viewer for pictures and videos. Mount it only while it is open. */
export function Viewer({ label, onClose, children }: Props) {
  const { t } = useTranslation();
  const { top } = useSafeAreaInsets();
  return (
    <Layer onClose={onClose}>
      <Look value="dark">
        {/* On Android layers are separate windows, which need a gesture root of their own. */}
        <GestureHandlerRootView style={styles.ground}>
          <View accessibilityViewIsModal role="dialog" aria-label={label} style={styles.fill}>
            {children}
            <View style={[styles.close, { top: top + 8 }]}>
              <IconButton icon={X} label={t("common.close")} onPress={onClose} filled />
            </View>
          </View>
        </GestureHandlerRootView>
      </Look>
    </Layer>
  );
}

const styles = StyleSheet.create({
  ground: { flex: 1, backgroundColor: "rgba(0, 0, 0, 0.95)" },
  fill: { flex: 1 },
  close: { position: "absolute", right: 12 },
});
