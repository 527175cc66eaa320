export type {
  CheckoutItem,
  MarketCategory,
  MarketOrder,
  MarketOrderRequest,
  MarketOrdersPage,
  Product,
  ProductRequest,
  ProductReviewsPage,
  ProductsPage,
  ProductVariant,
  SellerStats,
  Shop,
  ShopPlanStatus,
  ShopRequest,
  ShopsPage,
  VariantRequest,
} from "./marketRecords";
export { marketService } from "./marketService";
export type { MarketOrderStatus } from "./orders/orderStatuses";
export { getPrice } from "./prices";
