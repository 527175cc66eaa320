/*
 * Fills the shared OrderCard for the seller: the buyer and the order's contents go into the
 * middle, the buttons below the total. The buttons only start work that lives in two hooks,
 * useContact for the chat and useStatusChange for the next status. The card itself changes
 * nothing; a new status reaches it through the `order` prop once the cached list is updated.
 */
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { Avatar } from "core/ui/Avatar";
import { Button } from "core/ui/Button";
import { ButtonRow } from "core/ui/ButtonRow";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import MessageCircle from "lucide-react-native/icons/message-circle";
import Pencil from "lucide-react-native/icons/pencil";
import Phone from "lucide-react-native/icons/phone";
import { StyleSheet, View } from "react-native";
import type { MarketOrder } from "../marketRecords";
import { OrderCard } from "./OrderCard";
import { OrderContents } from "./OrderContents";
import { SELLER_STATUS_TRANSITIONS } from "./orderStatuses";
import { useContact } from "./useContact";
import { useStatusChange } from "./useStatusChange";

/** An order as its seller sees it, with the next actions. */
export function SellerOrderCard({ order }: { order: MarketOrder }) {
  const format = useFormat();
  return (
    <OrderCard order={order} date={format.dayAndTime(order.CreatedAt)} actions={<Actions order={order} />}>
      <Buyer order={order} />
      <OrderContents order={order} />
    </OrderCard>
  );
}

function Buyer({ order: { buyerInfo, buyerName, buyerPhone } }: { order: MarketOrder }) {
  const { colors } = useTheme();
  // The whole row depends on `buyerInfo`, which also supplies the avatar. A name or phone number
  // on the order alone doesn't make it appear.
  if (!buyerInfo) return null;
  // The name on the order comes first, then those in `buyerInfo`. `||` also skips empty strings,
  // which `??` would keep: "" for both `buyerName` and `spiritualName` gives `karmicName`.
  const name = buyerName || buyerInfo.spiritualName || buyerInfo.karmicName;
  return (
    <View style={styles.row}>
      <Avatar name={name} url={buyerInfo.avatarUrl} size={40} />
      <View style={styles.texts}>
        <Text kind="strong" lines={2}>
          {name}
        </Text>
        {buyerPhone ? (
          <View style={styles.phone}>
            <Phone size={13} color={colors.textSecondary} />
            <Text kind="caption" tone="secondary" selectable>
              {buyerPhone}
            </Text>
          </View>
        ) : null}
      </View>
    </View>
  );
}

function Actions({ order }: { order: MarketOrder }) {
  const { t } = useTranslation();
  const contact = useContact(order);
  // This is the hook's result, not the order's status. `isRunning` covers the request only, so the
  // button isn't busy while the dialog is still open.
  const status = useStatusChange(order);
  // `completed` and `cancelled` have no further moves, so the button is left out; otherwise it
  // would open a dialog without choices. A `dispute` keeps it, as it can still become `cancelled`.
  const canMove = SELLER_STATUS_TRANSITIONS[order.status].length > 0;
  return (
    <ButtonRow>
      <Button
        icon={MessageCircle}
        title={t("market.soldOrders.contact")}
        onPress={contact.run}
        busy={contact.isRunning}
        style={styles.action}
      />
      {canMove ? (
        <Button
          kind="secondary"
          icon={Pencil}
          title={t("market.soldOrders.update")}
          onPress={status.choose}
          busy={status.isRunning}
          style={styles.action}
        />
      ) : null}
    </ButtonRow>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: 10 },
  texts: { flex: 1 },
  phone: { flexDirection: "row", alignItems: "center", gap: 5 },
  action: { minHeight: 46, paddingVertical: 8 },
});
