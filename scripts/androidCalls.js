/**
 * Changes the Android manifest so that calls go on outside the app: it adds permissions, allows
 * picture-in-picture for the main activity and declares the service for calls. The constants below
 * the export can be used in it because the exported function only runs once the module has loaded.
 */
const { AndroidConfig, withAndroidManifest } = require("expo/config-plugins");

const permissions = [
  "FOREGROUND_SERVICE",
  "FOREGROUND_SERVICE_CAMERA",
  "FOREGROUND_SERVICE_MEDIA_PLAYBACK",
  "FOREGROUND_SERVICE_MICROPHONE",
  "BLUETOOTH_CONNECT", // for Bluetooth headphones
];

/** Keeps calls running in the background and in picture-in-picture (modules/small-window). */
module.exports = (config) =>
  withManifest(
    AndroidConfig.Permissions.withPermissions(
      config,
      permissions.map((name) => `android.permission.${name}`),
    ),
  );

const service = {
  "android:name": "expo.modules.smallwindow.CallService",
  "android:exported": "false",
  "android:foregroundServiceType": "camera|mediaPlayback|microphone",
  "android:stopWithTask": "true", // otherwise the microphone would stay on after the app is closed
};

const withManifest = (config) =>
  withAndroidManifest(config, (manifest) => {
    const { modResults } = manifest;
    const activity = AndroidConfig.Manifest.getMainActivityOrThrow(modResults);
    activity.$["android:supportsPictureInPicture"] = "true";
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(modResults);
    // Dropping an entry of the same name first keeps a repeated run from declaring the service
    // twice.
    const others = (application.service ?? []).filter(
      ({ $ }) => $["android:name"] !== service["android:name"],
    );
    application.service = [...others, { $: service }];
    return manifest;
  });
