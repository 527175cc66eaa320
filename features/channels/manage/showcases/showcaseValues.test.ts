import type { ChannelShowcase } from "../../channelRecords";
import {
  buildFilter,
  emptyShowcase,
  findFault,
  moveShowcase,
  readShowcase,
  type ShowcaseValues,
  sortShowcases,
  writeShowcase,
} from "./showcaseValues";

const stored = (showcase: Partial<ChannelShowcase>): ChannelShowcase => ({
  ID: 1,
  title: "Books",
  kind: "custom_window",
  filterJson: "",
  position: 0,
  isActive: true,
  ...showcase,
});

test.each<[Partial<ShowcaseValues>, string]>([
  [{}, ""],
  [{ category: " books ", shopId: "3", limit: "6" }, '{"category":"books","shopId":3,"limit":6}'],
  [{ productIds: "3, 1, 3, x, -2, 4.7", serviceIds: "1 2,9" }, '{"productIds":[3,1,3,4],"serviceIds":[9]}'],
])("builds the filter %j as %s", (values, filterJson) => {
  expect(buildFilter({ ...emptyShowcase, ...values })).toBe(filterJson);
});

test.each<[string, Partial<ShowcaseValues>]>([
  ['{"shopId":"7.9","limit":0,"category":5}', { mode: "builder", shopId: "7", limit: "", category: "" }],
  ['{"productIds":[12,"7",0,"x",2.5]}', { mode: "builder", productIds: "12,7,2" }],
  ['{"category":"books","city":"Pune"}', { mode: "json", category: "books" }],
  ["[1,2]", { mode: "json", category: "" }],
  ["{oops", { mode: "json" }],
])("%s opens in the form that can hold it, and is saved unchanged", (filterJson, values) => {
  const opened = readShowcase(stored({ filterJson }));
  expect(opened).toMatchObject(values);
  if (opened.mode === "json") expect(writeShowcase(opened).filterJson).toBe(filterJson);
});

test.each<[Partial<ShowcaseValues>, string | undefined]>([
  [{ title: " " }, "showcaseTitleRequired"],
  [{ kind: " " }, "showcaseProductIdsRequired"],
  [{ kind: "services_by_category" }, "showcaseCategoryRequired"],
  [{ kind: "manual_services", productIds: "1" }, "showcaseServiceIdsRequired"],
  [{ kind: "My_Services" }, undefined],
  [{ mode: "json", filterJson: "{" }, "showcaseInvalidFilterJson"],
  [{ mode: "json", filterJson: "null" }, undefined],
  [{ mode: "json" }, undefined],
])("%j lacks %s", (values, fault) => {
  const found = findFault({ ...emptyShowcase, title: "Books", ...values });
  expect(found?.text).toBe(fault && `portal.channelManage.alerts.${fault}`);
});

test.each([
  [[0, 0, 0], 2, -1, [1, 3, 2]],
  [[5, 7, 9], 0, 1, [2, 1, 3]],
  [[0, 0, 4], 2, -1, [1, 3, 2]],
] as const)("positions %j: moves place %i by %i", (positions, place, step, order) => {
  const showcases = positions.map((position, index) => stored({ ID: index + 1, position }));
  expect(sortShowcases(moveShowcase(showcases, place, step)).map(({ ID }) => ID)).toEqual(order);
});
