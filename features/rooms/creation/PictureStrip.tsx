/*
 * Offers the pictures for a new room side by side: first a tile for the user's own photo, then one
 * for each preset. The choice is held by the parent, and one value covers both kinds, so choosing
 * one replaces the other.
 */
import { pickPhoto } from "core/files/pick";
import { useTranslation } from "core/language/useTranslation";
import { useAction } from "core/query/useAction";
import { SideBySide } from "core/ui/SideBySide";
import { useTheme } from "core/ui/useTheme";
import Camera from "lucide-react-native/icons/camera";
import { StyleSheet } from "react-native";
import { PictureTile } from "../pictures/PictureTile";
import { RoomPicture } from "../pictures/RoomPicture";
import { ROOM_IMAGE_PRESETS } from "../pictures/roomImages";
import { roomPhotoSize } from "../pictures/roomPhoto";
import type { RoomDraft } from "./roomDraft";

interface Props {
  picture: RoomDraft["picture"];
  onChange: (picture: RoomDraft["picture"]) => void;
}

/** Choice between an own photo and the presets. */
export function PictureStrip({ picture, onChange }: Props) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  // A string is the id of a preset, an object is a photo. With a photo no preset id can equal the
  // picture, so only the upload tile is marked.
  const photo = typeof picture === "string" ? undefined : picture;
  const pick = useAction(
    async () => {
      const picked = await pickPhoto("library", roomPhotoSize);
      // Without a picked photo the former choice stays.
      if (picked) onChange(picked);
    },
    // The presets still work.
    { onFailure: () => {} },
  );
  return (
    <SideBySide gap={8} inset={20}>
      <PictureTile
        title={t("chat.upload")}
        isChosen={photo !== undefined}
        onPress={pick.run}
        photo={photo?.uri}
        style={styles.tile}
      >
        <Camera size={26} color={colors.accent} />
      </PictureTile>
      {ROOM_IMAGE_PRESETS.map(({ id }) => (
        <PictureTile
          key={id}
          title={t(`chat.presets.${id}`)}
          isChosen={id === picture}
          onPress={() => onChange(id)}
          style={styles.tile}
        >
          <RoomPicture imageUrl={id} size={56} />
        </PictureTile>
      ))}
    </SideBySide>
  );
}

/**
 * The same width for the upload tile and the presets, whose pictures are 56 wide.
 */
const styles = StyleSheet.create({
  tile: { width: 84 },
});
