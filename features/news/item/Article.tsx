/*
 * Lays out a loaded news item from the picture down to the number of views. It returns a fragment
 * and fetches nothing, so loading, scrolling and the page's padding are up to the screen around
 * it. Sections without data are left out, except for the body, which falls back from the content
 * to the summary and then to a fixed text.
 */
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { openAddress } from "core/openAddress";
import { Button } from "core/ui/Button";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import Eye from "lucide-react-native/icons/eye";
import Tv from "lucide-react-native/icons/tv";
import { StyleSheet, View } from "react-native";
import { ImportantBadge } from "../ImportantBadge";
import { NewsPicture } from "../NewsPicture";
import type { NewsItem } from "../newsRecords";
import { cleanText, parseTags } from "../newsTexts";
import { useNewsWords } from "../useNewsWords";

/** The full text of a news item. */
export function Article({ item }: { item: NewsItem }) {
  const { t } = useTranslation();
  const format = useFormat();
  const { colors } = useTheme();
  const { dateOf, categoryOf } = useNewsWords();
  const { title, summary, content, imageUrl, category, isImportant, originalUrl, tags, viewsCount } = item;
  // The separate summary needs content as well, because without content the body shows the summary
  // and it would appear twice. The fixed text is chosen after cleaning, so a body that consists
  // only of a link shows it too. The button appears just for http and https addresses, in upper or
  // lower case; an empty address or another scheme gives none. The translation of the views gets
  // the number both raw and formatted.
  return (
    <>
      <NewsPicture url={imageUrl} signSize={72} style={styles.picture} />
      <View style={styles.row}>
        {isImportant ? <ImportantBadge /> : null}
        <Text kind="label" tone="secondary">
          {dateOf(item)}
        </Text>
        {category ? <Tag title={categoryOf(item)} /> : null}
      </View>
      <Text kind="display">{cleanText(title)}</Text>
      {summary && content ? (
        <Text tone="secondary" style={styles.summary}>
          {cleanText(summary)}
        </Text>
      ) : null}
      <View style={[styles.line, { backgroundColor: colors.border }]} />
      {/^https?:\/\//i.test(originalUrl) ? (
        <Button
          kind="secondary"
          icon={Tv}
          title={t("news.original")}
          onPress={() => void openAddress(originalUrl)}
        />
      ) : null}
      <Text selectable style={styles.content}>
        {cleanText(content || summary) || t("news.noContent")}
      </Text>
      {tags ? (
        <View style={styles.row}>
          {parseTags(tags).map((tag) => (
            <Tag key={tag} title={`#${tag}`} />
          ))}
        </View>
      ) : null}
      <View style={styles.row}>
        <Eye size={16} color={colors.textSecondary} />
        <Text kind="label" tone="secondary">
          {t("news.views", { count: viewsCount, shown: format.number(viewsCount) })}
        </Text>
      </View>
    </>
  );
}

/**
 * Shows the title as given, so the caller adds the "#" for tags and leaves it out for the
 * category.
 */
function Tag({ title }: { title: string }) {
  const { colors } = useTheme();
  return (
    <Text kind="label" style={[styles.tag, { backgroundColor: colors.accentSoft }]}>
      {title}
    </Text>
  );
}

/**
 * `line` sets no width, because children of a column stretch across it by default. `row` wraps, so
 * many tags continue on the next line.
 */
const styles = StyleSheet.create({
  // Cancels the page's padding, so that the picture spans the whole width.
  picture: { height: 240, marginHorizontal: -16, marginTop: -8 },
  row: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: 8 },
  summary: { fontStyle: "italic" },
  line: { height: 1 },
  content: { fontSize: 17, lineHeight: 27 },
  tag: { paddingHorizontal: 12, paddingVertical: 5, borderRadius: 14, overflow: "hidden" },
});
