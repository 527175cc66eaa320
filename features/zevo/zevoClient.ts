import { apiClient } from "core/api/apiClient";
import { getJson } from "core/api/getJson";
import { payAs, payOnce } from "core/api/payOnce";
import { sendOnce } from "core/api/postOnce";
import { list, number } from "core/api/records";
import { repeatIfLost } from "core/api/repeatIfLost";
import type { Language } from "core/language/languages";
import { getZevoModeConfig, toApiMode, type ZevoSiddhi } from "./modes";
import { mapBootstrap, type ZevoBootstrap } from "./records/bootstrap";
import {
  mapMatch,
  mapMatchSnapshot,
  mapQueueEntry,
  type ZevoMatch,
  type ZevoMatchSnapshot,
  type ZevoQueueEntry,
} from "./records/matchRecords";
import {
  mapStoreItem,
  mapStoreItemView,
  type ZevoCurrency,
  type ZevoPrice,
  type ZevoStoreItem,
} from "./records/storeRecords";
import type { ZevoMode } from "./routes";

/** The chosen option, or all of them in the player's order. */
export type ZevoAnswer = string | { selectedOption?: string; ordering?: string[]; answerText?: string };

const root = "/games/zevo";

export async function getZevoBootstrap(language: Language): Promise<ZevoBootstrap> {
  return mapBootstrap(await getJson(`${root}/bootstrap`, { locale: language }), language);
}

/** Joining twice is joining once. Whoever completes the company gets the match at once. */
export async function joinZevoQueue(
  mode: ZevoMode,
  location: string = getZevoModeConfig(mode).location,
): Promise<{ queueEntry: ZevoQueueEntry; match: ZevoMatch | null }> {
  const body = { mode: toApiMode(mode), location };
  const { data } = await repeatIfLost(() => apiClient.post(`${root}/queue/join`, body));
  const { queueEntry, match } = data;
  return { queueEntry: mapQueueEntry(queueEntry ?? {}), match: match ? mapMatch(match) : null };
}

export async function leaveZevoQueue(mode: ZevoMode): Promise<void> {
  const query = { mode: toApiMode(mode) };
  await repeatIfLost(() => apiClient.post(`${root}/queue/leave`, undefined, { query }));
}

export async function readyZevoLobby(matchCode: string): Promise<ZevoMatch> {
  const { data } = await repeatIfLost(() => apiClient.post(`${root}/lobby/${matchCode}/ready`));
  return mapMatch(data.match ?? {});
}

export async function getZevoMatch(matchCode: string, language: Language): Promise<ZevoMatchSnapshot> {
  const { data } = await apiClient.get(`${root}/matches/${matchCode}`, {
    query: { locale: language },
    timeout,
  });
  return mapMatchSnapshot(data);
}

/** In a match seconds count: whatever is on its way longer goes out anew. */
const timeout = 8000;
/** Within these the line often comes back. Later the next question would find the player still busy with this one. */
const answerPauses = [0, 500, 1000, 1500, 2000, 3000];

/** Only the first answer to a question counts, so it may go out again when the line breaks off. */
export async function submitZevoAnswer(
  matchCode: string,
  roundNumber: number,
  answer: ZevoAnswer,
  answeredAt?: string,
): Promise<void> {
  const given = typeof answer === "string" ? { selectedOption: answer } : answer;
  const { selectedOption = "", ordering = [], answerText = "" } = given;
  const body = { matchCode, roundNumber, selectedOption, ordering, answerText, answeredAt };
  await repeatIfLost(
    () => apiClient.post(`${root}/matches/${matchCode}/answer`, body, { timeout }),
    answerPauses,
  );
}

export async function spendZevoSiddhi(
  matchCode: string,
  roundNumber: number,
  type: ZevoSiddhi,
  payload: object = {},
): Promise<void> {
  const body = { matchCode, roundNumber, type, payload };
  await apiClient.post(`${root}/matches/${matchCode}/siddhi`, body);
}

/** Bought again after a lost answer, it carries the same key, by which the server knows that it was paid. */
export function purchaseZevoStoreItem(
  itemCode: string,
  { currency, amount }: ZevoPrice,
  write: (price: ZevoPrice) => string,
): Promise<unknown> {
  const path = `${root}/store/purchase`;
  const purchase = (price: { "x-seen-price": string }) =>
    sendOnce(
      [path, itemCode, currency],
      (mark) => {
        const body = { itemCode, currency, quantity: 1, dedupKey: mark["x-request-id"] };
        return apiClient.post(path, body, { headers: { ...mark, ...price } });
      },
      () => `zevo-purchase-${itemCode}-${Date.now()}-${Math.random().toString(36).slice(2, 8)}`,
    );
  return payAs(amount, purchase, (amount) => write({ currency, amount }));
}

export async function sendZevoGift(
  toUserId: number,
  itemCode: string,
  { currency, amount }: ZevoPrice,
  write: (price: ZevoPrice) => string,
  message = "",
): Promise<void> {
  const body = { toUserId, itemCode, currency, quantity: 1, message };
  await payOnce(`${root}/store/gift`, body, amount, (amount) => write({ currency, amount }));
}

export async function getZevoStoreItems(language: Language): Promise<ZevoStoreItem[]> {
  const { items, views } = await getJson(`${root}/store`, { locale: language });
  const viewOf = new Map(list(views, mapStoreItemView).map((view) => [view.slug, view]));
  return list(items, (item) => mapStoreItem(item, language, viewOf.get(String(item.code))));
}

export async function getZevoBalance(): Promise<Record<ZevoCurrency, number>> {
  const { bonus, real } = await getJson(`${root}/balance`);
  return { bonus: number(bonus), real: number(real) };
}
