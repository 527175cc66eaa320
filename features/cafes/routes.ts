import { notHereYet } from "core/navigation/notHereYet";
import type { RouteList } from "core/navigation/routes";

export type CafesRoutes = {
  CafeHome: undefined;
  CafesMap: { focusMarker?: FocusMarker } | undefined;
  CafeDetail: { cafeId: number; tableId?: number; tableNumber?: string };
  DishDetail: { cafeId: number; dishId: number; cafeName?: string };
  CafeCart: undefined;
  CafeOrderSuccess: { orderId: number; orderNumber: string };
  OrderTracking: { orderId: number };
  QRScanner: undefined;
  /** A new cafe, or the one that is to be changed. */
  CreateCafe: { cafeId?: number } | undefined;
  /** The owner's own cafe, unless another one is named. */
  EditCafe: { cafeId?: number } | undefined;
  StaffOrderBoard: StaffParams;
  StaffWaiterCalls: StaffParams;
  StaffStopList: StaffParams;
  StaffTableEditor: StaffParams;
  StaffMenuEditor: StaffParams;
  StaffOrderHistory: StaffParams;
  StaffStats: StaffParams;
  CafeSettings: StaffParams;
};

export interface StaffParams {
  cafeId: number;
  cafeName: string;
}

/** The cafe on which the map opens. */
export interface FocusMarker {
  id: number;
  latitude: number;
  longitude: number;
}

export const cafesRoutes: RouteList<CafesRoutes> = {
  CafeHome: { screen: () => import("./list/CafeListScreen") },
  CafesMap: { screen: notHereYet },
  CafeDetail: { screen: () => import("./menu/CafeDetailScreen"), subject: "cafeId" },
  DishDetail: { screen: notHereYet, subject: "dishId" },
  CafeCart: { screen: notHereYet },
  CafeOrderSuccess: { screen: notHereYet },
  OrderTracking: { screen: notHereYet, subject: "orderId" },
  QRScanner: { screen: notHereYet },
  CreateCafe: { screen: notHereYet, subject: "cafeId" },
  EditCafe: { screen: notHereYet, subject: "cafeId" },
  StaffOrderBoard: { screen: notHereYet, subject: "cafeId" },
  StaffWaiterCalls: { screen: notHereYet, subject: "cafeId" },
  StaffStopList: { screen: notHereYet, subject: "cafeId" },
  StaffTableEditor: { screen: notHereYet, subject: "cafeId" },
  StaffMenuEditor: { screen: notHereYet, subject: "cafeId" },
  StaffOrderHistory: { screen: notHereYet, subject: "cafeId" },
  StaffStats: { screen: notHereYet, subject: "cafeId" },
  CafeSettings: { screen: notHereYet, subject: "cafeId" },
};
