/*
 * Shows the user's bookings page by page under a row of tabs. The chosen tab goes into the query,
 * and `isInTab` then checks the loaded bookings against the current time, because the server's
 * filter is coarser than the tabs. The filtered list feeds both the header's count and the paged
 * list, and the query is also handed to polling.
 */
import { useNow } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { usePolling } from "core/query/usePolling";
import { useReadPages } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { Button } from "core/ui/Button";
import { ChipRow } from "core/ui/ChipRow";
import { column } from "core/ui/column";
import { PagedList } from "core/ui/PagedList";
import { StaleNote } from "core/ui/StaleNote";
import { Empty } from "core/ui/states";
import CalendarDays from "lucide-react-native/icons/calendar-days";
import CircleCheck from "lucide-react-native/icons/circle-check";
import CircleX from "lucide-react-native/icons/circle-x";
import Clock from "lucide-react-native/icons/clock";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { ServicesScreen } from "../../ServicesScreen";
import { BookingSkeletons } from "../BookingSkeletons";
import { BookingsHeader } from "../BookingsHeader";
import { myBookingsQuery } from "../bookingsQueries";
import { type BookingTab, bookingTabs, isInTab } from "./bookingTabs";
import { MyBooking } from "./MyBooking";

/**
 * The chips look icons up by tab value, so a new entry in `bookingTabs` needs one here too.
 */
const icons = { all: CalendarDays, upcoming: Clock, past: CircleCheck, cancelled: CircleX };

/** The user's own bookings. */
export default function MyBookingsScreen() {
  const { t } = useTranslation();
  const now = useNow();
  const [tab, setTab] = useState<BookingTab>("all");
  const bookings = useReadPages(myBookingsQuery(useUserId(), tab));
  usePolling(bookings.refetch);
  const { data, hasNextPage } = bookings;
  // Stays undefined until data arrives. A confirmed booking that ended this morning can still come
  // back for "upcoming", whose server filter goes by date, and is dropped here.
  const shown = data?.bookings.filter((booking) => isInTab(tab, booking, now));
  // While pages remain, the filtered count covers only what is loaded, so the server's total is
  // shown. With 20 of 45 loaded the header says 45; once all 45 are loaded and 40 pass the filter,
  // it says 40.
  const header = (
    <BookingsHeader
      title={t("portal.myBookings.headerTitle")}
      detail={t("portal.myBookings.headerSubtitle")}
      count={hasNextPage ? data?.total : shown?.length}
    />
  );
  // The list is keyed by tab, so switching tabs mounts a new list and no state inside it carries
  // over.
  return (
    <ServicesScreen header={header}>
      <StaleNote query={bookings} />
      <View style={styles.tabs}>
        <ChipRow
          options={bookingTabs.map((value) => ({
            value,
            title: t(`portal.myBookings.tabs.${value}`),
            icon: icons[value],
          }))}
          value={tab}
          onChange={setTab}
          solid
        />
      </View>
      <PagedList
        key={tab}
        query={bookings}
        items={shown}
        renderItem={(booking) => <MyBooking booking={booking} />}
        loading={<BookingSkeletons />}
        empty={<NoBookings tab={tab} />}
      />
    </ServicesScreen>
  );
}

function NoBookings({ tab }: { tab: BookingTab }) {
  const { t } = useTranslation();
  return (
    <Empty
      icon={CalendarDays}
      title={t(`portal.myBookings.empty.${tab}`)}
      body={t("portal.myBookings.empty.subtitle")}
    >
      <Button title={t("portal.myBookings.empty.cta")} onPress={() => open("ServicesHome")} />
    </Empty>
  );
}

const styles = StyleSheet.create({ tabs: { ...column, paddingHorizontal: 16, paddingVertical: 8 } });
