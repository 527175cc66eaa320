/** Straightens the quotes in hand-typed JSON: iPhones turn them into “ ”, or « » in Russian, which is invalid. */
export function tidyJson(typed: string): string {
  const json = typed.trim();
  return isJson(json) ? json : json.replace(/[“”„«»]/g, '"');
}

/** Valid JSON may contain such quotes within its texts. */
function isJson(text: string): boolean {
  try {
    JSON.parse(text);
    return true;
  } catch {
    return false;
  }
}
