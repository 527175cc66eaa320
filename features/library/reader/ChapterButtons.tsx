/*
 * Puts a row with a step back and a step forward below the last verse, as the footer of VerseList.
 * Both take their target from `reader` and are disabled when there is none.
 */
import { useTranslation } from "core/language/useTranslation";
import { Button } from "core/ui/Button";
import { ButtonRow } from "core/ui/ButtonRow";
import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import type { Reader } from "./useReader";

/** Buttons for the previous and next chapter at the end of the text. */
export function ChapterButtons({ reader: { previous, next, openChapter } }: { reader: Reader }) {
  const { t } = useTranslation();
  // The inset is added to the fixed space: with an inset of 34 the padding is 24 + 34 = 58.
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.ways, { paddingBottom: 24 + bottom }]}>
      <ButtonRow>
        <Button
          kind="secondary"
          title={t("reader.prev")}
          disabled={!previous}
          onPress={() => previous && openChapter(previous)}
        />
        <Button title={t("reader.next")} disabled={!next} onPress={() => next && openChapter(next)} />
      </ButtonRow>
    </View>
  );
}

/**
 * At full width 672 − 2 × 16 = 640 remains, the same as for the verse cards.
 */
const styles = StyleSheet.create({
  ways: { paddingTop: 18, paddingHorizontal: 16, width: "100%", maxWidth: 672, alignSelf: "center" },
});
