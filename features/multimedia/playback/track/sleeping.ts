import { getTranslation } from "core/language/useTranslation";
import { createLiveValue } from "core/liveValue";
import { dialog } from "core/ui/dialog";
import { audioPlayerService } from "../audioPlayerService";
import { nowPlaying, playbackProgress } from "../nowPlaying";

/** Selected minutes of the sleep timer, 0 if it is off. */
export const sleepMinutes = createLiveValue(0);

let running: ReturnType<typeof setTimeout> | undefined;
let endsAt = Infinity;

/** Pauses whatever plays when the time is over. Independent of the player screen, which may be closed by then. */
export function setSleepTimer(minutes: number): void {
  const { t } = getTranslation();
  forget();
  sleepMinutes.set(minutes);
  if (minutes) {
    endsAt = Date.now() + minutes * 60_000;
    running = setTimeout(endSound, minutes * 60_000);
  }
  showMessage(
    minutes ? t("multimedia.sleepTimer.set", { count: minutes }) : t("multimedia.sleepTimer.disabled"),
  );
}

function forget(): void {
  clearTimeout(running);
  endsAt = Infinity;
  sleepMinutes.set(0);
}

function endSound(): void {
  forget();
  if (!nowPlaying.get()) return;
  void audioPlayerService.pause();
  showMessage(getTranslation().t("multimedia.sleepTimer.stopped"));
}

const showMessage = (message: string) =>
  void dialog.alert({ title: getTranslation().t("multimedia.sleepTimer.title"), message });

// Timers are suspended while an Android phone is locked, but the player still reports its progress.
playbackProgress.subscribe(() => Date.now() >= endsAt && endSound());
// The player was closed, by the user or by a sign-out.
nowPlaying.subscribe(() => nowPlaying.get() || forget());
