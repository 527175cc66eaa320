import { API_BASE_URL } from "./config";

/** Full URL of a file whose path the server sent. */
export function getMediaUrl(path: string | null | undefined): string | null {
  if (!path) return null;
  if (path.startsWith("/")) return API_BASE_URL + path;
  if (path.startsWith("./")) return `${API_BASE_URL}/${path.slice(2)}`;
  if (path.startsWith("uploads/")) return `${API_BASE_URL}/${path}`;
  return path;
}
