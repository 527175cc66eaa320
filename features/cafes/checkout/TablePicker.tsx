/*
 * Shows the tables of the cart's cafe in a sheet and stores the tapped one in the cart. The grid
 * marks the table whose id the cart already holds and disables reserved ones. Choosing a table and
 * switching to the code scanner both close the sheet through `onClose`; the parent owns whether it
 * is open.
 */
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { IconButton } from "core/ui/IconButton";
import { Sheet } from "core/ui/Sheet";
import { Empty, ReadState } from "core/ui/states";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import ScanQrCode from "lucide-react-native/icons/scan-qr-code";
import Utensils from "lucide-react-native/icons/utensils";
import { StyleSheet, View } from "react-native";
import type { CafeTable } from "../cafeRecords";
import { tablesQuery } from "../cafesQueries";
import { useCart } from "../cart/CafeCartProvider";
import type { Cart } from "../cart/cart";

/** Table picker for guests who haven't scanned a table code. */
export function TablePicker({ cart, onClose }: { cart: Cart; onClose: () => void }) {
  const { t } = useTranslation();
  const { setTableInfo } = useCart();
  // Loaded data wins over the query's state, so loading and failure are shown only while there are
  // no tables to list. An empty list is still data: it gets the empty notice, not the loading
  // state.
  const tables = useRead(tablesQuery(useUserId(), cart.cafeId));
  const scan = () => {
    // The sheet is closed first so that it doesn't stay open in the checkout behind the scanner.
    onClose();
    open("QRScanner");
  };
  // The number is stored beside the id because `TableRow` builds its text from the cart alone,
  // without reading the tables.
  const choose = ({ id, number }: CafeTable) => {
    setTableInfo(id, number);
    onClose();
  };
  return (
    <Sheet
      title={t("cafe.staff.tables.title")}
      mark={<IconButton icon={ScanQrCode} label={t("cafe.qr.title")} onPress={scan} />}
      onClose={onClose}
    >
      {tables.data?.length === 0 ? <Empty icon={Utensils} title={t("app.empty")} /> : null}
      {tables.data ? (
        <View style={styles.grid}>
          {tables.data.map((table) => (
            <Table
              key={table.id}
              table={table}
              isChosen={table.id === cart.tableId}
              onPress={() => choose(table)}
            />
          ))}
        </View>
      ) : (
        <ReadState query={tables} failedText={t("cafe.staff.tables.loadError")} />
      )}
    </Sheet>
  );
}

interface TableProps {
  table: CafeTable;
  isChosen: boolean;
  onPress: () => void;
}

/**
 * One cell of the grid, with number, seats and, for a reserved table, the time of the reservation.
 * It can't be pressed while reserved.
 */
function Table({ table: { number, name, seats, reservedAt }, isChosen, onPress }: TableProps) {
  const { t } = useTranslation();
  const format = useFormat();
  const { colors, inks } = useTheme();
  // A reservation outranks the choice: a chosen table that has since been reserved gets the danger
  // edge, though its background still marks it as chosen.
  const edge = reservedAt ? colors.danger : isChosen ? colors.accent : colors.border;
  // Spoken text for the whole cell. Empty parts are dropped before joining, so table 5 without a
  // name and with 4 seats gives "5, " and the seat count, without a doubled comma.
  const label = [number, name, t("cafe.staff.tables.seatsCount", { count: seats })]
    .filter(Boolean)
    .join(", ");
  return (
    <Touchable
      label={label}
      selected={isChosen}
      disabled={reservedAt !== ""}
      onPress={onPress}
      style={[
        styles.table,
        { borderColor: edge, backgroundColor: isChosen ? colors.accentSoft : colors.surface },
      ]}
    >
      <Utensils size={20} color={reservedAt ? inks.danger : inks.accent} />
      <Text kind="title" lines={1}>
        {number}
      </Text>
      <Text kind="caption" tone="secondary">{`${seats} 🪑`}</Text>
      {reservedAt ? (
        <Text kind="label" tone="danger">
          {format.time(reservedAt)}
        </Text>
      ) : null}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: "row", flexWrap: "wrap", gap: 10 },
  table: {
    flexBasis: "29%",
    flexGrow: 1,
    maxWidth: "32%",
    minHeight: 104,
    alignItems: "center",
    justifyContent: "center",
    gap: 2,
    padding: 8,
    borderWidth: 1,
    borderRadius: 18,
  },
});
