/*
 * Shows a client one of their own bookings, with its price, service, time and place, and whichever
 * actions apply. The whole card can be pressed through a `Touchable` laid behind the content,
 * which lets touches through. `useMeetingPlace` supplies the address and the meeting link, while
 * the chat, calendar and cancel handlers pass from the parent straight to `Actions`. An action
 * appears only if its handler is given and the booking's state allows it.
 */
import { getMediaUrl } from "core/api/media";
import { useFormat, useNow } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { Button } from "core/ui/Button";
import { Card } from "core/ui/Card";
import { FillingPicture } from "core/ui/FillingPicture";
import { IconButton } from "core/ui/IconButton";
import { openMeeting } from "core/ui/openMeeting";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import CalendarPlus from "lucide-react-native/icons/calendar-plus";
import MapPin from "lucide-react-native/icons/map-pin";
import MessageCircle from "lucide-react-native/icons/message-circle";
import Sparkles from "lucide-react-native/icons/sparkles";
import User from "lucide-react-native/icons/user";
import Video from "lucide-react-native/icons/video";
import X from "lucide-react-native/icons/x";
import { Platform, StyleSheet, View } from "react-native";
import { nameChannel } from "../../categoryLook";
import type { Booking } from "../bookingRecords";
import { isBookingAhead } from "../bookingTimes";
import { Fact, StartTime } from "../StartTime";
import { StatusBadge } from "../StatusBadge";
import { useMeetingPlace } from "./useMeetingPlace";

interface Props {
  booking: Booking;
  onPress?: () => void;
  /** Actions without a handler have no button. */
  onCancel?: () => void;
  /**
   * Having a handler isn't enough: the button also needs the booking to have a chat room.
   */
  onChat?: () => void;
  onAddToCalendar?: () => void;
  /**
   * Shows the cancel button as busy; it has no effect when that button is hidden.
   */
  isCanceling?: boolean;
}

/** A booking as its client sees it. */
export function BookingCard({ booking, onPress, ...actions }: Props) {
  const { t } = useTranslation();
  const format = useFormat();
  const { service, status, pricePaid, clientNote } = booking;
  // Used three times: as the card's name, in the visible heading, and together with the status in
  // the label of the touchable ground.
  const title = service.title || t("portal.bookingCard.fallbackSessionTitle");
  // Affects the icon alone. Any channel but "offline", a missing one included, gets the video
  // icon, in line with the "video" fallback for the channel's name.
  const isOffline = service.channel === "offline";
  // An address, if there is one, replaces the channel's name beside the icon. A link adds the
  // meeting button, which doesn't depend on the status here. That button stands outside `content`,
  // where touches would pass through it.
  const place = useMeetingPlace(booking);
  return (
    <Card name={title} style={styles.card}>
      {/* Behind the content, because HTML forbids nested buttons. */}
      <Touchable
        label={`${title}, ${t(`portal.bookingCard.status.${status}`)}`}
        onPress={onPress}
        style={styles.ground}
      />
      <View style={styles.content}>
        <View style={styles.top}>
          <StatusBadge status={status} />
          <Text kind="heading" isHeading={false} style={styles.price}>
            {format.price(pricePaid, "₵")}
          </Text>
        </View>
        <View style={styles.service}>
          <Cover url={service.coverImageUrl} />
          <View style={styles.names}>
            <Text kind="strong" lines={2}>
              {title}
            </Text>
            <Owner name={service.owner.karmicName} />
          </View>
        </View>
        <View style={styles.facts}>
          <StartTime {...booking} />
          <Fact
            icon={isOffline ? MapPin : Video}
            text={place.address || nameChannel(service.channel || "video", t)}
          />
        </View>
      </View>
      {place.link ? (
        <Button icon={Video} title={t("portal.bookingCard.meet")} onPress={() => openMeeting(place.link)} />
      ) : null}
      <Actions booking={booking} {...actions} />
      {clientNote ? <Note text={clientNote} /> : null}
    </Card>
  );
}

/**
 * Keeps its tinted square in either case, so the layout is the same with a picture and with the
 * icon that replaces a missing one.
 */
function Cover({ url }: { url: string }) {
  const { colors } = useTheme();
  const source = getMediaUrl(url);
  return (
    <View style={[styles.cover, { backgroundColor: colors.accentSoft }]}>
      {source ? <FillingPicture address={source} /> : <Sparkles size={24} color={colors.accent} />}
    </View>
  );
}

function Owner({ name }: { name: string }) {
  const { colors } = useTheme();
  // Leaves the line out altogether, so no lone icon stays behind when the owner has no name.
  if (!name) return null;
  return (
    <View style={styles.owner}>
      <User size={14} color={colors.textSecondary} />
      <Text kind="caption" tone="secondary" lines={1} style={styles.names}>
        {name}
      </Text>
    </View>
  );
}

/**
 * Takes the card's props without `onPress`, so a handler added to `Props` gets here through the
 * rest props without a change in `BookingCard`.
 */
function Actions({ booking, onChat, onAddToCalendar, onCancel, isCanceling }: Omit<Props, "onPress">) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  // Read before the early return, because React needs the same hooks in every render, whatever the
  // status.
  const now = useNow();
  // Bookings in any other state have no actions at all, even if the parent passes handlers.
  if (booking.status !== "pending" && booking.status !== "confirmed") return null;
  const calendar = Platform.OS === "ios" ? "portal.bookingCard.toCalendar" : "portal.bookingCard.calendar";
  // Cancelling ends at the start, not at the end: for a booking at 18:00 the button is there at
  // 17:59 and gone at 18:00. Unreadable times hide it too, as such a booking isn't ahead. The
  // calendar button depends on its handler alone.
  return (
    <View style={styles.actions}>
      {onChat && booking.chatRoomId ? (
        <Button
          kind="secondary"
          icon={MessageCircle}
          title={t("portal.bookingCard.chat")}
          onPress={onChat}
          style={styles.chat}
        />
      ) : null}
      {onAddToCalendar ? (
        <IconButton filled icon={CalendarPlus} label={t(calendar)} onPress={onAddToCalendar} />
      ) : null}
      {onCancel && isBookingAhead(booking, now) ? (
        <IconButton
          filled
          icon={X}
          color={colors.danger}
          label={t("portal.bookingCard.cancel")}
          onPress={onCancel}
          busy={isCanceling}
        />
      ) : null}
    </View>
  );
}

/**
 * Cut to two lines. Like `content` it ignores touches, so pressing the note opens the same thing
 * as pressing the rest of the card.
 */
function Note({ text }: { text: string }) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  return (
    <View style={[styles.note, { backgroundColor: colors.surface }]}>
      <Text kind="caption" tone="secondary">
        {t("portal.bookingCard.noteTitle")}
      </Text>
      <Text kind="label" lines={2} style={styles.italic}>
        {text}
      </Text>
    </View>
  );
}

/**
 * `ground` fills the card and is rendered first, so it lies underneath. `content` and `note` must
 * keep `pointerEvents: "none"`, or they would catch the presses meant for it. Anything that needs
 * its own press therefore belongs outside them, as the buttons are. `cover` hides its overflow to
 * clip the picture to the rounded corners, and `chat` asks for a width of 170 before growing,
 * which makes the row wrap on narrow cards.
 */
const styles = StyleSheet.create({
  card: { gap: 14, overflow: "hidden" },
  ground: { ...StyleSheet.absoluteFill },
  content: { gap: 14, pointerEvents: "none" },
  top: { flexDirection: "row", alignItems: "center", justifyContent: "space-between", gap: 12 },
  price: { flexShrink: 0 },
  service: { flexDirection: "row", alignItems: "center", gap: 12 },
  cover: {
    width: 56,
    height: 56,
    borderRadius: 16,
    overflow: "hidden",
    alignItems: "center",
    justifyContent: "center",
  },
  names: { flex: 1, gap: 2 },
  owner: { flexDirection: "row", alignItems: "center", gap: 5 },
  facts: { flexDirection: "row", flexWrap: "wrap", columnGap: 16, rowGap: 8 },
  actions: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    justifyContent: "flex-end",
    gap: 10,
  },
  chat: { flexGrow: 1, flexBasis: 170, minHeight: 46, paddingVertical: 6, paddingHorizontal: 12 },
  note: { borderRadius: 12, padding: 12, gap: 2, pointerEvents: "none" },
  italic: { fontStyle: "italic" },
});
