import { useEffect } from "react";

/** Tells whatever is around while something is going on. */
export function useReport(isOn: boolean, report?: (isOn: boolean) => void): void {
  useEffect(() => {
    if (!isOn || !report) return;
    report(true);
    return () => report(false);
  }, [isOn, report]);
}
