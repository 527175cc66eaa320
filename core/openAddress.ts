import { log } from "core/log";
import { openLink } from "platform/links";

const schemes = new Set(["http:", "https:", "tel:", "mailto:", "geo:", "maps:", "selvara:"]);

/** Whether an address may leave the app: never a script, a file or another app's inner doors. */
export function isSafeAddress(address: string): boolean {
  // Blanks and control characters before the colon would hide the scheme from us, but not from the system.
  const scheme = /^([a-z][a-z0-9+.-]*:)/i.exec(address.trim())?.[1]?.toLowerCase();
  return scheme !== undefined && schemes.has(scheme);
}

/** The only way out of the app: web pages, calls, letters and maps. Tells whether something opened. */
export async function openAddress(address: string): Promise<boolean> {
  if (!isSafeAddress(address)) {
    log.warn("Refused to open an address of an unknown kind");
    return false;
  }
  try {
    await openLink(address.trim());
    return true;
  } catch (error) {
    log.failure("Nothing could open an address:", error);
    return false;
  }
}
