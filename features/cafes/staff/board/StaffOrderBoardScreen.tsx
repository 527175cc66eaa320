/*
 * Shows a café's open orders in three columns, with the day's figures above and links to other
 * tools below. Orders and waiter calls are two separate queries, both polled, and both feed an
 * alarm. Order cards and the sheet change orders on the server and invalidate the board's key, so
 * changes come back through the query and not through local state. The only state here is the id
 * of the opened order.
 */
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { usePolling } from "core/query/usePolling";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { Header } from "core/ui/Header";
import { IconButton } from "core/ui/IconButton";
import { Screen } from "core/ui/Screen";
import { StaleNote } from "core/ui/StaleNote";
import { ReadState } from "core/ui/states";
import Hand from "lucide-react-native/icons/hand";
import { useState } from "react";
import { ScrollView, StyleSheet, useWindowDimensions } from "react-native";
import { cafeService } from "../../cafeService";
import { cafesKeys } from "../../cafesQueries";
import type { StaffParams } from "../../routes";
import { findWaiting } from "../calls/calls";
import { WaitingBanner } from "../calls/WaitingBanner";
import { callsQuery } from "../staffQueries";
import { useAlarm } from "../useAlarm";
import { BoardFigures } from "./BoardFigures";
import { BoardLinks } from "./BoardLinks";
import { OrderColumn } from "./OrderColumn";
import { OrderSheet } from "./OrderSheet";

/**
 * Each name is a field of the board's data and also the end of a translation key, so it must match
 * both.
 */
const columns = [
  { name: "new", tone: "warning" },
  { name: "preparing", tone: "accent" },
  { name: "ready", tone: "success" },
] as const;

/** Open orders, for the kitchen and the waiters. */
export default function StaffOrderBoardScreen({ cafeId, cafeName }: StaffParams) {
  const { t } = useTranslation();
  const userId = useUserId();
  // Follows rotation and resizing. A width of 1000 gives columns of about 317, a third of 952; a
  // width of 390 gives about 296, which is 76 % of the screen.
  const { width } = useWindowDimensions();
  // The café id keeps the boards of several cafés apart in the cache.
  const board = useRead({
    queryKey: [...cafesKeys.all(userId), "board", cafeId],
    queryFn: () => readBoard(cafeId),
    staleTime: 0,
  });
  const calls = useRead(callsQuery(userId, cafeId));
  usePolling(board.refetch);
  usePolling(calls.refetch);
  const { data, refetch } = board;
  // Empty until the calls have loaded, so the alarm hook can run on every render.
  const calling = findWaiting(calls.data);
  useAlarm(calling);
  // Orders in the new column with another status are left out, so accepting an order takes its id
  // off the alarm's list.
  useAlarm(data?.new.filter(({ status }) => status === "new").map(({ id }) => id) ?? []);
  const [openId, setOpenId] = useState<number>();
  // Searches all columns, since an order can move to another one while its sheet is open. If it
  // has left the board, nothing is found and the sheet goes away.
  const shown = data && columns.flatMap(({ name }) => data[name]).find(({ id }) => id === openId);
  // Three columns on a tablet. On a phone a column leaves part of the next one visible, as a hint to scroll.
  const column = Math.max((width - 48) / 3, Math.min(width * 0.76, 300));
  const params = { cafeId, cafeName };
  const openCalls = () => open("StaffWaiterCalls", params);
  const toCalls = <IconButton icon={Hand} label={t("cafe.staff.waiterCalls.title")} onPress={openCalls} />;
  return (
    <Screen
      header={
        <Header
          title={cafeName}
          name={t("cafe.staff.board.title")}
          detail={t("cafe.staff.board.title")}
          actions={toCalls}
        />
      }
      footer={<BoardLinks params={params} />}
    >
      {data ? (
        <>
          <StaleNote query={board} />
          <WaitingBanner count={calling.length} onPress={openCalls} />
          <BoardFigures stats={data.stats} />
          <ScrollView horizontal style={styles.board} contentContainerStyle={styles.columns}>
            {columns.map(({ name, tone }) => (
              <OrderColumn
                key={name}
                title={t(`cafe.staff.board.columns.${name}`)}
                tone={tone}
                orders={data[name]}
                width={column}
                onOpen={setOpenId}
                onRefresh={refetch}
              />
            ))}
          </ScrollView>
          {shown ? <OrderSheet order={shown} onClose={() => setOpenId(undefined)} /> : null}
        </>
      ) : (
        <ReadState query={board} failedText={t("cafe.staff.board.refreshError")} />
      )}
    </Screen>
  );
}

/**
 * Loads both at once. If either request fails, the whole read fails, so figures and orders always
 * come from the same read.
 */
async function readBoard(cafeId: number) {
  const [orders, stats] = await Promise.all([
    cafeService.getActiveOrders(cafeId),
    cafeService.getOrderStats(cafeId),
  ]);
  return { ...orders, stats };
}

const styles = StyleSheet.create({
  board: { flex: 1 },
  columns: { paddingHorizontal: 12, flexGrow: 1 },
});
