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
  CafeOrderType,
  CafeRequest,
  CafeTable,
  NewCafeOrder,
  WaiterCall,
} from "./cafeRecords";
export { cafeService } from "./cafeService";
