/*
 * Shows the referral rules in a sheet: an introduction, the two rewards, then the fair-play rules.
 * All wording comes from the translations under one key prefix, while the colours come from the
 * theme, so neither is fixed here. The sheet holds no state: its own close action and the footer
 * button call the same onClose, and the parent has to unmount it. The last block is built by hand
 * instead of through the row component, because its icon has no tile and the whole row is tinted.
 */
import { useTranslation } from "core/language/useTranslation";
import { Button } from "core/ui/Button";
import { Sheet } from "core/ui/Sheet";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import type { LucideIcon } from "lucide-react-native";
import Gift from "lucide-react-native/icons/gift";
import Shield from "lucide-react-native/icons/shield";
import TriangleAlert from "lucide-react-native/icons/triangle-alert";
import Users from "lucide-react-native/icons/users";
import Zap from "lucide-react-native/icons/zap";
import { StyleSheet, View } from "react-native";

/** Rewards for both sides of an invitation, and what isn't allowed. Mount it only while it is open. */
export function ReferralRulesModal({ onClose }: { onClose: () => void }) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  return (
    <Sheet
      title={t("referralScreen.rules.title")}
      icon={Users}
      onClose={onClose}
      footer={<Button title={t("referralScreen.rules.cta")} onPress={onClose} />}
    >
      <Text>{t("referralScreen.rules.description")}</Text>
      <Heading title={t("referralScreen.rules.rewards")} />
      <Rule
        icon={Gift}
        color={colors.success}
        title={t("referralScreen.rules.friendReward")}
        hint={t("referralScreen.rules.friendRewardHint")}
      />
      <Rule
        icon={Zap}
        color={colors.warning}
        title={t("referralScreen.rules.yourReward")}
        hint={t("referralScreen.rules.yourRewardHint")}
      />
      <Heading title={t("referralScreen.rules.fairPlay")} />
      <Rule
        icon={Shield}
        color={colors.danger}
        title={t("referralScreen.rules.antiFraud")}
        hint={t("referralScreen.rules.antiFraudHint")}
      />
      <View style={[styles.rule, styles.important]}>
        <TriangleAlert size={22} color={colors.warning} />
        <Words title={t("referralScreen.rules.important")} hint={t("referralScreen.rules.importantBody")} />
      </View>
    </Sheet>
  );
}

/**
 * Separates the groups of rules. The capitals come from the style, so translations can keep their
 * normal spelling.
 */
function Heading({ title }: { title: string }) {
  return (
    <Text kind="label" tone="warning" style={styles.heading}>
      {title}
    </Text>
  );
}

interface RuleProps {
  icon: LucideIcon;
  /**
   * Must be a six-digit hex colour such as "#22C55E", as two more digits are appended to it for
   * the tile.
   */
  color: string;
  title: string;
  hint: string;
}

/**
 * Draws the icon in the full colour on a tile of the same colour: the suffix 26 is a hex alpha, 38
 * of 255, or about 15% opacity. A colour name or an rgb() string would give an invalid background.
 */
function Rule({ icon: Icon, color, title, hint }: RuleProps) {
  return (
    <View style={styles.rule}>
      <View style={[styles.tile, { backgroundColor: `${color}26` }]}>
        <Icon size={22} color={color} />
      </View>
      <Words title={title} hint={hint} />
    </View>
  );
}

/**
 * Shared by the rows and the highlighted block. Its flex of 1 takes the width left by the icon, so
 * long hints wrap inside the row.
 */
function Words({ title, hint }: { title: string; hint: string }) {
  return (
    <View style={styles.words}>
      <Text kind="strong">{title}</Text>
      <Text kind="label" tone="secondary">
        {hint}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  heading: { textTransform: "uppercase", letterSpacing: 0.6, marginTop: 8 },
  rule: { flexDirection: "row", gap: 12 },
  tile: { width: 44, height: 44, borderRadius: 14, alignItems: "center", justifyContent: "center" },
  words: { flex: 1, gap: 2 },
  important: { padding: 14, borderRadius: 16, backgroundColor: "rgba(245, 158, 11, 0.14)", marginTop: 4 },
});
