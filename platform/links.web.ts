// Read at once, because the app soon writes the address of its first screen over it.
const startAddress = window.location.href;

// An answer from a sign-in page opens a new page of the app. The one that waits for it hears of it here.
const pages = new BroadcastChannel("start-addresses");
pages.postMessage(startAddress);

/** Web pages open beside the app; calls and letters go to the system without an empty tab. */
export async function openLink(address: string): Promise<void> {
  if (/^https?:/i.test(address)) window.open(address, "_blank", "noopener,noreferrer");
  else window.location.assign(address);
}

export async function getStartAddress(): Promise<string> {
  return startAddress;
}

export function watchAddresses(listener: (address: string) => void): () => void {
  const listen = ({ data }: MessageEvent<string>) => listener(data);
  pages.addEventListener("message", listen);
  return () => pages.removeEventListener("message", listen);
}
