import { log } from "core/log";
import { useUserId } from "core/session/UserProvider";
import { personalValue, type StoredValue } from "core/storage/storedValue";
import { watchAppState } from "platform/appState";
import type { PlaybackProgress } from "platform/backgroundAudio.types";
import { useEffect } from "react";
import { type NowPlaying, nowPlaying, playbackProgress } from "./nowPlaying";

interface LastHeard {
  playing: NowPlaying;
  progress: PlaybackProgress;
}

const lastHeard = personalValue<LastHeard | undefined>("last_heard", { initial: undefined });

/** Interval in seconds at which the position is saved: at most so much is repeated if the app gets killed. */
const step = 5;

/** Saves the current sound and its position, and restores them paused in the next session. */
export function useLastHeard(): void {
  const userId = useUserId();
  useEffect(() => {
    if (userId === undefined) return;
    const stored = lastHeard(userId);
    const stop = keepUp(stored);
    let hasLeft = false;
    void bringBack(stored, () => hasLeft);
    return () => {
      stop();
      hasLeft = true;
      nowPlaying.set(undefined); // must not be visible to the next user
    };
  }, [userId]);
}

async function bringBack(stored: StoredValue<LastHeard | undefined>, hasLeft: () => boolean): Promise<void> {
  const last = await stored.get().catch((error) => log.failure("Failed to read the last sound:", error));
  if (!last || nowPlaying.get() || hasLeft()) return;
  playbackProgress.set(last.progress);
  nowPlaying.set({ ...last.playing, state: "paused", rate: 1, isFromBefore: true });
}

function keepUp(stored: StoredValue<LastHeard | undefined>): () => void {
  let kept = 0;
  const write = (value: LastHeard | undefined) =>
    void stored.set(value).catch((error) => log.failure("Failed to save the current sound:", error));
  const keep = () => {
    const [playing, progress] = [nowPlaying.get(), playbackProgress.get()];
    if (!playing || playing.state === "ended") return write(undefined);
    // While loading, the position isn't valid yet. Radio stations have none.
    if (!playing.track || !progress || !["playing", "paused"].includes(playing.state)) return;
    kept = progress.position;
    write({ playing, progress });
  };
  const keepSteps = () => {
    const { position } = playbackProgress.get() ?? { position: kept };
    if (Math.abs(position - kept) >= step) keep();
  };
  const ends = [nowPlaying.subscribe(keep), playbackProgress.subscribe(keepSteps), watchAppState(keep)];
  return () => {
    for (const end of ends) end();
  };
}
