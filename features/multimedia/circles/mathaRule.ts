import type { User } from "core/session/user";

/** Whose circles somebody sees, and under which tradition their own are shown. */
export interface MathaRule {
  /** They may choose any tradition. */
  isFree: boolean;
  /** That of their profile, by which all others are bound. */
  own: string;
}

export const readMathaRule = (user?: Pick<User, "role" | "godModeEnabled" | "madh"> | null): MathaRule => ({
  isFree: user?.godModeEnabled === true || user?.role === "superadmin",
  own: user?.madh?.trim() ?? "",
});
