import type { MediaAttachment } from "./MediaSending";
import { normalizeMediaMimeType } from "./mimeTypes";

test.each<[MediaAttachment["type"], string, string, string]>([
  ["audio", "audio/X-M4A; codecs=mp4a", "voice.m4a", "audio/mp4"],
  ["audio", "audio/webm", "voice.webm", "audio/webm"],
  ["audio", "", "song.MP3", "audio/mpeg"],
  ["audio", "", "voice.mov", "audio/mp4"],
  ["video_circle", " ", "circle.mov", "video/quicktime"],
  ["document", "", "song.mp3", "application/octet-stream"],
])("%s of type '%s' named %s goes out as %s", (type, mimeType, name, expected) => {
  expect(normalizeMediaMimeType({ type, mimeType, name, uri: "file:///1", size: 1 })).toBe(expected);
});
