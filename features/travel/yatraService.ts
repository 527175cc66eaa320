import { apiClient } from "core/api/apiClient";
import { getJson } from "core/api/getJson";
import { list, text } from "core/api/records";
import { upload } from "core/files/upload";
import type { TraditionFilter } from "core/godMode/useTradition";
import { submit } from "core/submit/submit";
import type { PickedFile } from "platform/files.types";
import { dropCopies, isRefused, readWithCopy } from "./deviceCopies";
import {
  readShelter,
  readShelterReviews,
  readShelters,
  type Shelter,
  type ShelterFilters,
  type ShelterRequest,
  type ShelterReviewRequest,
  type ShelterReviewsPage,
  type SheltersPage,
} from "./shelterRecords";
import {
  readParticipant,
  readYatra,
  readYatraReviews,
  readYatras,
  type Yatra,
  type YatraFilters,
  type YatraParticipant,
  type YatraRequest,
  type YatraReviewRequest,
  type YatraReviewsPage,
  type YatrasPage,
} from "./yatraRecords";

/** API client for pilgrimages and for stays. */
export const yatraService = {
  async getYatras(filters: YatraFilters & TraditionFilter): Promise<YatrasPage> {
    return readYatras(await getJson("/yatra", filters));
  },

  /** Never returns the device's copy, because forms save the whole record. */
  async readYatra(yatraId: number): Promise<Yatra> {
    return readYatra(await getJson(`/yatra/${yatraId}`));
  },

  /** Falls back to the device's copy while offline. */
  getYatra: (yatraId: number) => readWithCopy(nameYatra(yatraId), () => yatraService.readYatra(yatraId)),

  /** Falls back to the device's copy while offline, like the user's own request to join. */
  getMyYatras: () =>
    readWithCopy(myYatras, async () => {
      const { organized, participating } = await getJson("/yatra/my");
      return { organized: list(organized, readYatra), participating: list(participating, readYatra) };
    }),

  async createYatra(yatra: YatraRequest): Promise<Yatra> {
    return readYatra(await submit("/yatra", yatra, { shownIn: "travel.home.myTrips" }));
  },

  updateYatra: (yatraId: number, yatra: YatraRequest) =>
    changeYatra(yatraId, apiClient.put(`/yatra/${yatraId}`, yatra)),

  /** Publishes the trip and starts the daily fee. */
  publishYatra: (yatraId: number, dailyFee: number) =>
    changeYatra(
      yatraId,
      submit(
        `/yatra/${yatraId}/publish`,
        { billingConsent: true },
        {
          price: dailyFee,
          readPrice: async () => readYatra(await getJson(`/yatra/${yatraId}`)).dailyFeeQmx || dailyFee,
        },
      ),
    ),
  stopYatra: (yatraId: number) => act(yatraId, "stop"),
  joinYatra: (yatraId: number, message: string) => act(yatraId, "join", { message }),

  /** The user's request to join. Depending on the server, a missing one is `null` or a refusal. */
  getMyParticipation: (yatraId: number): Promise<YatraParticipant | null> =>
    readWithCopy(nameParticipation(yatraId), async () => {
      const participation = readParticipant(await getJson(`/yatra/${yatraId}/my-participation`));
      return participation.id ? participation : null;
    }).catch((error) => {
      if (isRefused(error)) return null;
      throw error;
    }),

  async getPendingParticipants(yatraId: number): Promise<YatraParticipant[]> {
    const path = `/yatra/${yatraId}/participants/pending`;
    return list(await getJson(path), readParticipant);
  },

  approveParticipant: (yatraId: number, participantId: number) =>
    act(yatraId, `participants/${participantId}/approve`),
  rejectParticipant: (yatraId: number, participantId: number) =>
    act(yatraId, `participants/${participantId}/reject`),

  async getYatraReviews(yatraId: number, page = 1, limit = 10): Promise<YatraReviewsPage> {
    const path = `/yatra/${yatraId}/reviews`;
    return readYatraReviews(await getJson(path, { page, limit }));
  },

  createYatraReview: (yatraId: number, review: YatraReviewRequest) =>
    submit(`/yatra/${yatraId}/reviews`, review, "ask"),

  async getShelters(filters: ShelterFilters & TraditionFilter): Promise<SheltersPage> {
    return readShelters(await getJson("/shelter", filters));
  },

  /** Never returns the device's copy, because forms save the whole record. */
  async readShelter(shelterId: number): Promise<Shelter> {
    return readShelter(await getJson(`/shelter/${shelterId}`));
  },

  /** Falls back to the device's copy while offline. */
  getShelter: (shelterId: number) =>
    readWithCopy(nameShelter(shelterId), () => yatraService.readShelter(shelterId)),

  async createShelter(shelter: ShelterRequest): Promise<Shelter> {
    return readShelter(await submit("/shelter", shelter, "ask"));
  },

  updateShelter: (shelterId: number, shelter: ShelterRequest) =>
    changeShelter(shelterId, apiClient.put(`/shelter/${shelterId}`, shelter)),

  async getShelterReviews(shelterId: number, page = 1, limit = 10): Promise<ShelterReviewsPage> {
    const path = `/shelter/${shelterId}/reviews`;
    return readShelterReviews(await getJson(path, { page, limit }));
  },

  /** Also drops the copy of the stay, whose rating changes. */
  createReview: (shelterId: number, review: ShelterReviewRequest) =>
    changeShelter(shelterId, submit(`/shelter/${shelterId}/reviews`, review, "ask")),

  /** Uploads a trip's cover or a stay's photo and returns its URL. */
  async uploadPhoto(photo: PickedFile, kind: "yatra" | "shelter" = "yatra"): Promise<string> {
    return text((await upload(`/${kind}/upload?type=${kind}`, photo, { part: "photo" })).url);
  },
};

const myYatras = "my yatras";
const nameYatra = (yatraId: number) => `yatra ${yatraId}`;
const nameParticipation = (yatraId: number) => `participation ${yatraId}`;
const nameShelter = (shelterId: number) => `shelter ${shelterId}`;

/** Drops the device's copies after a change, because they are outdated. */
async function changeYatra(yatraId: number, change: Promise<unknown>): Promise<void> {
  await change;
  await dropCopies(nameYatra(yatraId), nameParticipation(yatraId), myYatras);
}

async function changeShelter(shelterId: number, change: Promise<unknown>): Promise<void> {
  await change;
  await dropCopies(nameShelter(shelterId));
}

const act = (yatraId: number, deed: string, body = {}) =>
  changeYatra(yatraId, submit(`/yatra/${yatraId}/${deed}`, body, "no retry"));
