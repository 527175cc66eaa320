/*
 * Loads one product by id and shows its page, or a placeholder or failure state while there is no
 * data. The page component holds the single choice of variant and quantity, and hands it to the
 * price, variant, quantity and buy parts, so a change in one shows in the others. Choosing a
 * variant also moves the gallery to that variant's picture. Optional parts, such as the seller,
 * the variants and the description, are left out when the product lacks them.
 */
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { Button } from "core/ui/Button";
import { dialog } from "core/ui/dialog";
import { Gallery, type GalleryHandle } from "core/ui/Gallery";
import { Screen } from "core/ui/Screen";
import { ReadState } from "core/ui/states";
import { Text } from "core/ui/Text";
import MessageCircle from "lucide-react-native/icons/message-circle";
import { useRef } from "react";
import { StyleSheet, View } from "react-native";
import { useProduct } from "../marketQueries";
import type { Product, ProductVariant } from "../marketRecords";
import { BuyBar } from "./BuyBar";
import { FavoriteButton } from "./FavoriteButton";
import { ProductHead } from "./ProductHead";
import { ProductSkeleton } from "./ProductSkeleton";
import { QuantityChoice } from "./QuantityChoice";
import { Reviews } from "./reviews/Reviews";
import { SellerCard } from "./SellerCard";
import { useChoice } from "./useChoice";
import { VariantChoice } from "./VariantChoice";

interface Props {
  productId: number;
}

export default function ProductDetailsScreen({ productId }: Props) {
  const { t } = useTranslation();
  const product = useProduct(productId);
  // Takes the second word of the translated title, so "Foo Bar" gives "Bar". A title of one word
  // has no second part and is used whole.
  const title = t("market.title").split(" ")[1] ?? t("market.title");
  // Data is tested before any loading or error state, so a product that is already there stays on
  // screen while it is read again or if that read fails.
  if (product.data) return <ProductPage product={product.data} title={title} />;
  return (
    <Screen title={title} variant="market">
      <ReadState query={product} loading={<ProductSkeleton />} failedText={t("market.product.loadError")} />
    </Screen>
  );
}

function ProductPage({ product, title }: { product: Product; title: string }) {
  const gallery = useRef<GalleryHandle>(null);
  // Called once here and passed down. A second call in a child would keep its own variant and
  // quantity, and the buy bar would no longer follow the page.
  const choice = useChoice(product);
  const { shopInfo, shortDescription, variants } = product;
  // The main picture comes first and missing addresses are dropped. The gallery gets this same
  // array, so a position found in it is also the position to show.
  const pictures = [product.mainImageUrl, ...product.images.map(({ imageUrl }) => imageUrl)].filter(Boolean);

  // A variant whose picture isn't in the list gives -1 and leaves the gallery where it is.
  // Position 0 is the main picture and a valid target, hence the comparison with >= 0.
  const choose = (variant: ProductVariant) => {
    choice.choose(variant);
    const picture = pictures.indexOf(variant.imageUrl);
    if (picture >= 0) gallery.current?.show(picture);
  };
  return (
    <Screen
      title={title}
      name={product.name}
      variant="market"
      scroll
      footer={<BuyBar product={product} choice={choice} />}
    >
      <Gallery ref={gallery} pictures={pictures} name={product.name}>
        {choice.discount > 0 ? (
          <Text kind="label" style={styles.discount}>{`-${choice.discount}%`}</Text>
        ) : null}
        <View style={styles.corner}>
          <FavoriteButton product={product} />
        </View>
      </Gallery>
      {shopInfo ? <SellerCard shop={shopInfo} /> : null}
      <ProductHead product={product} choice={choice} />
      {variants.length > 0 ? (
        <VariantChoice variants={variants} chosen={choice.variant} onChoose={choose} />
      ) : null}
      <QuantityChoice choice={choice} />
      {shortDescription ? <Description product={product} /> : null}
      <Reviews product={product} />
      <ContactButton shopId={shopInfo?.id} />
    </Screen>
  );
}

function Description({ product: { shortDescription, fullDescription } }: { product: Product }) {
  const { t } = useTranslation();
  return (
    <View style={styles.section}>
      <Text kind="heading">{t("market.description")}</Text>
      <Text selectable>{shortDescription}</Text>
      {fullDescription ? (
        <Text tone="secondary" selectable>
          {fullDescription}
        </Text>
      ) : null}
    </View>
  );
}

function ContactButton({ shopId }: { shopId?: number }) {
  const { t } = useTranslation();
  // The notice is awaited, so the shop opens only after the dialog has settled. Without a shop id,
  // the notice is all that happens.
  const contact = async () => {
    await dialog.alert({ title: t("common.info"), message: t("market.contactViaShop") });
    if (shopId) open("ShopDetails", { shopId });
  };
  return <Button kind="secondary" icon={MessageCircle} title={t("market.contactSeller")} onPress={contact} />;
}

const styles = StyleSheet.create({
  discount: {
    position: "absolute",
    top: 18,
    left: 16,
    paddingHorizontal: 10,
    paddingVertical: 4,
    borderRadius: 12,
    overflow: "hidden",
    color: "#FFFFFF",
    backgroundColor: "#C2410C",
  },
  corner: { position: "absolute", top: 12, right: 12 },
  section: { gap: 8 },
});
