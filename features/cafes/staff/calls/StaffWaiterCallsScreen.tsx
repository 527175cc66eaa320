/*
 * Lists a café's waiter calls, with those still waiting on top and a banner that counts them. The
 * list, the banner and the alarm all derive from one polled query, so they always describe the
 * same data. Accepting and completing happen in the cards.
 */
import { useTranslation } from "core/language/useTranslation";
import { usePolling } from "core/query/usePolling";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { Header } from "core/ui/Header";
import { IconButton } from "core/ui/IconButton";
import { PagedList } from "core/ui/PagedList";
import { Screen } from "core/ui/Screen";
import { StaleNote } from "core/ui/StaleNote";
import { Empty } from "core/ui/states";
import Hand from "lucide-react-native/icons/hand";
import RefreshCw from "lucide-react-native/icons/refresh-cw";
import type { StaffParams } from "../../routes";
import { callsQuery } from "../staffQueries";
import { useAlarm } from "../useAlarm";
import { CallCard } from "./CallCard";
import { findWaiting, sortCalls } from "./calls";
import { WaitingBanner } from "./WaitingBanner";

/** Waiter calls, with the tables they come from. */
export default function StaffWaiterCallsScreen({ cafeId }: StaffParams) {
  const { t } = useTranslation();
  const calls = useRead(callsQuery(useUserId(), cafeId));
  usePolling(calls.refetch);
  // Taken from the full list, before sorting shortens it. Gives an empty list while nothing is
  // loaded.
  const waiting = findWaiting(calls.data);
  // Ids tell more than a count: if one call is accepted as another comes in, the count stays the
  // same but the ids differ.
  useAlarm(waiting);
  // Does the same as a round of polling, only at once.
  const refresh = (
    <IconButton
      icon={RefreshCw}
      label={t("cafe.staff.waiterCalls.refresh")}
      onPress={() => void calls.refetch()}
    />
  );
  return (
    <Screen header={<Header title={t("cafe.staff.waiterCalls.title")} actions={refresh} />}>
      <StaleNote query={calls} />
      <WaitingBanner count={waiting.length} />
      <PagedList
        query={calls}
        items={calls.data && sortCalls(calls.data)}
        renderItem={(call) => <CallCard cafeId={cafeId} call={call} />}
        failedText={t("cafe.staff.waiterCalls.loadError")}
        empty={
          <Empty
            icon={Hand}
            title={t("cafe.staff.waiterCalls.noCalls")}
            body={t("cafe.staff.waiterCalls.noCallsDesc")}
          />
        }
      />
    </Screen>
  );
}
