import { ApiFailure } from "core/api/failure";

/** Nobody offers this any more, so there is nothing to try again. */
export const isGone = (error: unknown): boolean => error instanceof ApiFailure && error.status === 404;
