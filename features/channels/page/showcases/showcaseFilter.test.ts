/*
 * Checks how readShowcaseChoice turns a stored kind and filter into a choice, including mixed
 * case, numbers typed as text, duplicates and broken JSON.
 */
import { readShowcaseChoice } from "./showcaseFilter";

const services = { kind: "services", ids: [], limit: 4 };
const products = { kind: "products", ids: [], limit: 4 };

// A limit of 12.9 is cut to 12 and accepted, while 13 falls back to the default of 4, not to 12.
test.each([
  ["Services_By_Category", { category: "yagya" }, { ...services, category: "yagya" }],
  ["custom_window", { shopId: "7", limit: 12.9 }, { ...products, shopId: 7, limit: 12 }],
  ["manual_services", { serviceIds: [5, "0", -2, "x", 3.7, 5] }, { ...services, ids: [5, 3] }],
  ["manual_products", { productIds: [9, 8, 7], limit: "2" }, { ...products, ids: [9, 8], limit: 2 }],
  ["manual_products", { productIds: 9, limit: 13 }, products],
  ["manual_products", { limit: "abc" }, products],
  ["manual_products", "{", products],
  ["manual_services", "null", services],
])("%s with %j", (kind, filter, choice) => {
  const filterJson = typeof filter === "string" ? filter : JSON.stringify(filter);
  expect(readShowcaseChoice({ kind, filterJson })).toEqual(choice);
});
