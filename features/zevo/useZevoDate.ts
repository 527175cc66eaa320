import { useFormat } from "core/language/useFormat";

/** The day of a moment that the server names; a dash where it names none. */
export function useZevoDate(): (when: string) => string {
  const format = useFormat();
  return (when) => format.numericDay(when) || when || "—";
}
