/*
 * Drives the audio player service with a fake player and plays the part of the system by calling
 * the `listener` that the service registered. The fake notes loads, seeks, plays and closes in
 * `heard`, so the tests can compare their order. The service keeps its state at module level, so
 * an open player and the current sound carry over from one test to the next. Lookups of downloaded
 * copies are mocked too, with a delay and a result for each URL.
 */
import { textsReady } from "core/language/i18n";
import { log } from "core/log";
import { updateNetworkConnectivity } from "core/network/networkHealth";
import { openBackgroundAudio } from "platform/backgroundAudio";
import type { BackgroundAudioListener, PlaybackState, Sound } from "platform/backgroundAudio.types";
import { soundFocus } from "platform/soundFocus";
import type { MediaTrack } from "../catalogue/mediaRecords";
import { multimediaOfflineService } from "../offline/multimediaOfflineService";
import { audioPlayerService } from "./audioPlayerService";
import { nowPlaying, playbackProgress } from "./nowPlaying";

jest.mock("platform/backgroundAudio");

/**
 * Milliseconds that the lookup of a copy takes, by URL. Entries stay for later tests.
 */
const delays: Record<string, number> = {};
const copies: Record<string, string> = {};
let heard: string[] = [];
/**
 * Set when the service opens a player, so it stays the same until the player has been closed and
 * opened again.
 */
let listener: BackgroundAudioListener;

/**
 * `pause`, `setRate` and `setVolume` leave no entry in `heard`.
 */
const player = {
  load: jest.fn((sound: Sound) => void heard.push(sound.address)),
  play: jest.fn(async () => void heard.push("play")),
  pause: jest.fn(),
  close: jest.fn(() => void heard.push("close")),
  stop: jest.fn(),
  seekTo: jest.fn(async (position: number) => void heard.push(String(position))),
  setRate: jest.fn(),
  setVolume: jest.fn(),
};

const track = (url: string, others = {}): MediaTrack => ({
  ID: 42,
  title: "Dawn",
  artist: "",
  description: "",
  duration: 60,
  thumbnailUrl: "",
  mediaType: "audio",
  url,
  viewCount: 0,
  likeCount: 0,
  isFeatured: false,
  isActive: true,
  ...others,
});

beforeAll(textsReady);
beforeEach(() => {
  heard = [];
  jest.spyOn(log, "failure").mockReturnValue();
  // `findPlayable` stays real but calls `findCopy` through the service object, so this mock
  // decides its result as well.
  jest.spyOn(multimediaOfflineService, "findCopy").mockImplementation(async ({ url }) => {
    await new Promise((resolve) => setTimeout(resolve, delays[url] ?? 0));
    return copies[url];
  });
  jest.mocked(openBackgroundAudio).mockImplementation(async (told) => {
    listener = told;
    return player;
  });
});

// With fake timers left on, the `setTimeout` in the mocked `findCopy` wouldn't fire, and the next
// start would hang.
afterEach(() => void jest.useRealTimers());

// Its timer would keep running.
afterAll(() => updateNetworkConnectivity({ isConnected: false }));

test("initialises the player again at the next start after a failure", async () => {
  // Takes effect only if no player is open yet, which is why this test comes first.
  jest.mocked(openBackgroundAudio).mockRejectedValueOnce(new Error("Not available"));
  await audioPlayerService.playTrack(track("one"));
  expect(nowPlaying.get()).toMatchObject({ state: "stopped", failure: "" });
  await audioPlayerService.playTrack(track("one"));
  expect(heard).toEqual(["one", "play"]);
  expect(nowPlaying.get()).toMatchObject({ artist: "Unknown artist", rate: 1, track: { ID: 42 } });
});

test("a track from the previous session resumes at its position", async () => {
  const one = track("one");
  playbackProgress.set({ position: 31, duration: 60 });
  // `isFromBefore` marks a sound that this player has never loaded, so `resume` has to load it and
  // seek before playing. The start drops the mark, and the second `resume` is a plain play.
  nowPlaying.set({
    track: one,
    title: "Dawn",
    artist: "",
    artwork: "",
    state: "paused",
    rate: 1,
    isFromBefore: true,
  });
  await audioPlayerService.resume();
  expect(heard).toEqual(["one", "31", "play"]);
  await audioPlayerService.resume();
  expect(heard).toEqual(["one", "31", "play", "play"]);
});

test("only the latest selection plays, and nothing after closing the player", async () => {
  delays.slow = 30;
  // The station is overtaken while it waits for the player, before it has loaded anything.
  const slow = audioPlayerService.playRadio({ name: "Slow", streamUrl: "slow", logoUrl: "" });
  await audioPlayerService.playTrack(track("quick"));
  await slow;
  expect(heard).toEqual(["quick", "play"]);
  expect(nowPlaying.get()?.station).toBeUndefined();

  // The lookup of a copy takes 30 ms. `close` raises `latest` in the meantime, so the start gives
  // up before `load`.
  const late = audioPlayerService.playTrack(track("slow"));
  await audioPlayerService.close();
  await late;
  expect(heard).toEqual(["quick", "play", "close"]);
  expect(nowPlaying.get()).toBeUndefined();
});

test("each start resets the playback rate, and an error is shown until playback continues", async () => {
  await audioPlayerService.playTrack(track("one"));
  await audioPlayerService.setRate(2);
  expect(nowPlaying.get()?.rate).toBe(2);
  await audioPlayerService.playRadio({ name: "Dawn", streamUrl: "live", logoUrl: "" });
  expect(nowPlaying.get()?.rate).toBe(1);
  expect(player.load).toHaveBeenLastCalledWith(expect.objectContaining({ isLive: true, title: "Dawn" }));

  // The "stopped" that follows a failure must not erase the message; only "playing" does.
  listener.onFailure("Offline");
  listener.onState("stopped");
  expect(nowPlaying.get()).toMatchObject({ state: "stopped", failure: "Offline" });
  listener.onState("playing");
  expect(nowPlaying.get()?.failure).toBeUndefined();
  listener.onState("ended"); // a radio stream only ends when the connection breaks
  expect(nowPlaying.get()).toMatchObject({ state: "stopped", failure: "" });
});

test("resumes after a connection loss, unless the user paused or another sound started", async () => {
  // Returns what the player was told after the connection was lost. `inside` runs while the line
  // is down. The failure comes before "stopped", because the service reads the state at that
  // moment to decide whether playback was wanted.
  const passTunnel = async (state: PlaybackState, inside = () => {}) => {
    await audioPlayerService.playTrack(track("one"));
    listener.onState(state);
    heard = [];
    updateNetworkConnectivity({ isConnected: false });
    listener.onFailure("Offline");
    listener.onState("stopped");
    inside();
    updateNetworkConnectivity({ isConnected: true });
    await new Promise((resolve) => setTimeout(resolve));
    return heard;
  };
  expect(await passTunnel("playing")).toEqual(["play"]);
  expect(await passTunnel("paused")).toEqual([]);
  expect(await passTunnel("buffering", () => void audioPlayerService.close())).toEqual(["close"]);
  expect(await passTunnel("playing", () => void audioPlayerService.pause())).toEqual([]); // the sleep timer
  // Taking the focus pauses the previous holder, so the service counts as held and the returning
  // connection doesn't start it. An explicit `resume` lifts that.
  expect(await passTunnel("playing", () => soundFocus.take())).toEqual([]); // a call
  await audioPlayerService.resume();
  expect(heard).toEqual(["play"]);
});

test("resumes without an offline event, but doesn't retry a file that has never played", async () => {
  await audioPlayerService.playTrack(track("one"));
  // Only after `playTrack`, whose lookup of a copy needs a real timer.
  jest.useFakeTimers();
  const fail = async () => {
    heard = [];
    listener.onFailure("No answer");
    listener.onState("stopped");
    await jest.advanceTimersByTimeAsync(15_000);
    return heard;
  };
  // There has been no "playing" event for this sound yet, so a failure isn't retried.
  expect(await fail()).toEqual([]);
  listener.onState("playing");
  expect(await fail()).toEqual(["play"]);
  expect(await fail()).toEqual(["play"]); // still offline
  await audioPlayerService.pause();
  expect(await fail()).toEqual([]);
});

test("a track that is loading doesn't start during a call", async () => {
  const starting = audioPlayerService.playTrack(track("slow"));
  // The pause arrives during the 30 ms lookup. The track is still loaded, but `play` is left out
  // and the state becomes "paused".
  soundFocus.take();
  await starting;
  expect(heard).toEqual(["slow"]);
  expect(nowPlaying.get()?.state).toBe("paused");
});

test("continues with a file that was downloaded during playback, and with the stream once it is deleted", async () => {
  await audioPlayerService.playTrack(track("one"));
  await audioPlayerService.setRate(1.5);
  // The fake player reports no progress, so the position is set by hand.
  playbackProgress.set({ position: 20, duration: 60 });
  heard = [];
  copies.one = "copy";
  const breakOff = async () => {
    listener.onFailure("Offline");
    listener.onState("stopped");
    // Long enough for both lookups, the one after the failure and the one in the new start.
    await new Promise((resolve) => setTimeout(resolve, 20));
  };
  await breakOff();
  expect(heard).toEqual(["copy", "20", "play"]);
  // A start resets the rate to 1, so it has to be set again for the copy.
  expect(player.setRate).toHaveBeenLastCalledWith(1.5);
  // The copy is already the source, so a failure doesn't load it again. The failure also tells the
  // next `resume` that the copy can't be used, which makes it load the track anew from second 20.
  await breakOff();
  expect(heard).toHaveLength(3);
  delete copies.one;
  await audioPlayerService.resume();
  expect(heard.slice(3)).toEqual(["one", "20", "play"]);
});

test.each([
  ["with an offline event", () => updateNetworkConnectivity({ isConnected: false })],
  ["without an offline event", () => {}],
])("doesn't resume after a long interruption, unless play was pressed again: %s", async (_, loseLine) => {
  await audioPlayerService.playTrack(track("long"));
  listener.onState("playing");
  jest.useFakeTimers();
  loseLine();
  // 40 rounds of 15 seconds make ten minutes without a "playing" event.
  for (let tries = 0; tries < 40; tries++) {
    listener.onFailure("Offline");
    listener.onState("stopped");
    await jest.advanceTimersByTimeAsync(15_000);
  }
  heard = [];
  listener.onFailure("Offline");
  updateNetworkConnectivity({ isConnected: true });
  await jest.advanceTimersByTimeAsync(60_000);
  expect(heard).toEqual([]);
  await audioPlayerService.resume();
  listener.onFailure("Offline");
  await jest.advanceTimersByTimeAsync(15_000);
  // The first play comes from `resume`, which renews the retries; the second is the retry after
  // the new failure.
  expect(heard).toEqual(["play", "play"]);
});

test("the headset's button pauses a voice message, and music still resumes after a connection loss", async () => {
  await audioPlayerService.playTrack(track("another"));
  listener.onState("playing");
  const holdVoice = jest.fn();
  // The voice message takes the focus, which pauses the music and marks it as held.
  soundFocus.take({ pause: holdVoice });
  listener.onState("paused");
  // The headset starts the music without calling `resume`. The event alone must lift the hold and
  // take the focus back, which pauses the voice message. Otherwise the failure below would find
  // the music still held and wouldn't retry.
  listener.onState("playing");
  expect(holdVoice).toHaveBeenCalled();
  heard = [];
  listener.onFailure("Offline");
  await new Promise((resolve) => setTimeout(resolve));
  expect(heard).toEqual(["play"]);
});
