/*
 * Turns calls from the market screens into server requests and the answers into typed records.
 * Reads go through getJson and then through a reader from marketRecords or small converters such
 * as `text` and `flag`, so callers don't handle raw JSON. Changes go either through `submit`,
 * whose third argument sets how that action is handled, or straight to apiClient as a put or
 * delete. Nothing is stored between calls, and no method uses `this`, so each can be passed on as
 * a plain function.
 */
import { apiClient } from "core/api/apiClient";
import { ifThere } from "core/api/failure";
import { getJson } from "core/api/getJson";
import { flag, id, list, number, text } from "core/api/records";
import { upload } from "core/files/upload";
import type { TraditionFilter } from "core/godMode/useTradition";
import type { Price } from "core/submit/price";
import { paymentQuestion } from "core/submit/questions";
import { submit } from "core/submit/submit";
import type { PickedFile } from "platform/files.types";
import {
  type MarketCategory,
  type MarketOrder,
  type MarketOrderRequest,
  type MarketOrdersPage,
  type MyShopStatus,
  type Product,
  type ProductRequest,
  type ProductReviewsPage,
  type ProductsPage,
  type PromotionTariff,
  readCategory,
  readOrder,
  readOrders,
  readPlanStatus,
  readProduct,
  readProducts,
  readReviews,
  readShop,
  readShops,
  readStats,
  readTariff,
  type SellerStats,
  type Shop,
  type ShopPlanStatus,
  type ShopRequest,
  type ShopsPage,
} from "./marketRecords";
import type { MarketOrderStatus } from "./orders/orderStatuses";

/**
 * Filters shared by the list requests. All are optional and go into the query under these same
 * names, so renaming a field changes the request.
 */
interface ListQuery {
  page?: number;
  limit?: number;
  sort?: string;
  category?: string;
  search?: string;
}

/**
 * Narrows the general product list to one shop. getShopProducts takes the plain ListQuery instead,
 * because there the shop is part of the path.
 */
type ProductsQuery = ListQuery & { shopId?: number };
type ShopsQuery = ListQuery & { status?: string };

/** The channel and post that led to an order. */
export interface OrderSource {
  source?: string;
  sourcePostId?: number;
  sourceChannelId?: number;
}

/** API client for shops, products and orders. */
export const marketService = {
  // The uploads share uploadFile, a const defined below this object. That works because the arrow
  // functions look it up only when called, after the module has loaded. Calling it while the
  // object is being built would throw.
  uploadShopLogo: (image: PickedFile) => uploadFile("/shops/upload-logo", image),
  uploadShopCover: (image: PickedFile) => uploadFile("/shops/upload-cover", image),
  uploadProductImage: (image: PickedFile) => uploadFile("/products/upload-photo", image),

  async getShops(query: ShopsQuery & TraditionFilter): Promise<ShopsPage> {
    return readShops(await getJson("/shops", query));
  },

  async getShop(shopId: number): Promise<Shop> {
    return readShop(await getJson(`/shops/${shopId}`));
  },

  async getShopBySlug(slug: string): Promise<Shop> {
    // Encoding keeps the slug a single path segment: "a/b" is sent as "a%2Fb" and can't turn into
    // a longer path.
    return readShop(await getJson(`/shops/slug/${encodeURIComponent(slug)}`));
  },

  async getShopCategories(): Promise<MarketCategory[]> {
    return list(await getJson("/shops/categories"), readCategory);
  },

  async getMyShop(): Promise<MyShopStatus> {
    // If ifThere yields null or undefined, the empty object stands in, and the result is `hasShop:
    // false`. The same happens if the flag is set but no shop came along, so `hasShop: true`
    // guarantees that `shop` is filled.
    const { hasShop, shop } = (await ifThere(getJson("/shops/my"))) ?? {};
    return flag(hasShop) && shop ? { hasShop: true, shop: readShop(shop) } : { hasShop: false };
  },

  /** `message` explains why not. */
  async canCreateShop(): Promise<{ canCreate: boolean; message: string }> {
    const { canCreate, message } = await getJson("/shops/can-create");
    return { canCreate: flag(canCreate), message: text(message) };
  },

  createShop: (shop: ShopRequest) => submit("/shops", shop, "ask"),
  updateShop: (shopId: number, shop: ShopRequest) => apiClient.put(`/shops/${shopId}`, shop),

  async getSellerStats(): Promise<SellerStats> {
    return readStats(await getJson("/shops/seller/stats"));
  },

  /** Returns the plans' codes. */
  async getShopPlans(): Promise<string[]> {
    const { plans } = await getJson("/shops/plans");
    return list(plans, ({ code }) => text(code));
  },

  async getShopPlanStatus(): Promise<ShopPlanStatus> {
    return readPlanStatus(await getJson("/shops/my/plan-status"));
  },

  // The price goes to `submit` as an option and isn't part of the request body, which names only
  // the plan. applyShopGeoBoost works the same way.
  subscribeShopPlan: (planCode: string, price: number) =>
    submit("/shops/my/subscribe", { planCode }, { price }),

  async getPromotionTariffs(): Promise<PromotionTariff[]> {
    const { tariffs } = await getJson("/shops/promotion-tariffs");
    return list(tariffs, readTariff);
  },

  /** The server sets the price and takes it from the wallet. */
  promoteProduct: (productId: number, tariffCode: string) =>
    submit(`/products/${productId}/promote`, { tariffCode }, { question: paymentQuestion }),

  // The tariff comes last because it has a default. Callers that leave it out get the 24-hour
  // code.
  applyShopGeoBoost: (shopId: number, price: number, tariffCode = "shop_city_boost_24h") =>
    submit(`/shops/${shopId}/geo-boost`, { tariffCode }, { price }),

  async getProducts(query: ProductsQuery & TraditionFilter): Promise<ProductsPage> {
    return readProducts(await getJson("/products", query));
  },

  async getProduct(productId: number): Promise<Product> {
    return readProduct(await getJson(`/products/${productId}`));
  },

  async getShopProducts(shopId: number, query: ListQuery & TraditionFilter): Promise<ProductsPage> {
    return readProducts(await getJson(`/shops/${shopId}/products`, query));
  },

  // productCategoriesQuery passes this method directly as its query function, which is called with
  // a context object. It must therefore stay free of parameters, or a new first one would receive
  // that object.
  async getProductCategories(): Promise<MarketCategory[]> {
    return list(await getJson("/products/categories"), readCategory);
  },

  async getMyProducts(page = 1, limit = 20): Promise<ProductsPage> {
    return readProducts(await getJson("/products/my", { page, limit }));
  },

  createProduct: (product: ProductRequest) =>
    submit("/products", product, { shownIn: "market.seller.myProducts" }),
  // Send the complete product, not just the changes. Leaving out `salePrice`, for example, clears
  // it on the server.
  updateProduct: (productId: number, product: ProductRequest) =>
    apiClient.put(`/products/${productId}`, product),
  deleteProduct: (productId: number) => apiClient.delete(`/products/${productId}`),
  updateStock: (productId: number, stock: number, variantId?: number) =>
    apiClient.put(`/products/${productId}/stock`, { stock, variantId }),

  /** Returns whether it is a favourite now. */
  async toggleFavorite(productId: number): Promise<boolean> {
    // The body is empty and names no wanted state, so sending the request twice could flip the
    // favourite back. The result is taken from the answer and not worked out from the previous
    // state.
    const data = await submit(`/products/${productId}/favorite`, {}, "no retry");
    return flag(data.isFavorite);
  },

  async getProductReviews(productId: number, page = 1, limit = 10): Promise<ProductReviewsPage> {
    return readReviews(await getJson(`/products/${productId}/reviews`, { page, limit }));
  },

  addProductReview: (productId: number, review: { rating: number; comment: string }) =>
    submit(`/products/${productId}/reviews`, review, "ask"),

  async createOrder(
    order: MarketOrderRequest,
    payment: Price,
  ): Promise<{ orderId: number; orderNumber: string; total: number }> {
    // `kind` and `question` follow the spread, so they win over fields of the same name in
    // `payment`. The kind contains the shop: an order in shop 12 gets "order in shop 12", which
    // keeps it distinct from one in shop 13. The returned `total` is the answer's `paidPrice`, not
    // a sum of the order's items.
    const { orderId, orderNumber, paidPrice } = await submit("/orders", order, {
      ...payment,
      kind: `order in shop ${order.shopId}`,
      question: {
        title: "market.checkout.secondTitle",
        message: "market.checkout.second",
        yes: "market.checkout.place",
      },
    });
    return { orderId: id(orderId), orderNumber: text(orderNumber), total: number(paidPrice) };
  },

  async getMyOrders(page: number, status?: string): Promise<MarketOrdersPage> {
    // Pages always hold 20 orders here, as in getSellerOrders. Callers choose only the page and
    // the status.
    return readOrders(await getJson("/orders/my", { page, limit: 20, status }));
  },

  async getOrder(orderId: number): Promise<MarketOrder> {
    return readOrder(await getJson(`/orders/${orderId}`));
  },

  cancelOrder: (orderId: number, reason: string) =>
    submit(`/orders/${orderId}/cancel`, { reason }, "no retry"),

  /** `from` limits the list to orders that came from one channel. */
  async getSellerOrders(page: number, status?: string, from: OrderSource = {}): Promise<MarketOrdersPage> {
    // The source fields become query parameters of their own: `{ sourceChannelId: 5 }` adds just
    // that one. The default `{}` adds none, so orders from everywhere are listed.
    return readOrders(await getJson("/orders/seller", { page, limit: 20, status, ...from }));
  },

  updateOrderStatus: (orderId: number, status: MarketOrderStatus) =>
    apiClient.put(`/orders/${orderId}/status`, { status }),

  async contactBuyer(orderId: number): Promise<{ buyerId: number; buyerName: string }> {
    const answer = await getJson(`/orders/${orderId}/contact-buyer`);
    return { buyerId: id(answer.buyerId), buyerName: text(answer.buyerName) };
  },
};

/** Returns the picture's URL. */
const uploadFile = async (path: string, image: PickedFile): Promise<string> =>
  text((await upload(path, image, { part: "photo" })).url);
