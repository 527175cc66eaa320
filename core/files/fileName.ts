/** Makes a file name valid on every system. Returns "" if nothing is left. */
export function cleanFileName(name: string): string {
  const plain = name
    .replace(/\p{Cc}/gu, "")
    .replace(/[/\\:]/g, "_")
    .trim();
  if (/^\.*$/.test(plain)) return "";
  const [, begin = "", extension = ""] = /^(.+?)(\.\w{1,5})?$/u.exec(plain) ?? [];
  // The limit is in bytes, and a character can take three.
  return [...begin].slice(0, 75).join("") + extension;
}
