/*
 * Builds nine scenes as strings of SVG markup, renders each one to a PNG and writes it to the
 * pictures folder beside the script. Small helpers return fragments for repeated shapes, the scene
 * constants join them with fixed markup, and a loop at the end wraps, renders and saves every
 * scene. All of this happens while the module loads, so merely importing it writes files. The
 * helpers have to stand above the scenes, because the scene templates call them at once. Nothing
 * is random, so the same code gives the same drawings on each run.
 */
import { writeFileSync } from "node:fs";
import path from "node:path";
import { Resvg } from "@resvg/resvg-js";

/** Draws the covers of the demo services: `npx tsx server/seeds/servicePictures.ts`. */
const folder = path.join(__dirname, "pictures");

/**
 * Scatters dots without randomness: each index is multiplied by a fixed step and wrapped at the
 * edge, so the pattern looks irregular but stays the same on each run. The height has to be above
 * zero, since a remainder by zero gives NaN coordinates. A count of zero gives an empty string.
 */
const stars = (count: number, height: number, color = "#FFF3D2") =>
  Array.from({ length: count }, (_, index) => {
    // For index 5 and height 400, x is 745 % 640 = 105 and y is 415 % 400 = 15. Because 149 shares
    // no factor with 640, no x comes twice within the first 640 dots.
    const [x, y] = [(index * 149) % 640, (index * 83) % height];
    // Radius runs through 1.5, 2.5 and 3.5, opacity through four values from 0.4 to 0.85. Cycles
    // of three and four together repeat only after twelve dots.
    return `<circle cx="${x}" cy="${y}" r="${1.5 + (index % 3)}" fill="${color}" opacity="${0.4 + (index % 4) * 0.15}"/>`;
  }).join("");
/**
 * Draws one petal upwards from the origin and repeats it in a ring. SVG applies the rotation
 * before the translation here, so each petal turns about its own base and then moves to x and y.
 * Eight petals are 45 degrees apart. The curve reaches only half way to its control points, so a
 * petal is as wide in total as the width given. The centre is left open, and callers paint a
 * circle afterwards to cover the joined bases.
 */
const petals = (x: number, y: number, count: number, length: number, width: number, color: string) =>
  Array.from(
    { length: count },
    (_, index) =>
      `<path d="M0 0 Q${-width} ${-length * 0.6} 0 ${-length} Q${width} ${-length * 0.6} 0 0 Z" fill="${color}"
        transform="translate(${x} ${y}) rotate(${(360 / count) * index})"/>`,
  ).join("");

/** A person sitting cross-legged, seen from the front. */
const sitter = (x: number, y: number, size: number, skin: string, hair: string, clothes: string) => `
  <g transform="translate(${x} ${y}) scale(${size})">
    <ellipse cy="92" rx="104" ry="16" fill="#000" opacity="0.14"/>
    <path d="M-96 78 Q-70 38 0 54 Q70 38 96 78 Q92 98 50 92 Q0 80 -50 92 Q-92 98 -96 78 Z" fill="${clothes}"/>
    <path d="M-42 62 Q-46 -28 0 -32 Q46 -28 42 62 Q0 76 -42 62 Z" fill="${clothes}"/>
    <path d="M-36 -8 Q-76 26 -66 66 M36 -8 Q76 26 66 66" stroke="${skin}" stroke-width="16" stroke-linecap="round" fill="none"/>
    <rect x="-9" y="-52" width="18" height="28" rx="8" fill="${skin}"/>
    <circle cy="-74" r="30" fill="${skin}"/>
    <path d="M-32 -72 Q-34 -110 0 -110 Q34 -110 32 -72 Q18 -92 0 -92 Q-18 -92 -32 -72 Z" fill="${hair}"/>
    <path d="M-16 -72 q5 5 10 0 M6 -72 q5 5 10 0 M-7 -60 q7 6 14 0" stroke="#3A2A24" stroke-width="2.6" stroke-linecap="round" fill="none"/>
  </g>`;

/**
 * The numbers hang together around the centre at 320, 200. Twelve marks, 30 degrees apart, run
 * from radius 118 to 150 and so join two of the rings, and the five coloured dots sit at 134,
 * midway between them. The corners of both triangles lie on the ring of 118. Dot colours are
 * picked by index, so a further angle needs a further colour, or the fill becomes the text
 * undefined.
 */
const sky = `
  <rect width="640" height="400" fill="#231F4B"/><circle cx="320" cy="210" r="250" fill="#3B2F72" opacity="0.7"/>
  ${stars(60, 400)}
  <g fill="none" stroke="#E8B95B" stroke-width="3" opacity="0.9">
    <circle cx="320" cy="200" r="150"/><circle cx="320" cy="200" r="118"/><circle cx="320" cy="200" r="58"/>
    ${Array.from({ length: 12 }, (_, index) => `<path d="M0 -118 V-150" transform="translate(320 200) rotate(${index * 30})"/>`).join("")}
    <path d="M320 82 L422 259 L218 259 Z M320 318 L218 141 L422 141 Z" opacity="0.55"/>
  </g>
  <circle cx="320" cy="200" r="40" fill="#F4B23E"/><circle cx="320" cy="200" r="58" fill="#F4B23E" opacity="0.2"/>
  ${[20, 95, 170, 230, 310].map((turn, index) => `<circle cx="0" cy="-134" r="${8 + (index % 3) * 3}" fill="${["#E8694A", "#9CC7DE", "#F7D3BC", "#A8CFA0", "#C9B2E3"][index]}" transform="translate(320 200) rotate(${turn})"/>`).join("")}`;

/**
 * Each figure is centred on its seat: the left one spans 44 to 234, whose middle is 139, and the
 * right one 406 to 596, whose middle is 501. Move a seat and its figure together. The figures come
 * after the seats so that they are painted on top.
 */
const talk = `
  <rect width="640" height="400" fill="#F4DFC4"/><rect y="290" width="640" height="110" fill="#D9B48C"/>
  <rect x="230" y="40" width="180" height="150" rx="10" fill="#BFE0E6"/><path d="M230 150 q50 -40 90 -10 t90 -14 v54 q0 10 -10 10 h-160 q-10 0 -10 -10 z" fill="#8DB98A"/>
  <path d="M320 40 V190 M230 112 H410" stroke="#FFF8EC" stroke-width="8"/>
  <path d="M60 180 q0 -34 34 -34 h90 q34 0 34 34 v130 h-158 z" fill="#7FA69B"/><rect x="44" y="236" width="190" height="80" rx="26" fill="#93B8AC"/>
  <path d="M422 180 q0 -34 34 -34 h90 q34 0 34 34 v130 h-158 z" fill="#D98C63"/><rect x="406" y="236" width="190" height="80" rx="26" fill="#E5A17C"/>
  ${sitter(139, 212, 0.86, "#F7D3BC", "#7A4630", "#F4F0E6")}${sitter(501, 212, 0.86, "#B97F55", "#2A201C", "#4C5F8F")}
  <ellipse cx="320" cy="322" rx="62" ry="16" fill="#A8704A"/><path d="M292 296 h34 q0 24 -17 24 t-17 -24 z" fill="#FFF"/><path d="M326 300 q12 0 8 10 q-4 6 -12 5" stroke="#FFF" stroke-width="4" fill="none"/>
  <path d="M304 288 q-6 -10 0 -20 M314 288 q-6 -10 0 -20" stroke="#FFF" stroke-width="4" stroke-linecap="round" fill="none" opacity="0.8"/>`;

/**
 * The three flame shapes go from largest to smallest, since a later shape covers an earlier one.
 * Sparks take their height from a wrapped index: the fourth, index 3, lands at 70 + 159 % 130 =
 * 99.
 */
const fire = `
  <rect width="640" height="400" fill="#3A1E2B"/><circle cx="320" cy="220" r="240" fill="#E8694A" opacity="0.16"/><circle cx="320" cy="220" r="150" fill="#F4B23E" opacity="0.2"/>
  <path d="M170 300 H470 L438 372 H202 Z" fill="#A8503A"/><path d="M150 276 H490 V304 H150 Z" fill="#C96A48"/><path d="M150 290 H490" stroke="#F2C98E" stroke-width="4" stroke-dasharray="12 10"/>
  <path d="M320 60 Q392 146 384 206 Q380 280 320 282 Q260 280 256 206 Q258 176 284 150 Q286 182 304 186 Q292 120 320 60 Z" fill="#F2803A"/>
  <path d="M322 138 Q362 190 356 228 Q350 280 320 280 Q288 278 286 236 Q290 210 306 196 Q310 216 320 218 Q316 176 322 138 Z" fill="#FFD166"/>
  <path d="M320 216 q20 28 14 48 q-14 22 -28 0 q-4 -22 14 -48 z" fill="#FFF3D2"/>
  ${petals(96, 330, 8, 34, 12, "#F4B23E")}<circle cx="96" cy="330" r="9" fill="#C2410C"/>${petals(544, 330, 8, 34, 12, "#F7D3BC")}<circle cx="544" cy="330" r="9" fill="#E8694A"/>
  <g fill="#FFD166">${[210, 246, 392, 428, 180, 462].map((x, index) => `<circle cx="${x}" cy="${70 + ((index * 53) % 130)}" r="${3 + (index % 2) * 2}" opacity="0.8"/>`).join("")}</g>`;

/**
 * The figure's shadow lies 92 units below its origin, so at scale 1.05 it falls at 262 + 96.6,
 * about 359. That is the middle of the mat, which runs from 344 to 372.
 */
const yoga = `
  <rect width="640" height="400" fill="#FBD9A8"/><circle cx="320" cy="170" r="104" fill="#FFF3D2"/>
  <path d="M0 250 Q120 180 250 236 T470 220 T640 244 V400 H0 Z" fill="#A9C58E"/><path d="M0 306 Q200 262 400 300 T640 288 V400 H0 Z" fill="#7FA862"/>
  <path d="M150 344 H490 L520 372 H120 Z" fill="#8C6BB1"/>
  ${sitter(320, 262, 1.05, "#C68E63", "#2B1B17", "#FFF8EC")}
  <g fill="#FFF" opacity="0.85"><path d="M70 90 q20 -24 44 -8 q24 -14 36 8 z M500 70 q20 -24 44 -8 q24 -14 36 8 z"/></g>`;

/**
 * The body, lacing and end discs share one group, so they tilt together by 14 degrees. The discs
 * come last in it and hide the ends of the laces at x 150 and 500. The curved strokes at the sides
 * stay outside the group and are not tilted.
 */
const drum = `
  <rect width="640" height="400" fill="#F0B65A"/><circle cx="320" cy="200" r="230" fill="#F7CF86"/><circle cx="320" cy="200" r="150" fill="#FBE0AE"/>
  <g transform="rotate(-14 320 210)">
    <path d="M150 166 Q240 96 320 100 Q430 104 500 174 V240 Q430 308 320 312 Q240 314 150 250 Z" fill="#B5543A"/>
    <path d="M150 166 L236 118 L300 312 L366 102 L430 296 L500 174 M150 250 L222 302 L280 102 L350 312 L420 120 L500 240" stroke="#F6E3C2" stroke-width="5" fill="none"/>
    <ellipse cx="150" cy="208" rx="24" ry="45" fill="#FFF3DC"/><ellipse cx="150" cy="208" rx="11" ry="21" fill="#3A2A24"/>
    <ellipse cx="500" cy="207" rx="20" ry="36" fill="#FFF3DC"/><ellipse cx="500" cy="207" rx="9" ry="17" fill="#3A2A24"/>
  </g>
  <g stroke="#C2410C" stroke-width="7" stroke-linecap="round" fill="none"><path d="M70 120 q-18 40 0 84 M42 104 q-26 56 0 118 M566 150 q18 36 0 74 M594 132 q26 52 0 108"/></g>`;

/**
 * The last group is drawn around its own origin. Its foot is 66 below that, and 250 + 66 = 316 is
 * exactly the top of the table.
 */
const books = `
  <rect width="640" height="400" fill="#2F4858"/><circle cx="320" cy="120" r="200" fill="#F4B23E" opacity="0.14"/>
  <rect y="316" width="640" height="84" fill="#8A5A3C"/>
  <path d="M120 300 Q220 244 320 290 Q420 244 520 300 V140 Q420 90 320 134 Q220 90 120 140 Z" fill="#FFF8EC"/><path d="M320 134 V290" stroke="#D8C3A0" stroke-width="6"/>
  <path d="M110 146 V316 Q220 262 320 308 Q420 262 530 316 V146" fill="none" stroke="#B5543A" stroke-width="14" stroke-linejoin="round"/>
  <g stroke="#C9B08A" stroke-width="7" stroke-linecap="round" fill="none">
    <path d="M152 166 Q220 140 290 162 M152 194 Q220 168 290 190 M152 222 Q220 196 256 204 M350 162 Q420 140 488 166 M350 190 Q420 168 488 194 M350 218 Q390 204 430 204"/>
  </g>
  <path d="M428 60 v90 l14 -12 l14 12 V66 z" fill="#E8694A"/>
  <g transform="translate(566 250)"><path d="M-16 66 h32 l-6 -44 h-20 z" fill="#E8B95B"/><path d="M0 -26 q18 24 0 44 q-18 -20 0 -44 z" fill="#FFD166"/></g>`;

/**
 * The rim ellipse spans 320 - 114 = 206 to 434, the same corners as the bowl beneath it, so change
 * both together. The slanted stroke is painted after the filling, in which it appears to stand.
 */
const herbs = `
  <rect width="640" height="400" fill="#DCE8CF"/><rect y="280" width="640" height="120" fill="#C49A6C"/>
  <path d="M206 190 H434 Q430 318 366 326 H274 Q210 318 206 190 Z" fill="#8A5A3C"/><ellipse cx="320" cy="190" rx="114" ry="26" fill="#6B4229"/><ellipse cx="320" cy="192" rx="94" ry="18" fill="#8DB06A"/>
  <path d="M352 196 L438 62" stroke="#D9A066" stroke-width="26" stroke-linecap="round"/>
  <g fill="#5E8C4A"><path d="M96 300 Q70 190 128 120 Q170 210 120 300 Z M60 306 Q-6 232 30 158 Q96 214 90 306 Z M142 306 Q190 244 200 180 Q120 210 112 306 Z"/></g>
  <path d="M120 300 V150 M80 304 L42 190 M122 304 L186 206" stroke="#DCE8CF" stroke-width="4"/>
  <path d="M490 300 h96 v-84 q0 -16 -16 -16 h-64 q-16 0 -16 16 z" fill="#F0B65A"/><path d="M498 184 h80 v20 h-80 z" fill="#B5543A"/>
  ${petals(468, 336, 6, 26, 10, "#FFF8EC")}<circle cx="468" cy="336" r="7" fill="#F4B23E"/>${petals(226, 348, 6, 26, 10, "#E9B7C4")}<circle cx="226" cy="348" r="7" fill="#F4B23E"/>`;

/**
 * The trailing underscore keeps this constant apart from the imported path module, which the loop
 * below still needs for joining file names.
 */
const path_ = `
  <rect width="640" height="400" fill="#F6C6A0"/><circle cx="436" cy="120" r="52" fill="#FFF3D2"/>
  <path d="M0 240 L130 96 L230 200 L330 70 L470 230 L560 150 L640 220 V400 H0 Z" fill="#8C7BA8"/><path d="M330 70 L372 118 L340 130 L322 112 L296 114 Z M130 96 L160 127 L132 136 L108 120 Z" fill="#FFF8EC"/>
  <path d="M0 286 Q180 224 360 274 T640 256 V400 H0 Z" fill="#6E9A74"/>
  <path d="M260 400 Q340 350 300 318 Q262 292 330 274 Q356 266 338 258" stroke="#F7E3BF" stroke-width="30" fill="none" stroke-linecap="round"/>
  <path d="M338 258 V196 L384 210 L338 226" stroke="#B5543A" stroke-width="7" fill="#E8694A" stroke-linejoin="round"/>
  <g transform="translate(214 318)"><path d="M-8 44 L-2 10 L12 44" stroke="#3D4A75" stroke-width="10" fill="none" stroke-linecap="round"/><path d="M-14 14 Q-12 -24 4 -24 Q20 -22 18 14 Z" fill="#F2A33A"/><circle cx="4" cy="-38" r="14" fill="#F7D3BC"/><path d="M22 -8 L36 44" stroke="#7A4B32" stroke-width="5" stroke-linecap="round"/></g>`;

/**
 * The three hanging shapes shrink with their index: 24 by 28, then 21 by 25, then 18 by 22. Their
 * fills come from a list of the same length, so the two have to grow together.
 */
const kitchen = `
  <rect width="640" height="400" fill="#F7E6C8"/><rect y="270" width="640" height="130" fill="#C98A5E"/>
  <path d="M40 70 H600" stroke="#A8704A" stroke-width="12" stroke-linecap="round"/>
  ${[90, 160, 230].map((x, index) => `<path d="M${x} 70 v22" stroke="#7A4B32" stroke-width="5"/><ellipse cx="${x}" cy="118" rx="${24 - index * 3}" ry="${28 - index * 3}" fill="${["#C2410C", "#8DB06A", "#F0B65A"][index]}"/>`).join("")}
  <path d="M420 70 v30 M500 70 v30" stroke="#7A4B32" stroke-width="5"/><path d="M396 100 h48 l-6 52 h-36 z M476 100 h48 l-6 52 h-36 z" fill="#9CC7DE"/>
  <path d="M190 220 H450 V290 Q450 330 410 330 H230 Q190 330 190 290 Z" fill="#5B7FD1"/><path d="M190 220 H450" stroke="#3F5FA8" stroke-width="16" stroke-linecap="round"/><path d="M160 250 h30 M450 250 h30" stroke="#3F5FA8" stroke-width="16" stroke-linecap="round"/>
  <path d="M270 196 q-16 -20 0 -42 M320 196 q-16 -20 0 -42 M370 196 q-16 -20 0 -42" stroke="#FFF" stroke-width="8" stroke-linecap="round" fill="none"/>
  <ellipse cx="90" cy="334" rx="66" ry="18" fill="#FFF8EC"/><path d="M46 326 q44 -46 88 0 z" fill="#F0B65A"/><ellipse cx="546" cy="334" rx="66" ry="18" fill="#FFF8EC"/><g fill="#E8694A"><circle cx="522" cy="320" r="15"/><circle cx="552" cy="314" r="15"/><circle cx="574" cy="324" r="13"/></g>`;

/**
 * The keys become part of the file names, so renaming one writes a new picture and leaves the old
 * file in place.
 */
const covers = { sky, talk, fire, yoga, drum, books, herbs, path: path_, kitchen };
// Works through the scenes one after another and synchronously. An exception ends the run, with
// the pictures already written kept.
for (const [name, drawing] of Object.entries(covers)) {
  // The view box sets the coordinate space for all scenes, and whatever reaches past 640 by 400 is
  // cut off. The namespace is needed because the markup is parsed as a standalone SVG document.
  const picture = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 640 400">${drawing}</svg>`;
  // Only the width is given and the height follows the proportions: 640 by 400 grows by 1.25 to
  // 800 by 500.
  const png = new Resvg(picture, { fitTo: { mode: "width", value: 800 } }).render().asPng();
  // Overwrites an existing picture of that name. The folder itself is not created, so it has to
  // exist or the write throws.
  writeFileSync(path.join(folder, `service-${name}.png`), png);
}
