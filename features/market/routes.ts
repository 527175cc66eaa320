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

/** The items to buy, and the channel post that led here. */
export interface CheckoutParams extends OrderSource {
  items?: CheckoutItem[];
  shopId?: number;
  prefillBuyerNote?: string;
}

export interface PlacedOrder {
  orderId: number;
  orderNumber: string;
  /** For the chat with the seller. Undefined if the shop's owner is unknown. */
  sellerId?: number;
  /** Titles the chat until the seller's profile has loaded. */
  shopName?: string;
  /** Amount in QMX that is reserved until the order is completed. */
  held?: number;
  /**
   * Whether the order contains only files or also goods. In the latter case the files are released when the goods are
   * shipped.
   */
  files?: "alone" | "withGoods";
}

/** Limits the list to orders from one channel. */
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
