/** Calls the browser's page what the screen calls itself, whatever it shows by now. Answers how to give that up. */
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
