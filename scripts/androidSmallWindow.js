const { AndroidConfig, withAndroidManifest } = require("expo/config-plugins");

/** Lets Android show a call in a small window (modules/small-window). */
module.exports = (config) =>
  withAndroidManifest(config, (manifest) => {
    const activity = AndroidConfig.Manifest.getMainActivityOrThrow(manifest.modResults);
    activity.$["android:supportsPictureInPicture"] = "true";
    return manifest;
  });
