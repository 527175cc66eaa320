/*
 * Checks the download service against the list kept in `asyncStore`, with `mediaFiles.keep` and
 * `mediaFiles.remove` mocked so that no media is fetched or deleted. The tests follow a download
 * from the choice of its file name to its record in the list, and then to lookup, replacement and
 * cleanup after a failure. The stored list outlives a test, so it is cleared before each one, and
 * both mocks are reset so that earlier calls don't count.
 */
import { textsReady } from "core/language/i18n";
import { log } from "core/log";
import { asyncStore } from "platform/asyncStore";
import { mediaFiles } from "platform/mediaFiles";
import { DownloadRefused } from "platform/mediaFolder";
import { multimediaOfflineService as offline } from "./multimediaOfflineService";

const keep = jest.spyOn(mediaFiles, "keep");
const remove = jest.spyOn(mediaFiles, "remove");

// Some tests compare translated error messages, so the texts must be loaded first.
beforeAll(textsReady);
beforeEach(async () => {
  jest.spyOn(log, "failure").mockReturnValue();
  await asyncStore.removeItem("offline_media_tracks");
  keep.mockReset().mockImplementation(async (_, name) => ({ path: `/then/offline_media/${name}`, size: 7 }));
  remove.mockReset().mockResolvedValue();
});

const track = (ID: number, url: string, mediaType: "audio" | "video" = "audio") => ({
  ID,
  title: "Dawn",
  url,
  mediaType,
});
const names = async () =>
  (await offline.listOfflineTracks()).map(({ trackId, originalUrl }) => [trackId, originalUrl]);

// Only the last path segment, cut off at `?` or `#`, can supply the extension, which has one to
// five letters or digits. The dots in `sig=1.5` and `v1.2` therefore don't count, and
// `averylongone` is too long, so the media type decides.
test.each([
  ["https://a.test/one/track.m4a?sig=1.5", "audio", "m4a"],
  ["https://a.test/one/clip.mp3#t=10", "audio", "mp3"],
  ["https://a.test/v1.2/stream", "audio", "mp3"],
  ["https://a.test/v1.2/film.", "video", "mp4"],
  ["https://a.test/film.averylongone", "video", "mp4"],
] as const)("%s is stored with a file extension that players support", async (url, mediaType, extension) => {
  await offline.downloadTrack(track(1, url, mediaType));
  expect(keep.mock.lastCall?.[1]).toMatch(new RegExp(`^1_\\d+\\.${extension}$`));
});

// No address, a local file, a streaming playlist despite its query string, and a hosted video
// page. Each must fail before `keep` is called.
test.each([
  "",
  "file:///offline_media/1_2.mp3",
  "https://a.test/live.m3u8?x=1",
  "https://youtu.be/abc-DEF_123",
])("rejects the download of %s", async (url) => {
  await expect(offline.downloadTrack(track(1, url))).rejects.toThrow("only for direct media URLs");
  expect(keep).not.toHaveBeenCalled();
});

// The second song has the id of the first and differs only in its query string, so it replaces it.
// The episode also has id 5 but another path, so both stay. If concurrent updates overwrote each
// other, records would be missing.
test("a new download replaces only the same track, also with concurrent downloads", async () => {
  const first = await offline.downloadTrack(track(5, "https://a.test/song.mp3?sig=1"));
  await Promise.all([
    offline.downloadTrack(track(5, "https://a.test/episode.mp4")),
    offline.downloadTrack(track(0, "https://a.test/film.mp4")),
    offline.downloadTrack(track(5, "https://a.test/song.mp3?sig=2")),
  ]);
  expect((await names()).sort()).toEqual([
    [0, "https://a.test/film.mp4"],
    [5, "https://a.test/episode.mp4"],
    [5, "https://a.test/song.mp3?sig=2"],
  ]);
  expect(remove.mock.calls).toEqual([[first.localPath]]);
});

test("finds a download by id or URL, also if the URL has a new signature", async () => {
  // The folder differs from the `/then` path in the record, as if it had moved since the download.
  jest.spyOn(mediaFiles, "find").mockImplementation(async (path) => `file://now${path}`);
  const { localPath } = await offline.downloadTrack(track(5, "https://a.test/song.mp3?sig=1"));
  await offline.downloadTrack(track(0, "https://a.test/get?film=1"));
  const copy = `file://now${localPath}`;
  expect(await offline.findPlayable({ ID: 5, url: "https://a.test/song.mp3?sig=2" })).toBe(copy);
  expect(await offline.findPlayable({ url: "https://a.test/song.mp3?sig=1" })).toBe(copy);
  // The same id with another path is no match, and without an id the whole URL must be equal, so
  // `film=2` doesn't find `film=1`.
  for (const other of [
    { ID: 5, url: "https://a.test/episode.mp4" },
    { ID: 0, url: "https://a.test/get?film=2" },
  ])
    expect(await offline.findPlayable(other)).toBe(other.url);
  // A failed lookup counts as no copy, so playback falls back to the original URL.
  jest.spyOn(mediaFiles, "find").mockRejectedValue(new Error("Storage isn't available"));
  expect(await offline.findPlayable({ url: "https://a.test/song.mp3?sig=1" })).toBe(
    "https://a.test/song.mp3?sig=1",
  );
});

test("a failed download changes neither the list nor leaves a file behind", async () => {
  await offline.downloadTrack(track(1, "https://a.test/one.mp3"));
  keep.mockRejectedValueOnce(new DownloadRefused(404));
  await expect(offline.downloadTrack(track(2, "https://a.test/two.mp3"))).rejects.toThrow("media (404)");

  // The file has already been stored when reading the list fails, so it must be removed again: no
  // record would lead to it.
  jest.spyOn(asyncStore, "getItem").mockRejectedValueOnce(new Error("Storage isn't available"));
  await expect(offline.downloadTrack(track(3, "https://a.test/three.mp3"))).rejects.toThrow(
    "Failed to download media",
  );
  expect(remove).toHaveBeenCalledWith(expect.stringMatching(/3_\d+\.mp3$/));
  expect(await names()).toEqual([[1, "https://a.test/one.mp3"]]);
});

test("reports the progress in steps", async () => {
  const onProgress = jest.fn();
  keep.mockImplementation(async (_, name, onProgress) => {
    // The 1001 reports fall into steps 0 to 20 of `Math.floor(done * 20)`. Only the first report
    // of a step is passed on, which makes 21 calls.
    for (let done = 0; done <= 1000; done++) onProgress?.(done / 1000);
    return { path: name, size: 1 };
  });
  await offline.downloadTrack(track(1, "https://a.test/one.mp3"), onProgress);
  expect(onProgress).toHaveBeenCalledTimes(21);
});
