import Constants from "expo-constants";
import { localTexts } from "./localTexts";

export const appVersion = Constants.expoConfig?.version ?? "";
export const buildNumber = "";
export const deviceModel = "";

const texts = localTexts("selvara:");

/** Browsers have no device id, so one is generated on the first visit. */
export async function getDeviceId(): Promise<string> {
  const known = texts.get("device_id");
  if (known) return known;
  // Not randomUUID, which requires HTTPS: the local server is also opened from phones without it.
  const parts = crypto.getRandomValues(new Uint32Array(4));
  const id = Array.from(parts, (part) => part.toString(36)).join("");
  texts.set("device_id", id);
  return id;
}
