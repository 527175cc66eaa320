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

/** Pilgrimage trips, and stays for pilgrims. */
export const yatraService = {
  async getYatras(filters: YatraFilters & TraditionFilter): Promise<YatrasPage> {
    return readYatras(await getJson("/yatra", filters));
  },

  /** Never from the device's copy: forms save the whole record. */
  async readYatra(yatraId: number): Promise<Yatra> {
    return readYatra(await getJson(`/yatra/${yatraId}`));
  },

  /** On the road the device's own copy helps out. */
  getYatra: (yatraId: number) => readWithCopy(nameYatra(yatraId), () => yatraService.readYatra(yatraId)),

  /** On the road, too, as is what became of one's request. */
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

  /** Lists the trip for everybody. From then on each day costs the fee. */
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

  /** What became of one's own request to come along, if there is one. Some servers say "there is none" with a refusal. */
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

  /** Never from the device's copy: forms save the whole record. */
  async readShelter(shelterId: number): Promise<Shelter> {
    return readShelter(await getJson(`/shelter/${shelterId}`));
  },

  /** On the road the device's own copy helps out. */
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

  /** The stay's own rating changes with it. */
  createReview: (shelterId: number, review: ShelterReviewRequest) =>
    changeShelter(shelterId, submit(`/shelter/${shelterId}/reviews`, review, "ask")),

  /** Gives the address of a trip's cover or a stay's photo. */
  async uploadPhoto(photo: PickedFile, kind: "yatra" | "shelter" = "yatra"): Promise<string> {
    return text((await upload(`/${kind}/upload?type=${kind}`, photo, { part: "photo" })).url);
  },
};

const myYatras = "my yatras";
const nameYatra = (yatraId: number) => `yatra ${yatraId}`;
const nameParticipation = (yatraId: number) => `participation ${yatraId}`;
const nameShelter = (shelterId: number) => `shelter ${shelterId}`;

/** After a change the device's copies would tell of the past. */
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
