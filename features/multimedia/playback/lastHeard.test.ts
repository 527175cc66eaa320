/*
 * Checks that a remembered sound belongs to one user, by running the real hook and audio service
 * on a mocked platform player. The test captures the listener given to that player and reports the
 * playing state through it, then switches users by changing what `useUserId` returns.
 */
import { renderHook } from "@testing-library/react-native";
import * as users from "core/session/UserProvider";
import { openBackgroundAudio } from "platform/backgroundAudio";
import type { BackgroundAudio, BackgroundAudioListener } from "platform/backgroundAudio.types";
import type { MediaTrack } from "../catalogue/mediaRecords";
import { audioPlayerService } from "./audioPlayerService";
import { useLastHeard } from "./lastHeard";
import { nowPlaying } from "./nowPlaying";

jest.mock("platform/backgroundAudio");

test("a sign-out stops the sound, and only the same user finds it again", async () => {
  const player = { load: jest.fn(), play: jest.fn(), pause: jest.fn(), close: jest.fn() };
  let listener: BackgroundAudioListener | undefined;
  jest.mocked(openBackgroundAudio).mockImplementation(async (told) => {
    listener = told;
    return player as unknown as BackgroundAudio;
  });
  const useUserId = jest.spyOn(users, "useUserId").mockReturnValue(1);
  const { rerender, unmount } = await renderHook(useLastHeard);
  // Without an id this is a sign-out. The short wait lets the asynchronous reading of the stored
  // sound finish before the title is checked.
  const signIn = async (userId?: number) => {
    useUserId.mockReturnValue(userId);
    await rerender(undefined);
    await new Promise((resolve) => setTimeout(resolve, 10));
    return nowPlaying.get()?.title;
  };
  await audioPlayerService.playTrack({ ID: 42, title: "Dawn", url: "dawn", duration: 60 } as MediaTrack);
  // Needed for the later restore, as a sound that is still loading isn't saved.
  listener?.onState("playing");
  expect(player.close).not.toHaveBeenCalled();
  expect(await signIn()).toBeUndefined();
  expect(player.close).toHaveBeenCalled();
  expect(await signIn(2)).toBeUndefined();
  // Works only because the hook's cleanup unsubscribes before it clears `nowPlaying`: the other
  // way round, the clearing would erase the stored sound.
  expect(await signIn(1)).toBe("Dawn");
  await unmount();
});
