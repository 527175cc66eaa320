import { apiClient } from "core/api/apiClient";
import { ifThere } from "core/api/failure";
import { getJson } from "core/api/getJson";
import { getMediaUrl } from "core/api/media";
import { payOnce } from "core/api/payOnce";
import { confirmSecond, postOnce } from "core/api/postOnce";
import { id, type Json, list, text } from "core/api/records";
import { upload } from "core/files/upload";
import type { OfMath } from "core/godMode/useMath";
import { detectDeviceTimezone } from "core/language/wallTime";
import type { PickedFile } from "platform/files.types";
import {
  type ActiveCafeOrders,
  type Cafe,
  type CafeDish,
  type CafeListPage,
  type CafeMenuCategory,
  type CafeOrder,
  type CafeOrderStats,
  type CafeOrderStatus,
  type CafeOrdersPage,
  type CafeRequest,
  type CafeScanResult,
  type CafeTable,
  type NewCafeOrder,
  readActiveOrders,
  readCafe,
  readCafes,
  readCategory,
  readDish,
  readOrder,
  readOrders,
  readScan,
  readStats,
  readTable,
  readWaiterCall,
  type WaiterCall,
} from "./cafeRecords";

export interface CafesQuery {
  sort?: "rating" | "popular" | "newest";
  page?: number;
  limit?: number;
  search?: string;
}

type TableRequest = Pick<CafeTable, "number" | "name" | "seats">;

/** Cafes with their menus, tables, orders and waiters. */
export const cafeService = {
  /** The whole address of a picture; some are stored as a path below "/api". */
  getImageUrl: (path: string): string | undefined => getMediaUrl(path.replace(/^\/?api\//, "/")) ?? undefined,

  async getCafes(query: CafesQuery & OfMath): Promise<CafeListPage> {
    return readCafes(await getJson("/cafes", query));
  },

  async getCafe(cafeId: number): Promise<Cafe> {
    return { ...readCafe(await getJson(`/cafes/${cafeId}`)), id: cafeId };
  },

  async getCafeBySlug(slug: string): Promise<Cafe> {
    return readCafe(await getJson(`/cafes/slug/${encodeURIComponent(slug)}`));
  },

  /** Nothing for people without a cafe of their own. */
  async getMyCafe(): Promise<Cafe | null> {
    const { hasCafe, cafe } = (await ifThere(getJson("/cafes/my"))) ?? {};
    return hasCafe && cafe ? readCafe(cafe) : null;
  },

  createCafe: (cafe: CafeRequest) => postOnce("/cafes", cafe),
  /** Hours are meant by the clock of whoever writes them. */
  updateCafe: (cafeId: number, cafe: Partial<CafeRequest>) =>
    apiClient.put(`/cafes/${cafeId}`, {
      ...cafe,
      ...(cafe.workingHours && { timezone: detectDeviceTimezone() }),
    }),
  deleteCafe: (cafeId: number) => apiClient.delete(`/cafes/${cafeId}`),
  uploadLogo: (picture: PickedFile) => uploadPicture("/shops/upload-logo", picture),
  uploadCover: (picture: PickedFile) => uploadPicture("/shops/upload-cover", picture),

  async getMenu(cafeId: number): Promise<CafeMenuCategory[]> {
    return list((await getJson(`/cafes/${cafeId}/menu`)).categories, readCategory);
  },

  async getDish(cafeId: number, dishId: number): Promise<CafeDish> {
    return { ...readDish(await getJson(`/cafes/${cafeId}/dishes/${dishId}`)), id: dishId };
  },

  async getTables(cafeId: number): Promise<CafeTable[]> {
    return list(await getJson(`/cafes/${cafeId}/tables`), readTable);
  },

  async createTable(
    cafeId: number,
    table: TableRequest & Pick<CafeTable, "posX" | "posY" | "isActive">,
  ): Promise<CafeTable> {
    return readTable(await postOnce(`/cafes/${cafeId}/tables`, table));
  },

  updateTable: (cafeId: number, tableId: number, table: TableRequest) =>
    apiClient.put(`/cafes/${cafeId}/tables/${tableId}`, table),
  deleteTable: (cafeId: number, tableId: number) => apiClient.delete(`/cafes/${cafeId}/tables/${tableId}`),
  updateFloorLayout: (cafeId: number, tables: Pick<CafeTable, "id" | "posX" | "posY">[]) =>
    apiClient.put(`/cafes/${cafeId}/floor-layout`, { tables }),

  async scanQRCode(code: string): Promise<CafeScanResult> {
    return readScan(await getJson(`/cafes/scan/${encodeURIComponent(code)}`));
  },

  async createOrder(
    order: NewCafeOrder,
    price: number,
    write: (price: number) => string,
  ): Promise<PlacedOrder> {
    return readPlaced(await payOnce("/cafe-orders", order, price, write));
  },

  /** Asks first when another order to the same cafe got no answer. */
  confirmOrder: (order: NewCafeOrder) =>
    confirmSecond("/cafe-orders", order, ({ cafeId }) => id(cafeId) === order.cafeId, {
      title: "market.checkout.secondTitle",
      message: "cafe.cart.second",
      yes: "cafe.cart.placeOrder",
    }),

  async getOrder(orderId: number): Promise<CafeOrder> {
    return readOrder(await getJson(`/cafe-orders/${orderId}`));
  },

  async getMyOrders(limit = 10): Promise<CafeOrder[]> {
    return list((await getJson("/cafe-orders/my", { limit })).orders, readOrder);
  },

  cancelOrder: (orderId: number, reason: string) =>
    apiClient.post(`/cafe-orders/${orderId}/cancel`, { reason }),

  callWaiter: (cafeId: number, tableId: number, reason: string, note?: string) =>
    postOnce(`/cafes/${cafeId}/waiter-call`, { tableId, reason, note }),

  /** The newest first; `status` can name several, with commas. */
  async getCafeOrders(cafeId: number, query: { status?: string; page?: number }): Promise<CafeOrdersPage> {
    return readOrders(await getJson(`/cafes/${cafeId}/orders`, query));
  },

  async getActiveOrders(cafeId: number): Promise<ActiveCafeOrders> {
    return readActiveOrders(await getJson(`/cafes/${cafeId}/orders/active`));
  },

  async getOrderStats(cafeId: number): Promise<CafeOrderStats> {
    // Today is the day on the staff's own clock.
    const query = { timezone: detectDeviceTimezone() };
    return readStats(await getJson(`/cafes/${cafeId}/orders/stats`, query));
  },

  updateOrderStatus: (orderId: number, status: CafeOrderStatus) =>
    apiClient.put(`/cafe-orders/${orderId}/status`, { status }),

  async getWaiterCalls(cafeId: number): Promise<WaiterCall[]> {
    return list(await getJson(`/cafes/${cafeId}/waiter-calls`), readWaiterCall);
  },

  acknowledgeWaiterCall: (cafeId: number, callId: number) =>
    apiClient.post(`/cafes/${cafeId}/waiter-calls/${callId}/acknowledge`, {}),
  completeWaiterCall: (cafeId: number, callId: number) =>
    apiClient.post(`/cafes/${cafeId}/waiter-calls/${callId}/complete`, {}),

  updateStopList: (cafeId: number, dishIds: number[], isAvailable: boolean) =>
    apiClient.post(`/cafes/${cafeId}/stop-list`, { dishIds, isAvailable }),

  createCategory: (cafeId: number, name: string) => postOnce(`/cafes/${cafeId}/categories`, { name }),
  createDish: (
    cafeId: number,
    dish: Pick<CafeDish, "name" | "price" | "description" | "categoryId" | "isAvailable">,
  ) => postOnce(`/cafes/${cafeId}/dishes`, dish),
  updateDish: (cafeId: number, dishId: number, dish: Partial<CafeDish>) =>
    apiClient.put(`/cafes/${cafeId}/dishes/${dishId}`, dish),
  deleteDish: (cafeId: number, dishId: number) => apiClient.delete(`/cafes/${cafeId}/dishes/${dishId}`),
};

export type PlacedOrder = ReturnType<typeof readPlaced>;
const readPlaced = (order: Json) => ({
  id: id(order.id),
  orderNumber: text(order.orderNumber),
});

/** Gives the picture's address. */
const uploadPicture = async (path: string, picture: PickedFile): Promise<string> =>
  text((await upload(path, picture)).data.url);
