/*
 * Draws the square tiles of the gallery: a photo with its badge and owner's menu, and the button
 * that adds a photo. A short press is passed to the parent, while a long press by the owner opens
 * a menu from usePhotoOptions, which runs the chosen action and reports progress back to the tile.
 * During that time the picture is faded and a spinner shows over it. The grid is refreshed through
 * invalidated query keys, so the tiles hold no copy of the photo's state.
 */
import { useTranslation } from "core/language/useTranslation";
import { useAction } from "core/query/useAction";
import { useUserId } from "core/session/UserProvider";
import { dialog } from "core/ui/dialog";
import { showFailure } from "core/ui/showFailure";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import { Image } from "expo-image";
import Plus from "lucide-react-native/icons/plus";
import { ActivityIndicator, StyleSheet, View } from "react-native";
import { datingKeys } from "../datingKeys";
import type { MediaPhoto } from "../datingRecords";
import { datingService } from "../datingService";

interface Props {
  photo: MediaPhoto;
  /** Its position in the gallery, starting at 1. */
  number: number;
  /** The owner can delete it, or make it the main photo. */
  isOwn: boolean;
  /**
   * Short press only. The long press is handled inside the tile.
   */
  onPress: () => void;
}

/**
 * The main photo is marked three times: by a border, by a badge, and in the spoken label, since
 * the image itself has an empty alt text. A main photo with number 2 is announced as the name of
 * photo 2, a comma and the badge text.
 */
export function PhotoTile({ photo, number, isOwn, onPress }: Props) {
  const { t } = useTranslation();
  const { colors, onAccent } = useTheme();
  // Runs for every tile, also for visitors, because hooks can't be called conditionally. What
  // keeps visitors out of the menu is that open is attached only when isOwn is true.
  const options = usePhotoOptions(photo.ID);
  const name = t("dating.photo", { number });
  return (
    <Touchable
      label={photo.isProfile ? `${name}, ${t("dating.mainPhotoBadge")}` : name}
      hint={isOwn ? t("dating.longPressOptions") : undefined}
      onPress={onPress}
      // Without a handler, a long press would count as a short one.
      onLongPress={isOwn ? options.open : () => undefined}
      style={[
        styles.tile,
        { backgroundColor: colors.surface },
        photo.isProfile && [styles.main, { borderColor: colors.accent }],
      ]}
    >
      <Image
        source={datingService.getMediaUrl(photo.url)}
        recyclingKey={photo.url}
        // Faces are usually in the upper half.
        contentPosition="top"
        transition={150}
        alt=""
        style={[StyleSheet.absoluteFill, options.isRunning && styles.leaving]}
      />
      {options.isRunning ? <ActivityIndicator color={colors.accent} /> : null}
      {photo.isProfile ? (
        <View style={[styles.badge, { backgroundColor: colors.accent }]}>
          <Text kind="caption" lines={1} style={[styles.badgeText, { color: onAccent }]}>
            {t("dating.mainPhotoBadge")}
          </Text>
        </View>
      ) : null}
    </Touchable>
  );
}

/**
 * Builds the two owner's actions for one photo and the menu that chooses between them. Each tile
 * calls it with its own ID, so progress is tracked per photo.
 */
function usePhotoOptions(photoId: number) {
  const { t } = useTranslation();
  // The broad dating key rather than that of one gallery, because a new main photo or a deletion
  // can matter to other dating data of this user as well.
  const invalidates = [datingKeys.all(useUserId())];
  const setMain = useAction(() => datingService.setProfilePhoto(photoId), {
    invalidates,
    onFailure: (error) => showFailure(error, "dating.setProfileFailed"),
  });
  // Has a confirmation, unlike setMain: another photo can be made the main one later, but a
  // deletion can't be taken back from here.
  const remove = useAction(() => datingService.deletePhoto(photoId), {
    confirm: () =>
      dialog.confirm({
        title: t("common.confirm"),
        message: t("dating.deletePhotoConfirm"),
        yes: t("common.delete"),
        danger: true,
      }),
    invalidates,
    onFailure: (error) => showFailure(error, "dating.deleteFailed"),
  });
  // The choices carry the action objects themselves as values, so the result can be run directly,
  // without mapping a name back to an action. A new option needs just its own useAction and one
  // more entry, plus its isRunning in the returned value.
  const open = async () => {
    const option = await dialog.choose({
      title: t("dating.photoOptionsTitle"),
      message: t("chat.chooseAction"),
      choices: [
        { value: setMain, title: t("dating.setAsProfile") },
        { value: remove, title: t("common.delete"), danger: true },
      ],
    });
    // Dismissing the menu gives no option, and then nothing runs.
    await option?.run();
  };
  // Either action fades the tile, so the user sees that this photo is busy, whichever was chosen.
  return { open, isRunning: setMain.isRunning || remove.isRunning };
}

/** Button that adds a photo. */
export function AddTile({ onPress, busy }: { onPress: () => void; busy: boolean }) {
  // The caller supplies the busy state, because the upload belongs to the screen and several
  // buttons can start it. The spinner takes the place of the plus sign, and the caption stays.
  const { t } = useTranslation();
  const { colors, inks } = useTheme();
  return (
    <Touchable
      label={t("dating.addPhoto")}
      onPress={onPress}
      busy={busy}
      style={[styles.tile, styles.add, { borderColor: colors.textSecondary }]}
    >
      {busy ? <ActivityIndicator color={colors.accent} /> : <Plus size={30} color={inks.accent} />}
      <Text kind="caption" tone="accent" align="center" lines={2}>
        {t("dating.addPhoto")}
      </Text>
    </Touchable>
  );
}

/**
 * Full width with an aspect ratio of 1 makes a tile as high as its grid column is wide. The hidden
 * overflow clips the absolutely placed picture to the rounded corners. Both tiles start from this
 * style, and the main and add styles only put a border, and for add some spacing, on top of it.
 */
const styles = StyleSheet.create({
  tile: {
    width: "100%",
    minWidth: 96,
    aspectRatio: 1,
    borderRadius: 8,
    overflow: "hidden",
    alignItems: "center",
    justifyContent: "center",
  },
  main: { borderWidth: 3 },
  leaving: { opacity: 0.35 },
  badge: {
    position: "absolute",
    top: 4,
    right: 4,
    maxWidth: "90%",
    paddingHorizontal: 7,
    borderRadius: 8,
  },
  badgeText: { fontWeight: "700", fontSize: 11 },
  add: { borderWidth: 1.5, borderStyle: "dashed", gap: 4, padding: 6 },
});
