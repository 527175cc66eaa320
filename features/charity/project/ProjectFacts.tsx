/*
 * Draws the text blocks of a project page: the names, the state of the funding, an example of what
 * a gift achieves, and the description with a link. Each block takes the whole project and picks
 * its own fields, and none holds state or loads anything, so the caller is free to order them.
 * Sums go through the shared formatter, while progress and unit names come from the fundraising
 * helpers.
 */
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { openAddress } from "core/openAddress";
import { LabelledIcon } from "core/ui/LabelledIcon";
import { ProgressBar } from "core/ui/ProgressBar";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import BadgeCheck from "lucide-react-native/icons/badge-check";
import Globe from "lucide-react-native/icons/globe";
import { StyleSheet, View } from "react-native";
import type { CharityProject } from "../charityRecords";
import { nameUnit, progressOf } from "../fundraising";
import { gold, green } from "../SevaScreen";

interface Props {
  project: CharityProject;
}

/**
 * The badge follows organization.isPremium and is labelled with the verified text. A category
 * without a translation is shown as it was delivered, with capitals added by the style: an unknown
 * "river care" reads "River Care". An empty category leaves out the chip.
 */
export function Names({ project: { organization, category, title } }: Props) {
  const { t, find } = useTranslation();
  return (
    <View style={styles.names}>
      <View style={styles.head}>
        <View style={styles.organization}>
          <Text kind="label" style={styles.capitals}>
            {organization.name}
          </Text>
          {organization.isPremium ? (
            <LabelledIcon name={t("charity.project.verified")}>
              <BadgeCheck size={18} color={green} />
            </LabelledIcon>
          ) : null}
        </View>
        {category ? (
          <Text kind="caption" style={styles.category}>
            {find(`charity.categories.${category}`) ?? category}
          </Text>
        ) : null}
      </View>
      <Text kind="display" isTitle selectable>
        {title}
      </Text>
    </View>
  );
}

export function Funding({ project }: Props) {
  const { t } = useTranslation();
  const { amount, number } = useFormat();
  // A fraction, which the bar takes as it is and the text below turns into a whole percentage:
  // 0.426 reads as 43.
  const progress = progressOf(project);
  // The goal is written only if it is above zero, so a project without one shows just the sum
  // raised. The bar carries the number of donations as its label, the same text that stands below
  // it.
  return (
    <View style={styles.funding}>
      <View style={styles.sums}>
        <Text kind="title" style={styles.raised}>
          {amount(project.raisedAmount)}
        </Text>
        {project.goalAmount > 0 ? (
          <Text tone="secondary">{t("charity.project.of", { amount: number(project.goalAmount) })}</Text>
        ) : null}
      </View>
      <ProgressBar
        label={t("charity.project.donations", { count: project.donationsCount })}
        progress={progress}
        color={green}
      />
      <View style={styles.between}>
        <Text kind="label" tone="secondary">
          {t("charity.project.donations", { count: project.donationsCount })}
        </Text>
        <Text kind="label" tone="secondary">
          {t("charity.project.funded", { percent: Math.round(progress * 100) })}
        </Text>
      </View>
    </View>
  );
}

/**
 * Shows the first metric alone, so the order of impactMetrics decides which one appears. An empty
 * list leaves first undefined and the block renders nothing. The unit's name depends on the
 * language, which is why nameUnit gets it.
 */
export function Impact({ project: { impactMetrics } }: Props) {
  const { t, language } = useTranslation();
  const { amount } = useFormat();
  const [first] = impactMetrics;
  if (!first) return null;
  return (
    <View style={styles.impact}>
      <Text style={styles.icon}>{first.icon}</Text>
      <View style={styles.impactTexts}>
        <Text kind="caption" style={styles.gold}>
          {t("charity.project.impact")}
        </Text>
        <Text kind="strong">{nameUnit(first, language)}</Text>
        <Text kind="label" tone="secondary">
          {t("charity.project.unit", { amount: amount(first.unitCost) })}
        </Text>
      </View>
    </View>
  );
}

/**
 * The link appears only if the website starts with http or https, in upper or lower case and after
 * optional spaces. A bare host name, another scheme or an empty value gives no link. A missing
 * value gives none either, because test turns it into the text "undefined". The promise of
 * openAddress is deliberately not awaited, hence the void.
 */
export function About({ project: { description, organization } }: Props) {
  const { t } = useTranslation();
  const { website } = organization;
  return (
    <View style={styles.about}>
      <Text kind="heading">{t("charity.project.about")}</Text>
      <Text tone="secondary" selectable>
        {description}
      </Text>
      {/^\s*https?:\/\//i.test(website) ? (
        <Touchable role="link" onPress={() => void openAddress(website)} style={styles.link}>
          <Globe size={18} color={gold} />
          <Text kind="strong" style={styles.gold}>
            {t("charity.project.website")}
          </Text>
        </Touchable>
      ) : null}
    </View>
  );
}

/**
 * The negative margin pulls the names up by 24 over whatever precedes them, which is the cover on
 * the details page. In the head, the organisation grows and shrinks while the category keeps its
 * size and wraps to a new row if space runs out. The large icon and the raised sum set their own
 * line height along with their font size, so that the taller characters aren't cut off.
 */
const styles = StyleSheet.create({
  names: { gap: 8, marginTop: -24 },
  head: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: 10 },
  organization: { flexGrow: 1, flexShrink: 1, flexDirection: "row", alignItems: "center", gap: 6 },
  capitals: { flexShrink: 1, color: gold, textTransform: "uppercase", letterSpacing: 0.6 },
  category: {
    paddingHorizontal: 10,
    paddingVertical: 4,
    borderRadius: 10,
    overflow: "hidden",
    textTransform: "capitalize",
    backgroundColor: "#2A2A2A",
  },
  funding: { gap: 8 },
  sums: { flexDirection: "row", flexWrap: "wrap", alignItems: "baseline", columnGap: 8 },
  raised: { color: green, fontSize: 24, lineHeight: 31 },
  between: { flexDirection: "row", flexWrap: "wrap", justifyContent: "space-between", columnGap: 12 },
  impact: {
    flexDirection: "row",
    alignItems: "center",
    gap: 14,
    padding: 16,
    borderRadius: 18,
    borderWidth: 1,
    borderColor: "rgba(255, 215, 0, 0.3)",
    backgroundColor: "rgba(255, 215, 0, 0.08)",
  },
  icon: { fontSize: 34, lineHeight: 44 },
  impactTexts: { flex: 1 },
  gold: { color: gold },
  about: { gap: 8 },
  link: { flexDirection: "row", alignItems: "center", alignSelf: "flex-start", gap: 8 },
});
