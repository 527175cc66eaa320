import { getTranslation } from "core/language/useTranslation";
import { createLiveValue } from "core/liveValue";
import { dialog } from "core/ui/dialog";
import { audioPlayerService } from "../audioPlayerService";
import { nowPlaying } from "../nowPlaying";

/** After how many minutes the sound ends; 0 without a timer. */
export const sleepMinutes = createLiveValue(0);

let running: ReturnType<typeof setTimeout> | undefined;

/** Holds for whatever plays by then, and wherever the person is: who falls asleep has often left the player. */
export function setSleepTimer(minutes: number): void {
  const { t } = getTranslation();
  clearTimeout(running);
  sleepMinutes.set(minutes);
  if (minutes) running = setTimeout(endSound, minutes * 60_000);
  tell(minutes ? t("multimedia.sleepTimer.set", { count: minutes }) : t("multimedia.sleepTimer.disabled"));
}

function endSound(): void {
  sleepMinutes.set(0);
  if (!nowPlaying.get()) return;
  void audioPlayerService.pause();
  tell(getTranslation().t("multimedia.sleepTimer.stopped"));
}

const tell = (message: string) =>
  void dialog.alert({ title: getTranslation().t("multimedia.sleepTimer.title"), message });
