/*
 * Lets the user write and send messages in a room. The text isn't kept in the component but in the
 * store of drafts, under a key made from user and room, so it is shared with the sending code,
 * which can empty the field or put a refused text back. Typing writes to that store, the hooks
 * read it for display, and sending reads it directly. The button reflects both the draft and the
 * messages still on their way.
 */
import { usePressFeedback } from "core/frame/usePressFeedback";
import { useTranslation } from "core/language/useTranslation";
import { useUserId } from "core/session/UserProvider";
import { ComposerField } from "core/talk/ComposerField";
import { changeDraft, getComposer, useDraft, useUnsent } from "core/talk/drafts";
import { keepFocus } from "core/talk/keepFocus";
import { talkColumn } from "core/ui/column";
import { createMotions, MovingView } from "core/ui/motion";
import { Touchable } from "core/ui/Touchable";
import SendHorizontal from "lucide-react-native/icons/send-horizontal";
import { ActivityIndicator, Platform, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { ROOM_CHAT_DENSITY as density } from "../look/roomTokens";
import { Sheen } from "../look/Sheen";
import { useRoomLook } from "../look/useRoomLook";
import type { RoomId } from "../roomService";
import { roomTalk } from "./messages/roomHistory";
import { sendToRoom } from "./messages/sendToRoom";

/** Composer of a room. */
export function RoomInput({ roomId }: { roomId: RoomId }) {
  const { t } = useTranslation();
  const userId = useUserId();
  const { bottom } = useSafeAreaInsets();
  const { colors, styles: look, isDark } = useRoomLook();
  const vibrate = usePressFeedback();
  // Draft and unsent messages must use the same key, or the button would report on another
  // conversation.
  const talk = roomTalk(userId, roomId);
  const text = useDraft(talk);
  // Failed messages may also be unsent, so only the status "sending" counts.
  const isSending = useUnsent(talk).some(({ status }) => status === "sending");

  // Used by both the button and the field's submit. The button is disabled for blank text, but
  // submitting from the field isn't, so the check has to be in here.
  const send = () => {
    // Read from the store: the second of two quick taps comes before the next render.
    const written = getComposer(talk).text.trim();
    // Comes before the vibration, so that a blank text or a missing user gives no feedback.
    if (!written || !userId) return;
    vibrate();
    // Not awaited, so the user can go on typing. The draft isn't cleared here, as that is left to
    // the sending code.
    void sendToRoom(userId, roomId, written);
  };

  // Spaces and line breaks alone count as empty, matching the trim in send.
  const isIdle = !text.trim();
  // The spinner shows only over an empty field. Once new words are typed, the arrow returns and
  // they can be sent although the previous message is still under way.
  const isBusy = isIdle && isSending;
  // The larger of inset and edge becomes the padding, not their sum: on iOS an inset of 34 gives
  // 34, and an inset of 0 gives 8.
  return (
    <MovingView style={[styles.bar, motions.rise, { paddingBottom: Math.max(bottom, edge) }]}>
      <View
        style={[
          styles.frame,
          look.floating,
          { backgroundColor: colors.inputBarOpaque, borderColor: colors.inputBarBorder },
        ]}
      >
        <Sheen isFromAbove />
        <ComposerField
          value={text}
          onChange={(words) => changeDraft(talk, words)}
          onSubmit={send}
          isOpen
          colors={{ ink: colors.inputText, faint: colors.inputPlaceholder }}
          mode={isDark ? "dark" : "light"}
          style={[
            look.text(17, 22),
            styles.field,
            { backgroundColor: colors.inputField, borderColor: colors.inputFieldBorder },
          ]}
        />
        <View {...keepFocus}>
          <Touchable
            label={t("contacts.sendMessage")}
            disabled={isIdle}
            busy={isBusy}
            onPress={send}
            style={[
              styles.send,
              look.raised,
              isIdle && styles.idle,
              { backgroundColor: isIdle ? colors.accentMuted : colors.accent },
            ]}
          >
            {isBusy ? (
              <ActivityIndicator size="small" color={colors.accentTextOnPrimary} />
            ) : (
              <SendHorizontal size={20} color={colors.accentTextOnPrimary} />
            )}
          </Touchable>
        </View>
      </View>
    </MovingView>
  );
}

/** Minimum distance between the bar and the bottom of the screen. */
const edge = Platform.OS === "ios" ? 8 : 10;

/**
 * The bar fades in while moving up by 12 points.
 */
const motions = createMotions({
  rise: {
    from: { opacity: 0, transform: [{ translateY: 12 }] },
    to: { opacity: 1, transform: [{ translateY: 0 }] },
    duration: 260,
  },
});

/**
 * The field's limits fit its text: one line of 22 plus 20 of padding and 2 of border makes the
 * minimum of 44, and the maximum of 132 leaves 110, or five lines. Change them together with the
 * text size.
 */
const styles = StyleSheet.create({
  bar: { ...talkColumn, paddingHorizontal: 10, paddingTop: 4 },
  frame: {
    minHeight: density.inputBarMinHeight,
    padding: 7,
    borderRadius: density.radiusLg + 4,
    borderWidth: 1,
    flexDirection: "row",
    alignItems: "flex-end",
    gap: 8,
  },
  field: {
    minHeight: 44,
    maxHeight: 132,
    paddingHorizontal: 16,
    paddingTop: 10,
    paddingBottom: 10,
    borderRadius: density.radiusLg + 2,
    borderWidth: 1,
  },
  send: {
    width: density.inputSendButton,
    height: density.inputSendButton,
    borderRadius: density.inputSendButton / 2,
    alignItems: "center",
    justifyContent: "center",
  },
  idle: { opacity: 0.75 },
});
