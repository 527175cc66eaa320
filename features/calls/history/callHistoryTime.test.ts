/*
 * Checks the day label and the clock time in Russian against a fixed "now".
 */
import { changeLanguage, textsReady } from "core/language/i18n";
import { formatCallHistoryTime } from "./callHistoryTime";

test("formats the time of a call", async () => {
  await textsReady();
  await changeLanguage("ru");
  // Built from local date parts, like the timestamps, so the expected texts hold in any time zone.
  const now = new Date(2027, 0, 5, 14, 0).getTime();
  const at = (day: number, hour: number, minute: number) =>
    new Date(2027, 0, day, hour, minute).toISOString();
  expect(formatCallHistoryTime(at(5, 0, 1), "ru", now)).toBe("Сегодня, 00:01");
  expect(formatCallHistoryTime(at(4, 23, 59), "ru", now)).toBe("Вчера, 23:59");
  expect(formatCallHistoryTime(at(3, 9, 5), "ru", now)).toBe("03 янв., 09:05");
  // Tomorrow has no word of its own and gets its date.
  expect(formatCallHistoryTime(at(6, 9, 5), "ru", now)).toBe("06 янв., 09:05");
  expect(formatCallHistoryTime("soon", "ru", now)).toBe("");
});
