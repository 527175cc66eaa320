import { apiClient } from "core/api/apiClient";
import { ifThere } from "core/api/failure";
import { getJson } from "core/api/getJson";
import { id, type Json, record, whole } from "core/api/records";
import { getSession } from "core/session/session";
import type { User } from "core/session/user";
import { readProfile } from "./profileValues";

export const profileService = {
  /** The signed-in person's own profile as the server has it now, laid over what the app knows: some tell a part of it. */
  async getOwnProfile(): Promise<User> {
    const user = getSession().user as User;
    const profile = whole<Partial<User>>(await getJson("/contacts/me"));
    if (profile.ID) return { ...user, ...profile };
    const others = whole<Partial<User>>(record(await ifThere(getJson(`/dating/profile/${user.ID}`))));
    // What is missing of those that were asked for is empty, and not what the union's card shows in its place.
    return { ...user, ...others, ...readProfile(profile) };
  },

  /** Gives what is different from now on. */
  async updateProfile(profile: Partial<User>): Promise<Partial<User>> {
    const { data } = await apiClient.put("/update-profile", profile);
    const hasMoved = profile.city !== getSession().user?.city;
    return {
      ...(hasMoved && { latitude: undefined, longitude: undefined }),
      ...profile,
      ...record(data.user),
    };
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
