import { embedAddress, getYouTubeId, isHostedVideo } from "./hostedVideos";

test.each([
  ["https://www.youtube.com/watch?v=abc-DEF_123&t=5", "abc-DEF_123"],
  ["https://www.youtube.com/watch?list=x&v=abc-DEF_123", "abc-DEF_123"],
  ["https://youtu.be/abc-DEF_123?si=1", "abc-DEF_123"],
  ["https://www.youtube.com/embed/abc-DEF_123#now", "abc-DEF_123"],
  ["https://www.youtube.com/watch?v=abc", undefined],
  ["https://www.youtube.com/watch?v=abc/../../x", undefined],
  ["https://www.youtube.com/@channel", undefined],
])("the id in %s is %s", (address, id) => {
  expect(isHostedVideo(address)).toBe(true);
  expect(getYouTubeId(address)).toBe(id);
  expect(embedAddress(address, true)).toEqual(
    id && expect.stringMatching(`/embed/${id}\\?autoplay=1&live=1$`),
  );
});
