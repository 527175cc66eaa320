/*
 * Composes layered landscapes and interiors as SVG markup and writes them as PNG files, in
 * portrait for posts and in landscape for covers. A scene is a function of a palette, so one
 * composition serves several times of day. Scenes paint from back to front on a canvas of 640 by
 * 800, calling small helpers for repeated things such as domes, trees and flowers. The finished
 * markup is kept by name, and a cover reuses the markup of its post with a different visible
 * window, so the two can't drift apart. Positions that look random come from multiplying an index
 * and taking a remainder, which keeps repeated runs identical.
 */
import { writeFileSync } from "node:fs";
import path from "node:path";
import { Resvg } from "@resvg/resvg-js";

/** Draws the pictures for channel posts and covers: `npx tsx server/seeds/channelPictures.ts`. */
const folder = path.join(__dirname, "pictures");

/** The colours of a time of day. */
type Light = readonly [top: string, low: string, sun: string, far: string, near: string, ground: string];

/**
 * Scenes unpack a palette by position, and as the six entries are all strings, the compiler can't
 * notice two being swapped. From far to near to ground the colours get darker, which keeps the
 * overlapping layers apart.
 */
const dawn: Light = ["#F7C59F", "#FBE3C0", "#FFF6E0", "#D99A8B", "#A9657A", "#5E4468"];
const noon: Light = ["#9CCBE0", "#DDEFEA", "#FFFBEA", "#9DBFA6", "#6C9A7C", "#3F6B5A"];
const dusk: Light = ["#4A3B78", "#E58A6B", "#FFD9A0", "#7A4C7C", "#4B3263", "#2A2145"];
const night: Light = ["#1C2148", "#3C3F7A", "#FFF1C9", "#2F3566", "#232851", "#161A38"];

/**
 * The index starts at 0, so a position formula gives its bare offset for the first item. Joining
 * with an empty string keeps commas out of the markup.
 */
const repeat = (count: number, draw: (index: number) => string) =>
  Array.from({ length: count }, (_, index) => draw(index)).join("");

/**
 * Fills the whole canvas, so it has to be the first part of a scene. The glow is five ellipses
 * around a point 90 below the sun, shrinking from 620 to 180 in half-width; where they all
 * overlap, five layers at 0.28 add up to about 81 percent of the low colour. The default sun has a
 * halo of about 99 around its radius of 58.
 */
const sky = ([top, low, sun]: Light, x = 430, y = 300, size = 58) => `
  <rect width="640" height="800" fill="${top}"/>
  ${repeat(5, (band) => `<ellipse cx="${x}" cy="${y + 90}" rx="${620 - band * 110}" ry="${430 - band * 76}" fill="${low}" opacity="0.28"/>`)}
  <circle cx="${x}" cy="${y}" r="${size * 1.7}" fill="${sun}" opacity="0.25"/><circle cx="${x}" cy="${y}" r="${size}" fill="${sun}"/>`;

/**
 * The origin is the middle of the base, so x and y say where the dome stands and the size makes it
 * grow upwards. At size 1.25 on 520 the mast ends at about 262.
 */
const dome = (x: number, y: number, size: number, color: string, light: string) => `
  <g transform="translate(${x} ${y}) scale(${size})">
    <path d="M-44 0 V-52 Q-50 -120 0 -176 Q50 -120 44 -52 V0 Z" fill="${color}"/>
    <path d="M-30 -60 Q-30 -116 0 -160 M30 -60 Q30 -116 0 -160 M0 -60 V-160" stroke="${light}" stroke-width="3" fill="none" opacity="0.5"/>
    <path d="M-50 -54 H50" stroke="${light}" stroke-width="7" stroke-linecap="round"/>
    <path d="M0 -176 V-206" stroke="${light}" stroke-width="4"/><path d="M0 -206 l26 9 l-26 9 z" fill="#F28B3C"/>
    <path d="M-14 0 V-24 Q0 -42 14 -24 V0 Z" fill="${light}" opacity="0.8"/>
  </g>`;

const temple = (light: Light) => {
  // The gaps skip the two sky colours, which the sky helper takes from the palette itself.
  const [, , sun, far, near, ground] = light;
  // The domes stand at 520, but the wall painted after them starts at 500 and hides their feet;
  // the ground from 532 then hides the wall's lower edge. The glints on the water start at a
  // remainder, for example 4 * 137 % 520 = 28, and fade from 0.5 to 0.18 towards the viewer.
  return `${sky(light)}
    <path d="M0 470 Q120 380 250 440 T480 410 T640 450 V560 H0 Z" fill="${far}"/>
    ${dome(120, 520, 0.8, near, sun)}${dome(250, 520, 1.25, near, sun)}${dome(380, 520, 0.8, near, sun)}
    <path d="M40 500 H470 V540 H40 Z" fill="${near}"/><path d="M0 532 H640 V800 H0 Z" fill="${ground}"/>
    ${repeat(9, (wave) => `<path d="M${(wave * 137) % 520} ${566 + wave * 24} h${60 + ((wave * 53) % 90)}" stroke="${sun}" stroke-width="5" stroke-linecap="round" opacity="${0.5 - wave * 0.04}"/>`)}
    <g transform="translate(500 600)"><path d="M-80 0 Q0 34 90 -6 L66 34 Q0 50 -56 34 Z" fill="${sun}" opacity="0.85"/><path d="M0 6 V-74 L52 0 Z" fill="#F28B3C"/></g>`;
};

/**
 * The foot of the trunk line is the origin and the tip is 112 above it, so trees of different
 * sizes can share a ground height.
 */
const pine = (x: number, y: number, size: number, color: string) =>
  `<path d="M0 0 L-34 0 L-10 -38 L-26 -38 L-4 -76 L-16 -76 L0 -112 L16 -76 L4 -76 L26 -38 L10 -38 L34 0 Z" transform="translate(${x} ${y}) scale(${size})" fill="${color}"/>`;

const hills = (light: Light) => {
  const [, , sun, far, near, ground] = light;
  // The light caps repeat the peaks at 390, 270 and 140, 330 from the ridge painted before them,
  // so a moved peak needs its cap moved as well. The trees come last, 97 apart, with feet between
  // 640 and 699 and sizes cycling through 0.9, 1.15 and 1.4.
  return `${sky(light, 200, 290)}
    <path d="M0 500 L140 330 L240 430 L390 270 L520 420 L640 340 V800 H0 Z" fill="${far}"/>
    <path d="M390 270 L350 314 L384 330 L404 312 L436 324 Z M140 330 L112 366 L140 374 L172 364 Z" fill="${sun}" opacity="0.9"/>
    <path d="M0 560 Q170 460 330 530 T640 500 V800 H0 Z" fill="${near}"/>
    <path d="M0 660 Q200 560 400 640 T640 610 V800 H0 Z" fill="${ground}"/>
    <path d="M300 800 Q380 700 300 650 Q240 606 330 560 Q360 540 350 524" stroke="${sun}" stroke-width="16" stroke-linecap="round" fill="none" opacity="0.55"/>
    ${repeat(7, (tree) => pine(40 + tree * 97, 640 + ((tree * 47) % 60), 0.9 + (tree % 3) * 0.25, tree % 2 ? near : ground))}`;
};

/**
 * The petals are listed in pairs from the outside in, so the upright one is painted last and lies
 * on top. The opacity rises with the index from 0.62 to 0.98, which makes the inner petals look
 * closer.
 */
const lotus = (x: number, y: number, size: number, color: string) => `
  <g transform="translate(${x} ${y}) scale(${size})">
    <ellipse cy="16" rx="120" ry="24" fill="#3F7F6B"/>
    ${[-66, 66, -44, 44, -22, 22, 0].map((turn, index) => `<path d="M0 10 Q-32 -48 0 -104 Q32 -48 0 10 Z" transform="rotate(${turn})" fill="${color}" opacity="${0.62 + index * 0.06}" stroke="#FFF" stroke-opacity="0.4" stroke-width="2"/>`).join("")}
    <ellipse cy="4" rx="20" ry="10" fill="#FFD166"/>
  </g>`;

const pond = (light: Light) => {
  const [, low, , far, near, ground] = light;
  // The flowers get larger as they come lower, from 0.8 at 480 to 1.4 at 670, which gives depth;
  // painting them in that order lets a nearer one cover a farther one. The ripples step down by 46
  // and wrap around sideways, so the fifth starts again at 684 % 640 = 44.
  return `${sky(light, 320, 250, 50)}
    <path d="M0 360 Q160 300 320 340 T640 320 V420 H0 Z" fill="${far}"/><rect y="390" width="640" height="410" fill="${near}"/>
    ${repeat(8, (ring) => `<ellipse cx="${(ring * 171) % 640}" cy="${430 + ring * 46}" rx="90" ry="9" fill="${ring % 2 ? low : ground}" opacity="0.25"/>`)}
    ${lotus(190, 480, 0.8, "#F4A6B8")}${lotus(460, 530, 1.15, "#F7C3CF")}${lotus(230, 670, 1.4, "#EE8FA8")}`;
};

/**
 * The origin is the middle of the rim, and the body hangs 64 below it before scaling: at 590 with
 * size 1.1 the bottom lies at about 660. The food ellipse is painted after the body to cover its
 * straight upper edge.
 */
const bowl = (x: number, y: number, size: number, color: string, food: string) => `
  <g transform="translate(${x} ${y}) scale(${size})">
    <ellipse cy="64" rx="66" ry="10" fill="#000" opacity="0.15"/><path d="M-80 0 H80 Q72 64 0 64 T-80 0 Z" fill="${color}"/>
    <ellipse rx="80" ry="20" fill="${food}"/><circle cx="-24" cy="-3" r="8" fill="#6BA368"/><circle cx="26" cy="3" r="7" fill="#E8694A"/><circle cx="4" cy="-8" r="6" fill="#FFF3D2"/>
  </g>`;

/**
 * Takes the window view and the wall from the palette, while the furniture keeps fixed colours.
 * The jars end at 144 and the cups at 264, just inside the shelf lines, which are 14 thick around
 * 150 and 270; moving a shelf means moving its contents. The colour lists are as long as the
 * counts beside them, and a higher count would write undefined as a fill.
 */
const kitchen = ([top, low, sun, far]: Light) => `
  <rect width="640" height="800" fill="${low}"/><rect x="70" y="80" width="230" height="270" rx="115" fill="${top}"/><circle cx="210" cy="220" r="40" fill="${sun}"/>
  <path d="M70 290 Q180 230 300 290 V350 H70 Z" fill="${far}"/>
  <path d="M360 150 H590 M360 270 H590" stroke="#9A623F" stroke-width="14" stroke-linecap="round"/>
  ${repeat(4, (jar) => `<rect x="${372 + jar * 54}" y="${94}" width="42" height="50" rx="10" fill="${["#E8694A", "#F4B23E", "#6BA368", "#B0687A"][jar]}"/><rect x="${376 + jar * 54}" y="84" width="34" height="12" rx="5" fill="#7A4B32"/>`)}
  ${repeat(3, (cup) => `<path d="M${384 + cup * 70} 226 h44 v22 q0 16 -22 16 t-22 -16 z" fill="${["#5B7FD1", "#FFF8EC", "#9CC7DE"][cup]}"/>`)}
  <rect y="470" width="640" height="330" fill="#B9784F"/><path d="M0 470 H640" stroke="#D99C6E" stroke-width="14"/>
  <path d="M200 350 H440 V470 Q440 512 400 512 H240 Q200 512 200 470 Z" fill="#C8CDD6"/><path d="M200 350 H262 V512 H240 Q200 512 200 470 Z" fill="#E8EBF0"/>
  <ellipse cx="320" cy="350" rx="120" ry="26" fill="#F0B65A"/><path d="M172 386 H200 M440 386 H468" stroke="#9AA1AE" stroke-width="16" stroke-linecap="round"/>
  ${[270, 320, 370].map((x) => `<path d="M${x} 318 q-16 -26 0 -50 t0 -50" stroke="#FFF" stroke-width="8" stroke-linecap="round" fill="none" opacity="0.7"/>`).join("")}
  ${bowl(130, 590, 1.1, "#E8694A", "#F7D28B")}${bowl(500, 600, 1.1, "#5B7FD1", "#F2E3B3")}${bowl(320, 680, 1.25, "#6B8F71", "#F0B65A")}`;

/**
 * The books stack upwards: each next one lies 42 higher, starts 8 further right and is 14
 * narrower, so the fourth has its top at 370. The plant is placed for that height and has to move
 * if the number of books changes. The text lines of the open book are drawn as mirrored pairs,
 * with x negated around the fold.
 */
const reading = ([top, low, sun, far, near]: Light) => `
  <rect width="640" height="800" fill="${top}"/><circle cx="440" cy="300" r="270" fill="${low}" opacity="0.35"/><circle cx="440" cy="300" r="160" fill="${sun}" opacity="0.35"/>
  <path d="M440 0 V180" stroke="${near}" stroke-width="6"/><path d="M380 250 Q384 176 440 174 Q496 176 500 250 Z" fill="#E8A33D"/><ellipse cx="440" cy="250" rx="60" ry="12" fill="${sun}"/>
  <rect y="540" width="640" height="260" fill="#8A5A3C"/><path d="M0 540 H640" stroke="#B07A52" stroke-width="12"/>
  ${["#B0475A", "#3D6A8A", "#E0A13C", "#4F7F64"].map((color, index) => `<rect x="${60 + index * 8}" y="${496 - index * 42}" width="${210 - index * 14}" height="40" rx="6" fill="${color}"/><path d="M${84 + index * 8} ${496 - index * 42} v40" stroke="#FFF3D2" stroke-width="5" opacity="0.7"/>`).join("")}
  <path d="M120 366 q-8 -54 30 -64 q34 10 26 64 z" fill="${far}"/><path d="M148 302 q-36 -50 -8 -88 q34 36 8 88 M150 302 q42 -30 66 -10 q-20 36 -66 10" fill="#6BA368"/>
  <g transform="translate(410 610)"><path d="M0 -36 Q-90 -86 -190 -52 V66 Q-90 32 0 84 Q90 32 190 66 V-52 Q90 -86 0 -36 Z" fill="#FFF8EC"/>
    <path d="M0 -36 V84" stroke="#D8C3A0" stroke-width="5"/>${repeat(4, (line) => `<path d="M-164 ${-26 + line * 22} Q-90 ${-48 + line * 22} -24 ${-12 + line * 22} M164 ${-26 + line * 22} Q90 ${-48 + line * 22} 24 ${-12 + line * 22}" stroke="#CDB68F" stroke-width="5" fill="none" stroke-linecap="round"/>`)}
    <path d="M60 -58 V24 l12 -12 l12 14 V-62 Z" fill="#D9573F"/></g>`;

/**
 * The angle of 22.5 degrees is a full turn divided by the 16 rays, so the two numbers belong
 * together. The cords follow half a sine wave: the index divided by 2.6 runs from 0 to about 3.1,
 * close to pi, so the middle cord is longest, from about 298 to 546, like the bulging body. Body,
 * cords and end faces share one group and tilt together around 320, 430.
 */
const music = ([top, low, sun, far, near]: Light) => `
  <rect width="640" height="800" fill="${near}"/><circle cx="320" cy="380" r="330" fill="${far}"/><circle cx="320" cy="380" r="220" fill="${top}" opacity="0.6"/>
  ${repeat(16, (ray) => `<path d="M0 -250 V-290" transform="translate(320 380) rotate(${ray * 22.5})" stroke="${sun}" stroke-width="8" stroke-linecap="round" opacity="0.5"/>`)}
  <ellipse cx="320" cy="620" rx="280" ry="50" fill="#000" opacity="0.2"/>
  <g transform="rotate(-12 320 430)"><path d="M130 340 Q300 250 500 372 V478 Q300 590 130 510 Z" fill="#C0633B"/>
    ${repeat(9, (cord) => `<path d="M${146 + cord * 38} ${334 - Math.sin(cord / 2.6) * 36} L${164 + cord * 38} ${518 + Math.sin(cord / 2.6) * 28}" stroke="#F7D9A8" stroke-width="6"/>`)}
    <ellipse cx="132" cy="425" rx="36" ry="86" fill="#FFF3D2"/><ellipse cx="132" cy="425" rx="17" ry="42" fill="#3A2A24"/><ellipse cx="500" cy="425" rx="24" ry="55" fill="#F2D6A6"/></g>
  ${[
    [110, 230, -14],
    [520, 210, 12],
    [300, 180, 4],
  ]
    .map(
      ([x, y, turn]) =>
        `<g transform="translate(${x} ${y}) rotate(${turn})" fill="${low}"><ellipse rx="20" ry="15"/><path d="M14 0 V-70 Q44 -60 48 -30 Q34 -46 20 -44 V0 Z"/></g>`,
    )
    .join("")}
  <g transform="translate(470 640)"><ellipse rx="64" ry="20" fill="#E0A13C"/><ellipse cy="-12" rx="64" ry="20" fill="#F4C765"/><circle cy="-16" r="9" fill="#A8703C"/></g>`;

const meadow = (light: Light) => {
  const [, , , far, near, ground] = light;
  // The box ends 6 above the origin and the legs reach 14 below it, so y lies near the feet and
  // has to be on the meadow.
  const hive = (x: number, y: number, color: string) => `
    <g transform="translate(${x} ${y})"><path d="M-62 -96 L0 -130 L62 -96 Z" fill="#8A4B3A"/><rect x="-54" y="-96" width="108" height="90" rx="5" fill="${color}"/>
    <path d="M-54 -50 H54" stroke="#000" stroke-opacity="0.15" stroke-width="5"/><rect x="-18" y="-28" width="36" height="9" rx="4" fill="#3A2A24"/><path d="M-40 -6 V14 M40 -6 V14" stroke="#5D3A2E" stroke-width="9"/></g>`;
  // Flower sizes repeat after three and colours after four, so a combination returns after twelve.
  // Flower heights stay between 620 and 789, within the foreground. The bees advance by 92 and
  // tilt from -50 to 70 degrees, so that they don't seem to fly in formation.
  return `${sky(light, 470, 250)}
    <path d="M0 430 Q170 340 330 400 T640 370 V800 H0 Z" fill="${far}"/><path d="M0 520 Q220 440 420 500 T640 480 V800 H0 Z" fill="${near}"/>
    ${hive(130, 520, "#F4B23E")}${hive(320, 540, "#9CC7DE")}${hive(510, 520, "#F7D9C4")}
    <path d="M0 610 Q200 560 400 600 T640 590 V800 H0 Z" fill="${ground}"/>
    ${repeat(26, (flower) => `<circle cx="${(flower * 97) % 640}" cy="${620 + ((flower * 59) % 170)}" r="${6 + (flower % 3) * 3}" fill="${["#FFF3D2", "#F4A6B8", "#F4B23E", "#C9B2E3"][flower % 4]}"/>`)}
    ${repeat(6, (bee) => `<g transform="translate(${90 + bee * 92} ${350 + ((bee * 61) % 90)}) rotate(${bee * 24 - 50})"><ellipse cx="-3" cy="-9" rx="7" ry="10" fill="#FFF" opacity="0.8"/><ellipse rx="13" ry="8" fill="#F4B23E"/><path d="M-3 -8 V8 M4 -7 V7" stroke="#3A2A24" stroke-width="4"/></g>`)}`;
};

const stillness = (light: Light) => {
  const [, , sun, far, near, ground] = light;
  // The sun is larger here and centred behind the figure: its halo reaches down to 534, while the
  // head's centre lies at about 435. The figure is painted from the legs up, with the hair after
  // the face so that it covers the forehead. The glints start below 560 and are 70 long, so they
  // end before the right edge.
  return `${sky(light, 320, 330, 120)}
    <path d="M0 500 Q160 430 320 480 T640 460 V800 H0 Z" fill="${far}"/><path d="M0 570 H640 V800 H0 Z" fill="${near}"/>
    <path d="M130 610 H510 L570 680 H70 Z" fill="#E8694A"/><path d="M118 626 H522" stroke="#F7C3A0" stroke-width="6"/>
    <g transform="translate(320 540) scale(1.35)"><path d="M-98 72 Q-66 30 0 46 Q66 30 98 72 Q84 92 44 82 Q0 72 -44 82 Q-84 92 -98 72 Z" fill="${ground}"/>
      <path d="M-40 56 Q-44 -34 0 -38 Q44 -34 40 56 Z" fill="#FFF3D2"/><path d="M-36 -14 Q-80 22 -70 60 M36 -14 Q80 22 70 60" stroke="#B97F55" stroke-width="15" stroke-linecap="round" fill="none"/>
      <rect x="-9" y="-56" width="18" height="26" rx="8" fill="#B97F55"/><circle cy="-78" r="29" fill="#B97F55"/><path d="M-30 -76 Q-32 -112 0 -112 Q32 -112 30 -76 Q16 -94 0 -94 Q-16 -94 -30 -76 Z" fill="#2A201C"/><circle cy="-114" r="13" fill="#2A201C"/></g>
    ${repeat(7, (wave) => `<path d="M${(wave * 151) % 560} ${706 + (wave % 4) * 22} h70" stroke="${sun}" stroke-width="5" stroke-linecap="round" opacity="0.4"/>`)}`;
};

/** Posts are in portrait format; covers, in landscape format, show the middle of the same scene. */
const posts = {
  "temple-dawn": temple(dawn),
  "temple-dusk": temple(dusk),
  "temple-night": temple(night),
  "hills-noon": hills(noon),
  "hills-dusk": hills(dusk),
  "pond-dawn": pond(dawn),
  "pond-noon": pond(noon),
  "kitchen-noon": kitchen(noon),
  "kitchen-dusk": kitchen(dawn),
  "reading-night": reading(night),
  "reading-dawn": reading(dawn),
  "music-dusk": music(dusk),
  "music-noon": music(noon),
  "meadow-noon": meadow(noon),
  "meadow-dawn": meadow(dawn),
  "stillness-dawn": stillness(dawn),
  "stillness-dusk": stillness(dusk),
};
/**
 * The number is the height in the scene at which the cover begins. A cover shows 360 units, so it
 * can be at most 440 before the window leaves the canvas; the lowest one here, 380, ends at 740.
 * The key type makes a misspelt scene name a compile error.
 */
const covers: [keyof typeof posts, top: number][] = [
  ["temple-dawn", 280],
  ["hills-noon", 250],
  ["pond-dawn", 380],
  ["kitchen-noon", 165],
  ["reading-night", 330],
  ["music-dusk", 230],
  ["meadow-noon", 300],
  ["stillness-dusk", 330],
];

/**
 * The scene itself isn't changed: the viewBox starts at top, and what lies outside it is cut off.
 * The width is in output pixels and the height in scene units, so they can't be compared directly.
 * The target folder has to exist already, and a file of the same name is replaced.
 */
function draw(name: string, drawing: string, top: number, height: number, width: number) {
  const picture = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 ${top} 640 ${height}">${drawing}</svg>`;
  const png = new Resvg(picture, { fitTo: { mode: "width", value: width } }).render().asPng();
  writeFileSync(path.join(folder, `channel-${name}.png`), png);
}

// Shows the whole canvas, which comes out at 480 by 600 pixels.
for (const [name, drawing] of Object.entries(posts)) draw(name, drawing, 0, 800, 480);
// The suffix keeps a cover from overwriting its post. The window of 640 by 360 becomes 720 by 405
// pixels.
for (const [name, top] of covers) draw(`${name}-cover`, posts[name], top, 360, 720);
