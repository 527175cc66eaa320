const begin = () => `${Date.now()} ${Math.random()}`;

let visit = begin();

/**
 * Identifies a run of the app. What a guest started before signing in is only restored within the same run, since
 * another person may use the device later.
 */
export const getVisit = (): string => visit;

/** Continues the run from before an external sign-in page, which has restarted the app. */
export function continueVisit(earlier: string): void {
  visit = earlier;
}
