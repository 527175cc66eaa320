/** Phones have no tabs. */
export function watchOtherTabs(_onChange: () => void): () => void {
  return () => {};
}

/** On phones there is only one instance of the app. */
export const withTabLock = <Result>(work: () => Promise<Result>): Promise<Result> => work();

export const runNamed = <Result>(_name: string, work: () => Promise<Result>): Promise<Result> => work();

/** Names of what other instances of the app are doing. */
export const findRunning = async (): Promise<string[]> => [];

/** Resolves when pending changes of other tabs have arrived. */
export const waitForOtherTabs = async (): Promise<void> => {};

export function reloadTab(_onStay?: () => void): void {}
