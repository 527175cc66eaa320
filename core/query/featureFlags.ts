import { buildValue } from "platform/buildValues";

const offWords = ["0", "false", "no", "off", "disabled"];

/** On, unless the build says a clear no. */
function isOn(name: string): boolean {
  return !offWords.includes(buildValue(name)?.trim().toLowerCase() ?? "");
}

export const FEATURE_FLAGS = {
  queryLayer: isOn("FF_QUERY_LAYER"),
  flashlistNews: isOn("FF_FLASHLIST_NEWS"),
  flashlistServices: isOn("FF_FLASHLIST_SERVICES"),
};
