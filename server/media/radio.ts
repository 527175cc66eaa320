import { readFile } from "node:fs/promises";
import path from "node:path";
import { Readable } from "node:stream";
import { setTimeout as wait } from "node:timers/promises";

/** The size of one MP3 frame in bytes, and the number of frames per second, rounded up. */
const frame = 120;
const perSecond = 42;
/** Frames sent at once, so that players start without buffering. */
const head = 400;

/** Streams recordings in a loop. All listeners hear the same position. */
export class Radio {
  readonly #listeners = new Map<number, number>();

  constructor(readonly folder: string) {}

  listeners(station: number): number {
    return this.#listeners.get(station) ?? 0;
  }

  async tuneIn(station: number, programme: string[]): Promise<Readable> {
    const files = programme.map((name) => readFile(path.join(this.folder, `media-${name}.mp3`)));
    return Readable.from(this.#play(station, Buffer.concat(await Promise.all(files))), { objectMode: false });
  }

  async *#play(station: number, tape: Buffer) {
    const frames = Math.floor(tape.length / frame);
    let place = Math.floor((Date.now() / 1000) * perSecond) % frames;
    const read = (count: number) => {
      const [start, end] = [place, place + count];
      place = end % frames;
      const part = tape.subarray(start * frame, end * frame);
      return end > frames ? Buffer.concat([part, tape.subarray(0, place * frame)]) : part;
    };
    this.#count(station, 1);
    try {
      yield read(head);
      while (true) {
        await wait(1000, undefined, { ref: false });
        yield read(perSecond);
      }
    } finally {
      this.#count(station, -1);
    }
  }

  #count(station: number, change: number) {
    this.#listeners.set(station, this.listeners(station) + change);
  }
}
