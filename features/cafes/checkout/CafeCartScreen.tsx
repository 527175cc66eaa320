/*
 * Shows the checkout while there is something in the cart, and an empty state or a loading
 * indicator otherwise. The cart comes from `useCart`, while the details the guest types are local
 * to `Checkout` and are merged through `change`. Pressing the button checks those details against
 * the cart and the loaded cafe, and hands `placing.run` on to be run from there.
 * `placing.isRunning` is shared by the form, the button and the guard for unsaved input, so they
 * agree on whether an order is under way.
 */
import { useTranslation } from "core/language/useTranslation";
import { goBackOr } from "core/navigation/open";
import { useUnsavedChanges } from "core/navigation/useUnsavedChanges";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { Button } from "core/ui/Button";
import { dialog } from "core/ui/dialog";
import { FormField, useFault } from "core/ui/FormField";
import { Header } from "core/ui/Header";
import { IconButton } from "core/ui/IconButton";
import { Screen } from "core/ui/Screen";
import { Empty, Loading } from "core/ui/states";
import { Text } from "core/ui/Text";
import ShoppingCart from "lucide-react-native/icons/shopping-cart";
import Trash from "lucide-react-native/icons/trash-2";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { cafePageQuery } from "../cafesQueries";
import { useCart } from "../cart/CafeCartProvider";
import type { Cart } from "../cart/cart";
import { useRoubles } from "../useRoubles";
import { CartLines } from "./CartLines";
import { emptyDetails, findMissing, type OrderDetails } from "./orderDetails";
import { PaymentChoice } from "./PaymentChoice";
import { ReceivingChoice } from "./ReceivingChoice";
import { Summary } from "./Summary";
import { usePlacing } from "./usePlacing";

/** The cart and the checkout form. */
export default function CafeCartScreen() {
  const { t } = useTranslation();
  const { cart } = useCart();
  // Kept here and not in `Checkout`, which is unmounted as soon as the cart is cleared and would
  // lose it.
  const [isAccepted, setAccepted] = useState(false);
  if (!isAccepted && cart && cart.items.length > 0)
    return <Checkout cart={cart} onAccepted={() => setAccepted(true)} />;
  // After acceptance the cart may already be gone. The loading state then prevents the empty-cart
  // message from appearing straight after a successful order.
  return <Screen title={t("cafe.cart.cart")}>{isAccepted ? <Loading /> : <EmptyCart />}</Screen>;
}

function EmptyCart() {
  const { t } = useTranslation();
  return (
    <Empty icon={ShoppingCart} title={t("cafe.cart.empty")} body={t("cafe.cart.emptyInfo")}>
      <Button title={t("cafe.cart.backToMenu")} onPress={() => goBackOr("CafeHome")} />
    </Empty>
  );
}

function Checkout({ cart, onAccepted }: { cart: Cart; onAccepted: () => void }) {
  const { t } = useTranslation();
  const roubles = useRoubles();
  // Lives as long as `Checkout` is mounted, so the input is gone once the cart is emptied.
  const [details, setDetails] = useState(emptyDetails);
  // Uses the same query as the cafe page, so cached data can be shared. Until it has loaded,
  // `cafe` is undefined, and `ReceivingChoice` and `findMissing` have to cope with that.
  const { data } = useRead(cafePageQuery(useUserId(), cart.cafeId));
  const cafe = data?.cafe;
  // Merges into the latest details, so two changes in quick succession don't overwrite each other.
  const change = (changes: Partial<OrderDetails>) => setDetails((now) => ({ ...now, ...changes }));
  const placing = usePlacing(cart, details, onAccepted);
  const { name, comment, address, phone } = details;
  // The four texts are joined, so one non-blank field is enough to count as unsaved input; spaces
  // alone don't count. Choices such as the order type aren't included.
  useUnsavedChanges(`${name}${comment}${address}${phone}`.trim() !== "", placing.isRunning);
  const { check, formOf } = useFault<OrderDetails>();
  const form = formOf(details, change, placing.isRunning);
  // `placing.run` is passed as a callback, not called here, so `check` decides from the result of
  // `findMissing` whether to run it.
  const place = () => check(findMissing(cart, details, cafe), placing.run);
  const footer = (
    <Button
      title={`${t("cafe.cart.placeOrder")} · ${roubles(cart.total)}`}
      onPress={place}
      busy={placing.isRunning}
    />
  );
  return (
    <Screen header={<Header title={t("cafe.cart.cart")} actions={<ClearCart />} />} scroll footer={footer}>
      <Text kind="heading">{cart.cafeName}</Text>
      <ReceivingChoice cart={cart} cafe={cafe} form={form} />
      <CartLines items={cart.items} />
      <View style={styles.section}>
        <Text kind="heading">{t("cafe.cart.additional")}</Text>
        <FormField form={form} name="name" placeholder={t("cafe.cart.namePlaceholder")} autoComplete="name" />
        <FormField
          form={form}
          name="comment"
          placeholder={t("cafe.cart.commentPlaceholder")}
          maxLength={2000}
          multiline
          isLow
        />
      </View>
      <PaymentChoice form={form} price={cart.total} payment={placing} />
      <Summary cart={cart} />
    </Screen>
  );
}

function ClearCart() {
  const { t } = useTranslation();
  const { clearCart } = useCart();
  // The cart is cleared only after the guest confirms. `isAccepted` is still false then, so the
  // screen switches to `EmptyCart`, not to the loading state.
  const clear = async () => {
    const [title, message] = [t("cafe.cart.clear"), t("cafe.cart.clearConfirm")];
    if (await dialog.confirm({ title, message, yes: title, danger: true })) clearCart();
  };
  return <IconButton icon={Trash} label={t("cafe.cart.clear")} onPress={clear} />;
}

const styles = StyleSheet.create({ section: { gap: 10 } });
