export interface FileType {
  extension: string;
  contentType: string;
  matches: (start: Buffer) => boolean;
}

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
    matches: (start) => begins("RIFF")(start) && begins("WEBP", 8)(start),
  },
  // The photos of iPhones.
  {
    extension: "heic",
    contentType: "image/heic",
    matches: (start) => ["heic", "heix", "mif1", "msf1"].some((brand) => begins(`ftyp${brand}`, 4)(start)),
  },
];

export function recognise(start: Buffer): FileType | undefined {
  return images.find((type) => type.matches(start));
}
