/*
 * Shows title, amount and currency of one reward in a card, with the wording of the amount left to
 * `useReward`.
 */
import Flame from "lucide-react-native/icons/flame";
import { ZEVO_COLORS } from "./kit/colors";
import { IconLine } from "./kit/IconLine";
import { ZevoCard } from "./kit/ZevoCard";
import { ZevoText } from "./kit/ZevoText";
import type { ZevoBootstrap } from "./records/bootstrap";
import { useReward } from "./useReward";

/** The latest reward, if there is one. */
export function RewardCard({ title, bootstrap }: { title: string; bootstrap: ZevoBootstrap }) {
  // Must stay above the early return, as React needs the same hooks in each render.
  const describe = useReward();
  // Only the first entry is read, so the list must start with the newest.
  const reward = bootstrap.recentRewards[0];
  if (!reward) return null;
  const { amount, currency } = describe(reward);
  return (
    <ZevoCard>
      <IconLine icon={Flame} color={ZEVO_COLORS.lotus} title={title}>
        {reward.title}
      </IconLine>
      <ZevoText kind="strong" style={{ fontSize: 20, lineHeight: 26 }}>
        {[amount, currency].join(" ")}
      </ZevoText>
    </ZevoCard>
  );
}
