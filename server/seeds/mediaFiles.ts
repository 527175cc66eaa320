/*
 * Renders moments of the scenes to PNG, encodes the sounds to MP3, and pipes rendered frames to
 * ffmpeg to join both into videos. An optional argument chooses which makers run, in their order
 * in the object. Sounds come before the films, which read the MP3 files from the same folder.
 */
import { execFileSync } from "node:child_process";
import { rmSync, writeFileSync } from "node:fs";
import path from "node:path";
import { Resvg } from "@resvg/resvg-js";
import { mediaScenes, type SceneName } from "./mediaScenes";
import { encode, mediaSounds, type SoundName } from "./mediaSounds";

/**
 * Creates the pictures, sounds and videos of the media section: `npx tsx server/seeds/mediaFiles.ts`, or only some of
 * them, by their names below. Videos need ffmpeg, which is used nowhere else in the project.
 */
const folder = path.join(__dirname, "pictures");

const wide = { viewBox: "0 0 640 360", width: 640 };
/**
 * Cuts the middle out of the wide scene: (640 - 360) / 2 = 140 units are dropped on each side.
 */
const square = { viewBox: "140 0 360 360", width: 360 };

function render(scene: SceneName, moment: number, { viewBox, width }: typeof wide) {
  const picture = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="${viewBox}">${mediaScenes[scene](moment)}</svg>`;
  return new Resvg(picture, {
    font: { loadSystemFonts: false },
    fitTo: { mode: "width", value: width },
  }).render();
}

/** The scene and soundtrack of each video. */
const videos: [SceneName, SoundName][] = [
  ["dawn", "morning"],
  ["garden", "strings"],
  ["kitchen", "strings"],
  ["silence", "bowls"],
  ["drum", "drums"],
  ["stars", "flute"],
  ["meadow", "morning"],
];
const circles: [SceneName, SoundName][] = [
  ["dawn", "morning"],
  ["drum", "drums"],
  ["kitchen", "strings"],
  ["lamps", "bowls"],
  ["garden", "flute"],
];

function drawPictures() {
  for (const scene of Object.keys(mediaScenes) as SceneName[])
    writeFileSync(path.join(folder, `media-${scene}.png`), render(scene, 0.15, wide).asPng());
  for (const [scene] of circles)
    writeFileSync(path.join(folder, `circle-${scene}.png`), render(scene, 0.15, square).asPng());
  // The cover for recordings without a picture.
  writeFileSync(path.join(folder, "media-artwork.png"), render("flute", 0.3, square).asPng());
}

async function makeSounds() {
  for (const [name, play] of Object.entries(mediaSounds))
    writeFileSync(path.join(folder, `media-${name}.mp3`), await encode(play()));
}

const rate = 15;
const seconds = 12;

/** One loop of a scene, with music. */
function film(scene: SceneName, sound: SoundName, shape: typeof wide, output: string[]) {
  // Moments run from 0 to 179/180 and never reach 1, so the first picture is not repeated at the
  // end of the loop. All 180 frames stay in memory, about 166 MB in the wide shape.
  const frames = Array.from({ length: rate * seconds }, (_, frame) =>
    render(scene, frame / (rate * seconds), shape),
  );
  const size = `${frames[0]?.width}x${frames[0]?.height}`;
  const picture = ["-f", "rawvideo", "-pix_fmt", "rgba", "-s", size, "-framerate", `${rate}`, "-i", "-"];
  // Skips the first six seconds of the sound and takes the next twelve.
  const music = ["-ss", "6", "-i", `media-${sound}.mp3`, "-c:a", "aac", "-b:a", "40k", "-t", `${seconds}`];
  // A key frame every 60 frames, or four seconds, lets the television segments be cut at exactly
  // that length.
  const coding = [
    "-c:v",
    "libx264",
    "-preset",
    "slow",
    "-crf",
    "30",
    "-pix_fmt",
    "yuv420p",
    "-g",
    `${rate * 4}`,
  ];
  // Raw pixels carry no size or format, so the arguments in picture must match them.
  execFileSync("ffmpeg", ["-y", "-loglevel", "error", ...picture, ...music, ...coding, ...output], {
    cwd: folder,
    input: Buffer.concat(frames.map(({ pixels }) => pixels)),
  });
}

const file = (name: string) => ["-movflags", "+faststart", `${name}.mp4`];

const makers = {
  pictures: drawPictures,
  sounds: makeSounds,
  videos() {
    for (const [scene, sound] of videos) film(scene, sound, wide, file(`media-${scene}`));
  },
  circles() {
    for (const [scene, sound] of circles) film(scene, sound, square, file(`circle-${scene}`));
  },
  /** Segments of four seconds, from which the server builds an endless live stream. */
  television() {
    const names = [
      "-hls_fmp4_init_filename",
      "tv-river-init.mp4",
      "-hls_segment_filename",
      "tv-river-%d.m4s",
    ];
    const pieces = ["-f", "hls", "-hls_time", "4", "-hls_segment_type", "fmp4", "-hls_playlist_type", "vod"];
    film("river", "flute", wide, [...pieces, ...names, "tv-river.m3u8"]);
    rmSync(path.join(folder, "tv-river.m3u8")); // the server generates the playlist
  },
};

async function make(wanted = "") {
  // An empty argument matches all makers, and a part of a name is enough. Awaiting each one
  // finishes the sounds before a film needs them.
  for (const [what, work] of Object.entries(makers)) if (what.includes(wanted)) await work();
}

void make(process.argv[2]);
