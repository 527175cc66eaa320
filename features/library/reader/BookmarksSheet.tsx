/*
 * Lists the user's bookmarks in one book, and opens or deletes them. The stored list is the only
 * state: deleting changes it, and the rows follow from it on the next rendering. Opening closes
 * the sheet first and then hands the position to the parent.
 */
import { useTranslation } from "core/language/useTranslation";
import { useStoredValue } from "core/query/useStoredValue";
import { useUserId } from "core/session/UserProvider";
import { IconButton } from "core/ui/IconButton";
import { Row } from "core/ui/Row";
import { Sheet } from "core/ui/Sheet";
import { Empty } from "core/ui/states";
import { useTheme } from "core/ui/useTheme";
import Bookmark from "lucide-react-native/icons/bookmark";
import Trash from "lucide-react-native/icons/trash-2";
import { StyleSheet, View } from "react-native";
import { nameChapter } from "../scripture";
import { bookmarks, readBookmark } from "./bookmarks";
import type { ReadingTarget } from "./places";

interface Props {
  bookCode: string;
  onOpen: (verse: ReadingTarget) => void;
  onClose: () => void;
}

/** Bookmarks of this book. */
export function BookmarksSheet({ bookCode, onOpen, onClose }: Props) {
  const { t } = useTranslation();
  const { inks } = useTheme();
  const [entries, changeEntries] = useStoredValue(bookmarks(useUserId()));
  // Drops entries for which `readBookmark` returns nothing. The result stays undefined until the
  // list is loaded, so the message about missing bookmarks doesn't flash up before that.
  const marks = entries?.flatMap((entry) => readBookmark(bookCode, entry) ?? []);
  return (
    <Sheet title={t("reader.bookmarks")} onClose={onClose}>
      {marks?.length === 0 ? <Empty icon={Bookmark} title={t("reader.no_bookmarks")} /> : null}
      {marks?.map(({ entry, canto, chapter, verse }) => {
        const title = `${t("reader.chapter")} ${nameChapter({ canto, chapter })}, ${t("reader.text")} ${verse}`;
        // The stored entry serves as the key and identifies the bookmark to delete. The deletion
        // filters the whole stored list and not `marks`, or entries that aren't shown here would
        // be lost.
        return (
          <View key={entry} style={styles.line}>
            <View style={styles.fill}>
              <Row
                icon={Bookmark}
                title={title}
                end={<View />}
                onPress={() => {
                  onClose();
                  onOpen({ canto, chapter, verse });
                }}
              />
            </View>
            <IconButton
              icon={Trash}
              color={inks.danger}
              label={`${t("common.delete")}: ${title}`}
              onPress={() => void changeEntries((all) => all.filter((other) => other !== entry))}
            />
          </View>
        );
      })}
    </Sheet>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: "row", alignItems: "center" },
  fill: { flex: 1 },
});
