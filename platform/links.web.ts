import type { OpeningLink } from "./links.types";

// Read at once, because the app soon writes the address of its first screen over it.
const startAddress = window.location.href;

// An answer from a sign-in page opens a new page of the app. The one that waits for it hears of it here, and the new
// one closes: people are back where they began.
const pages = new BroadcastChannel("start-addresses");
pages.addEventListener("message", ({ data }) => {
  if (data.taken === startAddress) window.close();
});
pages.postMessage({ address: startAddress });

/** Web pages open beside the app; calls and letters go to the system without an empty tab. */
export async function openLink(address: string): Promise<void> {
  if (!isWebPage(address)) return window.location.assign(address);
  openPage(address);
}

const isWebPage = (address: string): boolean => /^https?:/i.test(address);

function openPage(address: string): Window {
  // Not "noopener", which also hides whether the browser let a page open: long after a press it doesn't.
  const page = window.open(address, "_blank");
  if (!page) throw new Error("The browser opened no page");
  page.opener = null; // what opens there must not reach back into the app
  return page;
}

/** Browsers open pages only while a press is fresh: this one waits for its address. */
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
