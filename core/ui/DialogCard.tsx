import { KeyboardAwareContainer } from "core/frame/KeyboardAwareContainer";
import { useTranslation } from "core/language/useTranslation";
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { Layer } from "./Layer";
import { Pressable } from "./Pressable";
import { Text } from "./Text";
import { useTheme } from "./useTheme";

interface Props {
  title: string;
  /** Above the title. */
  icon?: ReactNode;
  /** Called for the system's back action, Escape, and a press outside the card. */
  onClose: () => void;
  /** Ignores presses outside the card, as these would discard what was typed. */
  staysOpen?: boolean;
  isAlert?: boolean;
  /** `nativeID` of the text that describes the dialog. */
  messageId?: string;
  children: ReactNode;
}

/** Modal card in the middle of the screen. Mount it only while it is open. */
export function DialogCard({ title, icon, onClose, staysOpen, isAlert, messageId, children }: Props) {
  const { t } = useTranslation();
  const { colors, brand } = useTheme();
  return (
    <Layer onClose={onClose}>
      <KeyboardAwareContainer style={styles.ground}>
        <Pressable
          style={[StyleSheet.absoluteFill, styles.shade]}
          focusable={false}
          accessibilityLabel={t("common.close")}
          accessible={!staysOpen}
          disabled={staysOpen}
          onPress={onClose}
        />
        <View
          role={isAlert ? "alertdialog" : "dialog"}
          aria-label={title}
          aria-describedby={messageId}
          accessibilityViewIsModal
          style={[
            styles.dialog,
            brand.shadows.medium,
            { backgroundColor: colors.background, borderColor: colors.border },
          ]}
        >
          {icon}
          <Text kind="title" isHeading align="center">
            {title}
          </Text>
          {children}
        </View>
      </KeyboardAwareContainer>
    </Layer>
  );
}

const styles = StyleSheet.create({
  ground: { flex: 1, alignItems: "center", justifyContent: "center", padding: 24 },
  shade: { backgroundColor: "rgba(22, 14, 6, 0.5)" },
  dialog: {
    width: "100%",
    maxWidth: 380,
    maxHeight: "100%",
    borderRadius: 28,
    borderWidth: StyleSheet.hairlineWidth,
    padding: 24,
    gap: 14,
  },
});
