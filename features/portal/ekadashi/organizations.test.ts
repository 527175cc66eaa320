/*
 * Checks which organisation is shown and which comes next, also when the selected id isn't in the
 * list.
 */
import { EKADASHI_FALLBACK_ORGANIZATIONS, findOrganization } from "./organizations";

const own = { id: "village", name: "Village", description: "", source: "", sourceUrl: "" };

test.each([
  [
    "an organisation of the server only",
    [...EKADASHI_FALLBACK_ORGANIZATIONS, own],
    "village",
    "Village",
    "ISKCON",
  ],
  ["a built-in organisation missing on the server", [own], "pure_bhakti", "Pure Bhakti", "Village"],
  ["an empty list", [], "pure_bhakti", "Pure Bhakti", "Pure Bhakti"],
])("%s", (_, organizations, id, name, nextName) => {
  // For the last entry the next index wraps to 0; for a missing id, -1 + 1 also gives 0.
  const { organization, next } = findOrganization(organizations, id);
  expect([organization.name, next.name]).toEqual([name, nextName]);
});
