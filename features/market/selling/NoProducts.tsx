/*
 * Tells a seller that there are no products yet and offers a button that opens the form for a new
 * one, so an empty list isn't a dead end.
 */
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { Button } from "core/ui/Button";
import { Empty } from "core/ui/states";
import Package from "lucide-react-native/icons/package";
import Plus from "lucide-react-native/icons/plus";

/** Empty state of the product list. */
export function NoProducts() {
  const { t } = useTranslation();
  return (
    <Empty icon={Package} title={t("market.seller.noProducts")} body={t("market.seller.noProductsMsg")}>
      <Button icon={Plus} title={t("market.product.add")} onPress={() => open("CreateProduct")} />
    </Empty>
  );
}
