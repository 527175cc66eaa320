import { FlashList, type FlashListRef } from "core/frame/FlashList";
import { writeDay } from "core/language/formats";
import { useNow } from "core/language/useFormat";
import { type ReactElement, type ReactNode, useEffect, useRef } from "react";
import {
  Keyboard,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  StyleSheet,
  useWindowDimensions,
  View,
} from "react-native";
import { type DayColors, DaySeparator } from "./DaySeparator";
import { getNewDay, type Said } from "./newDay";

/** Whoever is as close to the end as this follows what arrives. */
const nearEnd = 120;

interface Props<Message extends Said> {
  /** Oldest first. */
  messages: Message[];
  renderMessage: (message: Message) => ReactNode;
  /** Rows are used again for messages of the same kind, which are drawn alike. */
  kindOf: (message: Message) => string;
  /** What this person has sent last from here: they want to see it, wherever they were reading. */
  sentId?: string;
  hasOlder: boolean;
  loadOlder: () => Promise<void>;
  dayColors: DayColors;
  header?: ReactElement;
  footer?: ReactElement;
}

/** A long talk, from its end: between two people or in a room. Draw it afresh for another one. */
export function TalkList<Message extends Said>(props: Props<Message>) {
  const { messages, renderMessage, kindOf, sentId, hasOlder, loadOlder, dayColors, header, footer } = props;
  const list = useRef<FlashListRef<Message>>(null);
  /** Nothing until the list has reached its end, where it opens. */
  const isAtEnd = useRef<boolean>(undefined);
  const { height } = useWindowDimensions();
  const today = writeDay(new Date(useNow()));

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
    if (hasOlder && contentOffset.y < 2 * layoutMeasurement.height) void loadOlder();
  };

  return (
    <FlashList
      ref={list}
      data={messages}
      keyExtractor={({ id }) => id}
      getItemType={kindOf}
      renderItem={({ item, index }) => {
        const day = getNewDay(messages, index, today);
        return (
          <View>
            {day ? <DaySeparator day={day} colors={dayColors} /> : null}
            {renderMessage(item)}
          </View>
        );
      }}
      maintainVisibleContentPosition={{
        startRenderingFromBottom: true,
        autoscrollToBottomThreshold: nearEnd / height,
      }}
      onScroll={handleListScroll}
      scrollEventThrottle={32}
      ListHeaderComponent={header}
      ListFooterComponent={footer}
      contentContainerStyle={styles.content}
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode="none"
    />
  );
}

const styles = StyleSheet.create({ content: { paddingHorizontal: 12 } });
