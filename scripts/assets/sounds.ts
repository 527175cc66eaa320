import { createMp3Encoder } from "wasm-media-encoders";

export type Sound = { file: string; samples: Float32Array };

const sampleRate = 32_000;

/** Pentatonic scale from D above middle C, in Hz. Its notes harmonise in any order. */
const [D, E, Fis, A, B] = [293.66, 329.63, 369.99, 440, 493.88];

/** Overtones of a struck string: frequency ratio, volume and duration in seconds. */
const overtones = [
  [1, 1, 0.5],
  [1.002, 0.6, 0.42],
  [2, 0.42, 0.32],
  [3.01, 0.2, 0.2],
  [4.03, 0.12, 0.13],
  [6.1, 0.07, 0.06],
] as const;

function strike(note: number, time: number): number {
  const attack = Math.min(time / 0.004, 1);
  const tone = overtones.map(
    ([pitch, volume, length]) =>
      volume * Math.exp(-time / length) * Math.sin(2 * Math.PI * note * pitch * time),
  );
  return attack * tone.reduce((sum, part) => sum + part);
}

type Strike = [start: number, note: number, volume: number];

/** Strings with two soft echoes. Fades out at the end, so that loops don't click. */
function strings(seconds: number, strikes: Strike[]): Float32Array {
  const echoes = [0, 0.19, 0.38].flatMap((delay, echo) =>
    strikes.map(([start, note, volume]): Strike => [start + delay, note, volume * 0.26 ** echo]),
  );
  return record(seconds, 0.8, (time) => {
    const sounding = echoes.filter(([start]) => start <= time);
    const mix = sounding.reduce((sum, [start, note, volume]) => sum + volume * strike(note, time - start), 0);
    return mix * Math.min((seconds - time) / 0.15, 1);
  });
}

/** Renders a wave and normalises its peak to the given fraction of full volume. */
function record(seconds: number, peak: number, wave: (time: number) => number): Float32Array {
  const samples = Float32Array.from({ length: seconds * sampleRate }, (_, index) => wave(index / sampleRate));
  const loudest = samples.reduce((max, sample) => Math.max(max, Math.abs(sample)), 0);
  return samples.map((sample) => (sample / loudest) * peak);
}

/** Lasts two beats of the phone's vibration, which plays at the same time. */
const ring = strings(3.6, [
  [0, D, 0.7],
  [0, D * 2, 0.9],
  [0.16, Fis * 2, 0.9],
  [0.32, A * 2, 0.9],
  [0.48, B * 2, 1],
  [1.8, A, 0.7],
  [1.8, B * 2, 0.9],
  [1.96, A * 2, 0.9],
  [2.12, Fis * 2, 0.9],
  [2.28, E * 2, 1],
]);

/** Ringback tone with the usual long tone and pause, but softer, because it plays right at the ear. */
const ringback = record(4, 0.4, (time) => {
  const swell = Math.max(0, Math.min(time / 0.09, (1.1 - time) / 0.25, 1));
  const hum = Math.sin(2 * Math.PI * A * time) + 0.5 * Math.sin(Math.PI * A * time);
  return swell ** 2 * (3 - 2 * swell) * hum;
});

const message = strings(0.9, [
  [0, A * 2, 0.8],
  [0.11, D * 4, 1],
]);

export const sounds: Sound[] = [
  { file: "sounds/ring.mp3", samples: ring },
  { file: "sounds/ringback.mp3", samples: ringback },
  { file: "sounds/message.mp3", samples: message },
];

export async function encode({ samples }: Sound): Promise<Buffer> {
  const encoder = await createMp3Encoder();
  encoder.configure({ sampleRate, channels: 1, bitrate: 64 });
  // Copies the result, because the encoder reuses its buffer.
  const body = Buffer.from(encoder.encode([samples]));
  return Buffer.concat([body, encoder.finalize()]);
}
