/*
 * Puts together the header, messages and composer of one conversation. The route's user decides
 * the mode: with a person, the person's menu, calls and reading apply; without one, the same
 * layout serves the assistant and the menu goes to `chat.handleMenuOption`. Whether the composer's
 * menu is open is kept here, since the backdrop, the composer and the system's back action all
 * need it.
 */
import { useTranslation } from "core/language/useTranslation";
import { goBackOr, open } from "core/navigation/open";
import { resolveUserDisplayName } from "core/people/displayNames";
import { settingChanges } from "core/settings/changes";
import { ReadState } from "core/ui/states";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import type { ChatRoutes } from "../routes";
import { type Chat, useChat } from "../state/useChat";
import { usePerson } from "../state/usePerson";
import { useReading } from "../state/useReading";
import { AccountDeletedNote } from "./composer/AccountDeletedNote";
import { ChatInput } from "./composer/ChatInput";
import { ChatHeader } from "./header/ChatHeader";
import { MessageList } from "./list/MessageList";
import { MenuBackdrop } from "./look/MenuBackdrop";
import { usePersonMenu } from "./person/usePersonMenu";
import { useSystemBack } from "./useSystemBack";

/** Conversation with the person in the route, or with the assistant. */
export function Conversation({ userId, name }: NonNullable<ChatRoutes["Chat"]>) {
  const { t } = useTranslation();
  // The backdrop is drawn over the header and messages but not over the composer, so the menu's
  // button stays reachable.
  const [isChoosing, setChoosing] = useState(false);
  const person = usePerson(userId, name);
  const chat = useChat(person);
  const personId = person?.ID;
  // Someone who has deleted their account can't be called or written to: the call button gets no
  // handler and a note replaces the composer.
  const hasLeft = person?.isDeleted;
  const personName = resolveUserDisplayName(person, { fallbackLabel: t("contacts.userFallback") });
  // Hooks must run on every render, so the assistant passes 0 here; its `choose` is used just when
  // there is a person.
  const menu = usePersonMenu(personId ?? 0, personName);
  useReading(personId);
  useSystemBack(isChoosing, () => setChoosing(false));

  // Passed to the header when there is a person id and the account still exists, so `targetId` is
  // set whenever this runs.
  const call = () => open("CallScreen", { targetId: personId, isIncoming: false, callerName: personName });
  return (
    <>
      <View style={styles.fill}>
        <ChatHeader
          person={person}
          onBackPress={() => (person ? goBackOr("ChatInbox") : open("Portal"))}
          onSettingsPress={() => settingChanges.setIsMenuOpen(true)}
          onCallPress={personId && !hasLeft ? call : undefined}
        />
        <Messages chat={chat} />
        {isChoosing ? <MenuBackdrop onPress={() => setChoosing(false)} /> : null}
      </View>
      {hasLeft ? (
        <AccountDeletedNote />
      ) : (
        <ChatInput
          chat={chat}
          isMenuOpen={isChoosing}
          onMenuToggle={setChoosing}
          onMenuOption={person ? menu.choose : chat.handleMenuOption}
        />
      )}
      {menu.sheet}
    </>
  );
}

/** The messages, or the state of their first loading. */
function Messages({ chat }: { chat: Chat }) {
  const { messages, person, firstReading } = chat;
  const [first] = messages;
  // Messages that are already there are shown even during the first reading; the loading state
  // appears when there are none.
  if (!first && firstReading) return <ReadState query={firstReading} />;
  // Another conversation with the assistant gets a new list, which starts at its end.
  return <MessageList key={person?.ID ?? first?.id} chat={chat} />;
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
