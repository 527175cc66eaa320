import { log } from "core/log";
import { beginLink, openLink } from "platform/links";
import type { OpeningLink } from "platform/links.types";

const schemes = new Set([
  ...["http:", "https:", "tel:", "mailto:", "tg:", "selvara:"],
  ...["geo:", "maps:", "yandexmaps:"],
]);

/** Whether an address may leave the app: never a script, a file or another app's inner doors. */
export function isSafeAddress(address: string): boolean {
  // Blanks and control characters before the colon would hide the scheme from us, but not from the system.
  const scheme = /^([a-z][a-z0-9+.-]*:)/i.exec(address.trim())?.[1]?.toLowerCase();
  return scheme !== undefined && schemes.has(scheme);
}

/** People leave out how a page's address begins. */
export const withScheme = (address: string): string =>
  /^https?:\/\//i.test(address.trim()) ? address.trim() : `https://${address.trim()}`;

/** A phone number as addresses take it: people write blanks, brackets and dashes. */
export const cleanNumber = (phone: string): string => phone.replace(/[^\d+]/g, "");

/** The only way out of the app: web pages, calls, letters and maps. Tells whether something opened. */
export async function openAddress(address: string): Promise<boolean> {
  return tryToOpen(address, openLink);
}

/** The same for an address that has to be asked for first. Call it at the press itself, or browsers open nothing. */
export async function openAddressFrom(find: () => Promise<string>): Promise<boolean> {
  let link: OpeningLink | undefined;
  try {
    link = beginLink();
  } catch (error) {
    log.failure("No page could be opened ahead:", error);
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
    log.warn("Refused to open an address of an unknown kind");
    return false;
  }
  try {
    await openIt(address.trim());
    return true;
  } catch (error) {
    log.failure("Nothing could open an address:", error);
    return false;
  }
}
