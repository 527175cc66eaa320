/*
 * Draws four landscapes, one for each role picture, in a shared frame of 800 by 600. The scene
 * function lays down sky, glow and a faint mandala, then the layers its caller passes, from far to
 * near, so a later layer covers an earlier one. Figures and objects are built around their own
 * origin and set down with place. Some take their fill from a gradient that only the surrounding
 * scene defines, so they cannot move to another scene without it.
 */
import { glassLotus, mandala, petal, twig } from "./ornament";
import type { Picture } from "./render";
import { glitter, hills, lamp, lampColors, temple } from "./scenery";
import { linear, mirrored, picture, place, radial, ring } from "./svg";

/**
 * Some layers below spell out 800 and 600 themselves, such as the ground in seeker and the water
 * in yogi, so they would not follow a change here.
 */
const width = 800;
const height = 600;
const middle = width / 2;

/** Shared layout of the role pictures: a bright light behind a landscape in the role's colours. */
function scene(sky: [string, string, string], light: string, y: number, ...country: string[]): string {
  // Two alpha digits are appended to light, so it must be a six-digit hex colour: #F6E7C8 becomes
  // #F6E7C8E6 at the centre and #F6E7C800 at the rim. The glow's radius of 420 exceeds half the
  // width, 400, so it runs off both sides. The ids sky and light are taken here, and layers need
  // other names for their gradients.
  return picture(
    width,
    height,
    linear("sky", `${sky[0]} 0%, ${sky[1]} 55%, ${sky[2]} 100%`),
    radial("light", `${light}E6 0%, ${light}66 30%, ${light}1F 65%, ${light}00 100%`),
    `<rect width="${width}" height="${height}" fill="url(#sky)"/>`,
    `<circle cx="${middle}" cy="${y}" r="420" fill="url(#light)"/>`,
    `<g opacity="0.3">${place(mandala(250, light, 1), middle, y)}</g>`,
    ...country,
  );
}

/**
 * Carries no colour, so the group around it decides; tulasi shrinks it to 0.3 for the planter.
 */
const openFlower = ring(8, `<path d="${petal(92, 44)}"/>`);

/**
 * Pass the same y as to scene, or the disc slips out of the centre of its glow and mandala.
 */
const disc = (color: string, y: number) => `<circle cx="${middle}" cy="${y}" r="92" fill="${color}"/>`;

/**
 * Callers list slopes from far to near with a growing top, such as 412 and then 458, so the nearer
 * one overlaps the one behind it.
 */
const slope = (color: string, top: number, rise: number, seed: number) =>
  `<path fill="${color}" d="${hills(width, height, { top, rise, seed })}"/>`;

/** An open gate, 300 wide and 424 high, that stands on the origin. */
const gate = [
  `<path fill-rule="evenodd" d="M-132 0V-320H132V0ZM-86 0V-196C-86 -252 -28 -256 0 -292C28 -256 86 -252 86 -196V0Z"/>`,
  `<path d="M-146 0V-18H-86V0ZM86 0V-18H146V0ZM-152 -314L-142 -336H142L152 -314Z"/>`,
  mirrored(
    `<path d="M78 -334V-344H134V-334ZM84 -342V-368H90V-342ZM122 -342V-368H128V-342ZM78 -366C80 -392 98 -398 104 -410L106 -426L108 -410C114 -398 132 -392 134 -366Z"/>`,
    0,
  ),
  `<path d="M-46 -334C-44 -374 -10 -380 -3 -398L0 -424L3 -398C10 -380 44 -374 46 -334Z"/>`,
].join("");

/** A path that starts at the viewer's feet. */
const seeker = scene(
  ["#20262F", "#4B5563", "#9AA1AB"],
  "#F6E7C8",
  306,
  disc("#F6E7C8", 306),
  `<g fill="#868D98">${place(temple, middle, 404, 0.36)}</g>`,
  slope("#7B828E", 412, 30, 2),
  slope("#565E6B", 458, 30, 5),
  `<g fill="#191E26">${place(gate, middle, 546, 1.14)}<rect y="540" width="800" height="60"/></g>`,
  linear("way", "#F6E7C8 0%, #D9CDB6 35%, #7F7F80 100%"),
  `<path fill="url(#way)" d="M396 402C420 424 374 436 386 456C396 474 372 500 322 540L262 600H538L478 540C428 500 422 474 416 456C410 436 436 424 404 402Z"/>`,
);

/** Tulasi in her planter, 420 high, on the origin. */
const tulasi = [
  `<g color="#06190F" fill="url(#leaf)" stroke="#E9F5C4" stroke-opacity="0.8" stroke-width="1.5">`,
  mirrored(
    twig("M0 -150C30 -160 70 -176 112 -168", 7, 56) +
      twig("M0 -150C24 -190 60 -232 104 -246", 7, 58) +
      twig("M0 -150C10 -220 26 -270 54 -312", 8, 58),
    0,
  ),
  twig("M0 -150C-3 -220 3 -290 0 -350", 10, 60),
  `</g><g fill="#06190F"><path d="M-84 0V-14H-70V-28H-54L-46 -120H-60V-132L-66 -156H66L60 -132V-120H46L54 -28H70V-14H84V0Z"/></g>`,
  `<path fill="none" stroke="#7DB56E" stroke-opacity="0.8" stroke-width="2" d="M-66 -156H66M-60 -120H60M-70 -28H70M-84 -14H84"/>`,
  `<g fill="#7DB56E">${place(openFlower, 0, -74, 0.3)}</g>`,
].join("");

/**
 * The leaf gradient belongs to tulasi, which refers to it by id. Mirroring about the middle turns
 * two lamps into four: those at x 560 and 660 reappear at 240 and 140. The outer pair is larger
 * and lower, so it looks nearer.
 */
const goodness = scene(
  ["#0A281A", "#1C6A41", "#86BF74"],
  "#F4EFB6",
  276,
  disc("#F4EFB6", 276),
  linear("leaf", "#8FE08AEE 0%, #1D7A45EE 100%"),
  lampColors,
  slope("#5BA168", 420, 40, 2.2),
  slope("#2F7F50", 468, 34, 5.6),
  slope("#0B2F1D", 536, 12, 2),
  place(tulasi, middle, 556, 1.06),
  mirrored(place(lamp, 560, 560, 0.52) + place(lamp, 660, 572, 0.68), middle),
);

/** A person in lotus posture, 204 high, standing on the origin. */
const sitter = [
  `<ellipse cy="-167" rx="15.5" ry="19"/><ellipse cy="-192" rx="8.5" ry="8"/>`,
  mirrored(
    `<path fill-rule="evenodd" d="M-1 -154H7.5C7.5 -145 11 -140 25 -136C39 -132 45 -121 48 -104C52 -78 62 -58 82 -42` +
      `C100 -38 114 -28 114 -15C114 -3 100 1 82 1H-1ZM29 -106C29 -88 25 -72 28 -50C38 -52 50 -50 62 -46C46 -62 35 -82 29 -106Z"/>`,
    0,
  ),
].join("");

/**
 * The sitter's origin lies on the top step at y 492. At 1.3 the head's centre comes to 492 - 167 *
 * 1.3 = 275, inside the bright disc that spans 170 to 354, so the dark figure stands out. Moving
 * the stone, the sitter or the light alone breaks this. The three steps meet at 520 and 556 and
 * end at the picture's lower edge.
 */
const yogi = scene(
  ["#0A2036", "#0F5C86", "#6CBBDD"],
  "#F3F6E8",
  262,
  disc("#F3F6E8", 262),
  slope("#4A93B8", 386, 56, 2.6),
  slope("#2B7299", 424, 36, 5.3),
  `<rect y="436" width="800" height="164" fill="#0C3A5A"/>`,
  `<g fill="#D8F0F4">${glitter(middle, 440, 600, 420, 3)}</g>`,
  linear("stone", "#17486A 0%, #0A2840 100%"),
  `<path fill="url(#stone)" d="M232 492H568L574 520H226ZM196 520H604L612 556H188ZM150 556H650L660 600H140Z"/>`,
  `<path fill="none" stroke="#8FC7DE" stroke-opacity="0.55" stroke-width="2" d="M232 492H568M196 520H604M150 556H650"/>`,
  `<g fill="#06182A">${place(sitter, middle, 492, 1.3)}</g>`,
);

/** A clay drum with a small and a large skin, 270 long, around the origin. */
const drum = [
  `<path fill="url(#clay)" d="M-126 -38C-84 -78 -20 -90 30 -82C70 -76 100 -64 124 -52V52C100 64 70 76 30 82C-20 90 -84 78 -126 38Z"/>`,
  `<g fill="none" stroke="#FFE3B4" stroke-width="3.5" stroke-opacity="0.8">`,
  ...[-0.86, -0.56, -0.19, 0.19, 0.56, 0.86].map(
    (at) => `<path d="M-126 ${38 * at}C-60 ${96 * at} 50 ${98 * at} 124 ${52 * at}"/>`,
  ),
  `</g><path fill="none" stroke="#4A1A0A" stroke-width="12" stroke-linecap="round" d="M-124 -34C-130 -16 -130 16 -124 34"/>`,
  `<ellipse cx="125" rx="22" ry="55" fill="#4A1A0A"/><ellipse cx="129" rx="18" ry="47" fill="#FFE9C4"/><ellipse cx="131" rx="8" ry="21" fill="#3A1408"/>`,
].join("");

/**
 * The darker ellipse, 5 lower, shows as the thickness of the rim. The brass gradient comes from
 * the devotee scene.
 */
const cymbal = [
  `<ellipse cy="5" rx="62" ry="23" fill="#8A4E14"/><ellipse rx="62" ry="23" fill="url(#brass)"/>`,
  `<ellipse cy="-2" rx="44" ry="15" fill="none" stroke="#FFF0B8" stroke-opacity="0.6" stroke-width="2"/>`,
  `<path fill="#F7CF6A" d="M-24 -4C-22 -26 22 -26 24 -4C14 4 -14 4 -24 -4Z"/>`,
].join("");

/**
 * The cord is drawn first so that the cymbals cover its ends. They lie 20 above the cymbals'
 * centres, about where the domes reach their top.
 */
const cymbals = [
  `<path fill="none" stroke="#B8321E" stroke-width="6" stroke-linecap="round" d="M-62 -26C-50 -92 52 -100 62 -34"/>`,
  place(cymbal, -62, -6, 1, -6),
  place(cymbal, 62, -14, 1, 14),
].join("");

/** Lying on the ground, seen from the side. */
const marigold = [
  `<g transform="scale(1 0.56)"><ellipse cy="14" rx="42" ry="36" fill="#2A0D05" opacity="0.45"/>`,
  `<g fill="#E2701A">${ring(18, `<path d="${petal(42, 22)}"/>`)}</g>`,
  `<g fill="#F79A2A" transform="translate(0 -8)">${ring(14, `<path d="${petal(32, 18)}"/>`, 9)}</g>`,
  `<g fill="#FFC655" transform="translate(0 -15)">${ring(10, `<path d="${petal(20, 13)}"/>`)}</g></g>`,
].join("");

/** Lamp, drum and cymbals for a kirtan. */
const devotee = scene(
  ["#3A1208", "#B4460F", "#F7A24A"],
  "#FFE9B0",
  286,
  lampColors,
  linear("brass", "#FFE08A 0%, #E0A036 50%, #A8641C 100%"),
  place(glassLotus("lotus", "#FFE2A0", "#F97316", "#FFF0C8"), middle, 486, 0.44),
  slope("#5A1D0A", 486, 8, 2),
  place(lamp, middle, 520, 1.5),
  place(drum, 170, 500, 0.92, -7),
  place(cymbals, 632, 540, 0.88),
  ...[
    [318, 568, 0.7],
    [366, 580, 0.55],
    [496, 572, 0.62],
  ].map(([x = 0, y = 0, size]) => place(marigold, x, y, size)),
);

/**
 * The sky fills the whole frame, so these pictures are opaque and render drops their alpha
 * channel. At 720 wide they come out 540 high.
 */
export const rolePictures: Picture[] = [
  { file: "roles/user.png", width: 720, drawing: seeker },
  { file: "roles/in_goodness.png", width: 720, drawing: goodness },
  { file: "roles/yogi.png", width: 720, drawing: yogi },
  { file: "roles/devotee.png", width: 720, drawing: devotee },
];
