/*
 * Searches one conversation on demand and lists the hits with their time. The parent owns both the
 * typed text and the submitted query, so this sheet can unmount without losing them. Typing
 * changes only the text; the button copies the trimmed text into the query, which is part of the
 * cache key and thereby starts the request. Until something was submitted, no request is made and
 * no list is drawn.
 */
import { skipToken } from "@tanstack/react-query";
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import type { ChatMessage } from "core/talk/ChatMessage";
import { Button } from "core/ui/Button";
import { Field } from "core/ui/Field";
import { PagedList } from "core/ui/PagedList";
import { Row } from "core/ui/Row";
import { Sheet } from "core/ui/Sheet";
import { StyleSheet, View } from "react-native";
import { messageService } from "../../messages/messageService";

/** The typed text and the last submitted query. The screen keeps both while the sheet is closed. */
interface Search {
  text: string;
  /**
   * Trimmed, and empty until the first search.
   */
  wanted: string;
}

interface Props {
  peerId: number;
  search: Search;
  onChange: (search: Search) => void;
  onClose: () => void;
}

/** Searches the messages of a conversation, including transcripts of voice messages. */
export function SearchSheet({ peerId, search: { text, wanted }, onChange, onClose }: Props) {
  const { t } = useTranslation();
  const { dayMonthAndTime } = useFormat();
  const find = () =>
    messageService.searchMessages({ peerUserId: peerId, q: wanted, limit: 50, includeTranscripts: true });
  const found = useRead({
    queryKey: [useUserId(), "messageSearch", peerId, wanted],
    queryFn: wanted ? find : skipToken,
  });
  // Blank text is ignored. With "om" submitted, pressing the button on " om " leaves the key as it
  // is, so the request has to be repeated explicitly. Typing "oma" and pressing it changes the
  // key, which fetches by itself.
  const look = () => {
    if (!text.trim()) return;
    if (text.trim() === wanted) void found.refetch();
    else onChange({ text, wanted: text.trim() });
  };
  return (
    <Sheet tall title={t("chat.find.title")} onClose={onClose}>
      <View style={styles.search}>
        <View style={styles.field}>
          <Field
            value={text}
            onChange={(next) => onChange({ text: next, wanted })}
            placeholder={t("chat.find.placeholder")}
          />
        </View>
        <Button title={t("chat.find.button")} onPress={look} busy={found.isFetching} />
      </View>
      {wanted ? (
        <PagedList
          query={found}
          items={found.data?.items}
          emptyText={t("chat.find.nothing")}
          failedText={t("chat.find.failed")}
          inset={0}
          gap={0}
          renderItem={(message) => (
            <Row
              title={findWords(message) || t("chat.find.noText")}
              detail={dayMonthAndTime(message.CreatedAt)}
            />
          )}
        />
      ) : null}
    </Sheet>
  );
}

/** Returns the text that was found: the transcript of a recording, or the name of a file or contact. */
function findWords({ type, content, fileName, mapData }: ChatMessage): string | undefined {
  const { transcript, contact } = mapData ?? {};
  if (type === "text") return content;
  // Uses "||" so that an empty transcript or name falls through to the next one. If nothing is
  // left, the row shows a substitute title.
  return transcript?.text || fileName || contact?.spiritualName || contact?.karmicName;
}

const styles = StyleSheet.create({
  search: { flexDirection: "row", alignItems: "center", gap: 10 },
  field: { flex: 1 },
});
