/*
 * Turns calls from the dating screens into requests and, where a record type is known, the answers
 * into typed values. Reads go through getJson, and a reader such as readCandidate then shapes what
 * came back. Changes go out through submit, upload or apiClient. Nothing is kept here between
 * calls, so a caller that changes something has to read again to see the result. Methods that
 * build on others name datingService instead of "this", so they also work when passed around as
 * bare functions.
 */
import { apiClient } from "core/api/apiClient";
import { API_BASE_URL, WEB_SITE_URL } from "core/api/config";
import { getJson } from "core/api/getJson";
import { flag, list, normalizeCsvList, number, text, whole } from "core/api/records";
import { contactService } from "core/directory/contactService";
import { upload } from "core/files/upload";
import type { TraditionFilter } from "core/godMode/useTradition";
import type { User } from "core/session/user";
import { submit } from "core/submit/submit";
import type { PickedFile } from "platform/files.types";
import {
  type ApprovalStatus,
  type CandidateFilters,
  type DatingApprovals,
  type DatingCandidate,
  type DatingFavorite,
  type DatingProfile,
  type DatingProfileValues,
  type DatingPublicationStatus,
  type DatingStats,
  type MediaPhoto,
  type MeetingInvite,
  readApprovalRequest,
  readApprovals,
  readCandidate,
  readFavorite,
  readPhoto,
  readProfile,
  readPublicationStatus,
  readStats,
  type UnionApprovalRequest,
  writeProfile,
} from "./datingRecords";

/**
 * Requests of the dating section, which the app calls "Union": search, own profile, photos and approvals by friends.
 */
export const datingService = {
  normalizeCsvList,

  /** Also counts the profiles of a city, if it is given. */
  async getStats(query: TraditionFilter & { city?: string }): Promise<DatingStats> {
    // The query goes out as it is given, so the same route serves the totals with and without a
    // city.
    return readStats(await getJson("/dating/stats", query));
  },

  /** Returns the cities with published dating profiles. */
  async getCities(): Promise<string[]> {
    // The answer is a plain list of names, so text is the reader for the entries instead of a
    // record reader.
    return list(await getJson("/dating/cities", { isOfUnion: true }), text);
  },

  async getCandidates(
    query: CandidateFilters & TraditionFilter & { userId: number },
  ): Promise<DatingCandidate[]> {
    // Filters, tradition and userId travel together in one query object. The filters should
    // already be normalized, as useSearch does for its asked filters.
    return list(await getJson("/dating/candidates", query), readCandidate);
  },

  async checkCompatibility(userId: number, candidateId: number): Promise<string> {
    // The pair is named by the path alone, so the body is empty. Only the compatibility text of
    // the answer is handed on.
    const data = await submit(`/dating/compatibility/${userId}/${candidateId}`, {}, "no retry");
    return text(data.compatibility);
  },

  // The score is sent along with the pair as text, in the form checkCompatibility returns.
  addToFavorites: (favorite: { userId: number; candidateId: number; compatibilityScore: string }) =>
    submit("/dating/favorites", favorite, "no retry"),

  async getFavorites(userId: number): Promise<DatingFavorite[]> {
    return list(await getJson("/dating/favorites", { userId }), readFavorite);
  },

  // Takes the ID of the favourite entry, not of the person. Use removeFavoriteByCandidate if only
  // the person is known.
  removeFavorite: (favoriteId: number) => apiClient.delete(`/dating/favorites/${favoriteId}`),

  /** Does nothing if the person isn't a favourite any more. */
  async removeFavoriteByCandidate(userId: number, candidateId: number): Promise<void> {
    // The delete route knows only entry IDs, so the list is loaded first to find the entry. With
    // an entry of ID 7 for candidate 42, a call for 42 deletes /dating/favorites/7. That makes two
    // requests, and a failed read means nothing is deleted.
    const favorites = await datingService.getFavorites(userId);
    const favorite = favorites.find((favorite) => favorite.candidateId === candidateId);
    // An entry whose ID is empty or 0 is skipped too, so no request goes out without a usable ID.
    if (favorite?.ID) await datingService.removeFavorite(favorite.ID);
  },

  async getProfile(userId: number): Promise<DatingProfile> {
    return readProfile(await getJson(`/dating/profile/${userId}`));
  },

  /** Returns the account's record. */
  async updateProfile(userId: number, profile: DatingProfileValues): Promise<Partial<User>> {
    // writeProfile turns the form's values into the request body. The answer is typed as the
    // account, not as a DatingProfile, so call getProfile for the stored dating profile.
    return whole<Partial<User>>(
      (await apiClient.put(`/dating/profile/${userId}`, writeProfile(profile))).data,
    );
  },

  /** Returns the new publication status. */
  async submitProfile(userId: number): Promise<DatingPublicationStatus> {
    // The order matters: the status is read only after the submission has succeeded, so it
    // reflects the new state. A rejection can come from either request, and after the second one
    // the profile has been submitted already.
    await submit(`/dating/profile/${userId}/submit`, {}, "no retry");
    return datingService.getPublicationStatus(userId);
  },

  async getPublicationStatus(userId: number): Promise<DatingPublicationStatus> {
    return readPublicationStatus(await getJson(`/dating/profile/${userId}/publication-status`));
  },

  async getApprovals(userId: number): Promise<DatingApprovals> {
    return readApprovals(await getJson(`/dating/profile/${userId}/approvals`));
  },

  async getIncomingApprovalRequests(status?: ApprovalStatus): Promise<UnionApprovalRequest[]> {
    // Without a status, the field is undefined in the query and this method sets no default in its
    // place.
    return list(await getJson("/dating/approval-requests", { status }), readApprovalRequest);
  },

  /** Returns the number of friends who wait for the user's approval. */
  async countApprovalRequests(): Promise<number> {
    // Uses the route of getIncomingApprovalRequests, but with countOnly the answer is read as an
    // object with a count instead of a list.
    const query = { status: "pending", countOnly: true };
    return number((await getJson("/dating/approval-requests", query)).count);
  },

  // Without approverIds an empty list is sent, so the field is present in the body either way.
  requestApprovals: (userId: number, approverIds: number[] = []) =>
    submit(`/dating/profile/${userId}/approvals/request`, { approverIds }, "no retry"),

  // The owner's ID selects the profile and approvalId the request within it. The type leaves out
  // "pending", so an answer can't put a request back to waiting. The note is sent as "" if none is
  // given.
  respondApproval: (
    ownerUserId: number,
    approvalId: number,
    status: Exclude<ApprovalStatus, "pending">,
    note = "",
  ) => submit(`/dating/profile/${ownerUserId}/approvals/${approvalId}/respond`, { status, note }, "no retry"),

  // Passed on as getJson returns it, without a reader, so callers have to interpret the entries
  // themselves. The same holds for getFriends, getLikesCount, getWhoLikedMe, getNotifications,
  // getPosts and getMeetingInvites.
  getUsers: () => getJson("/contacts"),
  getFriends: () => getJson("/friends"),
  addFriend: contactService.addFriend,

  async getPhotos(userId: number): Promise<MediaPhoto[]> {
    return list(await getJson(`/media/${userId}`), readPhoto);
  },

  // The part name "photo" is the form field that carries the file.
  uploadPhoto: (userId: number, photo: PickedFile) =>
    upload(`/media/upload/${userId}`, photo, {
      part: "photo",
      whenLost: "ask",
    }),
  setProfilePhoto: (photoId: number) => submit(`/media/${photoId}/set-profile`, {}, "no retry"),
  deletePhoto: (photoId: number) => apiClient.delete(`/media/${photoId}`),

  /** Returns the full address of a photo, or "" if there is none. */
  getMediaUrl(path?: string | null): string {
    // Addresses that begin with "http", which covers "https" too, are complete and stay unchanged.
    // Null, undefined and "" all give "".
    if (!path || path.startsWith("http")) return path ?? "";
    // One leading slash is dropped before the separator is added, so "/a/b.jpg" and "a/b.jpg" give
    // the same address.
    return `${API_BASE_URL}/${path.replace(/^\//, "")}`;
  },

  getLikesCount: (userId: number) => getJson(`/dating/likes/${userId}`),

  async checkIsFavorited(userId: number, candidateId: number): Promise<boolean> {
    return flag((await getJson("/dating/is-favorited", { userId, candidateId })).isFavorited);
  },

  getWhoLikedMe: (userId: number) => getJson("/dating/liked-me", { userId }),
  getNotifications: () => getJson("/dating/notifications"),
  getPosts: (userId?: number) => getJson("/dating/posts", { userId }),
  // Creating a post or a meeting invite passes "ask" to submit, where the other submissions here
  // pass "no retry".
  createPost: (body: string) => submit("/dating/posts", { body }, "ask"),
  updatePost: (postId: number, changes: object) => apiClient.patch(`/dating/posts/${postId}`, changes),
  deletePost: (postId: number) => apiClient.delete(`/dating/posts/${postId}`),
  getMeetingInvites: () => getJson("/dating/meeting-invites"),
  createMeetingInvite: (invite: MeetingInvite) => submit("/dating/meeting-invites", { ...invite }, "ask"),
  // The status is any string here, so the compiler doesn't check its value as it does in
  // respondApproval.
  respondMeetingInvite: (inviteId: number, status: string) =>
    submit(`/dating/meeting-invites/${inviteId}/respond`, { status }, "no retry"),

  /** Returns the address of a person's page on the public web site. */
  getShareUrl: (userId: number): string => `${WEB_SITE_URL}/profile/${userId}`,
};
