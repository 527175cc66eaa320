import { getTranslation, useTranslation } from "core/language/useTranslation";
import { goBack, open } from "core/navigation/open";
import { ProtectedScreen } from "core/session/ProtectedScreen";
import { Button } from "core/ui/Button";
import { dialog } from "core/ui/dialog";
import { Screen } from "core/ui/Screen";
import { Empty, Loading } from "core/ui/states";
import { Text } from "core/ui/Text";
import ShoppingCart from "lucide-react-native/icons/shopping-cart";
import { type RefObject, useRef, useState } from "react";
import type { TextInput } from "react-native";
import { dropLines, findNextOrder } from "../cart/cart";
import { useMarketCart } from "../cart/useMarketCart";
import type { CheckoutItem } from "../marketRecords";
import type { CheckoutParams } from "../routes";
import { ContactFields } from "./ContactFields";
import { DeliveryFields } from "./DeliveryFields";
import { Items } from "./Items";
import { emptyDetails, type OrderDetails } from "./orderDetails";
import { PaymentChoice } from "./PaymentChoice";
import { Summary } from "./Summary";
import { useLines } from "./useLines";
import { usePlacing } from "./usePlacing";

export default function CheckoutScreen(params: CheckoutParams) {
  return <ProtectedScreen>{params.items?.length ? <Chosen {...params} /> : <FromCart />}</ProtectedScreen>;
}

/** What was chosen on a product's page or in a channel. */
function Chosen({ items: wanted = [], ...params }: CheckoutParams) {
  const [items, setItems] = useState(wanted);
  const [shown, setShown] = useState(wanted);
  // Something else was chosen while the checkout was open.
  if (shown !== wanted) {
    setShown(wanted);
    setItems(wanted);
  }
  const askToLeave = async () => {
    const { t } = getTranslation();
    const isLeaving = await dialog.confirm({
      title: t("market.checkout.emptyCart"),
      message: t("market.checkout.cannotRemoveLast"),
      yes: t("market.checkout.goBack"),
    });
    if (isLeaving) goBack();
  };
  const change = (next: CheckoutItem[]) => (next.length > 0 ? setItems(next) : void askToLeave());
  return <Checkout items={items} onItems={change} occasion={wanted} {...params} />;
}

/** What lies in the cart, as far as one shop can send it. */
function FromCart() {
  const { t } = useTranslation();
  const [cart, changeCart] = useMarketCart();
  if (!cart) return <Loading />;
  const items = findNextOrder(cart);
  const shopId = items[0]?.shopId;
  if (!shopId) return <NothingToBuy />;
  const change = (next: CheckoutItem[]) =>
    void changeCart((now) => [
      ...dropLines(now, items),
      ...next.map(({ productId, variantId, quantity }) => ({ shopId, productId, variantId, quantity })),
    ]);
  const count = cart.length - items.length;
  return (
    <Checkout
      items={items}
      onItems={change}
      onPlaced={() => change([])}
      shopId={shopId}
      occasion={shopId}
      hint={count > 0 ? t("market.cart.others", { count }) : undefined}
    />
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

interface Props extends Omit<CheckoutParams, "items"> {
  items: CheckoutItem[];
  onItems: (items: CheckoutItem[]) => void;
  onPlaced?: () => void;
  /** For what the checkout was opened. Whoever buys something else there is still the same. */
  occasion?: unknown;
  /** Stands below the goods. */
  hint?: string;
}

function Checkout({ items, onItems, onPlaced, occasion, hint, prefillBuyerNote = "", ...origin }: Props) {
  const { t } = useTranslation();
  const [details, setDetails] = useState({ ...emptyDetails, buyerNote: prefillBuyerNote });
  const change = (changes: Partial<OrderDetails>) => setDetails((now) => ({ ...now, ...changes }));
  const [known, setKnown] = useState(occasion);
  if (known !== occasion) {
    setKnown(occasion);
    change({ buyerNote: prefillBuyerNote });
  }

  const name = useRef<TextInput>(null);
  const address = useRef<TextInput>(null);
  const { query, lines, total, checkTotal } = useLines(items);
  const isInRoubles = lines.every(({ currency }) => currency === "RUB");
  const paymentMethod = isInRoubles ? details.paymentMethod : "external";
  const placing = usePlacing({ lines, details: { ...details, paymentMethod }, origin, checkTotal, onPlaced });

  const order = async () => {
    const isMissing = (text: string) => text.trim() === "";
    if (isMissing(details.buyerName)) await askFor(name, t("market.checkout.enterName"));
    else if (details.deliveryType === "delivery" && isMissing(details.deliveryAddress))
      await askFor(address, t("market.checkout.enterAddress"));
    else await placing.run();
  };
  const askFor = async (field: RefObject<TextInput | null>, message: string) => {
    await dialog.alert({ title: t("market.checkout.required"), message });
    field.current?.focus();
  };
  return (
    <Screen title={t("market.checkout.title")} variant="market" scroll>
      <Items
        query={query}
        lines={lines}
        onChange={(index, quantity) =>
          onItems(items.with(index, { ...(items[index] as CheckoutItem), quantity }))
        }
        onRemove={(index) => onItems(items.toSpliced(index, 1))}
      />
      {hint ? <Text tone="secondary">{hint}</Text> : null}
      <DeliveryFields details={details} onChange={change} addressRef={address} />
      <ContactFields details={details} onChange={change} nameRef={name} />
      <PaymentChoice value={paymentMethod} isInRoubles={isInRoubles} onChange={change} />
      <Summary lines={lines} total={total} details={{ ...details, paymentMethod }} />
      <Button
        title={t("market.checkout.place")}
        onPress={order}
        busy={placing.isRunning}
        disabled={paymentMethod === "qmx" && total === undefined}
      />
    </Screen>
  );
}
