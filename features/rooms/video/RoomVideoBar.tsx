import { useTranslation } from "core/language/useTranslation";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import { StyleSheet, View } from "react-native";
import type { RoomId } from "../roomService";
import { CallControls } from "./CallControls";
import { ParticipantStrip } from "./ParticipantStrip";
import { useRoomCall } from "./useRoomCall";

interface Props {
  roomId: RoomId;
  /** Called when the user leaves the call. */
  onClose: () => void;
  /** The user joined the room as a listener, without voice and video. */
  blockedByListener?: boolean;
  /** Shows only the buttons. */
  isSmall?: boolean;
}

/** Call of a room. Connects when mounted, and disconnects when unmounted. */
export function RoomVideoBar(props: Props) {
  // Another room or another role needs a new connection.
  return <Call key={`${props.roomId} ${props.blockedByListener}`} {...props} />;
}

function Call({ roomId, onClose, blockedByListener = false, isSmall = false }: Props) {
  const { t } = useTranslation();
  const { colors } = useTheme().brand;
  const { client, state, participants, config, status } = useRoomCall(roomId, blockedByListener);
  return (
    <View
      style={[styles.bar, { backgroundColor: colors.backgroundSecondary, borderBottomColor: colors.divider }]}
    >
      {isSmall ? null : (
        <>
          <View style={styles.header}>
            <View aria-live="polite">
              <Text kind="caption" lines={1} style={[styles.status, { color: colors.primary }]}>
                {t(status)}
              </Text>
            </View>
            <Text kind="caption" lines={1} style={[styles.provider, { color: colors.textSecondary }]}>
              {config?.provider
                ? t("chat.rooms.call.upTo", { provider: config.provider, count: config.maxParticipants })
                : ""}
            </Text>
          </View>
          <ParticipantStrip participants={participants} />
        </>
      )}
      <CallControls client={client} state={state} participants={participants} onLeave={onClose} />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { borderBottomWidth: 1 },
  header: { height: 52, justifyContent: "center", paddingHorizontal: 12 },
  status: { fontWeight: "700" },
  provider: { fontSize: 12, lineHeight: 16 },
});
