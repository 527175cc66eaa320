import { useAction } from "core/query/useAction";
import { showFailure } from "core/ui/showFailure";
import type { PickedFile } from "platform/files.types";
import { channelService } from "../channelService";
import { mostImages, type PostImage } from "../postMedia";
import { type ChangeDraft, readImage } from "./postDraft";

export type PhotoUpload = ReturnType<typeof usePhotoUpload>;

/** Photos go out as soon as they are picked, while the author writes on. They come to the post together or not at all. */
export function usePhotoUpload(channelId: number, change: ChangeDraft) {
  return useAction(
    async (photos: PickedFile[]) => {
      const added: PostImage[] = [];
      for (const photo of photos)
        added.push(readImage(await channelService.uploadPostImage(channelId, photo)));
      change(({ images }) => ({ images: [...images, ...added].slice(0, mostImages) }));
    },
    {
      whileOpen: true,
      onFailure: (error) => showFailure(error, "portal.channelPostComposer.alerts.uploadPhotoFailed"),
    },
  );
}
