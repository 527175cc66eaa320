import { ApiFailure } from "core/api/failure";
import { text as readText } from "core/api/records";
import { usePressFeedback } from "core/frame/usePressFeedback";
import { getTranslation, useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { useAction } from "core/query/useAction";
import { useUserId } from "core/session/UserProvider";
import { ComposerField } from "core/talk/ComposerField";
import { keepFocus } from "core/talk/keepFocus";
import { dialog } from "core/ui/dialog";
import { createMotions, MovingView } from "core/ui/motion";
import { Touchable } from "core/ui/Touchable";
import SendHorizontal from "lucide-react-native/icons/send-horizontal";
import { useState } from "react";
import { ActivityIndicator, Platform, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { ROOM_CHAT_DENSITY as density } from "../look/roomTokens";
import { Sheen } from "../look/Sheen";
import { useRoomLook } from "../look/useRoomLook";
import { type RoomId, roomService } from "../roomService";

/** Where texts are written to the room. */
export function RoomInput({ roomId }: { roomId: RoomId }) {
  const { t } = useTranslation();
  const userId = useUserId();
  const { bottom } = useSafeAreaInsets();
  const { colors, styles: look, isDark } = useRoomLook();
  const vibrate = usePressFeedback();
  const [text, setText] = useState("");
  const written = text.trim();

  const sending = useAction(
    async (content: string) => {
      setText("");
      try {
        // It shows when it comes back live, as for everybody else.
        await roomService.sendMessage(roomId, userId as number, content);
      } catch (error) {
        setText((now) => (now.trim() ? now : content));
        throw error;
      }
    },
    { onFailure: explainFailure },
  );
  const send = () => {
    if (!written) return;
    vibrate();
    void sending.run(written);
  };

  const isIdle = !written || sending.isRunning;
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
          onChange={setText}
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
            busy={sending.isRunning}
            onPress={send}
            style={[
              styles.send,
              look.raised,
              isIdle && styles.idle,
              { backgroundColor: isIdle ? colors.accentMuted : colors.accent },
            ]}
          >
            {sending.isRunning ? (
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

/** Messages may cost money, and a wallet can be empty. */
async function explainFailure(error: unknown): Promise<void> {
  const { t } = getTranslation();
  if (!(error instanceof ApiFailure) || error.status !== 402)
    return dialog.alert({ title: t("common.error"), message: t("chat.sendError") });
  const wantsToPay = await dialog.confirm({
    title: t("wallet.insufficientBalance"),
    message: readText(error.body.message) || t("wallet.topUpToChat"),
    yes: t("wallet.goToWallet"),
  });
  if (wantsToPay) open("Wallet");
}

/** Between the bar and the end of the screen, at least. */
const edge = Platform.OS === "ios" ? 8 : 10;

const motions = createMotions({
  rise: {
    from: { opacity: 0, transform: [{ translateY: 12 }] },
    to: { opacity: 1, transform: [{ translateY: 0 }] },
    duration: 260,
  },
});

const styles = StyleSheet.create({
  bar: { paddingHorizontal: 10, paddingTop: 4 },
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
