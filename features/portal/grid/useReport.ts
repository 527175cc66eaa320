import { useEffect } from "react";

/** Calls `report(true)` while `isOn` is true, and `report(false)` afterwards. */
export function useReport(isOn: boolean, report?: (isOn: boolean) => void): void {
  useEffect(() => {
    if (!isOn || !report) return;
    report(true);
    return () => report(false);
  }, [isOn, report]);
}
