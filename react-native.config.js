const { existsSync } = require("node:fs");
const path = require("node:path");

// Same condition as in app.config.ts.
const hasFirebase = ["google-services.json", "GoogleService-Info.plist"].every((file) =>
  existsSync(path.join(__dirname, file)),
);

module.exports = {
  dependencies: {
    // The system's call screen is used on iPhones only. On Android it would need the permission to make phone calls.
    "react-native-callkeep": { platforms: { android: null } },
    // Without the Firebase files, its build phase makes the Xcode build fail.
    ...(!hasFirebase && { "@react-native-firebase/crashlytics": { platforms: { ios: null } } }),
  },
};
