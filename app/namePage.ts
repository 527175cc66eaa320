/** Keeps the page's title equal to the screen's heading. Returns a cleanup function. */
export function namePage(screen: HTMLElement): () => void {
  const name = () => {
    const title = screen.querySelector("h1")?.textContent;
    document.title = title ? `${title} · Selvara` : "Selvara";
  };
  const observer = new MutationObserver(name);
  observer.observe(screen, { subtree: true, childList: true, characterData: true });
  name();
  return () => observer.disconnect();
}
