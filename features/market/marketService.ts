import { apiClient } from "core/api/apiClient";
import { ask } from "core/api/ask";
import { ApiFailure } from "core/api/failure";
import { payOnce } from "core/api/payOnce";
import { confirmSecond, postOnce } from "core/api/postOnce";
import { flag, id, type Json, list, text } from "core/api/records";
import { upload } from "core/files/upload";
import { getGodModeQueryParams } from "core/godMode/getGodModeQueryParams";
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

interface ListQuery {
  page?: number;
  limit?: number;
  sort?: string;
  category?: string;
  search?: string;
}

type ProductsQuery = ListQuery & { shopId?: number };
type ShopsQuery = ListQuery & { status?: string };

/** From which channel, and which of its posts, an order came. */
export interface OrderSource {
  source?: string;
  sourcePostId?: number;
  sourceChannelId?: number;
}

/** Shops, their products, and the orders of buyers and sellers. */
export const marketService = {
  uploadShopLogo: (image: PickedFile) => uploadFile("/shops/upload-logo", image),
  uploadShopCover: (image: PickedFile) => uploadFile("/shops/upload-cover", image),
  uploadProductImage: (image: PickedFile) => uploadFile("/products/upload-photo", image),

  async getShops(query: ShopsQuery = {}): Promise<ShopsPage> {
    return readShops(await get("/shops", { ...query, ...(await getGodModeQueryParams()) }, "shops"));
  },

  async getShop(shopId: number): Promise<Shop> {
    return readShop(await get(`/shops/${shopId}`, {}, "a shop"));
  },

  async getShopBySlug(slug: string): Promise<Shop> {
    return readShop(await get(`/shops/slug/${encodeURIComponent(slug)}`, {}, "a shop"));
  },

  async getShopCategories(): Promise<MarketCategory[]> {
    return list(await get("/shops/categories", {}, "shop categories"), readCategory);
  },

  async getMyShop(): Promise<MyShopStatus> {
    const request = apiClient.get("/shops/my").catch((error) => {
      if (error instanceof ApiFailure && error.status === 404) return { data: {} };
      throw error;
    });
    const { hasShop, shop } = await ask<Json>(request, "Error fetching my shop:");
    return flag(hasShop) && shop ? { hasShop: true, shop: readShop(shop) } : { hasShop: false };
  },

  /** The message tells why not. */
  async canCreateShop(): Promise<{ canCreate: boolean; message: string }> {
    const { canCreate, message } = await get("/shops/can-create", {}, "the right to open a shop");
    return { canCreate: flag(canCreate), message: text(message) };
  },

  createShop: (shop: ShopRequest) => postOnce("/shops", shop),
  updateShop: (shopId: number, shop: ShopRequest) => apiClient.put(`/shops/${shopId}`, shop),

  async getSellerStats(): Promise<SellerStats> {
    return readStats(await get("/shops/seller/stats", {}, "seller stats"));
  },

  /** Their codes. */
  async getShopPlans(): Promise<string[]> {
    const { plans } = await get("/shops/plans", {}, "shop plans");
    return list(plans, ({ code }) => text(code));
  },

  async getShopPlanStatus(): Promise<ShopPlanStatus> {
    return readPlanStatus(await get("/shops/my/plan-status", {}, "shop plan status"));
  },

  subscribeShopPlan: (planCode: string, price: number) => payOnce("/shops/my/subscribe", { planCode }, price),

  async getPromotionTariffs(): Promise<PromotionTariff[]> {
    const { tariffs } = await get("/shops/promotion-tariffs", {}, "promotion tariffs");
    return list(tariffs, readTariff);
  },

  promoteProduct: (productId: number, tariffCode: string, price: number) =>
    payOnce(`/products/${productId}/promote`, { tariffCode }, price),

  applyShopGeoBoost: (shopId: number, price: number, tariffCode = "shop_city_boost_24h") =>
    payOnce(`/shops/${shopId}/geo-boost`, { tariffCode }, price),

  async getProducts(query: ProductsQuery = {}): Promise<ProductsPage> {
    return readProducts(await get("/products", { ...query, ...(await getGodModeQueryParams()) }, "products"));
  },

  async getProduct(productId: number): Promise<Product> {
    return readProduct(await get(`/products/${productId}`, {}, "a product"));
  },

  async getShopProducts(shopId: number, page = 1, limit = 20): Promise<ProductsPage> {
    const query = { page, limit, ...(await getGodModeQueryParams()) };
    return readProducts(await get(`/shops/${shopId}/products`, query, "a shop's products"));
  },

  async getProductCategories(): Promise<MarketCategory[]> {
    return list(await get("/products/categories", {}, "product categories"), readCategory);
  },

  async getMyProducts(page = 1, limit = 20): Promise<ProductsPage> {
    return readProducts(await get("/products/my", { page, limit }, "my products"));
  },

  createProduct: (product: ProductRequest) => postOnce("/products", product),
  updateProduct: (productId: number, product: ProductRequest) =>
    apiClient.put(`/products/${productId}`, product),
  deleteProduct: (productId: number) => apiClient.delete(`/products/${productId}`),
  updateStock: (productId: number, stock: number, variantId?: number) =>
    apiClient.put(`/products/${productId}/stock`, { stock, variantId }),

  /** Gives whether it is a favourite now. */
  async toggleFavorite(productId: number): Promise<boolean> {
    const { data } = await apiClient.post(`/products/${productId}/favorite`, {});
    return flag(data.isFavorite);
  },

  async getProductReviews(productId: number, page = 1, limit = 10): Promise<ProductReviewsPage> {
    return readReviews(await get(`/products/${productId}/reviews`, { page, limit }, "reviews"));
  },

  addProductReview: (productId: number, review: { rating: number; comment: string }) =>
    postOnce(`/products/${productId}/reviews`, review),

  async createOrder(
    order: MarketOrderRequest,
    price: number,
    write: (price: number) => string,
  ): Promise<{ orderId: number; orderNumber: string }> {
    const { orderId, orderNumber } = await payOnce("/orders", order, price, write);
    return { orderId: id(orderId), orderNumber: text(orderNumber) };
  },

  /** Asks first when another order to the same shop got no answer. */
  confirmOrder: (order: MarketOrderRequest, ask: () => Promise<boolean>) =>
    confirmSecond("/orders", order, ({ shopId }) => id(shopId) === order.shopId, ask),

  async getMyOrders(page = 1, limit = 20, status?: string): Promise<MarketOrdersPage> {
    return readOrders(await get("/orders/my", { page, limit, status }, "my orders"));
  },

  async getOrder(orderId: number): Promise<MarketOrder> {
    return readOrder(await get(`/orders/${orderId}`, {}, "an order"));
  },

  cancelOrder: (orderId: number, reason: string) => apiClient.post(`/orders/${orderId}/cancel`, { reason }),

  /** `from` narrows them to what came from one channel. */
  async getSellerOrders(
    page = 1,
    limit = 20,
    status?: string,
    from: OrderSource = {},
  ): Promise<MarketOrdersPage> {
    return readOrders(await get("/orders/seller", { page, limit, status, ...from }, "the shop's orders"));
  },

  updateOrderStatus: (orderId: number, status: MarketOrderStatus) =>
    apiClient.put(`/orders/${orderId}/status`, { status }),

  async contactBuyer(orderId: number): Promise<{ buyerId: number; buyerName: string }> {
    const answer = await get(`/orders/${orderId}/contact-buyer`, {}, "a buyer's contact");
    return { buyerId: id(answer.buyerId), buyerName: text(answer.buyerName) };
  },
};

const get = (path: string, query: object, what: string): Promise<Json> =>
  ask(apiClient.get(path, { query: { ...query } }), `Error fetching ${what}:`);

/** Gives the picture's address. */
async function uploadFile(path: string, { uri, type, name }: PickedFile): Promise<string> {
  const file = { uri, type: type || "image/jpeg", name: name || `image_${Date.now()}.jpg` };
  const { url } = await ask(upload(path, file, { part: "photo" }), `Error uploading to ${path}:`);
  return text(url);
}
