import type { WatchUncaughtErrors } from "./uncaughtErrors.types";

export const watchUncaughtErrors: WatchUncaughtErrors = (onError) => {
  const earlier = ErrorUtils.getGlobalHandler();
  ErrorUtils.setGlobalHandler((error, isFatal) => {
    onError(error, isFatal === true);
    earlier?.(error, isFatal);
  });
  return () => ErrorUtils.setGlobalHandler(earlier);
};
