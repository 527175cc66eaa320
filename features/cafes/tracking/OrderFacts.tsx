/*
 * Shows the general facts of an order as a card of icon lines: cafe, order type, table, payment
 * and time. Table and payment appear only when the order has them, so a takeaway without a table
 * number simply has one line less.
 */
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { Card } from "core/ui/Card";
import { IconLine } from "core/ui/IconLine";
import { Text } from "core/ui/Text";
import Clock from "lucide-react-native/icons/clock";
import MapPin from "lucide-react-native/icons/map-pin";
import Tag from "lucide-react-native/icons/tag";
import Utensils from "lucide-react-native/icons/utensils";
import Wallet from "lucide-react-native/icons/wallet";
import type { CafeOrder } from "../cafeRecords";
import { namePayment } from "../namePayment";

export function OrderFacts({ order }: { order: CafeOrder }) {
  const { t } = useTranslation();
  const format = useFormat();
  const { cafeInfo, orderType, tableInfo, createdAt, paymentMethod } = order;
  // Partial, because `orderType` may hold a value that is not listed. The lookup then gives
  // undefined and the line shows the raw type instead, so it is never blank for an unlisted type.
  const types: Partial<Record<string, string>> = {
    dine_in: t("cafe.form.dineIn"),
    takeaway: t("cafe.form.takeaway"),
    delivery: t("cafe.form.delivery"),
  };
  return (
    <Card>
      <Text kind="heading">{t("cafe.tracking.info")}</Text>
      <IconLine icon={Utensils} text={cafeInfo.name} selectable />
      <IconLine icon={Tag} text={types[orderType] ?? orderType} />
      {tableInfo.number ? (
        <IconLine icon={MapPin} text={t("cafe.table", { number: tableInfo.number })} />
      ) : null}
      {paymentMethod ? <IconLine icon={Wallet} text={namePayment(paymentMethod, t)} /> : null}
      <IconLine icon={Clock} text={format.dayMonthAndTime(createdAt)} />
    </Card>
  );
}
