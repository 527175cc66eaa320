import { apiClient } from "./apiClient";
import type { Json } from "./records";

/** GET request that returns JSON: `getJson("/orders/my", { page })`. Undefined parameters are left out. */
export const getJson = async (path: string, query: object = {}): Promise<Json> =>
  (await apiClient.get(path, { query: { ...query } })).data;
