import type { OpenCrashKit } from "./crashKit.types";

type Firebase = typeof import("@react-native-firebase/app");
type Crashlytics = typeof import("@react-native-firebase/crashlytics");

export const openCrashKit: OpenCrashKit = () => {
  // Without a configuration the kit fails on its mere import, and the bundler makes that a crash which no `try` catches.
  const { getApps }: Firebase = require("@react-native-firebase/app");
  if (getApps().length === 0) return undefined;

  const { getCrashlytics, ...kit }: Crashlytics = require("@react-native-firebase/crashlytics");
  const crashlytics = getCrashlytics();
  return {
    setAttributes: (tags) => void kit.setAttributes(crashlytics, tags),
    setUserId: (id) => void kit.setUserId(crashlytics, id),
    log: (message) => kit.log(crashlytics, message),
    recordError: (error) => kit.recordError(crashlytics, error),
  };
};
