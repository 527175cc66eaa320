export interface Connectivity {
  isConnected: boolean;
  /** Null while unknown. */
  isInternetReachable: boolean | null;
  /** "wifi", "cellular", "unknown" and others. */
  connectionType: string;
}

/** The listener is called immediately, then on every change. Returns an unsubscribe function. */
export type WatchConnectivity = (listener: (connectivity: Connectivity) => void) => () => void;

/**
 * Called when the device has connected to a network, either a new one or the same after an interruption. Existing
 * connections may be dead then, without an error. Returns an unsubscribe function.
 */
export type WatchArrival = (listener: () => void) => () => void;

export type ReadConnectionType = () => Promise<string>;
