import { useTranslation } from "core/language/useTranslation";
import Sparkles from "lucide-react-native/icons/sparkles";
import { StyleSheet, View } from "react-native";
import { ZEVO_COLORS } from "../kit/colors";
import { IconLine } from "../kit/IconLine";
import { ZevoCard } from "../kit/ZevoCard";
import { ZevoProgressBar } from "../kit/ZevoProgressBar";
import { ZevoSectionTitle } from "../kit/ZevoSectionTitle";
import { ZevoText } from "../kit/ZevoText";
import { withSign } from "../match/matchFigures";
import type { ZevoBootstrap } from "../records/bootstrap";

/** What the next match brings nearer, and what the last one has brought. */
export function Goals({ bootstrap }: { bootstrap: ZevoBootstrap | undefined }) {
  const { t, find } = useTranslation();
  const { dailyQuestProgress = [], weeklyQuestProgress = [], recentRewards = [] } = bootstrap ?? {};
  const goals = [...dailyQuestProgress.slice(0, 2), ...weeklyQuestProgress.slice(0, 1)];
  const [reward] = recentRewards;
  return (
    <>
      <ZevoSectionTitle
        title={t("portal.zevo.queue.progressTitle")}
        subtitle={t("portal.zevo.queue.progressSubtitle")}
      />
      <ZevoCard>
        {goals.length === 0 && <ZevoText quiet>{t("portal.zevo.queue.progressEmpty")}</ZevoText>}
        {goals.map(({ code, title, current, target }) => (
          <View key={code} style={styles.goal}>
            <View style={styles.head}>
              <ZevoText kind="label" style={styles.title}>
                {title}
              </ZevoText>
              <ZevoText kind="label">{[current, target].join("/")}</ZevoText>
            </View>
            <ZevoProgressBar progress={current / target} accent={ZEVO_COLORS.lotus} />
          </View>
        ))}
        {reward ? (
          <IconLine icon={Sparkles}>
            {t("portal.zevo.queue.latestRewardLine", {
              reward: reward.title,
              amount: withSign(reward.amount),
              currency: find(`portal.zevo.economy.${reward.currency}`) ?? reward.currency,
            })}
          </IconLine>
        ) : null}
      </ZevoCard>
    </>
  );
}

const styles = StyleSheet.create({
  goal: { gap: 6 },
  head: { flexDirection: "row", gap: 12 },
  title: { flex: 1 },
});
