/*
 * Checks the reading of a post's media from JSON and the writing back to it.
 */
import { parsePostMedia, writePostMedia } from "./postMedia";

const image = { url: "/uploads/a.png", width: 800, height: 1000, mimeType: "image/png" };
const circle = { id: 7, mediaUrl: "/uploads/a.mp4", thumbnailUrl: "", durationSec: 12, expiresAt: "" };

test("reads valid media only, up to the limits", () => {
  const bad = [null, { url: "" }, 5];
  // The three invalid entries come first and six valid ones follow. Five images in the result show
  // that entries are filtered before the list is cut to its limit.
  const images = [...bad, ...Array.from({ length: 6 }, () => image)];
  // Only the circle with the id "7" survives, with its id read as the number 7. The others lack an
  // id or an address.
  const circles = [
    { ...circle, id: 0 },
    { ...circle, id: "7" },
    { ...circle, mediaUrl: "" },
  ];
  expect(parsePostMedia(JSON.stringify({ images, circles }))).toEqual({
    images: Array.from({ length: 5 }, () => image),
    circles: [circle],
  });
  for (const json of ["", "{", "null", "[]", "7"])
    expect(parsePostMedia(json)).toEqual({ images: [], circles: [] });
});

test("a post without media has an empty text, not an empty object", () => {
  expect(writePostMedia({ images: [], circles: [] })).toBe("");
  expect(JSON.parse(writePostMedia({ images: [image], circles: [] }))).toEqual({ images: [image] });
});
