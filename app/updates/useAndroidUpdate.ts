/*
 * Holds the release on offer, if there is one, and the two ways to end the offer: dismissing it or
 * opening its download. Each trigger runs the same check, which hands a found release to the
 * hook's state. Both endings store the version code through the release service. Failures are
 * logged here and don't reach the screen.
 */
import { crashReportingService } from "core/crashReports/crashReportingService";
import { log } from "core/log";
import { useAction } from "core/query/useAction";
import { watchAppState } from "platform/appState";
import { buildValue } from "platform/buildValues";
import { useEffect, useState } from "react";
import { Platform } from "react-native";
import { type AndroidRelease, androidReleaseService } from "./androidReleaseService";

type Offer = (release: AndroidRelease) => void;

/**
 * Checks for a newer build after the splash, at every sign-in and sign-out, and whenever the app returns to the
 * foreground.
 */
export function useAndroidUpdate(isSplashOver: boolean, isLoggedIn: boolean) {
  const [release, setRelease] = useState<AndroidRelease>();

  // biome-ignore lint/correctness/useExhaustiveDependencies: checks again at sign-in and sign-out
  useEffect(() => {
    if (isSplashOver) void offerUpdate(setRelease);
  }, [isSplashOver, isLoggedIn]);

  // Subscribes once per mount. What `watchAppState` returns becomes the effect's cleanup, and
  // `setRelease` stays the same between renders, so the empty dependency list doesn't leave an
  // outdated callback.
  useEffect(() => watchAppState((state) => state === "active" && void offerUpdate(setRelease)), []);

  const dismiss = () => {
    if (release) void rememberDismissal(release);
    setRelease(undefined);
  };
  // The offer is cleared only after `openDownload` returned true; after a failure the user can try
  // again.
  const download = useAction(async () => {
    if (release && (await openDownload(release))) setRelease(undefined);
  });

  return { release, dismiss, download };
}

/**
 * Shared by every use of the hook. It is set before the first `await`, so of two triggers close
 * together, such as a sign-in and a return to the foreground, the second is skipped, not queued.
 */
let isChecking = false;

async function offerUpdate(offer: Offer): Promise<void> {
  // Google's store rejects apps that offer to install packages.
  if (Platform.OS !== "android" || buildValue("UPDATE_PROMPT") === "0" || isChecking) return;
  isChecking = true;
  try {
    const release = await androidReleaseService.checkForUpdate();
    if (!release) return;
    // Comes before the tracking, so the user sees the offer even if the event can't be sent. When
    // nothing was found, an offer already on screen stays.
    offer(release);
    await androidReleaseService.trackEvent("prompt_shown", "in_app");
    crashReportingService.logBreadcrumb(`android_release_prompt_shown:${release.versionCode}`);
  } catch (error) {
    log.failure("[AndroidRelease] Failed to check updates", error);
  } finally {
    // Also runs after the early return and after an error; otherwise no later check could start.
    isChecking = false;
  }
}

async function rememberDismissal({ versionCode }: AndroidRelease): Promise<void> {
  // `dismiss` doesn't wait for this promise, so a rejection has to be handled here.
  await androidReleaseService
    .dismissPrompt(versionCode)
    .catch((error) => log.failure("[AndroidRelease] Failed to remember a dismissed release", error));
}

/** Returns whether the download began. */
async function openDownload(release: AndroidRelease): Promise<boolean> {
  try {
    await androidReleaseService.trackEvent("prompt_open", "in_app");
    await androidReleaseService.openDownloadUrl(release);
    // Stored only once the address has opened, so a failed attempt doesn't count as a dismissal.
    await androidReleaseService.dismissPrompt(release.versionCode);
    return true;
  } catch (error) {
    log.failure("[AndroidRelease] Failed to open download URL", error);
    return false;
  }
}
