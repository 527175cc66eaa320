import type { User } from "core/session/user";

/** Which traditions' circles the user may see and publish. */
export interface TraditionRule {
  /** Whether the user may choose any tradition. */
  isFree: boolean;
  /** Tradition from the user's profile. Applies if `isFree` is false. */
  own: string;
}

/** In a channel all traditions are open to all readers. */
export const readTraditionRule = (
  user?: Pick<User, "role" | "godModeEnabled" | "madh"> | null,
  channelId?: number,
): TraditionRule => ({
  isFree: channelId !== undefined || user?.godModeEnabled === true || user?.role === "superadmin",
  own: user?.madh?.trim() ?? "",
});
