/*
 * Reads which providers are linked to the account and unlinks one of them, with the responses
 * checked before they are returned.
 */
import { apiClient } from "core/api/apiClient";
import { getJson } from "core/api/getJson";
import type { AuthProvider, LinkedAuthProviders } from "core/session/user";
import { readLink, readProviders, type SocialLinkResult } from "./answers";

export async function getLinkedAuthProviders(): Promise<LinkedAuthProviders> {
  const data = await getJson("/auth/providers");
  // A missing list is an error, but an empty one passes.
  if (!Array.isArray(data.providers)) throw new Error("LINKED_AUTH_PROVIDERS_RESPONSE_INVALID");
  return readProviders(data);
}

/** The server refuses to remove the last way to sign in. */
export async function unlinkAuthProvider(provider: AuthProvider): Promise<SocialLinkResult> {
  // The response carries the user and the remaining providers; readLink throws if either is
  // missing.
  const { data } = await apiClient.delete(`/auth/providers/${provider}`);
  return readLink(data, "UNLINK_AUTH_PROVIDER_RESPONSE_INVALID");
}
