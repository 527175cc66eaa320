import { apiClient } from "./apiClient";
import type { Json } from "./records";

/** What the server answers to a question: `getJson("/orders/my", { page })`. What is undefined stays out of the address. */
export const getJson = async (path: string, query: object = {}): Promise<Json> =>
  (await apiClient.get(path, { query: { ...query } })).data;
