/*
 * Composes five portrait pictures as SVG text while the module loads, and exports them with their
 * file names. Each picture starts with its gradients, which later shapes reference by id; an id
 * such as "air" or "glow" recurs with other colours in another picture, so ids hold only within
 * one picture. After that the order of the strings is the order of painting: sky first, then
 * distant shapes, then near ones that cover them. The helpers take positions in the same units as
 * the view box and return strings that are simply joined.
 */
import { glassLotus, mandala, openLotus } from "./ornament";
import type { Picture } from "./render";
import {
  boat,
  glitter,
  hills,
  lamp,
  lampColors,
  lilyPad,
  type Ridge,
  ridgeAt,
  stars,
  temple,
} from "./scenery";
import { linear, picture, place, radial } from "./svg";

const width = 1080;
/**
 * Several shapes repeat these measures as plain numbers. The water rectangles, for example, end at
 * 1334 + 826 = 2160 and 1286 + 874 = 2160, so a new size must be carried over to them.
 */
const height = 2160;
/**
 * Covers the whole picture, so it has to come before everything that should remain visible.
 */
const fill = (paint: string) => `<rect width="${width}" height="${height}" fill="${paint}"/>`;

/** The app icon's lotus, lit from within. */
const selvara = picture(
  width,
  height,
  linear("air", "#2B1710 0%, #4A2311 30%, #8A4217 62%, #9E4A19 82%, #3A1A0D 100%"),
  radial("glow", "#FFB85094 0%, #FF993357 35%, #FF993300 100%"),
  radial("fade", "#FFFFFF00 30%, #FFFFFF 50%, #FFFFFFE6 80%, #FFFFFF40 100%"),
  linear("sink", "#00000000 58%, #000000 74%"),
  fill("url(#air)"),
  `<ellipse cx="540" cy="1640" rx="900" ry="760" fill="url(#glow)"/>`,
  `<mask id="halo"><circle cx="540" cy="1420" r="860" fill="url(#fade)"/><rect width="1080" height="2160" fill="url(#sink)"/></mask>`,
  `<g mask="url(#halo)" opacity="0.34">${place(mandala(860, "#FFD98F"), 540, 1420)}</g>`,
  place(glassLotus("lotus", "#FFC566", "#E87E26", "#FFE0A0"), 540, 2100),
);

/**
 * Has no colour of its own but takes the fill of the group around it, because the river shows it
 * twice: upright, and flipped as a reflection. The flip maps y to 2672 - y, which leaves 1336, the
 * foot of the largest temple, in place. Its top, about 222 higher at 1114, lands at 1558. If the
 * temples move up or down, 2672 must change by twice as much. The reflection is painted after the
 * water, which would otherwise hide it.
 */
const town = place(temple, 150, 1336, 0.74) + place(temple, 352, 1337, 0.4) + place(temple, 968, 1337, 0.6);

/** Sunrise behind the temples of a river town. */
const river = picture(
  width,
  height,
  linear("air", "#2A2140 0%, #57345A 24%, #A4565A 44%, #DE8A55 58%, #EBA765 62%"),
  linear("water", "#C9794F 0%, #8E4D52 20%, #46304F 60%, #1F1A33 100%"),
  radial("sun", "#FFF0C4 0%, #FFDE94 70%, #FFC870 100%"),
  radial("glow", "#FFD98ABF 0%, #FFB65E4C 40%, #FFB65E00 100%"),
  fill("url(#air)"),
  `<circle cx="540" cy="1250" r="720" fill="url(#glow)"/>`,
  `<g opacity="0.3">${place(mandala(560, "#FFE9BC"), 540, 1250)}</g>`,
  `<circle cx="540" cy="1262" r="86" fill="url(#sun)"/>`,
  `<path fill="#B9656A" opacity="0.75" d="${hills(width, 1340, { top: 1285, rise: 34, seed: 2 })}"/>`,
  `<path fill="#8E4A5C" d="${hills(width, 1340, { top: 1316, rise: 22, seed: 5 })}"/>`,
  `<g fill="#5A3050">${town}</g>`,
  `<rect y="1334" width="1080" height="826" fill="url(#water)"/>`,
  `<g fill="#4A2A48" opacity="0.35" transform="translate(0 2672) scale(1 -1)">${town}</g>`,
  `<g fill="#FFDFA0">${glitter(540, 1340, 2000, 330, 11)}</g>`,
  `<g fill="#33203F">${place(boat, 790, 1500, 0.62)}</g>`,
  place(glassLotus("near", "#F2A7A0", "#8C4A78", "#FFD9B0"), 120, 2190, 0.46, 8),
  place(glassLotus("far", "#F2A7A0", "#8C4A78", "#FFD9B0"), 930, 2200, 0.34, -6),
);

/** A still pond, seen from above. */
const pond = picture(
  width,
  height,
  linear("water", "#0E2B31 0%, #1F5A5C 45%, #1B4C50 70%, #0B2227 100%"),
  radial("glow", "#7FC7A866 0%, #7FC7A800 100%"),
  linear("pad", "#5DA07C9E 0%, #1E5B4EB2 100%"),
  fill("url(#water)"),
  `<ellipse cx="560" cy="980" rx="760" ry="820" fill="url(#glow)"/>`,
  ...[90, 170, 270, 390, 530].map(
    (r, at) =>
      `<ellipse cx="560" cy="1010" rx="${r}" ry="${r * 0.9}" fill="none" stroke="#CFEBD3" stroke-width="2" opacity="${0.22 - at * 0.035}"/>`,
  ),
  `<g fill="url(#pad)" stroke="#C9DFA0" stroke-opacity="0.6" stroke-width="1.4">`,
  place(lilyPad, 170, 1890, 2.5, 60),
  place(lilyPad, 930, 2030, 2.2, -70),
  place(lilyPad, 560, 2120, 1.5, 200),
  place(lilyPad, 640, 1800, 0.95, 20),
  place(lilyPad, 960, 1640, 0.8, -120),
  place(lilyPad, 60, 1560, 0.9, 140),
  place(lilyPad, 1000, 130, 1.7, 120),
  place(lilyPad, 760, 60, 0.9, 200),
  place(lilyPad, 40, 330, 0.8, -100),
  "</g>",
  place(openLotus("first", "#F3C3A6", "#B85C7C", "#FFE9D2"), 280, 1860, 1, 8),
  place(openLotus("second", "#F3C3A6", "#B85C7C", "#FFE9D2"), 870, 1990, 0.72, 20),
  place(openLotus("third", "#F3C3A6", "#B85C7C", "#FFE9D2"), 1010, 190, 0.6, 5),
);

/**
 * Ordered from far to near, because each range is filled down to the bottom edge and covers the
 * ones before it. A temple is given as its position from 0 to 1 across the picture and its scale;
 * without one, both default to 0 and the temple shrinks to nothing. It is set 26 * scale below the
 * ridge line and painted before its own hill, which hides its foot. The temple at 0.72 stands at x
 * = 777.6, so the glow and the mandala centred on 778 must move with it.
 */
const slopes: { ridge: Ridge; color: string; mist: string; temple?: [at: number, scale: number] }[] = [
  { ridge: { top: 1230, rise: 60, seed: 1 }, color: "#8E8455", mist: "#B39A5C" },
  { ridge: { top: 1330, rise: 80, seed: 3.4 }, color: "#5F7350", mist: "#8C8C58", temple: [0.72, 0.5] },
  { ridge: { top: 1460, rise: 90, seed: 6.1 }, color: "#3C5C48", mist: "#637853", temple: [0.27, 0.78] },
  { ridge: { top: 1660, rise: 90, seed: 8.2 }, color: "#21433A", mist: "#3C5D49" },
  { ridge: { top: 1870, rise: 100, seed: 4.3 }, color: "#0E2524", mist: "#193A34" },
];

/** Pilgrims with lamps, walking up to the nearer temple. */
function procession(): string {
  // Dividing by 33, one less than the number of lights, makes the position run from exactly 0 at
  // the temple to exactly 1 at the near end.
  const lights = Array.from({ length: 34 }, (_, step) => {
    const at = step / 33;
    // The path swings more widely as it comes closer: the amplitude grows from 40 to 250. The
    // first light is at x = 312, near the temple at 0.27 * 1080 = 292, and the last at about 401.
    const x = 300 + Math.sin(at * 6.4 + 0.3) * (40 + 210 * at);
    // The exponent spreads the lights out towards the viewer. The first two are about 5 apart in
    // height, the last two about 15, while the radius grows from 1.8 to 5.
    return `<circle cx="${x}" cy="${1432 + at ** 1.25 * 400}" r="${1.8 + at * 3.2}"/>`;
  });
  return `<g fill="#FFD27A">${lights.join("")}</g>`;
}

/** Temples on wooded hills at dusk. */
const dusk = picture(
  width,
  height,
  linear("air", "#132B2B 0%, #35594F 30%, #8F8A5C 50%, #C99A54 60%"),
  radial("glow", "#FFDF9A8C 0%, #FFDF9A2E 50%, #FFDF9A00 100%"),
  fill("url(#air)"),
  `<circle cx="778" cy="1170" r="700" fill="url(#glow)"/>`,
  `<g opacity="0.26">${place(mandala(470, "#FFEFC4"), 778, 1170)}</g>`,
  ...slopes.map(({ ridge, color, mist, temple: [at, scale] = [0, 0] }, index) =>
    [
      linear(`slope${index}`, `${color} 0%, ${mist} 100%`),
      `<g fill="${color}">${place(temple, at * width, ridgeAt(ridge, at) + 26 * scale, scale)}</g>`,
      `<path fill="url(#slope${index})" d="${hills(width, height, ridge)}"/>`,
    ].join(""),
  ),
  procession(),
);

/**
 * Draws a lamp with its reflection, both scaled by size. The picture must also contain
 * `lampColors`, and calls should run from far to near, so that nearer lamps cover farther ones.
 */
function afloat(x: number, y: number, size: number): string {
  // The x position doubles as the seed, which gives lamps at different positions different but
  // reproducible gleams. It must not be 0, because that seed yields nothing but zeros. For y =
  // 1730 and size 0.7, the gleams reach from 1734.2 to 1835.
  const gleam = glitter(x, y + 6 * size, y + 150 * size, 90 * size, x);
  return `<g fill="#FFB650" opacity="0.7">${gleam}</g>${place(lamp, x, y, size)}`;
}

/** Lamps floating on water under the stars. */
const lamps = picture(
  width,
  height,
  linear("air", "#070D22 0%, #142046 35%, #33386B 55%, #4A4272 60%"),
  linear("water", "#2E3161 0%, #161D42 30%, #060A1B 100%"),
  lampColors,
  fill("url(#air)"),
  `<g fill="#FFF3D6">${stars(130, width, 1150, 5)}</g>`,
  `<g opacity="0.2">${place(mandala(300, "#FFE9BC"), 780, 290)}</g>`,
  `<path fill="#FFEBC2" transform="translate(780 290)" d="M22 -62A66 66 0 1 0 62 22A54 54 0 1 1 22 -62Z"/>`,
  `<path fill="#1C2350" d="${hills(width, 1300, { top: 1262, rise: 40, seed: 3 })}"/>`,
  `<g fill="#141A3E">${place(temple, 880, 1290, 0.62)}${place(temple, 660, 1290, 0.34)}</g>`,
  `<rect y="1286" width="1080" height="874" fill="url(#water)"/>`,
  afloat(420, 1330, 0.1),
  afloat(300, 1350, 0.13),
  afloat(610, 1375, 0.16),
  afloat(180, 1410, 0.2),
  afloat(770, 1440, 0.24),
  afloat(470, 1490, 0.3),
  afloat(930, 1560, 0.4),
  afloat(200, 1620, 0.5),
  afloat(640, 1730, 0.7),
  afloat(250, 1930, 1.05),
  afloat(880, 2030, 1.3),
);

/**
 * The drawings are finished strings by now, so this list must stay below all the constants it
 * refers to.
 */
export const wallpapers: Picture[] = [
  { file: "selvara_bg.jpg", width, drawing: selvara },
  { file: "fon_1.jpg", width, drawing: river },
  { file: "fon_2.jpg", width, drawing: pond },
  { file: "fon_3.jpg", width, drawing: dusk },
  { file: "fon_4.jpg", width, drawing: lamps },
];
