/*
 * Creates a product or edits an existing one, depending on whether a productId is given. The
 * record form loads or prepares the values, the sections edit them through one shared form object,
 * and submitting checks them before anything is saved. After a save the market data is refreshed,
 * a message is shown and the screen closes.
 */
import { useTranslation } from "core/language/useTranslation";
import { useClose } from "core/navigation/useClose";
import { useRecordForm } from "core/query/useRecordForm";
import { ProtectedScreen } from "core/session/ProtectedScreen";
import { useUserId } from "core/session/UserProvider";
import { Button } from "core/ui/Button";
import { dialog } from "core/ui/dialog";
import { useFault } from "core/ui/FormField";
import { Screen } from "core/ui/Screen";
import { showFailure } from "core/ui/showFailure";
import { ReadState } from "core/ui/states";
import { marketKeys } from "../../marketQueries";
import { marketService } from "../../marketService";
import { About } from "./About";
import { Price, Shipping, Stock } from "./Numbers";
import { Pictures } from "./Pictures";
import { PromoteButton } from "./PromoteButton";
import {
  emptyProduct,
  fillProduct,
  findProductFault,
  type ProductValues,
  writeProduct,
} from "./productValues";
import { Variants } from "./Variants";

interface Props {
  /** Undefined for a new product. */
  productId?: number;
}

export default function ProductEditScreen(props: Props) {
  return (
    <ProtectedScreen>
      <ProductForm {...props} />
    </ProtectedScreen>
  );
}

function ProductForm({ productId }: Props) {
  const { t } = useTranslation();
  const userId = useUserId();
  const close = useClose();
  const { check, formOf } = useFault<ProductValues>();
  const { values, change, save, query } = useRecordForm({
    queryKey: [...marketKeys.all(userId), "productForm", productId],
    // A new product skips the request and starts from emptyProduct, so both cases go through the
    // same loading path.
    queryFn: async () => (productId ? fillProduct(await marketService.getProduct(productId)) : emptyProduct),
    // Nothing is left to convert, because queryFn already returns form values.
    fill: (product: ProductValues) => product,
    counts: ["stock"],
    pictures: { mainPicture: marketService.uploadProductImage, pictures: marketService.uploadProductImage },
    write: writeProduct,
    // Receives the output of writeProduct, not the raw form values.
    save: (product) =>
      productId ? marketService.updateProduct(productId, product) : marketService.createProduct(product),
    isNew: !productId,
    invalidates: [marketKeys.all(userId)],
    whileOpen: true,
    // Waits for the dialog before closing; otherwise the screen would go away while the message is
    // still open.
    onSaved: async () => {
      const message = t(productId ? "market.product.updateSuccess" : "market.product.createSuccess");
      await dialog.alert({ title: t("common.success"), message });
      close();
    },
    onFailure: (error) => showFailure(error, "market.product.saveError"),
  });
  const title = t(productId ? "market.product.edit" : "market.product.add");
  // Covers both loading and a failed load. The sections below rely on values being present, so
  // this return has to stay ahead of them.
  if (!values)
    return (
      <Screen title={title}>
        <ReadState query={query} failedText={t("market.product.loadError")} />
      </Screen>
    );

  // The last argument is true only while a new product is being created. Saving an existing
  // product leaves it false.
  const form = formOf(values, change, !productId && save.isRunning);
  // The save function is handed to check together with the first fault found, so a fault can hold
  // the save back and be shown at its field.
  const submit = () => check(findProductFault(values), save.run);
  return (
    <Screen title={title} variant="market" scroll>
      <Pictures form={form} />
      <About form={form} />
      <Price form={form} />
      <Stock form={form} />
      <Variants form={form} />
      {values.productType === "physical" ? <Shipping form={form} /> : null}
      {productId ? <PromoteButton productId={productId} disabled={save.isRunning} /> : null}
      <Button
        title={t(productId ? "market.product.saveChanges" : "market.product.createProduct")}
        onPress={submit}
        busy={save.isRunning}
      />
    </Screen>
  );
}
