import { failureText, isDeclined, statusOf } from "core/api/failure";
import { useTranslation } from "core/language/useTranslation";
import { log } from "core/log";
import { useAction } from "core/query/useAction";
import { dialog } from "core/ui/dialog";
import type { PickedFile } from "platform/files.types";
import { channelService } from "../channelService";
import { maxImages, type PostImage } from "../postMedia";
import { type ChangeDraft, readImage } from "./postDraft";

export type PhotoUpload = ReturnType<typeof usePhotoUpload>;

/** Local file of each uploaded photo, by its URL: the preview needn't download what was just uploaded. */
export const ownCopies = new Map<string, string>();

/** Uploads photos as soon as they are picked. Each is added to the post when its upload has finished. */
export function usePhotoUpload(channelId: number, change: ChangeDraft) {
  const { t } = useTranslation();
  const add = (image: PostImage) =>
    change(({ images }) => ({ images: [...images, image].slice(0, maxImages) }));
  return useAction((photos: PickedFile[]) => sendPhotos(channelId, photos, add), {
    whileOpen: true,
    onSuccess: ({ missing, error }) => {
      if (missing.length === 0) return;
      const names = missing.map(({ name }) => name).join(", ");
      const title = t("portal.channelPostComposer.alerts.uploadPhotoFailed");
      void dialog.alert({ title, message: `${names}\n\n${failureText(error, t)}` });
    },
  });
}

/** A photo that the server rejects doesn't stop the others. A lost connection does. */
async function sendPhotos(channelId: number, photos: PickedFile[], add: (image: PostImage) => void) {
  const missing: PickedFile[] = [];
  let error: unknown;
  for (const photo of photos) {
    const isConnected = error === undefined || statusOf(error) !== undefined;
    const sending = isConnected ? channelService.uploadPostImage(channelId, photo) : undefined;
    const answer = await sending?.catch((failure) => {
      if (isDeclined(failure)) throw failure;
      log.failure("Failed to upload a photo for a post:", failure);
      error = failure;
    });
    if (answer) {
      const image = readImage(answer);
      ownCopies.set(image.url, photo.uri);
      add(image);
    } else missing.push(photo);
  }
  return { missing, error };
}
