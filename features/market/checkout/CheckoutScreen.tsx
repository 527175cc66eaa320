/*
 * Lets the buyer adjust the chosen items, fill in the details and place the order, or offers a way
 * to the market when no items were passed. `Checkout` keeps the items and the typed details as
 * state. `useLines` turns the items into lines with products and prices, and these decide which
 * payment and delivery rules apply. Lines and details then go to `usePlacing`, together with the
 * `check` and `readPrice` functions that belong to the same lines.
 */
import { useTranslation } from "core/language/useTranslation";
import { goBack, open } from "core/navigation/open";
import { useUnsavedChanges } from "core/navigation/useUnsavedChanges";
import { ProtectedScreen } from "core/session/ProtectedScreen";
import { useUserId } from "core/session/UserProvider";
import { Button } from "core/ui/Button";
import { dialog } from "core/ui/dialog";
import { useFault } from "core/ui/FormField";
import { Screen } from "core/ui/Screen";
import { Empty } from "core/ui/states";
import { Text } from "core/ui/Text";
import ShoppingCart from "lucide-react-native/icons/shopping-cart";
import { useState } from "react";
import type { CheckoutItem } from "../marketRecords";
import type { CheckoutParams } from "../routes";
import { ContactFields } from "./ContactFields";
import { DeliveryFields } from "./DeliveryFields";
import { Items } from "./Items";
import { emptyDetails, findMissing, hasWords, type OrderDetails } from "./orderDetails";
import { isFile } from "./orderLines";
import { PaymentChoice } from "./PaymentChoice";
import { Summary } from "./Summary";
import { useLines } from "./useLines";
import { usePlacing } from "./usePlacing";

export default function CheckoutScreen(params: CheckoutParams) {
  return (
    <ProtectedScreen>{params.items?.length ? <Checkout {...params} /> : <NothingToBuy />}</ProtectedScreen>
  );
}

function NothingToBuy() {
  const { t } = useTranslation();
  return (
    <Screen title={t("market.checkout.title")} variant="market">
      <Empty icon={ShoppingCart} title={t("market.checkout.emptyCart")}>
        <Button title={t("market.orders.start")} onPress={() => open("MarketHome")} />
      </Empty>
    </Screen>
  );
}

function Checkout({ items: wanted, prefillBuyerNote = "", ...origin }: CheckoutParams) {
  const { t } = useTranslation();
  const userId = useUserId();
  const [items, setItems] = useState<CheckoutItem[]>([]);
  const [typed, setTyped] = useState(emptyDetails);
  // Remembers which array the items were last taken from. The wrapping object tells "nothing taken
  // yet" apart from a `wanted` that is itself undefined.
  const [shown, setShown] = useState<{ wanted?: CheckoutItem[] }>();
  const change = (changes: Partial<OrderDetails>) => setTyped((now) => ({ ...now, ...changes }));

  // The screen was reopened with other items. Keeps the buyer's details.
  if (!shown || shown.wanted !== wanted) {
    // These setters run during render, so React renders again before showing the old items.
    // Storing `wanted` ends the loop, as the next pass finds the same array. Arrays are compared
    // by reference: an equal but new one also resets quantities and the note.
    setShown({ wanted });
    setItems(wanted ?? []);
    change({ buyerNote: prefillBuyerNote });
  }

  const { check: checkForm, formOf } = useFault<OrderDetails>();
  const { query, lines, total, price, check, readPrice } = useLines(items);
  const isInRoubles = lines.every(({ currency }) => currency === "RUB");
  // Overrides the payment without touching `typed`, so a choice of "qmx" comes back once the lines
  // left are all in roubles.
  const details: OrderDetails = isInRoubles ? typed : { ...typed, paymentMethod: "external" };
  const isOwn = lines.some(({ product }) => product?.shopInfo?.ownerId === userId);
  // A line whose product hasn't loaded doesn't count as a file, so the address stays required
  // until the product proves to be digital.
  const isSent = details.deliveryType === "delivery" && !lines.every(isFile);
  const placing = usePlacing({ lines, details, origin, check, readPrice });
  const form = formOf(details, change, placing.isRunning);
  useUnsavedChanges(hasWords(details, prefillBuyerNote), placing.isRunning);

  const remove = async (index: number) => {
    // The list never becomes empty here: the last item stays, and the buyer is asked whether to
    // leave instead.
    if (items.length > 1) return setItems(items.toSpliced(index, 1));
    const isLeaving = await dialog.confirm({
      title: t("market.checkout.emptyCart"),
      message: t("market.checkout.cannotRemoveLast"),
      yes: t("market.checkout.goBack"),
    });
    if (isLeaving) goBack();
  };
  // The price is undefined while a line has no price, and then nothing is placed even if the form
  // is complete.
  const order = () => checkForm(findMissing(details, isSent), () => price && placing.run(price));
  return (
    <Screen title={t("market.checkout.title")} variant="market" scroll>
      <Items
        query={query}
        lines={lines}
        onChange={(index, quantity) =>
          setItems(items.with(index, { ...(items[index] as CheckoutItem), quantity }))
        }
        onRemove={remove}
      />
      {lines.every(isFile) ? null : <DeliveryFields form={form} />}
      <ContactFields form={form} />
      <PaymentChoice form={form} price={price?.sum} isInRoubles={isInRoubles} payment={placing} />
      <Summary lines={lines} total={total} details={details} />
      {isOwn ? <Text align="center">{t("market.ownProduct")}</Text> : null}
      <Button
        title={t("market.checkout.place")}
        onPress={order}
        busy={placing.isRunning}
        disabled={!price || isOwn}
      />
    </Screen>
  );
}
