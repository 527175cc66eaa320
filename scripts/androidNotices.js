/**
 * Copies the notification icon into the Android project and names it in the manifest as Firebase's
 * default icon. The two steps belong together: the manifest refers to the copied drawable by its
 * file name without the extension.
 */
const { copyFile, mkdir } = require("node:fs/promises");
const path = require("node:path");
const { AndroidConfig, withAndroidManifest, withDangerousMod } = require("expo/config-plugins");

const { addMetaDataItemToMainApplication, getMainApplicationOrThrow } = AndroidConfig.Manifest;

/** Icon for push notifications. Android only uses its outline, so the app icon would appear as a white square. */
module.exports = (config) => withIconName(withIcon(config));

const withIcon = (config) =>
  withDangerousMod(config, [
    "android",
    async (mod) => {
      const { projectRoot, platformProjectRoot } = mod.modRequest;
      const folder = path.join(platformProjectRoot, "app/src/main/res/drawable-xxxhdpi");
      // The folder may be missing in a newly generated project, and with recursive an existing one
      // is no error.
      await mkdir(folder, { recursive: true });
      await copyFile(
        path.join(projectRoot, "assets/icon_notification.png"),
        path.join(folder, "icon_notification.png"),
      );
      return mod;
    },
  ]);

const withIconName = (config) =>
  withAndroidManifest(config, (manifest) => {
    addMetaDataItemToMainApplication(
      getMainApplicationOrThrow(manifest.modResults),
      "com.google.firebase.messaging.default_notification_icon",
      "@drawable/icon_notification",
      "resource",
    );
    return manifest;
  });
