import { useUser } from "core/session/UserProvider";
import { getGodModeQueryParams } from "./getGodModeQueryParams";

/** For requests that god mode filters. */
export interface OfMath {
  /** From `useMath`, and a part of the key: whoever goes on to another organisation must not see the last one's. */
  math: string | undefined;
}

/** The organisation that god mode looks at, if it is on. */
export const useMath = (): string | undefined => getGodModeQueryParams(useUser()).math;
