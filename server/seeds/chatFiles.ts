/*
 * Produces four attachments in the "pictures" folder: two drawings rendered to PNG, a synthesised
 * sound and a recipe as PDF. All the work happens while the module loads, in the order of the
 * statements. The sound is calculated sample by sample and given a handwritten WAV header, so it
 * needs no recording. The seeding code in community.ts copies this folder to the uploads.
 */
import { writeFileSync } from "node:fs";
import path from "node:path";
import { Resvg } from "@resvg/resvg-js";
import { print } from "./print";

/** Creates the files that the demo users have sent each other: `npx tsx server/seeds/chatFiles.ts`. */
const folder = path.join(__dirname, "pictures");

/**
 * The gradients run from 0 to 1 over the height of the shape that uses them, so the sky's middle
 * colour lies at 0.45 * 220 = 99. The water starts at y 214 and is painted after the sun and the
 * hills, hiding their lower ends.
 */
const river = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 480 360">
  <defs>
    <linearGradient id="sky" x1="0" y1="0" x2="0" y2="1">
      <stop offset="0" stop-color="#3E4C8A"/><stop offset="0.45" stop-color="#D9789A"/><stop offset="1" stop-color="#FFD9A0"/>
    </linearGradient>
    <linearGradient id="water" x1="0" y1="0" x2="0" y2="1">
      <stop offset="0" stop-color="#F3B98F"/><stop offset="1" stop-color="#4B4E86"/>
    </linearGradient>
  </defs>
  <rect width="480" height="220" fill="url(#sky)"/>
  <circle cx="300" cy="196" r="34" fill="#FFF3D2"/>
  <path d="M0 200 Q70 178 150 196 T330 192 T480 186 V224 H0 Z" fill="#5B3F6E"/>
  <g fill="#43305A">
    <path d="M36 204 V150 Q56 96 76 150 V204 Z M54 128 V100 H58 V128 Z"/>
    <path d="M84 204 V168 Q98 136 112 168 V204 Z M120 204 V176 H176 V204 Z"/>
    <path d="M380 204 V160 Q398 118 416 160 V204 Z M396 144 V120 H400 V144 Z M424 204 V178 H470 V204 Z"/>
  </g>
  <rect y="214" width="480" height="146" fill="url(#water)"/>
  <g stroke="#FFF3D2" stroke-linecap="round" stroke-width="5" opacity="0.8">
    <path d="M272 232 H330 M284 248 H322 M266 266 H338 M290 286 H316"/>
  </g>
  <path d="M120 286 Q170 316 226 286 L214 304 Q172 320 132 304 Z" fill="#2B2140"/>
  <path d="M168 290 V246 M168 250 Q186 262 180 286" stroke="#2B2140" stroke-width="4" fill="none"/>
  <g fill="#FFB454"><circle cx="360" cy="322" r="5"/><circle cx="396" cy="304" r="4"/><circle cx="52" cy="318" r="5"/></g>
</svg>`;

/**
 * The petals share the base point (0, 40), and the rotations turn around it, so the flower opens
 * like a fan. The opacity belongs to the group and applies to the finished flower: overlapping
 * petals do not darken each other. The last two override the group's colour.
 */
const watercolour = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 360 440">
  <rect width="360" height="440" fill="#FBF6EC"/>
  <g opacity="0.55">
    <path d="M30 330 Q120 270 190 326 T340 318 Q320 400 180 404 T30 330 Z" fill="#7FB7A3"/>
    <path d="M60 350 Q150 312 230 350 T320 352 Q270 392 170 388 T60 350 Z" fill="#4C8F86"/>
  </g>
  <g fill="#E88BA6" opacity="0.5" transform="translate(180 262)">
    <path d="M0 40 C-46 -10 -34 -84 0 -122 C34 -84 46 -10 0 40 Z"/>
    <path d="M0 40 C-46 -10 -34 -84 0 -122 C34 -84 46 -10 0 40 Z" transform="rotate(-32 0 40)"/>
    <path d="M0 40 C-46 -10 -34 -84 0 -122 C34 -84 46 -10 0 40 Z" transform="rotate(32 0 40)"/>
    <path d="M0 40 C-40 -6 -30 -66 0 -104 C30 -66 40 -6 0 40 Z" transform="rotate(-62 0 40)" fill="#D96A8C"/>
    <path d="M0 40 C-40 -6 -30 -66 0 -104 C30 -66 40 -6 0 40 Z" transform="rotate(62 0 40)" fill="#D96A8C"/>
  </g>
  <circle cx="180" cy="270" r="16" fill="#F0B94B" opacity="0.8"/>
  <path d="M96 96 Q130 70 160 92 M214 74 Q244 54 270 78" stroke="#6D89B5" stroke-width="4" fill="none" opacity="0.5"/>
</svg>`;

for (const [name, picture] of Object.entries({ river, watercolour })) {
  // Both drawings become 720 wide but keep their own proportions: 540 high for the river, 880 for
  // the watercolour.
  const png = new Resvg(picture, { fitTo: { mode: "width", value: 720 } }).render().asPng();
  writeFileSync(path.join(folder, `chat-${name}.png`), png);
}

/** A singing bowl, struck twice, as 8-bit WAV that every phone and browser plays. */
function ring(seconds: number): Buffer {
  const rate = 8000;
  // Returns 0 before the strike, because the decay term would grow for negative times. The higher
  // tones start weaker, at 1/2 and 1/3, and fade faster, at rates of 1.6 and 2.6 against 0.6,
  // which leaves the low tone ringing.
  const strike = (time: number) =>
    time < 0
      ? 0
      : [196, 523, 987].reduce(
          (sum, pitch, index) =>
            sum + (Math.sin(2 * Math.PI * pitch * time) * Math.exp(-time * (0.6 + index))) / (index + 1),
          0,
        );
  const samples = Array.from({ length: seconds * rate }, (_, index) => {
    const time = index / rate;
    // Samples of 8-bit WAV are unsigned, with silence at 128. The factor 52 keeps them within a
    // byte: the first strike stays below 52 * 1.84, about 96, and by 2.5 seconds it has faded
    // enough for the second to fit. Larger values would wrap around in the buffer.
    return 128 + Math.round(52 * (strike(time) + 0.7 * strike(time - 2.5)));
  });
  const header = Buffer.alloc(44);
  header.write("RIFF", 0);
  // This size leaves out the first 8 bytes of the file, hence 44 - 8 = 36 plus the samples.
  header.writeUInt32LE(36 + samples.length, 4);
  header.write("WAVEfmt ", 8);
  header.writeUInt32LE(16, 16);
  header.writeUInt16LE(1, 20); // PCM
  header.writeUInt16LE(1, 22); // mono
  header.writeUInt32LE(rate, 24);
  // Bytes per second: the rate times one channel times one byte. Stereo or 16-bit sound would
  // change this field and the two after it.
  header.writeUInt32LE(rate, 28);
  header.writeUInt16LE(1, 32);
  header.writeUInt16LE(8, 34);
  header.write("data", 36);
  header.writeUInt32LE(samples.length, 40);
  return Buffer.concat([header, Buffer.from(samples)]);
}
// Six seconds make 48000 samples, and a file of 48044 bytes with the header.
writeFileSync(path.join(folder, "chat-bowl.wav"), ring(6));

writeFileSync(
  path.join(folder, "chat-recipe.pdf"),
  print([
    "Halava for forty people",
    "",
    "2 kg semolina, 2 kg butter, 3 kg sugar, 8 l milk",
    "Roast the semolina in the butter for 20 minutes,",
    "until it smells of nuts.",
    "Boil milk and sugar, pour in slowly, keep stirring.",
    "Raisins last. Offer it warm.",
  ]),
);
