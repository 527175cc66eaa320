import { apiClient } from "core/api/apiClient";
import { ask } from "core/api/ask";
import { API_BASE_URL, WEB_SITE_URL } from "core/api/config";
import { postOnce } from "core/api/postOnce";
import { flag, type Json, list, number, oneOf, text, whole } from "core/api/records";
import { upload } from "core/files/upload";
import { getGodModeQueryParams } from "core/godMode/getGodModeQueryParams";
import type { User } from "core/session/user";
import type { FilePart } from "platform/formData.types";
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
  normalizeCsvList,
  publicationStatuses,
  readApprovalRequest,
  readApprovals,
  readCandidate,
  readFavorite,
  readPhoto,
  readProfile,
  readStats,
  type UnionApprovalRequest,
  writeProfile,
} from "./datingRecords";

/** The union section: its people, one's own profile there with its photos, and the word of friends on it. */
export const datingService = {
  normalizeCsvList,

  /** Counts those of one city too, if it is given. */
  async getStats(city?: string): Promise<DatingStats> {
    const query = { city, ...(await getGodModeQueryParams()) };
    return readStats(await ask(apiClient.get("/dating/stats", { query }), "Failed to fetch stats:"));
  },

  async getCities(): Promise<string[]> {
    return list(await ask(apiClient.get("/dating/cities"), "Failed to fetch cities:"), text);
  },

  async getCandidates(filters: CandidateFilters & { userId: number }): Promise<DatingCandidate[]> {
    const query = { ...filters, ...(await getGodModeQueryParams()) };
    const request = apiClient.get("/dating/candidates", { query });
    return list(await ask(request, "Failed to fetch candidates:"), readCandidate);
  },

  async checkCompatibility(userId: number, candidateId: number): Promise<string> {
    const { data } = await apiClient.post(`/dating/compatibility/${userId}/${candidateId}`, {});
    return text(data.compatibility);
  },

  addToFavorites: (favorite: { userId: number; candidateId: number; compatibilityScore: string }) =>
    apiClient.post("/dating/favorites", favorite),

  async getFavorites(userId: number): Promise<DatingFavorite[]> {
    const request = apiClient.get("/dating/favorites", { query: { userId } });
    return list(await ask(request, "Failed to fetch favorites:"), readFavorite);
  },

  removeFavorite: (favoriteId: number) => apiClient.delete(`/dating/favorites/${favoriteId}`),

  /** Somebody who isn't among the favourites any more needs no removing. */
  async removeFavoriteByCandidate(userId: number, candidateId: number): Promise<void> {
    const favorites = await datingService.getFavorites(userId);
    const favorite = favorites.find((favorite) => favorite.candidateId === candidateId);
    if (favorite?.ID) await datingService.removeFavorite(favorite.ID);
  },

  async getProfile(userId: number): Promise<DatingProfile> {
    return readProfile((await apiClient.get(`/dating/profile/${userId}`)).data);
  },

  /** Takes what has changed, and gives the account's whole record. */
  async updateProfile(userId: number, profile: Partial<DatingProfileValues>): Promise<User> {
    return whole<User>((await apiClient.put(`/dating/profile/${userId}`, writeProfile(profile))).data);
  },

  submitProfile: (userId: number) => apiClient.post(`/dating/profile/${userId}/submit`, {}),

  async getPublicationStatus(userId: number): Promise<DatingPublicationStatus> {
    const { data } = await apiClient.get(`/dating/profile/${userId}/publication-status`);
    return {
      status: oneOf(data.status, publicationStatuses) ?? "draft",
      reason: text(data.reason),
      approvedCount: number(data.approvedCount),
      requiredApprovals: number(data.requiredApprovals) || 3,
    };
  },

  async getApprovals(userId: number): Promise<DatingApprovals> {
    return readApprovals((await apiClient.get(`/dating/profile/${userId}/approvals`)).data);
  },

  async getIncomingApprovalRequests(status?: ApprovalStatus): Promise<UnionApprovalRequest[]> {
    const { data } = await apiClient.get("/dating/approval-requests", { query: { status } });
    return list(data, readApprovalRequest);
  },

  /** How many people wait for the user's word on somebody's union profile. */
  async countApprovalRequests(): Promise<number> {
    const query = { status: "pending", countOnly: true };
    return number((await apiClient.get("/dating/approval-requests", { query })).data.count);
  },

  requestApprovals: (userId: number, approverIds: number[] = []) =>
    apiClient.post(`/dating/profile/${userId}/approvals/request`, { approverIds }),

  respondApproval: (
    ownerUserId: number,
    approvalId: number,
    status: Exclude<ApprovalStatus, "pending">,
    note = "",
  ) => apiClient.post(`/dating/profile/${ownerUserId}/approvals/${approvalId}/respond`, { status, note }),

  getUsers: () => get("/contacts"),
  getFriends: () => get("/friends"),
  addFriend: (receiverId: number) => apiClient.post("/friends/request", { receiverId }),

  async getPhotos(userId: number): Promise<MediaPhoto[]> {
    return list((await apiClient.get(`/media/${userId}`)).data, readPhoto);
  },

  uploadPhoto: (userId: number, photo: FilePart) =>
    upload(`/media/upload/${userId}`, photo, { part: "photo" }),
  setProfilePhoto: (photoId: number) => apiClient.post(`/media/${photoId}/set-profile`, {}),
  deletePhoto: (photoId: number) => apiClient.delete(`/media/${photoId}`),

  /** The whole address of a photo, "" where there is none. */
  getMediaUrl(path?: string | null): string {
    if (!path || path.startsWith("http")) return path ?? "";
    return `${API_BASE_URL}/${path.replace(/^\//, "")}`;
  },

  getLikesCount: (userId: number) => get(`/dating/likes/${userId}`),

  async checkIsFavorited(userId: number, candidateId: number): Promise<boolean> {
    return flag((await get("/dating/is-favorited", { userId, candidateId })).isFavorited);
  },

  getWhoLikedMe: (userId: number) => get("/dating/liked-me", { userId }),
  getNotifications: () => get("/dating/notifications"),
  getPosts: (userId?: number) => get("/dating/posts", { userId }),
  createPost: (body: string) => postOnce("/dating/posts", { body }),
  updatePost: (postId: number, changes: object) => apiClient.patch(`/dating/posts/${postId}`, changes),
  deletePost: (postId: number) => apiClient.delete(`/dating/posts/${postId}`),
  getMeetingInvites: () => get("/dating/meeting-invites"),
  createMeetingInvite: (invite: MeetingInvite) => postOnce("/dating/meeting-invites", { ...invite }),
  respondMeetingInvite: (inviteId: number, status: string) =>
    apiClient.post(`/dating/meeting-invites/${inviteId}/respond`, { status }),

  /** The page of a person on the public web site. */
  getShareUrl: (userId: number): string => `${WEB_SITE_URL}/profile/${userId}`,
};

async function get(path: string, query?: Record<string, number | undefined>): Promise<Json> {
  return (await apiClient.get(path, { query })).data;
}
