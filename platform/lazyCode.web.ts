import type { LoadCode } from "./lazyCode.types";

/** Loads the code shared by lazy screens before the first of them. The home screen needs only a part of it. */
export const loadCode: LoadCode = async (load, { isHome } = {}) => {
  await Promise.all([loadShared("home-code"), !isHome && loadShared("shared-code")]);
  return load();
};

/**
 * Prefetches the shared code during the log-in. It isn't executed yet, as that would block typing for a second on old
 * phones.
 */
export async function fetchSharedCode(): Promise<void> {
  for (const name of ["home-code", "shared-code"]) {
    const address = findAddress(name);
    // After an error it is loaded again when it is needed.
    if (address) await readWhole(address).catch(() => {});
  }
}

const readWhole = async (address: string) => (await fetch(address, { priority: "low" })).blob();

const findAddress = (name: string) => document.querySelector<HTMLMetaElement>(`meta[name=${name}]`)?.content;

const loading = new Map<string, Promise<void>>();

/** After an error the next call tries again. */
function loadShared(name: string): Promise<void> {
  const present = loading.get(name);
  if (present) return present;
  const code = loadScript(findAddress(name));
  loading.set(name, code);
  code.catch(() => loading.delete(name));
  return code;
}

function loadScript(address?: string): Promise<void> {
  if (!address) return Promise.resolve(); // the development server includes it in the page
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
