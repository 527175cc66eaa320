/*
 * Builds tiny videos out of nested boxes and checks that `findPlace` finds the bytes of a location
 * in the metadata and nothing else. `box` assembles the files, and `blank` writes the replacements
 * into a copy, which the tests compare with the original.
 */
import { readFileSync } from "node:fs";
import path from "node:path";
import { findPlace } from "./videoPlace";

/**
 * Latin-1 gives each character one byte, so "©xyz" is a name of four bytes and "\xff" stays a
 * single byte.
 */
const bytes = (text: string) => Buffer.from(text, "latin1");
/**
 * Only the last of the four bytes is set, so a value, and with it the size of a whole box, must
 * stay below 256.
 */
const number = (value: number) => Buffer.from([0, 0, 0, value]);

/**
 * A box is its size, its name and its content. The size includes the eight bytes of size and name:
 * `head` has four bytes of content and a size of 12.
 */
function box(name: string | number, ...content: (Buffer | string)[]): Buffer {
  const inside = Buffer.concat(content.map((part) => (typeof part === "string" ? bytes(part) : part)));
  return Buffer.concat([
    number(inside.length + 8),
    typeof name === "string" ? bytes(name) : number(name),
    inside,
  ]);
}

const version = number(0);
const value = (text: string) => box("data", number(1), number(0), text);
const film = box("mdat", "+55.7558+037.6173/ looks like a place, but is a part of the film");
const head = box("ftyp", "isom");
const words = box("©too", "A camera");

async function blank(file: Buffer): Promise<Buffer> {
  const changed = Buffer.from(file);
  const read = async (at: number, length: number) => new Uint8Array(changed.subarray(at, at + length));
  // The bytes are overwritten in place, so the file keeps its length and the positions found
  // before remain valid.
  for (const { at, bytes } of await findPlace(read, file.length)) changed.set(bytes, at);
  expect(await findPlace(read, file.length)).toEqual([]); // running it again changes nothing
  return changed;
}

const place = "+55.7558+037.6173/";
const names = ["com.apple.quicktime.make", "com.apple.quicktime.location.ISO6709"];
const keys = box("keys", version, number(2), ...names.map((name) => box("mdta", name)));
/**
 * These entries refer to `names` by position, counted from 1: the phone's make stays, and the
 * value of entry 2 has to go.
 */
const list = box("ilst", box(1, value("A phone")), box(2, value(place)));

test.each([
  ["an Android video", box("udta", words, box("©xyz", "\0\x12\x15\xc7", place))],
  [
    "an older phone's video, with notes in its track",
    box("trak", box("udta", box("loci", version, place)), words),
  ],
  ["an iPhone video", box("meta", box("hdlr", version, "mdta"), keys, list)],
  ["an iPhone video, as MP4", box("udta", box("meta", version, box("hdlr", version, "mdta"), keys, list))],
  [
    "a video from a player's library",
    box("udta", box("meta", version, box("hdlr"), box("ilst", box("©xyz", value(place))))),
  ],
  ["an edited video", box("udta", words, box("XMP_", `<x exif:GPSLatitude="${place}"/>`))],
])("removes the location from the metadata of %s, and leaves the video itself as it is", async (_, notes) => {
  const file = Buffer.concat([head, film, box("moov", box("mvhd", "GPSL"), notes)]);
  const changed = await blank(file);
  const end = head.length + film.length;
  expect(changed.subarray(0, end)).toEqual(file.subarray(0, end));
  // The film contains the same characters and keeps them, so only the part after it is searched.
  expect(changed.subarray(end).includes(place)).toBe(false);
  // No row contains all of these notes, so each must be present afterwards exactly if it was
  // before.
  for (const note of ["mvhdGPSL", "A camera", "A phone", ...names])
    expect(changed.includes(note)).toBe(file.includes(note));
});

// The second file has five bytes, fewer than the eight that begin a box. In the last one, a size
// far beyond the end of the file precedes a name that otherwise marks a location.
test.each([
  ["a video without a location", readFileSync(path.join("server/seeds/pictures/circle-drum.mp4"))],
  ["a file that isn't a video", bytes("\x00\x00\x00\x00 ")],
  ["a box with an invalid length", Buffer.concat([head, box("moov", box("udta", "\xff\xff\xff\xff©xyz"))])],
])("%s isn't changed", async (_, file) => {
  expect(await blank(file)).toEqual(file);
});
