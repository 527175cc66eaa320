import { apiClient } from "core/api/apiClient";
import { getSession, login } from "core/session/session";
import { getDeviceId } from "platform/device";
import { readSignIn, type SocialSignInResult } from "../social/answers";

/** Signs in with e-mail and password. The password goes out exactly as it was typed. */
export async function signIn(email: string, password: string): Promise<SocialSignInResult> {
  const body = { email: email.trim().toLowerCase(), password, deviceId: await getDeviceId() };
  // A refused password is no session that ran out.
  const { data } = await apiClient.post("/login", body, { __skipAuthSession: true });
  return readSignIn(data, "LOGIN_RESPONSE_INVALID");
}

/** Opens the app to whoever has signed in. Who came in by another door meanwhile is not thrown out. */
export async function enter({ user, authPayload }: SocialSignInResult): Promise<void> {
  if (!getSession().user) await login(user, authPayload);
}
