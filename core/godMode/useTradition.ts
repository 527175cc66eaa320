import { useUser } from "core/session/UserProvider";
import { getGodModeQueryParams } from "./getGodModeQueryParams";

/** Filter for requests that depend on god mode. */
export interface TraditionFilter {
  /** From `useTradition`. Include it in the query key, so that a change of tradition doesn't show cached content. */
  math: string | undefined;
}

/** The tradition chosen in god mode, or undefined if it is off. */
export const useTradition = (): string | undefined => getGodModeQueryParams(useUser()).math;
