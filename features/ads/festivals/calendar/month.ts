import { readDate, writeDay } from "core/language/formats";

/** The days of a month as a calendar shows them, from Monday on: "" stands for the places before the first. */
export function listCells(month: string): string[] {
  const first = readDate(`${month}-01`);
  const before = (first.getDay() + 6) % 7;
  const days = new Date(first.getFullYear(), first.getMonth() + 1, 0).getDate();
  return [
    ...Array.from({ length: before }, () => ""),
    ...Array.from({ length: days }, (_, index) => `${month}-${String(index + 1).padStart(2, "0")}`),
  ];
}

/** The first day of a month before or after that of a day. */
export function moveMonth(day: string, months: number): string {
  const date = readDate(day);
  return writeDay(new Date(date.getFullYear(), date.getMonth() + months, 1));
}
