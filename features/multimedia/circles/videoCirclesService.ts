import { apiClient } from "core/api/apiClient";
import { ApiFailure } from "core/api/failure";
import { getJson } from "core/api/getJson";
import { type Json, list, number } from "core/api/records";
import { upload } from "core/files/upload";
import { log } from "core/log";
import { withRequestTime } from "core/query/useInstantValue";
import { getSession } from "core/session/session";
import { personalValue } from "core/storage/storedValue";
import { submit } from "core/submit/submit";
import { messageService } from "features/chat";
import type { FilePart } from "platform/formData.types";
import {
  type CircleInteractionResult,
  type CircleStatus,
  readCircle,
  readInteraction,
  readVideoTariff,
  type VideoCircle,
  type VideoTariff,
} from "./circleRecords";

/** All circles, or only those of the user's friends. */
export type CircleScope = "all" | "friends";

export interface VideoCircleQuery {
  channelId?: number;
  city?: string;
  matha?: string;
  category?: string;
  status?: CircleStatus;
  scope?: CircleScope;
  /** Roles of the authors. */
  roleScope?: string[];
  page?: number;
  limit?: number;
  sort?: "newest";
}

export interface CircleUploadRequest {
  video: FilePart;
  thumbnail?: FilePart;
  channelId?: number;
  city?: string;
  matha?: string;
  category?: string;
  durationSec?: number;
}

/** Omitted fields stay unchanged. */
export type CirclePatch = Partial<Pick<VideoCircle, "city" | "matha" | "category">>;

export type VideoTariffRequest = Omit<VideoTariff, "id" | "updatedAt">;

/** Error codes for which the app has its own message. */
type UploadFailure = "MEDIA_URL_NOT_ALLOWED" | "MEDIA_SERVICE_UNAVAILABLE" | "UPLOAD_TIMEOUT";

/** Short videos that expire after a while. */
export const videoCirclesService = {
  async getVideoCircles({ roleScope, ...query }: VideoCircleQuery = {}): Promise<VideoCirclePage> {
    const wanted = { ...onlyGiven(query), role_scope: roleScope?.join(",") || undefined };
    const page = await withRequestTime(() => getJson("/video-circles", wanted), readCircles);
    warnOfSlowAddresses(page.circles);
    return page;
  },

  async getMyVideoCircles(
    page = 1,
    limit = 30,
    options: Pick<VideoCircleQuery, "channelId" | "status"> = {},
  ): Promise<VideoCirclePage> {
    const query = { page, limit, ...onlyGiven(options) };
    return withRequestTime(() => getJson("/video-circles/my", query), readCircles);
  },

  /** Likes a circle or removes the like. */
  async toggleLike(circleId: number): Promise<CircleInteractionResult> {
    const result = await interact(circleId, { type: "like", action: "toggle" });
    const isLiked = result.likedByUser ?? !(await getHearts()).includes(circleId);
    await ownHearts()
      .update((all) =>
        [...(isLiked ? [circleId] : []), ...all.filter((id) => id !== circleId)].slice(0, 1000),
      )
      .catch((error) => log.failure("Failed to store a like:", error));
    return { ...result, likedByUser: isLiked };
  },

  /** The server only counts comments. The text is sent to the author as a chat message. */
  async comment({ id, authorId }: Pick<VideoCircle, "id" | "authorId">, words: string): Promise<void> {
    const sender = getSession().user?.ID;
    const whenLost = { kind: `comment on circle ${id}`, shownIn: "chat.inbox.title" } as const;
    if (sender && authorId) await messageService.sendMessage(sender, authorId, words, "text", whenLost);
    // The author has the text by now: if this failed, the user would send it again.
    await interact(id, { type: "comment", action: "add" }).catch((error) =>
      log.failure("Failed to count a comment:", error),
    );
  },

  /** Counts a chat that was opened from a circle. */
  countChat: (circleId: number) => interact(circleId, { type: "chat", action: "add" }),

  async getVideoTariffs(): Promise<VideoTariff[]> {
    return list((await getJson("/video-tariffs")).tariffs, readVideoTariff);
  },

  createVideoTariff: (tariff: VideoTariffRequest) => submit("/admin/video-tariffs", tariff, "ask"),
  updateVideoTariff: (tariffId: number, tariff: VideoTariffRequest) =>
    apiClient.put(`/admin/video-tariffs/${tariffId}`, tariff),

  boostCircle(circleId: number, boostType: "premium", price: number) {
    const readPrice = async () => findBoostPrice(await videoCirclesService.getVideoTariffs()) ?? price;
    return submit(`/video-circles/${circleId}/boost`, { boostType }, { price, readPrice });
  },

  /** Rejects with an error whose message is an `UploadFailure`, or with the original error. */
  async uploadAndCreateCircle(request: CircleUploadRequest): Promise<VideoCircle> {
    const { video, thumbnail, channelId, city, matha, category, durationSec } = request;
    const texts = { channelId, city, matha, category, durationSec };
    const given = Object.entries(texts).flatMap(([name, value]) => (value ? [[name, String(value)]] : []));
    try {
      const send = () =>
        upload("/video-circles/upload", video, {
          part: "video",
          fields: { thumbnail, ...Object.fromEntries(given) },
          whenLost: { shownIn: "videoCircles.myCircles" },
        });
      return await withRequestTime(send, readCircle);
    } catch (error) {
      const reason = findReason(error);
      throw reason ? new Error(reason) : error;
    }
  },

  deleteCircle: (circleId: number) =>
    submit(`/video-circles/${circleId}`, undefined, "retry", { method: "DELETE" }),

  updateCircle: (circleId: number, patch: CirclePatch): Promise<VideoCircle> =>
    withRequestTime(
      async () => (await apiClient.patch(`/video-circles/${circleId}`, patch)).data,
      readCircle,
    ),

  republishCircle: (circleId: number, durationMinutes = 60): Promise<VideoCircle> =>
    withRequestTime(
      () => submit(`/video-circles/${circleId}/republish`, { durationMinutes }, "ask"),
      readCircle,
    ),
};

const interact = async (circleId: number, interaction: object): Promise<CircleInteractionResult> =>
  readInteraction(await submit(`/video-circles/${circleId}/interactions`, interaction, "no retry"));

/** Ids of circles that the user likes, stored locally because servers don't report them. */
const hearts = personalValue<number[]>("circle_hearts", { initial: [] });
const ownHearts = () => hearts(getSession().user?.ID ?? 0);
const getHearts = () =>
  ownHearts()
    .get()
    .catch((): number[] => []);

export const findBoostPrice = (tariffs: VideoTariff[] = []): number | undefined =>
  tariffs.find(({ code, isActive }) => code === "premium_boost" && isActive)?.priceQmx;

function onlyGiven(query: object): Record<string, string | number> {
  return Object.fromEntries(Object.entries(query).filter(([, value]) => value));
}

export type VideoCirclePage = Awaited<ReturnType<typeof readCircles>>;
async function readCircles(answer: Json, askedAt: number) {
  const hearts = await getHearts();
  return {
    circles: list(answer.circles, (circle) => readCircle(circle, askedAt, hearts)),
    total: number(answer.total),
    page: number(answer.page),
    limit: number(answer.limit),
    totalPages: number(answer.totalPages),
  };
}

/** Logs videos that aren't served by the CDN: they start slowly on poor connections. */
function warnOfSlowAddresses(circles: VideoCircle[]) {
  const slow = circles.filter(({ mediaUrl }) => !isOnCdn(mediaUrl));
  if (slow.length > 0)
    log.warn(`[VideoCircles] Detected ${slow.length} non-CDN mediaUrl item(s) in feed response`);
}

function isOnCdn(address: string): boolean {
  const [, host = ""] = address.trim().match(/^[a-z][\w+.-]*:\/\/([^/?#]*)/i) ?? [];
  return host.toLowerCase().includes("cdn.");
}

function findReason(error: unknown): UploadFailure | undefined {
  switch (error instanceof ApiFailure && error.code) {
    case "MEDIA_URL_NOT_ALLOWED":
      return "MEDIA_URL_NOT_ALLOWED";
    case "CDN_NOT_CONFIGURED":
      return "MEDIA_SERVICE_UNAVAILABLE";
    case "ECONNABORTED":
      return "UPLOAD_TIMEOUT";
  }
}
