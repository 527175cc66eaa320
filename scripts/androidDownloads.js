const { AndroidConfig, withAndroidManifest } = require("expo/config-plugins");

/** Permission to save files to shared folders. Only needed on Android 10. */
module.exports = (config) =>
  withAndroidManifest(config, (manifest) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(manifest.modResults);
    application.$["android:requestLegacyExternalStorage"] = "true";
    return manifest;
  });
