/**
 * An Expo config plugin that changes two files of the generated iOS project, so that Swift code
 * reports incoming calls itself. withDelegate inserts that code into the AppDelegate, and
 * withHeaders adds the Objective-C headers that it depends on. Both first look for a marker in the
 * file, so running prebuild over an existing project doesn't insert anything twice.
 */
const { withAppDelegate, withDangerousMod } = require("expo/config-plugins");
const { readFile, writeFile } = require("node:fs/promises");
const path = require("node:path");

/**
 * Swift sees these Objective-C classes only through the bridging header; without the imports the
 * delegate below wouldn't compile.
 */
const headers = `
#import <RNCallKeep/RNCallKeep.h>
#import <RNVoipPushNotification/RNVoipPushNotificationManager.h>
`;

/**
 * The call's ID comes from "callUUID", else from "uuid", else it is a new one, so that a call can
 * be reported even if the push lacks both. The completion handler is stored under the same ID
 * before the push is passed on.
 */
const delegate = `
// iOS terminates an app that doesn't report a call immediately after a VoIP push, so this can't wait for JavaScript.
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

/**
 * Has to match the generated AppDelegate exactly, including the indentation. If it doesn't,
 * replace() changes nothing and reports nothing; checkNativeProjects looks for the registration
 * right before this return.
 */
const end = "    return super.application(application, didFinishLaunchingWithOptions: launchOptions)\n";
const registration = `    // A call may launch the app, long before JavaScript could register.
    RNVoipPushNotificationManager.voipRegistration()
`;

/** VoIP pushes, which ring on a locked iPhone. They need a VoIP certificate from Apple. */
module.exports = (config) => withHeaders(withDelegate(config));

const withDelegate = (config) =>
  withAppDelegate(config, (mod) => {
    const { contents } = mod.modResults;
    // Three places change: the import goes to the top, the registration before the return, and the
    // extension to the end, outside the class.
    if (!contents.includes("PKPushRegistryDelegate"))
      mod.modResults.contents = `import PushKit\n${contents.replace(end, `${registration}${end}`)}${delegate}`;
    return mod;
  });

const withHeaders = (config) =>
  withDangerousMod(config, [
    "ios",
    async (mod) => {
      const { platformProjectRoot, projectName } = mod.modRequest;
      const header = path.join(platformProjectRoot, projectName, `${projectName}-Bridging-Header.h`);
      const contents = await readFile(header, "utf8");
      // Appends to the header, which must exist already: otherwise readFile fails and prebuild
      // with it.
      if (!contents.includes("RNCallKeep")) await writeFile(header, contents + headers);
      return mod;
    },
  ]);
