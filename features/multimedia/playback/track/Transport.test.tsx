/*
 * Checks that a step forward stops at the end of the track, but is not cut off while the duration
 * is unknown.
 */
import { fireEvent, render, screen } from "@testing-library/react-native";
import { textsReady } from "core/language/i18n";
import { getTranslation } from "core/language/useTranslation";
import type { MediaTrack } from "../../catalogue/mediaRecords";
import { audioPlayerService } from "../audioPlayerService";
import { nowPlaying, playbackProgress } from "../nowPlaying";
import { Transport } from "./Transport";

jest.mock("core/session/UserProvider", () => ({ useUser: () => ({}) }));

beforeAll(textsReady);

// From 40, ten seconds lead to 50. A duration of 0 sets no upper limit, so 50 stands; with 45 the
// target is cut to 45.
test.each([
  [40, 0, 50], // the duration is still unknown
  [40, 45, 45],
])("at second %d of %d, a step forward leads to %d", async (position, duration, end) => {
  const seek = jest.spyOn(audioPlayerService, "seekTo").mockResolvedValue();
  const track = { ID: 1, url: "one", title: "Dawn" } as MediaTrack;
  // Holds the same track as the one rendered, since the step buttons are disabled for a track that
  // isn't in the player.
  nowPlaying.set({ track, title: "Dawn", artist: "", artwork: "", state: "playing", rate: 1 });
  playbackProgress.set({ position, duration });
  await render(<Transport track={track} />);
  const { t } = getTranslation();
  await fireEvent.press(
    screen.getByRole("button", { name: t("multimedia.player.stepForward", { count: 10 }) }),
  );
  expect(seek).toHaveBeenLastCalledWith(end);
});
