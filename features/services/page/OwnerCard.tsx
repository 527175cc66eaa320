/*
 * Presents the person who offers a service. Pressing the avatar or the names opens their profile,
 * while the separate round button starts a chat, unless the service is the user's own. The card
 * expects at least one of the owner's two names to be filled in, which the page checks before it
 * renders the card.
 */
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { navigateToDirectChatByUserId } from "core/people/directChat";
import { useUserId } from "core/session/UserProvider";
import { Avatar, getInitials } from "core/ui/Avatar";
import { dialog } from "core/ui/dialog";
import { IconButton } from "core/ui/IconButton";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import MessageCircle from "lucide-react-native/icons/message-circle";
import { StyleSheet, View } from "react-native";
import type { BookableService } from "../serviceRecords";

/** The provider, with links to their profile and a chat. */
export function OwnerCard({ service: { owner } }: { service: BookableService }) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  const userId = useUserId();
  // The card prefers karmicName, whereas the chat below prefers spiritualName. Each falls back to
  // the other if its first choice is empty.
  const name = owner.karmicName || owner.spiritualName;
  // Nobody can chat with themselves, so owners who press the button on their own service get an
  // explanation instead.
  const openChat = () => {
    if (owner.id === userId)
      void dialog.alert({
        title: t("portal.serviceDetail.alerts.infoTitle"),
        message: t("portal.serviceDetail.alerts.ownService"),
      });
    else navigateToDirectChatByUserId(owner.id, { name: owner.spiritualName || owner.karmicName });
  };
  return (
    <View style={[styles.card, { backgroundColor: colors.surfaceElevated, borderColor: colors.border }]}>
      <Touchable onPress={() => open("ContactProfile", { userId: owner.id })} style={styles.person}>
        <Avatar
          name={name}
          url={owner.avatarUrl}
          initials={getInitials(name.split(" ", 1).join())}
          size={48}
        />
        <View style={styles.names}>
          <View style={styles.line}>
            <Text kind="strong" lines={1} style={styles.name}>
              {name}
            </Text>
            <Text
              kind="caption"
              tone="accent"
              lines={1}
              style={[styles.badge, { backgroundColor: colors.accentSoft }]}
            >
              {t("portal.serviceDetail.owner.expert")}
            </Text>
          </View>
          <Text kind="caption" tone="secondary" lines={1}>
            {owner.spiritualName || t("portal.serviceDetail.owner.verifiedMaster")}
          </Text>
        </View>
      </Touchable>
      <IconButton
        icon={MessageCircle}
        label={t("contacts.sendMessage")}
        color={colors.accent}
        filled
        onPress={openChat}
      />
    </View>
  );
}

/**
 * The name may shrink but the badge may not, so a long name is cut before the badge is. If both
 * don't fit on one line, the badge wraps below the name.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: "row",
    alignItems: "center",
    gap: 10,
    padding: 12,
    borderRadius: 18,
    borderWidth: StyleSheet.hairlineWidth,
  },
  person: { flex: 1, flexDirection: "row", alignItems: "center", gap: 12 },
  names: { flex: 1, gap: 2 },
  line: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", columnGap: 6 },
  name: { flexShrink: 1 },
  badge: {
    flexShrink: 0,
    paddingHorizontal: 8,
    borderRadius: 9,
    overflow: "hidden",
    fontSize: 11,
    fontWeight: "700",
  },
});
