/*
 * Draws five square scenes as SVG strings and saves them as PNG files named after their constants.
 * The scenes are independent of each other and hold only the inner shapes; the loop at the end
 * adds the common root element with its 240 by 240 view box.
 */
import { writeFileSync } from "node:fs";
import path from "node:path";
import { Resvg } from "@resvg/resvg-js";

/** Draws the stills of the demo community's video circles: `npx tsx server/seeds/circlePictures.ts`. */
const folder = path.join(__dirname, "pictures");

/**
 * The sun reaches down to y 158, but the mountains and then the water from y 140 are painted over
 * it, so it appears to rise behind them.
 */
const dawn = `
  <rect width="240" height="240" fill="#F7A76C"/><rect width="240" height="70" fill="#F2846B"/>
  <circle cx="120" cy="118" r="40" fill="#FFE9B0"/>
  <path d="M0 132 L62 74 L112 132 L168 86 L240 140 V240 H0 Z" fill="#7B5574"/>
  <rect y="140" width="240" height="100" fill="#4C6D96"/>
  <g stroke="#FFDFA6" stroke-width="8" stroke-linecap="round"><path d="M92 158 H148 M104 178 H136 M84 198 H156 M108 218 H132"/></g>`;

/**
 * The bright rim repeats the curve of the bowl's upper edge, so the two paths have to be changed
 * together.
 */
const lamp = `
  <rect width="240" height="240" fill="#3A1F3D"/>
  <circle cx="120" cy="96" r="92" fill="#F2A33A" opacity="0.22"/><circle cx="120" cy="100" r="58" fill="#F7B84B" opacity="0.35"/>
  <path d="M120 36 Q158 92 146 120 Q136 146 120 146 Q104 146 94 120 Q82 92 120 36 Z" fill="#FFB238"/>
  <path d="M120 78 Q138 110 132 126 Q127 138 120 138 Q113 138 108 126 Q102 110 120 78 Z" fill="#FFF1C4"/>
  <path d="M40 142 Q120 174 200 142 Q192 206 120 208 Q48 206 40 142 Z" fill="#C9653B"/>
  <path d="M40 142 Q120 174 200 142" stroke="#F3B66B" stroke-width="9" fill="none" stroke-linecap="round"/>`;

/**
 * The lines between the white keys are 25 units apart, and each black key is 16 wide and centred
 * on one: 49 + 8 = 57. The line at 107 has none, which gives the familiar groups of two and three.
 */
const keys = `
  <rect width="240" height="240" fill="#E9C48F"/>
  <path d="M22 40 H218 L206 112 H34 Z" fill="#8A4B2F"/><path d="M38 58 H202 M36 76 H204 M35 94 H205" stroke="#B8704A" stroke-width="7"/>
  <rect x="20" y="112" width="200" height="92" rx="10" fill="#5F3021"/>
  <rect x="32" y="124" width="176" height="70" fill="#FFF9EC"/>
  <path d="M57 124 V194 M82 124 V194 M107 124 V194 M132 124 V194 M157 124 V194 M182 124 V194" stroke="#D8C3A0" stroke-width="3"/>
  <g fill="#2A201C"><path d="M49 124 h16 v40 h-16 Z M74 124 h16 v40 h-16 Z M124 124 h16 v40 h-16 Z M149 124 h16 v40 h-16 Z M174 124 h16 v40 h-16 Z"/></g>`;

/**
 * Each entry holds a flower's centre and colour. A petal is drawn above the centre and turned in
 * steps of 60 degrees, so six close the circle, and the disc then covers their inner ends. The
 * order counts: the last flower is painted over the stem at x 160.
 */
const garden = `
  <rect width="240" height="240" fill="#BFE0CE"/><path d="M0 150 Q120 110 240 150 V240 H0 Z" fill="#5E9A6B"/>
  ${[
    [74, 112, "#F26D5B"],
    [160, 92, "#F7B93E"],
    [126, 168, "#C2366B"],
  ]
    .map(
      ([x, y, color]) => `
        <path d="M${x} ${y} V226" stroke="#37704A" stroke-width="9" stroke-linecap="round"/>
        <g transform="translate(${x} ${y})" fill="${color}">
          ${[0, 60, 120, 180, 240, 300].map((turn) => `<ellipse cy="-24" rx="15" ry="22" transform="rotate(${turn})"/>`).join("")}
          <circle r="14" fill="#FFF1C4"/>
        </g>`,
    )
    .join("")}`;

/**
 * The loaf hides the middle of the plate, and the cuts come last to lie on its crust.
 */
const bread = `
  <rect width="240" height="240" fill="#F6D6C2"/><path d="M0 150 H240 V240 H0 Z" fill="#B9744E"/>
  <ellipse cx="120" cy="168" rx="98" ry="30" fill="#F4F0E6"/><ellipse cx="120" cy="164" rx="78" ry="20" fill="#E2D9C7"/>
  <path d="M40 152 Q44 74 120 72 Q196 74 200 152 Q120 180 40 152 Z" fill="#D98E45"/>
  <path d="M82 92 Q96 112 88 138 M118 84 Q132 108 124 142 M154 92 Q166 112 160 138" stroke="#F8D69B" stroke-width="11" fill="none" stroke-linecap="round"/>`;

for (const [name, drawing] of Object.entries({ dawn, lamp, keys, garden, bread })) {
  const picture = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 240 240">${drawing}</svg>`;
  // Without a target width the picture keeps the size of its view box, 240 by 240 pixels.
  writeFileSync(path.join(folder, `circle-${name}.png`), new Resvg(picture).render().asPng());
}
