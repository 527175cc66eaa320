import { useTranslation } from "core/language/useTranslation";
import HeartHandshake from "lucide-react-native/icons/heart-handshake";
import Sparkles from "lucide-react-native/icons/sparkles";
import { GoalBar } from "../GoalBar";
import { IconLine } from "../kit/IconLine";
import { ProblemCard } from "../kit/ProblemCard";
import { ZevoCard } from "../kit/ZevoCard";
import { ZevoScreenLayout } from "../kit/ZevoScreenLayout";
import { ZevoSectionTitle } from "../kit/ZevoSectionTitle";
import { useBootstrap } from "../useBootstrap";
import { useReward } from "../useReward";
import { useZevoDate } from "../useZevoDate";
import { RankCard } from "./RankCard";
import { Records } from "./Records";

const shown = 4;

export default function ZevoProfileScreen() {
  const { t, find } = useTranslation();
  const { bootstrap, isLoading, problem, refetch } = useBootstrap();
  const describeReward = useReward();
  const formatDate = useZevoDate();
  const describe = (state: string, when: string) =>
    `${find(`portal.zevo.states.${state}`) ?? t("portal.zevo.states.owned")} · ${formatDate(when)}`;
  const { dailyQuestProgress = [], weeklyQuestProgress = [], recentRewards = [] } = bootstrap ?? {};
  const { ownedItems = [], purchaseHistory = [], giftHistory = [] } = bootstrap ?? {};
  return (
    <ZevoScreenLayout
      badge={t("portal.zevo.badge")}
      title={t("portal.zevo.profile.title")}
      subtitle={t("portal.zevo.profile.subtitle")}
    >
      <RankCard profile={bootstrap?.profile} isLoading={isLoading} />
      <ZevoSectionTitle
        title={t("portal.zevo.profile.mentorTitle")}
        subtitle={t("portal.zevo.profile.mentorSubtitle")}
      />
      <ZevoCard>
        <IconLine icon={HeartHandshake} title={t("portal.zevo.profile.guildTitle")}>
          {t("portal.zevo.profile.guruBody")}
        </IconLine>
      </ZevoCard>
      <ZevoSectionTitle
        title={t("portal.zevo.profile.questsTitle")}
        subtitle={t("portal.zevo.profile.questsSubtitle")}
      />
      <ZevoCard tone="night" style={{ gap: 18 }}>
        {[...dailyQuestProgress, ...weeklyQuestProgress].map((goal) => (
          <GoalBar
            key={goal.code}
            title={goal.title}
            progress={goal}
            detail={t(
              goal.isDaily ? "portal.zevo.home.dailySubtitle" : "portal.zevo.results.progressSubtitle",
            )}
          />
        ))}
      </ZevoCard>
      <Records
        title={t("portal.zevo.results.recentRewardTitle")}
        subtitle={t("portal.zevo.results.progressSubtitle")}
        empty={t("portal.zevo.profile.rewardsEmpty")}
        records={recentRewards.slice(0, shown).map((reward) => {
          const { amount, currency } = describeReward(reward);
          return { name: reward.title, line: `${amount} ${currency}` };
        })}
      />
      <Records
        title={t("portal.zevo.profile.inventoryTitle")}
        subtitle={t("portal.zevo.profile.inventorySubtitle")}
        empty={t("portal.zevo.profile.inventoryEmpty")}
        records={ownedItems.map(({ name, state, expiresAt, ownedAt }) => ({
          name,
          line: describe(state, expiresAt || ownedAt),
        }))}
      />
      <Records
        tone="night"
        title={t("portal.zevo.profile.purchasesTitle")}
        subtitle={t("portal.zevo.profile.purchasesSubtitle")}
        empty={t("portal.zevo.profile.purchasesEmpty")}
        records={purchaseHistory
          .slice(0, shown)
          .map(({ itemName, state, expiresAt, fulfilledAt, purchasedAt }) => ({
            name: itemName,
            line: describe(state, expiresAt || fulfilledAt || purchasedAt),
          }))}
      />
      <Records
        title={t("portal.zevo.profile.giftsTitle")}
        subtitle={t("portal.zevo.profile.giftsSubtitle")}
        empty={t("portal.zevo.profile.giftsEmpty")}
        records={giftHistory.slice(0, shown).map(({ itemName, status, deliveredAt, sentAt }) => ({
          name: itemName,
          line: describe(status, deliveredAt || sentAt),
        }))}
      />
      <ZevoCard tone="gold">
        <IconLine icon={Sparkles} title={t("portal.zevo.profile.guildTitle")}>
          {t("portal.zevo.profile.guildBody")}
        </IconLine>
      </ZevoCard>
      <ProblemCard problem={problem} onRetry={refetch} />
    </ZevoScreenLayout>
  );
}
