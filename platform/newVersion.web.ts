/** The app's main script, whose name contains a hash of the version. */
const firstScript = /\/index-\w+\.js/;

/** Whether the server has a newer version. Then code that this page hasn't loaded yet is no longer available. */
export async function isPageOutdated(): Promise<boolean> {
  try {
    const options = { cache: "no-store", signal: AbortSignal.timeout(5000) } as const;
    const page = await (await fetch(location.origin, options)).text();
    const [present] = firstScript.exec(page) ?? [];
    return present !== undefined && ![...document.scripts].some(({ src }) => src.endsWith(present));
  } catch {
    return false; // no response
  }
}
