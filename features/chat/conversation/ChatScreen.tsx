import { FlashList } from "core/frame/FlashList";
import { useTranslation } from "core/language/useTranslation";
import { resolveUserDisplayName } from "core/people/displayNames";
import { useSettings } from "core/settings/SettingsProvider";
import { Button } from "core/ui/Button";
import { Field } from "core/ui/Field";
import { Screen } from "core/ui/Screen";
import { Loading } from "core/ui/states";
import { Text } from "core/ui/Text";
import { StyleSheet, View } from "react-native";
import { AnswerSources } from "../assistant/sources/AnswerSources";
import type { ChatRoutes } from "../routes";
import { useChat } from "../state/ChatProvider";
import { useOpenPerson } from "../state/useOpenPerson";
import { useReading } from "../state/useReading";

export default function ChatScreen({ userId, name }: NonNullable<ChatRoutes["Chat"]>) {
  const { t } = useTranslation();
  const { theme } = useSettings();
  const chat = useChat();
  const isOpen = useOpenPerson(userId, name);
  useReading(userId);
  const title = isOpen ? resolveUserDisplayName(chat.recipientUser) : name;
  return (
    <Screen title={title || t("chat.aiAssistant")}>
      {isOpen ? (
        <>
          <FlashList
            data={chat.messages}
            keyExtractor={({ id }) => id}
            maintainVisibleContentPosition={{
              startRenderingFromBottom: true,
              autoscrollToBottomThreshold: 0.2,
            }}
            onStartReached={chat.loadOlderMessages}
            renderItem={({ item }) => (
              <View style={item.sender === "user" ? styles.own : styles.other}>
                <Text>{`${item.text} ${item.status ?? ""}`}</Text>
                <AnswerSources sources={item.assistantContext?.sources ?? []} colors={theme} />
              </View>
            )}
          />
          <View style={styles.composer}>
            <Field
              value={chat.inputText}
              onChange={chat.setInputText}
              placeholder={t("chat.placeholder")}
              disabled={chat.isLoading}
            />
            <Button title={t("contacts.sendMessage")} onPress={() => void chat.handleSendMessage()} />
          </View>
        </>
      ) : (
        <Loading />
      )}
    </Screen>
  );
}

const styles = StyleSheet.create({
  own: { alignSelf: "flex-end", padding: 8 },
  other: { alignSelf: "flex-start", padding: 8 },
  composer: { padding: 8, gap: 8 },
});
