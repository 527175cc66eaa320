import { apiClient } from "core/api/apiClient";
import { type Json, whole } from "core/api/records";
import type { AuthPayload } from "core/session/user";
import { getDeviceId } from "platform/device";
import { readUser } from "../profile/profileService";
import { type ProfileValues, writeProfile } from "../profile/profileValues";
import type { Credentials } from "./signUp";

/** An account is created in two steps: first e-mail and password, then the profile. */
export const registrationService = {
  async createAccount({ email, password, inviteCode }: Credentials): Promise<AuthPayload> {
    const body = {
      email,
      password,
      invite_code: inviteCode,
      role: "user",
      godModeEnabled: false,
      deviceId: await getDeviceId(),
    };
    const { data } = await apiClient.post("/register", body, { __skipAuthSession: true });
    return readPayload(data);
  },

  /** Sent with the token from the first step, which tells the server whose profile it is. */
  async completeAccount(
    credentials: Credentials,
    profile: ProfileValues,
    role: string,
  ): Promise<AuthPayload> {
    const { email, password, inviteCode } = credentials;
    const body = { email, password, ...writeProfile(profile, role), godModeEnabled: false, inviteCode };
    const { data } = await apiClient.post("/register", body);
    return readPayload(data);
  },
};

const readPayload = (data: Json): AuthPayload => ({ ...whole<AuthPayload>(data), user: readUser(data) });
