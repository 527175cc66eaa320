import { useTranslation } from "core/language/useTranslation";
import { goBackOr, open } from "core/navigation/open";
import { resolveUserDisplayName } from "core/people/displayNames";
import { settingChanges } from "core/settings/changes";
import { Loading, ReadState } from "core/ui/states";
import { StyleSheet, View } from "react-native";
import type { ChatRoutes } from "../routes";
import { useChat } from "../state/ChatProvider";
import { useOpenPerson } from "../state/useOpenPerson";
import { useReading } from "../state/useReading";
import { ChatInput } from "./composer/ChatInput";
import { NobodyThere } from "./composer/NobodyThere";
import { ChatHeader } from "./header/ChatHeader";
import { FirstWords } from "./list/FirstWords";
import { Happening } from "./list/Happening";
import { MessageList } from "./list/MessageList";
import { MenuVeil } from "./look/MenuVeil";
import { usePersonMenu } from "./person/usePersonMenu";
import { useSystemBack } from "./useSystemBack";

/** With a person or with the assistant, whichever is open. */
export function Conversation({ userId, name }: NonNullable<ChatRoutes["Chat"]>) {
  const { t } = useTranslation();
  const { recipientId, recipientUser, handleMenuOption } = useChat();
  const isOpen = useOpenPerson(userId, name);
  const person = isOpen ? recipientUser : { ID: userId, spiritualName: name?.trim() };
  const personId = person?.ID;
  const hasLeft = isOpen && recipientUser?.isDeleted;
  const personName = resolveUserDisplayName(person, { fallbackLabel: t("contacts.userFallback") });
  const menu = usePersonMenu(personId ?? 0, personName);
  useReading(isOpen ? (recipientId ?? undefined) : undefined);
  useSystemBack();

  const call = () => open("CallScreen", { targetId: personId, isIncoming: false, callerName: personName });
  return (
    <>
      <View style={styles.fill}>
        <ChatHeader
          person={person ?? undefined}
          onBackPress={() => (person ? goBackOr("ChatInbox") : open("Portal"))}
          onSettingsPress={() => settingChanges.setIsMenuOpen(true)}
          onCallPress={personId && !hasLeft ? call : undefined}
        />
        {isOpen ? <Messages /> : <Loading />}
        <MenuVeil />
      </View>
      {hasLeft ? (
        <NobodyThere />
      ) : isOpen ? (
        <ChatInput onMenuOption={person ? menu.choose : handleMenuOption} />
      ) : null}
      {menu.sheet}
    </>
  );
}

/** What has been said, or why nothing is shown. */
function Messages() {
  const { messages, recipientId, recipientUser, firstReading } = useChat();
  const [first] = messages;
  // Another conversation begins at its own end.
  if (first) return <MessageList key={recipientId ?? first.id} />;
  if (firstReading) return <ReadState query={firstReading} />;
  return (
    <View style={styles.empty}>
      {recipientUser && !recipientUser.isDeleted ? <FirstWords person={recipientUser} /> : null}
      <Happening />
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 }, empty: { flex: 1, justifyContent: "flex-end" } });
