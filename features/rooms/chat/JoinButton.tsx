/*
 * Draws one button for three cases: an outside meeting link, the room's own call, or no call at
 * all. A link wins over the call, both in what a press does and in the label. The button stays
 * pressable when nothing can be joined, so that a press can explain why.
 */
import { usePressFeedback } from "core/frame/usePressFeedback";
import { useTranslation } from "core/language/useTranslation";
import { openMeeting } from "core/ui/openMeeting";
import { showProblem } from "core/ui/showProblem";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import Video from "lucide-react-native/icons/video";
import { StyleSheet } from "react-native";
import { ROOM_CHAT_DENSITY as density } from "../look/roomTokens";
import { useRoomLook } from "../look/useRoomLook";

interface Props {
  /** Whether the room can have calls now. */
  isAvailable: boolean;
  /**
   * Called only when there is no meeting link and the room can have calls.
   */
  onJoin: () => void;
  /** Meeting link that replaces the call. */
  meetingLink?: string;
}

/** Joins the room's call, or explains that there is none. */
export function JoinButton({ isAvailable: hasCalls, onJoin, meetingLink }: Props) {
  const { t } = useTranslation();
  const { colors, styles: look } = useRoomLook();
  const vibrate = usePressFeedback();
  // A link alone is enough to look available: no calls plus a link gives true, no calls plus ""
  // gives false.
  const isAvailable = hasCalls || Boolean(meetingLink);
  // The order matters: the link is checked first because it also makes isAvailable true, and would
  // otherwise end in onJoin. Only joining the room's own call vibrates here.
  const press = () => {
    if (meetingLink) return openMeeting(meetingLink);
    if (!isAvailable) return showProblem(t("chat.videoUnavailable"));
    vibrate();
    onJoin();
  };
  const ground = isAvailable
    ? [look.raised, { backgroundColor: colors.accent }]
    : { backgroundColor: colors.readerNavLabel };
  // Ink and ground change on the same condition, so that the text keeps its matching background.
  const ink = isAvailable ? colors.accentTextOnPrimary : colors.readerSecondaryText;
  const words = isAvailable ? look.bold(15, 18) : look.semibold(13, 17);
  return (
    <Touchable onPress={press} style={[styles.button, ground]}>
      <Video size={18} color={ink} />
      <Text lines={2} style={[words, styles.words, { color: ink }]}>
        {t(meetingLink ? "portal.bookingCard.meet" : isAvailable ? "chat.joinCall" : "chat.videoUnavailable")}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    paddingHorizontal: 18,
    paddingVertical: 8,
    borderRadius: density.radiusPill,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: 8,
  },
  words: { flexShrink: 1 },
});
