export type { PathStep, PathToday, PathWeeklySummary } from "./pathRecords";
