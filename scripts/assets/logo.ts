/*
 * Builds the mark from five path strings and shows it in several forms: with gradients, in one
 * flat colour, on a medallion and as layers of an Android icon. The paths go through mark, which
 * returns bare SVG markup; variants colour it, inside shrinks it, and picture wraps the result for
 * the exported list. Pieces combined in one picture must not reuse a gradient id.
 */
import { petal } from "./ornament";
import { palette } from "./palette";
import type { Picture } from "./render";
import { linear, mirrored, picture, place, radial, ring } from "./svg";

const size = 512;
const middle = size / 2;

const tilak =
  "M256 376C206 376 172 338 168 274C164 206 172 124 156 42C198 92 207 170 207 262C207 308 228 333 256 333" +
  "C284 333 305 308 305 262C305 170 314 92 356 42C340 124 348 206 344 274C340 338 306 376 256 376Z";
/**
 * Leaves 15 to the tilak's inner edge at either side, 10 after both strokes, which keeps the two
 * apart when they share one colour.
 */
const flame =
  "M256 120C253 166 222 196 222 240C222 263 236 278 256 278C276 278 290 263 290 240C290 196 259 166 256 120Z";
const leaf = "M256 398C219 423 222 460 256 498C290 460 293 423 256 398Z";
/**
 * Left side only; mark mirrors it about x = 256, so the point at 98 also appears at 414.
 */
const innerPetal =
  "M98 222C126 236 144 256 152 280C156 346 190 388 230 394C208 414 203 436 210 460C140 424 98 348 98 222Z";
const outerPetal = "M28 300C56 301 76 308 89 320C106 394 152 448 218 476L224 490C124 492 46 424 28 300Z";

type Colors = { tilak: string; heart: string; innerPetal: string; outerPetal: string };

/** The mark, 512 by 512: a tilak that holds a flame, on a lotus with a tulasi leaf. */
export function mark(colors: Colors): string {
  // The stroke repeats the fill colour, so it rounds the corners and grows the shape by 2.5 all
  // around.
  const shape = (color: string, ...paths: string[]) =>
    `<path fill="${color}" stroke="${color}" stroke-width="5" stroke-linejoin="round" d="${paths.join("")}"/>`;
  return [
    mirrored(shape(colors.outerPetal, outerPetal), middle),
    mirrored(shape(colors.innerPetal, innerPetal), middle),
    shape(colors.tilak, tilak),
    shape(colors.heart, flame),
    shape(colors.heart, leaf),
  ].join("");
}

export const plainMark = (color: string) =>
  mark({ tilak: color, heart: color, innerPetal: color, outerPetal: color });

export const colorMark = [
  linear("tilak", `${palette.gold} 0%, #FF8A1F 100%`),
  linear("heart", `#F26A21 0%, ${palette.vermilion} 100%`),
  mark({ tilak: "url(#tilak)", heart: "url(#heart)", innerPetal: palette.saffron, outerPetal: palette.gold }),
].join("");

/** Tone-on-tone lotus that fills the given share of the picture. Plain in the middle, behind the logo. */
const ground = (part: number) => {
  // Petals start 96 from the centre, which leaves the middle plain. At full size the long ones end
  // at 96 + 270 = 366, and the 15 degree turn points four of them at the corners, 362 away.
  const petals = (length: number, width: number, firstTurn: number) =>
    ring(12, `<path transform="translate(0 -96)" d="${petal(length, width)}"/>`, firstTurn);
  // With part 1 the gradient's radius is 0.72 of the side, just past the corners at 0.707.
  return [
    radial("ground", "#FB9024 0%, #F3761B 50%, #D24814 100%", `cx="0.5" cy="0.5" r="${0.72 * part}"`),
    `<rect width="${size}" height="${size}" fill="url(#ground)"/><g fill="#FFD58A" fill-opacity="0.11">`,
    place(petals(270, 170, 15) + petals(165, 116, 0), middle, middle, part),
    "</g>",
  ].join("");
};

const light = [linear("light", "#FFFFFF 0%, #FFF0D2 100%"), plainMark("url(#light)")].join("");
/**
 * Shrinks about the centre: for 0.66 the offset is 256 * 0.34 = 87 and the drawing is 338 wide,
 * which leaves 87 on the far side too.
 */
const inside = (part: number, drawing: string) =>
  place(drawing, middle * (1 - part), middle * (1 - part), part);

/** Android crops adaptive icons to the central two thirds. */
const visible = 2 / 3;

const medallion = [
  radial("plate", "#FFFFFF 0%, #FDF1DA 100%"),
  `<circle cx="${middle}" cy="${middle}" r="254" fill="url(#plate)"/>`,
  place(`<circle r="246" fill="none" stroke="${palette.gold}" stroke-width="5"/>`, middle, middle),
  place(ring(48, `<circle cy="-228" r="3.4" fill="${palette.saffron}"/>`), middle, middle),
  inside(0.72, colorMark),
].join("");

/** Simplified for 16 pixels, where the lotus would be a blur. */
const seal = [
  `<circle cx="${middle}" cy="${middle}" r="${middle}" fill="${palette.ember}"/>`,
  place(`<path fill="#FFFFFF" d="${tilak}${flame}"/>`, -26, 10, 1.1),
].join("");

/**
 * The foreground's share, 0.8 * visible, is about 0.53, so the mark's square takes four fifths of
 * what Android leaves. The background passes visible to ground to match.
 */
export const logoPictures: Picture[] = [
  { file: "logo_tilak.png", width: 660, drawing: picture(size, size, colorMark) },
  { file: "logo_selvara.png", width: 512, drawing: picture(size, size, medallion) },
  {
    file: "icon.png",
    width: 1024,
    allColors: true,
    drawing: picture(size, size, ground(1), inside(0.66, light)),
  },
  { file: "icon_foreground.png", width: 432, drawing: picture(size, size, inside(0.8 * visible, light)) },
  { file: "icon_background.png", width: 432, allColors: true, drawing: picture(size, size, ground(visible)) },
  {
    file: "icon_monochrome.png",
    width: 432,
    drawing: picture(size, size, inside(0.8 * visible, plainMark("#FFFFFF"))),
  },
  {
    file: "icon_notification.png",
    width: 96,
    drawing: picture(size, size, inside(0.92, plainMark("#FFFFFF"))),
  },
  { file: "favicon.png", width: 96, drawing: picture(size, size, seal) },
  { file: "empty.png", width: 3, drawing: picture(1, 1) },
];
