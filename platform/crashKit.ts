import type { OpenCrashKit } from "./crashKit.types";

type Crashlytics = typeof import("@react-native-firebase/crashlytics");

export const openCrashKit: OpenCrashKit = () => {
  // Not at the top: in a build without the kit's native half the mere import fails.
  const { getCrashlytics, ...kit }: Crashlytics = require("@react-native-firebase/crashlytics");
  const crashlytics = getCrashlytics();
  return {
    setAttributes: (tags) => void kit.setAttributes(crashlytics, tags),
    setUserId: (id) => void kit.setUserId(crashlytics, id),
    log: (message) => kit.log(crashlytics, message),
    recordError: (error) => kit.recordError(crashlytics, error),
  };
};
