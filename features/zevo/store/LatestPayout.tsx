/*
 * Shows a single reward as a card with a heading, a badge, the reward's title and a line
 * describing it. The parent picks the reward, and without one the card is left out.
 */
import { useTranslation } from "core/language/useTranslation";
import Sparkles from "lucide-react-native/icons/sparkles";
import { StyleSheet, View } from "react-native";
import { IconLine } from "../kit/IconLine";
import { ZevoCard } from "../kit/ZevoCard";
import { ZevoPill } from "../kit/ZevoPill";
import { ZevoText } from "../kit/ZevoText";
import type { ZevoRecentReward } from "../records/bootstrap";
import { useReward } from "../useReward";

export function LatestPayout({ reward }: { reward: ZevoRecentReward | undefined }) {
  const { t } = useTranslation();
  // Returns a function that turns the reward into the values for the translated line.
  const describe = useReward();
  // Has to stay below the hooks, which React needs to run in the same order at each render.
  if (!reward) return null;
  return (
    <ZevoCard tone="night">
      <View style={styles.head}>
        <View style={styles.title}>
          <IconLine icon={Sparkles} title={t("portal.zevo.store.recentRewardTitle")} />
        </View>
        <ZevoPill tone="gold" label={t("portal.zevo.store.recentRewardBadge")} />
      </View>
      <ZevoText>{reward.title}</ZevoText>
      <ZevoText quiet>{t("portal.zevo.store.recentRewardLine", describe(reward))}</ZevoText>
    </ZevoCard>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: "row", alignItems: "flex-start", gap: 10 },
  title: { flex: 1 },
});
