/*
 * Lets the user pick one of their contacts and sends that contact's card to the peer of the
 * conversation. The search text is part of the query key, so each new search is a read of its own.
 * Pressing a row sends at once, without a confirmation. Success closes the sheet and then shows an
 * alert, while a failure leaves the sheet open for another try.
 */
import type { Contact } from "core/directory/contact";
import { contactService } from "core/directory/contactService";
import { useTranslation } from "core/language/useTranslation";
import { usePlaceNames } from "core/location/placeNames";
import { resolveUserDisplayName } from "core/people/displayNames";
import { keepWhileTyping } from "core/query/keepWhileTyping";
import { useAction } from "core/query/useAction";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { Avatar } from "core/ui/Avatar";
import { dialog } from "core/ui/dialog";
import { PagedList } from "core/ui/PagedList";
import { Row } from "core/ui/Row";
import { SearchField } from "core/ui/SearchField";
import { Sheet } from "core/ui/Sheet";
import { showFailure } from "core/ui/showFailure";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { messageService } from "../../messages/messageService";

interface Props {
  peerId: number;
  onClose: () => void;
}

/** Sends a contact card to the other person. */
export function ShareContactSheet({ peerId, onClose }: Props) {
  const { t } = useTranslation();
  const names = usePlaceNames();
  const [search, setSearch] = useState("");
  // The request takes its search text from position 2 of this key, and keepWhileTyping gets the
  // same key. Keep the order of the parts, or change the index below with it.
  const queryKey = [useUserId(), "contactsToShare", search] as const;
  const contacts = useRead({
    queryKey,
    queryFn: () => contactService.getContactsPage({ tab: "all", limit: 50, q: queryKey[2] }),
    placeholderData: keepWhileTyping(queryKey),
    staleTime: 0,
  });
  // "peerId" receives the card and the pressed contact is its subject. Swapping the two would send
  // the peer's card to the contact. All rows are disabled while this runs, so a second press can't
  // send another card.
  const send = useAction(
    ({ ID }: Contact) => messageService.shareContact({ recipientId: peerId, targetUserId: ID }),
    {
      onSuccess: () => {
        onClose();
        void dialog.alert({ title: t("common.success"), message: t("chat.shareContact.sent") });
      },
      onFailure: (error) => showFailure(error, "chat.shareContact.sendFailed"),
    },
  );
  return (
    <Sheet tall title={t("chat.shareContact.title")} onClose={onClose}>
      <SearchField value={search} onSearch={setSearch} placeholder={t("common.search")} />
      <View style={styles.list}>
        <PagedList
          query={contacts}
          items={contacts.data?.items.filter(({ ID }) => ID !== peerId)}
          emptyText={search ? t("contacts.noResults", { search }) : t("chat.shareContact.empty")}
          failedText={t("chat.shareContact.failed")}
          inset={0}
          gap={0}
          renderItem={(contact) => {
            // The peer was filtered out above, as sending people their own card makes no sense.
            const name = resolveUserDisplayName(contact, { fallbackLabel: t("contacts.userFallback") });
            return (
              <Row
                start={<Avatar name={name} url={contact.avatarUrl} size={40} />}
                title={name}
                detail={names.place(contact) || `ID ${contact.ID}`}
                onPress={() => send.run(contact)}
                disabled={send.isRunning}
              />
            );
          }}
        />
      </View>
    </Sheet>
  );
}

/**
 * Lets the list take the height that the search field leaves.
 */
const styles = StyleSheet.create({ list: { flex: 1 } });
