import { failureText, isDeclined, statusOf } from "core/api/failure";
import { useTranslation } from "core/language/useTranslation";
import { log } from "core/log";
import { useAction } from "core/query/useAction";
import { dialog } from "core/ui/dialog";
import type { PickedFile } from "platform/files.types";
import { channelService } from "../channelService";
import { mostImages, type PostImage } from "../postMedia";
import { type ChangeDraft, readImage } from "./postDraft";

export type PhotoUpload = ReturnType<typeof usePhotoUpload>;

/** Where the device has a photo, under the address that it got: over a poor line nobody loads again what has just gone out. */
export const ownCopies = new Map<string, string>();

/** Photos go out as soon as they are picked, while the author writes on, and each comes to the post when it has arrived. */
export function usePhotoUpload(channelId: number, change: ChangeDraft) {
  const { t } = useTranslation();
  const add = (image: PostImage) =>
    change(({ images }) => ({ images: [...images, image].slice(0, mostImages) }));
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

/** One that the server refuses holds up no other. Once the line is gone, none of the rest would arrive. */
async function sendPhotos(channelId: number, photos: PickedFile[], add: (image: PostImage) => void) {
  const missing: PickedFile[] = [];
  let error: unknown;
  for (const photo of photos) {
    const hasLine = error === undefined || statusOf(error) !== undefined;
    const sending = hasLine ? channelService.uploadPostImage(channelId, photo) : undefined;
    const answer = await sending?.catch((failure) => {
      if (isDeclined(failure)) throw failure;
      log.failure("A photo for a post didn't arrive:", failure);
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
