import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { Button } from "core/ui/Button";
import { column } from "core/ui/column";
import { Field } from "core/ui/Field";
import { Header } from "core/ui/Header";
import { LabelledIcon } from "core/ui/LabelledIcon";
import { PagedList } from "core/ui/PagedList";
import { Screen } from "core/ui/Screen";
import { closeSwipedRow } from "core/ui/SwipeRow";
import { Empty } from "core/ui/states";
import { Text } from "core/ui/Text";
import { useDebounced } from "core/ui/useDebounced";
import { useTheme } from "core/ui/useTheme";
import MessagesSquare from "lucide-react-native/icons/messages-square";
import Plus from "lucide-react-native/icons/plus";
import Search from "lucide-react-native/icons/search";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import type { ConversationFilter } from "../inbox/conversationList";
import { findConversations } from "../inbox/findConversations";
import { ConversationRow } from "./ConversationRow";
import { FilterChips } from "./FilterChips";
import { useChatInbox } from "./useChatInbox";

const inset = 12;

/** Inbox with all conversations, updated live. */
export default function ChatInboxScreen() {
  const { t } = useTranslation();
  const [filter, setFilter] = useState<ConversationFilter>("all");
  const [search, setSearch] = useState("");
  const { items, unreadCount, counts, pages } = useChatInbox(filter, useDebounced(search.trim(), 250));
  const changeFilter = (chosen: ConversationFilter) => {
    closeSwipedRow(); // it will show another person
    setFilter(chosen);
  };
  return (
    <Screen
      variant="chat"
      header={
        <Header
          title={t("chat.inbox.title")}
          detail={t("chat.inbox.subtitle")}
          actions={<UnreadPill count={unreadCount} />}
        />
      }
    >
      <View style={[column, styles.head]}>
        <FilterChips value={filter} counts={counts} onChange={changeFilter} />
        <Field
          icon={Search}
          value={search}
          onChange={setSearch}
          placeholder={t("chat.inbox.searchPlaceholder")}
          isClearable
        />
      </View>
      <PagedList
        query={pages}
        items={findConversations(items, search, t("contacts.userFallback"))}
        keyOf={({ peerUserId }) => peerUserId}
        renderItem={(conversation) => (
          <ConversationRow conversation={conversation} offersRequests={filter === "requests"} inset={inset} />
        )}
        empty={<NoConversations filter={filter} isSearch={search !== ""} />}
        gap={12}
        inset={inset}
      />
    </Screen>
  );
}

function UnreadPill({ count }: { count: number }) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  return (
    <LabelledIcon
      name={t("chat.inbox.unreadMessages", { count })}
      style={[styles.pill, { backgroundColor: colors.accentSoft }]}
    >
      <Text kind="label" tone="accent" align="center">
        {count}
      </Text>
    </LabelledIcon>
  );
}

function NoConversations({ filter, isSearch }: { filter: ConversationFilter; isSearch: boolean }) {
  const { t } = useTranslation();
  if (isSearch)
    return (
      <Empty icon={Search} title={t("chat.inbox.searchEmptyTitle")} body={t("chat.inbox.searchEmptyBody")} />
    );
  if (filter === "requests" || filter === "archived")
    return (
      <Empty
        icon={MessagesSquare}
        title={t(`chat.inbox.${filter}EmptyTitle`)}
        body={t(`chat.inbox.${filter}EmptyBody`)}
      />
    );
  return (
    <Empty icon={MessagesSquare} title={t("chat.inbox.emptyTitle")} body={t("chat.inbox.emptyBody")}>
      <Button
        icon={Plus}
        title={t("chat.inbox.openContacts")}
        onPress={() => open("Portal", { initialTab: "contacts" })}
      />
    </Empty>
  );
}

const styles = StyleSheet.create({
  head: { paddingHorizontal: inset, paddingVertical: 8, gap: 8 },
  pill: {
    minWidth: 36,
    height: 32,
    borderRadius: 16,
    paddingHorizontal: 10,
    marginRight: 8,
    justifyContent: "center",
  },
});
