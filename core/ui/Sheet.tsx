import { KeyboardAwareContainer } from "core/frame/KeyboardAwareContainer";
import { useTranslation } from "core/language/useTranslation";
import X from "lucide-react-native/icons/x";
import type { ReactNode } from "react";
import { Pressable, ScrollView, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { IconButton } from "./IconButton";
import { Layer } from "./Layer";
import { Text } from "./Text";
import { useTheme } from "./useTheme";

interface Props {
  title?: string;
  onClose: () => void;
  /** Stays below the scrolling content: the button that applies the choices, say. */
  footer?: ReactNode;
  children: ReactNode;
}

/** Comes up from the bottom for a side task: filters, a choice, a short form. Mount it only while it is open. */
export function Sheet({ title, onClose, footer, children }: Props) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  const { top, bottom } = useSafeAreaInsets();
  return (
    <Layer onClose={onClose}>
      <KeyboardAwareContainer style={[styles.ground, { paddingTop: top + 24 }]} extraOffset={-bottom}>
        <Pressable
          style={[StyleSheet.absoluteFill, styles.shade]}
          accessibilityLabel={t("common.close")}
          onPress={onClose}
        />
        <View
          accessibilityViewIsModal
          role="dialog"
          aria-label={title}
          style={[styles.sheet, { backgroundColor: colors.background }]}
        >
          <View style={[styles.grip, { backgroundColor: colors.border }]} />
          {title ? (
            <View style={styles.top}>
              <Text kind="title" lines={2} style={styles.title}>
                {title}
              </Text>
              <IconButton icon={X} label={t("common.close")} onPress={onClose} />
            </View>
          ) : null}
          <ScrollView
            style={styles.scroll}
            contentContainerStyle={[styles.content, { paddingBottom: footer ? 12 : 20 + bottom }]}
            keyboardShouldPersistTaps="handled"
          >
            {children}
          </ScrollView>
          {footer ? <View style={[styles.footer, { paddingBottom: 16 + bottom }]}>{footer}</View> : null}
        </View>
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
  grip: { width: 40, height: 4, borderRadius: 2, alignSelf: "center", marginTop: 10 },
  top: { flexDirection: "row", alignItems: "center", paddingLeft: 20, paddingRight: 10, paddingTop: 6 },
  title: { flex: 1 },
  scroll: { flexGrow: 0 },
  content: { paddingHorizontal: 20, paddingTop: 10, gap: 12 },
  footer: { paddingHorizontal: 20, paddingTop: 8, gap: 10 },
});
