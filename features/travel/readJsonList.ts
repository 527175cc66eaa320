/** Reads a list that is stored as JSON text. Invalid JSON counts as empty. */
export function readJsonList(json: unknown): unknown[] {
  try {
    const items: unknown = JSON.parse(String(json));
    return Array.isArray(items) ? items : [];
  } catch {
    return [];
  }
}
