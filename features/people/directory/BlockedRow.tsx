/*
 * Shows a blocked person with a button that lifts the block. The row doesn't remove itself: after
 * a success the contact data is renewed, and the row goes once the list it was drawn from no
 * longer holds the contact. No confirmation is asked for, and a failure shows no message from
 * here.
 */
import { useQueryClient } from "@tanstack/react-query";
import type { Contact } from "core/directory/contact";
import { renewContacts } from "core/directory/contactCaches";
import { contactService } from "core/directory/contactService";
import { useTranslation } from "core/language/useTranslation";
import { resolveUserDisplayName } from "core/people/displayNames";
import { useAction } from "core/query/useAction";
import { useUserId } from "core/session/UserProvider";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import { StyleSheet } from "react-native";
import { PersonCard } from "./PersonCard";

export function BlockedRow({ contact }: { contact: Contact }) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  const userId = useUserId();
  // Used for the button's label, so that someone who hears the rows read out can tell the
  // equal-looking buttons apart.
  const name = resolveUserDisplayName(contact, { fallbackLabel: t("contacts.userFallback") });
  const cache = useQueryClient();
  const unblock = useAction(() => contactService.unblockUser(userId ?? 0, contact.ID), {
    invalidates: [[userId]],
    // Renews the contact caches through the shared query client, in addition to the queries named
    // under `invalidates`.
    onSuccess: () => renewContacts(cache),
    onFailure: () => {}, // the row stays
  });
  return (
    <PersonCard contact={contact}>
      <Touchable
        label={`${t("contacts.unblock")}: ${name}`}
        onPress={unblock.run}
        busy={unblock.isRunning}
        style={[styles.button, { backgroundColor: colors.accentSoft }]}
      >
        <Text kind="label" tone="accent">
          {t("contacts.unblock")}
        </Text>
      </Touchable>
    </PersonCard>
  );
}

const styles = StyleSheet.create({
  button: {
    marginLeft: 8,
    paddingHorizontal: 10,
    borderRadius: 14,
    alignItems: "center",
    justifyContent: "center",
  },
});
