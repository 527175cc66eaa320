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

/** In seconds: so much is heard again at the most when the app ends without a word. */
const step = 5;

/** Keeps what is heard for the next day, and brings back that of the day before, paused where it was left. */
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
      nowPlaying.set(undefined); // whoever signs in next has not heard it
    };
  }, [userId]);
}

async function bringBack(stored: StoredValue<LastHeard | undefined>, hasLeft: () => boolean): Promise<void> {
  const last = await stored.get().catch((error) => log.failure("Failed to read what was heard last:", error));
  if (!last || nowPlaying.get() || hasLeft()) return;
  playbackProgress.set(last.progress);
  nowPlaying.set({ ...last.playing, state: "paused", rate: 1, isFromBefore: true });
}

function keepUp(stored: StoredValue<LastHeard | undefined>): () => void {
  let kept = 0;
  const write = (value: LastHeard | undefined) =>
    void stored.set(value).catch((error) => log.failure("Failed to keep what is heard:", error));
  const keep = () => {
    const [playing, progress] = [nowPlaying.get(), playbackProgress.get()];
    if (!playing || playing.state === "ended") return write(undefined);
    // What is only on its way hasn't come to its place yet. A station has none.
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
