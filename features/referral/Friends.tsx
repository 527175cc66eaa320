/*
 * Shows the result of the user's invitations in two cards, one with totals and one with a row for
 * each friend. The totals come ready from the stats, while the number in the second heading is the
 * length of the list. Each card is left out when it has nothing to show, so a user without stats
 * and friends sees neither.
 */
import { useTranslation } from "core/language/useTranslation";
import { withoutLineBreaks } from "core/language/withoutLineBreaks";
import { Avatar } from "core/ui/Avatar";
import { Card } from "core/ui/Card";
import { Row } from "core/ui/Row";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import CircleCheck from "lucide-react-native/icons/circle-check";
import Clock from "lucide-react-native/icons/clock";
import { StyleSheet, View } from "react-native";
import type { ReferralEntry, ReferralStats } from "./referralService";

/**
 * The two are independent: stats may be missing while there are referrals, and the list may be
 * empty while there are stats.
 */
interface Props {
  stats?: ReferralStats;
  referrals: ReferralEntry[];
}

/** People who joined with the user's invitation, and the earnings. */
export function Friends({ stats, referrals }: Props) {
  const { t } = useTranslation();
  return (
    <>
      {stats ? (
        <Card>
          <Text kind="heading">{t("referralScreen.mySangha")}</Text>
          <View style={styles.sums}>
            <Sum title={t("referralScreen.invited")} value={stats.totalInvited} />
            <Sum title={t("referralScreen.active")} value={stats.activeInvited} />
            <Sum title={t("referralScreen.earned")} value={stats.totalEarned} isMoney />
          </View>
        </Card>
      ) : null}
      {referrals.length > 0 ? (
        <Card>
          <Text kind="heading">{t("referralScreen.friendsCount", { count: referrals.length })}</Text>
          {referrals.map((referral) => (
            <Friend key={referral.id} referral={referral} />
          ))}
        </Card>
      ) : null}
    </>
  );
}

/**
 * One column of the totals. The flag for money changes only the colour of the figure; the value is
 * printed as it is, without a currency or rounding.
 */
function Sum({ title, value, isMoney }: { title: string; value: number; isMoney?: boolean }) {
  return (
    <View style={styles.sum}>
      <Text kind="strong" tone={isMoney ? "warning" : "primary"} style={styles.figures}>
        {value}
      </Text>
      <Text kind="caption" tone="secondary" lines={1}>
        {title}
      </Text>
    </View>
  );
}

/**
 * A row with the friend's avatar, name, joining date and status. The ground of the avatar, the
 * icon, the tone and the text at the end all follow from the one test for "active", so they cannot
 * contradict each other.
 */
function Friend({ referral: { name, joinedAt, status } }: { referral: ReferralEntry }) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  // Any other status counts as pending.
  const isActive = status === "active";
  // Spreading the string splits it by code points, so an emoji made of a surrogate pair is not cut
  // in half. " anna" gives "A", and a blank name gives "?".
  const initial = [...name.trim()][0]?.toUpperCase() ?? "?";
  const Icon = isActive ? CircleCheck : Clock;
  return (
    <Row
      start={<Avatar name={name} initials={initial} size={42} ground={isActive ? "#2E9E68" : "#4B5563"} />}
      title={name}
      detail={t("referralScreen.joinedLabel", { date: withoutLineBreaks(joinedAt) })}
      end={
        <View style={styles.badge}>
          <Icon size={16} color={isActive ? colors.success : colors.textSecondary} />
          <Text kind="label" tone={isActive ? "success" : "secondary"}>
            {isActive ? "+100" : t("referralScreen.pending")}
          </Text>
        </View>
      }
    />
  );
}

/**
 * The columns share the width equally through flex, whatever the length of their figures.
 */
const styles = StyleSheet.create({
  sums: { flexDirection: "row", gap: 8 },
  sum: { flex: 1, alignItems: "center" },
  figures: { fontSize: 24, lineHeight: 30 },
  badge: { flexDirection: "row", alignItems: "center", gap: 5 },
});
