import { flag, id, type Json, list, number, oneOf, text } from "core/api/records";
import { orderStatuses } from "./orders/orderStatuses";

export interface MyShopStatus {
  hasShop: boolean;
  shop?: Shop;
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

export interface ShopRequest extends ShopWords {
  logoUrl?: string;
  coverUrl?: string;
}

/** What is left out is gone. */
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

export type Product = ReturnType<typeof readProduct>;
export const readProduct = (product: Json) => ({
  ID: id(product.ID),
  shopId: id(product.shopId),
  name: text(product.name),
  shortDescription: text(product.shortDescription),
  fullDescription: text(product.fullDescription),
  category: text(product.category),
  productType: oneOf(product.productType, ["physical", "digital"]) ?? "physical",
  basePrice: number(product.basePrice),
  /** 0 when the product is not on sale. */
  salePrice: number(product.salePrice),
  currency: text(product.currency),
  stock: number(product.stock),
  /** Without it there is always enough. */
  trackStock: flag(product.trackStock),
  /** Known to the seller alone. */
  digitalUrl: text(product.digitalUrl),
  /** In kilograms, 0 when nobody said. */
  weight: number(product.weight),
  dimensions: text(product.dimensions),
  mainImageUrl: text(product.mainImageUrl),
  /** The pictures after the main one. */
  images: list(product.images, ({ imageUrl }) => ({ imageUrl: text(imageUrl) })),
  variants: list(product.variants, readVariant),
  /** "active" while it can be bought. */
  status: text(product.status),
  /** 0 until somebody has rated it. */
  rating: number(product.rating),
  reviewsCount: number(product.reviewsCount),
  salesCount: number(product.salesCount),
  viewsCount: number(product.viewsCount),
  isFavorite: flag(product.isFavorite),
  shopInfo: product.shopInfo && {
    id: id(product.shopInfo.id),
    ownerId: id(product.shopInfo.ownerId),
    name: text(product.shopInfo.name),
    logoUrl: text(product.shopInfo.logoUrl),
    city: text(product.shopInfo.city),
    rating: number(product.shopInfo.rating),
  },
});

export type ProductVariant = ReturnType<typeof readVariant>;
const readVariant = (variant: Json) => ({
  ID: id(variant.ID),
  sku: text(variant.sku),
  name: text(variant.name),
  /** 0 when the product's price holds. */
  price: number(variant.price),
  salePrice: number(variant.salePrice),
  stock: number(variant.stock),
  /** What open orders hold of the stock. */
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

/** What its owner says of a shop. */
export type ShopWords = ReturnType<typeof readShopWords>;
export const readShopWords = (shop: Json) => ({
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
});

export type Shop = ReturnType<typeof readShop>;
export const readShop = (shop: Json) => ({
  ID: id(shop.ID),
  ownerId: id(shop.ownerId),
  ...readShopWords(shop),
  logoUrl: text(shop.logoUrl),
  coverUrl: text(shop.coverUrl),
  /** "active" once the moderators have approved it. */
  status: text(shop.status),
  rating: number(shop.rating),
  productsCount: number(shop.productsCount),
  /** 0 and 0 when nobody knows where it is. */
  latitude: number(shop.latitude),
  longitude: number(shop.longitude),
  /** They tell only the city: the address leads there. */
  isApproximate: flag(shop.isApproximate),
  /** In kilometres from the reader, 0 when unknown. The nearest shops tell it. */
  distance: number(shop.distance),
});

export type MarketCategory = ReturnType<typeof readCategory>;

/** A server that speaks fewer languages than we do has at least an English label. */
export const readCategory = ({ id, emoji, label }: Json) => {
  const en = text(label?.en);
  return {
    id: text(id),
    emoji: text(emoji),
    label: { en, ru: text(label?.ru) || en, hi: text(label?.hi) || en },
  };
};

export type MarketOrder = ReturnType<typeof readOrder>;
export const readOrder = (order: Json) => ({
  ID: id(order.ID),
  orderNumber: text(order.orderNumber),
  CreatedAt: text(order.CreatedAt),
  status: oneOf(order.status, orderStatuses) ?? "new",
  total: number(order.total),
  currency: text(order.currency),
  itemsCount: number(order.itemsCount),
  /** For the buyer. */
  shopInfo: order.shopInfo && {
    name: text(order.shopInfo.name),
    logoUrl: text(order.shopInfo.logoUrl),
  },
  /** For the seller, as the rest below. */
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
  /** Where to get the digital products of an order that is paid. */
  downloads: list(order.downloads, ({ name, url }) => ({ name: text(name), url: text(url) })),
});

export type ProductReview = ReturnType<typeof readReview>;
const readReview = (review: Json) => ({
  ID: id(review.ID),
  user: { name: text(review.user?.name) },
  rating: number(review.rating),
  title: text(review.title),
  comment: text(review.comment),
  isVerifiedPurchase: flag(review.isVerifiedPurchase),
  CreatedAt: text(review.CreatedAt),
});

/** The number of a page and how many there are. */
const readPage = ({ page, totalPages }: Json) => ({
  page: number(page),
  totalPages: number(totalPages),
});

export type SellerStats = ReturnType<typeof readStats>;
export const readStats = (stats: Json) => ({
  totalViews: number(stats.totalViews),
  totalOrders: number(stats.totalOrders),
  totalProducts: number(stats.totalProducts),
  /** 0 until there is a review. */
  averageRating: number(stats.averageRating),
  pendingOrders: number(stats.pendingOrders),
});

export type ShopPlanStatus = ReturnType<typeof readPlanStatus>;
export const readPlanStatus = (status: Json) => ({
  planCode: text(status.planCode),
  planTitle: text(status.planTitle) || "Basic",
  /** 0 for as many as one likes. */
  productsLimit: status.productsLimit == null ? 20 : number(status.productsLimit),
  currentProducts: number(status.currentProducts),
  canCreateProducts: status.canCreateProducts == null || flag(status.canCreateProducts),
});

export type PromotionTariff = ReturnType<typeof readTariff>;
export const readTariff = ({ code, scope }: Json) => ({ code: text(code), scope: text(scope) });

export type ProductReviewsPage = ReturnType<typeof readReviews>;
export const readReviews = (page: Json) => ({
  reviews: list(page.reviews, readReview),
  total: number(page.total),
});

export type ShopsPage = ReturnType<typeof readShops>;
export const readShops = (page: Json) => ({
  ...readPage(page),
  shops: list(page.shops, readShop),
  total: number(page.total),
});

export type ProductsPage = ReturnType<typeof readProducts>;
export const readProducts = (answer: Json) => ({
  ...readPage(answer),
  products: list(answer.products, readProduct),
  total: number(answer.total),
});

export type MarketOrdersPage = ReturnType<typeof readOrders>;
export const readOrders = (answer: Json) => ({
  ...readPage(answer),
  orders: list(answer.orders, readOrder),
});
