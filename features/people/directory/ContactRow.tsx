/*
 * Draws a person's row in the directory and decides what a press does. For a friend it opens the
 * chat, and buttons for a call and a message are added; for anyone else it opens the profile. The
 * row doesn't work out friendship itself but takes `isFriend` from its parent.
 */
import type { Contact } from "core/directory/contact";
import { introducePerson } from "core/directory/personQuery";
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { navigateToDirectChat } from "core/people/directChat";
import { resolveUserDisplayName } from "core/people/displayNames";
import { IconButton } from "core/ui/IconButton";
import { useTheme } from "core/ui/useTheme";
import ChevronRight from "lucide-react-native/icons/chevron-right";
import MessageCircle from "lucide-react-native/icons/message-circle";
import Phone from "lucide-react-native/icons/phone";
import { PersonCard } from "./PersonCard";

interface Props {
  contact: Contact;
  isFriend: boolean;
}

/** Friends can be called and written to at once. Other rows open the profile. */
export function ContactRow({ contact, isFriend }: Props) {
  const { t } = useTranslation();
  const { colors, inks } = useTheme();
  // Shared by the row and the chat, so a person without a usable name gets the same substitute in
  // both.
  const fallback = { fallbackLabel: t("contacts.userFallback") };
  const name = resolveUserDisplayName(contact, fallback);
  const openChat = () => navigateToDirectChat(contact, fallback);
  // Started from this side, hence not incoming. The resolved name goes along for the call screen.
  const call = () => open("CallScreen", { targetId: contact.ID, isIncoming: false, callerName: name });
  return (
    <PersonCard
      contact={contact}
      isFriend={isFriend}
      onPress={isFriend ? openChat : () => openProfile(contact)}
    >
      {isFriend ? (
        <>
          <IconButton icon={Phone} label={`${t("calls.call")}: ${name}`} color={inks.accent} onPress={call} />
          <IconButton
            icon={MessageCircle}
            label={`${t("contacts.sendMessage")}: ${name}`}
            color={inks.accent}
            onPress={openChat}
          />
        </>
      ) : null}
      <ChevronRight size={18} color={colors.textSecondary} />
    </PersonCard>
  );
}

/**
 * Hands over the known contact before navigating, so that this has been done by the time the
 * profile opens with nothing but the id. It needs nothing from the row and can be called from
 * elsewhere.
 */
export function openProfile(contact: Contact): void {
  introducePerson(contact);
  open("ContactProfile", { userId: contact.ID });
}
