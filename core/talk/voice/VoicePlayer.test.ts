/*
 * Checks what players keep or lose when they pause, stop, end or fail, and how they take the sound
 * from each other. `openClip` is replaced by a fake that records its clips by address, so a test
 * can report progress to a player and see what it asked of its clip. The sound focus isn't
 * replaced, so all players here share it.
 */
import * as platform from "platform/clip";
import type { Clip, ClipState } from "platform/clip.types";
import { soundFocus } from "platform/soundFocus";
import { type Playing, VoicePlayer } from "./VoicePlayer";

/**
 * Opening an address again replaces its entry, so an entry is the latest clip opened there.
 */
const opened: Record<string, jest.Mocked<Clip> & { report: (state: Partial<ClipState>) => void }> = {};

beforeEach(() => {
  jest.spyOn(console, "warn").mockReturnValue();
  jest.spyOn(platform, "openClip").mockImplementation(async (address, { onChange }) => {
    const clip = { play: jest.fn(), pause: jest.fn(), seek: jest.fn(), close: jest.fn() };
    const report = (state: Partial<ClipState>) =>
      onChange({ position: 0, duration: 6000, hasEnded: false, ...state });
    opened[address] = { ...clip, report };
    return clip;
  });
});

function createPlayer(address: string, onError?: () => void) {
  // Collects the partial changes, so each field holds the value emitted last.
  const shown: Partial<Playing> = {};
  return { shown, player: new VoicePlayer(address, (change) => Object.assign(shown, change), onError) };
}

test("starting a second message resets the first one; a paused one continues where it was", async () => {
  const [bell, song] = [createPlayer("bell"), createPlayer("song")];
  await bell.player.play();
  opened.bell?.report({ position: 4000 });
  await song.player.play();
  expect(bell.shown).toMatchObject({ isPlaying: false, position: 0 });
  // Has to be checked before `bell` plays again, which puts a new clip into this entry.
  expect(opened.bell?.close).toHaveBeenCalled();

  opened.song?.report({ position: 2000 });
  song.player.pause();
  await bell.player.play();
  expect(song.shown).toMatchObject({ isPlaying: false, position: 2000 });
  expect(opened.song?.close).not.toHaveBeenCalled();

  opened.bell?.report({ position: 6000, hasEnded: true });
  expect(bell.shown).toMatchObject({ isPlaying: false, position: 0 });
});

test("a message removed while its audio is loading doesn't play", async () => {
  const { player } = createPlayer("late");
  const playing = player.play();
  // The clip is still a pending promise here, so closing it has to wait until it has opened.
  player.stop();
  await playing;
  expect(opened.late?.close).toHaveBeenCalled();
});

test("playback can be retried after the audio failed to load", async () => {
  // Applies to one call; the second `play` gets the fake clip from `beforeEach` again.
  jest.mocked(platform.openClip).mockRejectedValueOnce(new Error("gone"));
  const onError = jest.fn();
  const { player, shown } = createPlayer("song", onError);
  await player.play();
  expect(onError).toHaveBeenCalledTimes(1);
  expect(shown.isPlaying).toBe(false);
  await player.play();
  expect(shown.isPlaying).toBe(true);
});

test("a call stops a playing voice message, but keeps the position of a paused one", async () => {
  const { player, shown } = createPlayer("song");
  await player.play();
  soundFocus.take();
  expect(shown.isPlaying).toBe(false);
  await player.play();
  opened.song?.report({ position: 2000 });
  player.pause();
  // Pausing gave up the focus, so this no longer reaches the player.
  soundFocus.take();
  expect(shown.position).toBe(2000);
});
