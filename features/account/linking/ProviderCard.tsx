/*
 * Draws one provider as a card that is a button as a whole. Whether a press links or unlinks
 * depends on the account's current state, as do the status, the action text and their colours.
 * Linking is run by the parent, which passes its progress in, whereas unlinking is run here
 * through useUnlink. While either is under way, the card is disabled and shows the loading text.
 */
import { usePressFeedback } from "core/frame/usePressFeedback";
import { useTranslation } from "core/language/useTranslation";
import type { AuthProvider, LinkedAuthProviders } from "core/session/user";
import { Card } from "core/ui/Card";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import Check from "lucide-react-native/icons/check";
import ChevronRight from "lucide-react-native/icons/chevron-right";
import Link from "lucide-react-native/icons/link-2";
import { StyleSheet, View } from "react-native";
import type { SocialLinkResult } from "../social/answers";
import { useUnlink } from "./useLinkedAccounts";

interface Props {
  provider: AuthProvider;
  /**
   * Must be a hex colour with six digits, because the badge appends two more for its opacity: 2E
   * is 46 of 255, or about 18 percent.
   */
  color: string;
  /** Undefined if the server doesn't know the provider. */
  account?: LinkedAuthProviders["providers"][number];
  /**
   * Covers linking alone; the card knows by itself whether it is unlinking.
   */
  isLinking: boolean;
  onLink: () => Promise<void>;
  /**
   * Receives the server's answer, from which the parent updates the list; the card keeps no linked
   * state of its own.
   */
  onUnlinked: (result: SocialLinkResult) => Promise<void>;
}

/** A provider, with a button that links or unlinks it. */
export function ProviderCard({ provider, color, account, isLinking, onLink, onUnlinked }: Props) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  const giveFeedback = usePressFeedback();
  // Called once per card, so unlinking one provider doesn't make the other cards busy.
  const unlink = useUnlink(provider, onUnlinked);
  // An account that the server doesn't know counts as not linked, so the card offers to link it.
  const isLinked = account?.linked ?? false;
  const isBusy = isLinking || unlink.isRunning;

  const name = t(`settings.linkedAccounts.providers.${provider}`);
  const status = t(`settings.linkedAccounts.status.${isLinked ? "linked" : "notLinked"}`);
  // Being busy takes precedence over the linked state. The text below follows the same rule and
  // uses the danger colour just for an unlink action that can be pressed.
  const action = isBusy
    ? t("common.loading")
    : t(`settings.linkedAccounts.actions.${isLinked ? "unlink" : "link"}`);
  const press = () => {
    giveFeedback();
    // Unlinking asks for confirmation through useUnlink, while linking starts without a question
    // from this card.
    void (isLinked ? unlink.run() : onLink());
  };
  // An empty label from the server is replaced with the provider's hint, like a missing one, so
  // the caption isn't left blank.
  return (
    <Card onPress={press} disabled={isBusy} style={styles.card}>
      <View style={[styles.badge, { backgroundColor: `${color}2E` }]}>
        <Link size={22} color={color} />
      </View>
      <View style={styles.words}>
        <View style={styles.line}>
          <Text kind="heading" isHeading={false}>
            {name}
          </Text>
          <View style={[styles.status, { borderColor: isLinked ? colors.success : colors.border }]}>
            {isLinked ? <Check size={14} color={colors.success} /> : null}
            <Text kind="caption" tone={isLinked ? "success" : "secondary"}>
              {status}
            </Text>
          </View>
        </View>
        <Text kind="caption" tone="secondary">
          {account?.label || t(`settings.linkedAccounts.providerHints.${provider}`)}
        </Text>
        <Text kind="label" tone={isLinked && !isBusy ? "danger" : "accent"}>
          {action}
        </Text>
      </View>
      <ChevronRight size={20} color={colors.textSecondary} />
    </Card>
  );
}

/**
 * The line with name and status may wrap, which moves the status below a long name on narrow
 * screens.
 */
const styles = StyleSheet.create({
  card: { flexDirection: "row", alignItems: "center", gap: 14 },
  badge: { width: 48, height: 48, borderRadius: 16, alignItems: "center", justifyContent: "center" },
  words: { flex: 1, gap: 4 },
  line: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: 8 },
  status: {
    flexDirection: "row",
    alignItems: "center",
    gap: 4,
    borderWidth: 1,
    borderRadius: 12,
    paddingHorizontal: 8,
  },
});
