const path = "cafe/table/";

/** The code of a table, from the link that stands on it. Any other text may be a code as it is. */
export function readTableCode(text: string): string {
  const start = text.lastIndexOf(path);
  if (start < 0) return text;
  const [code = ""] = text.slice(start + path.length).split("?");
  return code;
}
