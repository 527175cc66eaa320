/*
 * Creates or edits a shop, depending on whether there is a `shopId`. The form starts from empty
 * values or from the loaded shop, and nothing but the state of the query is shown until they are
 * there. Pressing the button looks for a fault first and hands it to `check` together with the
 * save. A finished save shows a message and then closes the screen.
 */
import { useTranslation } from "core/language/useTranslation";
import { useClose } from "core/navigation/useClose";
import { useRecordForm } from "core/query/useRecordForm";
import { useUserId } from "core/session/UserProvider";
import { Button } from "core/ui/Button";
import { dialog } from "core/ui/dialog";
import { useFault } from "core/ui/FormField";
import { Screen } from "core/ui/Screen";
import { showFailure } from "core/ui/showFailure";
import { ReadState } from "core/ui/states";
import { Text } from "core/ui/Text";
import { StyleSheet } from "react-native";
import { marketKeys } from "../../marketQueries";
import { marketService } from "../../marketService";
import { ShopFields } from "./ShopFields";
import { emptyShop, fillShop, findShopFault, type ShopValues, writeShop } from "./shopValues";

interface Props {
  /** Undefined for a new shop. */
  shopId?: number;
  /** Initial category of a new shop. */
  firstCategory?: string;
}

export function ShopForm({ shopId, firstCategory = "other" }: Props) {
  const { t } = useTranslation();
  const userId = useUserId();
  const close = useClose();
  const { check, formOf } = useFault<ShopValues>();
  const { values, change, save, query } = useRecordForm({
    queryKey: [userId, "market", "shopForm", shopId],
    // A new shop starts from local values without any request. Both branches return form values
    // rather than a record, which is why `fill` below hands them through unchanged.
    queryFn: async () => {
      if (!shopId) return { ...emptyShop, category: firstCategory };
      return fillShop(await marketService.getShop(shopId));
    },
    fill: (shop: ShopValues) => shop,
    pictures: { logo: marketService.uploadShopLogo, cover: marketService.uploadShopCover },
    write: writeShop,
    // The same request body serves both cases, and only the id decides between updating and
    // creating.
    save: (shop) => (shopId ? marketService.updateShop(shopId, shop) : marketService.createShop(shop)),
    isNew: !shopId,
    invalidates: [marketKeys.all(userId)],
    whileOpen: true,
    // The message is awaited, so the screen closes after it and not underneath it.
    onSaved: async () => {
      const message = t(shopId ? "market.shop.updated" : "market.shop.createSuccess");
      await dialog.alert({ title: t("common.success"), message });
      close();
    },
    onFailure: (error) => showFailure(error, "market.shop.createError"),
  });
  const title = t(shopId ? "market.shop.edit" : "market.shop.create");
  // The query has given no values yet, either because it is still running or because it failed.
  // `ReadState` gets the query to show which.
  if (!values)
    return (
      <Screen title={title}>
        <ReadState query={query} />
      </Screen>
    );

  // The last argument is true only while a new shop is being created, and stays false during an
  // update.
  const form = formOf(values, change, !shopId && save.isRunning);
  // The fault is looked up at the time of the press, from the values of the latest render.
  const submit = () => check(findShopFault(values), save.run);
  return (
    <Screen title={title} variant="market" scroll>
      {shopId ? null : <Text tone="secondary">{t("market.shop.createSubtitle")}</Text>}
      <ShopFields form={form} />
      <Button
        title={t(shopId ? "market.product.saveChanges" : "market.shop.createBtn")}
        onPress={submit}
        busy={save.isRunning}
        style={styles.save}
      />
      {shopId ? null : (
        <Text kind="caption" tone="secondary" align="center">
          {t("market.shop.disclaimer")}
        </Text>
      )}
    </Screen>
  );
}

const styles = StyleSheet.create({ save: { marginTop: 8 } });
