import type { LoadCode } from "./lazyCode.types";

/** What lazy screens share comes before the first of them, and not with the page. The portal does without much of it. */
export const loadCode: LoadCode = async (load, isHome) => {
  await Promise.all([loadShared("home-code"), !isHome && loadShared("shared-code")]);
  return load();
};

/**
 * Brings what lazy screens share over the line while people read the log-in. It isn't run yet: an old phone would take a
 * second for it, in which nobody can type.
 */
export async function fetchSharedCode(): Promise<void> {
  for (const name of ["home-code", "shared-code"]) {
    const address = findAddress(name);
    // What doesn't come is asked for again when it is needed.
    if (address) await readWhole(address).catch(() => {});
  }
}

const readWhole = async (address: string) => (await fetch(address, { priority: "low" })).blob();

const findAddress = (name: string) => document.querySelector<HTMLMetaElement>(`meta[name=${name}]`)?.content;

const loading = new Map<string, Promise<void>>();

/** After a failure the next call tries again. */
function loadShared(name: string): Promise<void> {
  const present = loading.get(name);
  if (present) return present;
  const code = loadScript(findAddress(name));
  loading.set(name, code);
  code.catch(() => loading.delete(name));
  return code;
}

function loadScript(address?: string): Promise<void> {
  if (!address) return Promise.resolve(); // the bundler in development puts it into the page
  return new Promise((resolve, reject) => {
    const script = document.createElement("script");
    script.src = address;
    script.onload = () => resolve();
    script.onerror = () => {
      script.remove();
      reject(new Error(`Failed to load ${address}`));
    };
    document.head.append(script);
  });
}
