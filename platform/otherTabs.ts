/** Phones have no tabs. */
export function watchOtherTabs(_onChange: () => void): () => void {
  return () => {};
}

export function reloadTab(_onStay?: () => void): void {}
