/*
 * Lists the first sources of an answer as cards, grouped under headings that depend on their
 * domain. AnswerSources picks the sources, derives the headings and draws one block for each
 * distinct heading. A press on a SourceCard hands its source to handleSourcePress, which decides
 * what opens.
 */
import { useTranslation } from "core/language/useTranslation";
import { useAction } from "core/query/useAction";
import type { RagSource } from "core/talk/DisplayMessage";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import ExternalLink from "lucide-react-native/icons/external-link";
import FileText from "lucide-react-native/icons/file-text";
import { StyleSheet, View } from "react-native";
import type { MediaColors } from "../../media/MediaColors";
import { handleSourcePress } from "./openSource";

interface Props {
  sources: RagSource[];
  colors: MediaColors;
}

/** The three best sources of an answer, below its text. Texts by members have a heading that says so. */
export function AnswerSources({ sources, colors }: Props) {
  const { t, find } = useTranslation();
  // Nothing here sorts, so the sources must arrive with the best first.
  const best = sources.slice(0, 3);
  // Domains without a heading of their own share the general one and so end up in one block.
  const headingOf = ({ domain }: RagSource) => find(`chat.foundIn.${domain}`) ?? t("chat.sourcesTitle");
  // A Set keeps the order of first appearance: headings A, B, A give block A with sources 1 and 3,
  // then block B with source 2. Being distinct, the headings can serve as keys. An untitled source
  // is numbered by its place in best, so the second card of block A is still number 3. Without
  // sources, nothing is drawn.
  return [...new Set(best.map(headingOf))].map((heading) => (
    <View key={heading} style={[styles.sources, { borderColor: colors.borderColor }]}>
      <Text kind="caption" style={[styles.title, { color: colors.subText }]}>
        {heading}
      </Text>
      {best
        .filter((source) => headingOf(source) === heading)
        .map((source) => (
          <SourceCard
            key={source.id}
            source={source}
            title={source.title || `${t("chat.sourceTitle")} ${best.indexOf(source) + 1}`}
            colors={colors}
          />
        ))}
    </View>
  ));
}

interface CardProps {
  source: RagSource;
  /**
   * Includes the numbered fallback, so show this and not source.title, which may be empty.
   */
  title: string;
  colors: MediaColors;
}

function SourceCard({ source, title, colors }: CardProps) {
  // Each card has its own action, so a press marks only that card as busy.
  const show = useAction(handleSourcePress);
  // Goes by the card's own link. The details loaded after a press can still bring one, so a card
  // with the text icon may also offer to open a page.
  const Icon = source.sourceUrl ? ExternalLink : FileText;
  return (
    <Touchable
      onPress={() => show.run(source)}
      busy={show.isRunning}
      style={[styles.card, { borderColor: colors.borderColor }]}
    >
      <View style={styles.top}>
        <Text kind="label" lines={1} style={[styles.name, { color: colors.text }]}>
          {title}
        </Text>
        <Icon size={15} color={colors.subText} />
      </View>
      {source.snippet ? (
        <Text kind="caption" lines={2} style={{ color: colors.subText }}>
          {source.snippet}
        </Text>
      ) : null}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  sources: { marginTop: 10, paddingTop: 10, borderTopWidth: StyleSheet.hairlineWidth, gap: 6 },
  title: { fontSize: 11, letterSpacing: 0.8, textTransform: "uppercase" },
  card: { borderWidth: 1, borderRadius: 12, paddingHorizontal: 10, paddingVertical: 7, gap: 2 },
  top: { flexDirection: "row", alignItems: "center", gap: 8 },
  name: { flex: 1 },
});
