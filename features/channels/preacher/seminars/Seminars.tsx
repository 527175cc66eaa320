/*
 * Shows a preacher's upcoming seminars as cards with a date, a place and a way to book. The list
 * and its order come ready from useSeminars, and each entry is spread into a card as the service
 * and its next start. Booking opens the service's detail screen, and seminars held on site also
 * get a button for the route.
 */
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { Button } from "core/ui/Button";
import { ButtonRow } from "core/ui/ButtonRow";
import { Card } from "core/ui/Card";
import { ReadPart } from "core/ui/ReadPart";
import { Text } from "core/ui/Text";
import type { UpcomingSeminar } from "features/services";
import Navigation from "lucide-react-native/icons/navigation";
import { StyleSheet, View } from "react-native";
import { showSeminarRoute } from "./seminarRoute";
import type { useSeminars } from "./useSeminars";

/** A preacher's seminars, which can be booked. */
export function Seminars({ query, seminars }: ReturnType<typeof useSeminars>) {
  const { t } = useTranslation();
  return (
    <ReadPart
      title={t("portal.channelDetailsSadhu.seminars.title")}
      query={query}
      empty={seminars?.length ? undefined : t("portal.channelDetailsSadhu.seminars.empty")}
    >
      {seminars?.map((seminar) => (
        <Seminar key={seminar.service.id} {...seminar} />
      ))}
    </ReadPart>
  );
}

/**
 * nextAt is undefined when no start is still to come. The card then says that the date is pending,
 * and the seminar can still be opened for booking.
 */
function Seminar({ service, nextAt }: UpcomingSeminar) {
  const { t } = useTranslation();
  // The start is a moment in milliseconds and is written out with the service's own timezone.
  const { dayAndTime, placeTime } = useFormat();
  const { id, title, channel, channelLink, offlineAddress } = service;
  // Any channel other than "offline" is treated as online, for the tag, the place and the route
  // button alike.
  const isOffline = channel === "offline";
  // Offline shows the address and online the link. If that is empty, a text says the address is
  // pending or that the link comes after booking.
  const place = isOffline
    ? offlineAddress || t("portal.sadhuSangaHub.addressPending")
    : channelLink || t("portal.sadhuSangaHub.linkAfterBooking");
  // nextAt is compared with undefined rather than tested for truth, because 0 is a valid
  // timestamp.
  return (
    <Card name={title}>
      <View style={styles.line}>
        <Text kind="strong" lines={2} style={styles.fill}>
          {title}
        </Text>
        <Text kind="label" tone="accent">
          {t(`portal.sadhuSangaHub.tags.${isOffline ? "offline" : "online"}`)}
        </Text>
      </View>
      <Text kind="label">
        {nextAt === undefined
          ? t("portal.channelDetailsSadhu.seminars.datePending")
          : placeTime(nextAt, service.timezone, dayAndTime)}
      </Text>
      <Text kind="label" tone="secondary" lines={1}>
        {place}
      </Text>
      <ButtonRow>
        {isOffline ? (
          <Button
            kind="secondary"
            icon={Navigation}
            title={t("portal.channelDetailsSadhu.seminars.route")}
            onPress={() => showSeminarRoute(service)}
          />
        ) : null}
        <Button
          title={t("portal.channelDetailsSadhu.seminars.book")}
          onPress={() => open("ServiceDetail", { serviceId: id })}
        />
      </ButtonRow>
    </Card>
  );
}

/**
 * The title fills the line and the tag keeps its own width beside it, so a long title wraps to two
 * lines without pushing the tag out.
 */
const styles = StyleSheet.create({
  line: { flexDirection: "row", gap: 10 },
  fill: { flex: 1 },
});
