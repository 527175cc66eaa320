/** Makes a name that every system takes, out of whatever somebody called a file. Empty when nothing is left of it. */
export function cleanFileName(name: string): string {
  const plain = name
    .replace(/\p{Cc}/gu, "")
    .replace(/[/\\:]/g, "_")
    .trim();
  if (/^\.*$/.test(plain)) return "";
  const [, begin = "", extension = ""] = /^(.+?)(\.\w{1,5})?$/u.exec(plain) ?? [];
  // Systems count bytes, and a letter can have three.
  return [...begin].slice(0, 75).join("") + extension;
}
