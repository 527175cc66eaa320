/*
 * Tests how LocalMedia opens, shares, switches and closes the camera stream, and how openCamera
 * picks a camera. The setup gives each test a new LocalMedia, whose requests end in the shared
 * mock getUserMedia. Streams are plain objects, and the mocked releaseStream marks their tracks as
 * ended, so a test can tell from readyState what was closed. Object identity shows whether two
 * callers got the same stream, and the number of requests shows how often the device was asked.
 */
import { textsReady } from "core/language/i18n";
import { log } from "core/log";
import * as webrtc from "platform/webrtc";
import { Platform } from "react-native";
import { LocalMedia } from "./LocalMedia";
import { getPreferredVideoSource } from "./openCamera";

type Track = { kind: string; enabled: boolean; readyState: string };

/**
 * The filtered lists hold the same track objects as getTracks, so a change of enabled or
 * readyState shows in both.
 */
function createStream(kinds = ["audio", "video"]) {
  const tracks: Track[] = kinds.map((kind) => ({ kind, enabled: true, readyState: "live" }));
  const only = (wanted: string) => () => tracks.filter(({ kind }) => kind === wanted);
  return { getTracks: () => tracks, getAudioTracks: only("audio"), getVideoTracks: only("video") };
}

const getUserMedia = jest.fn();
const askForMedia = jest.spyOn(webrtc, "askForMedia");
let media: LocalMedia;

beforeAll(textsReady);

beforeEach(() => {
  for (const level of ["info", "failure"] as const) jest.spyOn(log, level).mockReturnValue();
  // LocalMedia reads readyState to decide whether its stream can be reused, so the mock has to end
  // the tracks as a real release does.
  jest.spyOn(webrtc, "releaseStream").mockImplementation((stream) => {
    for (const track of stream.getTracks() as unknown as Track[]) track.readyState = "ended";
  });
  jest.spyOn(webrtc, "loadWebRtc").mockResolvedValue({ mediaDevices: { getUserMedia } } as never);
  // An empty list lets the camera be opened. A permission in the list makes the opening fail, as a
  // test below shows.
  askForMedia.mockResolvedValue([]);
  // The reset drops calls and queued results of the test before, so requests are counted from
  // zero. A new stream for each request makes toBe tell two openings apart.
  getUserMedia.mockReset().mockImplementation(async () => createStream());
  media = new LocalMedia();
});

/**
 * Gives undefined without a stream, so toBe(false) also demands that there was a stream.
 */
const isLive = (stream?: MediaStream) => stream?.getTracks().some(({ readyState }) => readyState === "live");

// The first two calls start before the camera is open and share one pending promise. The third
// gets the finished stream. The release ends the tracks, so the fourth call makes the second
// request.
test("all callers share one stream until it has ended", async () => {
  const [one, other] = await Promise.all([media.startLocalStream(), media.startLocalStream()]);
  expect(one).toBe(other);
  expect(await media.startLocalStream()).toBe(one);
  media.release();
  expect(isLive(one)).toBe(false);
  expect(await media.startLocalStream()).not.toBe(one);
  expect(getUserMedia).toHaveBeenCalledTimes(2);
});

test("camera and microphone stay off when the stream is reopened, until the next call", async () => {
  const first = await media.startLocalStream();
  media.wish({ isCameraOn: false, isMuted: true });
  // Ends the tracks without a release. The next start must then open a new stream but keep the
  // wishes, which release() resets.
  for (const track of first.getTracks()) Object.assign(track, { readyState: "ended" });
  const second = await media.startLocalStream();
  expect(second.getTracks().map(({ enabled }) => enabled)).toEqual([false, false]);
  media.release();
  expect((await media.startLocalStream()).getTracks().map(({ enabled }) => enabled)).toEqual([true, true]);
});

test("closes a stream that opens after the call has ended, and opens another one for the next call", async () => {
  let open = (_: unknown) => {};
  // The promise runs its function at once, so open is the real resolver before the camera is
  // requested. Just the first request hangs; the next call gets the default stream.
  getUserMedia.mockReturnValueOnce(new Promise((resolve) => (open = resolve)));
  const late = media.startLocalStream();
  media.release();
  const next = await media.startLocalStream();
  // The release has raised the period, so the late stream is closed when it arrives and doesn't
  // replace the stream of the next call.
  open(createStream());
  expect(isLive(await late)).toBe(false);
  expect(media.stream).toBe(next);
});

/**
 * The name matters: with it the opening gives up after one request, while the plain errors below
 * lead to three.
 */
const refusal = Object.assign(new Error("Permission denied"), { name: "NotAllowedError" });

// Each row holds the title, the errors of the first requests, the expected number of requests and
// the message if the opening must fail. After two errors the third request gets the default stream
// and succeeds.
test.each([
  [
    "falls back to a camera with lower resolution",
    [new Error("Overconstrained"), new Error("Overconstrained")],
    3,
    undefined,
  ],
  ["rejects without a camera", Array(3).fill(new Error("Not found")), 3, "Not found"],
  ["doesn't ask again after a refusal", [refusal], 1, "Permission denied"],
])("%s", async (_, failures, requests, message) => {
  for (const failure of failures) getUserMedia.mockRejectedValueOnce(failure);
  const opening = media.startLocalStream();
  if (message) await expect(opening).rejects.toThrow(message);
  else expect(isLive(await opening)).toBe(true);
  expect(getUserMedia).toHaveBeenCalledTimes(requests);
  // The next call tries again.
  expect(isLive(await media.startLocalStream())).toBe(true);
});

test("rejects without a video track or a permission", async () => {
  const soundOnly = createStream(["audio"]);
  getUserMedia.mockResolvedValueOnce(soundOnly);
  await expect(media.startLocalStream()).rejects.toThrow("Camera track is unavailable");
  // The microphone was already open when the missing video track was noticed, so it must be closed
  // again.
  expect(soundOnly.getTracks()[0]?.readyState).toBe("ended");
  askForMedia.mockResolvedValueOnce(["android.permission.RECORD_AUDIO"]);
  await expect(media.startLocalStream()).rejects.toThrow(/permissions: android\.permission\.RECORD_AUDIO$/);
});

describe("switching the camera", () => {
  const replaceTrack = jest.fn();
  // The only sender is for video. A new video track therefore goes through replaceTrack, and a new
  // audio track, which finds no sender, through addTrack.
  const connection = { getSenders: () => [{ track: { kind: "video" }, replaceTrack }], addTrack: jest.fn() };
  const sendTo = () => media.sendTo(connection as unknown as RTCPeerConnection);
  const turn = () => media.switchCamera();
  // Runs after the outer setup, so it registers the connection with the new LocalMedia. There is
  // no stream yet, so no track is added.
  beforeEach(sendTo);

  test("replaces the video, and keeps the microphone muted", async () => {
    expect(await turn()).toEqual({ success: false, reason: "no_local_stream" });
    const before = await media.startLocalStream();
    media.wish({ isMuted: true });
    const result = await turn();
    expect(result).toEqual({ success: true, stream: media.stream });
    expect(replaceTrack).toHaveBeenCalledWith(media.stream?.getVideoTracks()[0]);
    expect(media.stream?.getAudioTracks()[0]?.enabled).toBe(false);
    // The old stream is released after the new one has taken its place.
    expect([isLive(before), isLive(media.stream)]).toEqual([false, true]);
    expect(getUserMedia.mock.lastCall[0].video.facingMode).toBe("environment");
    await turn();
    expect(getUserMedia.mock.lastCall[0].video.facingMode).toBe("user");
  });

  test("also reaches the peer if the call was still being prepared", async () => {
    media.release();
    await media.startLocalStream();
    const turning = turn();
    // The connection is registered while the switch is under way. It is read after the new camera
    // has opened, so the new track still reaches it.
    sendTo();
    await turning;
    expect(replaceTrack).toHaveBeenLastCalledWith(media.stream?.getVideoTracks()[0]);
  });

  test("keeps the first camera if the other one can't be opened", async () => {
    const before = await media.startLocalStream();
    // Fails each further request, not just one, because the opening may try several times.
    getUserMedia.mockRejectedValue(new Error("In use"));
    expect(await turn()).toEqual({ success: false, reason: "switch_failed" });
    expect(media.stream).toBe(before);
    expect(before.getVideoTracks()[0]).toMatchObject({ enabled: true, readyState: "live" });
  });

  // wasOn is the wish before the switch, presses are the changes while the camera opens, and isOn
  // is the expected result. Without a press, success turns the camera on and failure restores the
  // wish. With presses the last one wins: after true and false the camera stays off although it
  // could be opened.
  test.each([
    { wasOn: true, presses: [false], canOpen: false, isOn: false },
    { wasOn: true, presses: [false], canOpen: true, isOn: false },
    { wasOn: false, presses: [true, false], canOpen: true, isOn: false },
    { wasOn: false, presses: [true], canOpen: false, isOn: true },
    { wasOn: false, presses: [], canOpen: false, isOn: false },
    { wasOn: false, presses: [], canOpen: true, isOn: true },
  ])("respects whether the user wants to be seen: %j", async ({ wasOn, presses, canOpen, isOn }) => {
    await media.startLocalStream();
    media.wish({ isCameraOn: wasOn });
    getUserMedia.mockImplementation(async () => {
      // The old track is off during the switch, whatever the user wishes, because a phone may need
      // it released first.
      expect(media.stream?.getVideoTracks()[0]?.enabled).toBe(false);
      for (const isCameraOn of presses) media.wish({ isCameraOn });
      if (!canOpen) throw new Error("In use");
      return createStream();
    });
    expect((await turn()).success).toBe(canOpen);
    expect([media.wishes.isCameraOn, media.stream?.getVideoTracks()[0]?.enabled]).toEqual([isOn, isOn]);
  });

  test("closes the new camera if the call ends meanwhile", async () => {
    await media.startLocalStream();
    const late = createStream();
    getUserMedia.mockImplementationOnce(async () => {
      // Ends the call in the middle of the request. The stream has then changed from the one the
      // switch began with, so the new one is closed and the switch reports a failure.
      media.release();
      return late;
    });
    expect(await turn()).toMatchObject({ success: false });
    expect(late.getTracks()[0]?.readyState).toBe("ended");
    expect(media.stream).toBeUndefined();
  });
});

test.each([
  [
    "the one that faces back",
    [
      ["1", "front"],
      ["2", "Environment"],
    ],
    "2",
  ],
  ["the first if none has a direction", [["1"], ["2"]], "1"],
  [
    "the first if the back camera has no id",
    [
      ["1", "front"],
      ["", "back"],
    ],
    "1",
  ],
  ["none", [], undefined],
])("the back camera on Android is %s", (_, cameras, found) => {
  const devices = cameras.map(([deviceId, facing]) => ({ kind: "videoinput", deviceId, facing }));
  // The microphone comes first in the list, so a choice that ignored the kind would return "0".
  expect(getPreferredVideoSource([{ kind: "audioinput", deviceId: "0" }, ...devices], false)).toBe(found);
});

test("selects the camera by its id on Android", async () => {
  const { OS } = Platform;
  Platform.OS = "android";
  const enumerateDevices = jest
    .fn()
    .mockResolvedValueOnce([{ kind: "videoinput", deviceId: "1", facing: "front" }]);
  jest
    .spyOn(webrtc, "loadWebRtc")
    .mockResolvedValue({ mediaDevices: { getUserMedia, enumerateDevices } } as never);
  await media.startLocalStream();
  // Without the release the second start would return the live stream and make no request.
  media.release();
  // If the cameras can't be listed, the request is still made, but without an id.
  enumerateDevices.mockRejectedValueOnce(new Error("No list"));
  await media.startLocalStream();
  // Restored before the expectation, so that a failure there doesn't leave the other platform set.
  Platform.OS = OS;
  expect(getUserMedia.mock.calls.map(([{ video }]) => video.deviceId)).toEqual(["1", undefined]);
});
