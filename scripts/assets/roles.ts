import { figures } from "./figures";
import { glassLotus, mandala, twig } from "./ornament";
import type { Picture } from "./render";
import { glitter, hills, lamp, lampColors, temple } from "./scenery";
import { linear, picture, place, radial } from "./svg";

const width = 800;
const height = 600;

/** Every role stands before the same great light, each in a country and a colour of its own. */
function scene(
  sky: [string, string, string],
  light: string,
  x: number,
  y: number,
  ...country: string[]
): string {
  return picture(
    width,
    height,
    linear("sky", `${sky[0]} 0%, ${sky[1]} 55%, ${sky[2]} 100%`),
    radial("light", `${light}E6 0%, ${light}66 30%, ${light}1F 65%, ${light}00 100%`),
    `<rect width="${width}" height="${height}" fill="url(#sky)"/>`,
    `<circle cx="${x}" cy="${y}" r="420" fill="url(#light)"/>`,
    `<g opacity="0.3">${place(mandala(250, light, 1), x, y)}</g>`,
    `<circle cx="${x}" cy="${y}" r="92" fill="${light}"/>`,
    ...country,
  );
}

const slope = (color: string, top: number, rise: number, seed: number) =>
  `<path fill="${color}" d="${hills(width, height, { top, rise, seed })}"/>`;

const seeker = scene(
  ["#20262F", "#4B5563", "#9AA1AB"],
  "#F6E7C8",
  430,
  300,
  `<g fill="#7B828E">${place(temple, 560, 396, 0.34)}</g>`,
  slope("#7B828E", 400, 34, 2),
  slope("#565E6B", 452, 40, 5),
  slope("#2B313B", 520, 34, 1.2),
  `<g color="#14181E">${place(figures.pilgrim, 330, 520, 0.9)}</g>`,
);

/** Tulasi on its pedestal, 220 high, on the origin. */
const tulasi = [
  `<g fill="currentColor"><path d="M-46 0V-10H-38V-52H-48V-64H48V-52H38V-10H46V0Z"/><path d="M-30 -64L-36 -92H36L30 -64Z"/></g>`,
  `<g fill="url(#leaf)" stroke="#E9F5C4" stroke-opacity="0.75" stroke-width="1.5">`,
  twig("M0 -92C-14 -124 -44 -150 -82 -158", 7, 40),
  twig("M0 -92C14 -124 44 -150 82 -158", 7, 40),
  twig("M0 -92C-10 -140 -22 -180 -46 -212", 7, 42),
  twig("M0 -92C10 -140 22 -180 46 -212", 7, 42),
  twig("M0 -92C-3 -150 3 -200 0 -246", 9, 42),
  "</g>",
].join("");

const goodness = scene(
  ["#0A281A", "#1C6A41", "#86BF74"],
  "#F4EFB6",
  430,
  300,
  linear("leaf", "#8FE08AD9 0%, #1D7A45D9 100%"),
  slope("#5BA168", 420, 40, 2.2),
  slope("#2F7F50", 468, 34, 5.6),
  slope("#0B2F1D", 530, 16, 2),
  `<g color="#06190F">${place(tulasi, 486, 534, 1.2)}${place(figures.gardener, 318, 534, 1.2)}</g>`,
);

const yogi = scene(
  ["#0A2036", "#0F5C86", "#6CBBDD"],
  "#F3F6E8",
  400,
  270,
  slope("#4A93B8", 380, 60, 2.6),
  slope("#2B7299", 420, 40, 5.3),
  `<rect y="436" width="800" height="164" fill="#0C3A5A"/>`,
  `<g fill="#D8F0F4">${glitter(400, 440, 600, 240, 3)}</g>`,
  `<path fill="#06182A" d="M250 520C290 476 340 470 400 470C466 470 512 478 552 520C600 560 200 560 250 520Z"/>`,
  `<g color="#06182A">${place(figures.yogi, 400, 480, 1.15)}</g>`,
);

const devotee = scene(
  ["#3A1208", "#B4460F", "#F7A24A"],
  "#FFE9B0",
  400,
  300,
  lampColors,
  place(glassLotus("lotus", "#FFD98A", "#F97316", "#FFF0C8"), 400, 505, 0.42),
  slope("#6A230B", 506, 12, 2),
  place(lamp, 400, 500, 0.9),
  linear(
    "lit",
    "#B04A12 0%, #5A1E09 50%, #2A0D05 100%",
    'gradientUnits="userSpaceOnUse" x1="0" y1="-122" x2="0" y2="0"',
  ),
  `<g color="url(#lit)" fill="url(#lit)">${place(figures.listener, 100, 602, 1.2)}${place(figures.veiled, 246, 606, 1.4)}${place(figures.listener, 562, 606, 1.4)}${place(figures.veiled, 706, 602, 1.2)}</g>`,
);

export const rolePictures: Picture[] = [
  { file: "roles/user.png", width: 720, drawing: seeker },
  { file: "roles/in_goodness.png", width: 720, drawing: goodness },
  { file: "roles/yogi.png", width: 720, drawing: yogi },
  { file: "roles/devotee.png", width: 720, drawing: devotee },
];
