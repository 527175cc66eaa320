import { FlashList, type FlashListRef } from "core/frame/FlashList";
import { writeDay } from "core/language/formats";
import { useNow } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { dialog } from "core/ui/dialog";
import { useEffect, useRef } from "react";
import {
  Keyboard,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  StyleSheet,
  useWindowDimensions,
  View,
} from "react-native";
import type { DisplayMessage } from "../../messages/DisplayMessage";
import { useChat } from "../../state/ChatProvider";
import { MessageRow } from "../message/MessageRow";
import { DaySeparator } from "./DaySeparator";
import { Happening, LoadingOlder } from "./Happening";
import { getNewDay } from "./newDay";

/** Whoever is as close to the end as this follows what arrives. */
const nearEnd = 120;

/** The open conversation, from its end. Draw it afresh for another one. */
export function MessageList() {
  const { t } = useTranslation();
  const { messages, recipientUser, deleteMessage, hasOlderMessages, loadOlderMessages } = useChat();
  const list = useRef<FlashListRef<DisplayMessage>>(null);
  /** Nothing until the list has reached its end, where it opens. */
  const isAtEnd = useRef<boolean>(undefined);
  const { height } = useWindowDimensions();
  const today = writeDay(new Date(useNow()));

  // Who writes wants to see what they send, wherever they were reading.
  const last = messages.at(-1);
  const sentId = last?.sender === "user" && Number.isNaN(Number(last.id)) ? last.id : undefined;
  useEffect(() => {
    const showEnd = () => {
      if (isAtEnd.current === false) void list.current?.scrollToEnd({ animated: false });
    };
    if (sentId) showEnd();
    const keyboard = Keyboard.addListener("keyboardDidShow", showEnd);
    return () => keyboard.remove();
  }, [sentId]);

  const handleListScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
    const left = contentSize.height - contentOffset.y - layoutMeasurement.height;
    if (left <= nearEnd) isAtEnd.current = true;
    if (left <= nearEnd || isAtEnd.current === undefined) return;
    // Only a person's finger or wheel leads away from there.
    isAtEnd.current = false;
    if (hasOlderMessages && contentOffset.y < 2 * layoutMeasurement.height) void loadOlderMessages();
  };

  const handleDeleteMessage = async ({ id, sender }: DisplayMessage) => {
    if (sender !== "user") return;
    const words = { title: t("chat.deleteTitle"), message: t("chat.deleteMsg"), yes: t("chat.delete") };
    if (await dialog.confirm({ ...words, danger: true })) await deleteMessage(id);
  };

  return (
    <FlashList
      ref={list}
      data={messages}
      keyExtractor={({ id }) => id}
      getItemType={({ sender, type }) => `${sender} ${type}`}
      renderItem={({ item, index }) => {
        const day = getNewDay(messages, index, today);
        return (
          <View>
            {day ? <DaySeparator day={day} /> : null}
            <MessageRow message={item} peer={recipientUser} onLongPress={() => handleDeleteMessage(item)} />
          </View>
        );
      }}
      maintainVisibleContentPosition={{
        startRenderingFromBottom: true,
        autoscrollToBottomThreshold: nearEnd / height,
      }}
      onScroll={handleListScroll}
      scrollEventThrottle={32}
      ListHeaderComponent={<LoadingOlder />}
      ListFooterComponent={<Happening />}
      contentContainerStyle={styles.content}
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode="none"
    />
  );
}

const styles = StyleSheet.create({ content: { paddingHorizontal: 12 } });
