import { useStoredValue } from "core/query/useStoredValue";
import { useUserId } from "core/session/UserProvider";
import { personalValue } from "core/storage/storedValue";
import type { CartLine } from "./cart";

const marketCart = personalValue<CartLine[]>("marketCart", { initial: [] });

/** What somebody means to buy, and how to change it. Undefined until it has been read. */
export const useMarketCart = () => useStoredValue(marketCart(useUserId() ?? 0));
