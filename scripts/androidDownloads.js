const { AndroidConfig, withAndroidManifest } = require("expo/config-plugins");

/** Android 10, and no other, needs this to let the app save files where people find them. */
module.exports = (config) =>
  withAndroidManifest(config, (manifest) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(manifest.modResults);
    application.$["android:requestLegacyExternalStorage"] = "true";
    return manifest;
  });
