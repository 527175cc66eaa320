/** JSON as people type it. iPhones make “ ” of its quotes, and «» in Russian, which nobody could read back. */
export function tidyJson(typed: string): string {
  const json = typed.trim();
  return isJson(json) ? json : json.replace(/[“”„«»]/g, '"');
}

/** Within its texts such quotes are meant. */
function isJson(text: string): boolean {
  try {
    JSON.parse(text);
    return true;
  } catch {
    return false;
  }
}
