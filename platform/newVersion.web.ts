/** The app's own first script, whose name tells the version. */
const firstScript = /\/index-\w+\.js/;

/** Whether the server has another version by now. What the open one hasn't loaded yet is gone there. */
export async function isPageOutdated(): Promise<boolean> {
  try {
    const options = { cache: "no-store", signal: AbortSignal.timeout(5000) } as const;
    const page = await (await fetch(location.origin, options)).text();
    const [present] = firstScript.exec(page) ?? [];
    return present !== undefined && ![...document.scripts].some(({ src }) => src.endsWith(present));
  } catch {
    return false; // nobody answers
  }
}
