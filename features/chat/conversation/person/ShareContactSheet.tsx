import type { Contact } from "core/directory/contact";
import { contactService } from "core/directory/contactService";
import { useTranslation } from "core/language/useTranslation";
import { resolveUserDisplayName } from "core/people/displayNames";
import { useAction } from "core/query/useAction";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { Avatar } from "core/ui/Avatar";
import { dialog } from "core/ui/dialog";
import { PagedList } from "core/ui/PagedList";
import { Row } from "core/ui/Row";
import { Sheet } from "core/ui/Sheet";
import { messageService } from "../../messages/messageService";

interface Props {
  peerId: number;
  onClose: () => void;
}

/** Sends somebody's card to the person of this conversation. */
export function ShareContactSheet({ peerId, onClose }: Props) {
  const { t } = useTranslation();
  const contacts = useRead({
    queryKey: [useUserId(), "contactsToShare"],
    queryFn: contactService.getContacts,
    staleTime: 0,
  });
  const tell = (title: string, message: string) => void dialog.alert({ title, message });
  const send = useAction(
    ({ ID }: Contact) => messageService.shareContact({ recipientId: peerId, targetUserId: ID }),
    {
      onSuccess: () => {
        onClose();
        tell(t("common.success"), t("chat.shareContact.sent"));
      },
      onFailure: () => tell(t("common.error"), t("chat.shareContact.sendFailed")),
    },
  );
  return (
    <Sheet tall title={t("chat.shareContact.title")} onClose={onClose}>
      <PagedList
        query={contacts}
        items={contacts.data?.filter(({ ID }) => ID !== peerId).slice(0, 50)}
        emptyText={t("chat.shareContact.empty")}
        failedText={t("chat.shareContact.failed")}
        inset={0}
        gap={0}
        renderItem={(contact) => {
          const name = resolveUserDisplayName(contact, { fallbackLabel: t("contacts.userFallback") });
          const place = [contact.city, contact.country].filter(Boolean).join(", ");
          return (
            <Row
              start={<Avatar name={name} url={contact.avatarUrl} size={40} />}
              title={name}
              detail={place || `ID ${contact.ID}`}
              onPress={() => send.run(contact)}
              disabled={send.isRunning}
            />
          );
        }}
      />
    </Sheet>
  );
}
