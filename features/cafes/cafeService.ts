/*
 * Sends the requests for cafes, menus, tables, orders and waiter calls, and turns answers into
 * typed records. Reads go through `getJson` and then a reader from `cafeRecords`. Writes take one
 * of two routes: plain `put` and `delete` calls on `apiClient`, or `submit`, whose third argument
 * is "ask", "no retry" or, for orders, an object with the price, a kind and a question. The
 * service keeps no state and its methods don't use `this`, so they can be passed around detached,
 * as `ownCafeQuery` does with `getMyCafe`.
 */
import { apiClient } from "core/api/apiClient";
import { ifThere } from "core/api/failure";
import { getJson } from "core/api/getJson";
import { getMediaUrl } from "core/api/media";
import { id, type Json, list, number, record, shape, text } from "core/api/records";
import { upload } from "core/files/upload";
import type { TraditionFilter } from "core/godMode/useTradition";
import type { Price } from "core/submit/price";
import { submit } from "core/submit/submit";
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

/**
 * What is sent when a table is edited. Position is left out because `updateFloorLayout` sends it
 * for many tables at once.
 */
type TableRequest = Pick<CafeTable, "number" | "name" | "seats">;

/**
 * Derived from the reader, so adding a field to `readPlaced` extends this type as well.
 */
export type PlacedOrder = ReturnType<typeof readPlaced>;
/**
 * Reads the short answer to a placed order. `createOrder` and `repeatOrder` share it, so both must
 * get an answer of this form.
 */
const readPlaced = shape({
  id,
  orderNumber: text,
  // The value under the name `total` is ignored; the amount comes from `paidPrice` in the second
  // argument.
  total: (_, { paidPrice }) => number(paidPrice),
});

/**
 * Shared by `createOrder` and `repeatOrder`, so a new order and a repeated one ask the same
 * question.
 */
const orderQuestion = {
  title: "market.checkout.secondTitle",
  message: "cafe.cart.second",
  yes: "cafe.cart.placeOrder",
} as const;

/** API client for cafes, menus, tables, orders and waiter calls. */
export const cafeService = {
  /** Full URL of a picture. Some are stored as a path below "/api". */
  getImageUrl: (path: string): string | undefined => getMediaUrl(path.replace(/^\/?api\//, "/")) ?? undefined,

  async getCafes(query: CafesQuery & TraditionFilter): Promise<CafeListPage> {
    return readCafes(await getJson("/cafes", query));
  },

  // The requested id is written after the spread, so it wins over whatever id the reader found in
  // the answer.
  async getCafe(cafeId: number): Promise<Cafe> {
    return { ...readCafe(await getJson(`/cafes/${cafeId}`)), id: cafeId };
  },

  /** The record as the server sent it, to send it back whole. Its id and figures are always filled in. */
  async getWholeCafe(cafeId: number): Promise<Json> {
    // The raw answer is kept beside the parsed one, because `readCafe` may not carry over every
    // field and the record has to go back whole.
    const cafe = await getJson(`/cafes/${cafeId}`);
    const { rating, reviewsCount, ordersCount, avgPrepTime } = readCafe(cafe);
    // Order matters: the raw fields come first, then the id and the four parsed figures replace
    // their raw counterparts. Other fields stay as received.
    return record({ ...cafe, id: cafeId, rating, reviewsCount, ordersCount, avgPrepTime });
  },

  // Unlike in `getCafe`, the caller has no id to fill in, so the id comes from the answer.
  // Encoding keeps the slug a single path segment: "a/b" is sent as "a%2Fb".
  async getCafeBySlug(slug: string): Promise<Cafe> {
    return readCafe(await getJson(`/cafes/slug/${encodeURIComponent(slug)}`));
  },

  /** Null if the user has no cafe. */
  async getMyCafe(): Promise<Cafe | null> {
    // The empty object lets the destructuring work when `ifThere` yields nothing; both values are
    // then undefined and the result is null.
    const { hasCafe, cafe } = (await ifThere(getJson("/cafes/my"))) ?? {};
    return hasCafe && cafe ? readCafe(cafe) : null;
  },

  createCafe: (cafe: CafeRequest) => submit("/cafes", cafe, "ask"),
  updateCafe: (cafeId: number, cafe: CafeRequest) => apiClient.put(`/cafes/${cafeId}`, cafe),
  deleteCafe: (cafeId: number) => apiClient.delete(`/cafes/${cafeId}`),
  // `uploadPicture` is a constant declared below this object. That works because it is looked up
  // when a picture is uploaded, not while the object is built.
  uploadLogo: (picture: PickedFile) => uploadPicture("/shops/upload-logo", picture),
  uploadCover: (picture: PickedFile) => uploadPicture("/shops/upload-cover", picture),

  // The menu arrives wrapped in an object under `categories`, while the answer of `getTables` is
  // handed to `list` directly.
  async getMenu(cafeId: number): Promise<CafeMenuCategory[]> {
    return list((await getJson(`/cafes/${cafeId}/menu`)).categories, readCategory);
  },

  async getDish(cafeId: number, dishId: number): Promise<CafeDish> {
    return { ...readDish(await getJson(`/cafes/${cafeId}/dishes/${dishId}`)), id: dishId };
  },

  async getTables(cafeId: number): Promise<CafeTable[]> {
    return list(await getJson(`/cafes/${cafeId}/tables`), readTable);
  },

  // A new table needs its place on the floor plan and its active flag from the start, in addition
  // to what an edit sends.
  async createTable(
    cafeId: number,
    table: TableRequest & Pick<CafeTable, "posX" | "posY" | "isActive">,
  ): Promise<CafeTable> {
    const path = `/cafes/${cafeId}/tables`;
    return readTable(await submit(path, table, "ask"));
  },

  updateTable: (cafeId: number, tableId: number, table: TableRequest) =>
    apiClient.put(`/cafes/${cafeId}/tables/${tableId}`, table),
  deleteTable: (cafeId: number, tableId: number) => apiClient.delete(`/cafes/${cafeId}/tables/${tableId}`),
  updateFloorLayout: (cafeId: number, tables: Pick<CafeTable, "id" | "posX" | "posY">[]) =>
    apiClient.put(`/cafes/${cafeId}/floor-layout`, { tables }),

  async scanQRCode(code: string): Promise<CafeScanResult> {
    return readScan(await getJson(`/cafes/scan/${encodeURIComponent(code)}`));
  },

  // `payment` is spread first, so its fields can't replace `kind` or `question`. For cafe 7 the
  // kind is "order in cafe 7".
  async createOrder(order: NewCafeOrder, payment: Price): Promise<PlacedOrder> {
    return readPlaced(
      await submit("/cafe-orders", order, {
        ...payment,
        kind: `order in cafe ${order.cafeId}`,
        question: orderQuestion,
      }),
    );
  },

  /** Places the same order again, with the same table or address. */
  async repeatOrder({ id, cafeId }: CafeOrder, payment: Price): Promise<PlacedOrder> {
    // Must stay identical to the text in `createOrder`, so that `submit` gets the same kind for a
    // new and a repeated order in one cafe.
    const kind = `order in cafe ${cafeId}`;
    return readPlaced(
      await submit(`/cafe-orders/${id}/repeat`, {}, { ...payment, kind, question: orderQuestion }),
    );
  },

  async getOrder(orderId: number): Promise<CafeOrder> {
    return readOrder(await getJson(`/cafe-orders/${orderId}`));
  },

  // `runningOrdersQuery` passes no limit, so it asks for 10 orders and then filters out the
  // completed and cancelled ones.
  async getMyOrders(limit = 10): Promise<CafeOrder[]> {
    return list((await getJson("/cafe-orders/my", { limit })).orders, readOrder);
  },

  cancelOrder: (orderId: number, reason: string) =>
    submit(`/cafe-orders/${orderId}/cancel`, { reason }, "no retry"),

  callWaiter: (cafeId: number, tableId: number, reason: string, note?: string) =>
    submit(`/cafes/${cafeId}/waiter-call`, { tableId, reason, note }, "ask"),

  /** Newest first. `status` can list several, separated by commas. */
  async getCafeOrders(cafeId: number, query: { status?: string; page?: number }): Promise<CafeOrdersPage> {
    return readOrders(await getJson(`/cafes/${cafeId}/orders`, query));
  },

  async getActiveOrders(cafeId: number): Promise<ActiveCafeOrders> {
    return readActiveOrders(await getJson(`/cafes/${cafeId}/orders/active`));
  },

  async getOrderStats(cafeId: number): Promise<CafeOrderStats> {
    return readStats(await getJson(`/cafes/${cafeId}/orders/stats`));
  },

  updateOrderStatus: (orderId: number, status: CafeOrderStatus) =>
    apiClient.put(`/cafe-orders/${orderId}/status`, { status }),

  async getWaiterCalls(cafeId: number): Promise<WaiterCall[]> {
    return list(await getJson(`/cafes/${cafeId}/waiter-calls`), readWaiterCall);
  },

  acknowledgeWaiterCall: (cafeId: number, callId: number) =>
    submit(`/cafes/${cafeId}/waiter-calls/${callId}/acknowledge`, {}, "no retry"),
  completeWaiterCall: (cafeId: number, callId: number) =>
    submit(`/cafes/${cafeId}/waiter-calls/${callId}/complete`, {}, "no retry"),

  // One flag applies to the whole list of dishes. Stopping some and bringing back others takes two
  // calls.
  updateStopList: (cafeId: number, dishIds: number[], isAvailable: boolean) =>
    submit(`/cafes/${cafeId}/stop-list`, { dishIds, isAvailable }, "no retry"),

  createCategory: (cafeId: number, name: string) => submit(`/cafes/${cafeId}/categories`, { name }, "ask"),
  createDish: (
    cafeId: number,
    dish: Pick<CafeDish, "name" | "price" | "description" | "categoryId" | "isAvailable">,
  ) => submit(`/cafes/${cafeId}/dishes`, dish, "ask"),
  // The body holds just the fields the caller passes, so a change of price can be sent as `{
  // price: 310 }`.
  updateDish: (cafeId: number, dishId: number, dish: Partial<CafeDish>) =>
    apiClient.put(`/cafes/${cafeId}/dishes/${dishId}`, dish),
  deleteDish: (cafeId: number, dishId: number) => apiClient.delete(`/cafes/${cafeId}/dishes/${dishId}`),
};

/** Returns the picture's URL. */
const uploadPicture = async (path: string, picture: PickedFile): Promise<string> =>
  text((await upload(path, picture)).url);
