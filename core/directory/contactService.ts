import { apiClient } from "core/api/apiClient";
import { ifThere } from "core/api/failure";
import { getJson } from "core/api/getJson";
import { id, type Json, list, number, text, whole } from "core/api/records";
import { inSession } from "core/session/tokens";
import { submit } from "core/submit/submit";
import { createForm } from "platform/formData";
import type { FilePart } from "platform/formData.types";
import type { Contact, ContactsPage } from "./contact";

interface DirectoryQuery {
  limit?: number;
  cursor?: number;
  tab?: "all" | "friends" | "blocked";
  q?: string;
  city?: string;
  cities?: string[];
}

/** Tells the server how to send push notifications to this device. */
export interface PushTokenRegistration {
  token: string;
  /** "voip" is for calls on iPhones only. */
  provider: "fcm" | "voip";
  platform: string;
  deviceId: string;
  appVersion: string;
}

// Records keep all their fields: the session merges the caller's own entry into the signed-in user.
const readContact = (contact: Json) => whole<Contact>(contact);

export const contactService = {
  /** The complete directory, including the caller. */
  async getContacts(): Promise<Contact[]> {
    const data = await getJson("/contacts");
    return list(Array.isArray(data) ? data : data.items, readContact);
  },

  async getContactsPage({ limit, cursor, tab, q, city, cities }: DirectoryQuery = {}): Promise<ContactsPage> {
    const query = {
      limit: id(limit) || undefined,
      cursor: id(cursor) || undefined,
      tab,
      q: q?.trim() || undefined,
      city: city?.trim() || undefined,
      cities: cities?.join(",") || undefined,
    };
    const data = await getJson("/contacts", query);
    if (Array.isArray(data)) return { items: list(data, readContact), hasMore: false, total: data.length };
    return {
      items: list(data.items, readContact),
      hasMore: Boolean(data.hasMore),
      nextCursor: typeof data.nextCursor === "string" ? undefined : id(data.nextCursor) || undefined,
      total: number(data.total),
    };
  },

  /** Undefined if there is no such user. */
  async getUserById(userId: number): Promise<Contact | undefined> {
    const data = await ifThere(getJson(`/users/${userId}`));
    return data && id(data.ID) ? readContact(data) : undefined;
  },

  async getFriends(): Promise<Contact[]> {
    return list(await getJson("/friends"), readContact);
  },

  /** Sends a friend request and returns its id. */
  async addFriend(receiverId: number): Promise<number> {
    const data = await submit("/friends/request", { receiverId }, "no retry");
    return id(data.id);
  },

  async removeFriend(userId: number, friendId: number): Promise<void> {
    await submit("/friends/remove", { userId, friendId }, "no retry");
  },

  async getBlockedUsers(): Promise<Contact[]> {
    return list(await getJson("/blocks"), readContact);
  },

  async blockUser(userId: number, blockedId: number): Promise<void> {
    await submit("/blocks/add", { userId, blockedId }, "no retry");
  },

  async unblockUser(userId: number, blockedId: number): Promise<void> {
    await submit("/blocks/remove", { userId, blockedId }, "no retry");
  },

  /** Returns the path of the new picture. */
  async uploadAvatar(photo: FilePart): Promise<string> {
    const form = await inSession(createForm({ avatar: photo }));
    return text((await submit("/upload-avatar", form, "no retry")).avatarUrl);
  },

  /** Keeps the user shown as online. */
  async sendHeartbeat(): Promise<void> {
    await submit("/heartbeat", undefined, "no retry");
  },

  async registerPushToken(registration: PushTokenRegistration): Promise<void> {
    try {
      await submit("/push-tokens/register", registration, "retry");
    } catch (error) {
      if (registration.provider === "voip") throw error;
      await contactService.updatePushToken(registration.token); // older servers only have this endpoint
    }
  },

  async updatePushToken(pushToken: string): Promise<void> {
    await apiClient.put("/update-push-token", { pushToken });
  },
};
