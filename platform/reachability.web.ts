import type { ReadConnectionType, WatchArrival, WatchConnectivity } from "./reachability.types";

/** Browsers report whether there is a network, not whether it has internet access. */
export const watchConnectivity: WatchConnectivity = (listener) => {
  let latest = 0;
  const check = async () => {
    const mine = ++latest;
    // The browser reports a computer without a network as offline, but a server on the same computer is still
    // reachable.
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

/** Only supported by some browsers, mostly on phones. */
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
