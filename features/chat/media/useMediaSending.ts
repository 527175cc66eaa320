import { failureText } from "core/api/failure";
import type { Contact } from "core/directory/contact";
import { type TextKey, useTranslation } from "core/language/useTranslation";
import { log } from "core/log";
import { useUnsent } from "core/talk/drafts";
import { forgetUnsent } from "core/talk/unsent";
import { dialog } from "core/ui/dialog";
import { useState } from "react";
import { talkWith } from "../state/directMessages";
import type { MediaAttachment, MediaSending } from "./MediaSending";
import { toAttachment } from "./mediaService";
import { keepMedia, sendMedia } from "./sendMedia";
import { discardVoice, sendVoice, startVoice, useIsRecording } from "./voice/recording";

/** Sends attachments and voice messages to the given person. */
export function useMediaSending(userId?: number, peer?: Contact): MediaSending {
  const { t } = useTranslation();
  const isRecording = useIsRecording();
  const [isPreparing, setPreparing] = useState(false);
  const peerId = peer?.ID;
  const pair = userId && peerId ? { userId, peerId } : undefined;
  const talk = talkWith({ userId, peerId });
  const media = useUnsent(talk).filter(({ type }) => type !== "text");

  const handleSendMedia = async (attachment: MediaAttachment) => {
    if (!userId) return;
    if (peer) return sendMedia(userId, peer, keepMedia({ userId, peerId: peer.ID }, attachment));
    await dialog.alert({ title: t("chat.media.unavailable"), message: t("chat.media.unavailableBody") });
  };
  const showFailure = (title: TextKey, fallback: TextKey) => (error: unknown) => {
    log.failure("A voice message can't be recorded:", error);
    void dialog.alert({ title: t(title), message: failureText(error, t, t(fallback)) });
  };

  return {
    handleSendMedia,
    isPreparing,
    setPreparing,
    isUploading: media.some(({ status }) => status === "sending"),
    waitingMedia: media.filter(({ status }) => status === "failed"),
    sendWaiting: (medium) => {
      if (userId && peer) void sendMedia(userId, peer, medium);
    },
    discardWaiting: ({ id }) => forgetUnsent(talk, id),
    isRecording,
    startRecording: () =>
      startVoice({
        send: (voice) => handleSendMedia(toAttachment("audio", voice)),
        keep: (voice) => {
          if (pair) keepMedia(pair, toAttachment("audio", voice));
        },
      }).catch(showFailure("chat.recordingUnavailable", "chat.startRecordingFailed")),
    stopRecording: () => sendVoice().catch(showFailure("chat.audioError", "chat.stopRecordingFailed")),
    cancelRecording: discardVoice,
  };
}
