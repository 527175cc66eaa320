/*
 * Sums up the player's profile in a card: title and rank, four figures, the progress to the next
 * rank and both balances. All of it comes from the bootstrap data, and numbers that can grow large
 * are formatted for the user's language.
 */
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import Crown from "lucide-react-native/icons/crown";
import { StyleSheet, View } from "react-native";
import { ZEVO_COLORS } from "../kit/colors";
import { IconLine } from "../kit/IconLine";
import { ZevoCard } from "../kit/ZevoCard";
import { ZevoFigures } from "../kit/ZevoFigures";
import { ZevoPill } from "../kit/ZevoPill";
import { ZevoProgressBar } from "../kit/ZevoProgressBar";
import { ZevoText } from "../kit/ZevoText";
import type { ZevoBootstrap } from "../records/bootstrap";

/** The player's rank, progress and balances. */
export function Standing({ bootstrap }: { bootstrap: ZevoBootstrap }) {
  const { t } = useTranslation();
  const { number } = useFormat();
  const { profile, activeStreak, bonusBalance, realBalance } = bootstrap;
  // Loaded data can still lack a profile, and everything below reads from it. The hooks come
  // before this return so that their order stays the same when a profile arrives.
  if (!profile)
    return (
      <ZevoCard tone="gold">
        <ZevoText>{t("common.error")}</ZevoText>
      </ZevoCard>
    );
  const rank = t(`portal.zevo.ranks.${profile.rank}`);
  // Matches are shown as wins and losses: 12 won and 5 lost give "12/5", not a total of 17.
  const figures = [
    { label: t("portal.zevo.figures.level"), value: profile.level },
    { label: t("portal.zevo.figures.experience"), value: number(profile.experience) },
    { label: t("portal.zevo.figures.matches"), value: [profile.winCount, profile.loseCount].join("/") },
    { label: t("portal.zevo.home.streakLabel"), value: activeStreak },
  ];
  // The player's own title takes the heading and moves the rank into a pill. If the title is
  // missing or empty, the rank itself is the heading and the pill is left out, so it doesn't
  // appear twice.
  return (
    <ZevoCard tone="gold">
      <View style={styles.head}>
        <View style={styles.title}>
          <IconLine icon={Crown} title={profile.title || rank} />
        </View>
        {profile.title ? <ZevoPill tone="night" label={rank} /> : null}
      </View>
      <ZevoText kind="caption" quiet>
        {t("portal.zevo.home.rankSummary")}
      </ZevoText>
      <ZevoFigures tone="light" figures={figures} />
      <ZevoText kind="caption" quiet>
        {t("portal.zevo.home.rankProgress")}
      </ZevoText>
      <ZevoProgressBar
        label={t("portal.zevo.home.rankProgress")}
        progress={profile.nextRankProgress}
        accent={ZEVO_COLORS.parchment}
      />
      <View style={styles.row}>
        <ZevoPill label={`${t("portal.zevo.economy.bonus")}: ${number(bonusBalance)}`} />
        <ZevoPill label={t("portal.zevo.economy.realBalance", { amount: number(realBalance) })} />
      </View>
    </ZevoCard>
  );
}

/**
 * `title` takes the width that the rank pill leaves, and `row` lets the balances wrap when they
 * don't fit side by side.
 */
const styles = StyleSheet.create({
  head: { flexDirection: "row", alignItems: "flex-start", gap: 10 },
  title: { flex: 1 },
  row: { flexDirection: "row", flexWrap: "wrap", gap: 10 },
});
