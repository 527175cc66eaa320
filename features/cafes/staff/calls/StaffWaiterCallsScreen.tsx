import { useTranslation } from "core/language/useTranslation";
import { useKeptFresh } from "core/query/useKeptFresh";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { Header } from "core/ui/Header";
import { IconButton } from "core/ui/IconButton";
import { PagedList } from "core/ui/PagedList";
import { Screen } from "core/ui/Screen";
import { Empty } from "core/ui/states";
import Hand from "lucide-react-native/icons/hand";
import RefreshCw from "lucide-react-native/icons/refresh-cw";
import { vibratePattern } from "platform/vibration";
import { useEffect, useRef } from "react";
import { cafeService } from "../../cafeService";
import { cafesKeys } from "../../cafesQueries";
import type { StaffParams } from "../../routes";
import { CallCard } from "./CallCard";
import { sortCalls } from "./calls";
import { WaitingBanner } from "./WaitingBanner";

/** Who is waiting for a waiter, and at which table. */
export default function StaffWaiterCallsScreen({ cafeId }: StaffParams) {
  const { t } = useTranslation();
  const userId = useUserId();
  const calls = useRead({
    queryKey: [...cafesKeys.all(userId), "calls", cafeId],
    queryFn: () => cafeService.getWaiterCalls(cafeId),
    staleTime: 0,
  });
  useKeptFresh(calls.refetch);
  const waiting = calls.data?.filter(({ status }) => status === "pending").length ?? 0;
  useAlarm(waiting);
  const refresh = (
    <IconButton
      icon={RefreshCw}
      label={t("cafe.staff.waiterCalls.refresh")}
      onPress={() => void calls.refetch()}
    />
  );
  return (
    <Screen header={<Header title={t("cafe.staff.waiterCalls.title")} actions={refresh} />}>
      <WaitingBanner count={waiting} />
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

/** Felt in the waiter's pocket whenever more people wait than before. */
function useAlarm(waiting: number) {
  const known = useRef(0);
  useEffect(() => {
    if (waiting > known.current) vibratePattern([100, 100, 100]);
    known.current = waiting;
  }, [waiting]);
}
