import type { RouteList } from "core/navigation/routes";

export type CafesRoutes = {
  CafeHome: undefined;
  CafesMap: { focusMarker?: FocusMarker } | undefined;
  /** Opened by a table's code that was scanned with the phone's camera app. */
  CafeTable: { code?: string } | undefined;
  CafeDetail: { cafeId: number; tableId?: number; tableNumber?: string };
  DishDetail: { cafeId: number; dishId: number; cafeName?: string };
  CafeCart: undefined;
  CafeOrderSuccess: PlacedOrder;
  OrderTracking: { orderId: number };
  /** Returns to the cart if opened from there, unless `opensMenu` is set. */
  QRScanner: { opensMenu?: boolean } | undefined;
  /** The cafe to edit. Undefined for a new one. */
  CreateCafe: { cafeId?: number } | undefined;
  /** Default: the user's own cafe. */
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

export interface PlacedOrder {
  orderId: number;
  orderNumber: string;
  cafeId?: number;
  /** Amount in QMX that is reserved until the order is completed. */
  held?: number;
}

export interface StaffParams {
  cafeId: number;
  cafeName: string;
}

/** The cafe on which the map is centred at the start. */
export interface FocusMarker {
  id: number;
  latitude: number;
  longitude: number;
}

export const cafesRoutes: RouteList<CafesRoutes> = {
  CafeHome: { screen: () => import("./list/CafeListScreen") },
  CafesMap: { screen: () => import("./map/CafesMapScreen") },
  CafeDetail: { screen: () => import("./menu/CafeDetailScreen"), subject: "cafeId" },
  CafeTable: { screen: () => import("./scanner/TableLinkScreen"), subject: "code" },
  DishDetail: { screen: () => import("./dish/DishDetailScreen"), subject: "dishId" },
  CafeCart: { screen: () => import("./checkout/CafeCartScreen") },
  CafeOrderSuccess: { screen: () => import("./checkout/OrderSuccessScreen") },
  OrderTracking: { screen: () => import("./tracking/OrderTrackingScreen"), subject: "orderId" },
  QRScanner: { screen: () => import("./scanner/QRScannerScreen"), isFullHeight: true, background: "#0C0A09" },
  CreateCafe: { screen: () => import("./staff/form/CreateCafeScreen"), subject: "cafeId" },
  EditCafe: { screen: () => import("./staff/dashboard/CafeAdminDashboardScreen"), subject: "cafeId" },
  StaffOrderBoard: { screen: () => import("./staff/board/StaffOrderBoardScreen"), subject: "cafeId" },
  StaffWaiterCalls: { screen: () => import("./staff/calls/StaffWaiterCallsScreen"), subject: "cafeId" },
  StaffStopList: { screen: () => import("./staff/stopList/StaffStopListScreen"), subject: "cafeId" },
  StaffTableEditor: {
    screen: () => import("./staff/tables/StaffTableEditorScreen"),
    subject: "cafeId",
    backSwipe: false,
  },
  StaffMenuEditor: { screen: () => import("./staff/menu/StaffMenuEditorScreen"), subject: "cafeId" },
  StaffOrderHistory: { screen: () => import("./staff/history/StaffOrderHistoryScreen"), subject: "cafeId" },
  StaffStats: { screen: () => import("./staff/stats/StaffStatsScreen"), subject: "cafeId" },
  CafeSettings: { screen: () => import("./staff/settings/CafeSettingsScreen"), subject: "cafeId" },
};
