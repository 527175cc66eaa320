// Read at once, because the app soon writes the address of its first screen over it.
const startAddress = window.location.href;

// An answer from a sign-in page opens a new page of the app. The one that waits for it hears of it here.
const pages = new BroadcastChannel("start-addresses");
pages.postMessage(startAddress);

/** Web pages open beside the app; calls and letters go to the system without an empty tab. */
export async function openLink(address: string): Promise<void> {
  if (!/^https?:/i.test(address)) return window.location.assign(address);
  // Not "noopener", which also hides whether the browser let a page open: long after a press it doesn't.
  const page = window.open(address, "_blank");
  if (!page) throw new Error("The browser opened no page");
  page.opener = null; // what opens there must not reach back into the app
}

export async function getStartAddress(): Promise<string> {
  return startAddress;
}

export function watchAddresses(listener: (address: string) => void): () => void {
  const listen = ({ data }: MessageEvent<string>) => listener(data);
  pages.addEventListener("message", listen);
  return () => pages.removeEventListener("message", listen);
}
