/*
 * Checks the feed's rules as plain functions, without rendering a screen or calling the server.
 * The filter tests pass a user through `readTraditionRule`, `startFilter` and `writeQuery`, so
 * they cover what is finally sent rather than the steps between. The others cover role selection,
 * preview pauses, upload errors and the tariff form.
 */
import { getTranslation } from "core/language/useTranslation";
import { startFilter, toggleRoleScope, writeQuery } from "./feed/feedFilter";
import { PreviewTimes } from "./feed/PreviewTimes";
import { explainPublishingFailure } from "./publishing/publishingFailure";
import { fillTariff, readTariff } from "./tariffs/tariffValues";
import { readTraditionRule } from "./traditionRule";

// The typed tradition counts only where the rule is free, as in the last two rows. The second row
// has no tradition in the profile, so an empty one is sent, not the typed one.
test.each([
  [{ role: "devotee", madh: " ISKCON " }, "ISKCON", ["devotee"]],
  [{ role: "Yogi " }, "", ["yogi"]],
  [{ role: "admin", madh: "ISKCON" }, "ISKCON", ["user"]],
  [{ role: "superadmin", madh: "ISKCON" }, "Zovad", []],
  [{ role: "user", godModeEnabled: true }, "Zovad", []],
])("%j sees circles of tradition %j, filtered by the roles %j", (user, tradition, roleScope) => {
  const rule = readTraditionRule(user);
  // The leading space shows that a typed tradition is trimmed before it is sent.
  const filter = { ...startFilter(rule, user.role), tradition: " Zovad" };
  expect(writeQuery(filter, rule)).toMatchObject({ matha: tradition, roleScope });
});

test("a channel's circles aren't filtered", () => {
  const user = { role: "devotee", madh: "ISKCON" };
  const rule = readTraditionRule(user, 5);
  expect(writeQuery(startFilter(rule, user.role), rule, 5)).toMatchObject({ matha: "", roleScope: [] });
});

test("the last selected role can't be deselected", () => {
  expect(toggleRoleScope([], "yogi")).toEqual(["yogi"]);
  expect(toggleRoleScope(["yogi"], "yogi")).toEqual(["yogi"]);
  expect(toggleRoleScope(["yogi", "user"], "yogi")).toEqual(["user"]);
});

// The times are passed in, so the test needs no fake clock. A preview that ended at 1000 may
// repeat at 9000, hence a rest of 5000 at time 4000.
test("a preview pauses for eight seconds, and isn't repeated after a failure", () => {
  const times = new PreviewTimes();
  expect(times.findRest(1, 1000)).toBe(0);
  times.end(1, 1000);
  expect([times.findRest(1, 4000), times.findRest(1, 20_000), times.findRest(2, 4000)]).toEqual([5000, 0, 0]);
  times.fail(1);
  expect(times.findRest(1, 20_000)).toBeUndefined();
});

test.each([
  ["UPLOAD_TIMEOUT", "errorUploadTimeout"],
  ["matha is required", "requiredMatha"],
  ["MEDIA_SERVICE_UNAVAILABLE", "serviceUnavailable"],
  ["Network Error", "errorPublish"],
] as const)("an upload that fails with %j is explained", (message, text) => {
  const { t } = getTranslation("en");
  expect(explainPublishingFailure(new Error(message), t)).toBe(t(`videoCircles.${text}`));
});

// An empty price means 0, but a duration is required and must be above 0. `Number` would also
// accept "0x10" and "1e3", which the form refuses.
test.each([
  ["", "2.5", [0, 2.5]],
  [" 12.50 ", "60", [12.5, 60]],
  ["10", "", undefined],
  ["10", "0", undefined],
  ["1,5", "60", undefined],
  ["0x10", "60", undefined],
  ["1e3", "60", undefined],
  ["-1", "60", undefined],
])("a tariff with price %j and duration %j", (price, duration, numbers) => {
  const tariff = readTariff({ ...fillTariff(), price, duration });
  // `tariff &&` lets an undefined result through, to be compared with the undefined of the refused
  // rows.
  expect(tariff && [tariff.priceQmx, tariff.durationMinutes]).toEqual(numbers);
});
