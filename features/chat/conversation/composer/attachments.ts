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
type Send = MediaSending["handleSendMedia"];
/** Returns undefined if the user cancels. */
type Pick = () => Promise<MediaAttachment | undefined>;

const { takePhoto, recordVideoCircle, pickVideoCircle, pickDocument } = mediaService;

export async function handleTakePhoto(send: Send): Promise<void> {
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
  if (choice === "photo") await attach(takePhoto, send, "chat.attach.takePhotoFailed");
  if (choice === "circle") await attach(recordVideoCircle, send, "chat.attach.recordVideoFailed");
  if (choice === "video") await attach(pickVideoCircle, send, "chat.attach.pickVideoFailed");
}

export const handlePickDocument = (send: Send) =>
  attach(pickDocument, send, "chat.attach.pickDocumentFailed");

async function attach(pick: Pick, send: Send, fallback: Reason): Promise<void> {
  try {
    const attachment = await pick();
    if (attachment) void send(attachment); // shows its own errors
  } catch (error) {
    log.failure("ChatInput:", error);
    showFailure(error, fallback);
  }
}
