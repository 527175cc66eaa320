/*
 * Pins down the exact links and their order for each platform, with known, missing and approximate
 * locations.
 */
import { mapAddresses, routeAddresses } from "./places";

const place = { latitude: 55.03, longitude: 82.92, isApproximate: false };
const shop = { name: "Мёд (Обь)", address: "Main st. 5", city: "Pune", ...place };
/**
 * The name percent-encoded as UTF-8. `encodeURIComponent` turns the space into %20 but leaves
 * round brackets as they are.
 */
const name = "%D0%9C%D1%91%D0%B4%20(%D0%9E%D0%B1%D1%8C)";
const web = "https://www.google.com/maps";

// Each case overrides part of the location. A longitude of 0 counts as having no location, so the
// links search for "Main st. 5, Pune" instead of using coordinates.
test.each([
  ["ios", {}, [`maps:0,0?q=${name}@55.03,82.92`, `${web}/search/?api=1&query=55.03,82.92`]],
  ["android", {}, [`geo:55.03,82.92?q=55.03,82.92(${name})`, `${web}/search/?api=1&query=55.03,82.92`]],
  ["web", {}, [`${web}/search/?api=1&query=55.03,82.92`]],
  [
    "ios",
    { longitude: 0 },
    ["maps:0,0?q=Main%20st.%205%2C%20Pune", `${web}/search/?api=1&query=Main%20st.%205%2C%20Pune`],
  ],
  ["web", { isApproximate: true }, [`${web}/search/?api=1&query=Main%20st.%205%2C%20Pune`]],
])("on %s, a shop with %j opens the map at %j", (system, place, addresses) => {
  // `place` is the case's parameter here and hides the constant above, whose values are already
  // part of `shop`.
  expect(mapAddresses({ ...shop, ...place }, system)).toEqual(addresses);
});

test("prefers a phone's navigation app over web maps", () => {
  const directions = `${web}/dir/?api=1&destination=55.03,82.92`;
  const navigator = "yandexmaps://maps.yandex.ru/?rtext=~55.03,82.92&rtt=auto";
  expect(routeAddresses(shop, "android")).toEqual([navigator, directions]);
  expect(routeAddresses(shop, "web")).toEqual([directions]);
  // An approximate location drops the navigation app even on Android, since that link could only
  // carry the inexact coordinates.
  const byAddress = `${web}/dir/?api=1&destination=Main%20st.%205%2C%20Pune`;
  expect(routeAddresses({ ...shop, isApproximate: true }, "android")).toEqual([byAddress]);
});
