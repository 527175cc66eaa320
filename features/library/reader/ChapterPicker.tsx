/*
 * Shows the chapters as a two-column grid in a sheet and opens the one that is pressed. The list,
 * the current position and the action all come from `reader`, so a choice here takes the same path
 * as one in ChapterBand. The grid opens at the current chapter, with a position below 0 raised to
 * 0. Its keys join canto and chapter, because a chapter number can occur in several cantos: 1.1
 * and 2.1.
 */
import { FlashList } from "core/frame/FlashList";
import { useTranslation } from "core/language/useTranslation";
import { Sheet } from "core/ui/Sheet";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import { StyleSheet, View } from "react-native";
import { nameChapter } from "../scripture";
import type { Reader } from "./useReader";

/** List of all chapters with their titles. */
export function ChapterPicker({ reader, onClose }: { reader: Reader; onClose: () => void }) {
  const { t } = useTranslation();
  const { colors, onAccent } = useTheme();
  const { chapters, position, openChapter } = reader;
  return (
    <Sheet title={t("reader.choose_chapter")} tall height="85%" onClose={onClose}>
      <FlashList
        data={chapters.data}
        numColumns={2}
        extraData={[position, colors]}
        initialScrollIndex={Math.max(0, position)}
        keyExtractor={({ canto, chapter }) => `${canto}.${chapter}`}
        renderItem={({ item, index }) => {
          // `position` is an index into the same array, so it is compared with the row's index and
          // not with the chapter number.
          const isCurrent = index === position;
          // False for the other chapters, which React Native skips in a style array, so their
          // texts keep their own tones.
          const ink = isCurrent && { color: onAccent };
          const ground = isCurrent ? colors.accent : colors.surface;
          return (
            <View style={styles.cell}>
              <Touchable
                selected={isCurrent}
                onPress={() => {
                  onClose();
                  openChapter(item);
                }}
                style={[styles.chapter, { backgroundColor: ground, borderColor: colors.border }]}
              >
                <Text kind="heading" isHeading={false} style={ink}>
                  {nameChapter(item)}
                </Text>
                {item.chapter_title ? (
                  <Text kind="caption" tone="secondary" lines={2} style={ink}>
                    {item.chapter_title}
                  </Text>
                ) : null}
              </Touchable>
            </View>
          );
        }}
      />
    </Sheet>
  );
}

const styles = StyleSheet.create({
  cell: { flex: 1, padding: 5 },
  chapter: { flex: 1, minHeight: 88, borderRadius: 16, borderWidth: 1, padding: 12, gap: 2 },
});
