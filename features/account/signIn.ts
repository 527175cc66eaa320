import { apiClient } from "core/api/apiClient";
import { whole } from "core/api/records";
import type { AuthPayload } from "core/session/user";
import { getDeviceId } from "platform/device";

/** Signs in with e-mail and password. The password goes out exactly as it was typed. */
export async function signIn(email: string, password: string): Promise<AuthPayload> {
  const body = { email: email.trim().toLowerCase(), password, deviceId: await getDeviceId() };
  // A refused password is no session that ran out.
  const { data } = await apiClient.post("/login", body, { __skipAuthSession: true });
  return whole<AuthPayload>(data);
}
