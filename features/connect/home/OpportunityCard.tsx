/*
 * Shows one opportunity in the feed with its match score, kind, place, description and the reasons
 * for the match. The card has two areas: the text block, which opens the details page, and a row
 * of links below it. That row repeats the way to the details page and, if the opportunity has a
 * source, adds a link that goes to openSource.
 */
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { Card } from "core/ui/Card";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import ArrowRight from "lucide-react-native/icons/arrow-right";
import { StyleSheet, View } from "react-native";
import type { ConnectOpportunity } from "../connectRecords";
import { describeKind } from "../labels";
import { openSource } from "../openSource";
import { PlaceLine } from "../PlaceLine";
import { CategorySign } from "./CategorySign";

export function OpportunityCard({ opportunity }: { opportunity: ConnectOpportunity }) {
  const { t, find } = useTranslation();
  const { colors, inks } = useTheme();
  const { id, title, score, category, locationLabel, description, why, sourceLink } = opportunity;
  // Shared by the text block and the "open" link, so both lead to the same page.
  const openPage = () => open("ConnectOpportunityDetails", { opportunityId: id });
  // The links are siblings of the text block, not children, so pressing the source link doesn't
  // also count as a press on the block. The score is printed as it comes: 87 becomes "87%", with
  // no scaling or rounding. The label of the "open" link includes the title, which tells the links
  // of different cards apart.
  return (
    <Card style={styles.card}>
      <Touchable onPress={openPage} style={styles.words}>
        <View style={styles.top}>
          <CategorySign category={category} />
          <Text kind="heading" isHeading={false} lines={3} style={styles.fill}>
            {title}
          </Text>
          <View style={[styles.score, { backgroundColor: colors.accentSoft }]}>
            <Text kind="label" tone="accent">{`${score}%`}</Text>
          </View>
        </View>
        <Text kind="caption" tone="secondary">
          {describeKind(opportunity, find)}
        </Text>
        <PlaceLine place={locationLabel} />
        <Text lines={3}>{description}</Text>
        {why.length > 0 ? (
          <Text kind="label" tone="secondary" style={styles.why}>
            {why.join(" • ")}
          </Text>
        ) : null}
      </Touchable>
      <View style={[styles.links, { borderColor: colors.border }]}>
        <Touchable
          label={`${t("portal.connect.actions.open")}: ${title}`}
          onPress={openPage}
          style={styles.link}
        >
          <Text kind="strong" tone="accent">
            {t("portal.connect.actions.open")}
          </Text>
        </Touchable>
        {sourceLink ? (
          <Touchable onPress={() => openSource(sourceLink)} style={[styles.link, styles.source]}>
            <Text kind="label" tone="accent" lines={2} align="right" style={styles.label}>
              {sourceLink.label}
            </Text>
            <ArrowRight size={16} color={inks.accent} />
          </Touchable>
        ) : null}
      </View>
    </Card>
  );
}

/**
 * The card gives up its own padding so that the pressable text block reaches the edges; words adds
 * 16 back inside. The links use a margin instead, which keeps their top border inset. A long
 * source label can shrink and wrap without pushing the "open" link out of the row.
 */
const styles = StyleSheet.create({
  card: { padding: 0, gap: 0 },
  words: { gap: 8, padding: 16, paddingBottom: 12 },
  top: { flexDirection: "row", alignItems: "flex-start", gap: 10 },
  fill: { flex: 1, minWidth: 0 },
  score: { paddingHorizontal: 10, paddingVertical: 3, borderRadius: 12 },
  why: { fontStyle: "italic" },
  links: {
    flexDirection: "row",
    justifyContent: "space-between",
    gap: 12,
    marginHorizontal: 16,
    borderTopWidth: StyleSheet.hairlineWidth,
  },
  link: { minHeight: 48, flexDirection: "row", alignItems: "center", gap: 6 },
  source: { flexShrink: 1 },
  label: { flexShrink: 1 },
});
