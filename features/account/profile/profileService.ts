import { apiClient } from "core/api/apiClient";
import { id, type Json, whole } from "core/api/records";
import type { User } from "core/session/user";
import { type ProfileValues, readProfile } from "./profileValues";

export const profileService = {
  /** The signed-in person's own profile as the server has it now. */
  async getOwnProfile(): Promise<ProfileValues> {
    const { data } = await apiClient.get("/contacts/me");
    if (Object.keys(data).length === 0) throw new Error("The server's answer holds no profile");
    return readProfile(whole<Partial<User>>(data));
  },

  async updateProfile(changes: object): Promise<User> {
    const { data } = await apiClient.put("/update-profile", changes);
    return readUser(data);
  },
};

/** An answer that names nobody is no success. */
export function readUser({ user }: Json): User {
  if (!id(user?.ID)) throw new Error("The server's answer names no user");
  return whole<User>(user as Json);
}
