/*
 * Searches the code of core and features for requests to the server and reports those that no file
 * in e2e/agreed lists. Each call becomes a pattern of method and path, which is tested against the
 * agreed names. Only paths written directly in the call are found, not those in variables.
 */
import { readdirSync, readFileSync } from "node:fs";
import { listCode } from "./imports";

const call =
  /\b(?:apiClient\.(get|put|post|patch|delete)|(getJson|submit|upload\w*))(?:<[^(]*>)?\(\s*(["`])(\/(?:(?!\3).)*)\3/g;

/** Finds requests that are missing in the contract (e2e/agreed), so other servers wouldn't know them. */
export function findUnknownRequests(): string[] {
  const known = listKnown();
  const files = ["core", "features"].flatMap((folder) => listCode(folder));
  return files
    .filter((file) => !/\.test\./.test(file))
    .flatMap((file) =>
      Array.from(readFileSync(file, "utf8").matchAll(call), ([, verb, name, , path = ""]) => {
        // submit and the upload functions don't reveal their method, so any of the three is
        // accepted. A put to `/shops/${id}` becomes "^PUT /shops/[^/]+$", which matches "PUT
        // /shops/{id}".
        const method = verb?.toUpperCase() ?? (name === "getJson" ? "GET" : "(POST|PUT|DELETE)");
        const request = new RegExp(`^${method} ${writePattern(path)}$`);
        if (known.some((name) => request.test(name))) return [];
        return `${file} calls ${path}: add this request to the area's file in e2e/agreed`;
      }).flat(),
    );
}

/** Converts "/shops/${id}?page=1" to a pattern that matches "/shops/{id}". */
const writePattern = (path: string) =>
  path
    .replace(/\?.*/, "")
    .replace(/\$\{[^}]*\}/g, "{}")
    .replace(/[.*+?^$()|[\]\\]/g, "\\$&")
    .replaceAll("{}", "[^/]+");

/**
 * Reads names such as "GET /shops/{id}". Queries are cut off here because writePattern drops them
 * too.
 */
function listKnown(): string[] {
  const files = readdirSync("e2e/agreed").filter((file) => file.endsWith(".json"));
  return files.flatMap((file) => {
    const { requests = {} } = JSON.parse(readFileSync(`e2e/agreed/${file}`, "utf8"));
    return Object.keys(requests).map((name) => name.replace(/\?.*/, ""));
  });
}
