import { API_PATH } from "core/api/config";
import { exchange } from "core/api/http";
import { type Json, text } from "core/api/records";
import { readLeadingNumber } from "core/leadingNumber";
import { log } from "core/log";
import { openAddress } from "core/openAddress";
import { storedValue } from "core/storage/storedValue";
import { buildNumber } from "platform/device";
import { Platform } from "react-native";

const dismissedVersion = storedValue("android_release_prompt_dismissed_version_code", {
  initial: 0,
  read: readLeadingNumber,
  write: String,
});

/** Newer builds for Android phones that don't update through an app store. */
export const androidReleaseService = {
  async fetchLatestRelease(): Promise<AndroidRelease | undefined> {
    const { androidRelease } = await request("GET", "/mobile-app/config");
    return androidRelease ? readRelease(androidRelease) : undefined;
  },

  /** The newest release, if it should be offered to the user. */
  async checkForUpdate(): Promise<AndroidRelease | undefined> {
    const release = await androidReleaseService.fetchLatestRelease();
    return (await androidReleaseService.shouldPromptForAndroidRelease(release)) ? release : undefined;
  },

  async shouldPromptForAndroidRelease(release?: AndroidRelease): Promise<boolean> {
    const installed = readLeadingNumber(buildNumber);
    if (Platform.OS !== "android" || !release || !installed || release.versionCode <= installed) return false;
    return (await dismissedVersion.get()) < release.versionCode;
  },

  async dismissPrompt(versionCode: number): Promise<void> {
    await dismissedVersion.set(versionCode);
  },

  /** Never rejects: analytics must not block an update. */
  async trackEvent(event: "prompt_shown" | "prompt_open", entrySource: "in_app"): Promise<void> {
    await request("POST", "/mobile-app/android-release/events", { event, entrySource }).catch((error) =>
      log.failure("[AndroidRelease] Failed to track event", error),
    );
  },

  async openDownloadUrl({ downloadUrl }: AndroidRelease): Promise<void> {
    if (!(await openAddress(downloadUrl))) throw new Error("No app could open the download address");
  },
};

/** Bypasses the API client: these requests need no session and must not affect the network status banner. */
async function request(method: string, path: string, body?: object): Promise<Json> {
  const { status, text: answer } = await exchange({
    method,
    address: API_PATH + path,
    headers: { "Content-Type": "application/json" },
    body: body && JSON.stringify(body),
    timeout: 10_000,
  });
  if (status < 200 || status > 299) throw new Error(`Request failed with status code ${status}`);
  return answer ? JSON.parse(answer) : {};
}

export type AndroidRelease = NonNullable<ReturnType<typeof readRelease>>;
function readRelease(json: Json) {
  const release = {
    downloadUrl: text(json.downloadUrl).trim(),
    appVersion: text(json.appVersion).trim(),
    /** Build number: a higher one is newer. */
    versionCode: readLeadingNumber(json.versionCode),
    /** One change per line. */
    releaseNotes: text(json.releaseNotes).trim(),
  };
  return release.downloadUrl && release.versionCode ? release : undefined;
}
