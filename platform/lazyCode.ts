import type { LoadCode } from "./lazyCode.types";

/** On phones all code is part of the app. */
export const loadCode: LoadCode = (load) => load();

export const fetchSharedCode = async (): Promise<void> => {};
