/*
 * Composes eight scenes as SVG strings, renders them with Resvg and writes them as PNG files.
 * Fragments such as `plant` and `person` are drawn around the origin, and the scenes put them in
 * place with `move`. Every scene begins with a background of 640 by 400 units. SVG paints in
 * document order, so later shapes cover earlier ones and the order of the strings matters. The
 * loop at the end runs as soon as the module is loaded and overwrites the pictures.
 */
import { writeFileSync } from "node:fs";
import path from "node:path";
import { Resvg } from "@resvg/resvg-js";

/** Draws the pictures for the demo community's ads: `npx tsx server/seeds/adPictures.ts`. */
const folder = path.join(__dirname, "pictures");

/**
 * Joins the results for the indexes 0 to count - 1 without a separator. Scattered shapes derive
 * their places from the index instead of random numbers, so each run draws the same picture.
 */
const repeat = (count: number, draw: (index: number) => string) =>
  Array.from({ length: count }, (_, index) => draw(index)).join("");
/**
 * SVG applies the list from right to left: the drawing is scaled, then turned by `turn` degrees,
 * both about its own origin, and moved last. `x` and `y` are therefore not scaled. A plant at
 * (560, 342) with scale 1.15 has a pot 59.8 units wide at its foot instead of 52, and still stands
 * at 342.
 */
const move = (x: number, y: number, drawing: string, scale = 1, turn = 0) =>
  `<g transform="translate(${x} ${y}) rotate(${turn}) scale(${scale})">${drawing}</g>`;

// Objects stand on the origin.

const plant = `
  <path d="M-26 0 h52 l8 -52 h-68 z" fill="#C96F4A"/><rect x="-38" y="-62" width="76" height="14" rx="7" fill="#DB8560"/>
  ${[-58, -30, 0, 30, 58].map((turn, index) => `<path d="M0 0 Q-22 -46 0 -104 Q22 -46 0 0 Z" fill="${index % 2 ? "#5E9150" : "#79AC66"}" transform="translate(0 -58) rotate(${turn})"/>`).join("")}`;
/**
 * Only the trunk and the spacing of its marks follow `height`; the crown keeps its size and ends
 * 92 units above the trunk. The six marks alternate between the sides, a seventh of the height
 * apart. At 150 the last one sits at 18 + 5 * 150 / 7, about 125, so it stays on the trunk.
 */
const birch = (height: number) => `
  <path d="M-9 0 L-6 ${-height} H6 L9 0 Z" fill="#FBF7EE"/>
  ${repeat(6, (index) => `<path d="M${index % 2 ? -7 : 1} ${-18 - index * (height / 7)} h7" stroke="#4A4038" stroke-width="4" stroke-linecap="round"/>`)}
  <ellipse cy="${-height - 20}" rx="50" ry="72" fill="#A9C77B"/><ellipse cx="-16" cy="${-height - 38}" rx="28" ry="40" fill="#C1D994"/>`;
/**
 * Unlike the other objects it reaches a little below the origin, with the bowl down to 8 and the
 * glow to 13, as it floats on water. The halo comes before the flame so as not to dull it.
 */
const lamp = `
  <ellipse cy="4" rx="46" ry="9" fill="#F9C25C" opacity="0.35"/>
  <path d="M-30 -14 H30 Q26 8 0 8 Q-26 8 -30 -14 Z" fill="#B8603C"/><ellipse cy="-14" rx="30" ry="6" fill="#E08F5C"/>
  <circle cy="-34" r="34" fill="#FFD98A" opacity="0.25"/><path d="M0 -58 Q16 -34 0 -16 Q-16 -34 0 -58 Z" fill="#FFE9A8"/>`;
/**
 * About 117 units tall. The head reaches down to -76 and the body up to -78, so they overlap and
 * leave no gap. The hair has to come after the head that it covers.
 */
const person = (clothes: string, hair: string, skin = "#EDBE97") => `
  <path d="M-25 0 Q-30 -74 0 -78 Q30 -74 25 0 Z" fill="${clothes}"/><circle cy="-94" r="18" fill="${skin}"/>
  <path d="M-20 -93 Q-20 -118 0 -117 Q20 -118 20 -93 Q10 -106 0 -106 Q-10 -106 -20 -93 Z" fill="${hair}"/>`;

/**
 * There is no clipping, so the view is fitted to the window pane by its numbers: the hill ends at
 * (414, 204), which is the pane's corner, 232 + 182 and 62 + 142. Whoever moves the pane must move
 * the hill as well. The bars come after the view, and the curtains after the frame.
 */
const room = `
  <rect width="640" height="400" fill="#F6E5CC"/><rect y="306" width="640" height="94" fill="#C99A6C"/>
  <rect x="220" y="50" width="206" height="166" rx="8" fill="#FFF9EC"/><rect x="232" y="62" width="182" height="142" fill="#BFE0E6"/>
  <path d="M232 160 q46 -46 92 -10 t90 -8 v62 h-182 z" fill="#8DB98A"/><circle cx="378" cy="94" r="17" fill="#FFF0B8"/><path d="M323 62 v142 M232 126 h182" stroke="#FFF9EC" stroke-width="8"/>
  <path d="M214 40 q-12 96 -52 174 h-22 V40 z M432 40 q12 96 52 174 h22 V40 z" fill="#EBA77C"/>
  <rect x="176" y="258" width="300" height="74" rx="14" fill="#8C5E3F"/><rect x="188" y="236" width="276" height="66" rx="22" fill="#FFFDF7"/>
  <path d="M262 236 h202 v52 q0 16 -16 16 H262 z" fill="#7FA69B"/><path d="M262 258 h202 M262 280 h202" stroke="#A9C7BE" stroke-width="7"/><rect x="200" y="220" width="74" height="42" rx="16" fill="#F8D6A4"/>
  ${move(560, 342, plant, 1.15)}<rect x="44" y="258" width="84" height="78" rx="6" fill="#A8704A"/><path d="M58 250 h56 M64 240 h48" stroke="#5B7FA8" stroke-width="10" stroke-linecap="round"/><path d="M70 228 h36" stroke="#E8694A" stroke-width="10" stroke-linecap="round"/>`;

const harmonium = `
  <rect width="640" height="400" fill="#F3C98B"/><circle cx="320" cy="180" r="230" fill="#F8DBA8"/><ellipse cx="320" cy="350" rx="270" ry="30" fill="#B5543A"/><ellipse cx="320" cy="344" rx="230" ry="20" fill="#CC6E4C"/>
  <path d="M132 164 H508 L492 110 H148 Z" fill="#6F3F28"/>${repeat(7, (index) => `<path d="M${158 + index * 3} ${116 + index * 7} H${482 - index * 3}" stroke="#9A6040" stroke-width="4"/>`)}
  <rect x="120" y="160" width="400" height="176" rx="12" fill="#8F5434"/><rect x="120" y="296" width="400" height="40" rx="12" fill="#74422A"/>
  <rect x="142" y="214" width="356" height="76" rx="4" fill="#FFFBF0"/>
  ${repeat(17, (index) => `<path d="M${163 + index * 21} 214 v76" stroke="#CBBBA4" stroke-width="2.5"/>`)}
  ${repeat(16, (index) => (index % 7 === 2 || index % 7 === 6 ? "" : `<rect x="${156 + index * 21}" y="214" width="14" height="44" rx="2" fill="#33241E"/>`))}
  ${repeat(7, (index) => `<circle cx="${176 + index * 48}" cy="188" r="10" fill="#F6DFB0"/><circle cx="${176 + index * 48}" cy="188" r="4" fill="#B98C4E"/>`)}
  <g fill="#8F5434"><ellipse cx="560" cy="132" rx="11" ry="8"/><path d="M568 132 V84 l20 12" fill="none" stroke="#8F5434" stroke-width="5"/><ellipse cx="76" cy="118" rx="11" ry="8"/><path d="M84 118 V70" stroke="#8F5434" stroke-width="5"/></g>`;

/**
 * The small cushion is turned about its own centre, 272 + 92 / 2 = 318 and 170 + 72 / 2 = 206.
 * Without these two numbers it would swing around the picture's corner. The button shares the
 * centre, so it needs no turn.
 */
const armchair = `
  <rect width="640" height="400" fill="#DCE5D6"/><rect y="310" width="640" height="90" fill="#B98A62"/><ellipse cx="316" cy="344" rx="220" ry="26" fill="#EFD9B4"/>
  <path d="M212 116 Q214 74 258 74 H382 Q426 74 428 116 V260 H212 Z" fill="#D2784F"/><path d="M236 122 Q238 96 264 96 H376 Q402 96 404 122 V236 H236 Z" fill="#E2916A"/>
  <rect x="206" y="224" width="228" height="66" rx="24" fill="#E9A27D"/><path d="M170 196 q0 -26 26 -26 q28 0 28 28 v104 h-54 z M470 196 q0 -26 -26 -26 q-28 0 -28 28 v104 h54 z" fill="#C4673F"/><rect x="176" y="284" width="288" height="28" rx="10" fill="#B85C37"/>
  <path d="M200 312 l-8 32 M440 312 l8 32" stroke="#6F4630" stroke-width="13" stroke-linecap="round"/><rect x="272" y="170" width="92" height="72" rx="18" fill="#FFF3DC" transform="rotate(-8 318 206)"/><circle cx="318" cy="206" r="15" fill="#7FA69B"/>
  <path d="M540 344 V112" stroke="#5B4636" stroke-width="8"/><path d="M496 120 L514 58 H566 L584 120 Z" fill="#FBE3AE"/><ellipse cx="540" cy="346" rx="34" ry="8" fill="#5B4636"/>${move(88, 344, plant, 1.1)}`;

/**
 * The wheels' centres, (190, 282) and (420, 282), recur in the spokes and the frame, so they have
 * to be changed together. Each line runs through the whole wheel, so six lines in steps of 30
 * degrees make 12 spokes. They reach 72 units out, just into the rim, which begins at 69.
 */
const bicycle = `
  <rect width="640" height="400" fill="#CFE6EA"/><path d="M0 260 Q170 206 330 246 T640 220 V400 H0 Z" fill="#A9C78E"/><path d="M0 330 H640 V400 H0 Z" fill="#E9D3A8"/>
  <rect x="430" y="60" width="210" height="272" fill="#F3D6B8"/><rect x="470" y="100" width="74" height="92" rx="6" fill="#8FB8C4"/><path d="M507 100 v92 M470 146 h74" stroke="#FFF9EC" stroke-width="7"/><rect x="460" y="192" width="94" height="18" rx="6" fill="#A8704A"/>${repeat(5, (index) => `<circle cx="${472 + index * 18}" cy="${188 - (index % 2) * 7}" r="11" fill="${["#E8694A", "#F4B23E", "#E9A0B4"][index % 3]}"/>`)}
  <g fill="none" stroke="#3E3A38" stroke-width="10"><circle cx="190" cy="282" r="74"/><circle cx="420" cy="282" r="74"/></g>
  <g stroke="#9AA3A6" stroke-width="3">${repeat(6, (index) => `<path d="M190 210 V354" transform="rotate(${index * 30} 190 282)"/><path d="M420 210 V354" transform="rotate(${index * 30} 420 282)"/>`)}</g>
  <path d="M190 282 L248 168 H376 L300 282 Z M248 168 L300 282 M376 168 L420 282 M190 282 H300" fill="none" stroke="#2F8F83" stroke-width="12" stroke-linejoin="round"/>
  <path d="M248 168 L238 138 M212 136 h52" stroke="#5B3D2C" stroke-width="13" stroke-linecap="round"/><path d="M376 168 L366 122 q26 -14 46 6" fill="none" stroke="#3E3A38" stroke-width="10" stroke-linecap="round"/>
  <path d="M376 132 h78 l-10 56 h-58 z" fill="#C99361"/><path d="M380 150 h68 M384 168 h60" stroke="#A8704A" stroke-width="5"/><circle cx="394" cy="124" r="14" fill="#F4B23E"/><circle cx="418" cy="118" r="15" fill="#E8694A"/><circle cx="440" cy="126" r="12" fill="#FFF4E0"/>`;

/**
 * The remainders scatter the stars: number 5 lands at 755 % 640 = 115 and 265 % 150 = 115. A y
 * below 150 keeps them in the upper sky. Lamps further down are mostly larger, from 0.45 at 258 to
 * 1.25 at 340, which gives depth.
 */
const river = `
  <rect width="640" height="400" fill="#2C2A57"/><path d="M0 0 H640 V180 H0 Z" fill="#403A74"/><circle cx="500" cy="76" r="34" fill="#FFF0C9"/>
  ${repeat(34, (index) => `<circle cx="${(index * 151) % 640}" cy="${(index * 53) % 150}" r="${1.5 + (index % 3)}" fill="#FFF3D2" opacity="0.7"/>`)}
  <path d="M0 196 h70 v-56 h26 v-34 l22 -34 l22 34 v34 h26 v56 h84 v-28 h52 v28 h130 v-44 l18 -26 l18 26 v44 h172 v40 H0 Z" fill="#1E1C42"/>
  ${repeat(9, (index) => `<rect x="${24 + index * 70}" y="${168 + (index % 3) * 8}" width="11" height="16" rx="3" fill="#FFC865"/>`)}
  <rect y="220" width="640" height="180" fill="#35407A"/>${repeat(18, (index) => `<path d="M${(index * 137) % 620} ${236 + ((index * 31) % 150)} h${40 + (index % 4) * 14}" stroke="#5C6BA8" stroke-width="4" stroke-linecap="round"/>`)}
  ${[
    [86, 300, 0.9],
    [210, 262, 0.55],
    [300, 340, 1.25],
    [430, 284, 0.7],
    [548, 330, 1.05],
    [352, 258, 0.45],
    [150, 372, 1.2],
  ]
    .map(([x = 0, y = 0, size]) => move(x, y, lamp, size))
    .join("")}`;

/**
 * The fringe has 8 arcs of 28.5 units, together 228, exactly the way back from 434 to 206.
 * Changing the width means changing the step too. The nine studs below use the same step. Four
 * lines at 45 degrees give each wheel 8 spokes. People come last, so those on the left stand in
 * front of the rope.
 */
const chariot = `
  <rect width="640" height="400" fill="#FBDDA6"/><circle cx="320" cy="150" r="190" fill="#FFEFC9"/><rect y="330" width="640" height="70" fill="#DDB07C"/>
  <path d="M320 26 V58" stroke="#A8503A" stroke-width="6"/><path d="M320 26 l44 12 l-44 14 z" fill="#E8694A"/>
  <path d="M320 54 Q426 92 420 190 H220 Q214 92 320 54 Z" fill="#D9432F"/><path d="M320 54 Q352 96 350 190 H290 Q288 96 320 54 Z" fill="#F6BE3F"/><path d="M238 126 Q236 156 238 190 H220 Q216 150 238 126 Z M402 126 Q404 156 402 190 H420 Q424 150 402 126 Z" fill="#2F8F83"/>
  <path d="M206 188 H434 ${repeat(8, () => "q-14 24 -28.5 0")} Z" fill="#F6BE3F"/>
  <path d="M226 204 V272 M414 204 V272 M288 204 V272 M352 204 V272" stroke="#A8704A" stroke-width="12"/><path d="M298 272 q0 -50 22 -50 q22 0 22 50 z" fill="#FFF9EC"/><circle cx="320" cy="214" r="11" fill="#5B7FA8"/>
  <rect x="186" y="268" width="268" height="34" rx="8" fill="#B5543A"/>${repeat(9, (index) => `<circle cx="${206 + index * 28.5}" cy="285" r="8" fill="${index % 2 ? "#FFF3D2" : "#F6BE3F"}"/>`)}
  ${[222, 418].map((x) => `<circle cx="${x}" cy="328" r="38" fill="#8C4A30"/><circle cx="${x}" cy="328" r="27" fill="#F6BE3F"/><circle cx="${x}" cy="328" r="9" fill="#8C4A30"/>${repeat(4, (index) => `<path d="M${x} 302 V354" stroke="#8C4A30" stroke-width="5" transform="rotate(${index * 45} ${x} 328)"/>`)}`).join("")}
  <path d="M186 290 Q120 322 20 316" stroke="#F9F0DA" stroke-width="7" fill="none"/>
  ${move(52, 366, person("#F4F0E6", "#2A201C"), 1.02)}${move(108, 372, person("#E8946A", "#5A3424"), 1.02)}${move(152, 362, person("#7FA69B", "#2A201C", "#B97F55"), 0.95)}${move(520, 366, person("#8C6BB1", "#3A2A24", "#C68E63"), 1.02)}${move(578, 372, person("#F2C14E", "#7A4630"), 1.05)}`;

/**
 * Each cloud is a circle with two smaller ones at 0.7 of its radius to the sides: for radius 92 at
 * x = 120, the right one is at 184.4 with radius 55.2. `Number` is there for the types, since the
 * rows mix numbers and strings. The arms precede the body, which hides their lower ends, and odd
 * indexes get a different pose.
 */
const colours = `
  <rect width="640" height="400" fill="#BFE3E8"/><path d="M0 320 H640 V400 H0 Z" fill="#F0D9AE"/>
  ${[
    [120, 130, 92, "#F0669A"],
    [300, 90, 104, "#F8C63D"],
    [500, 130, 96, "#57B894"],
    [210, 210, 80, "#8E6BC4"],
    [410, 214, 84, "#F2803A"],
    [590, 240, 60, "#F0669A"],
    [40, 250, 62, "#57B894"],
  ]
    .map(
      ([x, y, r, fill]) =>
        `<g fill="${fill}" opacity="0.72"><circle cx="${x}" cy="${y}" r="${r}"/><circle cx="${Number(x) + Number(r) * 0.7}" cy="${Number(y) + 18}" r="${Number(r) * 0.6}"/><circle cx="${Number(x) - Number(r) * 0.7}" cy="${Number(y) + 12}" r="${Number(r) * 0.55}"/></g>`,
    )
    .join("")}
  ${repeat(40, (index) => `<circle cx="${(index * 97) % 640}" cy="${(index * 61) % 310}" r="${3 + (index % 4)}" fill="${["#FFF", "#F8C63D", "#F0669A", "#57B894"][index % 4]}"/>`)}
  ${[
    ["#FFFDF7", "#2A201C", "#C68E63"],
    ["#FFF3DC", "#5A3424", "#F0C7A4"],
    ["#FFFDF7", "#2A201C", "#A8704A"],
    ["#F9EBD0", "#7A4630", "#EDBE97"],
  ]
    .map(([clothes = "", hair = "", skin], index) =>
      move(
        140 + index * 120,
        378,
        `<path d="M-20 -60 L${index % 2 ? -52 : -44} -126 M20 -60 L${index % 2 ? 40 : 52} -128" stroke="${skin}" stroke-width="12" stroke-linecap="round"/>${person(clothes, hair, skin)}<circle cx="-8" cy="-42" r="9" fill="#F0669A"/><circle cx="10" cy="-26" r="8" fill="#57B894"/><circle cx="4" cy="-54" r="6" fill="#F8C63D"/>`,
        1.22,
      ),
    )
    .join("")}`;

/**
 * The heights of the nine pennants are listed by hand to follow the sagging string. The list must
 * be as long as the count given to `repeat`, or "undefined" would end up in the path. Birches with
 * a smaller scale also stand higher up and so look further away.
 */
const camp = `
  <rect width="640" height="400" fill="#CBE3DF"/><circle cx="110" cy="84" r="38" fill="#FFF0C2"/><path d="M0 250 Q150 186 320 234 T640 206 V400 H0 Z" fill="#8FB583"/><path d="M0 300 Q220 262 420 296 T640 282 V400 H0 Z" fill="#75A069"/>
  ${move(72, 304, birch(150), 1.05)}${move(580, 300, birch(170), 1.1)}${move(508, 286, birch(130), 0.85)}${move(146, 284, birch(120), 0.75)}
  <path d="M206 340 L308 166 L410 340 Z" fill="#F2A24B"/><path d="M308 166 L410 340 H444 L330 156 Z" fill="#CF7B2E"/><path d="M276 340 L308 212 L340 340 Z" fill="#6B3A20"/><path d="M308 166 V140" stroke="#6B3A20" stroke-width="5"/><path d="M308 140 l34 9 l-34 11 z" fill="#D9432F"/>
  <path d="M146 190 Q230 224 308 168 Q400 226 506 178" stroke="#FFF9EC" stroke-width="3" fill="none"/>${repeat(9, (index) => `<path d="M${176 + index * 36} ${[196, 200, 196, 186, 182, 194, 200, 200, 194][index]} l9 17 l9 -17 z" fill="${["#D9432F", "#F6D365", "#5B7FA8"][index % 3]}"/>`)}
  ${move(466, 366, `<path d="M-36 4 L36 -8 M-36 -8 L36 4" stroke="#6B4229" stroke-width="11" stroke-linecap="round"/><path d="M0 -70 Q30 -34 20 -14 Q0 4 -20 -14 Q-28 -34 0 -70 Z" fill="#F2803A"/><path d="M0 -42 Q14 -22 8 -10 Q0 -2 -8 -10 Q-12 -22 0 -42 Z" fill="#FFE08A"/>`)}
  ${move(536, 374, person("#5B7FA8", "#7A4630"), 0.85)}${move(398, 382, person("#E9C46A", "#3A2A24"), 0.85)}`;

/**
 * The keys become file names, so `room` is written to ad-room.png and renaming a constant here
 * renames its file.
 */
const pictures = { room, harmonium, armchair, bicycle, river, chariot, colours, camp };
for (const [name, drawing] of Object.entries(pictures)) {
  // A standalone SVG needs the namespace. The view box sets the units in which all scenes are
  // drawn.
  const picture = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 640 400">${drawing}</svg>`;
  // Scales by 800 / 640 = 1.25, which makes the pictures 800 by 500 pixels.
  const png = new Resvg(picture, { fitTo: { mode: "width", value: 800 } }).render().asPng();
  // The folder has to exist already, because `writeFileSync` doesn't create it.
  writeFileSync(path.join(folder, `ad-${name}.png`), png);
}
