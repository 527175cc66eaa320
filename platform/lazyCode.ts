import type { LoadCode } from "./lazyCode.types";

/** A phone has all code with the app. */
export const loadCode: LoadCode = (load) => load();

export const fetchSharedCode = async (): Promise<void> => {};
