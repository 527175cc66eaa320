import { useUser } from "core/session/UserProvider";
import { getGodModeQueryParams } from "./getGodModeQueryParams";

/** For requests that god mode filters. */
export interface TraditionFilter {
  /** From `useTradition`, and a part of the key: whoever goes on to another organisation must not see the last one's. */
  math: string | undefined;
}

/** The organisation that god mode looks at, if it is on. */
export const useTradition = (): string | undefined => getGodModeQueryParams(useUser()).math;
