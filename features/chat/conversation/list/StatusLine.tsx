/*
 * Tells what is going on in a conversation, in one line below the messages and one above. Both
 * components only choose the words; `Notice` draws them with a spinner, or keeps an empty line of
 * the same height.
 */
import { useTranslation } from "core/language/useTranslation";
import { resolveUserDisplayName } from "core/people/displayNames";
import { Text } from "core/ui/Text";
import { ActivityIndicator, StyleSheet, View } from "react-native";
import type { Chat } from "../../state/useChat";
import { useChatLook } from "../look/chatLook";
import { useLasting } from "./useLasting";

/** Status line below the messages. It keeps its height when it is empty, or the messages would jump. */
export function StatusLine({ chat }: { chat: Chat }) {
  const { t } = useTranslation();
  const { isAnswering, isSending, isPreparing, isTyping, person } = chat;
  // Work of 300 ms shows nothing, work of 1000 ms shows the line for its last 600. The three flags
  // are joined first, so passing from one to the next without a gap doesn't restart the wait.
  const isWaiting = useLasting(isAnswering || isSending || isPreparing);
  const name = resolveUserDisplayName(person, { fallbackLabel: t("contacts.userFallback") });
  // Typing wins over waiting and appears without delay.
  const words = isTyping ? `${name} ${t("chat.isTyping")}` : isWaiting ? t("chat.sending") : "";
  return <Notice words={words} />;
}

/** Status line above the messages, shown while older ones are loading. */
export function LoadingOlder({ isLoading }: { isLoading: boolean }) {
  const { t } = useTranslation();
  return <Notice words={isLoading ? t("common.loading") : ""} />;
}

/**
 * The outer view stays mounted without words, so the live region exists before its text changes.
 */
function Notice({ words }: { words: string }) {
  const { subText } = useChatLook().other;
  return (
    <View style={styles.notice} aria-live="polite">
      {words ? (
        <>
          <ActivityIndicator aria-hidden size="small" color={subText} style={styles.spinner} />
          <Text kind="caption" lines={1} style={{ color: subText }}>
            {words}
          </Text>
        </>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  notice: { height: 30, paddingHorizontal: 8, flexDirection: "row", alignItems: "center", gap: 8 },
  spinner: { transform: [{ scale: 0.75 }] },
});
