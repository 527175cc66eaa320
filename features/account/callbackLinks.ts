import { API_BASE_URL } from "core/api/config";
import { buildValue } from "platform/buildValues";
import { readParameter } from "./social/readParameter";
import { readWord } from "./social/readWord";

/** Client ids at VK, one for each type of app. */
export const vkClientIds = {
  android: readWord(buildValue("VK_ANDROID_CLIENT_ID")),
  ios: readWord(buildValue("VK_IOS_CLIENT_ID")),
  mobile: readWord(buildValue("VK_CLIENT_ID")),
};

/** Redirect URIs for VK: its phone apps return to a URL scheme of the app, its web page to our server. */
export const vkRedirects = {
  android: `vk${vkClientIds.android}://vk.com/blank.html`,
  ios: `vk${vkClientIds.ios}://vk.com/blank.html`,
  mobile: readWord(buildValue("VK_REDIRECT_URI")) || `${API_BASE_URL}/auth/vk/callback`,
};

const vkAddresses = [
  ...Object.values(vkRedirects),
  "https://oauth.vk.com/blank.html",
  "selvara://auth/vk/callback",
  `${API_BASE_URL}/auth/vk/callback`,
];
const telegramAddresses = ["selvara://auth/telegram/callback", `${API_BASE_URL}/auth/telegram/callback`];

export function isVKAuthCallbackUrl(address: string): boolean {
  return vkAddresses.some((start) => address.startsWith(start));
}

export function isTelegramAuthCallbackUrl(address: string): boolean {
  return telegramAddresses.some((start) => address.startsWith(start));
}

/**
 * Whether a VK callback belongs to the pending attempt. Without this check any page could pass in another person's
 * account.
 */
export function doesVKAuthCallbackStateMatch(address: string, expectedState: string): boolean {
  const state = readWord(readParameter(address, "state"));
  return isVKAuthCallbackUrl(address) && state !== "" && state === readWord(expectedState);
}

export function doesTelegramAuthCallbackStateMatch(address: string, expectedState: string): boolean {
  const state = readWord(readParameter(address, "state"));
  const expected = readWord(expectedState);
  return isTelegramAuthCallbackUrl(address) && state !== "" && (!expected || state === expected);
}
