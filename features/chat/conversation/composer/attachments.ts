/*
 * Lets the user pick or record media and hands the result to the chat for sending. Both exported
 * handlers end in `attach`, which runs one picker, keeps the "preparing" flag of `sending` up to
 * date and reports failures. The handlers differ only in the picker and in the text key for its
 * failure.
 */
import { getTranslation, type TextKey } from "core/language/useTranslation";
import { log } from "core/log";
import { dialog } from "core/ui/dialog";
import { showFailure } from "core/ui/showFailure";
import Camera from "lucide-react-native/icons/camera";
import Film from "lucide-react-native/icons/film";
import Video from "lucide-react-native/icons/video";
import { Platform } from "react-native";
import type { MediaAttachment, MediaSending } from "../../media/MediaSending";
import { mediaService } from "../../media/mediaService";

type Reason = Extract<TextKey, `chat.attach.${string}`>;
type Sending = Pick<MediaSending, "handleSendMedia" | "setPreparing">;
/** Returns undefined if the user cancels. */
type PickMedia = (onChosen: () => void) => Promise<MediaAttachment | undefined>;

/**
 * Taken off the service as plain functions, so they run without `mediaService` as their `this`.
 */
const { takePhoto, recordVideoCircle, pickVideoCircle, pickDocument } = mediaService;

/**
 * A result that matches no choice falls through all three conditions, and nothing is attached. On
 * Android the list has no "video" entry.
 */
export async function handleTakePhoto(sending: Sending): Promise<void> {
  const { t } = getTranslation();
  const choice = await dialog.choose({
    title: t("chat.attach.title"),
    message: t("chat.attach.message"),
    choices: [
      { value: "photo", title: t("chat.attach.photo"), icon: Camera },
      { value: "circle", title: t("chat.attach.videoCircle"), icon: Video },
      ...(Platform.OS === "android"
        ? []
        : [{ value: "video", title: t("chat.attach.chooseVideo"), icon: Film } as const]),
    ],
  });
  if (choice === "photo") await attach(takePhoto, sending, "chat.attach.takePhotoFailed");
  if (choice === "circle") await attach(recordVideoCircle, sending, "chat.attach.recordVideoFailed");
  if (choice === "video") await attach(pickVideoCircle, sending, "chat.attach.pickVideoFailed");
}

export const handlePickDocument = (sending: Sending) =>
  attach(pickDocument, sending, "chat.attach.pickDocumentFailed");

async function attach(pick: PickMedia, sending: Sending, fallback: Reason): Promise<void> {
  const { handleSendMedia, setPreparing } = sending;
  try {
    // The flag rises only when the picker reports a choice, not while the user is still looking
    // around.
    const attachment = await pick(() => setPreparing(true));
    // Not awaited, so `finally` clears the flag without waiting for the sending to end.
    if (attachment) void handleSendMedia(attachment); // shows its own errors
  } catch (error) {
    log.failure("ChatInput:", error);
    showFailure(error, fallback);
  } finally {
    // Runs after success, cancelling and failure alike, so the flag can't stay set.
    setPreparing(false);
  }
}
