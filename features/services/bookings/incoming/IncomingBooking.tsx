/*
 * Shows one booking to the provider as a card, from status and client down to earnings and the
 * possible actions. The card holds no state: the booking comes in as a prop, and the clock from
 * `useNow` decides whether it is highlighted. Chat has a single handler, built here and handed on
 * to `ProviderActions`, which also uses it to start a session.
 */
import { useFormat, useNow } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { Avatar } from "core/ui/Avatar";
import { Card } from "core/ui/Card";
import { IconButton } from "core/ui/IconButton";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import MessageCircle from "lucide-react-native/icons/message-circle";
import Sparkles from "lucide-react-native/icons/sparkles";
import { StyleSheet, View } from "react-native";
import type { Booking } from "../bookingRecords";
import { formatDuration, isBookingStartingSoon } from "../bookingTimes";
import { StartTime } from "../StartTime";
import { StatusBadge } from "../StatusBadge";
import { Earnings } from "./Earnings";
import { ProviderActions } from "./ProviderActions";

/** A booking as its provider sees it. */
export function IncomingBooking({ booking }: { booking: Booking }) {
  const { t, language } = useTranslation();
  const format = useFormat();
  // True from one hour before the start until the start itself: a booking at 18:00 is marked at
  // 17:00 and no longer at 18:00. It switches both the tinted card and the `Urgent` badge, so the
  // two appear together.
  const isSoon = isBookingStartingSoon(booking, useNow());
  const { service, tariff, durationMinutes, pricePaid, clientNote, status } = booking;
  // Shared by the button at the top and by `ProviderActions`, so chatting and starting a session
  // lead to the same place.
  const openChat = () => openChatRoom(booking);
  return (
    <Card name={booking.client.karmicName} style={[styles.card, isSoon && styles.soon]}>
      <View style={styles.top}>
        <View style={styles.badges}>
          <StatusBadge status={status} />
          {isSoon ? <Urgent /> : null}
        </View>
        <IconButton filled icon={MessageCircle} label={t("portal.bookingCard.chat")} onPress={openChat} />
      </View>
      <Text kind="heading" isHeading={false} lines={1}>
        {service.title || t("portal.incomingBookings.serviceFallback")}
      </Text>
      <Client client={booking.client} />
      <View style={styles.time}>
        <StartTime {...booking} />
        <Text kind="strong" tone="accent" align="right" style={styles.price}>
          {format.price(pricePaid, "₵")}
        </Text>
      </View>
      <Text kind="label" tone="secondary">
        {[
          tariff.name || t("portal.incomingBookings.tariffFallback"),
          formatDuration(durationMinutes, language),
        ].join(" • ")}
      </Text>
      <Earnings booking={booking} />
      {clientNote ? <Note text={clientNote} /> : null}
      <ProviderActions booking={booking} onChat={openChat} />
    </Card>
  );
}

/** Opens the booking's chat room, where the session takes place too, or else the chat with the client. */
function openChatRoom({ chatRoomId, clientId, client }: Booking) {
  // The room wins when both ids are there. A room id of 7 is passed on as the string "7". With
  // neither id a tap does nothing.
  if (chatRoomId) open("RoomChat", { roomId: String(chatRoomId), showSupportPrompt: false });
  else if (clientId) open("Chat", { userId: clientId, name: client.spiritualName || client.karmicName });
}

/**
 * Has no condition of its own; the card renders it only while `isSoon` is true.
 */
function Urgent() {
  const { t } = useTranslation();
  const { inks } = useTheme();
  return (
    <View style={styles.urgent}>
      <Sparkles size={14} color={inks.warning} />
      <Text kind="label" tone="warning" lines={1}>
        {t("portal.incomingBookings.urgent")}
      </Text>
    </View>
  );
}

/**
 * Takes just the `client` part of a booking. The two names have separate fallbacks, so a missing
 * spiritual name shows its own text rather than the karmic name again.
 */
function Client({ client: { karmicName, spiritualName, avatar } }: Pick<Booking, "client">) {
  const { t } = useTranslation();
  // `||` rather than `??`, so that an empty name gets the fallback too. The avatar receives the
  // same result and thus always has a name to work with.
  const name = karmicName || t("portal.incomingBookings.clientFallback");
  return (
    <View style={styles.client}>
      <Avatar name={name} url={avatar} size={44} />
      <View style={styles.names}>
        <Text kind="strong" lines={1}>
          {name}
        </Text>
        <Text kind="caption" tone="secondary" lines={1}>
          {spiritualName || t("portal.incomingBookings.spiritualNameMissing")}
        </Text>
      </View>
    </View>
  );
}

/**
 * The caller leaves it out when there is no note, so the caption never stands above an empty text.
 */
function Note({ text }: { text: string }) {
  const { t } = useTranslation();
  return (
    <View style={styles.note}>
      <Text kind="caption" tone="secondary">
        {t("portal.incomingBookings.clientNote")}
      </Text>
      <Text kind="label">{text}</Text>
    </View>
  );
}

/**
 * `soon` comes after `card` in the style array, so its border and background win. `badges` takes
 * the free width and so keeps the chat button at the far end. `price` grows, which together with
 * its right alignment holds it at the right edge, even after wrapping below the start time.
 */
const styles = StyleSheet.create({
  card: { gap: 12 },
  soon: {
    borderWidth: 1,
    borderColor: "rgba(245, 158, 11, 0.3)",
    backgroundColor: "rgba(245, 158, 11, 0.03)",
  },
  top: { flexDirection: "row", alignItems: "center", gap: 8 },
  badges: { flex: 1, flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: 8 },
  urgent: { flexDirection: "row", alignItems: "center", gap: 5, flexShrink: 1 },
  client: { flexDirection: "row", alignItems: "center", gap: 12 },
  names: { flex: 1 },
  time: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", columnGap: 16, rowGap: 6 },
  price: { flexGrow: 1 },
  note: { gap: 2 },
});
