/*
 * Draws the card that stands above the messages when a room has no book to read together. The
 * parent chooses the title and builds the join button, so this card knows nothing about calls or
 * membership. Parts without content are left out together with their spacing.
 */
import { useTranslation } from "core/language/useTranslation";
import { Text } from "core/ui/Text";
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { ROOM_CHAT_DENSITY as density } from "../look/roomTokens";
import { Sheen } from "../look/Sheen";
import { useRoomLook } from "../look/useRoomLook";

interface Props {
  /**
   * Undefined or "" shows the general name for a public room instead.
   */
  name?: string;
  description?: string;
  /**
   * Null leaves out the wrapper too, since its top margin would otherwise remain as a gap.
   */
  joinButton: ReactNode;
}

/** Name and description of a room without a shared book. */
export function CompactCard({ name, description, joinButton }: Props) {
  const { t } = useTranslation();
  const { colors, styles: look } = useRoomLook();
  return (
    <View style={[look.card, styles.card]}>
      <Sheen />
      <Text lines={1} style={[look.semibold(17, 22), styles.name, { color: colors.readerPrimaryText }]}>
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
  card: {
    flexShrink: 1,
    overflow: "hidden",
    marginHorizontal: 12,
    marginTop: 10,
    padding: density.spacingLg,
    gap: 4,
  },
  name: { flexShrink: 0 },
  button: { marginTop: 8 },
});
