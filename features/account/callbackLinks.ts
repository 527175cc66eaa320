import { API_BASE_URL } from "core/api/config";
import { buildValue } from "platform/buildValues";

// Where the sign-in pages of VK and Telegram send people back to.
const vkAddresses = [
  "selvara://auth/vk/callback",
  `${API_BASE_URL}/auth/vk/callback`,
  buildValue("VK_REDIRECT_URI") || `${API_BASE_URL}/auth/vk/callback`,
  "https://oauth.vk.com/blank.html",
];
const telegramAddresses = ["selvara://auth/telegram/callback", `${API_BASE_URL}/auth/telegram/callback`];

/** VK's phone app answers at a scheme made of "vk" and our number there. */
const vkAppAddress = /^vk\d+:\/\/vk\.com\/blank\.html/;

export function isVKAuthCallbackUrl(address: string): boolean {
  return vkAppAddress.test(address) || vkAddresses.some((start) => address.startsWith(start));
}

export function isTelegramAuthCallbackUrl(address: string): boolean {
  return telegramAddresses.some((start) => address.startsWith(start));
}
