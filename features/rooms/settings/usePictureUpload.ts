import { pickPhoto } from "core/files/pick";
import { useTranslation } from "core/language/useTranslation";
import { useAction } from "core/query/useAction";
import { dialog } from "core/ui/dialog";
import { type RoomId, roomService } from "../roomService";
import { tellFailure } from "./tellFailure";
import type { SettingsStore } from "./useSettingsStore";

/** In full size: rooms show it small, but users can open it. */
const size = { maxWidth: Number.POSITIVE_INFINITY, maxHeight: Number.POSITIVE_INFINITY, quality: 0.8 };

/** Lets the owner pick a photo, which becomes the room's picture once it is uploaded. */
export function usePictureUpload(roomId: RoomId, { show }: SettingsStore) {
  const { t } = useTranslation();
  return useAction(
    async () => {
      const photo = await pickPhoto("library", size);
      if (!photo) return;
      const imageUrl = await roomService.uploadImage(roomId, photo);
      if (imageUrl) show({ imageUrl });
      void dialog.alert({ title: t("common.success"), message: t("chat.imageUpdated") });
    },
    { onFailure: tellFailure("chat.uploadError") },
  );
}
