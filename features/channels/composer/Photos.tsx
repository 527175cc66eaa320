/*
 * Shows the photos of a post and lets the author add or remove them. Picked files go to the upload
 * action from the parent, and removing one passes a shortened list to onChange. The list itself
 * belongs to the parent.
 */
import { getMediaUrl } from "core/api/media";
import { pickPhotos } from "core/files/pick";
import { useTranslation } from "core/language/useTranslation";
import { type Action, useAction } from "core/query/useAction";
import { dialog } from "core/ui/dialog";
import { Image } from "expo-image";
import ImagePlus from "lucide-react-native/icons/image-plus";
import type { PickedFile } from "platform/files.types";
import { StyleSheet } from "react-native";
import { maxImages, type PostImage } from "../postMedia";
import { MediaCard, MediaRow } from "./MediaRow";
import { ownCopies } from "./usePhotoUpload";

interface Props {
  images: PostImage[];
  /**
   * Owned by the parent, which can thus disable saving while it runs.
   */
  upload: Action<[PickedFile[]]>;
  onChange: (images: PostImage[]) => void;
}

export function Photos({ images, upload, onChange }: Props) {
  const { t } = useTranslation();
  // Places left: with one photo fewer than maxImages it is 1, and the picker is limited to that.
  const room = maxImages - images.length;
  const add = useAction(async () => {
    // With no room left, the author gets a message and the picker stays closed.
    if (room <= 0)
      return dialog.alert({
        title: t("portal.channelPostComposer.alerts.limitTitle"),
        message: t("portal.channelPostComposer.alerts.imagesLimit", { count: maxImages }),
      });
    const photos = await pickPhotos("library", { limit: room });
    // Picking nothing starts no upload. The upload isn't awaited, so this action ends at once and
    // the spinner follows upload.isRunning.
    if (photos.length > 0) void upload.run(photos);
  });
  // A picture is taken from ownCopies if its url has an entry there, and from the media address
  // otherwise. Removing uses toSpliced, which copies the list and leaves the parent's array
  // unchanged.
  return (
    <MediaRow
      title={t("portal.channelPostComposer.form.photos", { current: images.length, max: maxImages })}
      hint={t("portal.channelPostComposer.form.photosHint", { count: maxImages })}
      icon={ImagePlus}
      action={t("common.add")}
      onAction={add.run}
      busy={upload.isRunning}
    >
      {images.map((image, place) => (
        <MediaCard
          key={image.url}
          removeLabel={t("app.photo.remove", { number: place + 1 })}
          onRemove={() => onChange(images.toSpliced(place, 1))}
          style={styles.card}
        >
          <Image
            source={ownCopies.get(image.url) ?? getMediaUrl(image.url)}
            style={StyleSheet.absoluteFill}
            transition={120}
            alt=""
          />
        </MediaCard>
      ))}
    </MediaRow>
  );
}

const styles = StyleSheet.create({ card: { width: 118, height: 152 } });
