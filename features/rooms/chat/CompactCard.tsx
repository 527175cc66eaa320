import { useTranslation } from "core/language/useTranslation";
import { Text } from "core/ui/Text";
import { LinearGradient } from "expo-linear-gradient";
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { useRoomLook } from "../look/useRoomLook";

interface Props {
  name?: string;
  description?: string;
  joinButton: ReactNode;
}

/** The room's name and purpose, where nothing is read together. */
export function CompactCard({ name, description, joinButton }: Props) {
  const { t } = useTranslation();
  const { colors, styles: look } = useRoomLook();
  return (
    <View style={[look.card, styles.card]}>
      <LinearGradient
        colors={colors.gradientTop}
        start={[0, 0]}
        end={[1, 0.65]}
        style={[StyleSheet.absoluteFill, styles.sheen]}
      />
      <Text lines={1} style={[look.semibold(17, 22), { color: colors.readerPrimaryText }]}>
        {name || t("chat.publicRoom")}
      </Text>
      {description ? (
        <Text lines={2} style={[look.text(14, 19), { color: colors.readerSecondaryText }]}>
          {description}
        </Text>
      ) : null}
      {joinButton ? <View style={styles.button}>{joinButton}</View> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { marginHorizontal: 12, marginTop: 10, padding: 16, gap: 4 },
  sheen: { borderRadius: 23, pointerEvents: "none" },
  button: { marginTop: 8 },
});
