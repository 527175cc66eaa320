import { apiClient } from "core/api/apiClient";
import { getJson } from "core/api/getJson";
import { id, type Json, whole } from "core/api/records";
import type { User } from "core/session/user";

export const profileService = {
  /** The signed-in person's own profile as the server has it now. */
  async getOwnProfile(): Promise<User> {
    const data = await getJson("/contacts/me");
    if (!id(data.ID)) throw new Error("The server's answer holds no profile");
    return whole<User>(data);
  },

  async updateProfile(changes: object): Promise<User> {
    const { data } = await apiClient.put("/update-profile", changes);
    // A position that was taken away is missing from the answer.
    return { latitude: undefined, longitude: undefined, ...readUser(data) };
  },
};

export const ownProfileQuery = (userId: number | undefined) => ({
  queryKey: [userId, "profile"],
  queryFn: profileService.getOwnProfile,
});

/** An answer that names nobody is no success. */
export function readUser({ user }: Json): User {
  if (!id(user?.ID)) throw new Error("The server's answer names no user");
  return whole<User>(user as Json);
}
