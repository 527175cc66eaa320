import type { OpeningLink } from "./links.types";

// Read immediately, as the app soon replaces the URL with that of its first screen.
const startAddress = window.location.href;

// A redirect from a sign-in page opens a new tab with the app. The tab that is waiting for it receives the URL here,
// and the new one closes itself.
const pages = new BroadcastChannel("start-addresses");
pages.addEventListener("message", ({ data }) => {
  if (data.taken === startAddress) window.close();
});
pages.postMessage({ address: startAddress });

/** Web pages open in a new tab. Phone and e-mail links go to the system, without an empty tab. */
export async function openLink(address: string): Promise<void> {
  if (!isWebPage(address)) return window.location.assign(address);
  openPage(address);
}

const isWebPage = (address: string): boolean => /^https?:/i.test(address);

function openPage(address: string): Window {
  // Not "noopener", which makes `window.open` return null, so that a blocked popup couldn't be detected.
  const page = window.open(address, "_blank");
  if (!page) throw new Error("The browser blocked the new tab");
  page.opener = null; // prevents the new page from controlling this one
  return page;
}

/** Browsers only open tabs directly after a press, so an empty one is opened and waits for its URL. */
export function beginLink(): OpeningLink {
  const page = openPage("about:blank");
  page.document.title = "Selvara";
  page.document.body.textContent = "Selvara …";
  return {
    async finish(address) {
      if (isWebPage(address)) return page.location.replace(address);
      page.close();
      window.location.assign(address);
    },
    cancel: () => page.close(),
  };
}

export async function getStartAddress(): Promise<string> {
  return startAddress;
}

export function watchAddresses(listener: (address: string) => boolean): () => void {
  const listen = ({ data: { address } }: MessageEvent<{ address?: string }>) => {
    if (address && listener(address)) pages.postMessage({ taken: address });
  };
  pages.addEventListener("message", listen);
  return () => pages.removeEventListener("message", listen);
}
