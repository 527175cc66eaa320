import type { LoadCode } from "./lazyCode.types";

/** What several lazy screens share is one script. It comes before the first of them, and not with the page. */
export const loadCode: LoadCode = async (load) => {
  shared ??= loadShared();
  await shared;
  return load();
};

let shared: Promise<void> | undefined;

function loadShared(): Promise<void> {
  const address = document.querySelector<HTMLMetaElement>("meta[name=shared-code]")?.content;
  if (!address) return Promise.resolve(); // the bundler in development puts it into the page
  return new Promise((resolve, reject) => {
    const script = document.createElement("script");
    script.src = address;
    script.onload = () => resolve();
    script.onerror = () => {
      shared = undefined;
      script.remove();
      reject(new Error(`Failed to load ${address}`));
    };
    document.head.append(script);
  });
}
