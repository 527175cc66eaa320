import type { Patch, ReadBytes } from "platform/changeFile.types";

/** MP4 and MOV files consist of boxes, each with its length and name in front; some contain further boxes. */
interface Box {
  name: string;
  start: number;
  content: number;
  end: number;
}

/** Boxes with metadata. */
const notes = ["udta", "meta", "uuid"];

/** In bytes. Larger than the metadata of any camera. */
const longestNotes = 32 * 1024 * 1024;

const isPlace = (name: string): boolean => /©xyz|loci|location|gps/i.test(name);

/**
 * Finds the location in the metadata of an MP4 or MOV file. Returns patches that blank it; the video itself doesn't
 * change.
 */
export async function findPlace(read: ReadBytes, size: number): Promise<Patch[]> {
  const patches: Patch[] = [];
  for (let at = 0; at < size; ) {
    const box = readBox(await read(at, Math.min(16, size - at)), 0, size - at);
    if (!box) break;
    const isWanted = (box.name === "moov" || notes.includes(box.name)) && box.end <= longestNotes;
    const file = isWanted ? await read(at, box.end) : new Uint8Array();
    if (isWanted) for (const patch of findIn(file, box)) patches.push({ ...patch, at: at + patch.at });
    at += box.end;
  }
  return patches;
}

function* findIn(file: Uint8Array, box: Box): Generator<Patch> {
  const { name, content, end } = box;
  if (name === "moov" || name === "trak") {
    for (const part of listBoxes(file, content, end))
      if (notes.includes(part.name) || (name === "moov" && part.name === "trak")) yield* findIn(file, part);
  } else if (name === "udta") {
    for (const note of listBoxes(file, content, end)) yield* findInNote(file, note);
  } else yield* findInNote(file, box);
}

function* findInNote(file: Uint8Array, { name, start, content, end }: Box): Generator<Patch> {
  if (name === "meta") return yield* findInList(file, content, end);
  if (!isPlace(name) && !tellsPosition(file.subarray(content, end))) return;
  yield { at: start + 4, bytes: Uint8Array.from("free", (letter) => letter.charCodeAt(0)) }; // players skip "free" boxes
  yield { at: content, bytes: new Uint8Array(end - content) };
}

/** Here the names can be in one list and the values in another. */
function* findInList(file: Uint8Array, content: number, end: number): Generator<Patch> {
  // In MP4 a version precedes the first box, in MOV it doesn't.
  const first = readText(file, content + 4) === "hdlr" ? content : content + 4;
  const keys: string[] = [];
  for (const box of listBoxes(file, first, end)) {
    if (box.name === "keys")
      for (const key of listBoxes(file, box.content + 8, box.end))
        keys.push(readText(file, key.content, key.end));
    else if (box.name !== "ilst") yield* findInNote(file, box);
    else
      for (const item of listBoxes(file, box.content, box.end)) {
        const name = keys[viewOf(file).getUint32(item.start + 4) - 1] ?? item.name;
        if (!isPlace(name)) continue;
        for (const value of listBoxes(file, item.content, item.end)) {
          const at = value.content + 8; // after type and language
          const isBlank = !file.subarray(at, value.end).some(Boolean);
          if (!isBlank) yield { at, bytes: new Uint8Array(value.end - at) };
        }
      }
  }
}

function* listBoxes(file: Uint8Array, from: number, to: number): Generator<Box> {
  for (let box = readBox(file, from, to); box; box = readBox(file, box.end, to)) yield box;
}

/** Undefined if no valid box starts here. */
function readBox(file: Uint8Array, start: number, to: number): Box | undefined {
  if (start + 8 > Math.min(to, file.length)) return undefined;
  const view = viewOf(file);
  const short = view.getUint32(start);
  const isLong = short === 1 && start + 16 <= file.length;
  const length = isLong
    ? view.getUint32(start + 8) * 2 ** 32 + view.getUint32(start + 12)
    : short || to - start;
  const content = start + (isLong ? 16 : 8);
  const end = start + length;
  return content <= end && end <= to ? { name: readText(file, start + 4), start, content, end } : undefined;
}

const viewOf = ({ buffer, byteOffset, byteLength }: Uint8Array) =>
  new DataView(buffer, byteOffset, byteLength);

const readText = (file: Uint8Array, from: number, to = from + 4): string =>
  Array.from(file.subarray(from, to), (letter) => String.fromCharCode(letter)).join("");

/** "GPSLatitude" and "GPSLongitude", which cameras and editors write into longer texts. */
const tellsPosition = (note: Uint8Array): boolean =>
  note.some(
    (letter, at) => letter === 0x47 && [0x50, 0x53, 0x4c].every((next, i) => note[at + 1 + i] === next),
  );
