/*
 * Shows a centred note in the glass colours of the chat's look, so that it fits the chosen
 * background as the composer does.
 */
import { useTranslation } from "core/language/useTranslation";
import { Text } from "core/ui/Text";
import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { useChatLook } from "../look/chatLook";

/** Replaces the composer once the other person has deleted their account. */
export function AccountDeletedNote() {
  const { t } = useTranslation();
  const { glass } = useChatLook();
  // The bar reaches the screen's lower edge, so the inset is added to its padding: with an inset
  // of 34 the text keeps 50 points below it.
  const { bottom } = useSafeAreaInsets();
  const colors = { backgroundColor: glass.ground, borderColor: glass.border };
  return (
    <View style={[styles.bar, colors, { paddingBottom: 16 + bottom }]}>
      <Text align="center" style={{ color: glass.ink }}>
        {t("chat.accountDeleted")}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { paddingTop: 16, paddingHorizontal: 20, borderTopWidth: StyleSheet.hairlineWidth },
});
