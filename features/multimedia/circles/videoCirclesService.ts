import { apiClient } from "core/api/apiClient";
import { ApiFailure } from "core/api/failure";
import { getJson } from "core/api/getJson";
import { payOnce } from "core/api/payOnce";
import { postOnce, sendOnce } from "core/api/postOnce";
import { type Json, list, number, text } from "core/api/records";
import { repeatIfLost } from "core/api/repeatIfLost";
import { upload } from "core/files/upload";
import { log } from "core/log";
import { nextMoment } from "core/query/useInstantValue";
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

/** Everybody's circles, or only those of the user's friends. */
export type CircleScope = "all" | "friends";

export interface VideoCircleQuery {
  channelId?: number;
  city?: string;
  matha?: string;
  category?: string;
  status?: CircleStatus;
  scope?: CircleScope;
  /** Which roles their authors have. */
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

/** What is left out stays as it is. */
export type CirclePatch = Partial<Pick<VideoCircle, "city" | "matha" | "category">>;

export type VideoTariffRequest = Omit<VideoTariff, "id" | "updatedAt">;

/** Why a circle wasn't published, where the server's own words wouldn't help anybody. */
type UploadFailure = "MEDIA_URL_NOT_ALLOWED" | "MEDIA_SERVICE_UNAVAILABLE" | "UPLOAD_TIMEOUT";

/** Short videos that people show round for a while. */
export const videoCirclesService = {
  async getVideoCircles({ roleScope, ...query }: VideoCircleQuery = {}): Promise<VideoCirclePage> {
    const askedAt = nextMoment();
    const data = await getJson("/video-circles", {
      ...onlyGiven(query),
      role_scope: roleScope?.join(",") || undefined,
    });
    warnOfSlowAddresses(data.circles);
    return readCircles(data, askedAt);
  },

  async getMyVideoCircles(
    page = 1,
    limit = 30,
    options: Pick<VideoCircleQuery, "channelId" | "status"> = {},
  ): Promise<VideoCirclePage> {
    const query = { page, limit, ...onlyGiven(options) };
    const askedAt = nextMoment();
    return readCircles(await getJson("/video-circles/my", query), askedAt);
  },

  /** A like goes on and off; a comment, with its text, and an opened chat are counted. */
  async interact(
    circleId: number,
    type: "like" | "comment" | "chat",
    action: "toggle" | "add",
    words?: string,
  ): Promise<CircleInteractionResult> {
    return readInteraction(
      await postOnce(`/video-circles/${circleId}/interactions`, { type, action, text: words || undefined }),
    );
  },

  async getVideoTariffs(): Promise<VideoTariff[]> {
    return list((await getJson("/video-tariffs")).tariffs, readVideoTariff);
  },

  createVideoTariff: (tariff: VideoTariffRequest) => postOnce("/admin/video-tariffs", tariff),
  updateVideoTariff: (tariffId: number, tariff: VideoTariffRequest) =>
    apiClient.put(`/admin/video-tariffs/${tariffId}`, tariff),

  boostCircle: (circleId: number, boostType: "premium", price: number) =>
    payOnce(`/video-circles/${circleId}/boost`, { boostType }, price),

  /** Fails with an error whose message is an `UploadFailure`, or as any other request. */
  async uploadAndCreateCircle(request: CircleUploadRequest): Promise<VideoCircle> {
    const { video, thumbnail, channelId, city, matha, category, durationSec } = request;
    const texts = { channelId, city, matha, category, durationSec };
    const given = Object.entries(texts).flatMap(([name, value]) => (value ? [[name, String(value)]] : []));
    try {
      const { data } = await sendOnce(["circle", video.uri, given], (headers) =>
        upload("/video-circles/upload", video, {
          part: "video",
          fields: { thumbnail, ...Object.fromEntries(given) },
          headers,
        }),
      );
      return readCircle(data);
    } catch (error) {
      const reason = findReason(error);
      throw reason ? new Error(reason) : error;
    }
  },

  deleteCircle: (circleId: number) => repeatIfLost(() => apiClient.delete(`/video-circles/${circleId}`)),

  async updateCircle(circleId: number, patch: CirclePatch): Promise<VideoCircle> {
    return readCircle((await apiClient.patch(`/video-circles/${circleId}`, patch)).data);
  },

  async republishCircle(circleId: number, durationMinutes = 60): Promise<VideoCircle> {
    return readCircle(await postOnce(`/video-circles/${circleId}/republish`, { durationMinutes }));
  },
};

function onlyGiven(query: object): Record<string, string | number> {
  return Object.fromEntries(Object.entries(query).filter(([, value]) => value));
}

export type VideoCirclePage = ReturnType<typeof readCircles>;
const readCircles = (answer: Json, askedAt: number) => ({
  circles: list(answer.circles, (circle) => readCircle(circle, askedAt)),
  total: number(answer.total),
  page: number(answer.page),
  limit: number(answer.limit),
  totalPages: number(answer.totalPages),
});

/** Videos that don't come from the network made for them start late on poor lines. */
function warnOfSlowAddresses(circles: unknown) {
  const slow = list(circles, ({ mediaUrl }) => text(mediaUrl)).filter((address) => !isOnCdn(address));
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
