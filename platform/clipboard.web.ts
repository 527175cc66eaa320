/** Fails when the browser refuses. A text that is still on its way may come as a promise. */
export async function copyText(text: string | Promise<string>): Promise<void> {
  // Safari copies only what was promised to it at the press itself.
  if (typeof text !== "string" && navigator.clipboard && "ClipboardItem" in window) {
    const content = text.then((words) => new Blob([words], { type: "text/plain" }));
    return navigator.clipboard.write([new ClipboardItem({ "text/plain": content })]);
  }
  const words = await text;
  if (navigator.clipboard) return navigator.clipboard.writeText(words);
  // Pages without a certificate, such as the local server's on another device, know only the old way.
  const field = document.createElement("textarea");
  field.value = words;
  document.body.append(field);
  field.select();
  const isCopied = document.execCommand("copy");
  field.remove();
  if (!isCopied) throw new Error("The browser copied nothing");
}
