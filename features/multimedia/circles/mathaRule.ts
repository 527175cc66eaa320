import type { User } from "core/session/user";

/** Whose circles somebody sees, and under which tradition their own are shown. */
export interface MathaRule {
  /** They may choose any tradition. */
  isFree: boolean;
  /** That of their profile, by which all others are bound. */
  own: string;
}

/** What a channel shows is there for all its readers. */
export const readMathaRule = (
  user?: Pick<User, "role" | "godModeEnabled" | "madh"> | null,
  channelId?: number,
): MathaRule => ({
  isFree: channelId !== undefined || user?.godModeEnabled === true || user?.role === "superadmin",
  own: user?.madh?.trim() ?? "",
});
