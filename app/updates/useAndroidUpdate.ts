import { crashReportingService } from "core/crashReports/crashReportingService";
import { log } from "core/log";
import { useAction } from "core/query/useAction";
import { watchAppState } from "platform/appState";
import { buildValue } from "platform/buildValues";
import { useEffect, useState } from "react";
import { Platform } from "react-native";
import { type AndroidRelease, androidReleaseService } from "./androidReleaseService";

type Offer = (release: AndroidRelease) => void;

/** Looks for a newer build once the splash is over, at every sign-in and sign-out, and at every return to the app. */
export function useAndroidUpdate(isSplashOver: boolean, isLoggedIn: boolean) {
  const [release, setRelease] = useState<AndroidRelease>();

  // biome-ignore lint/correctness/useExhaustiveDependencies: a sign-in or sign-out is an occasion to look again
  useEffect(() => {
    if (isSplashOver) void offerUpdate(setRelease);
  }, [isSplashOver, isLoggedIn]);

  useEffect(() => watchAppState((state) => state === "active" && void offerUpdate(setRelease)), []);

  const dismiss = () => {
    if (release) void rememberDismissal(release);
    setRelease(undefined);
  };
  const download = useAction(async () => {
    if (release && (await openDownload(release))) setRelease(undefined);
  });

  return { release, dismiss, download };
}

let isChecking = false;

async function offerUpdate(offer: Offer): Promise<void> {
  // Google's store refuses apps that offer packages of their own.
  if (Platform.OS !== "android" || buildValue("UPDATE_PROMPT") === "0" || isChecking) return;
  isChecking = true;
  try {
    const release = await androidReleaseService.checkForUpdate();
    if (!release) return;
    offer(release);
    await androidReleaseService.trackEvent("prompt_shown", "in_app");
    crashReportingService.logBreadcrumb(`android_release_prompt_shown:${release.versionCode}`);
  } catch (error) {
    log.failure("[AndroidRelease] Failed to check updates", error);
  } finally {
    isChecking = false;
  }
}

async function rememberDismissal({ versionCode }: AndroidRelease): Promise<void> {
  await androidReleaseService
    .dismissPrompt(versionCode)
    .catch((error) => log.failure("[AndroidRelease] Failed to remember a dismissed release", error));
}

/** Tells whether the download began. */
async function openDownload(release: AndroidRelease): Promise<boolean> {
  try {
    await androidReleaseService.trackEvent("prompt_open", "in_app");
    await androidReleaseService.openDownloadUrl(release);
    await androidReleaseService.dismissPrompt(release.versionCode);
    return true;
  } catch (error) {
    log.failure("[AndroidRelease] Failed to open download URL", error);
    return false;
  }
}
