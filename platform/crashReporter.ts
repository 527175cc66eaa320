import type { OpenCrashReporter } from "./crashReporter.types";

type Firebase = typeof import("@react-native-firebase/app");
type Crashlytics = typeof import("@react-native-firebase/crashlytics");

export const openCrashReporter: OpenCrashReporter = () => {
  // Without a configuration, importing this package throws, and Metro turns that into a crash that `try` can't catch.
  const { getApps }: Firebase = require("@react-native-firebase/app");
  if (getApps().length === 0) return undefined;

  const { getCrashlytics, ...native }: Crashlytics = require("@react-native-firebase/crashlytics");
  const crashlytics = getCrashlytics();
  return {
    setAttributes: (tags) => void native.setAttributes(crashlytics, tags),
    setUserId: (id) => void native.setUserId(crashlytics, id),
    log: (message) => native.log(crashlytics, message),
    recordError: (error) => native.recordError(crashlytics, error),
  };
};
