/** Makes the browser ask before the page is closed or loaded anew, until the answer is called. */
export function holdPage(): () => void {
  const ask = (event: Event) => event.preventDefault();
  addEventListener("beforeunload", ask);
  return () => removeEventListener("beforeunload", ask);
}
