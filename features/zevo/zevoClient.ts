import { apiClient } from "core/api/apiClient";
import { getJson } from "core/api/getJson";
import { list, number, text } from "core/api/records";
import type { Language } from "core/language/languages";
import { getTranslation } from "core/language/useTranslation";
import { paymentQuestion } from "core/submit/questions";
import { submit } from "core/submit/submit";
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

/** The selected option, or all options in the player's order. */
export type ZevoAnswer = string | { selectedOption?: string; ordering?: string[]; answerText?: string };

const root = "/games/zevo";

export async function getZevoBootstrap(language: Language): Promise<ZevoBootstrap> {
  return mapBootstrap(await getJson(`${root}/bootstrap`, { locale: language }), language);
}

/** `match` is set if this player completes the group. */
export async function joinZevoQueue(
  mode: ZevoMode,
  location: string = getZevoModeConfig(mode).location,
): Promise<{ queueEntry: ZevoQueueEntry; match: ZevoMatch | null }> {
  const body = { mode: toApiMode(mode), location };
  const { queueEntry, match } = await submit(`${root}/queue/join`, body, "no retry");
  return { queueEntry: mapQueueEntry(queueEntry ?? {}), match: match ? mapMatch(match) : null };
}

export async function leaveZevoQueue(mode: ZevoMode): Promise<void> {
  const query = { mode: toApiMode(mode) };
  await submit(`${root}/queue/leave`, undefined, "retry", { query });
}

export async function readyZevoLobby(matchCode: string): Promise<ZevoMatch> {
  const { match } = await submit(`${root}/lobby/${matchCode}/ready`, undefined, "retry");
  return mapMatch(match ?? {});
}

export async function getZevoMatch(matchCode: string, language: Language): Promise<ZevoMatchSnapshot> {
  const { data } = await apiClient.get(`${root}/matches/${matchCode}`, {
    query: { locale: language },
    timeout,
  });
  return mapMatchSnapshot(data);
}

/** Timeout in milliseconds. Short, because a retry is better than waiting during a match. */
const timeout = 8000;
/** Delays between retries. No more after that, because the next question follows soon. */
const answerPauses = [0, 500, 1000, 1500, 2000, 3000];

/** Safe to retry, because only the first answer to a question counts. */
export async function submitZevoAnswer(
  matchCode: string,
  roundNumber: number,
  answer: ZevoAnswer,
): Promise<void> {
  const given = typeof answer === "string" ? { selectedOption: answer } : answer;
  const { selectedOption = "", ordering = [], answerText = "" } = given;
  const body = { matchCode, roundNumber, selectedOption, ordering, answerText };
  await submit(`${root}/matches/${matchCode}/answer`, body, "retry", { timeout, pauses: answerPauses });
}

export async function spendZevoSiddhi(
  matchCode: string,
  roundNumber: number,
  type: ZevoSiddhi,
  payload: object = {},
): Promise<void> {
  const body = { matchCode, roundNumber, type, payload };
  await submit(`${root}/matches/${matchCode}/siddhi`, body, "no retry");
}

/** `write` formats a price. */
const describePayment = (
  itemCode: string,
  { currency, amount: price }: ZevoPrice,
  write: (price: ZevoPrice) => string,
) => ({
  price,
  question: { ...paymentQuestion, message: "portal.zevo.store.second" as const },
  write: (amount: number) => write({ currency, amount }),
  readPrice: async () => {
    const items = list(
      (await getJson(`${root}/store`, { locale: getTranslation().language })).items,
      (item) => item,
    );
    const item = items.find(({ code }) => text(code) === itemCode);
    return item ? number(currency === "real" ? item.priceReal : item.priceBonus) : price;
  },
});

/** Retries use the same idempotency key. */
export const purchaseZevoStoreItem = (
  itemCode: string,
  price: ZevoPrice,
  write: (price: ZevoPrice) => string,
): Promise<unknown> =>
  submit(
    `${root}/store/purchase`,
    { itemCode, currency: price.currency, quantity: 1 },
    {
      ...describePayment(itemCode, price, write),
      key: {
        field: "dedupKey",
        create: () => `zevo-purchase-${itemCode}-${Date.now()}-${Math.random().toString(36).slice(2, 8)}`,
      },
    },
  );

export async function sendZevoGift(
  toUserId: number,
  itemCode: string,
  price: ZevoPrice,
  write: (price: ZevoPrice) => string,
  message = "",
): Promise<void> {
  const body = { toUserId, itemCode, currency: price.currency, quantity: 1, message };
  await submit(`${root}/store/gift`, body, describePayment(itemCode, price, write));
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
