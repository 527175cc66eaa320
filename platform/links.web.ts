/** Web pages open beside the app; calls and letters go to the system without an empty tab. */
export async function openLink(address: string): Promise<void> {
  if (/^https?:/i.test(address)) window.open(address, "_blank", "noopener,noreferrer");
  else window.location.assign(address);
}
