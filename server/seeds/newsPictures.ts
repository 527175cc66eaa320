/*
 * Draws two pictures as SVG text, renders them to PNG and writes them into the folder beside the
 * script. All of it happens on load, without exports. Small functions return shapes that stand at
 * a given place, two large templates put them together from back to front, and the loop at the end
 * wraps and saves both. The folder has to exist beforehand, since writing a file doesn't create
 * it.
 */
import { writeFileSync } from "node:fs";
import path from "node:path";
import { Resvg } from "@resvg/resvg-js";

/** Draws the pictures that only the news use: `npx tsx server/seeds/newsPictures.ts`. */
const folder = path.join(__dirname, "pictures");

/**
 * Remainders scatter the stars the same way in each run. The circles have no fill of their own and
 * take it from the group around them.
 */
const stars = Array.from({ length: 34 }, (_, i) => {
  const [x, y] = [(i * 193) % 800, (i * 71) % 210];
  return `<circle cx="${x}" cy="${y}" r="${1 + (i % 3) * 0.7}"/>`;
}).join("");

const lamp = (x: number, y: number, size: number) => `
  <g transform="translate(${x} ${y}) scale(${size})">
    <circle cy="-16" r="52" fill="#FFC857" opacity="0.13"/><circle cy="-16" r="30" fill="#FFC857" opacity="0.22"/>
    <path d="M0 -42 q15 20 0 34 q-15 -14 0 -34 z" fill="#FFD66B"/><path d="M0 -28 q7 11 0 19 q-7 -8 0 -19 z" fill="#FFF7DA"/>
    <path d="M-27 -9 h54 q-5 23 -27 23 t-27 -23 z" fill="#B4603A"/><ellipse cy="-9" rx="27" ry="6" fill="#E39A5B"/>
    <path d="M-22 24 h44 M-12 33 h24" stroke="#FFC857" stroke-width="4" stroke-linecap="round" opacity="0.45"/>
  </g>`;

/**
 * The walls end at y 272, two units below the start of the water, which is drawn later and covers
 * their feet.
 */
const house = (x: number, width: number, height: number, color: string) => {
  // One column for each 30 units, so a width of 130 gives 4. A row fits if 40 + row * 34 is below
  // the height: 96 allows rows 0 and 1, since row 2 needs more than 108. The remainder by 4 leaves
  // some windows dark, in a fixed pattern.
  const windows = Array.from({ length: Math.floor(width / 30) }, (_, i) =>
    [0, 1, 2]
      .filter((row) => 40 + row * 34 < height && (i * 7 + row * 5 + x) % 4 !== 0)
      .map(
        (row) =>
          `<rect x="${x + 12 + i * 30}" y="${286 - height + row * 34}" width="11" height="16" rx="5"/>`,
      ),
  );
  return `<path d="M${x} 272 V${272 - height} q${width / 2} -34 ${width} 0 V272 Z" fill="${color}"/>
    <g fill="#FFCF70">${windows.flat().join("")}</g>`;
};

const lamps = `
  <defs><linearGradient id="sky" x2="0" y2="1"><stop stop-color="#1D2149"/><stop offset="1" stop-color="#7A4A78"/></linearGradient></defs>
  <rect width="800" height="500" fill="url(#sky)"/><g fill="#FFF" opacity="0.8">${stars}</g>
  <circle cx="610" cy="88" r="42" fill="#FFF3D2"/><circle cx="610" cy="88" r="72" fill="#FFF3D2" opacity="0.12"/>
  ${house(0, 130, 96, "#392E5C")}${house(118, 96, 142, "#463467")}${house(208, 150, 84, "#392E5C")}
  ${house(350, 86, 122, "#4D386C")}${house(430, 160, 90, "#392E5C")}${house(584, 92, 132, "#463467")}${house(670, 130, 92, "#392E5C")}
  <rect y="270" width="800" height="230" fill="#2A2B58"/>
  <path d="M560 286 h100 M576 304 h68 M590 322 h40" stroke="#FFF3D2" stroke-width="5" stroke-linecap="round" opacity="0.5"/>
  ${[
    [70, 316, 0.5],
    [190, 336, 0.6],
    [318, 318, 0.5],
    [452, 342, 0.62],
    [716, 340, 0.6],
  ]
    .map(([x = 0, y = 0, size]) => lamp(x, y, size ?? 1))
    .join("")}
  ${lamp(120, 424, 1.1)}${lamp(350, 432, 1.25)}${lamp(590, 418, 1.1)}${lamp(738, 456, 1)}`;

/**
 * The fruit comes first, so that the bowl covers its lower part.
 */
const bowl = (x: number, color: string, fruit: string) => `
  <g transform="translate(${x} 356)">${fruit}<path d="M-58 0 h116 q-6 52 -58 52 t-58 -52 z" fill="${color}"/></g>`;

/**
 * The garland's squared sine sags four times across 25 blossoms, from y 34 to 54: the one at index
 * 3 hangs lowest and the one at 6 is up again.
 */
const moon = `
  <defs><linearGradient id="dusk" x2="0" y2="1"><stop stop-color="#24345C"/><stop offset="1" stop-color="#C98372"/></linearGradient></defs>
  <rect width="800" height="500" fill="url(#dusk)"/><g fill="#FFF" opacity="0.7">${stars}</g>
  <circle cx="400" cy="150" r="86" fill="#FFF3D2"/><path d="M344 85 a86 86 0 0 0 0 130 a104 104 0 0 1 0 -130 z" fill="#24345C" opacity="0.5"/>
  <path d="M0 0 H800 V60 Q760 64 740 130 V500 H800 V0 M0 0 V500 H60 V130 Q40 64 0 60 Z" fill="#5B3A46"/>
  <path d="M0 0 H800 V26 Q400 -12 0 26 Z" fill="#5B3A46"/>
  <g fill="#E9894B">${Array.from({ length: 25 }, (_, i) => `<circle cx="${40 + i * 30}" cy="${34 + Math.sin((i / 24) * Math.PI * 4) ** 2 * 20}" r="9"/>`).join("")}</g>
  <path d="M0 404 H800 V500 H0 Z" fill="#8A5A3C"/><path d="M0 404 H800 V418 H0 Z" fill="#A9714C"/>
  ${bowl(180, "#4F7F64", '<circle cx="-28" cy="-10" r="22" fill="#E8694A"/><circle cx="18" cy="-14" r="24" fill="#F0A63C"/><circle cx="-4" cy="-34" r="20" fill="#D94F45"/>')}
  ${bowl(400, "#D9A441", '<ellipse cy="-4" rx="54" ry="22" fill="#FFF4DC"/><path d="M-16 -18 h8 M6 -14 h8 M-4 -8 h8" stroke="#8FAF5B" stroke-width="6" stroke-linecap="round"/>')}
  ${bowl(620, "#5B6FA8", '<path d="M-40 2 q6 -52 44 -56 q-20 24 -14 56 z M-6 2 q4 -44 44 -48 q-16 20 -12 48 z" fill="#F3CC4F"/>')}`;

for (const [name, drawing] of Object.entries({ lamps, moon })) {
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 800 500">${drawing}</svg>`;
  // The height follows from the view box: 720 wide gives 450 high.
  const picture = new Resvg(svg, { fitTo: { mode: "width", value: 720 } }).render().asPng();
  writeFileSync(path.join(folder, `news-${name}.png`), picture);
}
