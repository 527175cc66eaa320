import { apiClient } from "core/api/apiClient";
import { getSession, login } from "core/session/session";
import { getDeviceId } from "platform/device";
import { readSignIn, type SocialSignInResult } from "../social/answers";

/** Signs in with e-mail and password. The password is sent exactly as typed. */
export async function signIn(email: string, password: string): Promise<SocialSignInResult> {
  const body = { email: email.trim().toLowerCase(), password, deviceId: await getDeviceId() };
  // A wrong password isn't an expired session.
  const { data } = await apiClient.post("/login", body, { __skipAuthSession: true });
  return readSignIn(data, "LOGIN_RESPONSE_INVALID");
}

/** Signs the user in, unless another sign-in has finished meanwhile. */
export async function enter({ user, authPayload }: SocialSignInResult): Promise<void> {
  if (!getSession().user) await login(user, authPayload);
}
