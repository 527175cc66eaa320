/*
 * Lays out the tutor chat from the state that `useTutor` holds. A shared head with the
 * introduction, notices and weak topics sits above the messages, or stands alone in a scroll view
 * while there are none. The composer sends a message to the hook, which adds it to `messages`, and
 * that switches the screen to the list. When the tutor is off, the composer disappears and a
 * notice gives the reason.
 */
import { failureText } from "core/api/failure";
import { useTranslation } from "core/language/useTranslation";
import { TalkList } from "core/talk/TalkList";
import { Button } from "core/ui/Button";
import { Card } from "core/ui/Card";
import { column } from "core/ui/column";
import { Screen } from "core/ui/Screen";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import RotateCw from "lucide-react-native/icons/rotate-cw";
import { ScrollView, StyleSheet, View } from "react-native";
import { Composer } from "./Composer";
import { TutorBubble } from "./TutorBubble";
import { TutorHead } from "./TutorHead";
import { useTutor } from "./useTutor";
import { WeakTopics } from "./WeakTopics";

/**
 * Chat with the AI tutor about the courses. Messages are lost when the screen closes, but the tutor remembers the weak
 * topics.
 */
export default function AITutorScreen() {
  const { t } = useTranslation();
  const { colors } = useTheme();
  // `isOn` is already true while the status loads, so the composer appears at once and may
  // disappear when the status turns out to be off or fails.
  const { isOn, error, messages, send, askAgain, isAnswering } = useTutor();
  // Built once because both layouts below need it. It shows at most one notice: the first needs
  // the tutor to be off, the second needs it to be on without messages.
  const head = (
    <View style={styles.head}>
      <TutorHead isOn={isOn} />
      {isOn ? null : (
        <Notice
          title={t("education.aiTutor.disabledTitle")}
          text={error ? failureText(error, t) : t("education.aiTutor.disabledSubtitle")}
        />
      )}
      <WeakTopics isOn={isOn} />
      {isOn && messages.length === 0 ? (
        <Notice title={t("education.aiTutor.emptyTitle")} text={t("education.aiTutor.emptySubtitle")} />
      ) : null}
    </View>
  );
  // The list needs at least one message. It gets the ID of the latest user message as `sentId`,
  // and `sayOf` yields text for the assistant's messages only. There are no older messages to
  // load, since the chat exists only in memory. In the scroll view, `handled` lets a button react
  // to a tap while the keyboard is open.
  return (
    <Screen
      title={t("education.aiTutor.title")}
      footer={isOn ? <Composer onSend={send} isAnswering={isAnswering} /> : undefined}
    >
      {isOn && messages.length > 0 ? (
        <TalkList
          messages={messages}
          renderMessage={(message) => <TutorBubble message={message} />}
          kindOf={({ role }) => role}
          sayOf={({ role, content }) => role === "assistant" && content}
          sentId={messages.findLast(({ role }) => role === "user")?.id}
          hasOlder={false}
          loadOlder={async () => undefined}
          dayColors={{ text: colors.textSecondary, rule: colors.border }}
          header={head}
          footer={
            <View style={styles.end}>
              {askAgain ? (
                <Button kind="quiet" icon={RotateCw} title={t("chat.askAgain")} onPress={askAgain} />
              ) : null}
            </View>
          }
        />
      ) : (
        <ScrollView contentContainerStyle={styles.still} keyboardShouldPersistTaps="handled">
          {head}
        </ScrollView>
      )}
    </Screen>
  );
}

function Notice({ title, text }: { title: string; text: string }) {
  return (
    <Card>
      <Text kind="heading">{title}</Text>
      <Text tone="secondary">{text}</Text>
    </Card>
  );
}

/**
 * `end` keeps a height of 12 even without the button, so there is space below the last message.
 */
const styles = StyleSheet.create({
  head: { gap: 12, paddingTop: 8, ...column },
  still: { paddingHorizontal: 12, paddingBottom: 24 },
  end: { minHeight: 12, alignItems: "flex-end" },
});
