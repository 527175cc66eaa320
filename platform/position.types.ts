export interface Position {
  latitude: number;
  longitude: number;
}

/**
 * Asks the person whether the app may know where they are. `explain` gives the reason, where the system wants it to be
 * given, and tells whether to go on.
 */
export type RequestPositionPermission = (explain: () => Promise<boolean>) => Promise<boolean>;

/** Finds where the device is, once, as exactly as it can. A position of the last `maximumAge` milliseconds will do. */
export type GetPosition = (patience: { timeout: number; maximumAge: number }) => Promise<Position>;
