import { flag, type Json, list, oneOf, text, whole } from "core/api/records";
import type { AuthLinkAnswer, AuthPayload, LinkedAuthProviders, User } from "core/session/user";

export const authProviders = ["google", "vk", "telegram"] as const;

export interface SocialSignInResult {
  user: User;
  /** The whole response, including the tokens. */
  authPayload: AuthPayload;
}

export type SocialLinkResult = AuthLinkAnswer;

/** Reads the response to a sign-in. Throws an error with the given code if it contains no user. */
export function readSignIn(data: Json, failureCode: string): SocialSignInResult {
  if (!data.user) throw new Error(failureCode);
  const authPayload = whole<AuthPayload>(data);
  return { user: authPayload.user, authPayload };
}

/** Reads the response to linking or unlinking a provider. */
export function readLink({ user, providers }: Json, failureCode: string): SocialLinkResult {
  if (!user || !providers) throw new Error(failureCode);
  return { user: whole<User>(user), providers: readProviders(providers) };
}

export function readProviders({ providers, hasPassword }: Json): LinkedAuthProviders {
  const known = list(providers, ({ provider, linked, label }) => {
    const name = oneOf(provider, authProviders);
    return name ? [{ provider: name, linked: flag(linked), label: text(label) || undefined }] : [];
  });
  return { providers: known.flat(), hasPassword: flag(hasPassword) };
}
