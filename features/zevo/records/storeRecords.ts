/*
 * Turns the server's store, inventory, purchase and gift records into typed objects, then groups
 * and prices the store items for display. The mappers run first and fill gaps with defaults, so
 * the later functions can compare numbers and strings without checking for missing values.
 * Grouping and pricing are pure: they read mapped items and return new arrays.
 */
import { flag, type Json, list, number, shape, text } from "core/api/records";
import type { Language } from "core/language/languages";
import { localizeText } from "./localizeText";

export type ZevoCurrency = "bonus" | "real";

export interface ZevoPrice {
  currency: ZevoCurrency;
  amount: number;
}

export interface ZevoSpendOption extends ZevoPrice {
  affordable: boolean;
}

/**
 * The order here is the order in which the sections are returned, and SectionId is derived from
 * it.
 */
const sections = ["cosmetics", "siddhis", "events", "gifts", "dharmaFund"] as const;
type SectionId = (typeof sections)[number];

export interface ZevoStoreSection {
  id: SectionId;
  /**
   * Holds the same key as the id, not a text ready for display.
   */
  title: SectionId;
  items: ZevoStoreItem[];
}

export type ZevoStoreItem = ReturnType<typeof mapStoreItem>;
/**
 * A view's texts win over the item's own, which are read in the given language. An item without
 * any name shows its code, so the name is empty only if the code is too. An unfamiliar type is
 * kept, because findSection sorts such items by code.
 */
export function mapStoreItem(json: Json, language: Language, view?: ZevoStoreItemView) {
  const code = text(json.code);
  return {
    code,
    /** "cosmetic", "siddhi", "gift", or a type that this version doesn't know. */
    type: text(json.type) || "cosmetic",
    name: view?.prompt || localizeText(json, language, "name") || code,
    description: view?.explanation || localizeText(json, language, "description"),
    bonusPrice: number(json.priceBonus),
    realPrice: number(json.priceReal),
    canUseBonus: flag(json.canUseBonus),
    canUseReal: flag(json.canUseReal),
    isFeatured: flag(json.isFeatured),
    sortOrder: number(json.sortOrder),
    status: text(json.status) || "draft",
  };
}

/** Alternative texts for an item, for example during a festival. */
export type ZevoStoreItemView = ReturnType<typeof mapStoreItemView>;
export const mapStoreItemView = shape({
  slug: text,
  prompt: text,
  explanation: text,
});

/** An item that the player owns. */
export type ZevoInventoryItem = ReturnType<typeof mapInventoryItem>;
export const mapInventoryItem = shape({
  code: text,
  name: text,
  description: text,
  type: (value) => text(value) || "cosmetic",
  /** "owned", "equipped", "active", "stored", "expired" or "sent". */
  state: (value) => text(value) || "owned",
  source: (value) => text(value) || "store_purchase",
  ownedAt: text,
  expiresAt: text,
  isEquipped: flag,
});

export type ZevoPurchaseHistoryEntry = ReturnType<typeof mapPurchaseHistoryEntry>;
/**
 * The status is resolved first because the state falls back to it: a record with neither gets
 * "paid" for both, and one with only a status repeats that.
 */
export function mapPurchaseHistoryEntry(json: Json) {
  const status = text(json.status) || "paid";
  return {
    purchaseId: number(json.purchaseId),
    itemCode: text(json.itemCode),
    itemType: text(json.itemType) || "cosmetic",
    itemName: text(json.itemName) || text(json.itemCode),
    currency: text(json.currency) || "real",
    priceBonus: number(json.priceBonus),
    priceReal: number(json.priceReal),
    status,
    state: text(json.state) || status,
    purchasedAt: text(json.purchasedAt),
    fulfilledAt: text(json.fulfilledAt),
    expiresAt: text(json.expiresAt),
  };
}

export type ZevoGiftHistoryEntry = ReturnType<typeof mapGiftHistoryEntry>;
export const mapGiftHistoryEntry = shape({
  giftId: number,
  itemCode: text,
  // The first argument is the field's own value and the second the whole record, which is needed
  // here to fall back to the code.
  itemName: (_, { itemName, itemCode }) => text(itemName) || text(itemCode),
  direction: (value) => text(value) || "incoming",
  status: (value) => text(value) || "sent",
  message: text,
  currency: (value) => text(value) || "bonus",
  bonusAmount: number,
  realAmount: number,
  counterpartyUserId: number,
  sentAt: text,
  deliveredAt: text,
});

/**
 * Passes no view, so the texts come from the items themselves.
 */
export const mapStoreItems = (items: unknown, language: Language): ZevoStoreItem[] =>
  list(items, (item) => mapStoreItem(item, language));

/** Groups the items into the store's sections, without the empty ones. */
export function getZevoStoreSections(items: ZevoStoreItem[]): ZevoStoreSection[] {
  // Sorts a copy, so the caller's array keeps its order. A difference of 0 in position is falsy
  // and lets the name decide.
  const sorted = items.toSorted(
    (one, other) => one.sortOrder - other.sortOrder || one.name.localeCompare(other.name),
  );
  // Filtering the sorted list keeps its order within each section.
  return sections
    .map((id) => ({ id, title: id, items: sorted.filter((item) => findSection(item) === id) }))
    .filter((section) => section.items.length > 0);
}

/**
 * The type decides first, and the code counts only for other types: a "gift" with the code
 * "dharma_gift" stays in gifts, while a "fund" with the code "dharma_share" goes to dharmaFund.
 */
function findSection({ type, code }: ZevoStoreItem): SectionId {
  if (type === "gift") return "gifts";
  if (type === "cosmetic") return "cosmetics";
  if (type === "siddhi") return "siddhis";
  return code.toLowerCase().includes("dharma") ? "dharmaFund" : "events";
}

/** Returns the currencies in which an item can be paid. Empty if it can't be bought. */
export function getZevoStoreSpendOptions(
  item: ZevoStoreItem,
  balances: Record<ZevoCurrency, number>,
): ZevoSpendOption[] {
  const { canUseBonus, bonusPrice, canUseReal, realPrice } = item;
  const options: ZevoSpendOption[] = [];
  // A price of 0 means that this currency isn't offered, not that the item is free. Options the
  // player can't afford are still listed. Bonus has to be added first, because
  // getZevoPreferredStoreCurrency takes the first option.
  if (canUseBonus && bonusPrice > 0)
    options.push({ currency: "bonus", amount: bonusPrice, affordable: balances.bonus >= bonusPrice });
  if (canUseReal && realPrice > 0)
    options.push({ currency: "real", amount: realPrice, affordable: balances.real >= realPrice });
  return options;
}

/**
 * Zero balances are enough here, since they affect only whether an option is affordable, not
 * whether it is listed.
 */
export const getZevoPreferredStoreCurrency = (item: ZevoStoreItem): ZevoCurrency | null =>
  getZevoStoreSpendOptions(item, { bonus: 0, real: 0 })[0]?.currency ?? null;
