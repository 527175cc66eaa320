export type { AdAnswer, AdRequest } from "./adRecords";
