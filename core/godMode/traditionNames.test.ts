import { shortenTraditionName, writeFilterKey } from "./traditionNames";

test.each([
  ["Sri Chaitanya Matha", "Sri Chaitanya Org."],
  ["Gaudiya MATH, Mathura", "Gaudiya Org., Mathura"],
  ["Гаудия-матхи", "Гаудия-Орг.и"],
])("%s is shown as %s", (name, shown) => {
  expect(shortenTraditionName(name)).toBe(shown);
});

test.each([
  ["temple_visits", "Temple visits"],
  ["_", "_"],
])("the filter %s is written as %s", (key, text) => {
  expect(writeFilterKey(key)).toBe(text);
});
