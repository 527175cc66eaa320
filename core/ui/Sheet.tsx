import { KeyboardAwareContainer } from "core/frame/KeyboardAwareContainer";
import { useTranslation } from "core/language/useTranslation";
import type { LucideIcon } from "lucide-react-native";
import X from "lucide-react-native/icons/x";
import type { ReactNode } from "react";
import { Animated, type DimensionValue, ScrollView, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { IconButton } from "./IconButton";
import { Layer } from "./Layer";
import { Pressable } from "./Pressable";
import { Text } from "./Text";
import { useConfirmDiscard } from "./useConfirmDiscard";
import { useSheetMotion } from "./useSheetMotion";
import { inkOnBright, useTheme } from "./useTheme";

interface Props {
  title: string;
  /** Before the title. */
  icon?: LucideIcon;
  /** After the title, e.g. a count. */
  mark?: ReactNode;
  /** Button that replaces the close icon in the corner, e.g. "Done". */
  action?: ReactNode;
  onClose: () => void;
  /** Has unsaved changes: closing asks for confirmation. */
  isUnsaved?: boolean;
  /** A request is running: closing is blocked until it has finished. */
  isSending?: boolean;
  /** Fixed below the scrolling content, e.g. for the button that applies the filters. */
  footer?: ReactNode;
  /** Full height, or the given one. The content scrolls itself, e.g. a long list. */
  tall?: boolean;
  height?: DimensionValue;
  children: ReactNode;
}

/** Modal bottom sheet for a side task: filters, a choice, a short form. Mount it only while it is open. */
export function Sheet(props: Props) {
  const {
    title,
    icon: Icon,
    mark,
    action,
    onClose,
    isUnsaved = false,
    isSending = false,
    footer,
    tall,
    height = "100%",
    children,
  } = props;
  const { t } = useTranslation();
  const { colors } = useTheme();
  const { top, bottom } = useSafeAreaInsets();
  const mayLoseWords = useConfirmDiscard(isUnsaved, isSending);
  const isHeld = isUnsaved || isSending;
  const leave = () => {
    if (!isHeld) return onClose();
    void mayLoseWords().then((isLeaving) => isLeaving && onClose());
    return false;
  };
  const motion = useSheetMotion(leave, isHeld);
  const close = <IconButton icon={X} label={t("common.close")} onPress={leave} />;
  return (
    <Layer onClose={leave}>
      <KeyboardAwareContainer style={[styles.ground, { paddingTop: top + 24 }]} extraOffset={-bottom}>
        <Animated.View style={[StyleSheet.absoluteFill, motion.shade]}>
          <Pressable
            style={[StyleSheet.absoluteFill, styles.shade]}
            focusable={false}
            accessibilityLabel={t("common.close")}
            onPress={leave}
          />
        </Animated.View>
        <Animated.View
          accessibilityViewIsModal
          role="dialog"
          aria-label={title}
          style={[styles.sheet, tall && { height }, { backgroundColor: colors.background }, motion.sheet]}
        >
          <View style={styles.strip} {...motion.grip}>
            <View style={[styles.grip, { backgroundColor: colors.border }]} />
          </View>
          <View style={[styles.top, action ? styles.between : undefined]}>
            {action ? close : null}
            {action ? <View style={styles.fill} /> : null}
            {Icon ? (
              <View style={[styles.icon, { backgroundColor: colors.warning }]}>
                <Icon size={20} color={inkOnBright} />
              </View>
            ) : null}
            <Text kind="title" isHeading lines={2} shrinks style={styles.title}>
              {title}
            </Text>
            {mark}
            <View style={styles.fill} />
            {action ?? close}
          </View>
          {tall ? (
            <View style={[styles.content, styles.fill, { paddingBottom: footer ? 0 : bottom }]}>
              {children}
            </View>
          ) : (
            <ScrollView
              style={styles.scroll}
              contentContainerStyle={[styles.content, { paddingBottom: footer ? 12 : 20 + bottom }]}
              keyboardShouldPersistTaps="handled"
            >
              {children}
            </ScrollView>
          )}
          {footer ? <View style={[styles.footer, { paddingBottom: 16 + bottom }]}>{footer}</View> : null}
        </Animated.View>
      </KeyboardAwareContainer>
    </Layer>
  );
}

const styles = StyleSheet.create({
  ground: { flex: 1, justifyContent: "flex-end", alignItems: "center" },
  shade: { backgroundColor: "rgba(22, 14, 6, 0.5)" },
  sheet: {
    width: "100%",
    maxWidth: 560,
    maxHeight: "100%",
    borderTopLeftRadius: 28,
    borderTopRightRadius: 28,
  },
  fill: { flex: 1 },
  // Large enough to be dragged with a finger; the title follows directly below.
  strip: { height: 28, marginBottom: -12, paddingTop: 10, zIndex: 1, cursor: "pointer" },
  grip: { width: 40, height: 4, borderRadius: 2, alignSelf: "center" },
  top: {
    flexDirection: "row",
    alignItems: "center",
    gap: 10,
    paddingLeft: 20,
    paddingRight: 10,
    paddingTop: 6,
  },
  between: { paddingLeft: 10, paddingRight: 16 },
  icon: { width: 36, height: 36, borderRadius: 18, alignItems: "center", justifyContent: "center" },
  // Otherwise a long word would push the button out of the sheet in browsers.
  title: { flexShrink: 1, minWidth: 0 },
  scroll: { flexGrow: 0 },
  content: { paddingHorizontal: 20, paddingTop: 10, gap: 12 },
  footer: { paddingHorizontal: 20, paddingTop: 8, gap: 10 },
});
