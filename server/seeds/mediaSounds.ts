/*
 * Synthesizes looping pieces of music as mono samples and encodes such samples as MP3. A piece
 * starts a Recording, adds sounds to it as functions of the time since their start, and lets
 * `finish` bring the sum to a common loudness, in the form that `encode` takes. The exported table
 * holds the functions themselves, so nothing is computed until one is called. Chance comes from
 * generators with fixed seeds, so the number and order of their calls are part of a piece: one
 * more call changes what the same generator gives afterwards.
 */
import { createMp3Encoder } from "wasm-media-encoders";

/** The generated music of the media section. */
export const mediaSounds = { bowls, strings, flute, drums, rain, morning };
export type SoundName = keyof typeof mediaSounds;

const sampleRate = 24_000;
const turn = 2 * Math.PI;
const D = 146.83;
/** A pentatonic scale, whose notes D, E, F sharp, A and B sound well in any order. */
const scale = [1, 9 / 8, 5 / 4, 3 / 2, 5 / 3, 2, 9 / 4, 5 / 2, 3];

/** A seeded random generator, so that the files are reproducible. */
function chances(seed: number) {
  let state = seed;
  return () => {
    // The state stays below 2 ** 31, so the result is at least 0 and below 1, and
    // Math.floor(chance() * n) is a valid index for n items.
    state = (state * 1_103_515_245 + 12_345) % 2 ** 31;
    return state / 2 ** 31;
  };
}

class Recording {
  readonly samples: Float32Array;

  constructor(readonly seconds: number) {
    this.samples = new Float32Array(seconds * sampleRate);
  }

  /** Adds a sound. What exceeds the end wraps around to the beginning, so that the recording loops. */
  add(start: number, length: number, wave: (time: number) => number) {
    const from = Math.floor(start * sampleRate);
    for (let index = 0; index < length * sampleRate; index++) {
      // A bowl struck at 172.5 rings for 16 seconds, so its last 8.5 land at the start of the
      // 180-second piece. `start` must not be negative, as the remainder would be too.
      const place = (from + index) % this.samples.length;
      this.samples[place] = (this.samples[place] ?? 0) + wave(index / sampleRate);
    }
    return this;
  }

  finish(): Float32Array {
    // The sum of many sounds can exceed 1, so the peak is scaled to 0.8. It is the divisor, so at
    // least one sample has to differ from 0.
    const loudest = this.samples.reduce((max, sample) => Math.max(max, Math.abs(sample)), 0);
    return this.samples.map((sample) => (sample / loudest) * 0.8);
  }
}

/**
 * Hides TypeScript's own Partial in this file. `pitch` is a multiple of the note, and after
 * `length` seconds the volume has fallen to about 37 percent.
 */
type Partial = readonly [pitch: number, volume: number, length: number];

/** A struck or plucked note, whose overtones decay at different rates. */
function strike(note: number, volume: number, overtones: readonly Partial[], attack = 0.004) {
  return (time: number) => {
    let sum = 0;
    for (const [pitch, loudness, length] of overtones)
      sum += loudness * Math.exp(-time / length) * Math.sin(turn * note * pitch * time);
    // The ramp from 0, 96 samples long at the default attack, avoids the click of a sudden start.
    return volume * Math.min(time / attack, 1) * sum;
  };
}

/**
 * The first two partials differ by 0.6 percent and so beat against each other, about 0.88 times a
 * second for a note of D.
 */
const bowl: Partial[] = [
  [1, 1, 5],
  [1.006, 0.6, 5],
  [2.71, 0.45, 2.6],
  [5.2, 0.16, 1.1],
];
const string: Partial[] = [
  [1, 1, 0.9],
  [1.002, 0.5, 0.8],
  [2, 0.5, 0.6],
  [3, 0.3, 0.4],
  [4.01, 0.16, 0.25],
  [6.02, 0.08, 0.12],
];
const drone: Partial[] = Array.from({ length: 9 }, (_, index) => [index + 1, 0.8 / (index + 1) ** 0.8, 2.2]);
const cymbal: Partial[] = [
  [1, 0.5, 0.4],
  [1.48, 0.4, 0.3],
  [2.09, 0.3, 0.22],
];

/** A drone of four strings in the background. */
function hum(recording: Recording, volume: number) {
  for (let start = 0; start < recording.seconds; start += 4)
    for (const [index, note] of [0.75, 1, 1, 0.5].entries())
      recording.add(start + index * 0.95, 6, strike(D * note, volume, drone, 0.06));
  return recording;
}

/** A random walk along the scale. */
function* melody(seconds: number, lengths: number[], seed: number) {
  const chance = chances(seed);
  let step = 4;
  for (let start = 2; start < seconds - 4; ) {
    const length = lengths[Math.floor(chance() * lengths.length)] ?? 1;
    // Moves by -2 to 2 places and is held within the scale: from step 1, a draw of 0.1 gives -1
    // and thus 0.
    step = Math.min(Math.max(step + Math.floor(chance() * 5) - 2, 0), scale.length - 1);
    yield { start, length, note: D * 2 * (scale[step] ?? 1) };
    start += length;
  }
}

function bowls() {
  const recording = new Recording(180);
  const chance = chances(7);
  for (let start = 0; start < 180; start += 7.5) {
    const note = D * ([1, 1.5, 2, 0.75][Math.floor(chance() * 4)] ?? 1);
    recording.add(start, 16, strike(note, 0.7 + chance() * 0.3, bowl, 0.02));
  }
  return recording.finish();
}

function strings() {
  const recording = hum(new Recording(80), 0.1);
  for (const { start, note } of melody(80, [0.4, 0.4, 0.8, 1.6], 3))
    for (const [echo, delay] of [0, 0.23, 0.46].entries())
      recording.add(start + delay, 3, strike(note, 0.6 * 0.28 ** echo, string));
  return recording.finish();
}

function flute() {
  const recording = hum(new Recording(80), 0.08);
  for (const { start, length, note } of melody(80, [0.8, 1.6, 2.4], 11))
    recording.add(start, length + 0.25, (time) => {
      // Rises for 0.12 seconds and falls to 0 over the last 0.25, which overlap the next note.
      const breath = Math.min(time / 0.12, (length + 0.25 - time) / 0.25, 1);
      const phase = turn * note * time + 0.9 * Math.min(time, 1) * Math.sin(turn * 5 * time);
      return 0.42 * breath * (Math.sin(phase) + 0.24 * Math.sin(2 * phase) + 0.07 * Math.sin(3 * phase));
    });
  return recording.finish();
}

function drums() {
  const recording = hum(new Recording(64), 0.07);
  // 160 beats of 0.4 seconds are 64 seconds and 20 whole patterns of eight, so the rhythm runs on
  // across the seam.
  for (let beat = 0; beat < 160; beat++) {
    const start = beat * 0.4;
    if ([0, 3, 4, 6].includes(beat % 8))
      recording.add(
        start,
        0.6,
        (time) => Math.exp(-time / 0.14) * Math.sin(turn * (74 * time + 3 * (1 - Math.exp(-time * 22)))),
      );
    if ([2, 5, 7].includes(beat % 8))
      recording.add(
        start,
        0.3,
        strike(D * 2.5, 0.5, [
          [1, 1, 0.06],
          [1.6, 0.6, 0.04],
        ]),
      );
    if (beat % 4 !== 3) recording.add(start, 0.9, strike(2350, beat % 4 === 0 ? 0.16 : 0.08, cymbal, 0.001));
  }
  for (const { start, note } of melody(64, [0.4, 0.8, 0.8], 5))
    recording.add(start, 2, strike(note, 0.3, string));
  return recording.finish();
}

/** The sound of water: low-pass filtered noise. */
function water(recording: Recording, volume: (time: number) => number, softness: number, seed: number) {
  const chance = chances(seed);
  let last = 0;
  return recording.add(0, recording.seconds, (time) => {
    // Each sample moves a part of the way, 1 / softness, towards the new noise, so a larger
    // softness sounds duller. This needs `add` to ask for the samples in order.
    last += (chance() * 2 - 1 - last) / softness;
    return volume(time) * last;
  });
}

function rain() {
  const recording = water(new Recording(60), (time) => 1 + 0.25 * Math.sin((turn * time) / 20), 2.2, 9);
  const chance = chances(21);
  for (let drop = 0; drop < 260; drop++)
    recording.add(
      chance() * 60,
      0.08,
      strike(900 + chance() * 1500, 0.1 + chance() * 0.25, [[1, 1, 0.012]], 0.001),
    );
  return recording.finish();
}

function morning() {
  const recording = water(new Recording(60), (time) => 1.6 + 0.8 * Math.sin((turn * time) / 12), 9, 13);
  const chance = chances(33);
  for (let song = 0; song < 34; song++) {
    const [start, pitch, calls] = [chance() * 60, 2100 + chance() * 1700, 2 + Math.floor(chance() * 4)];
    for (let call = 0; call < calls; call++)
      recording.add(start + call * 0.17, 0.13, (time) => {
        // The frequency slides by 5200 hertz a second, so by 676 over one call, upwards and
        // downwards in turn.
        const phase = turn * (pitch * time + 2600 * time * time * (call % 2 === 0 ? 1 : -1));
        return 0.2 * Math.sin((Math.PI * time) / 0.13) * Math.sin(phase);
      });
  }
  return recording.finish();
}

/** MP3 frames of constant size without a file header, as needed for streaming. */
export async function encode(samples: Float32Array): Promise<Buffer> {
  const encoder = await createMp3Encoder();
  encoder.configure({ sampleRate, channels: 1, bitrate: 40 });
  const body = Buffer.from(encoder.encode([samples])); // the encoder reuses its output buffer
  // `finalize` returns what the encoder still holds, so it has to run after `encode`, and its
  // frames come last.
  return Buffer.concat([body, encoder.finalize()]);
}
