import { useFormat } from "core/language/useFormat";

/** Formats a timestamp as a date, or as a dash if it is empty. */
export function useZevoDate(): (when: string) => string {
  const format = useFormat();
  return (when) => format.numericDay(when) || when || "—";
}
