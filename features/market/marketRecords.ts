import { choice, flag, id, type Json, many, number, optional, shape, text } from "core/api/records";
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

/** The server clears omitted fields. */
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

/** The server identifies a variant by its `sku`. */
export interface VariantRequest {
  sku: string;
  name: string;
  price?: number;
  stock: number;
  attributes: object;
  salePrice?: number;
  imageUrl?: string;
}

/** An item for the checkout. `product` is passed along if it is already loaded. */
export interface CheckoutItem {
  productId: number;
  variantId?: number;
  quantity: number;
  product?: Product;
  variant?: ProductVariant;
}

export type ProductVariant = ReturnType<typeof readVariant>;
const readVariant = shape({
  ID: id,
  sku: text,
  name: text,
  /** 0 if the product's price applies. */
  price: number,
  salePrice: number,
  stock: number,
  /** Units reserved by open orders. */
  reserved: number,
  imageUrl: text,
  attributes: (value) => readAttributes(text(value)),
});

export type Product = ReturnType<typeof readProduct>;
export const readProduct = shape({
  ID: id,
  shopId: id,
  name: text,
  shortDescription: text,
  fullDescription: text,
  category: text,
  productType: choice(["physical", "digital"], "physical"),
  basePrice: number,
  /** 0 if the product isn't on sale. */
  salePrice: number,
  currency: text,
  stock: number,
  /** If false, stock is unlimited. */
  trackStock: flag,
  /** Only sent to the seller. */
  digitalUrl: text,
  /** In kilograms. 0 if unknown. */
  weight: number,
  dimensions: text,
  mainImageUrl: text,
  /** Additional pictures, after the main one. */
  images: many(shape({ imageUrl: text })),
  variants: many(readVariant),
  /** "active" while it is on sale. */
  status: text,
  /** 0 without ratings. */
  rating: number,
  reviewsCount: number,
  salesCount: number,
  viewsCount: number,
  isFavorite: flag,
  shopInfo: optional(
    shape({
      id,
      ownerId: id,
      name: text,
      logoUrl: text,
      city: text,
      rating: number,
    }),
  ),
});

/** The server sends JSON text but expects an object. */
function readAttributes(json: string): object {
  try {
    const attributes: unknown = JSON.parse(json);
    return typeof attributes === "object" && attributes ? attributes : {};
  } catch {
    return {};
  }
}

/** The shop's texts and contacts, as its owner edits them. */
export type ShopWords = ReturnType<typeof readShopWords>;
export const readShopWords = shape({
  name: text,
  description: text,
  category: text,
  city: text,
  address: text,
  phone: text,
  email: text,
  telegram: text,
  instagram: text,
  website: text,
});

export type Shop = ReturnType<typeof readShop>;
export const readShop = shape({
  ID: id,
  ownerId: id,
  ...readShopWords.fields,
  logoUrl: text,
  coverUrl: text,
  /** "active" after approval by the moderators. */
  status: text,
  rating: number,
  productsCount: number,
  /** Both 0 if the location is unknown. */
  latitude: number,
  longitude: number,
  /** True if the coordinates are only those of the city. Directions then use the address. */
  isApproximate: flag,
  /** In kilometres from the user. 0 if unknown; only set in lists of nearby shops. */
  distance: number,
});

export type MarketCategory = ReturnType<typeof readCategory>;

/** Servers with fewer languages than the app send at least an English label. */
export const readCategory = ({ id, emoji, label }: Json) => {
  const en = text(label?.en);
  return {
    id: text(id),
    emoji: text(emoji),
    label: { en, ru: text(label?.ru) || en, hi: text(label?.hi) || en },
  };
};

export type MarketOrder = ReturnType<typeof readOrder>;
export const readOrder = shape({
  ID: id,
  orderNumber: text,
  CreatedAt: text,
  status: choice(orderStatuses, "new"),
  total: number,
  currency: text,
  itemsCount: number,
  /** Sent to the buyer. */
  shopInfo: optional(
    shape({
      name: text,
      logoUrl: text,
    }),
  ),
  /** Sent to the seller, like the fields below. */
  buyerInfo: optional(
    shape({
      avatarUrl: text,
      spiritualName: text,
      karmicName: text,
    }),
  ),
  buyerName: text,
  buyerPhone: text,
  deliveryType: text,
  deliveryAddress: text,
  deliveryNote: text,
  buyerNote: text,
  paymentMethod: text,
  items: many(
    shape({
      name: text,
      quantity: number,
      total: number,
      imageUrl: text,
    }),
  ),
  /** Download links for the digital products of a paid order. */
  downloads: many(shape({ name: text, url: text })),
});

export type ProductReview = ReturnType<typeof readReview>;
const readReview = shape({
  ID: id,
  user: shape({ name: text }),
  rating: number,
  title: text,
  comment: text,
  isVerifiedPurchase: flag,
  CreatedAt: text,
});

/** Current page and number of pages. */
const readPage = shape({
  page: number,
  totalPages: number,
});

export type SellerStats = ReturnType<typeof readStats>;
export const readStats = shape({
  totalViews: number,
  totalOrders: number,
  totalProducts: number,
  /** 0 without reviews. */
  averageRating: number,
  pendingOrders: number,
});

export type ShopPlanStatus = ReturnType<typeof readPlanStatus>;
export const readPlanStatus = (status: Json) => ({
  planCode: text(status.planCode),
  planTitle: text(status.planTitle) || "Basic",
  /** 0 for no limit. */
  productsLimit: status.productsLimit == null ? 20 : number(status.productsLimit),
  currentProducts: number(status.currentProducts),
  canCreateProducts: status.canCreateProducts == null || flag(status.canCreateProducts),
});

export type PromotionTariff = ReturnType<typeof readTariff>;
export const readTariff = shape({ code: text, scope: text });

export type ProductReviewsPage = ReturnType<typeof readReviews>;
export const readReviews = shape({
  reviews: many(readReview),
  total: number,
});

export type ShopsPage = ReturnType<typeof readShops>;
export const readShops = shape({
  ...readPage.fields,
  shops: many(readShop),
  total: number,
});

export type ProductsPage = ReturnType<typeof readProducts>;
export const readProducts = shape({
  ...readPage.fields,
  products: many(readProduct),
  total: number,
});

export type MarketOrdersPage = ReturnType<typeof readOrders>;
export const readOrders = shape({
  ...readPage.fields,
  orders: many(readOrder),
});
