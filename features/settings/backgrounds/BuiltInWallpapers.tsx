/*
 * Shows the wallpaper presets as tiles and sets the pressed one as the background of the chats.
 * The tile whose address equals the marked one of useBackground is shown as chosen.
 */
import { useTranslation } from "core/language/useTranslation";
import { WALLPAPER_PRESETS } from "core/settings/wallpapers";
import { OptionGroup } from "core/ui/OptionGroup";
import { StyleSheet } from "react-native";
import { useBackground } from "./useBackground";
import { WallpaperTile } from "./WallpaperTile";

/** The portal's wallpapers, for the chats. */
export function BuiltInWallpapers() {
  const { t } = useTranslation();
  const { marked, setBackground, switchSlideshow } = useBackground("chat");
  // Also the start of each tile's spoken label, which adds a number counted from 1.
  const title = t("settings.appScreen.chatBackground.builtInWallpapers");
  return (
    <OptionGroup label={title} hint={t("settings.appScreen.chatBackground.builtInHint")} style={styles.tiles}>
      {WALLPAPER_PRESETS.map(({ id, uri }, index) => (
        <WallpaperTile
          key={id}
          uri={uri}
          label={`${title}, ${index + 1}`}
          isChosen={uri === marked}
          onPress={() => {
            // The address is what gets stored, not the id. The slideshow is turned off along with
            // it, as the user has now settled on a single picture.
            void setBackground(uri, "image");
            void switchSlideshow(false);
          }}
        />
      ))}
    </OptionGroup>
  );
}

const styles = StyleSheet.create({ tiles: { flexDirection: "row", flexWrap: "wrap", gap: 8 } });
