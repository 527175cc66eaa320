const path = "cafe/table/";

/** Extracts the code from a table's link. Any other text is returned as it is. */
export function readTableCode(text: string): string {
  const start = text.lastIndexOf(path);
  if (start < 0) return text;
  const [code = ""] = text.slice(start + path.length).split("?");
  return code;
}
