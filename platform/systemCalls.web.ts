import type { FindSystemCalls } from "./systemCalls.types";

export const findSystemCalls: FindSystemCalls = () => undefined;
