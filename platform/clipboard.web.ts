/** Rejects if the browser refuses. The text may be a promise. */
export async function copyText(text: string | Promise<string>): Promise<void> {
  // Safari only allows copying if the promise is passed on directly in the press handler.
  if (typeof text !== "string" && navigator.clipboard && "ClipboardItem" in window) {
    const content = text.then((words) => new Blob([words], { type: "text/plain" }));
    return navigator.clipboard.write([new ClipboardItem({ "text/plain": content })]);
  }
  const words = await text;
  if (navigator.clipboard) return navigator.clipboard.writeText(words);
  // Without HTTPS, e.g. on the local server opened from another device, only the old API is available.
  const field = document.createElement("textarea");
  field.value = words;
  document.body.append(field);
  field.select();
  const isCopied = document.execCommand("copy");
  field.remove();
  if (!isCopied) throw new Error("Failed to copy the text");
}
