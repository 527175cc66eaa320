/*
 * Draws one goal from its props alone: a row with icon, title and count, then the description, a
 * progress bar and the reward. The optional parts take no space when they are absent, but the bar
 * is there in any case.
 */
import Scroll from "lucide-react-native/icons/scroll";
import { StyleSheet, View } from "react-native";
import { ZEVO_COLORS } from "./kit/colors";
import { ZevoProgressBar } from "./kit/ZevoProgressBar";
import { ZevoText } from "./kit/ZevoText";

interface Props {
  title: string;
  /** Undefined if the server reports no progress for this goal. */
  progress: { current: number; target: number } | undefined;
  /** Description of the goal. */
  detail?: string;
  /**
   * Complete, already translated text, shown as it is.
   */
  reward?: string;
  /**
   * Colors the filled bar only; the icon stays gold.
   */
  accent?: string;
}

/** A daily or weekly goal with the player's progress. */
export function GoalBar({ title, progress, detail, reward, accent = ZEVO_COLORS.lotus }: Props) {
  // A progress of 3 with a target of 5 shows "3/5" and fills the bar to 0.6. Without progress the
  // count is left out and the bar stays at 0.
  return (
    <View style={styles.goal}>
      <View style={styles.head}>
        <Scroll size={18} color={ZEVO_COLORS.gold} style={styles.icon} />
        <ZevoText kind="label" style={styles.title}>
          {title}
        </ZevoText>
        {progress ? <ZevoText kind="label">{[progress.current, progress.target].join("/")}</ZevoText> : null}
      </View>
      {detail ? (
        <ZevoText kind="caption" quiet>
          {detail}
        </ZevoText>
      ) : null}
      <ZevoProgressBar
        label={title}
        progress={progress ? progress.current / progress.target : 0}
        accent={accent}
      />
      {reward ? (
        <ZevoText kind="caption" style={styles.reward}>
          {reward}
        </ZevoText>
      ) : null}
    </View>
  );
}

/**
 * The title takes all the free width, which pushes the count to the end of the row and lets a long
 * title wrap.
 */
const styles = StyleSheet.create({
  goal: { gap: 6 },
  head: { flexDirection: "row", gap: 10 },
  icon: { marginTop: 1 },
  title: { flex: 1 },
  reward: { fontWeight: "700" },
});
