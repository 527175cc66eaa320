/*
 * Lists the bookings made for the user's services, filtered by a tab. The chosen tab is the
 * screen's only state of its own: it selects the query, whose result feeds the header's count, the
 * stale note and the list.
 */
import { useTranslation } from "core/language/useTranslation";
import { usePolling } from "core/query/usePolling";
import { useReadPages } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { PagedList } from "core/ui/PagedList";
import { StaleNote } from "core/ui/StaleNote";
import { Empty } from "core/ui/states";
import LayoutGrid from "lucide-react-native/icons/layout-grid";
import { useState } from "react";
import { ServicesScreen } from "../../ServicesScreen";
import { BookingSkeletons } from "../BookingSkeletons";
import { BookingsHeader } from "../BookingsHeader";
import { type IncomingTab, incomingBookingsQuery } from "../bookingsQueries";
import { IncomingBooking } from "./IncomingBooking";
import { StateTabs } from "./StateTabs";

/** Bookings of the user's services. */
export default function IncomingBookingsScreen() {
  const { t } = useTranslation();
  const [tab, setTab] = useState<IncomingTab>("pending");
  // The tab is part of the query key, so each tab is cached apart with its own limit. `data` is
  // the last page alone, which is enough because every further page asks for the whole list again
  // with a limit 50 higher.
  const bookings = useReadPages(incomingBookingsQuery(useUserId(), tab));
  usePolling(bookings.refetch);
  // The count is the server's total for the tab, not the number of bookings loaded so far, and is
  // undefined until the first answer.
  const header = (
    <BookingsHeader
      title={t("portal.incomingBookings.headerTitle")}
      detail={t("portal.incomingBookings.headerSubtitle")}
      count={bookings.data?.total}
    />
  );
  // The list is keyed by tab, so switching mounts a new one that keeps no state from the tab
  // before.
  return (
    <ServicesScreen header={header}>
      <StaleNote query={bookings} />
      <StateTabs value={tab} onChange={setTab} />
      <PagedList
        key={tab}
        query={bookings}
        items={bookings.data?.bookings}
        renderItem={(booking) => <IncomingBooking booking={booking} />}
        loading={<BookingSkeletons />}
        empty={
          <Empty
            icon={LayoutGrid}
            title={t(`portal.incomingBookings.empty.${tab}`)}
            body={t("portal.incomingBookings.empty.subtitle")}
          />
        }
        endSpace={40}
      />
    </ServicesScreen>
  );
}
