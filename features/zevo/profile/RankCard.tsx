/*
 * Draws a gold card with the player's title or rank, four figures and the progress towards the
 * next rank. The profile comes in as a prop and is only displayed: `mapProfile` has already
 * cleaned its values and turned the experience into a progress from 0 to 1.
 */
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import Crown from "lucide-react-native/icons/crown";
import { StyleSheet, View } from "react-native";
import { ZEVO_COLORS } from "../kit/colors";
import { IconLine } from "../kit/IconLine";
import { ZevoCard } from "../kit/ZevoCard";
import { ZevoPill } from "../kit/ZevoPill";
import { ZevoProgressBar } from "../kit/ZevoProgressBar";
import { ZevoText } from "../kit/ZevoText";
import type { ZevoProfile } from "../records/bootstrap";

export function RankCard({ profile }: { profile: ZevoProfile | null }) {
  const { t } = useTranslation();
  const { number } = useFormat();
  // The profile is null if the server's response had none. The error text then takes the place of
  // the whole content, so the code below can read the profile freely.
  if (!profile)
    return (
      <ZevoCard tone="gold">
        <ZevoText>{t("common.error")}</ZevoText>
      </ZevoCard>
    );
  // Each pair is joined by a space into the label of one pill. The label of the pair is also its
  // React key, so the translations must differ from each other.
  const figures = [
    [t("portal.zevo.figures.level"), profile.level],
    [t("portal.zevo.figures.experience"), number(profile.experience)],
    [t("portal.zevo.figures.wins"), profile.winCount],
    [t("portal.zevo.figures.losses"), profile.loseCount],
  ];
  return (
    <ZevoCard tone="gold">
      <IconLine icon={Crown} title={profile.title || t(`portal.zevo.ranks.${profile.rank}`)}>
        {t("portal.zevo.profile.rankStory")}
      </IconLine>
      <View style={styles.figures}>
        {figures.map((figure) => (
          <ZevoPill key={figure[0]} label={figure.join(" ")} />
        ))}
      </View>
      <ZevoText kind="caption" quiet>
        {t("portal.zevo.results.rankProgress")}
      </ZevoText>
      <ZevoProgressBar
        label={t("portal.zevo.results.rankProgress")}
        progress={profile.nextRankProgress}
        accent={ZEVO_COLORS.parchment}
      />
    </ZevoCard>
  );
}

const styles = StyleSheet.create({ figures: { flexDirection: "row", flexWrap: "wrap", gap: 8 } });
