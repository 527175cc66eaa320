/*
 * Builds four course covers as SVG text on a 640 by 400 canvas and writes them as PNG files to the
 * "pictures" folder beside this script. Single figures and objects come from functions that take a
 * position, and rows, rings and scattered details come from a helper that calls a drawing function
 * with a running index. Irregular patterns are derived from that index by remainders instead of
 * random numbers, so a new run composes the same drawings. The scenes are evaluated as the module
 * loads and need their helpers defined above them. The final loop then renders one scene at a
 * time.
 */
import { writeFileSync } from "node:fs";
import path from "node:path";
import { Resvg } from "@resvg/resvg-js";

/** Draws the covers of the courses: `npx tsx server/seeds/coursePictures.ts`. */
const folder = path.join(__dirname, "pictures");

/**
 * Joins the pieces without a separator, because an array placed directly in a template would add
 * commas to the markup. The index starts at 0, so a callback that multiplies it puts its first
 * piece at the base position, and a count of 0 gives an empty string.
 */
const repeat = (count: number, draw: (index: number) => string) =>
  Array.from({ length: count }, (_, index) => draw(index)).join("");

/**
 * The point (x, y) lies in the upper part of the trunk, not at the hooves: the legs reach up to 94
 * units below it and the muzzle 112 to the right. At (470, 266) that is y 360 and x 582. The
 * group's fill colours the trunk, neck and ear, while the mane and eye set their own. The mane has
 * to follow the neck, or it would be covered.
 */
const horse = (x: number, y: number) => `
  <g transform="translate(${x} ${y})" fill="#FFF6E4">
    <path d="M-74 14 Q-92 30 -86 62" stroke="#F3D9B4" stroke-width="9" fill="none" stroke-linecap="round"/>
    <path d="M-56 34 L-66 92 M-36 36 L-30 94 M34 34 L26 92 M52 28 L78 76" stroke="#FFF6E4" stroke-width="13" stroke-linecap="round"/>
    <ellipse cx="-6" cy="14" rx="70" ry="32"/>
    <path d="M28 6 Q46 -40 64 -62 L94 -52 Q112 -40 112 -28 Q94 -22 84 -32 Q78 -2 58 26 Z"/>
    <path d="M66 -62 L68 -80 L80 -62 Z"/>
    <path d="M34 -6 Q40 -44 64 -62 Q48 -58 34 -36 Q24 -20 24 -4 Z" fill="#E9B872"/>
    <circle cx="88" cy="-42" r="3.5" fill="#3A2440"/>
  </g>`;

/**
 * Each spoke is a line from the centre straight up to the rim, turned by its index times 45
 * degrees, so eight of them complete the circle. A different count needs a different angle. Rim
 * and spokes inherit the group's stroke colour. The hub comes last and hides the point where the
 * spokes meet. Only the radius follows the size: the stroke widths and the hub's radius of 11 are
 * fixed, so a very small wheel would be mostly hub.
 */
const wheel = (x: number, y: number, size: number) => `
  <g transform="translate(${x} ${y})" stroke="#7A3B2E" fill="none">
    <circle r="${size}" stroke-width="10" fill="#F2B35A" fill-opacity="0.25"/>
    ${repeat(8, (index) => `<path d="M0 0 V${-size}" stroke-width="5" transform="rotate(${index * 45})"/>`)}
    <circle r="11" fill="#D4AF37" stroke-width="4"/>
  </g>`;

/** Krishna and Arjuna in the chariot, between the armies. */
const gita = `
  <defs><linearGradient id="dawn" x2="0" y2="1"><stop stop-color="#3F2A63"/><stop offset="0.55" stop-color="#D5677A"/><stop offset="1" stop-color="#FFC27A"/></linearGradient></defs>
  <rect width="640" height="400" fill="url(#dawn)"/>
  <circle cx="330" cy="262" r="112" fill="#FFE3A8"/><circle cx="330" cy="262" r="160" fill="#FFE3A8" opacity="0.2"/>
  <g stroke="#51305F" stroke-width="4" opacity="0.7">
    ${repeat(11, (index) => `<path d="M${14 + index * 15} 318 V${216 + ((index * 37) % 40)}"/><path d="M${478 + index * 15} 318 V${216 + ((index * 53) % 40)}"/>`)}
  </g>
  <path d="M0 300 Q90 270 190 304 T640 292 V400 H0 Z" fill="#8B4A55"/>
  <path d="M0 338 Q220 316 640 344 V400 H0 Z" fill="#66374B"/>
  <path d="M232 250 V96" stroke="#D4AF37" stroke-width="7" stroke-linecap="round"/>
  <path d="M232 98 Q186 84 158 108 Q178 118 164 138 Q196 128 232 140 Z" fill="#F08A3C"/>
  <path d="M160 244 Q164 300 226 302 H332 Q352 300 352 270 L336 264 Q330 276 304 276 H240 Q196 274 190 240 Z" fill="#D4AF37"/>
  <path d="M174 262 Q190 300 226 302 H332 Q352 300 352 270" stroke="#9C6A1E" stroke-width="5" fill="none"/>
  <g>
    <path d="M204 274 Q200 206 228 202 Q256 206 254 276 Z" fill="#E9E2F4"/>
    <circle cx="229" cy="182" r="19" fill="#C98A5E"/><path d="M209 180 a20 20 0 0 1 40 0 q-20 -12 -40 0 z" fill="#7E4F9E"/>
    <path d="M276 276 Q272 206 298 202 Q326 206 326 274 Z" fill="#F7C531"/>
    <circle cx="299" cy="182" r="19" fill="#5B83C4"/><path d="M279 181 a20 20 0 0 1 40 0 q-20 -12 -40 0 z" fill="#2A1D3A"/>
    <path d="M308 164 Q322 140 336 138 Q336 156 312 168 Z" fill="#3FA58A"/><circle cx="328" cy="146" r="4" fill="#24407A"/>
    <path d="M312 222 L352 244" stroke="#5B83C4" stroke-width="11" stroke-linecap="round"/>
  </g>
  ${wheel(250, 312, 40)}
  <path d="M346 268 L424 272 M352 244 Q430 210 512 226" stroke="#7A3B2E" stroke-width="5" fill="none"/>
  ${horse(470, 266)}`;

/** Shukadeva speaks to the king and the sages by the river. */
const listener = (x: number, y: number, robe: string, skin: string, hair: string) => `
  <g transform="translate(${x} ${y})">
    <path d="M-38 56 Q-34 0 0 -2 Q34 0 38 56 Q0 70 -38 56 Z" fill="${robe}"/>
    <circle cy="-22" r="19" fill="${skin}"/><path d="M-19 -24 a19 19 0 0 1 38 0 q-19 -13 -38 0 z" fill="${hair}"/>
    <circle cy="-45" r="8" fill="${hair}"/>
  </g>`;

/**
 * The remainders scatter 22 stars: index 5 gets x 745 % 640 = 105, y 12 + 355 % 150 = 67 and
 * radius 3.5. The strings under the tree use the same remainder for their length and for the ball
 * at the end; for index 1 the string stops at 165 and the ball is centred at 171, so the two
 * expressions must stay equal. The tree is painted over the stars, and the book over the central
 * figure. The pale circle follows both and tints them, while the four outer listeners come after
 * it and keep their full colours.
 */
const bhagavatam = `
  <defs><linearGradient id="night" x2="0" y2="1"><stop stop-color="#16324F"/><stop offset="1" stop-color="#3F7C85"/></linearGradient></defs>
  <rect width="640" height="400" fill="url(#night)"/>
  <g fill="#FFF4D0">${repeat(22, (index) => `<circle cx="${(index * 149) % 640}" cy="${12 + ((index * 71) % 150)}" r="${1.5 + (index % 3)}"/>`)}</g>
  <path d="M540 38 a36 36 0 1 0 34 50 a32 32 0 1 1 -34 -50 Z" fill="#FFF4D0"/>
  <path d="M0 226 H640 V300 H0 Z" fill="#6FB6C4"/><path d="M60 240 H130 M470 238 H560 M520 252 H610" stroke="#FFF" stroke-width="4" opacity="0.45" stroke-linecap="round"/>
  <path d="M0 272 Q160 244 330 256 T640 264 V400 H0 Z" fill="#2E5F55"/>
  <path d="M284 262 Q300 170 286 96 H354 Q338 170 356 262 Z" fill="#6B4632"/>
  <g fill="#3E7D4F"><circle cx="320" cy="70" r="84"/><circle cx="236" cy="86" r="58"/><circle cx="404" cy="86" r="58"/></g>
  <g fill="#5DA063"><circle cx="300" cy="48" r="52"/><circle cx="224" cy="74" r="34"/><circle cx="392" cy="70" r="36"/></g>
  ${repeat(5, (index) => `<path d="M${204 + index * 56} 128 v${24 + ((index * 13) % 22)}" stroke="#5DA063" stroke-width="4"/><circle cx="${204 + index * 56}" cy="${158 + ((index * 13) % 22)}" r="8" fill="#F2A33A"/>`)}
  <ellipse cx="320" cy="290" rx="64" ry="15" fill="#C9803F"/>
  ${listener(320, 232, "#F7E3BF", "#B97F55", "#2A201C")}
  <path d="M296 262 L320 270 L344 262 V284 L320 292 L296 284 Z" fill="#FFFDF4"/><path d="M320 270 V292" stroke="#D8B98A" stroke-width="3"/>
  <circle cx="320" cy="226" r="78" fill="#FFE7A3" opacity="0.16"/>
  ${listener(86, 306, "#E07A3F", "#8A5A3C", "#EDE7DD")}${listener(176, 328, "#F2B84B", "#C98A5E", "#4B3328")}
  ${listener(468, 322, "#9A4F8C", "#B97F55", "#D4AF37")}${listener(558, 304, "#E07A3F", "#C98A5E", "#EDE7DD")}`;

/** Beads, a drum and cymbals by a window in the morning. */
const practice = `
  <rect width="640" height="400" fill="#F3DFC6"/>
  <path d="M0 300 H640 V400 H0 Z" fill="#B98258"/><path d="M0 300 H640" stroke="#9C6A44" stroke-width="5"/>
  <path d="M210 262 V120 Q210 26 320 26 Q430 26 430 120 V262 Z" fill="#8CC3D9"/>
  <path d="M210 214 Q270 176 330 206 T430 190 V262 H210 Z" fill="#7FAE74"/>
  <circle cx="364" cy="112" r="34" fill="#FFE69A"/><circle cx="364" cy="112" r="54" fill="#FFE69A" opacity="0.35"/>
  <path d="M210 262 V120 Q210 26 320 26 Q430 26 430 120 V262 Z M320 26 V262 M210 150 H430" stroke="#A8643D" stroke-width="12" fill="none"/>
  <path d="M186 262 H454 V284 H186 Z" fill="#C98A5E"/>
  <path d="M178 20 Q214 120 168 262 L118 262 V20 Z M462 20 Q426 120 472 262 L522 262 V20 Z" fill="#E8925A" opacity="0.85"/>
  <g transform="translate(126 320) rotate(-8)">
    <path d="M-74 -22 Q0 -62 74 -30 L74 30 Q0 62 -74 22 Z" fill="#A4502F"/>
    ${repeat(6, (index) => `<path d="M${-66 + index * 26} -26 L${-53 + index * 26} 28" stroke="#F2C879" stroke-width="4"/>`)}
    <ellipse cx="74" rx="13" ry="31" fill="#F7E7CC"/><ellipse cx="74" rx="6" ry="14" fill="#3B2A26"/><ellipse cx="-74" rx="9" ry="23" fill="#E3C9A4"/>
  </g>
  <g>
    ${repeat(26, (index) => {
      const angle = (index / 26) * 2 * Math.PI;
      return `<circle cx="${Math.round(332 + 76 * Math.cos(angle))}" cy="${Math.round(336 + 30 * Math.sin(angle))}" r="8.5" fill="${index % 2 ? "#7A4B32" : "#955F3F"}"/>`;
    })}
    <circle cx="410" cy="340" r="13" fill="#5D3626"/><path d="M420 346 l26 14 M420 346 l22 22 M420 346 l12 26" stroke="#D9573F" stroke-width="5" stroke-linecap="round"/>
  </g>
  <g><path d="M516 326 Q546 292 576 330" stroke="#D9573F" stroke-width="5" fill="none"/>
    <ellipse cx="514" cy="340" rx="31" ry="17" fill="#E7B93F"/><ellipse cx="514" cy="334" rx="13" ry="7" fill="#FBE08C"/>
    <ellipse cx="580" cy="346" rx="31" ry="17" fill="#D4A52F"/><ellipse cx="580" cy="340" rx="13" ry="7" fill="#FBE08C"/></g>`;

/**
 * Only the horizontal position varies. The glass ends at y 86 + 52 = 138, exactly the top of the
 * kitchen's shelf, so moving the shelf means changing the numbers here. The x is the left edge of
 * the glass; with a width of 44 and starts 58 apart, the jars stand 14 units from each other. The
 * contents are inset by 5 on both sides.
 */
const jar = (x: number, color: string) =>
  `<rect x="${x}" y="86" width="44" height="52" rx="9" fill="#FFF" opacity="0.85"/><rect x="${x + 5}" y="104" width="34" height="29" rx="6" fill="${color}"/><rect x="${x + 3}" y="76" width="38" height="13" rx="5" fill="#A8643D"/>`;
/**
 * The wisp climbs from y 204 to y 158 and on to y 116, swaying left and then right. The kitchen
 * draws these wisps before the pot, whose dark rim then covers their lowest part, so the steam
 * seems to come from behind the rim. Drawn after the pot, they would lie across it.
 */
const puff = (x: number) =>
  `<path d="M${x} 204 q-16 -24 0 -46 t0 -42" stroke="#FFF" stroke-width="8" stroke-linecap="round" fill="none" opacity="0.6"/>`;

/** A pot on the fire, spices on the shelf, and a small plate for the altar. */
const kitchen = `
  <rect width="640" height="400" fill="#2F6F6A"/>
  <g stroke="#3C827C" stroke-width="4">${repeat(9, (index) => `<path d="M${index * 80} 0 V292"/>`)}<path d="M0 64 H640 M0 178 H640"/></g>
  <rect y="292" width="640" height="108" fill="#D9A066"/><path d="M0 292 H640" stroke="#B97F45" stroke-width="7"/>
  <rect x="40" y="138" width="250" height="12" rx="5" fill="#8A5633"/>
  ${jar(52, "#E3A21A")}${jar(110, "#C2452D")}${jar(168, "#7F9A3D")}${jar(226, "#8A5A34")}
  <path d="M560 0 V60" stroke="#D9B98A" stroke-width="4"/>
  <g transform="translate(560 58)">${repeat(5, (index) => `<path d="M0 0 q-18 34 0 66 q18 -32 0 -66 z" fill="${index % 2 ? "#7FB069" : "#64984F"}" transform="rotate(${index * 27 - 54})"/>`)}</g>
  ${[292, 336, 380].map(puff).join("")}
  <path d="M224 216 H448 V282 Q448 326 402 326 H270 Q224 326 224 282 Z" fill="#C97B3A"/>
  <path d="M224 216 H262 V326 Q224 322 224 282 Z" fill="#E09A55"/>
  <path d="M224 240 h-26 q-14 0 -14 16 v10 M448 240 h26 q14 0 14 16 v10" stroke="#8A4E22" stroke-width="11" fill="none" stroke-linecap="round"/>
  <ellipse cx="336" cy="216" rx="112" ry="23" fill="#8A4E22"/><ellipse cx="336" cy="218" rx="100" ry="17" fill="#F0B93A"/>
  <g fill="#7F9A3D"><ellipse cx="296" cy="216" rx="9" ry="4"/><ellipse cx="362" cy="224" rx="9" ry="4"/><ellipse cx="392" cy="214" rx="8" ry="4"/></g><circle cx="328" cy="212" r="5" fill="#C2452D"/>
  <path d="M386 214 L470 118" stroke="#8A5633" stroke-width="12" stroke-linecap="round"/>
  <g><ellipse cx="548" cy="346" rx="72" ry="22" fill="#B5B9BE"/><ellipse cx="548" cy="340" rx="66" ry="18" fill="#E6E9EB"/>
    <ellipse cx="526" cy="332" rx="24" ry="13" fill="#FFFDF4"/><ellipse cx="566" cy="336" rx="18" ry="9" fill="#F0B93A"/>
    <g transform="translate(548 314)" fill="#E8694A">${repeat(5, (index) => `<ellipse cy="-9" rx="6" ry="9" transform="rotate(${index * 72})"/>`)}<circle r="5" fill="#F7C531"/></g></g>
  <g transform="translate(110 344)"><path d="M-64 -12 H64 Q58 30 0 30 Q-58 30 -64 -12 Z" fill="#F4E3CB"/><ellipse cy="-12" rx="64" ry="15" fill="#FFFDF4"/>${repeat(9, (index) => `<ellipse cx="${-42 + index * 10}" cy="${-15 + (index % 3) * 4}" rx="6" ry="3" fill="#EAD9BD"/>`)}</g>`;

// The keys of this object become the file names, so the scene "gita" is saved as
// "course-gita.png". A new cover needs a constant with its shapes and an entry here.
for (const [name, drawing] of Object.entries({ gita, bhagavatam, practice, kitchen })) {
  // The scenes contain only inner shapes, so the root element is added here. Since every scene
  // gets a document of its own, gradient names such as "dawn" and "night" need to be unique only
  // within one scene.
  const picture = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 640 400">${drawing}</svg>`;
  // The scale is 800 / 640 = 1.25, which makes every cover 500 pixels high.
  const png = new Resvg(picture, { fitTo: { mode: "width", value: 800 } }).render().asPng();
  // Replaces an earlier picture of the same name. The folder must already exist, as writing a file
  // does not create it.
  writeFileSync(path.join(folder, `course-${name}.png`), png);
}
