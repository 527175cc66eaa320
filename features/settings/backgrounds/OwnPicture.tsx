/*
 * Lets the user pick a photo from the library as the background of the portal or of the chats. The
 * photo passes through keepWallpaper first, and what that returns is stored as an image
 * background. Next to the button, a small tile shows the image in use.
 */
import { pickPhoto } from "core/files/pick";
import { useTranslation } from "core/language/useTranslation";
import { useAction } from "core/query/useAction";
import { keepWallpaper } from "core/settings/keepWallpaper";
import { Button } from "core/ui/Button";
import { showFailure } from "core/ui/showFailure";
import { Text } from "core/ui/Text";
import ImageIcon from "lucide-react-native/icons/image";
import { StyleSheet, View } from "react-native";
import { type Place, useBackground } from "./useBackground";
import { WallpaperTile } from "./WallpaperTile";

/** Sets an own photo as background. */
export function OwnPicture({ place, title }: { place: Place; title: string }) {
  const { t } = useTranslation();
  const { value, type, isSlideshowOn, setBackground, switchSlideshow } = useBackground(place);
  const pick = useAction(
    async () => {
      const photo = await pickPhoto("library");
      // Without a photo the background stays as it is. An error in picking, keeping or setting
      // ends in the same message.
      if (photo) await setBackground(await keepWallpaper(photo), "image");
    },
    { onFailure: (error) => showFailure(error, "settings.appScreen.alerts.pickImageFailed") },
  );
  // The tile appears for an image background while no slideshow runs, so a colour never reaches it
  // as a picture. It has no onPress and is therefore only a preview.
  return (
    <View style={styles.part}>
      <Text kind="label">{t("settings.appScreen.background.customBackground")}</Text>
      <View style={styles.row}>
        <Button
          kind="secondary"
          icon={ImageIcon}
          title={title}
          busy={pick.isRunning}
          onPress={() => {
            void pick.run();
            void switchSlideshow(false);
          }}
          style={styles.button}
        />
        {type === "image" && !isSlideshowOn ? <WallpaperTile small isChosen uri={value} /> : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  part: { gap: 8 },
  row: { flexDirection: "row", alignItems: "center", gap: 12 },
  button: { flex: 1 },
});
