/** Makes the browser ask for confirmation before the page is closed or reloaded. Returns a function that ends this. */
export function preventPageClose(): () => void {
  const ask = (event: Event) => event.preventDefault();
  addEventListener("beforeunload", ask);
  return () => removeEventListener("beforeunload", ask);
}
