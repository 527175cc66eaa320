/** Some lists are kept as the text of a JSON list. What can't be read counts as empty. */
export function readJsonList(json: unknown): unknown[] {
  try {
    const items: unknown = JSON.parse(String(json));
    return Array.isArray(items) ? items : [];
  } catch {
    return [];
  }
}
