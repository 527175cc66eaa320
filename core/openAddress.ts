import { log } from "core/log";
import { beginLink, openLink } from "platform/links";
import type { OpeningLink } from "platform/links.types";

const schemes = new Set([
  ...["http:", "https:", "tel:", "mailto:", "tg:", "selvara:"],
  ...["geo:", "maps:", "yandexmaps:"],
]);

/** Whitelist of URL schemes: no scripts, files or intents of other apps. */
export function isSafeAddress(address: string): boolean {
  // Whitespace and control characters before the colon would hide the scheme here, but the system ignores them.
  const scheme = /^([a-z][a-z0-9+.-]*:)/i.exec(address.trim())?.[1]?.toLowerCase();
  return scheme !== undefined && schemes.has(scheme);
}

/** Adds "https://" to a URL typed without it. */
export const withScheme = (address: string): string =>
  /^https?:\/\//i.test(address.trim()) ? address.trim() : `https://${address.trim()}`;

/** The first phone number in a text, for dialling: many people also store a second one, or an extension. */
export const cleanNumber = (text: string): string =>
  (/\+?(?:[\s().\p{Pd}]*\d){5,}|\d{3,}/u.exec(text)?.[0] ?? "").replace(/[^\d+]/g, "");

/**
 * Opens a link outside the app: a web page, phone call, e-mail or map. Returns whether something opened. All external
 * links have to go through here.
 */
export async function openAddress(address: string): Promise<boolean> {
  return tryToOpen(address, openLink);
}

/**
 * For a URL that has to be fetched first. Call it directly in the press handler, otherwise browsers block the new tab.
 */
export async function openAddressFrom(find: () => Promise<string>): Promise<boolean> {
  let link: OpeningLink | undefined;
  try {
    link = beginLink();
  } catch (error) {
    log.failure("Failed to open a tab for the link:", error);
  }
  try {
    const isOpen = await tryToOpen(await find(), link?.finish ?? openLink);
    if (!isOpen) link?.cancel();
    return isOpen;
  } catch (error) {
    link?.cancel();
    throw error;
  }
}

async function tryToOpen(address: string, openIt: (address: string) => Promise<void>): Promise<boolean> {
  if (!isSafeAddress(address)) {
    log.warn("Refused to open a URL with an unknown scheme");
    return false;
  }
  try {
    await openIt(address.trim());
    return true;
  } catch (error) {
    log.failure("Failed to open a URL:", error);
    return false;
  }
}
