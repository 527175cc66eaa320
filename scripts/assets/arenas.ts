/*
 * Draws the backgrounds of the quiz game as SVG text, 800 by 360. Each scene is a list of layers
 * for picture, from the sky to the foreground, as later layers cover earlier ones. The helpers for
 * sky, light and water return a gradient together with the shape that it fills. Their gradient ids
 * are fixed, so each of the three fits only once into a scene.
 */
import type { Picture } from "./render";
import { boat, glitter, hills, lamp, lampColors, lilyPad, stars, temple } from "./scenery";
import { linear, mirrored, picture, place, radial, ring } from "./svg";

const width = 800;
const height = 360;
const middle = width / 2;

const sky = (colors: string) =>
  `${linear("sky", colors)}<rect width="${width}" height="${height}" fill="url(#sky)"/>`;

/**
 * A disc in a glow of three times its radius. The colour must have six hex digits, because two
 * digits for the opacity are appended: #FFF1CC becomes #FFF1CCB3 in the centre, about 70 % opaque,
 * and #FFF1CC00 at the rim.
 */
const light = (x: number, y: number, size: number, color: string) =>
  [
    radial("glow", `${color}B3 0%, ${color}40 45%, ${color}00 100%`),
    `<circle cx="${x}" cy="${y}" r="${size * 3}" fill="url(#glow)"/>`,
    `<circle cx="${x}" cy="${y}" r="${size}" fill="${color}"/>`,
  ].join("");

const land = (color: string, top: number, rise: number, seed: number) =>
  `<path fill="${color}" d="${hills(width, height, { top, rise, seed })}"/>`;

/**
 * Fills the picture from top down to its lower edge: with a top of 250, the rectangle is 110 high.
 */
const water = (top: number, colors: string) =>
  `${linear("water", colors)}<rect y="${top}" width="${width}" height="${height - top}" fill="url(#water)"/>`;

/**
 * Temples of one colour, each moved to x and y and scaled by size. A second call gives nearer
 * temples a colour of their own, and must come later to cover the distant ones.
 */
const towers = (color: string, ...spots: [x: number, y: number, size: number][]) =>
  `<g fill="${color}">${spots.map(([x, y, size]) => place(temple, x, y, size)).join("")}</g>`;

/** The moon over the Yamuna. */
const vrindavan = picture(
  width,
  height,
  sky("#101C46 0%, #2F4A86 55%, #7C86B8 100%"),
  `<g fill="#FFF3D6">${stars(60, width, 190, 11)}</g>`,
  light(570, 96, 34, "#FFF1CC"),
  land("#2C4478", 214, 34, 4),
  towers("#1B2F5C", [206, 246, 0.5], [330, 246, 0.3]),
  land("#14264A", 244, 10, 7),
  water(250, "#4C66A0 0%, #16264E 100%"),
  `<g fill="#FFF1CC">${glitter(570, 256, 350, 150, 3)}</g>`,
  `<g fill="#0C1836">${place(boat, 400, 296, 0.5)}</g>`,
  `<g fill="#2F7A66" stroke="#BFE8C8">`,
  ...[
    [60, 338, 0.5],
    [168, 350, 0.36],
    [716, 346, 0.46],
  ].map(
    ([x = 0, y = 0, size = 1]) =>
      `<g transform="translate(${x} ${y}) scale(${size} ${size * 0.3})">${lilyPad}</g>`,
  ),
  "</g>",
);

/** The city in the sea. */
const dwarka = picture(
  width,
  height,
  sky("#1D4E68 0%, #4FA09A 50%, #F6D69A 100%"),
  light(232, 196, 30, "#FFF2C4"),
  water(228, "#5FB0A4 0%, #0E3F56 100%"),
  `<g fill="#FFF2C4">${glitter(232, 234, 350, 170, 9)}</g>`,
  `<path fill="#123C4C" d="M330 250C370 222 430 216 560 216C700 216 752 224 790 250Z"/>`,
  towers("#1A5060", [440, 222, 0.34], [690, 222, 0.4]),
  towers("#123C4C", [562, 222, 0.58]),
  `<g fill="#0A2B3A">${place(boat, 130, 306, 0.62)}</g>`,
);

/** A city of lamps, awaiting its king. */
const ayodhya = picture(
  width,
  height,
  sky("#2A1440 0%, #8A3A5A 50%, #F2A05E 100%"),
  `<g fill="#FFE9C4">${stars(30, width, 110, 5)}</g>`,
  light(middle, 214, 44, "#FFD98E"),
  towers("#7A3456", [96, 262, 0.42], [250, 262, 0.5], [560, 262, 0.5], [716, 262, 0.42]),
  towers("#4A1C40", [middle, 262, 0.72]),
  `<rect y="256" width="${width}" height="104" fill="#2C102C"/>`,
  `<path fill="#5A2444" d="M0 256H800V264H0ZM0 286H800V290H0Z"/>`,
  lampColors,
  ...Array.from({ length: 9 }, (_, at) => place(lamp, 40 + at * 90, 336 - (at % 2) * 12, 0.34)),
);

/**
 * A pole 150 high on the origin, with its flag to the right. Only the left host is placed by hand.
 * The right one is its mirror image around x 400, so the banner at 30 also appears at 770, with
 * its flag turned to the left.
 */
const banner = `<path d="M-2 0V-150H2V0Z"/><path d="M2 -148C30 -160 48 -136 84 -146L70 -126L82 -108C48 -100 30 -122 2 -110Z"/>`;

/** The field before the battle: two hosts, and the wheel of a chariot between them. */
const kurukshetra = picture(
  width,
  height,
  sky("#3A0F1E 0%, #A8321E 50%, #F7A93C 100%"),
  light(middle, 204, 92, "#FFE2A0"),
  land("#8A2A1C", 262, 16, 2),
  `<g fill="#5E1A18">`,
  mirrored(
    [
      [30, 280, 0.9],
      [104, 274, 0.7],
      [166, 278, 0.82],
      [236, 270, 0.56],
    ]
      .map(([x = 0, y = 0, size = 1]) => place(banner, x, y, size))
      .join(""),
    middle,
  ),
  "</g>",
  `<g transform="translate(${middle} 232)" fill="none" stroke="#3A0F14">`,
  `<circle r="74" stroke-width="12"/><circle r="58" stroke-width="3"/><circle r="14" fill="#3A0F14"/>`,
  `<g stroke-width="6">${ring(12, `<path d="M0 -12V-70"/>`)}</g></g>`,
  land("#3A0F14", 300, 12, 6),
);

/** Backgrounds of the quiz game. */
export const arenas: Picture[] = Object.entries({ vrindavan, dwarka, ayodhya, kurukshetra }).map(
  ([name, drawing]) => ({ file: `arenas/${name}.jpg`, width, drawing }),
);
