import { buildValue } from "platform/buildValues";

const offWords = ["0", "false", "no", "off", "disabled"];

/** Flags are on unless the build value is an explicit no. */
function isOn(name: string): boolean {
  return !offWords.includes(buildValue(name)?.trim().toLowerCase() ?? "");
}

export const FEATURE_FLAGS = {
  queryLayer: isOn("FF_QUERY_LAYER"),
  flashlistNews: isOn("FF_FLASHLIST_NEWS"),
  flashlistServices: isOn("FF_FLASHLIST_SERVICES"),
};
