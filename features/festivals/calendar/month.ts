import { readDate, writeDay } from "core/language/formats";

/** The cells of a month in a calendar that begins on Monday: "" before the first day. */
export function listCells(month: string): string[] {
  const first = readDate(`${month}-01`);
  const before = (first.getDay() + 6) % 7;
  const days = new Date(first.getFullYear(), first.getMonth() + 1, 0).getDate();
  return [
    ...Array.from({ length: before }, () => ""),
    ...Array.from({ length: days }, (_, index) => `${month}-${String(index + 1).padStart(2, "0")}`),
  ];
}

/** The first day of the month that many months later. */
export function moveMonth(day: string, months: number): string {
  const date = readDate(day);
  return writeDay(new Date(date.getFullYear(), date.getMonth() + months, 1));
}
