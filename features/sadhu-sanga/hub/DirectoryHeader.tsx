/*
 * Puts a heading and a count above the list of preachers, followed by a card when
 * `useTraditionHint` asks for it. `isSearching` switches both texts together: "searchResults" goes
 * with "found", and "title" with "all".
 */
import { useTranslation } from "core/language/useTranslation";
import { Card } from "core/ui/Card";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import { StyleSheet, View } from "react-native";
import { useTraditionHint } from "../useTraditionHint";

interface Props {
  isSearching: boolean;
  /**
   * Has to fit `isSearching`: the number of hits during a search, otherwise the number of all
   * preachers. It is filled into the translated text.
   */
  count: number;
}

export function DirectoryHeader({ isSearching, count }: Props) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  const isHinted = useTraditionHint();
  return (
    <>
      <View style={styles.head}>
        <Text kind="heading" style={styles.title}>
          {t(`portal.sadhuSangaHub.preachers.${isSearching ? "searchResults" : "title"}`)}
        </Text>
        <Text kind="label" tone="secondary">
          {t(`portal.sadhuSangaHub.preachers.${isSearching ? "found" : "all"}`, { count })}
        </Text>
      </View>
      {isHinted ? (
        <Card style={{ backgroundColor: colors.accentSoft, borderColor: colors.accent }}>
          <Text kind="strong">{t("portal.sadhuSangaHub.mathHint.title")}</Text>
          <Text kind="label">{t("portal.sadhuSangaHub.mathHint.subtitle")}</Text>
        </Card>
      ) : null}
    </>
  );
}

/**
 * The title takes the remaining width and so pushes the count to the right edge.
 */
const styles = StyleSheet.create({
  head: { flexDirection: "row", alignItems: "baseline", gap: 10 },
  title: { flex: 1 },
});
