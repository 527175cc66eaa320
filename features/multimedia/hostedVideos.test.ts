/*
 * Checks how video URLs are recognised, turned into player addresses and accepted or refused as
 * playable.
 */
import { embedAddress, getYouTubeId, isHostedVideo, isVideoLink } from "./hostedVideos";

// The id needs exactly 11 letters, digits, underscores or hyphens. "abc" is too short, while
// "abc/../../x" has 11 characters but fails on its slashes and dots.
test.each([
  ["https://www.youtube.com/watch?v=abc-DEF_123&t=5", "abc-DEF_123"],
  ["https://www.youtube.com/watch?list=x&v=abc-DEF_123", "abc-DEF_123"],
  ["https://youtu.be/abc-DEF_123?si=1", "abc-DEF_123"],
  ["https://www.youtube.com/embed/abc-DEF_123#now", "abc-DEF_123"],
  ["https://www.youtube.com/watch?v=abc", undefined],
  ["https://www.youtube.com/watch?v=abc/../../x", undefined],
  ["https://www.youtube.com/@channel", undefined],
])("the video id in %s is %s", (address, id) => {
  expect(isHostedVideo(address)).toBe(true);
  expect(getYouTubeId(address)).toBe(id);
  // Without an id the expected value is undefined too, so a single assertion covers both kinds of
  // row.
  expect(embedAddress(address, true)).toEqual(
    id && expect.stringMatching(`/embed/${id}\\?autoplay=1&live=1$`),
  );
  expect(isVideoLink(address)).toBe(id !== undefined);
});

// The path alone would yield an id, so this shows that the host is checked before the id is
// extracted.
test("a URL of another host with a similar path is a file", () => {
  const address = "https://media.selvara.example/v/abc-DEF_123";
  expect(embedAddress(address)).toBeUndefined();
  expect(isVideoLink(address)).toBe(true);
});

test.each([undefined, 7, ""])("%j is no video URL", (address) => expect(isVideoLink(address)).toBe(false));
