import * as session from "./audioSession";
import { openBackgroundAudio } from "./backgroundAudio";

const mockPlayer = {
  addListener: jest.fn(),
  replace: jest.fn(),
  setPlaybackRate: jest.fn(),
  setActiveForLockScreen: jest.fn(),
  clearLockScreenControls: jest.fn(),
  play: jest.fn(),
  pause: jest.fn(),
  remove: jest.fn(),
  release: jest.fn(),
};
jest.mock("expo-audio", () => ({ createAudioPlayer: () => mockPlayer }));

test.each(["pause", "close"] as const)("%s also works while playback is starting", async (end) => {
  let allow = () => {};
  jest
    .spyOn(session, "allowBackgroundSound")
    .mockReturnValueOnce(new Promise((resolve) => (allow = resolve)))
    .mockResolvedValue();
  const audio = await openBackgroundAudio({ onState() {}, onProgress() {}, onFailure() {} });
  audio.load({ address: "song", title: "", artist: "", artwork: "", isLive: false });
  const starting = audio.play();
  audio[end]();
  allow();
  await starting;
  expect(mockPlayer.play).not.toHaveBeenCalled();
});
