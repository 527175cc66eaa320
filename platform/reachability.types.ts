export interface Connectivity {
  isConnected: boolean;
  /** Null while nobody knows. */
  isInternetReachable: boolean | null;
  /** "wifi", "cellular", "unknown" and others. */
  connectionType: string;
}

/** Tells the connection at once and after every change. Gives back how to stop. */
export type WatchConnectivity = (listener: (connectivity: Connectivity) => void) => () => void;

/**
 * Tells when the device has come to a network, be it another one or the same after a break: what was connected before may be
 * dead and not know it. Gives back how to stop.
 */
export type WatchArrival = (listener: () => void) => () => void;

/** The type of the connection in use at this moment. */
export type ReadConnectionType = () => Promise<string>;
