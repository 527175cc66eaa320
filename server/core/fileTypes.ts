/**
 * Tells a file's type from its content: each format has a test for its first bytes, and the lists
 * group the formats by kind. `recognise` runs the tests of the list it is given. The order within
 * a list matters, because the first match is the answer when the file's name doesn't settle it.
 */
export interface FileType {
  extension: string;
  contentType: string;
  matches: (start: Buffer) => boolean;
}

/**
 * Latin-1 turns each byte into one character, so "\xff" stands for the byte 0xff and lengths
 * agree. A file that is too short gives a shorter text and doesn't match.
 */
const begins =
  (text: string, at = 0) =>
  (start: Buffer) =>
    start.toString("latin1", at, at + text.length) === text;

export const images: FileType[] = [
  { extension: "jpg", contentType: "image/jpeg", matches: begins("\xff\xd8\xff") },
  { extension: "png", contentType: "image/png", matches: begins("\x89PNG\r\n\x1a\n") },
  { extension: "gif", contentType: "image/gif", matches: begins("GIF8") },
  {
    extension: "webp",
    contentType: "image/webp",
    // Bytes 4 to 7 hold the size, which differs from file to file, so they are skipped.
    matches: (start) => begins("RIFF")(start) && begins("WEBP", 8)(start),
  },
  // Photos from iPhones.
  {
    extension: "heic",
    contentType: "image/heic",
    matches: (start) => ["heic", "heix", "mif1", "msf1"].some((brand) => begins(`ftyp${brand}`, 4)(start)),
  },
];

const isWebm = begins("\x1aE\xdf\xa3");
/**
 * Ignores the brand that follows, so HEIC photos match as well; the list passed to `recognise`
 * keeps the kinds apart.
 */
const isMp4 = begins("ftyp", 4);

/** Formats in which phones and browsers record voice, and common audio files. */
export const sounds: FileType[] = [
  { extension: "m4a", contentType: "audio/mp4", matches: isMp4 },
  { extension: "webm", contentType: "audio/webm", matches: isWebm },
  { extension: "ogg", contentType: "audio/ogg", matches: begins("OggS") },
  {
    extension: "wav",
    contentType: "audio/wav",
    matches: (start) => begins("RIFF")(start) && begins("WAVE", 8)(start),
  },
  {
    extension: "mp3",
    contentType: "audio/mpeg",
    // An MP3 starts with an ID3 tag or, without one, directly with an audio frame.
    matches: (start) => ["ID3", "\xff\xfb", "\xff\xf3", "\xff\xf2"].some((sign) => begins(sign)(start)),
  },
  {
    extension: "aac",
    contentType: "audio/aac",
    matches: (start) => ["\xff\xf1", "\xff\xf9"].some((sign) => begins(sign)(start)),
  },
];

/**
 * The same test serves mp4 and mov: "clip.mov" gives mov, a name with neither ending gives mp4.
 */
export const videos: FileType[] = [
  { extension: "mp4", contentType: "video/mp4", matches: isMp4 },
  { extension: "mov", contentType: "video/quicktime", matches: isMp4 },
  { extension: "webm", contentType: "video/webm", matches: isWebm },
];

const isOldOffice = begins("\xd0\xcf\x11\xe0");
/**
 * docx and xlsx are both ZIP archives, so their first bytes are the same.
 */
const isOffice = begins("PK\x03\x04");
const office = "application/vnd.openxmlformats-officedocument";

export const documents: FileType[] = [
  { extension: "pdf", contentType: "application/pdf", matches: begins("%PDF-") },
  { extension: "doc", contentType: "application/msword", matches: isOldOffice },
  { extension: "xls", contentType: "application/vnd.ms-excel", matches: isOldOffice },
  { extension: "docx", contentType: `${office}.wordprocessingml.document`, matches: isOffice },
  { extension: "xlsx", contentType: `${office}.spreadsheetml.sheet`, matches: isOffice },
];

/** Detects the type by the file's first bytes. Where several types match, the file extension decides. */
export function recognise(start: Buffer, types: FileType[], name = ""): FileType | undefined {
  const candidates = types.filter((type) => type.matches(start));
  // The name only chooses among types that match the content: "a.xlsx" picks xlsx over docx, but
  // "a.pdf" with the same bytes is still docx.
  const ending = name.toLowerCase().split(".").at(-1);
  return candidates.find(({ extension }) => extension === ending) ?? candidates[0];
}
