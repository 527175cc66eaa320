/*
 * Shows the pictures of a slideshow as tiles that can be set as background or removed, followed by
 * a tile that adds another. Slides and AddTile each call useBackground with the same place, so a
 * new picture reaches the list through the settings and not through props. Removing asks first and
 * refuses to take the last picture. Both actions report their errors in a message of their own.
 */
import { pickPhoto } from "core/files/pick";
import { useTranslation } from "core/language/useTranslation";
import { useAction } from "core/query/useAction";
import { keepWallpaper } from "core/settings/keepWallpaper";
import { dialog } from "core/ui/dialog";
import { OptionGroup } from "core/ui/OptionGroup";
import { showFailure } from "core/ui/showFailure";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import Plus from "lucide-react-native/icons/plus";
import Trash2 from "lucide-react-native/icons/trash-2";
import { StyleSheet, View } from "react-native";
import { type Place, useBackground } from "./useBackground";
import { tileSize, WallpaperTile } from "./WallpaperTile";

/**
 * Indexed by place, so both tables need an entry for each place.
 */
const titles = {
  portal: "settings.appScreen.background.wallpapersInRotation",
  chat: "settings.appScreen.chatBackground.wallpapersInRotation",
} as const;

const removalTexts = {
  portal: {
    title: "settings.appScreen.alerts.removeWallpaperTitle",
    message: "settings.appScreen.alerts.removeWallpaperMessage",
  },
  chat: {
    title: "settings.appScreen.alerts.removeChatWallpaperTitle",
    message: "settings.appScreen.alerts.removeChatWallpaperMessage",
  },
} as const;

/** Pictures of the slideshow. */
export function Slides({ place }: { place: Place }) {
  const { t } = useTranslation();
  // The address of a slide serves as its key, as its mark and as the argument for removal, so the
  // list relies on having each address once.
  const { slides, marked, setBackground, removeSlide } = useBackground(place);
  const remove = useAction(removeSlide, {
    // Decides whether the removal goes ahead. With two slides the user is asked, and the answer is
    // passed on. With one slide there is only an explanation, and the result is false, so a
    // slideshow isn't left without pictures.
    async confirm() {
      if (slides.length > 1)
        return dialog.confirm({
          title: t(removalTexts[place].title),
          message: t(removalTexts[place].message),
          yes: t("common.delete"),
          danger: true,
        });
      await dialog.alert({
        title: t("settings.appScreen.alerts.cannotDeleteWallpaperTitle"),
        message: t("settings.appScreen.alerts.cannotDeleteWallpaperMessage"),
      });
      return false;
    },
    onFailure: (error) => showFailure(error, "settings.appScreen.alerts.removeWallpaperFailed"),
  });
  return (
    <OptionGroup label={t(titles[place], { count: slides.length })} style={styles.tiles}>
      {slides.map((uri, index) => (
        <View key={uri}>
          <WallpaperTile
            uri={uri}
            label={t("app.photo.number", { number: index + 1 })}
            isChosen={uri === marked}
            onPress={() => void setBackground(uri, "image")}
          />
          <Touchable
            label={t("app.photo.remove", { number: index + 1 })}
            onPress={() => remove.run(uri)}
            style={styles.corner}
          >
            <View style={styles.bin}>
              <Trash2 size={14} color="#FFFFFF" />
            </View>
          </Touchable>
        </View>
      ))}
      <AddTile place={place} />
    </OptionGroup>
  );
}

/**
 * Adds a photo from the library to the slideshow. Leaving the picker without a photo changes
 * nothing, and the tile is disabled while an addition is running, so a second press can't start
 * another.
 */
function AddTile({ place }: { place: Place }) {
  const { t } = useTranslation();
  const { colors, inks } = useTheme();
  const { addSlide } = useBackground(place);
  const add = useAction(
    async () => {
      const photo = await pickPhoto("library");
      if (photo) await addSlide(await keepWallpaper(photo));
    },
    { onFailure: (error) => showFailure(error, "settings.appScreen.alerts.addWallpaperFailed") },
  );
  return (
    <Touchable
      label={t("common.add")}
      onPress={add.run}
      disabled={add.isRunning}
      style={[styles.add, { borderColor: colors.accent, backgroundColor: colors.surface }]}
    >
      <Plus size={26} color={inks.accent} />
      <Text kind="caption" tone="accent" lines={1} shrinks>
        {t("common.add")}
      </Text>
    </Touchable>
  );
}

/**
 * The bin lies beside the tile in the tree and above it on the screen, so pressing it doesn't
 * choose the picture. The padding of 5 enlarges its target from 26 to 36. The add tile takes its
 * size from tileSize to line up with the pictures.
 */
const styles = StyleSheet.create({
  tiles: { flexDirection: "row", flexWrap: "wrap", gap: 8 },
  corner: { position: "absolute", top: 0, right: 0, alignItems: "flex-end", padding: 5 },
  bin: {
    width: 26,
    height: 26,
    borderRadius: 13,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: "#DC2626",
  },
  add: {
    ...tileSize,
    borderWidth: 1.5,
    borderStyle: "dashed",
    alignItems: "center",
    justifyContent: "center",
    gap: 4,
  },
});
