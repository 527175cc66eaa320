/** Tells when another tab of this browser has stored something. */
export function watchOtherTabs(onChange: () => void): () => void {
  window.addEventListener("storage", onChange);
  return () => window.removeEventListener("storage", onChange);
}

/** While there are unsaved words the browser asks first. `onStay` follows when the person has kept them. */
export function reloadTab(onStay?: () => void): void {
  const hear = ({ defaultPrevented }: Event) => {
    // The page is gone by then, unless it stays.
    if (onStay && defaultPrevented) setTimeout(onStay, 1000);
  };
  window.addEventListener("beforeunload", hear, { once: true });
  window.location.reload();
}
