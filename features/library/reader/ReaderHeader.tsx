/*
 * Draws the top bar of the reader with the title, the way back, and buttons for bookmarks,
 * settings and the language of the text. It keeps no state: the sheets are opened by handing their
 * name to `onOpen`, and the language is switched in `reader`, from where it reaches the verse
 * query in ChapterText.
 */
import { useScreenPlace } from "core/frame/ScreenPlace";
import { useTranslation } from "core/language/useTranslation";
import { Header } from "core/ui/Header";
import { IconButton } from "core/ui/IconButton";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import Bookmark from "lucide-react-native/icons/bookmark";
import Settings from "lucide-react-native/icons/settings";
import { StyleSheet, View } from "react-native";
import type { LibraryRoutes } from "../routes";
import { useAiBack } from "../useAiBack";
import type { OpenSheet } from "./ReaderScreen";
import type { ReaderLook } from "./readerThemes";
import type { Reader } from "./useReader";

interface Props {
  params: LibraryRoutes["Reader"];
  /**
   * May be empty while the book is not known; the header then shows a general translated title.
   */
  title: string;
  look: ReaderLook;
  reader: Reader;
  /**
   * Gets "bookmarks" or "settings" from here; the list of chapters is opened from ChapterBand.
   */
  onOpen: (sheet: OpenSheet) => void;
}

export function ReaderHeader({ params, title, look, reader, onOpen }: Props) {
  const { t } = useTranslation();
  // The negative margin pulls the bar up by `top`, and the equal padding pushes its content down
  // again. With 47, the colour begins 47 higher while the buttons stay in place.
  const { top } = useScreenPlace();
  // The button shows the current language, not the one that a press switches to.
  const { language, toggleLanguage } = reader;
  return (
    <View style={{ backgroundColor: look.bar, marginTop: -top, paddingTop: top }}>
      <Header
        title={title || t("portal.appNavigation.reader")}
        onBack={useAiBack(params)}
        actions={
          <View style={styles.actions}>
            <IconButton
              icon={Bookmark}
              size={21}
              label={t("reader.bookmarks")}
              onPress={() => onOpen("bookmarks")}
            />
            <IconButton
              icon={Settings}
              size={21}
              label={t("reader.settings")}
              onPress={() => onOpen("settings")}
            />
            <Touchable
              label={`${t("reader.language")}: ${language.toUpperCase()}`}
              onPress={toggleLanguage}
              style={styles.language}
            >
              <Text kind="strong" tone="accent">
                {language.toUpperCase()}
              </Text>
            </Touchable>
          </View>
        }
      />
    </View>
  );
}

const styles = StyleSheet.create({
  actions: { flexDirection: "row", alignItems: "center" },
  language: { alignItems: "center", justifyContent: "center", userSelect: "none" },
});
