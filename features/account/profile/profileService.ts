import { apiClient } from "core/api/apiClient";
import { ifThere } from "core/api/failure";
import { getJson } from "core/api/getJson";
import { id, type Json, record, whole } from "core/api/records";
import { getSession } from "core/session/session";
import type { User } from "core/session/user";
import { readProfile } from "./profileValues";

export const profileService = {
  /**
   * Returns the signed-in user's profile from the server, merged into the known one: some servers return only a part.
   */
  async getOwnProfile(): Promise<User> {
    const user = getSession().user as User;
    const profile = whole<Partial<User>>(await getJson("/contacts/me"));
    // What the device knows may be old, but not all servers return these.
    const { yatra = user.yatra, timezone = user.timezone } = profile;
    const others = whole<Partial<User>>(record(await ifThere(getJson(`/dating/profile/${user.ID}`))));
    // Fields missing from the user's own profile are empty, so the dating profile mustn't fill them.
    return { ...user, ...others, yatra, timezone, ...readProfile(profile) };
  },

  /** Returns the changed fields. */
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

/** Throws if the response contains no user. */
export function readUser({ user }: Json): User {
  if (!id(user?.ID)) throw new Error("The server's response contains no user");
  return whole<User>(user as Json);
}
