import { useQuery } from "@tanstack/react-query";
import { failureText } from "core/api/failure";
import type { Contact } from "core/directory/contact";
import { type TextKey, useTranslation } from "core/language/useTranslation";
import { log } from "core/log";
import { dialog } from "core/ui/dialog";
import { ownItemsQuery } from "../state/ownItems";
import type { MediaAttachment, MediaSending } from "./MediaSending";
import { toAttachment } from "./mediaService";
import { sendMedia } from "./sendMedia";
import { discardVoice, sendVoice, startVoice, useIsRecording } from "./voice/recording";
import { findMedia, forgetMedia, keepMedia, useKeptMedia } from "./waiting";

/** Sends to the given person. */
export function useMediaSending(userId?: number, peer?: Contact): MediaSending {
  const { t } = useTranslation();
  const isRecording = useIsRecording();
  const peerId = peer?.ID;
  const pair = userId && peerId ? { userId, peerId } : undefined;
  const { data: ownItems } = useQuery(ownItemsQuery({ userId, peerId }));
  const keptMedia = useKeptMedia({ userId, peerId });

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
    isUploading: ownItems.some(({ item }) => item.uploading),
    waitingMedia: keptMedia.filter(({ id }) => !ownItems.some(({ item }) => item.id === id)),
    sendWaiting: (media) => {
      if (userId && peer)
        void findMedia(userId, media).then((uri) => sendMedia(userId, peer, { ...media, uri }));
    },
    discardWaiting: ({ id }) => {
      if (userId) void forgetMedia(userId, id);
    },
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
