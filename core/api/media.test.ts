/*
 * Checks which paths `getMediaUrl` completes with `API_BASE_URL`, which it returns unchanged, and
 * that an empty or missing one gives null.
 */
import { API_BASE_URL } from "./config";
import { getMediaUrl } from "./media";

test.each([
  ["/uploads/a.png", `${API_BASE_URL}/uploads/a.png`],
  ["./uploads/a.png", `${API_BASE_URL}/uploads/a.png`],
  ["uploads/a.png", `${API_BASE_URL}/uploads/a.png`],
  ["a.png", "a.png"],
  ["https://cdn.selvara.example/a.png", "https://cdn.selvara.example/a.png"],
  ["file:///a.png", "file:///a.png"],
  ["", null],
  [undefined, null],
])("the path %s becomes the URL %s", (path, address) => {
  expect(getMediaUrl(path)).toBe(address);
});
