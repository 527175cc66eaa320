/*
 * Builds the open folder as a dialog above a dimmed backdrop, with a header, an optional palette
 * and the grid of services. Folder items are first matched with known services, and that one list
 * feeds the count, the height and the grid. Whether the palette is open and whether the name is
 * being typed is kept here, because both also affect the sheet's size. Edits go out through
 * callbacks and show once the folder prop changes. useFolderMotion takes isLeaving and onGone and
 * supplies the styles that move shade and sheet.
 */
import { KeyboardAwareContainer } from "core/frame/KeyboardAwareContainer";
import { getBlurAmountForPolicy } from "core/frame/performance";
import { useVisualPolicy } from "core/frame/useVisualPolicy";
import { useTranslation } from "core/language/useTranslation";
import { useDarkMode } from "core/settings/SettingsProvider";
import { Blur } from "core/ui/Blur";
import { Pressable } from "core/ui/Pressable";
import { Look } from "core/ui/useTheme";
import { useState } from "react";
import { Platform, StyleSheet, useWindowDimensions, View } from "react-native";
import Animated from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { GroundContext, useGround } from "../../home/background/ground";
import type { PortalFolder } from "../../layout/portalLayout";
import { keepFirstOfEach } from "../../layout/tiles";
import { useServices } from "../tiles/useServices";
import { FolderColors } from "./FolderColors";
import { FolderHeader } from "./FolderHeader";
import type { FolderActions } from "./FolderModal";
import { FolderServices } from "./FolderServices";
import { resolvePortalFolderName } from "./folderNames";
import { measureFolderSheet } from "./sheetHeight";
import { useFolderMotion } from "./useFolderMotion";

interface Props extends FolderActions {
  folder: PortalFolder;
  isLeaving: boolean;
  onGone: () => void;
}

export function FolderSheet({ folder, isLeaving, onGone, ...actions }: Props) {
  const { t, find } = useTranslation();
  const findService = useServices();
  const insets = useSafeAreaInsets();
  const { height: windowHeight } = useWindowDimensions();
  const [areColorsOpen, setColorsOpen] = useState(false);
  const [isTyping, setTyping] = useState(false);
  // Read outside the GroundContext set below, so it still sees the ground behind the sheet.
  const look = useLook();
  const motion = useFolderMotion(isLeaving, onGone);

  // Items without a known service are left out: five different items, one of them with an unknown
  // service, give four tiles and a count of 4.
  const tiles = keepFirstOfEach(folder.items).flatMap((item) => {
    const service = findService(item.serviceId);
    return service ? { item, service } : [];
  });
  // serviceCount is the number of tiles shown and not of items stored, so left-out items do not
  // count towards the height.
  const { bottomRoom, minHeight, maxHeight } = measureFolderSheet({
    windowHeight,
    insets,
    serviceCount: tiles.length,
    areColorsOpen,
    isAndroid: Platform.OS === "android",
  });
  // Look and ground are replaced for everything inside, so the content suits the sheet's own fill
  // rather than the image behind it. The shade comes first and therefore lies under the sheet,
  // where it catches presses beside it.
  return (
    <Look value={look.isDark ? "dark" : "light"}>
      <GroundContext value={{ type: "color", isDark: look.isDark }}>
        <Animated.View style={[StyleSheet.absoluteFill, styles.shade, motion.shade]}>
          <Pressable
            focusable={false}
            accessibilityLabel={t("common.close")}
            onPress={actions.onClose}
            style={StyleSheet.absoluteFill}
          />
        </Animated.View>
        <KeyboardAwareContainer style={[styles.holder, { paddingBottom: bottomRoom }]}>
          <Animated.View
            role="dialog"
            aria-label={resolvePortalFolderName(folder, find)}
            accessibilityViewIsModal
            style={[
              styles.sheet,
              // The keyboard may leave less space.
              { backgroundColor: look.fill, maxHeight, minHeight: isTyping ? 0 : minHeight },
              motion.sheet,
            ]}
          >
            {look.blur > 0 ? (
              <View style={[StyleSheet.absoluteFill, styles.blur]}>
                <Blur amount={look.blur} mode="dark" />
              </View>
            ) : null}
            <View style={[styles.handle, look.isDark ? styles.onDark : styles.onLight]} />
            <FolderHeader
              folder={folder}
              count={tiles.length}
              areColorsOpen={areColorsOpen}
              onColorsPress={() => setColorsOpen(!areColorsOpen)}
              isTyping={isTyping}
              onTypingChange={setTyping}
              onRename={actions.onRename}
              onClose={actions.onClose}
            />
            {areColorsOpen ? (
              <FolderColors
                color={folder.color}
                onChoose={(color) => {
                  // The palette closes on every choice, also when the colour is already the
                  // current one.
                  setColorsOpen(false);
                  actions.onChangeColor(color);
                }}
              />
            ) : null}
            <FolderServices
              tiles={tiles}
              serviceBadges={actions.serviceBadges}
              onPress={actions.onItemPress}
              onRemove={actions.onRemoveItem}
            />
          </Animated.View>
        </KeyboardAwareContainer>
      </GroundContext>
    </Look>
  );
}

/** Over a background image the sheet is always dark. */
function useLook() {
  const isDarkMode = useDarkMode();
  const isOverImage = useGround().type === "image";
  const policy = useVisualPolicy();
  // An image beats the setting: light mode over an image gives a dark sheet with the 0.92 fill.
  // Light mode over a colour gives the 0.97 fill and no blur. Blur therefore occurs only with a
  // dark sheet, which is why the sheet can fix the blur's mode to dark.
  const isDark = isOverImage || isDarkMode;
  return {
    isDark,
    fill: isOverImage ? "rgba(15,23,42,0.92)" : isDarkMode ? "rgba(28,28,30,0.96)" : "rgba(250,247,240,0.97)",
    blur: isDark && policy.enableBlur ? getBlurAmountForPolicy(policy, 16) : 0,
  };
}

/**
 * The holder lets touches through, so a press beside the sheet reaches the shade and closes the
 * folder. The blur clips itself to the radius of 30, as the sheet's style has no clipping that
 * would do it.
 */
const styles = StyleSheet.create({
  shade: { backgroundColor: "rgba(10,12,18,0.42)" },
  holder: {
    flex: 1,
    justifyContent: "flex-end",
    alignItems: "center",
    paddingHorizontal: 12,
    pointerEvents: "box-none",
  },
  sheet: {
    width: "100%",
    maxWidth: 520,
    flexShrink: 1,
    borderRadius: 30,
    boxShadow: "0px 16px 48px rgba(0,0,0,0.28)",
  },
  blur: { borderRadius: 30, overflow: "hidden", zIndex: -1 },
  handle: { width: 42, height: 5, borderRadius: 3, marginTop: 10, alignSelf: "center" },
  onDark: { backgroundColor: "rgba(255,255,255,0.28)" },
  onLight: { backgroundColor: "rgba(42,36,26,0.18)" },
});
