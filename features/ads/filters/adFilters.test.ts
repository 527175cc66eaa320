/*
 * Checks which ads pass the price filters.
 */
import { fitsPrice, noFilters } from "./adFilters";

/**
 * The silent ad has price 0 without being free: it fails "80" for being below, and "100" because
 * an upper limit leaves out ads without a price.
 */
const ads = {
  free: { isFree: true, price: 0 },
  silent: { isFree: false, price: 0 },
  lamp: { isFree: false, price: 80 },
};

test.each([
  [{}, ["free", "silent", "lamp"]],
  [{ isFree: true, minPrice: "50" }, ["free"]],
  [{ minPrice: "80" }, ["lamp"]],
  [{ maxPrice: "100" }, ["free", "lamp"]],
  [{ minPrice: "1", maxPrice: "79,5" }, []],
])("with %j there are %j", (filters, names) => {
  const found = Object.entries(ads).filter(([, ad]) => fitsPrice(ad, { ...noFilters, ...filters }));
  expect(found.map(([name]) => name)).toEqual(names);
});
