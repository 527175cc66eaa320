/*
 * Draws round avatars in a square of 512 units and exports them 384 wide. The face is drawn around
 * a point between the eyes, so monk and sun can place it at their own size, and the sun itself
 * serves two avatars. The disc function supplies the backdrop and the round clip, and its content
 * paints on top from back to front. Gradient ids must differ within one avatar.
 */
import { peacockFeather, petal } from "./ornament";
import { palette } from "./palette";
import type { Picture } from "./render";
import { stars } from "./scenery";
import { linear, mirrored, picture, place, radial, ring } from "./svg";

const size = 512;
const middle = size / 2;

/**
 * Only the right eye is spelled out; mirroring at x = 0 supplies the left. The control points lie
 * above the ends, so the lids arch upwards.
 */
const smilingEyes = (color: string) =>
  `<g fill="none" stroke="${color}" stroke-width="11" stroke-linecap="round">${mirrored(`<path d="M34 4C42 -14 66 -14 74 4"/>`, 0)}</g>`;

/** The logo's tilak, on a forehead. */
const tilak = (color: string) =>
  `<path fill="${color}" d="M0 -18C-15 -18 -20 -30 -20 -44C-20 -62 -18 -84 -24 -104C-8 -90 -8 -62 -8 -44C-8 -36 -5 -31 0 -31` +
  `C5 -31 8 -36 8 -44C8 -62 8 -90 24 -104C18 -84 20 -62 20 -44C20 -30 15 -18 0 -18ZM0 -14C-12 -6 -10 8 0 20C10 8 12 -6 0 -14Z"/>`;

/**
 * The line colour reaches eyes and mouth only; cheeks and tilak are fixed.
 */
const face = (line: string) =>
  [
    smilingEyes(line),
    `<path fill="none" stroke="${line}" stroke-width="11" stroke-linecap="round" d="M-38 50C-22 76 22 76 38 50"/>`,
    mirrored(`<circle cx="80" cy="38" r="17" fill="#F0663F" opacity="0.32"/>`, 0),
    tilak("#FFFBEF"),
  ].join("");

/**
 * Content may run past the edge, as the monk's shawl does down to y 540, because the clip cuts it
 * to the circle. The corners stay unpainted, so the file needs a format with transparency.
 */
function disc(from: string, to: string, ...content: string[]): string {
  return picture(
    size,
    size,
    radial("disc", `${from} 0%, ${to} 100%`, 'cx="0.5" cy="0.35" r="0.7"'),
    `<clipPath id="round"><circle cx="${middle}" cy="${middle}" r="${middle}"/></clipPath>`,
    `<g clip-path="url(#round)"><rect width="${size}" height="${size}" fill="url(#disc)"/>${content.join("")}</g>`,
  );
}

/**
 * Topknot and ears come before the head, which hides their inner parts. The nine beads run from x
 * 206 to 306 and sag by a half sine: the middle one sits at x 256, y 386 + 22 = 408.
 */
const monk = disc(
  "#4ADEA5",
  "#05704F",
  linear("skin", "#F8CFA4 0%, #E5A574 100%"),
  linear("shawl", "#FFB347 0%, #EE7A1B 100%"),
  `<g opacity="0.16" fill="#FFFFFF">${place(ring(16, `<path d="${petal(246, 84)}"/>`), middle, middle)}</g>`,
  `<path fill="#2B2018" d="M240 96C232 66 250 50 282 58C270 66 272 78 274 96Z"/>`,
  `<path fill="url(#shawl)" d="M40 540C44 430 130 398 200 384L256 430L312 384C382 398 468 430 472 540Z"/>`,
  `<path fill="url(#skin)" d="M210 330H302V392L256 440L210 392Z"/>`,
  `<path fill="#C98555" opacity="0.5" d="M210 352C236 374 276 374 302 352V366C276 388 236 388 210 366Z"/>`,
  `<path fill="none" stroke="#FFD9A0" stroke-width="7" stroke-linejoin="round" d="M196 385L256 441L316 385"/>`,
  mirrored(
    `<ellipse cx="381" cy="246" rx="21" ry="30" fill="#E5A574"/><ellipse cx="384" cy="247" rx="10" ry="17" fill="#D08E5E"/>`,
    middle,
  ),
  `<path fill="url(#skin)" d="M256 86C338 86 382 146 382 222C382 302 326 368 256 368C186 368 130 302 130 222C130 146 174 86 256 86Z"/>`,
  place(face("#4A2A18"), middle, 248, 1.12),
  `<g fill="#8A4B22">${Array.from({ length: 9 }, (_, at) => `<circle cx="${206 + at * 12.5}" cy="${386 + Math.sin((at / 8) * Math.PI) * 22}" r="7"/>`).join("")}</g>`,
);

/**
 * Has no colours of its own; the group in peacock sets them. The middle stem's foot, at 236 - 44 =
 * 192, vanishes under the body, which is painted later and starts at 176.
 */
const crest = [-24, 0, 24]
  .map((turn) => `<g transform="rotate(${turn})"><path d="M0 -44V-78"/><circle cy="-82" r="8"/></g>`)
  .join("");

/**
 * Feathers stand 21 degrees apart: four turns, their mirror images and an upright one make nine.
 * The upright one comes last and lies on top.
 */
const peacock = disc(
  "#8FEADF",
  "#067382",
  linear("body", "#3B9BEA 0%, #123F96 100%"),
  place(
    mirrored([84, 63, 42, 21].map((turn) => place(peacockFeather, 0, 0, 1, turn)).join(""), 0) +
      peacockFeather,
    middle,
    334,
    1.07,
  ),
  `<g fill="#FFE7A0" stroke="#FFE7A0" stroke-width="6" stroke-linecap="round">${place(crest, middle, 236)}</g>`,
  `<path fill="url(#body)" d="M256 176C304 176 336 210 336 254C336 294 312 310 310 338C310 378 376 402 386 560H126C136 402 202 378 202 338C200 310 176 294 176 254C176 210 208 176 256 176Z"/>`,
  mirrored(`<ellipse cx="302" cy="262" rx="30" ry="24" fill="#FFFFFF"/>`, middle),
  place(smilingEyes("#123F96"), middle, 266, 0.85),
  place(tilak("#FFF4D0"), middle, 264, 0.74),
  `<path fill="${palette.gold}" d="M256 266C278 274 276 296 256 322C236 296 234 274 256 266Z"/>`,
);

/**
 * Built around the origin so that it can be scaled. The rays, 250 long, show only beyond the
 * circle of 168, and at 0.76 they end at 190, inside the astrologer's ring of 204.
 */
const sun = [
  linear("rays", "#FFF6D6 0%, #FFC04A 100%"),
  radial("gold", "#FFE07A 0%, #FFC53D 70%, #F9A51F 100%", 'cx="0.5" cy="0.38" r="0.65"'),
  `<g fill="url(#rays)">${ring(16, `<path d="${petal(250, 74)}"/>`)}</g>`,
  `<circle r="168" fill="url(#gold)"/>`,
  place(face("#7A3B0C"), 0, 6, 1.24),
].join("");

const smiley = disc("#FFE9A8", "#F28C1B", place(sun, middle, middle));

/** A sun among stars, for horoscope readings. */
const astrologer = disc(
  "#3A3F8F",
  "#0B1030",
  `<g fill="#FFF3D6">${stars(70, size, size, 9)}</g>`,
  `<g fill="none" stroke="${palette.gold}">`,
  place(`<circle r="244" stroke-width="3"/><circle r="204" stroke-width="2"/>`, middle, middle),
  place(ring(12, `<path stroke-width="2" d="M0 -204V-244"/>`), middle, middle),
  "</g>",
  place(
    ring(
      12,
      `<path fill="${palette.gold}" d="M0 -238L4 -228L14 -224L4 -220L0 -210L-4 -220L-14 -224L-4 -228Z"/>`,
      15,
    ),
    middle,
    middle,
  ),
  place(sun, middle, middle, 0.76),
);

export const personaPictures: Picture[] = [
  { file: "suvrin2.png", width: 384, drawing: monk },
  { file: "suvrin.png", width: 384, drawing: peacock },
  { file: "smiley.png", width: 384, drawing: smiley },
  { file: "ludovan_astrologer.png", width: 384, drawing: astrologer },
];
