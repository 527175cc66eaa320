import type { Json } from "core/api/records";
import type { Fault } from "core/ui/FormField";
import type { ChannelShowcase } from "../../channelRecords";
import { movePlace } from "../../movePlace";
import { tidyJson } from "../../tidyJson";
import { toPositiveInt } from "../../toPositiveInt";

export const showcaseKinds = [
  "manual_products",
  "products_by_category",
  "manual_services",
  "services_by_category",
] as const;

/** A showcase as the form holds it. The filter comes either from the builder's fields or from typed JSON. */
export interface ShowcaseValues {
  title: string;
  kind: string;
  mode: "builder" | "json";
  filterJson: string;
  category: string;
  shopId: string;
  productIds: string;
  serviceIds: string;
  limit: string;
  position: string;
}

export const emptyShowcase: ShowcaseValues = {
  title: "",
  kind: "manual_products",
  mode: "builder",
  filterJson: "",
  category: "",
  shopId: "",
  productIds: "",
  serviceIds: "",
  limit: "",
  position: "0",
};

const builderKeys = ["category", "shopId", "productIds", "serviceIds", "limit"];

export const isOfServices = (kind: string): boolean => kind.toLowerCase().includes("service");

export function readShowcase({ title, kind, filterJson, position }: ChannelShowcase): ShowcaseValues {
  const values = { ...emptyShowcase, title, kind: kind || emptyShowcase.kind, position: String(position) };
  const filter = readFilter(filterJson);
  if (!filter) return { ...values, mode: "json", filterJson };
  const isBuilt = Object.keys(filter).every((key) => builderKeys.includes(key));
  return {
    ...values,
    mode: isBuilt ? "builder" : "json",
    filterJson,
    category: typeof filter.category === "string" ? filter.category : "",
    shopId: writeNumber(filter.shopId),
    productIds: writeIds(filter.productIds),
    serviceIds: writeIds(filter.serviceIds),
    limit: writeNumber(filter.limit),
  };
}

/** Returns undefined if the builder's fields can't express the filter. */
function readFilter(text: string): Json | undefined {
  if (!text.trim()) return {};
  const value = parse(text);
  return typeof value === "object" && value && !Array.isArray(value) ? (value as Json) : undefined;
}

function parse(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}

const writeNumber = (value: unknown) => String(toPositiveInt(value) || "");
const writeIds = (ids: unknown) =>
  Array.isArray(ids) ? ids.map(toPositiveInt).filter(Boolean).join(",") : "";
const readIds = (text: string) => text.split(",").map(toPositiveInt).filter(Boolean);

/** Converts the builder's fields to the stored JSON. Empty if no field is set. */
export function buildFilter({ category, shopId, productIds, serviceIds, limit }: ShowcaseValues): string {
  const [products, services] = [readIds(productIds), readIds(serviceIds)];
  const filter = {
    category: category.trim() || undefined,
    shopId: toPositiveInt(shopId) || undefined,
    productIds: products.length > 0 ? products : undefined,
    serviceIds: services.length > 0 ? services : undefined,
    limit: toPositiveInt(limit) || undefined,
  };
  const json = JSON.stringify(filter);
  return json === "{}" ? "" : json;
}

export function writeShowcase(values: ShowcaseValues): Omit<ChannelShowcase, "ID" | "isActive"> {
  const position = Math.floor(Number(values.position));
  return {
    title: values.title.trim(),
    kind: values.kind.trim() || emptyShowcase.kind,
    filterJson: values.mode === "json" ? tidyJson(values.filterJson) : buildFilter(values),
    position: Number.isFinite(position) ? position : 0,
  };
}

/** Returns the first missing or invalid field. */
export function findFault(values: ShowcaseValues): Fault<ShowcaseValues> | undefined {
  const { title, kind, filterJson } = writeShowcase(values);
  if (!title) return { field: "title", text: "portal.channelManage.alerts.showcaseTitleRequired" };
  if (values.mode === "json")
    return filterJson && parse(filterJson) === undefined
      ? { field: "filterJson", text: "portal.channelManage.alerts.showcaseInvalidFilterJson" }
      : undefined;
  if (kind.endsWith("s_by_category") && isKnown(kind) && !values.category.trim())
    return { field: "category", text: "portal.channelManage.alerts.showcaseCategoryRequired" };
  if (kind === "manual_products" && readIds(values.productIds).length === 0)
    return { field: "productIds", text: "portal.channelManage.alerts.showcaseProductIdsRequired" };
  if (kind === "manual_services" && readIds(values.serviceIds).length === 0)
    return { field: "serviceIds", text: "portal.channelManage.alerts.showcaseServiceIdsRequired" };
}

const isKnown = (kind: string) => showcaseKinds.some((known) => known === kind);

export const sortShowcases = (showcases: ChannelShowcase[]): ChannelShowcase[] =>
  showcases.toSorted((one, other) => one.position - other.position || one.ID - other.ID);

/** Moves a showcase up or down. If some share a position, all are numbered anew. */
export function moveShowcase(showcases: ChannelShowcase[], place: number, step: 1 | -1): ChannelShowcase[] {
  const positions = showcases.map(({ position }) => position);
  const isClear = new Set(positions).size === positions.length;
  return movePlace(showcases, place, step).map((showcase, index) => ({
    ...showcase,
    position: (isClear ? positions[index] : index) ?? index,
  }));
}
