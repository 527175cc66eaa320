import { flag, id, type Json, list, number, oneOf, text } from "core/api/records";
import type { Language } from "core/language/languages";
import { type MarketOrderStatus, orderStatuses } from "./orders/orderStatuses";

export interface Product {
  ID: number;
  shopId: number;
  name: string;
  shortDescription: string;
  fullDescription: string;
  category: string;
  productType: "physical" | "digital";
  basePrice: number;
  /** 0 when the product is not on sale. */
  salePrice: number;
  currency: string;
  stock: number;
  /** Without it there is always enough. */
  trackStock: boolean;
  /** Known to the seller alone. */
  digitalUrl: string;
  /** In kilograms, 0 when nobody said. */
  weight: number;
  dimensions: string;
  mainImageUrl: string;
  /** The pictures after the main one. */
  images: { imageUrl: string }[];
  variants: ProductVariant[];
  /** "active" while it can be bought. */
  status: string;
  /** 0 until somebody has rated it. */
  rating: number;
  reviewsCount: number;
  salesCount: number;
  viewsCount: number;
  isFavorite: boolean;
  shopInfo?: { id: number; name: string; logoUrl: string; city: string; rating: number };
}

export interface ProductVariant {
  ID: number;
  sku: string;
  name: string;
  /** 0 when the product's price holds. */
  price: number;
  salePrice: number;
  stock: number;
  /** What open orders hold of the stock. */
  reserved: number;
  imageUrl: string;
  attributes: object;
}

export interface Shop {
  ID: number;
  name: string;
  description: string;
  category: string;
  city: string;
  address: string;
  phone: string;
  email: string;
  telegram: string;
  instagram: string;
  website: string;
  logoUrl: string;
  coverUrl: string;
  /** "active" once the moderators have approved it. */
  status: string;
  rating: number;
  productsCount: number;
  /** 0 and 0 when nobody knows where it is. */
  latitude: number;
  longitude: number;
  /** In kilometres from the reader, 0 when unknown. */
  distance: number;
}

export interface MarketCategory {
  id: string;
  emoji: string;
  label: Record<Language, string>;
}

export interface MarketOrder {
  ID: number;
  orderNumber: string;
  CreatedAt: string;
  status: MarketOrderStatus;
  total: number;
  currency: string;
  itemsCount: number;
  /** For the buyer. */
  shopInfo?: { name: string; logoUrl: string };
  /** For the seller, as the rest below. */
  buyerInfo?: { avatarUrl: string; spiritualName: string; karmicName: string };
  buyerName: string;
  buyerPhone: string;
  deliveryType: string;
  deliveryAddress: string;
  deliveryNote: string;
  buyerNote: string;
  paymentMethod: string;
  items: OrderedProduct[];
  /** Where to get the digital products of an order that is paid. */
  downloads: { name: string; url: string }[];
}

/** As it was ordered, whatever has become of the product. */
export interface OrderedProduct {
  name: string;
  quantity: number;
  total: number;
  imageUrl: string;
}

export interface ProductReview {
  ID: number;
  user: { name: string };
  rating: number;
  title: string;
  comment: string;
  isVerifiedPurchase: boolean;
  CreatedAt: string;
}

interface Page {
  page: number;
  totalPages: number;
}

export interface ProductsPage extends Page {
  products: Product[];
  total: number;
}

export interface ShopsPage extends Page {
  shops: Shop[];
  total: number;
}

export interface MarketOrdersPage extends Page {
  orders: MarketOrder[];
}

export interface ProductReviewsPage {
  reviews: ProductReview[];
  total: number;
}

export interface MyShopStatus {
  hasShop: boolean;
  shop?: Shop;
}

export interface SellerStats {
  totalViews: number;
  totalOrders: number;
  totalProducts: number;
  /** 0 until there is a review. */
  averageRating: number;
  pendingOrders: number;
}

export interface ShopPlanStatus {
  planCode: string;
  planTitle: string;
  /** 0 for as many as one likes. */
  productsLimit: number;
  currentProducts: number;
  canCreateProducts: boolean;
}

export interface PromotionTariff {
  code: string;
  scope: string;
  /** In QMX. */
  price: number;
}

export interface MarketOrderRequest {
  shopId: number;
  items: { productId: number; variantId?: number; quantity: number }[];
  deliveryType: "delivery" | "pickup";
  paymentMethod: "external" | "qmx";
  deliveryAddress: string;
  deliveryNote: string;
  buyerName: string;
  buyerPhone: string;
  buyerEmail: string;
  buyerNote: string;
  source?: string;
  sourcePostId?: number;
  sourceChannelId?: number;
}

export interface ShopRequest {
  name: string;
  description: string;
  category: string;
  city: string;
  address: string;
  phone: string;
  email: string;
  telegram: string;
  instagram: string;
  website: string;
  logoUrl?: string;
  coverUrl?: string;
}

/** What is left out counts as none: a sale price that doesn't come again is over. */
export interface ProductRequest {
  name: string;
  shortDescription: string;
  fullDescription: string;
  category: string;
  productType: Product["productType"];
  basePrice: number;
  salePrice?: number;
  stock: number;
  trackStock: boolean;
  digitalUrl?: string;
  weight?: number;
  dimensions?: string;
  mainImageUrl?: string;
  images: string[];
  variants?: VariantRequest[];
}

/** The server knows a variant by its `sku`. */
export interface VariantRequest {
  sku: string;
  name: string;
  price?: number;
  stock: number;
  attributes: object;
  salePrice?: number;
  imageUrl?: string;
}

/** What somebody is about to buy. Whoever opens the checkout may know the product already. */
export interface CheckoutItem {
  productId: number;
  variantId?: number;
  quantity: number;
  product?: Product;
  variant?: ProductVariant;
}

export const readProduct = (product: Json): Product => ({
  ID: id(product.ID),
  shopId: id(product.shopId),
  name: text(product.name),
  shortDescription: text(product.shortDescription),
  fullDescription: text(product.fullDescription),
  category: text(product.category),
  productType: oneOf(product.productType, ["digital"]) ?? "physical",
  basePrice: number(product.basePrice),
  salePrice: number(product.salePrice),
  currency: text(product.currency),
  stock: number(product.stock),
  trackStock: flag(product.trackStock),
  digitalUrl: text(product.digitalUrl),
  weight: number(product.weight),
  dimensions: text(product.dimensions),
  mainImageUrl: text(product.mainImageUrl),
  images: list(product.images, ({ imageUrl }) => ({ imageUrl: text(imageUrl) })),
  variants: list(product.variants, readVariant),
  status: text(product.status),
  rating: number(product.rating),
  reviewsCount: number(product.reviewsCount),
  salesCount: number(product.salesCount),
  viewsCount: number(product.viewsCount),
  isFavorite: flag(product.isFavorite),
  shopInfo: product.shopInfo && {
    id: id(product.shopInfo.id),
    name: text(product.shopInfo.name),
    logoUrl: text(product.shopInfo.logoUrl),
    city: text(product.shopInfo.city),
    rating: number(product.shopInfo.rating),
  },
});

const readVariant = (variant: Json): ProductVariant => ({
  ID: id(variant.ID),
  sku: text(variant.sku),
  name: text(variant.name),
  price: number(variant.price),
  salePrice: number(variant.salePrice),
  stock: number(variant.stock),
  reserved: number(variant.reserved),
  imageUrl: text(variant.imageUrl),
  attributes: readAttributes(text(variant.attributes)),
});

/** They come as the text of a JSON object, and go as an object. */
function readAttributes(json: string): object {
  try {
    const attributes: unknown = JSON.parse(json);
    return typeof attributes === "object" && attributes ? attributes : {};
  } catch {
    return {};
  }
}

export const readShop = (shop: Json): Shop => ({
  ID: id(shop.ID),
  name: text(shop.name),
  description: text(shop.description),
  category: text(shop.category),
  city: text(shop.city),
  address: text(shop.address),
  phone: text(shop.phone),
  email: text(shop.email),
  telegram: text(shop.telegram),
  instagram: text(shop.instagram),
  website: text(shop.website),
  logoUrl: text(shop.logoUrl),
  coverUrl: text(shop.coverUrl),
  status: text(shop.status),
  rating: number(shop.rating),
  productsCount: number(shop.productsCount),
  latitude: number(shop.latitude),
  longitude: number(shop.longitude),
  distance: number(shop.distance),
});

/** A server that speaks fewer languages than we do has at least an English label. */
export const readCategory = ({ id, emoji, label }: Json): MarketCategory => {
  const en = text(label?.en);
  return {
    id: text(id),
    emoji: text(emoji),
    label: { en, ru: text(label?.ru) || en, hi: text(label?.hi) || en },
  };
};

export const readOrder = (order: Json): MarketOrder => ({
  ID: id(order.ID),
  orderNumber: text(order.orderNumber),
  CreatedAt: text(order.CreatedAt),
  status: oneOf(order.status, orderStatuses) ?? "new",
  total: number(order.total),
  currency: text(order.currency),
  itemsCount: number(order.itemsCount),
  shopInfo: order.shopInfo && {
    name: text(order.shopInfo.name),
    logoUrl: text(order.shopInfo.logoUrl),
  },
  buyerInfo: order.buyerInfo && {
    avatarUrl: text(order.buyerInfo.avatarUrl),
    spiritualName: text(order.buyerInfo.spiritualName),
    karmicName: text(order.buyerInfo.karmicName),
  },
  buyerName: text(order.buyerName),
  buyerPhone: text(order.buyerPhone),
  deliveryType: text(order.deliveryType),
  deliveryAddress: text(order.deliveryAddress),
  deliveryNote: text(order.deliveryNote),
  buyerNote: text(order.buyerNote),
  paymentMethod: text(order.paymentMethod),
  items: list(order.items, ({ name, quantity, total, imageUrl }) => ({
    name: text(name),
    quantity: number(quantity),
    total: number(total),
    imageUrl: text(imageUrl),
  })),
  downloads: list(order.downloads, ({ name, url }) => ({ name: text(name), url: text(url) })),
});

export const readReview = (review: Json): ProductReview => ({
  ID: id(review.ID),
  user: { name: text(review.user?.name) },
  rating: number(review.rating),
  title: text(review.title),
  comment: text(review.comment),
  isVerifiedPurchase: flag(review.isVerifiedPurchase),
  CreatedAt: text(review.CreatedAt),
});

/** The number of a page and how many there are. */
export const readPage = ({ page, totalPages }: Json): Page => ({
  page: number(page),
  totalPages: number(totalPages),
});
