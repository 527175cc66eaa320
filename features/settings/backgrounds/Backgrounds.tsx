/*
 * Lays out the settings for backgrounds and message bubbles as one long column. OwnPicture,
 * ColorChoice, SlideshowChoice and Slides appear twice, and their place prop decides whether they
 * work on the portal or on the chats. Nothing is passed between the parts: each reads and changes
 * the settings itself, so they can be moved without rewiring.
 */
import { useTranslation } from "core/language/useTranslation";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import { StyleSheet, View } from "react-native";
import { BubbleStyles } from "./BubbleStyles";
import { BuiltInWallpapers } from "./BuiltInWallpapers";
import { ClassicOffer } from "./ClassicOffer";
import { ColorChoice } from "./ColorChoice";
import { OwnPicture } from "./OwnPicture";
import { Slides } from "./Slides";
import { SlideshowChoice } from "./SlideshowChoice";

/** Backgrounds of the portal and of the chats, and the shape of messages. */
export function Backgrounds() {
  // Titles that differ between the two places are handed in as props here. Slides and ColorChoice
  // look up their own.
  const { t } = useTranslation();
  return (
    <>
      <ClassicOffer />
      <OwnPicture place="portal" title={t("settings.appScreen.background.selectFromGallery")} />
      <BuiltInWallpapers />
      <ColorChoice place="portal" />
      <Divider />
      <SlideshowChoice
        place="portal"
        title={t("settings.appScreen.background.slideshowTitle")}
        intervalTitle={t("settings.appScreen.background.intervalLabel")}
      />
      <Slides place="portal" />
      <Divider />
      <View>
        <Text kind="heading">{t("settings.appScreen.chatAppearance.title")}</Text>
        <Text kind="caption" tone="secondary">
          {t("settings.appScreen.chatAppearance.subtitle")}
        </Text>
      </View>
      <BubbleStyles />
      <Divider />
      <OwnPicture place="chat" title={t("settings.appScreen.chatBackground.selectForChat")} />
      <ColorChoice place="chat" />
      <Divider />
      <SlideshowChoice
        place="chat"
        title={t("settings.appScreen.chatBackground.slideshowTitle")}
        intervalTitle={t("settings.appScreen.chatBackground.intervalLabel")}
      />
      <Slides place="chat" />
    </>
  );
}

/**
 * A component rather than a plain style, since the colour of the line comes from the theme and
 * needs a hook.
 */
function Divider() {
  const { colors } = useTheme();
  return <View style={[styles.divider, { backgroundColor: colors.border }]} />;
}

const styles = StyleSheet.create({ divider: { height: 1 } });
