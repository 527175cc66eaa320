import type { RouteList } from "core/navigation/routes";
import type { CheckoutItem } from "./marketRecords";
import type { OrderSource } from "./marketService";

export type MarketRoutes = {
  MarketHome: undefined;
  Shops: undefined;
  ShopDetails: { shopId: number };
  ShopsMap: undefined;
  CreateShop: undefined;
  EditShop: { shopId: number };
  SellerDashboard: undefined;
  CreateProduct: undefined;
  EditProduct: { productId: number };
  MyProducts: undefined;
  ProductDetails: { productId: number };
  Checkout: CheckoutParams | undefined;
  OrderSuccess: PlacedOrder;
  MyOrders: undefined;
  OrderDetails: { orderId: number };
  SellerOrders: SellerOrdersParams | undefined;
};

/** What is to be bought, and the channel's post that led here. */
export interface CheckoutParams extends OrderSource {
  items?: CheckoutItem[];
  shopId?: number;
  prefillBuyerNote?: string;
}

export interface PlacedOrder {
  orderId: number;
  orderNumber: string;
  /** Whom to write to, where the shop tells whose it is. */
  sellerId?: number;
  /** In QMX, set aside until it is completed. */
  held?: number;
  /** Files in the order: those that were bought with goods come when these are sent. */
  files?: "alone" | "withGoods";
}

/** Only what came from one channel. */
export interface SellerOrdersParams {
  source?: string;
  sourceChannelId?: number;
}

export const marketRoutes: RouteList<MarketRoutes> = {
  MarketHome: { screen: () => import("./home/MarketHomeScreen") },
  Shops: { screen: () => import("./shops/ShopsScreen") },
  ShopDetails: {
    screen: () => import("./shops/ShopDetailsScreen"),
    subject: "shopId",
  },
  ShopsMap: { screen: () => import("./shops/ShopsMapScreen") },
  CreateShop: { screen: () => import("./selling/shop/CreateShopScreen") },
  EditShop: {
    screen: () => import("./selling/shop/CreateShopScreen"),
    subject: "shopId",
  },
  SellerDashboard: {
    screen: () => import("./selling/dashboard/SellerDashboardScreen"),
  },
  CreateProduct: { screen: () => import("./selling/product/ProductEditScreen") },
  EditProduct: {
    screen: () => import("./selling/product/ProductEditScreen"),
    subject: "productId",
  },
  MyProducts: { screen: () => import("./selling/MyProductsScreen") },
  ProductDetails: { screen: () => import("./product/ProductDetailsScreen"), subject: "productId" },
  Checkout: { screen: () => import("./checkout/CheckoutScreen") },
  OrderSuccess: { screen: () => import("./checkout/OrderSuccessScreen") },
  MyOrders: { screen: () => import("./orders/MyOrdersScreen") },
  OrderDetails: {
    screen: () => import("./orders/OrderDetailsScreen"),
    subject: "orderId",
  },
  SellerOrders: { screen: () => import("./orders/SellerOrdersScreen") },
};
