/*
 * Shows the player's profile: rank, a mentor text, the progress of daily and weekly quests,
 * belongings and a text about the guild. The screen loads nothing itself. `WithBootstrap` hands
 * the loaded bootstrap to the function inside it, which passes parts of it to the cards, while the
 * layout with its title stands outside and doesn't depend on the data.
 */
import { useTranslation } from "core/language/useTranslation";
import HeartHandshake from "lucide-react-native/icons/heart-handshake";
import Sparkles from "lucide-react-native/icons/sparkles";
import { GoalBar } from "../GoalBar";
import { IconLine } from "../kit/IconLine";
import { ZevoCard } from "../kit/ZevoCard";
import { ZevoScreenLayout } from "../kit/ZevoScreenLayout";
import { ZevoSectionTitle } from "../kit/ZevoSectionTitle";
import { WithBootstrap } from "../WithBootstrap";
import { Belongings } from "./Belongings";
import { RankCard } from "./RankCard";

export default function ZevoProfileScreen() {
  const { t } = useTranslation();
  // The function inside `WithBootstrap` can use the bootstrap without a check for undefined, but
  // its profile may still be null, which `RankCard` handles. Daily goals come before weekly ones
  // in a single list keyed by code, so a code must not occur in both lists. The subtitle of each
  // goal follows its own `isDaily` flag, not the list from which it came.
  return (
    <ZevoScreenLayout
      badge={t("portal.zevo.badge")}
      title={t("portal.zevo.profile.title")}
      subtitle={t("portal.zevo.profile.subtitle")}
    >
      <WithBootstrap>
        {(bootstrap) => (
          <>
            <RankCard profile={bootstrap.profile} />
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
              {[...bootstrap.dailyQuestProgress, ...bootstrap.weeklyQuestProgress].map((goal) => (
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
            <Belongings bootstrap={bootstrap} />
            <ZevoCard tone="gold">
              <IconLine icon={Sparkles} title={t("portal.zevo.profile.guildTitle")}>
                {t("portal.zevo.profile.guildBody")}
              </IconLine>
            </ZevoCard>
          </>
        )}
      </WithBootstrap>
    </ZevoScreenLayout>
  );
}
