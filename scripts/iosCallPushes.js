const { withAppDelegate, withDangerousMod } = require("expo/config-plugins");
const { readFile, writeFile } = require("node:fs/promises");
const path = require("node:path");

const kits = `
#import <RNCallKeep/RNCallKeep.h>
#import <RNVoipPushNotification/RNVoipPushNotificationManager.h>
`;

const delegate = `
// An iPhone closes every app that gets such a push and doesn't show a call at once, so this can't wait for the script.
extension AppDelegate: PKPushRegistryDelegate {
  public func pushRegistry(
    _ registry: PKPushRegistry,
    didUpdate credentials: PKPushCredentials,
    for type: PKPushType
  ) {
    RNVoipPushNotificationManager.didUpdate(credentials, forType: type.rawValue)
  }

  public func pushRegistry(
    _ registry: PKPushRegistry,
    didReceiveIncomingPushWith payload: PKPushPayload,
    for type: PKPushType,
    completion: @escaping () -> Void
  ) {
    let call = payload.dictionaryPayload
    let uuid = call["callUUID"] as? String ?? call["uuid"] as? String ?? UUID().uuidString
    let name = call["callerName"] as? String ?? "Selvara"
    RNVoipPushNotificationManager.addCompletionHandler(uuid, completionHandler: completion)
    RNVoipPushNotificationManager.didReceiveIncomingPush(with: payload, forType: type.rawValue)
    RNCallKeep.reportNewIncomingCall(
      uuid,
      handle: name,
      handleType: "generic",
      hasVideo: true,
      localizedCallerName: name,
      supportsHolding: false,
      supportsDTMF: false,
      supportsGrouping: false,
      supportsUngrouping: false,
      fromPushKit: true,
      payload: nil,
      withCompletionHandler: nil
    )
  }
}
`;

const end = "    return super.application(application, didFinishLaunchingWithOptions: launchOptions)\n";
const registration = `    // A call may start the app, long before the script could register.
    RNVoipPushNotificationManager.voipRegistration()
`;

/** Pushes that ring on a locked iPhone. They need a VoIP certificate of Apple's. */
module.exports = (config) => withKits(withDelegate(config));

const withDelegate = (config) =>
  withAppDelegate(config, (mod) => {
    const { contents } = mod.modResults;
    if (!contents.includes("PKPushRegistryDelegate"))
      mod.modResults.contents = `import PushKit\n${contents.replace(end, `${registration}${end}`)}${delegate}`;
    return mod;
  });

const withKits = (config) =>
  withDangerousMod(config, [
    "ios",
    async (mod) => {
      const { platformProjectRoot, projectName } = mod.modRequest;
      const header = path.join(platformProjectRoot, projectName, `${projectName}-Bridging-Header.h`);
      const contents = await readFile(header, "utf8");
      if (!contents.includes("RNCallKeep")) await writeFile(header, contents + kits);
      return mod;
    },
  ]);
