/*
 * Offers two ways to change a room's picture, each with its own action. Tapping a preset only
 * changes local state until it is saved, while picking a photo uploads it directly. Both reload
 * the room and the list of rooms, and both end in the same confirmation and closing. While one
 * runs, the other and the cancel button are disabled.
 */
import { ApiFailure } from "core/api/failure";
import { pickPhoto } from "core/files/pick";
import { useTranslation } from "core/language/useTranslation";
import { useAction } from "core/query/useAction";
import { useUserId } from "core/session/UserProvider";
import { Button } from "core/ui/Button";
import { ButtonRow } from "core/ui/ButtonRow";
import { dialog } from "core/ui/dialog";
import { Sheet } from "core/ui/Sheet";
import { showFailure } from "core/ui/showFailure";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { roomQuery, roomsQuery } from "../roomQueries";
import { type RoomId, roomService } from "../roomService";
import { PictureTile } from "./PictureTile";
import { RoomPicture } from "./RoomPicture";
import { ROOM_IMAGE_PRESETS } from "./roomImages";
import { namePhoto, roomPhotoSize } from "./roomPhoto";

interface Props {
  roomId: RoomId;
  currentImageUrl: string;
  onClose: () => void;
}

/** Changes a room's picture. A photo is uploaded at once, a preset when it is saved. */
export function EditRoomImageModal({ roomId, currentImageUrl, onClose }: Props) {
  const { t } = useTranslation();
  const { brand } = useTheme();
  const userId = useUserId();
  // An empty value becomes "general", the same default that RoomPicture uses, so the tile matching
  // what is displayed is marked. A value that is no preset's ID marks none.
  const [imageUrl, setImageUrl] = useState(currentImageUrl || "general");

  const invalidates = [roomsQuery(userId).queryKey, roomQuery(userId, roomId).queryKey];
  const finish = () => {
    void dialog.alert({ title: t("common.success"), message: t("chat.imageUpdated") });
    onClose();
  };

  // Sends the current selection even if the user hasn't changed it.
  const save = useAction(() => roomService.updateRoom(roomId, { imageUrl }), {
    invalidates,
    onSuccess: finish,
    onFailure: (error) => showFailure(error, "chat.updateError"),
  });
  // Picking and uploading are one action, so the button stays busy throughout. The photo is
  // returned to tell an upload from a cancelled pick.
  const upload = useAction(
    async () => {
      const photo = await pickPhoto("library", roomPhotoSize);
      if (photo) await roomService.uploadImage(roomId, namePhoto(photo.uri));
      return photo;
    },
    {
      invalidates,
      // Without a photo there is no confirmation, and the sheet stays open for another choice.
      onSuccess: (photo) => photo && finish(),
      // An ApiFailure comes from the upload; other errors are reported as a problem with picking.
      onFailure: (error) =>
        showFailure(error, error instanceof ApiFailure ? "chat.uploadError" : "chat.imagePickError"),
    },
  );
  const isBusy = save.isRunning || upload.isRunning;

  return (
    <Sheet
      title={t("chat.editRoomImage")}
      onClose={onClose}
      footer={
        <ButtonRow>
          <Button kind="secondary" title={t("common.cancel")} disabled={isBusy} onPress={onClose} />
          <Button
            title={t("common.save")}
            busy={save.isRunning}
            disabled={upload.isRunning}
            onPress={save.run}
          />
        </ButtonRow>
      }
    >
      <Text kind="heading">{t("chat.presetImages")}</Text>
      <View style={styles.presets}>
        {ROOM_IMAGE_PRESETS.map(({ id }) => (
          <PictureTile
            key={id}
            title={t(`chat.presets.${id}`)}
            isChosen={id === imageUrl}
            accent={brand.colors.secondary}
            onPress={() => setImageUrl(id)}
            style={styles.preset}
          >
            <RoomPicture imageUrl={id} size={56} />
          </PictureTile>
        ))}
      </View>
      <Text kind="heading">{t("chat.customImage")}</Text>
      <Button
        kind="secondary"
        title={`📤 ${t("chat.uploadImage")}`}
        busy={upload.isRunning}
        disabled={save.isRunning}
        onPress={upload.run}
      />
    </Sheet>
  );
}

/**
 * Four tiles take 88% of the width, leaving 12% for three gaps of 8; a fifth would need 110% and
 * wraps. Growing fills what remains.
 */
const styles = StyleSheet.create({
  // Four in a row.
  presets: { flexDirection: "row", flexWrap: "wrap", gap: 8 },
  preset: { flexGrow: 1, flexBasis: "22%" },
});
