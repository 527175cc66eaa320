import { EKADASHI_FALLBACK_ORGANIZATIONS, findOrganization } from "./organizations";

const own = { id: "village", name: "Village", description: "", source: "", sourceUrl: "" };

test.each([
  [
    "one that only the server knows",
    [...EKADASHI_FALLBACK_ORGANIZATIONS, own],
    "village",
    "Village",
    "ISKCON",
  ],
  ["one that has left the list", [own], "pure_bhakti", "Pure Bhakti", "Village"],
  ["an empty list", [], "pure_bhakti", "Pure Bhakti", "Pure Bhakti"],
])("%s", (_, organizations, id, name, nextName) => {
  const { organization, next } = findOrganization(organizations, id);
  expect([organization.name, next.name]).toEqual([name, nextName]);
});
