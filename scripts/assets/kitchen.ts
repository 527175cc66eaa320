/*
 * Composes one wide kitchen scene as an SVG string when the module loads and exports it as a JPEG
 * picture. Small markup constants and the helper function draw people and objects around their own
 * origins, and the final list sets them in their spots with place. Later strings paint over
 * earlier ones, so the order of that list is the depth of the scene: wall, window, herbs, people,
 * table, food. Gradients are found by id across the whole drawing.
 */
import type { Picture } from "./render";
import { linear, picture, place, radial } from "./svg";

/**
 * Several shapes below spell out 1200 and 480 themselves, so a new size here would not stretch the
 * scene.
 */
const width = 1200;
const height = 480;

/**
 * The values clothes, apron and skin are colours for fill and stroke attributes, while back and
 * hair are ready SVG markup drawn around the head's centre.
 */
interface Helper {
  clothes: string;
  apron: string;
  skin: string;
  /** Drawn behind the head, whose centre is the origin. */
  back?: string;
  /**
   * Painted over the head but under the face, so it may reach past the head's radius of 40 without
   * hiding eyes or mouth.
   */
  hair: string;
}

/** A person behind the table, from the waist up. The origin is the table's edge. */
const helper = ({ clothes, apron, skin, back = "", hair }: Helper) =>
  [
    place(back, 0, -178),
    `<path fill="${clothes}" d="M-78 10C-84 -70 -62 -118 -22 -126H22C62 -118 84 -70 78 10Z"/>`,
    `<path fill="${skin}" d="M-15 -158H15V-120C8 -108 -8 -108 -15 -120Z"/>`,
    `<path fill="${apron}" d="M-40 10V-74C-40 -80 -36 -84 -30 -84H30C36 -84 40 -80 40 -74V10Z"/>`,
    `<path fill="none" stroke="${apron}" stroke-width="7" d="M-32 -82L-18 -122M32 -82L18 -122"/>`,
    `<g transform="translate(0 12)">`,
    `<circle cy="-190" r="40" fill="${skin}"/>`,
    place(hair, 0, -190),
    `<path fill="none" stroke="#4A2418" stroke-width="4" stroke-linecap="round" d="M-20 -190C-17 -195 -11 -195 -8 -190M8 -190C11 -195 17 -195 20 -190M-11 -173C-5 -166 5 -166 11 -173"/>`,
    `<g fill="#E2604A" opacity="0.35"><circle cx="-25" cy="-178" r="7"/><circle cx="25" cy="-178" r="7"/></g>`,
    "</g>",
    `<g fill="none" stroke="${clothes}" stroke-width="30" stroke-linecap="round"><path d="M-62 -76C-84 -40 -74 -14 -48 -6M62 -76C84 -40 74 -14 48 -6"/></g>`,
    `<g fill="none" stroke="#5A1E10" stroke-opacity="0.14" stroke-width="3"><path d="M-46 -70C-62 -44 -58 -28 -40 -20M46 -70C62 -44 58 -28 40 -20"/></g>`,
    `<g fill="${skin}"><circle cx="-36" cy="-4" r="14"/><circle cx="36" cy="-4" r="14"/></g>`,
  ].join("");

const bun = `<circle cy="-50" r="19" fill="#5A2C1C"/><path fill="#5A2C1C" d="M-43 4C-50 -58 50 -58 43 4C36 -18 18 -30 0 -30C-18 -30 -36 -18 -43 4Z"/>`;
/**
 * The second path is a beard. It reaches the middle of the mouth, which stays visible because
 * helper draws the face later.
 */
const grey = `<path fill="#D9CFC6" d="M-42 0C-52 -56 52 -56 42 0C40 -16 26 -26 0 -26C-26 -26 -40 -16 -42 0Z"/><path fill="#D9CFC6" d="M-30 22C-26 54 26 54 30 22C20 32 12 20 0 20C-12 20 -20 32 -30 22Z"/>`;
/**
 * The dots are arcs that end 0.1 beside their start, because SVG skips an arc whose two ends
 * coincide.
 */
const scarf = `<path fill="#E8A33A" d="M-44 6C-54 -60 54 -60 44 6C40 -14 24 -26 0 -26C-24 -26 -40 -14 -44 6Z"/><path fill="#FFF1D0" opacity="0.7" d="M-30 -30a4 4 0 1 0 .1 0M0 -42a4 4 0 1 0 .1 0M28 -31a4 4 0 1 0 .1 0"/>`;
const longHair = `<path fill="#7A3A1E" d="M-46 -4C-50 -58 50 -58 46 -4C54 40 50 66 40 78H-40C-50 66 -54 40 -46 -4Z"/>`;
/**
 * Same brown as longHair: one goes behind the head and one in front of it, so both colours must
 * change together.
 */
const fringe = `<path fill="#7A3A1E" d="M-42 0C-46 -54 46 -54 42 0C36 -20 20 -28 4 -28C-10 -14 -30 -14 -42 0Z"/>`;

/** Objects on the table, standing on the origin. */
const carrot = `<path fill="#F08A2C" d="M-44 -8C-20 -22 24 -18 50 -6C24 2 -20 4 -44 -8Z"/><path fill="#5E9A48" d="M-42 -9C-62 -26 -74 -20 -80 -12C-68 -12 -74 -2 -66 4C-58 2 -50 -2 -42 -9Z"/>`;
const pumpkin = `<ellipse cx="-30" cy="-38" rx="34" ry="38" fill="#E07A1F"/><ellipse cx="30" cy="-38" rx="34" ry="38" fill="#E07A1F"/><ellipse cy="-39" rx="32" ry="41" fill="#F39A3B"/><path fill="#5E7A38" d="M-6 -78C-8 -92 2 -98 10 -96L8 -78Z"/>`;
const beet = `<circle cy="-22" r="23" fill="#A3264A"/><path fill="#5E9A48" d="M-4 -42C-24 -66 -14 -80 -4 -84C-4 -70 2 -62 2 -44ZM2 -42C6 -62 18 -74 28 -74C24 -62 16 -50 6 -42Z"/><path fill="#C24A6C" d="M-14 -28C-12 -36 -6 -40 0 -40C-4 -34 -8 -30 -14 -28Z"/>`;
const board = `<path fill="#C98A4E" d="M-86 -8H86L78 8H-78Z"/><path fill="#DDA468" d="M-86 -14H86V-6H-86Z"/>`;
/**
 * Odd indexes sit 8 higher and are lighter. With centres 16 apart and a radius of 15, neighbours
 * overlap into one heap.
 */
const greens = [-32, -16, 0, 16, 32]
  .map(
    (x, at) =>
      `<circle cx="${x}" cy="${at % 2 ? -28 : -20}" r="15" fill="${at % 2 ? "#83B862" : "#5E9A48"}"/>`,
  )
  .join("");
const steam = (x: number) =>
  `<path d="M${x} -146C${x - 20} -172 ${x + 18} -190 ${x} -222C${x - 14} -246 ${x + 8} -258 ${x + 2} -276"/>`;
/**
 * Steam starts at -146, just above the rim's top at -118 - 17 = -135. The body needs the copper
 * gradient that drawing defines.
 */
const pot = [
  `<g fill="none" stroke="#FFFFFF" stroke-width="11" stroke-linecap="round" opacity="0.6">${[-40, 0, 40].map(steam).join("")}</g>`,
  `<path fill="url(#copper)" d="M-92 -118H92V-26C92 -8 80 0 64 0H-64C-80 0 -92 -8 -92 -26Z"/>`,
  `<ellipse cy="-118" rx="92" ry="17" fill="#7A2E16"/><ellipse cy="-116" rx="80" ry="12" fill="#F2B24A"/>`,
  `<path fill="none" stroke="#8E3A1C" stroke-width="10" d="M-92 -88C-120 -88 -120 -58 -92 -58M92 -88C120 -88 120 -58 92 -58"/>`,
  `<path fill="#FFE2B8" opacity="0.4" d="M-74 -92H-58V-22C-68 -22 -74 -28 -74 -38Z"/>`,
].join("");
/**
 * Hangs down from the origin, so it is placed at the rail's height: from y 28 a full-size sheaf
 * ends at 28 + 104 = 132.
 */
const sheaf = `<path fill="none" stroke="#B9652C" stroke-width="3" d="M0 0V34"/><path fill="#8DB368" d="M0 30C-26 44 -24 84 0 104C24 84 26 44 0 30Z"/><path fill="#6F9A4E" d="M0 30C-8 56 -6 82 0 104C6 82 8 56 0 30Z"/>`;

/**
 * The people reach 10 below their origin, to 372 + 10 = 382. The table is painted after them and
 * starts at 366, which hides that lower edge. The sun's glow extends below the window, to y 340,
 * and fades to zero alpha so that no rim shows on the wall.
 */
const drawing = picture(
  width,
  height,
  linear("wall", "#FFE9C9 0%, #FFD3A0 100%"),
  radial("sun", "#FFF9E4 0%, #FFE7AE 45%, #FFD3A000 100%"),
  linear("copper", "#F0A060 0%, #C2602C 60%, #9C4220 100%"),
  linear("table", "#B4673A 0%, #8A4626 100%"),
  `<rect width="1200" height="480" fill="url(#wall)"/>`,
  // Evening sun in the window.
  `<rect x="392" y="-20" width="416" height="290" rx="14" fill="#FFFAEE"/><rect x="408" y="-4" width="384" height="258" rx="6" fill="#FFCF8C"/>`,
  `<circle cx="600" cy="150" r="190" fill="url(#sun)"/><circle cx="600" cy="150" r="52" fill="#FFF4CC"/>`,
  `<path fill="#E59A5C" d="M408 206C470 166 540 190 600 200C670 210 730 166 792 190V254H408Z"/><path fill="#C9743F" d="M408 232C480 210 560 230 640 224C700 220 750 214 792 226V254H408Z"/>`,
  `<path fill="none" stroke="#FFFAEE" stroke-width="12" d="M600 -4V254"/>`,
  `<path fill="none" stroke="#B9652C" stroke-width="6" d="M0 28H392M808 28H1200"/>`,
  ...[70, 190, 306, 894, 1010, 1130].map((x, at) => place(sheaf, x, 28, at % 2 ? 0.8 : 1)),
  place(helper({ clothes: "#4E8C86", apron: "#FFF3DE", skin: "#E9B08A", hair: bun }), 170, 372),
  place(helper({ clothes: "#F2E6D4", apron: "#C2410C", skin: "#C98A60", hair: grey }), 410, 372),
  place(
    helper({ clothes: "#D9822B", apron: "#FFF3DE", skin: "#F2C6A0", back: longHair, hair: fringe }),
    790,
    372,
  ),
  place(helper({ clothes: "#6A4C8C", apron: "#FFE3B8", skin: "#8E5A3C", hair: scarf }), 1030, 372),
  `<rect y="366" width="1200" height="114" fill="url(#table)"/><rect y="366" width="1200" height="12" fill="#D08A56"/>`,
  place(pot, 600, 408),
  place(board, 170, 412) + place(carrot, 160, 402) + place(carrot, 196, 396, 0.8, -8),
  place(pumpkin, 312, 430, 0.9),
  place(beet, 420, 420) + place(beet, 468, 430, 0.85),
  place(board, 790, 412) + place(greens, 790, 406),
  place(pumpkin, 912, 436, 0.7),
  place(board, 1030, 412) + place(beet, 1004, 404, 0.8) + place(carrot, 1058, 404, 0.8),
);

/** Picture for the volunteering area: people cooking together. */
export const kitchen: Picture = { file: "connect_kitchen.jpg", width: 960, drawing };
