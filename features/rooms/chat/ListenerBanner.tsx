/*
 * Tells a listener that voice and video are off. It has no props or logic of its own: the chat
 * screen mounts it while listener mode is on, and also withholds the join button then.
 */
import { useTranslation } from "core/language/useTranslation";
import { Text } from "core/ui/Text";
import { StyleSheet, View } from "react-native";
import { ROOM_CHAT_DENSITY as density } from "../look/roomTokens";
import { useRoomLook } from "../look/useRoomLook";

export function ListenerBanner() {
  const { t } = useTranslation();
  const { colors, styles: look } = useRoomLook();
  // Theme colours are applied at render, as the static styles below are created once, outside the
  // hook.
  const ground = { backgroundColor: colors.readerCardOpaque, borderColor: colors.readerCardBorder };
  return (
    <View style={[styles.banner, ground]}>
      <Text style={[look.semibold(13, 16), { color: colors.readerPrimaryText }]}>
        {t("chat.listenerMode")}
      </Text>
      <Text style={[look.text(12, 16), { color: colors.readerSecondaryText }]}>
        {t("chat.listenerVoiceVideoDisabled")}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  banner: {
    marginHorizontal: 12,
    marginTop: 10,
    paddingHorizontal: 16,
    paddingVertical: 10,
    borderRadius: density.radiusMd,
    borderWidth: 1,
    gap: 2,
  },
});
