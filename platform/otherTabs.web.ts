/** Tells when another tab of this browser has stored something. */
export function watchOtherTabs(onChange: () => void): () => void {
  window.addEventListener("storage", onChange);
  return () => window.removeEventListener("storage", onChange);
}

export function reloadTab(): void {
  window.location.reload();
}
