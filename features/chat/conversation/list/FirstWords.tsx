/*
 * Shows a card with the person's avatar, name and an invitation to write, in the middle of an
 * empty conversation. It borrows the colours of the other person's bubbles, so it fits whatever
 * chat background is chosen.
 */
import type { Contact } from "core/directory/contact";
import { useTranslation } from "core/language/useTranslation";
import { resolveUserDisplayName } from "core/people/displayNames";
import { Avatar } from "core/ui/Avatar";
import { Text } from "core/ui/Text";
import { StyleSheet, View } from "react-native";
import { useChatLook } from "../look/chatLook";
import { getInitial } from "../person/initial";

/** Placeholder for a conversation without messages. */
export function FirstWords({ person }: { person: Contact }) {
  const { t } = useTranslation();
  const { ground, borderColor, text, subText } = useChatLook().other;
  // The translated fallback is there for a person without a usable name.
  const name = resolveUserDisplayName(person, { fallbackLabel: t("contacts.userFallback") });
  return (
    <View style={styles.place}>
      <View style={[styles.card, { backgroundColor: ground, borderColor }]}>
        <Avatar name={name} url={person.avatarUrl} initials={getInitial(person)} size={84} />
        <Text kind="heading" isHeading={false} align="center" lines={2} style={{ color: text }}>
          {name}
        </Text>
        <Text align="center" style={{ color: subText }}>
          {t("chat.firstWords")}
        </Text>
      </View>
    </View>
  );
}

/**
 * The card grows with its text between 220 and 320. In a place 390 wide, the padding leaves 390 −
 * 48 = 342, so a long name stops at 320 and wraps to a second line.
 */
const styles = StyleSheet.create({
  // An open keyboard may leave too little room for all of it.
  place: { flex: 1, alignItems: "center", justifyContent: "center", padding: 24, overflow: "hidden" },
  card: {
    maxWidth: 320,
    minWidth: 220,
    alignItems: "center",
    gap: 10,
    paddingHorizontal: 24,
    paddingVertical: 22,
    borderRadius: 28,
    borderWidth: 1,
  },
});
