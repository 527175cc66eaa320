/*
 * Defines what the product form holds and converts it in both directions. `fillProduct` turns a
 * product from the server into form values, with amounts as text so that half-typed input can be
 * kept. `findProductFault` then looks for the first field that prevents saving, and `writeProduct`
 * parses the texts and builds the request. The fault check has to come before writing, because
 * writing replaces an unreadable base price or stock with 0 instead of failing.
 */
import { addressOf, type Picture } from "core/files/pictures";
import { readAmount, writeAmount } from "core/language/readAmount";
import { readWholeNumber } from "core/language/readWholeNumber";
import type { Fault } from "core/ui/FormField";
import { readCode } from "core/words";
import type { Product, ProductRequest, VariantRequest } from "../../marketRecords";

/** A variant as the form holds it. */
export interface Variant extends VariantRequest {
  /**
   * The SKU the variant had when it was loaded. It stays the same while `sku` is edited, and it is
   * removed before sending.
   */
  key: string;
  /** SKU that the open orders name. Undefined for a new variant. */
  orderedSku?: string;
  /** Units reserved by them. */
  reserved?: number;
}

/** Form values: numbers as typed, pictures that are uploaded on saving. */
export interface ProductValues {
  name: string;
  shortDescription: string;
  fullDescription: string;
  category: string;
  productType: Product["productType"];
  /** Currency of all prices, chosen by the server. */
  currency: string;
  /**
   * Kept as typed, with spaces or a decimal comma, and parsed by `readAmount` on checking and
   * writing.
   */
  basePrice: string;
  /**
   * Empty if there is no sale. It may equal the base price but not exceed it.
   */
  salePrice: string;
  /**
   * Must be a whole number only if stock is tracked and there are no variants, which carry their
   * own stock.
   */
  stock: string;
  trackStock: boolean;
  /**
   * Required and sent for digital products only. The text of a physical product may stay in the
   * form, but it is left out of the request.
   */
  digitalUrl: string;
  weight: string;
  dimensions: string;
  /** Empty if there is none. */
  mainPicture: Picture;
  pictures: Picture[];
  /**
   * Decides whether `variants` is sent at all. Turning it off keeps the list in the form.
   */
  hasVariants: boolean;
  variants: Variant[];
}

/**
 * Not valid yet: the name, the base price and, as stock is tracked, the stock must be filled in
 * before it can be saved.
 */
export const emptyProduct: ProductValues = {
  name: "",
  shortDescription: "",
  fullDescription: "",
  category: "other",
  productType: "physical",
  currency: "RUB",
  basePrice: "",
  salePrice: "",
  stock: "",
  trackStock: true,
  digitalUrl: "",
  weight: "",
  dimensions: "",
  mainPicture: "",
  pictures: [],
  hasVariants: false,
  variants: [],
};

/** The server sends 0 for an unset price or weight. */
const writeOptional = (value: number) => (value ? writeAmount(value) : "");

/**
 * An unset price of 0 becomes an empty text, or undefined in a variant, so that it doesn't look
 * like a real price. A stock of 0 does mean something and is kept as "0". The SKU of a variant is
 * stored three times, because `sku` can be edited while `key` and `orderedSku` remember the loaded
 * one.
 */
export const fillProduct = (product: Product): ProductValues => ({
  name: product.name,
  shortDescription: product.shortDescription,
  fullDescription: product.fullDescription,
  category: product.category,
  productType: product.productType,
  currency: product.currency || emptyProduct.currency,
  basePrice: writeAmount(product.basePrice),
  salePrice: writeOptional(product.salePrice),
  stock: String(product.stock),
  trackStock: product.trackStock,
  digitalUrl: product.digitalUrl,
  weight: writeOptional(product.weight),
  dimensions: product.dimensions,
  mainPicture: product.mainImageUrl,
  pictures: product.images.map(({ imageUrl }) => imageUrl),
  hasVariants: product.variants.length > 0,
  variants: product.variants.map(
    ({ sku, name, price, salePrice, stock, reserved, imageUrl, attributes }) => ({
      key: sku,
      orderedSku: sku,
      sku,
      name,
      price: price || undefined,
      salePrice: salePrice || undefined,
      stock,
      reserved,
      imageUrl: imageUrl || undefined,
      attributes,
    }),
  ),
});

/** Converts the form values to the request. */
export function writeProduct(values: ProductValues): ProductRequest {
  // An unreadable stock gets past the check when stock isn't tracked or there are variants, and it
  // is then sent as 0. Empty optional amounts are sent as undefined. Variants go through
  // `writeVariant`: one loaded with 10 units, 4 of them reserved, is sent with 10 under its old
  // SKU and with 6 under a new one, never below 0. A newly added variant has nothing reserved and
  // keeps its stock.
  return {
    name: values.name.trim(),
    shortDescription: values.shortDescription.trim(),
    fullDescription: values.fullDescription.trim(),
    category: values.category,
    productType: values.productType,
    basePrice: readAmount(values.basePrice) ?? 0,
    salePrice: readAmount(values.salePrice),
    stock: readWholeNumber(values.stock) ?? 0,
    trackStock: values.trackStock,
    digitalUrl: values.productType === "digital" ? values.digitalUrl.trim() : undefined,
    weight: readAmount(values.weight),
    dimensions: values.dimensions.trim() || undefined,
    mainImageUrl: addressOf(values.mainPicture) || undefined,
    images: values.pictures.map(addressOf),
    variants: values.hasVariants ? values.variants.map(writeVariant) : undefined,
  };
}

/** A changed SKU makes it a new variant, without reserved units. */
const writeVariant = ({ key: _key, orderedSku = "", reserved = 0, ...variant }: Variant): VariantRequest =>
  readCode(orderedSku) === readCode(variant.sku)
    ? variant
    : { ...variant, stock: Math.max(0, variant.stock - reserved) };

const isBlank = (text: string) => text.trim() === "";
/** Whether the text is neither empty nor an amount. */
const isWrong = (text: string) => !isBlank(text) && readAmount(text) === undefined;

/** Returns the first invalid field of a product. */
export function findProductFault(values: ProductValues): Fault<ProductValues> | undefined {
  // The order of the checks decides which fault is reported if there are several, as the first one
  // found ends the search.
  const { name, basePrice, salePrice, productType, digitalUrl, hasVariants, variants } = values;
  const [base, sale] = [readAmount(basePrice), readAmount(salePrice)];
  if (name.trim().length < 2) return { field: "name", text: "market.product.nameRequired" };
  if (base === undefined) return { field: "basePrice", text: "market.product.priceRequired" };
  // Has to precede the comparison with the base price. An unreadable sale price parses to
  // undefined, just like an empty one, and would pass that comparison unnoticed.
  if (isWrong(salePrice)) return { field: "salePrice", text: "market.product.salePriceInvalid" };
  if (sale !== undefined && sale > base)
    return { field: "salePrice", text: "market.product.salePriceTooHigh" };
  if (productType === "digital" && isBlank(digitalUrl))
    return { field: "digitalUrl", text: "market.product.digitalUrlRequired" };
  // The switch alone isn't enough. Without this check, an empty list would be sent as the
  // product's variants.
  if (hasVariants && variants.length === 0)
    return { field: "variants", text: "market.product.variantRequired" };
  if (values.trackStock && !hasVariants && readWholeNumber(values.stock) === undefined)
    return { field: "stock", text: "market.product.stockInvalid" };
  // A digital product may keep a wrong weight from before its type was changed. It doesn't block
  // saving, and it is sent as undefined.
  if (productType === "physical" && isWrong(values.weight))
    return { field: "weight", text: "market.product.weightInvalid" };
}
