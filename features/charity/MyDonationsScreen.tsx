/*
 * Shows the user's donations as cards in a paged list, with a note when there are none. The query
 * waits for a user id, then reads through charityService.getMyDonations, filtered by the current
 * tradition.
 */
import { skipToken } from "@tanstack/react-query";
import { useTradition } from "core/godMode/useTradition";
import { useTranslation } from "core/language/useTranslation";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { PagedList } from "core/ui/PagedList";
import { Screen } from "core/ui/Screen";
import { Empty } from "core/ui/states";
import Calendar from "lucide-react-native/icons/calendar";
import { charityService } from "./charityService";
import { DonationCard } from "./DonationCard";

/** The user's donations. */
export default function MyDonationsScreen() {
  const { t } = useTranslation();
  const userId = useUserId();
  const tradition = useTradition();
  // The key begins with the user id and "donations", the prefix that useGift lists for
  // invalidation, so keep both in step. Without a user id, skipToken stops the request.
  const donations = useRead({
    queryKey: [userId, "donations", tradition],
    queryFn: userId === undefined ? skipToken : () => charityService.getMyDonations({ math: tradition }),
  });
  return (
    <Screen title={t("charity.myDonations.title")}>
      <PagedList
        query={donations}
        items={donations.data}
        renderItem={(donation) => <DonationCard donation={donation} />}
        empty={<Empty icon={Calendar} title={t("charity.myDonations.empty")} />}
      />
    </Screen>
  );
}
