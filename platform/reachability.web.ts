import type { ReadConnectionType, WatchArrival, WatchConnectivity } from "./reachability.types";

/** Browsers tell whether there is a network, not whether it leads to the internet. */
export const watchConnectivity: WatchConnectivity = (listener) => {
  let latest = 0;
  const check = async () => {
    const mine = ++latest;
    // On a computer without a network its own server still answers, and the browser calls it offline.
    const isConnected = navigator.onLine || (await canReachThisSite());
    if (mine === latest)
      listener({ isConnected, isInternetReachable: null, connectionType: findConnectionType() });
  };
  window.addEventListener("online", check);
  window.addEventListener("offline", check);
  void check();
  return () => {
    latest++;
    window.removeEventListener("online", check);
    window.removeEventListener("offline", check);
  };
};

export const watchArrival: WatchArrival = (listener) => {
  let latest = findConnectionType();
  const compare = () => {
    const type = findConnectionType();
    if (type !== latest && type !== "none") listener();
    latest = type;
  };
  window.addEventListener("online", listener);
  getConnection()?.addEventListener("change", compare);
  return () => {
    window.removeEventListener("online", listener);
    getConnection()?.removeEventListener("change", compare);
  };
};

export const readConnectionType: ReadConnectionType = async () => findConnectionType();

/** Only some browsers tell, most of them on phones. */
const getConnection = () => (navigator as { connection?: EventTarget & { type?: string } }).connection;
const findConnectionType = (): string => getConnection()?.type ?? "unknown";

async function canReachThisSite(): Promise<boolean> {
  try {
    await fetch(location.origin, { method: "HEAD", cache: "no-store", signal: AbortSignal.timeout(3000) });
    return true;
  } catch {
    return false;
  }
}
