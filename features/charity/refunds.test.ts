/*
 * Checks the refund rule and the wording of the time left against a fixed moment, with the English
 * texts loaded beforehand.
 */
import { changeLanguage, textsReady } from "core/language/i18n";
import { getTranslation } from "core/language/useTranslation";
import type { Donation } from "./charityRecords";
import { canRefund, getTimeLeft } from "./refunds";

const now = Date.UTC(2027, 0, 5, 12);
beforeAll(async () => {
  await textsReady();
  await changeLanguage("en");
});

/**
 * A negative count gives a deadline that has already passed.
 */
const minutes = (count: number) => new Date(now + count * 60_000).toISOString();

test.each([
  ["pending", minutes(1), true],
  ["pending", minutes(-1), false],
  ["pending", "", false],
  ["confirmed", minutes(60), false],
  ["refunded", minutes(60), false],
])("a %s donation refundable until %s can be refunded: %s", (status, canRefundUntil, can) => {
  expect(canRefund({ status, canRefundUntil } as Donation, now)).toBe(can);
});

// Hours are rounded down: 179 minutes give 2, 30 give 0 and -1 gives -1, which reads as expired.
// No deadline gives no text.
test.each([
  [minutes(179), "2h left"],
  [minutes(90), "1h left"],
  [minutes(30), "Less than an hour"],
  [minutes(-1), "Expired"],
  ["", ""],
])("the time left until %s reads %j", (deadline, text) => {
  expect(getTimeLeft(deadline, now, getTranslation().t)).toBe(text);
});
