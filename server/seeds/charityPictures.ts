/*
 * Composes seven 640 by 400 scenes as SVG text and renders them to PNG files in the "pictures"
 * folder beside this script. Small functions return fragments for shapes that recur, and the scene
 * constants paste those fragments between their own background and foreground shapes. SVG paints
 * in document order, so the sequence inside a scene decides what covers what. The scene strings
 * are built while the module loads, so a helper constant has to stand above the scene that calls
 * it. The loop at the end wraps, renders and writes the scenes one after another.
 */
import { writeFileSync } from "node:fs";
import path from "node:path";
import { Resvg } from "@resvg/resvg-js";

/** Draws the pictures of the charity projects: `npx tsx server/seeds/charityPictures.ts`. */
const folder = path.join(__dirname, "pictures");

/**
 * The wisp rises 88 units from y 150 to y 62 in two equal curves. The "t" command mirrors the
 * previous control point, so the first half bends left and the second bends right.
 */
const steam = (x: number) =>
  `<path d="M${x} 150 q-14 -22 0 -44 t0 -44" stroke="#FFF" stroke-width="7" stroke-linecap="round" fill="none" opacity="0.55"/>`;
/**
 * The point (x, y) is the middle of the rim, not a corner: the body reaches 46 to either side and
 * 44 down. The ellipse comes after the body so that the food covers its straight upper edge.
 */
const bowl = (x: number, y: number, color: string) => `
  <path d="M${x - 46} ${y} h92 q-4 44 -46 44 t-46 -44 z" fill="${color}"/>
  <ellipse cx="${x}" cy="${y}" rx="46" ry="11" fill="#F7D28B"/>
  <circle cx="${x - 14}" cy="${y}" r="5" fill="#E07A3F"/><circle cx="${x + 16}" cy="${y + 2}" r="5" fill="#6BA368"/>`;

/**
 * The star heights come from a remainder: index 3 gives 201 % 150 = 51, so its star sits at y 91.
 * The pot is painted over the table, then its highlight, then the ellipse that forms the opening.
 * The steam follows last and starts at y 150, just inside that opening, whose top is at y 146. The
 * joins with an empty string matter, since an array placed in a template would otherwise bring
 * commas into the markup.
 */
const meals = `
  <rect width="640" height="400" fill="#2F3E5C"/>
  <rect y="280" width="640" height="120" fill="#8A5A3C"/>
  <g fill="#FFF" opacity="0.7">${[60, 130, 210, 420, 500, 590].map((x, index) => `<circle cx="${x}" cy="${40 + ((index * 67) % 150)}" r="4"/>`).join("")}</g>
  <path d="M200 170 h240 v96 q0 34 -34 34 h-172 q-34 0 -34 -34 z" fill="#C8CDD6"/>
  <path d="M200 170 h60 v130 h-26 q-34 0 -34 -34 z" fill="#E3E7ED"/>
  <ellipse cx="320" cy="170" rx="120" ry="24" fill="#F0B65A"/>
  <path d="M176 200 h24 M440 200 h24" stroke="#AEB4BF" stroke-width="14" stroke-linecap="round"/>
  ${[270, 320, 370].map(steam).join("")}
  ${bowl(110, 292, "#E8694A")}${bowl(540, 292, "#5B7FD1")}`;

/**
 * The shapes use coordinates around the cow's body. The translation is written before the scaling,
 * so x and y remain picture units whatever the size: legs ending at 78 reach y 300 + 78 * 0.95,
 * about 374, for the first cow. The head follows the horns and ears so that it covers their roots.
 */
const cow = (x: number, y: number, size: number, coat: string, spots: string) => `
  <g transform="translate(${x} ${y}) scale(${size})">
    <path d="M-60 40 V78 M-36 42 V78 M36 42 V78 M58 40 V78" stroke="${coat}" stroke-width="15" stroke-linecap="round"/>
    <rect x="-76" y="-24" width="150" height="74" rx="34" fill="${coat}"/>
    <ellipse cx="-22" cy="0" rx="26" ry="17" fill="${spots}"/><ellipse cx="36" cy="20" rx="18" ry="12" fill="${spots}"/>
    <path d="M-74 -4 q-18 26 -10 56" stroke="${coat}" stroke-width="7" fill="none" stroke-linecap="round"/>
    <path d="M74 -52 q-16 -18 -6 -30 M110 -52 q16 -18 6 -30" stroke="#E9D3A8" stroke-width="8" fill="none" stroke-linecap="round"/>
    <path d="M62 -38 q-26 -8 -30 10 q20 10 34 0 z M122 -38 q26 -8 30 10 q-20 10 -34 0 z" fill="${spots}"/>
    <rect x="60" y="-56" width="64" height="70" rx="28" fill="${coat}"/>
    <rect x="66" y="-12" width="52" height="30" rx="15" fill="#F2C3B4"/>
    <circle cx="78" cy="-30" r="5" fill="#2B2140"/><circle cx="106" cy="-30" r="5" fill="#2B2140"/>
  </g>`;

/**
 * The barn stands between the two hills in paint order, and the doorway is painted over the
 * finished planks. It spans x 196 to 304, so the third row of joints has only those at 130 and
 * 370. The cows come last, in front of everything.
 */
const cows = `
  <rect width="640" height="400" fill="#F6D9A6"/>
  <circle cx="520" cy="84" r="44" fill="#FFF3D2"/>
  <path d="M0 250 Q160 190 330 240 T640 220 V400 H0 Z" fill="#9DBF7C"/>
  <path d="M60 120 L250 52 L440 120 Z" fill="#A8503A"/>
  <rect x="84" y="120" width="332" height="130" fill="#D98C63"/>
  <g stroke="#B56A47" stroke-width="3">
    <path d="M84 146 H416 M84 172 H416 M84 198 H416 M84 224 H416"/>
    <path d="M130 120 v26 M210 120 v26 M290 120 v26 M370 120 v26 M170 146 v26 M250 146 v26 M330 146 v26 M130 172 v26 M370 172 v26"/>
  </g>
  <path d="M196 250 V196 Q250 146 304 196 V250 Z" fill="#5D3A2E"/>
  <path d="M0 310 Q200 262 400 306 T640 292 V400 H0 Z" fill="#7FA862"/>
  ${cow(190, 300, 0.95, "#FFF8EC", "#C98A5E")}${cow(452, 296, 0.8, "#B9754B", "#8A5233")}`;

/**
 * The lines across the bank end on its slanted edge, which runs from (250, 188) to (180, 400). At
 * y 268 the edge is at 250 - 70 * 80 / 212, about 224, which is where that line stops. Moving the
 * edge means recalculating all four ends.
 */
const river = `
  <rect width="640" height="400" fill="#F9C9A0"/>
  <circle cx="450" cy="130" r="46" fill="#FFF3D2"/>
  <g fill="#B0687A">
    <path d="M30 190 V120 Q58 40 86 120 V190 Z M110 190 V146 Q132 96 154 146 V190 Z M170 190 V160 H250 V190 Z"/>
    <path d="M540 190 V130 Q566 60 592 130 V190 Z M606 190 V156 H640 V190 Z"/>
  </g>
  <rect y="188" width="640" height="212" fill="#5E8FB0"/>
  <path d="M0 188 H250 L180 400 H0 Z" fill="#E3C39B"/>
  <path d="M0 226 H238 M0 268 H224 M0 314 H209 M0 362 H193" stroke="#C9A477" stroke-width="5"/>
  <g stroke="#FFF" stroke-width="5" stroke-linecap="round" opacity="0.5">
    <path d="M400 214 H500 M426 236 H474 M300 300 H350 M540 330 H600"/>
  </g>
  <path d="M330 262 Q430 300 540 262 L516 304 Q432 322 352 304 Z" fill="#7A4B32"/>
  <g fill="#4F7F64"><path d="M380 266 q-10 -48 22 -52 q34 4 22 54 z M440 270 q-8 -42 22 -46 q30 4 20 46 z"/></g>
  <path d="M394 216 l18 0 M452 226 l18 0" stroke="#33543F" stroke-width="6" stroke-linecap="round"/>
  <g transform="translate(96 250)">
    <path d="M-20 96 L-16 40 H26 L30 96" stroke="#3D4A75" stroke-width="17" fill="none" stroke-linejoin="round"/>
    <path d="M-24 54 Q-22 -12 6 -14 Q34 -12 34 54 Z" fill="#F2A33A"/>
    <path d="M30 6 L74 40" stroke="#B97F55" stroke-width="13" stroke-linecap="round"/>
    <circle cx="6" cy="-36" r="22" fill="#B97F55"/><path d="M-17 -38 a23 23 0 0 1 46 0 z" fill="#2A201C"/>
    <path d="M66 36 q24 -10 30 14 q8 40 -18 42 q-28 0 -20 -38 z" fill="#4F7F64"/>
  </g>`;

/**
 * The origin lies between head and shoulders; circles without cx are centred on it horizontally.
 * The hair arc has radius 28 against 27 for the head, so no skin shows outside it. The book is
 * painted last, in front of the clothes.
 */
const reader = (x: number, y: number, skin: string, hair: string, clothes: string) => `
  <g transform="translate(${x} ${y})">
    <path d="M-52 84 Q-46 12 0 10 Q46 12 52 84 Z" fill="${clothes}"/>
    <circle cy="-18" r="27" fill="${skin}"/><path d="M-28 -18 a28 28 0 0 1 56 0 q-28 -16 -56 0 z" fill="${hair}"/>
    <path d="M-34 56 L0 66 L34 56 V88 L0 98 L-34 88 Z" fill="#FFF8EC"/><path d="M0 66 V98" stroke="#D8C3A0" stroke-width="3"/>
  </g>`;

/**
 * The two light circles share a centre, so their opacities add up near the lamp: 1 - 0.88 * 0.84
 * gives about 0.26 inside the smaller one and 0.12 outside it. The two readers placed lower follow
 * the others, as they sit nearer to the viewer.
 */
const community = `
  <rect width="640" height="400" fill="#2B2548"/>
  <circle cx="320" cy="120" r="190" fill="#F2A33A" opacity="0.12"/><circle cx="320" cy="120" r="120" fill="#F2A33A" opacity="0.16"/>
  <path d="M320 0 V62" stroke="#D4AF37" stroke-width="4"/>
  <path d="M286 62 H354 L340 128 H300 Z" fill="#FFD27A"/><path d="M282 58 H358" stroke="#D4AF37" stroke-width="8" stroke-linecap="round"/>
  <ellipse cx="320" cy="352" rx="270" ry="40" fill="#6A3F55"/>
  ${reader(130, 236, "#F7D3BC", "#B5693A", "#E8694A")}${reader(512, 236, "#8A5A3C", "#2B1B17", "#5B7FD1")}
  ${reader(256, 262, "#B97F55", "#2A201C", "#F4B23E")}${reader(386, 262, "#F9DCC8", "#4B3328", "#6BA368")}`;

/**
 * The torn edge has twelve steps of 20 units that alternate between 14 up and 14 down. Together
 * they cover the 240 units from x 440 back to x 200 and end at y 360 again, so the closing line is
 * a straight left side. An odd number of steps would end at the wrong height. Only the paper's
 * group is tilted, around the middle of the picture.
 */
const receipt = `
  <rect width="640" height="400" fill="#C98A5E"/>
  <path d="M0 80 H640 M0 190 H640 M0 300 H640" stroke="#B87A50" stroke-width="4"/>
  <g transform="rotate(-5 320 200)">
    <path d="M200 24 H440 V360 l-20 -14 l-20 14 l-20 -14 l-20 14 l-20 -14 l-20 14 l-20 -14 l-20 14 l-20 -14 l-20 14 l-20 -14 l-20 14 Z" fill="#FFFDF7"/>
    <path d="M270 60 H370" stroke="#3A3A44" stroke-width="12" stroke-linecap="round"/>
    <g stroke="#A9A9B4" stroke-width="8" stroke-linecap="round">
      <path d="M228 104 H320 M384 104 H412 M228 134 H344 M392 134 H412 M228 164 H300 M384 164 H412 M228 194 H336 M378 194 H412"/>
    </g>
    <path d="M228 222 H412" stroke="#A9A9B4" stroke-width="3" stroke-dasharray="8 7"/>
    <path d="M228 252 H286 M356 252 H412" stroke="#3A3A44" stroke-width="12" stroke-linecap="round"/>
    <circle cx="320" cy="302" r="22" fill="none" stroke="#5B7FD1" stroke-width="5"/><path d="M309 302 l8 9 l15 -18" stroke="#5B7FD1" stroke-width="5" fill="none"/>
  </g>
  <ellipse cx="548" cy="292" rx="60" ry="44" fill="#E0B04C" transform="rotate(20 548 292)"/><path d="M88 250 q46 -50 86 0 q-40 76 -86 0 z" fill="#D9573F"/><path d="M131 228 q2 -26 20 -32" stroke="#4F7F64" stroke-width="8" fill="none"/>`;

/**
 * SVG rectangles grow downwards, so a bar's y and height must change together to keep its foot on
 * the axis at y 250: 196 + 54 and 140 + 110 both give 250. The sheet's shadow is the same
 * rectangle, moved by 8 and painted first.
 */
const report = `
  <rect width="640" height="400" fill="#5E8FB0"/>
  <path d="M0 330 H640 V400 H0 Z" fill="#4C7A99"/>
  <g transform="rotate(3 320 200)">
    <rect x="186" y="28" width="268" height="344" rx="10" fill="#2F3E5C" opacity="0.25"/>
    <rect x="178" y="20" width="268" height="344" rx="10" fill="#FFFDF7"/>
    <path d="M206 56 H330" stroke="#3A3A44" stroke-width="13" stroke-linecap="round"/>
    <path d="M206 86 H418 M206 108 H390" stroke="#C9C9D2" stroke-width="8" stroke-linecap="round"/>
    <g><rect x="212" y="196" width="34" height="54" fill="#F4B23E"/><rect x="262" y="166" width="34" height="84" fill="#E8694A"/>
    <rect x="312" y="180" width="34" height="70" fill="#6BA368"/><rect x="362" y="140" width="34" height="110" fill="#5B7FD1"/></g>
    <path d="M204 250 H408" stroke="#3A3A44" stroke-width="4" stroke-linecap="round"/>
    <path d="M206 282 H418 M206 304 H400 M206 326 H340" stroke="#C9C9D2" stroke-width="8" stroke-linecap="round"/>
  </g>
  <g transform="rotate(-32 520 250)"><rect x="508" y="150" width="22" height="160" rx="5" fill="#F2A33A"/>
  <path d="M508 310 h22 l-11 30 z" fill="#F7DDB5"/><path d="M515 329 h8 l-4 11 z" fill="#3A3A44"/><rect x="508" y="150" width="22" height="18" rx="5" fill="#D9573F"/></g>`;

/** Each row is offset by half a brick, and the top one is unfinished. */
const brickRow = (row: number) => {
  // Nine bricks are needed in the shifted rows: the ninth starts at 8 * 82 - 41 = 615 and passes
  // the right edge at 640, while eight would end at 610. The three in row 5 end at x 200.
  const count = row === 5 ? 3 : 9;
  return Array.from({ length: count }, (_, brick) => {
    // The colour index moves by 2 modulo 3 from brick to brick, so neighbours in a row differ: row
    // 0 runs 0, 2, 1 and then repeats.
    const color = ["#C4603F", "#D3724D", "#B9573A"][(brick * 2 + row) % 3];
    // Rows count upwards from the ground, so y falls by 34 for each one. The steps of 82 and 34
    // leave 5 units of mortar beside and above a brick of 77 by 29.
    return `<rect x="${brick * 82 - (row % 2) * 41}" y="${318 - row * 34}" width="77" height="29" rx="4" fill="${color}"/>`;
  }).join("");
};

/**
 * The pale shape behind the bricks shows through the gaps as mortar. Its raised part ends at x
 * 200, like the short top row, so a change to that row's count has to be made here too. The heap
 * under the trowel rests at y 182, which is the top of row 4: 318 - 4 * 34.
 */
const bricks = `
  <rect width="640" height="400" fill="#BFDCE6"/>
  <circle cx="540" cy="76" r="38" fill="#FFF3D2"/>
  <path d="M0 190 Q170 130 340 172 T640 150 V400 H0 Z" fill="#9DBF7C"/>
  <path d="M0 180 H640 V350 H0 Z M0 146 H200 V182 H0 Z" fill="#E5D5BF"/>
  <rect y="346" width="640" height="54" fill="#8A6A4A"/>
  ${[0, 1, 2, 3, 4, 5].map(brickRow).join("")}
  <path d="M330 182 q14 -26 44 -20 q34 -10 50 20 z" fill="#D9C8AE"/>
  <path d="M352 166 L424 148 L430 172 Z" fill="#AEB4BF"/><path d="M426 160 l20 -12" stroke="#7A808C" stroke-width="7"/>
  <path d="M446 148 l42 -24" stroke="#7A4B32" stroke-width="16" stroke-linecap="round"/>`;

// The constants' names become part of the file names, for example "charity-meals.png", so renaming
// a constant also renames its picture.
for (const [name, drawing] of Object.entries({ meals, cows, river, community, receipt, report, bricks })) {
  const picture = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 640 400">${drawing}</svg>`;
  // Only the width is given; the height follows from the view box, so 640 by 400 becomes 800 by
  // 500.
  const png = new Resvg(picture, { fitTo: { mode: "width", value: 800 } }).render().asPng();
  // An existing picture is overwritten, but the folder itself is not created: the write throws if
  // it is missing.
  writeFileSync(path.join(folder, `charity-${name}.png`), png);
}
