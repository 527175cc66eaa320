export interface Position {
  latitude: number;
  longitude: number;
}

/**
 * Requests the location permission. `explain` shows the reason if the system requires one, and resolves with whether to
 * continue.
 */
export type RequestPositionPermission = (explain: () => Promise<boolean>) => Promise<boolean>;

/**
 * Determines the current position as precisely as possible. A cached one is used if it isn't older than `maximumAge`
 * milliseconds.
 */
export type GetPosition = (options: { timeout: number; maximumAge: number }) => Promise<Position>;
