/*
 * Generates the Android and iOS projects in a copy of the repository and searches the generated
 * files for settings that features depend on. Each entry of the lists names a setting, the file to
 * read and a pattern that must occur there. Those in needs are always required, while those in
 * pushNeeds must be present exactly when the build has pushes. The steps build on each other:
 * copy, link the packages, generate, list the build phases, then read. If a tool fails, its
 * outcome is returned at once; otherwise the output has one line per fault.
 */
import { cpSync, readFileSync, symlinkSync, writeFileSync } from "node:fs";
import path from "node:path";
import { type Outcome, runExpo, runTool } from "./tools";

/**
 * These paths are relative to the folder with the copy, and those for iOS contain the project's
 * name.
 */
const manifest = "android/app/src/main/AndroidManifest.xml";
const info = "ios/Selvara/Info.plist";
const delegate = "ios/Selvara/AppDelegate.swift";

/** Native settings whose absence no compiler would report. */
const needs: [what: string, file: string, sign: RegExp][] = [
  ["calls in the background", manifest, /CallService"[^>]*"camera\|mediaPlayback\|microphone"/],
  ["microphone in background calls", manifest, /permission\.FOREGROUND_SERVICE_MICROPHONE"/],
  ["camera in background calls", manifest, /permission\.FOREGROUND_SERVICE_CAMERA"/],
  ["Bluetooth headphones in calls", manifest, /permission\.BLUETOOTH_CONNECT"/],
  ["picture-in-picture", manifest, /MainActivity"[^>]*supportsPictureInPicture="true"/],
  ["room for stored texts on Android", "android/gradle.properties", /^AsyncStorage_db_size_in_MB=100$/m],
  ["calls on a locked iPhone", info, /UIBackgroundModes<\/key>\s*<array>\s*<string>audio<.*\s*<string>voip</],
  ["dark mode on iPhones", info, /UIUserInterfaceStyle<\/key>\s*<string>Automatic</],
  [
    "dark mode on Android",
    "android/app/src/main/res/values/strings.xml",
    /user_interface_style"[^>]*>automatic</,
  ],
  ["answer to the App Store's encryption question", info, /ITSAppUsesNonExemptEncryption<\/key>\s*<false\/>/],
];

/** Settings for builds with Firebase files and VoIP pushes. Other builds must not have them. */
const pushNeeds: typeof needs = [
  ["Firebase on Android", "android/app/build.gradle", /com\.google\.gms\.google-services/],
  ["Firebase on iPhones", delegate, /FirebaseApp\.configure\(\)/],
  ["push entitlement on iPhones", "ios/Selvara/Selvara.entitlements", /aps-environment/],
  ["pushes on iPhones", info, /<string>remote-notification</],
  ["VoIP push registration", delegate, /\.voipRegistration\(\)\s*return super/],
  ["VoIP push delegate", delegate, /extension AppDelegate: PKPushRegistryDelegate/],
  ["crash reports in Xcode's build", "phases", /Crashlytics Configuration/],
];

/** Placeholders that are sufficient to generate the projects. */
const firebaseFiles = {
  "google-services.json": "{}",
  "GoogleService-Info.plist": "<plist><dict/></plist>",
};

/**
 * Generates the native projects in a copy, because that also changes package.json, and checks the settings that
 * features need.
 */
export async function checkNativeProjects(folder: string, hasPushes: boolean): Promise<Outcome> {
  // The filter compares whole paths, so these names only exclude entries at the top: a "data"
  // folder inside a feature is still copied. Without android and ios, prebuild has to generate
  // both anew.
  const left = ["node_modules", "build", "data", "look", "test-results", "android", "ios", ".git", ".expo"];
  // Real Firebase files stay out as well. A build without pushes must not find any, and one with
  // pushes gets the placeholders.
  left.push(...Object.keys(firebaseFiles));
  cpSync(".", folder, { recursive: true, filter: (name) => !left.includes(name) });
  // Linking saves copying all packages. The target is absolute because a relative one would be
  // resolved from the link's own folder. "junction" only matters on Windows.
  symlinkSync(path.resolve("node_modules"), path.join(folder, "node_modules"), "junction");
  if (hasPushes)
    for (const [name, text] of Object.entries(firebaseFiles)) writeFileSync(path.join(folder, name), text);

  const settings = { VOIP_PUSHES: hasPushes ? "1" : "" };
  const projects = await runExpo(["prebuild", "--no-install"], settings, folder);
  if (!projects.isGood) return projects;
  const linking = ["react-native-config", "--json", "--platform", "ios"];
  // Crash reports are checked in this tool's output instead of a generated file. The file name
  // "phases" in pushNeeds stands for that output, and read() below returns it.
  const phases = await runTool("expo-modules-autolinking", linking, { folder });
  if (!phases.isGood) return phases;

  const read = (file: string) =>
    file === "phases" ? phases.output : readFileSync(path.join(folder, file), "utf8");
  const has = ([, file, sign]: (typeof needs)[number]) => sign.test(read(file));
  // A push setting is a fault whenever its presence differs from hasPushes: absent with pushes
  // gives "Missing", present without them gives "Present without…". Both present and both absent
  // are fine.
  const faults = [
    ...needs.filter((need) => !has(need)).map(([what]) => `Missing: ${what}`),
    ...pushNeeds
      .filter((need) => has(need) !== hasPushes)
      .map(([what]) => `${hasPushes ? "Missing" : "Present without Firebase files or VoIP pushes"}: ${what}`),
  ];
  return { isGood: faults.length === 0, output: faults.join("\n") };
}
