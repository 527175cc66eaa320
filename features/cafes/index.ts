export type {
  ActiveCafeOrders,
  Cafe,
  CafeDish,
  CafeDishIngredient,
  CafeDishModifier,
  CafeListPage,
  CafeMenuCategory,
  CafeOrder,
  CafeOrderStats,
  CafeOrderStatus,
  CafeOrdersPage,
  CafeOrderType,
  CafeRequest,
  CafeTable,
  NewCafeOrder,
  WaiterCall,
} from "./cafeRecords";
export { CafeCartContext, CafeCartProvider } from "./cart/CafeCartProvider";
