const { existsSync } = require("node:fs");
const path = require("node:path");

// As app.config.ts has it: pushes and crash reports take both files.
const hasFirebase = ["google-services.json", "GoogleService-Info.plist"].every((file) =>
  existsSync(path.join(__dirname, file)),
);

module.exports = {
  dependencies: {
    // Only iPhones ring on the system's call screen. On Android it would ask for the right to make phone calls.
    "react-native-callkeep": { platforms: { android: null } },
    // Without them its step in Xcode's build fails, and the build with it.
    ...(!hasFirebase && { "@react-native-firebase/crashlytics": { platforms: { ios: null } } }),
  },
};
