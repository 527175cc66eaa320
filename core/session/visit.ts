const begin = () => `${Date.now()} ${Math.random()}`;

let visit = begin();

/**
 * Names the time from a start of the app to its end. What somebody began before they signed in is still theirs in the same
 * visit; later somebody else may hold the device.
 */
export const getVisit = (): string => visit;

/** A sign-in page elsewhere has led back into a new start of the app. */
export function continueVisit(earlier: string): void {
  visit = earlier;
}
