export interface Connectivity {
  isConnected: boolean;
  /** Null while nobody knows. */
  isInternetReachable: boolean | null;
  /** "wifi", "cellular", "unknown" and others. */
  connectionType: string;
}

/** Tells the connection at once and after every change. Gives back how to stop. */
export type WatchConnectivity = (listener: (connectivity: Connectivity) => void) => () => void;

/** The type of the connection in use at this moment. */
export type ReadConnectionType = () => Promise<string>;
