import { cpSync, readFileSync, symlinkSync, writeFileSync } from "node:fs";
import path from "node:path";
import { type Outcome, runExpo, runTool } from "./tools";

const manifest = "android/app/src/main/AndroidManifest.xml";
const info = "ios/Selvara/Info.plist";
const delegate = "ios/Selvara/AppDelegate.swift";

/** What people would miss without a word from any compiler. */
const needs: [what: string, file: string, sign: RegExp][] = [
  ["calls that go on when the app is left", manifest, /CallService"[^>]*"camera\|mediaPlayback\|microphone"/],
  ["their microphone", manifest, /permission\.FOREGROUND_SERVICE_MICROPHONE"/],
  ["their camera", manifest, /permission\.FOREGROUND_SERVICE_CAMERA"/],
  ["their headphones", manifest, /permission\.BLUETOOTH_CONNECT"/],
  ["their small window", manifest, /MainActivity"[^>]*supportsPictureInPicture="true"/],
  [
    "calls on an iPhone that is locked",
    info,
    /UIBackgroundModes<\/key>\s*<array>\s*<string>audio<.*\s*<string>voip</,
  ],
  ["an iPhone's dark theme", info, /UIUserInterfaceStyle<\/key>\s*<string>Automatic</],
  [
    "Android's dark theme",
    "android/app/src/main/res/values/strings.xml",
    /user_interface_style"[^>]*>automatic</,
  ],
  ["a way past the store's question", info, /ITSAppUsesNonExemptEncryption<\/key>\s*<false\/>/],
];

/** The same for builds with Firebase's files and VoIP pushes. The others may have none of it. */
const pushNeeds: typeof needs = [
  ["Firebase on Android", "android/app/build.gradle", /com\.google\.gms\.google-services/],
  ["Firebase on iPhones", delegate, /FirebaseApp\.configure\(\)/],
  ["an iPhone's leave for pushes", "ios/Selvara/Selvara.entitlements", /aps-environment/],
  ["pushes on iPhones", info, /<string>remote-notification</],
  ["a registration for calls", delegate, /\.voipRegistration\(\)\s*return super/],
  ["whoever takes the calls", delegate, /extension AppDelegate: PKPushRegistryDelegate/],
  ["crash reports in Xcode's build", "phases", /Crashlytics Configuration/],
];

/** Enough of Firebase's files for the projects. Nothing else reads them here. */
const firebaseFiles = {
  "google-services.json": "{}",
  "GoogleService-Info.plist": "<plist><dict/></plist>",
};

/** Writes the projects into a copy, as that changes package.json too, and looks whether they have what features need. */
export async function checkNativeProjects(folder: string, hasPushes: boolean): Promise<Outcome> {
  const left = ["node_modules", "build", "data", "look", "test-results", "android", "ios", ".git", ".expo"];
  left.push(...Object.keys(firebaseFiles));
  cpSync(".", folder, { recursive: true, filter: (name) => !left.includes(name) });
  symlinkSync(path.resolve("node_modules"), path.join(folder, "node_modules"), "junction");
  if (hasPushes)
    for (const [name, text] of Object.entries(firebaseFiles)) writeFileSync(path.join(folder, name), text);

  const settings = { VOIP_PUSHES: hasPushes ? "1" : "" };
  const projects = await runExpo(["prebuild", "--no-install"], settings, folder);
  if (!projects.isGood) return projects;
  const linking = ["react-native-config", "--json", "--platform", "ios"];
  const phases = await runTool("expo-modules-autolinking", linking, { folder });
  if (!phases.isGood) return phases;

  const read = (file: string) =>
    file === "phases" ? phases.output : readFileSync(path.join(folder, file), "utf8");
  const has = ([, file, sign]: (typeof needs)[number]) => sign.test(read(file));
  const faults = [
    ...needs.filter((need) => !has(need)).map(([what]) => `Missing: ${what}`),
    ...pushNeeds
      .filter((need) => has(need) !== hasPushes)
      .map(([what]) => `${hasPushes ? "Missing" : "Of no use without its files"}: ${what}`),
  ];
  return { isGood: faults.length === 0, output: faults.join("\n") };
}
