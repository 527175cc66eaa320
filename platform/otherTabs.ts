/** Phones have no tabs. */
export function watchOtherTabs(_onChange: () => void): () => void {
  return () => {};
}

/** Phones run the app once: its own modules see to it that nothing is done twice. */
export const inOneTab = <Result>(work: () => Promise<Result>): Promise<Result> => work();

/** What another tab was about to store has arrived. */
export const hearOtherTabs = async (): Promise<void> => {};

export function reloadTab(_onStay?: () => void): void {}
