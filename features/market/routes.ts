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
  /** In QMX, set aside until it is completed. */
  held?: number;
  hasFiles?: boolean;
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
    title: "market.shop.title",
    screen: () => import("./shops/ShopDetailsScreen"),
    subject: "shopId",
  },
  ShopsMap: { title: "market.map.title", screen: () => import("./shops/ShopsMapScreen") },
  CreateShop: { title: "market.shop.create", screen: () => import("./selling/shop/CreateShopScreen") },
  EditShop: {
    title: "market.shop.edit",
    screen: () => import("./selling/shop/CreateShopScreen"),
    subject: "shopId",
  },
  SellerDashboard: {
    title: "market.myShop",
    screen: () => import("./selling/dashboard/SellerDashboardScreen"),
  },
  CreateProduct: { title: "market.product.add", screen: () => import("./selling/product/ProductEditScreen") },
  EditProduct: {
    title: "market.product.edit",
    screen: () => import("./selling/product/ProductEditScreen"),
    subject: "productId",
  },
  MyProducts: { title: "market.seller.myProducts", screen: () => import("./selling/MyProductsScreen") },
  ProductDetails: { screen: () => import("./product/ProductDetailsScreen"), subject: "productId" },
  Checkout: { screen: () => import("./checkout/CheckoutScreen") },
  OrderSuccess: { screen: () => import("./checkout/OrderSuccessScreen") },
  MyOrders: { title: "market.seller.orders", screen: () => import("./orders/MyOrdersScreen") },
  OrderDetails: {
    title: "cafe.cart.order",
    screen: () => import("./orders/OrderDetailsScreen"),
    subject: "orderId",
  },
  SellerOrders: { title: "market.seller.orders", screen: () => import("./orders/SellerOrdersScreen") },
};
