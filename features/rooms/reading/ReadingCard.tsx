/*
 * Assembles the card from a header, the ways to move, and either the verse, its preview or a
 * placeholder. `useReading` is called once here, and its result is handed to the parts, so that
 * they agree on the verse. `getTexts` then decides between text and placeholder. The card also
 * measures itself, and in a low space it moves the navigation into the scrolled content. The
 * parent owns `isExpanded` and changes it on `onToggle`.
 */
import { usePressFeedback } from "core/frame/usePressFeedback";
import { useTranslation } from "core/language/useTranslation";
import { createMotions, MovingView } from "core/ui/motion";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import Maximize2 from "lucide-react-native/icons/maximize-2";
import MessageCircle from "lucide-react-native/icons/message-circle";
import Minimize2 from "lucide-react-native/icons/minimize-2";
import { type ReactNode, useState } from "react";
import { StyleSheet, View } from "react-native";
import { ROOM_CHAT_DENSITY as density } from "../look/roomTokens";
import { Sheen } from "../look/Sheen";
import { useRoomLook } from "../look/useRoomLook";
import type { Room } from "../Room";
import { NoVerse } from "./NoVerse";
import { PlaceNavigation } from "./PlaceNavigation";
import { useReading } from "./useReading";
import { getTexts, VersePreview, VerseText } from "./VerseText";

interface Props {
  /** A room with a book. */
  room: Room;
  /** Whether the card covers the messages. */
  isExpanded: boolean;
  /** Whether there is hardly any space. */
  isTight: boolean;
  /** Whether there are new messages behind the open card. */
  hasNews: boolean;
  onToggle: () => void;
  onOpenSettings: () => void;
  /** Shown below the header, if there is one. */
  joinButton: ReactNode;
}

/** The book that the room reads together. Every member can turn the page. */
export function ReadingCard(props: Props) {
  const { room, isExpanded, isTight, hasNews, onToggle, onOpenSettings, joinButton } = props;
  const { colors, styles: look } = useRoomLook();
  const reading = useReading(room);
  const { bookCode, currentChapter, currentVerse, showPurport } = room;
  // Undefined without a verse, and also for a verse whose texts are all blank. Both cases lead to
  // `NoVerse`.
  const texts = getTexts(reading.verse);
  // Undefined until the first layout, which counts as tall enough, so the navigation starts below
  // the header.
  const [height, setHeight] = useState<number>();
  /** Then the verse comes first, and the navigation is reached by scrolling. */
  const isShort = isExpanded && height !== undefined && height < short;
  // Rendered in one of two places: below the header, or at the end of the scrolled content if
  // `isShort`. That requires `isExpanded`, and an expanded card shows either `VerseText` or
  // `NoVerse`, so both must render their children or the join button would be lost.
  const ways = (
    <>
      {joinButton}
      {isExpanded ? <PlaceNavigation position={room} reading={reading} /> : null}
    </>
  );
  // An expanded card has `flex: 1`, so its height comes from the parent and not from its content.
  // This matters for `isShort`: if moving the navigation changed the measured height, the card
  // could switch back and forth. A folded card in a tight space drops the preview as well as its
  // padding.
  return (
    <MovingView
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
      style={[look.card, styles.card, motions.rise, isExpanded ? styles.fill : isTight && styles.slim]}
    >
      <Sheen />
      <View style={styles.top}>
        <Text
          kind="heading"
          lines={1}
          style={[look.semibold(20, 24), styles.fill, { color: colors.readerPrimaryText }]}
        >
          {`📖 ${bookCode.toUpperCase()} ${currentChapter}.${currentVerse}`}
        </Text>
        <FoldButton isExpanded={isExpanded} hasNews={hasNews} onToggle={onToggle} />
      </View>
      {isShort ? null : ways}
      {texts && isExpanded ? (
        <VerseText texts={texts} showPurport={showPurport} reading={reading}>
          {isShort ? ways : null}
        </VerseText>
      ) : null}
      {texts && !isExpanded && !isTight ? <VersePreview texts={texts} /> : null}
      {texts ? null : (
        <NoVerse query={reading.query} isExpanded={isExpanded} onOpenSettings={onOpenSettings}>
          {isShort ? ways : null}
        </NoVerse>
      )}
    </MovingView>
  );
}

/** Opens and closes the card. Highlighted when there are new messages behind it. */
function FoldButton({ isExpanded, hasNews, onToggle }: Pick<Props, "isExpanded" | "hasNews" | "onToggle">) {
  const { t } = useTranslation();
  const { colors } = useRoomLook();
  const vibrate = usePressFeedback();
  // News goes before the fold state, so an open card with new messages shows the message icon
  // instead of the one for folding. A press does the same in either case.
  const Icon = hasNews ? MessageCircle : isExpanded ? Minimize2 : Maximize2;
  const ground = hasNews
    ? { backgroundColor: colors.accent, borderColor: colors.accent }
    : { backgroundColor: colors.readerNavCard, borderColor: colors.readerDivider };
  const toggle = () => {
    vibrate();
    onToggle();
  };
  // `expanded` is passed separately, since neither the label nor the message icon tells whether
  // the card is open.
  return (
    <Touchable
      label={t(hasNews ? "chat.newMessages" : "reader.title")}
      expanded={isExpanded}
      onPress={toggle}
      style={styles.toggle}
    >
      <View style={[styles.round, ground]}>
        <Icon size={18} color={hasNews ? colors.accentTextOnPrimary : colors.readerSecondaryText} />
      </View>
    </Touchable>
  );
}

/** Height in points. */
const short = 340;

const motions = createMotions({
  rise: {
    from: { opacity: 0, transform: [{ translateY: 10 }] },
    to: { opacity: 1, transform: [{ translateY: 0 }] },
    duration: 420,
  },
});

/**
 * `VerseText` cancels the bottom padding of 12 with a negative margin, so the two numbers have to
 * change together. `overflow` clips the content at the card's edge.
 */
const styles = StyleSheet.create({
  card: {
    overflow: "hidden",
    marginHorizontal: 12,
    marginTop: 10,
    paddingHorizontal: density.spacingLg,
    paddingTop: 8,
    paddingBottom: 12,
    gap: density.spacingSm,
  },
  fill: { flex: 1 },
  slim: { marginTop: 4, paddingTop: 0, paddingBottom: 0 },
  top: { flexDirection: "row", alignItems: "center", marginRight: -4 },
  toggle: { alignItems: "center", justifyContent: "center" },
  round: {
    width: 36,
    height: 36,
    borderRadius: 18,
    borderWidth: 1,
    alignItems: "center",
    justifyContent: "center",
  },
});
