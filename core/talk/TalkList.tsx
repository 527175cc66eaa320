import { FlashList, type FlashListRef } from "core/frame/FlashList";
import { writeDay } from "core/language/formats";
import { useNow } from "core/language/useFormat";
import { useIsSeen } from "core/navigation/useIsSeen";
import { talkColumn } from "core/ui/column";
import { tellScreenReader } from "platform/screenReader";
import { type ReactElement, type ReactNode, useEffect, useEffectEvent, useRef, useState } from "react";
import {
  Keyboard,
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  StyleSheet,
  useWindowDimensions,
  View,
} from "react-native";
import { type DayColors, DaySeparator } from "./DaySeparator";
import { NewsSign } from "./NewsSign";
import { markNewDays, type NewDay, type Said } from "./newDay";

/** In points. If the list is scrolled this close to its end, it follows new messages. */
const nearEnd = 120;

/** Older messages are rendered in steps of this size, with a pause in milliseconds between them. */
const step = 10;
const pause = 120;

/** The footer is a row of its own at the end: the list opens at the top of its last row, and a message may be long. */
interface End {
  id: "end";
  footer: ReactElement;
}

interface Props<Message extends Said> {
  /** Oldest first. */
  messages: Message[];
  renderMessage: (message: Message) => ReactNode;
  /** Type for recycling: messages of one kind have the same layout. */
  kindOf: (message: Message) => string;
  /** Announced by screen readers when a message arrives. Returns nothing for the user's own messages. */
  sayOf: (message: Message) => string | false | undefined;
  /** Id of the last message sent from here. The list scrolls down to it. */
  sentId?: string;
  /** Called when the newest messages become visible, or the user scrolls away from them. */
  onEndSeen?: (isSeen: boolean) => void;
  hasOlder: boolean;
  loadOlder: () => Promise<void>;
  dayColors: DayColors;
  header?: ReactElement;
  footer: ReactElement;
  /** Shown while there are no messages. */
  empty?: ReactElement;
}

/**
 * Message list of a conversation or room, starting at the newest message. Use a `key` so that it remounts for another
 * conversation.
 */
export function TalkList<Message extends Said>(props: Props<Message>) {
  const { renderMessage, kindOf, sentId, loadOlder, dayColors, header, footer, empty } = props;
  const list = useRef<FlashListRef<Message | NewDay | End>>(null);
  const { height } = useWindowDimensions();
  const today = writeDay(new Date(useNow()));
  /** Another conversation may be open above this one. */
  const isSeen = useIsSeen();
  const [isAtEnd, setAtEnd] = useState(true);
  const lastOffset = useRef(0);

  const messages = useInSteps(props.messages);
  const isWhole = messages.length === props.messages.length;
  const hasOlder = props.hasOlder || !isWhole;
  // Day separators are rows of their own, so that messages keep their height when older ones are loaded.
  const said = markNewDays(messages, today, hasOlder);
  // The footer is passed in the data of its row, as any other way would re-render all messages.
  const rows = [...said, { id: "end", footer } as const];
  const newest = messages.at(-1);
  const newestId = newest?.id;
  const [seenId, setSeenId] = useState(newestId);
  if (isAtEnd && seenId !== newestId) setSeenId(newestId);
  const seenPlace = isAtEnd ? -1 : messages.findLastIndex(({ id }) => id === seenId);
  const hasNews = seenPlace >= 0 && seenPlace < messages.length - 1;

  const onEndSeen = useEffectEvent((isSeen: boolean) => props.onEndSeen?.(isSeen));
  useEffect(() => onEndSeen(isAtEnd), [isAtEnd]);

  const heard = useRef(messages);
  const tellNewest = useEffectEvent(() => {
    const words = newest && props.sayOf(newest);
    // After the last message was deleted, the one before it is the newest again, but not new.
    if (isSeen && words && !heard.current.some(({ id }) => id === newestId)) tellScreenReader(words);
    heard.current = messages;
  });
  useEffect(() => {
    if (newestId) tellNewest();
  }, [newestId]);

  const showEnd = () => void list.current?.scrollToEnd({ animated: false });
  const returnToEnd = useEffectEvent(() => {
    if (isSeen && !isAtEnd) showEnd();
  });
  useEffect(() => {
    if (sentId) returnToEnd();
    const keyboard = Keyboard.addListener("keyboardDidShow", () => returnToEnd());
    return () => keyboard.remove();
  }, [sentId]);

  // The list's own autoscroll uses the estimated height of a new message, and would stop within a long one.
  const follow = useEffectEvent(() => {
    if (isAtEnd) showEnd();
  });
  useEffect(() => {
    if (newestId) follow();
  }, [newestId]);

  /** Keeps the newest messages visible when the keyboard opens. */
  const lastHeight = useRef(0);
  const handleLayout = ({ nativeEvent }: LayoutChangeEvent) => {
    const { height } = nativeEvent.layout;
    if (isAtEnd && height < lastHeight.current) showEnd();
    lastHeight.current = height;
  };

  const handleListScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
    const left = contentSize.height - contentOffset.y - layoutMeasurement.height;
    const isUpward = contentOffset.y < lastOffset.current;
    lastOffset.current = contentOffset.y;
    if (left <= nearEnd) return setAtEnd(true);
    // New messages move the end away, and the list follows. Only the user scrolls up.
    if (isUpward) setAtEnd(false);
    const isAway = isUpward || !isAtEnd;
    if (isAway && isWhole && hasOlder && contentOffset.y < 2 * layoutMeasurement.height) void loadOlder();
  };

  if (empty && !newest) return empty;
  return (
    <View style={styles.talk} onLayout={handleLayout}>
      <FlashList
        ref={list}
        data={rows}
        keyExtractor={({ id }) => id}
        getItemType={(row) => ("footer" in row ? "end" : "day" in row ? "day" : kindOf(row))}
        renderItem={({ item }) => {
          if ("footer" in item) return item.footer;
          if ("day" in item) return <DaySeparator day={item.day} colors={dayColors} />;
          return <View style={talkColumn}>{renderMessage(item)}</View>;
        }}
        maintainVisibleContentPosition={{
          startRenderingFromBottom: true,
          autoscrollToBottomThreshold: nearEnd / height,
        }}
        growsAt={hasOlder && "start"}
        onScroll={handleListScroll}
        scrollEventThrottle={32}
        ListHeaderComponent={header}
        contentContainerStyle={styles.content}
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode="none"
      />
      {hasNews ? <NewsSign onPress={showEnd} /> : null}
    </View>
  );
}

/**
 * Renders a page of older messages in steps. The list lays out everything above the viewport twice, and thirty messages
 * at once would make scrolling stutter.
 */
function useInSteps<Message extends Said>(messages: Message[]): Message[] {
  const [firstId, setFirstId] = useState<string>();
  const place = Math.max(
    0,
    messages.findIndex(({ id }) => id === firstId),
  );
  const nextId = messages[Math.max(0, place - step)]?.id;
  useEffect(() => {
    const timer = setTimeout(setFirstId, place > 0 ? pause : 0, nextId);
    return () => clearTimeout(timer);
  }, [place, nextId]);
  return place > 0 ? messages.slice(place) : messages;
}

const styles = StyleSheet.create({ talk: { flex: 1 }, content: { paddingHorizontal: 12 } });
