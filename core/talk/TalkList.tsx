import { FlashList, type FlashListRef } from "core/frame/FlashList";
import { writeDay } from "core/language/formats";
import { useNow } from "core/language/useFormat";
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

/** Whoever is as close to the end as this follows what arrives. */
const nearEnd = 120;

/** How many older messages come at once, and the milliseconds until the next ones. */
const step = 10;
const pause = 120;

/** The last row holds the footer: the list opens at the beginning of its last row, and a message may be long. */
interface End {
  id: "end";
  footer: ReactElement;
}

interface Props<Message extends Said> {
  /** Oldest first. */
  messages: Message[];
  renderMessage: (message: Message) => ReactNode;
  /** Rows are used again for messages of the same kind, which are drawn alike. */
  kindOf: (message: Message) => string;
  /** What screen readers say of a message that arrives. Nothing of one's own. */
  sayOf: (message: Message) => string | false | undefined;
  /** What this person has sent last from here: they want to see it, wherever they were reading. */
  sentId?: string;
  /** Hears whether the newest messages are on the screen, or the person reads further up. */
  onEndSeen?: (isSeen: boolean) => void;
  hasOlder: boolean;
  loadOlder: () => Promise<void>;
  dayColors: DayColors;
  header?: ReactElement;
  footer: ReactElement;
  /** Stands there until something is said. */
  empty?: ReactElement;
}

/** A long talk, from its end: between two people or in a room. Draw it afresh for another one. */
export function TalkList<Message extends Said>(props: Props<Message>) {
  const { renderMessage, kindOf, sentId, loadOlder, dayColors, header, footer, empty } = props;
  const list = useRef<FlashListRef<Message | NewDay | End>>(null);
  const { height } = useWindowDimensions();
  const today = writeDay(new Date(useNow()));
  const [isAtEnd, setAtEnd] = useState(true);
  const lastOffset = useRef(0);

  const messages = useInSteps(props.messages);
  const isWhole = messages.length === props.messages.length;
  const hasOlder = props.hasOlder || !isWhole;
  // A day's mark is a row of its own: messages keep their height, and so their place, when older ones come.
  const said = markNewDays(messages, today, hasOlder);
  // What happens below the messages is told to its own row alone, or each of them would be drawn again.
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
    // What stood there before is no news, though it is the last again once a later one was taken back.
    if (words && !heard.current.some(({ id }) => id === newestId)) tellScreenReader(words);
    heard.current = messages;
  });
  useEffect(() => {
    if (newestId) tellNewest();
  }, [newestId]);

  const showEnd = () => void list.current?.scrollToEnd({ animated: false });
  const returnToEnd = useEffectEvent(() => {
    if (!isAtEnd) showEnd();
  });
  useEffect(() => {
    if (sentId) returnToEnd();
    const keyboard = Keyboard.addListener("keyboardDidShow", () => returnToEnd());
    return () => keyboard.remove();
  }, [sentId]);

  // By itself the list stops where it took the end of a new message to be, and a long one goes on.
  const follow = useEffectEvent(() => {
    if (isAtEnd) showEnd();
  });
  useEffect(() => {
    if (newestId) follow();
  }, [newestId]);

  /** Whoever reads the newest messages goes on seeing them above a keyboard. */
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
    // What arrives pushes the end away, and the list follows. Only a person goes up.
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
 * A page of older messages, from its end: the list lays out whatever comes above the reader twice, and thirty at once hold
 * up the finger. Between two steps it hears where the finger has got to.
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
