/** Animated scenes of 640 by 360 that loop seamlessly. `moment` runs from 0 to 1. */
type Scene = (moment: number) => string;

const turn = 2 * Math.PI;
/**
 * A sine that takes one loop. A scene may multiply `moment` only by whole numbers, since 2.5 would
 * end half a period off at the seam. The delay is a share of the sine's own period: 0.25 starts at
 * the peak.
 */
const wave = (moment: number, delay = 0) => Math.sin(turn * (moment + delay));
/**
 * Callers join the result with an empty string, because an array put straight into a template
 * would bring commas into the markup.
 */
const count = <Item>(length: number, draw: (index: number) => Item) =>
  Array.from({ length }, (_, index) => draw(index));

/**
 * Covers the whole picture, so it comes first in a scene. Three colours get the offsets 0, 0.5 and
 * 1; a single one would divide 0 by 0. Scenes inlined in one page need different ids, as url(#id)
 * searches the whole document.
 */
const sky = (id: string, ...colors: string[]) => `
  <defs><linearGradient id="${id}" x2="0" y2="1">
    ${colors.map((color, index) => `<stop offset="${index / (colors.length - 1)}" stop-color="${color}"/>`).join("")}
  </linearGradient></defs>
  <rect width="640" height="360" fill="url(#${id})"/>`;

/**
 * Imitates a blur with three stacked discs: the outer ring has an opacity of 0.16, the middle,
 * where all overlap, 1 - 0.84 ** 3, about 0.41.
 */
const glow = (x: number, y: number, size: number, color: string) =>
  [1, 0.72, 0.46]
    .map((part) => `<circle cx="${x}" cy="${y}" r="${size * part}" fill="${color}" opacity="0.16"/>`)
    .join("");

/**
 * A `lift` of 7 puts the wing tips 7 units above the body and -7 as far below, because y grows
 * downwards.
 */
const bird = (x: number, y: number, lift: number, size = 1) => `
  <path d="M-16 ${-lift} Q-7 ${-8 - lift / 2} 0 0 Q7 ${-8 - lift / 2} 16 ${-lift}" transform="translate(${x} ${y}) scale(${size})"
    stroke="#5B3A4E" stroke-width="3.4" stroke-linecap="round" fill="none"/>`;

/**
 * Later shapes cover earlier ones, so the hills hide the sun's lower edge. Glow and disc repeat
 * one height formula and have to change together. The lines of light stay centred on x 320, and
 * their half widths shrink to 0.44 of the full value, for the first from 120 to 52.8.
 */
const dawn: Scene = (moment) => `
  ${sky("dawn", "#F08A6E", "#F9B97E", "#FFE3AE")}
  ${glow(320, 168 + 5 * wave(moment), 150, "#FFF3CF")}<circle cx="320" cy="${168 + 5 * wave(moment)}" r="52" fill="#FFF6DA"/>
  ${count(5, (index) => bird(150 + index * 62 + 14 * wave(moment, index / 9), 74 + ((index * 37) % 44), 7 * wave(moment * 4, index / 5), 0.8 + (index % 3) * 0.15)).join("")}
  <path d="M0 214 L92 128 L168 196 L250 138 L340 206 L448 118 L540 196 L640 146 V260 H0 Z" fill="#B5708A"/>
  <path d="M0 236 Q120 176 250 220 T470 214 T640 226 V270 H0 Z" fill="#7E5577"/>
  <rect y="246" width="640" height="114" fill="#5C6E9E"/>
  <g stroke="#FFE3AE" stroke-linecap="round" opacity="0.85">
    ${count(7, (index) => {
      const width = (120 - index * 9) * (0.72 + 0.28 * wave(moment * 2, index / 4));
      return `<path d="M${320 - width} ${258 + index * 14} H${320 + width}" stroke-width="${5 - index * 0.3}"/>`;
    }).join("")}
  </g>`;

const temple = (x: number, y: number, size: number, color: string, light: string) => `
  <g transform="translate(${x} ${y}) scale(${size})" fill="${color}">
    <path d="M-50 0 V-44 H50 V0 Z M-40 -44 Q-36 -104 0 -142 Q36 -104 40 -44 Z"/>
    <path d="M-78 0 V-26 H-46 V0 Z M46 0 V-26 H78 V0 Z M-74 -26 Q-62 -60 -50 -26 Z M50 -26 Q62 -60 74 -26 Z"/>
    <path d="M-4 -140 h8 v-18 h-8 z"/><path d="M-13 0 V-24 Q0 -40 13 -24 V0 Z" fill="${light}"/>
  </g>`;

/**
 * A lamp crosses from x -60 to 700 in one loop and jumps back unseen, as it reaches at most about
 * 41 units to either side. Lamps lower in the picture are larger, 0.55 at y 250 and 1.2 at about y
 * 334, and so look nearer. The water starts at y 222 and covers the feet of the temples, which
 * stand at 226.
 */
const river: Scene = (moment) => `
  ${sky("river", "#2E2A5A", "#6A4A86", "#E28A7A")}
  ${count(26, (index) => `<circle cx="${(index * 149) % 640}" cy="${(index * 47) % 120}" r="${1.2 + (index % 3) * 0.7}" fill="#FFF3D2" opacity="${0.5 + 0.4 * wave(moment * 2, index / 7)}"/>`).join("")}
  ${temple(126, 226, 0.9, "#3B2B57", "#FFC766")}${temple(300, 226, 0.66, "#4A3566", "#FFC766")}${temple(520, 226, 1.08, "#33264F", "#FFC766")}
  <rect y="222" width="640" height="138" fill="#3D3F7A"/><path d="M0 222 H640" stroke="#F2A57F" stroke-width="4" opacity="0.7"/>
  ${count(9, (index) => {
    const x = (((index * 83) / 640 + moment) % 1) * 760 - 60;
    const y = 250 + ((index * 41) % 92) + 2.5 * wave(moment * 3, index / 5);
    const size = 0.55 + (y - 250) / 130;
    return `<g transform="translate(${x} ${y}) scale(${size})">
      <ellipse cy="12" rx="34" ry="6" fill="#FFC766" opacity="0.25"/><circle cy="-8" r="19" fill="#FFC766" opacity="0.3"/>
      <path d="M-18 0 Q0 18 18 0 Z" fill="#D9774F"/><path d="M0 -20 Q8 -7 0 -1 Q-8 -7 0 -20 Z" fill="#FFE9A8"/></g>`;
  }).join("")}`;

/**
 * `sway`, from -1 to 1, moves the tip by up to 9 units, the sides by 5 and the foot not at all, so
 * the flame bends instead of sliding.
 */
const flame = (x: number, y: number, size: number, sway: number) => `
  <g transform="translate(${x} ${y}) scale(${size})">
    <circle cy="-34" r="62" fill="#F7B84B" opacity="0.16"/><circle cy="-34" r="38" fill="#F7B84B" opacity="0.24"/>
    <path d="M${sway * 9} -84 Q${24 + sway * 5} -40 18 -18 Q12 0 0 0 Q-12 0 -18 -18 Q${-24 + sway * 5} -40 ${sway * 9} -84 Z" fill="#FFB238"/>
    <path d="M${sway * 6} -54 Q12 -26 8 -12 Q5 -3 0 -3 Q-5 -3 -8 -12 Q-12 -26 ${sway * 6} -54 Z" fill="#FFF1C4"/>
    <path d="M-44 -4 Q0 14 44 -4 Q38 34 0 35 Q-38 34 -44 -4 Z" fill="#C9653B"/><path d="M-44 -4 Q0 14 44 -4" stroke="#F3B66B" stroke-width="5" fill="none" stroke-linecap="round"/>
  </g>`;

/**
 * Sparks rise from y 250 to 10. Half a sine makes their opacity 0 at both ends and 0.7 halfway,
 * which hides the jump back. The flames sway two or three times a loop, both whole numbers, so the
 * loop closes.
 */
const lamps: Scene = (moment) => `
  ${sky("lamps", "#2C1733", "#4C2444", "#7A3A45")}
  <rect y="268" width="640" height="92" fill="#5A2B3D"/><path d="M0 268 H640" stroke="#8E4A4E" stroke-width="4"/>
  ${count(5, (index) => flame(72 + index * 124, 262 + (index % 2) * 22, 0.78 + (index % 2) * 0.22, wave(moment * (2 + (index % 2)), index / 5))).join("")}
  ${count(14, (index) => `<circle cx="${(index * 97 + 30) % 640}" cy="${250 - ((moment + index / 14) % 1) * 240}" r="${1.5 + (index % 3)}" fill="#FFD98A" opacity="${0.7 * Math.sin(Math.PI * ((moment + index / 14) % 1))}"/>`).join("")}`;

/**
 * `lean` serves twice: it shifts the head by that many units and turns it by as many degrees, so
 * the blossom tilts the way the stem bends.
 */
const flower = (x: number, foot: number, height: number, lean: number, color: string, size: number) => `
  <path d="M${x} ${foot} Q${x} ${foot - height / 2} ${x + lean} ${foot - height}" stroke="#37704A" stroke-width="8" fill="none" stroke-linecap="round"/>
  <path d="M${x} ${foot - height * 0.3} q26 -26 42 -2 q-22 18 -42 2 z" fill="#4C8A5C"/>
  <g transform="translate(${x + lean} ${foot - height}) rotate(${lean}) scale(${size})" fill="${color}">
    ${count(8, (index) => `<ellipse cy="-27" rx="13" ry="24" transform="rotate(${index * 45})"/>`).join("")}<circle r="15" fill="#FFE9A8"/></g>`;

/**
 * The butterfly's tilt runs a quarter period ahead of its sideways flight: 18 degrees while
 * crossing the middle to the right, none at the turning points. The flowers stand at y 372, below
 * the edge at 360, so their feet stay out of view.
 */
const garden: Scene = (moment) => {
  // The height swings twice for each swing from side to side, which gives a lying figure eight:
  // (320, 96) at 0, (540, 96) at 0.25 and the middle again at 0.5.
  const [x, y] = [320 + 220 * wave(moment), 96 + 34 * wave(moment * 2)];
  // The absolute value makes 24 wing beats out of 12 periods, and the 0.35 keeps the wings from
  // vanishing.
  const wing = 0.35 + 0.65 * Math.abs(wave(moment * 12));
  return `
  ${sky("garden", "#BFE3E0", "#E4F2D6")}${glow(540, 70, 90, "#FFF6DA")}<circle cx="540" cy="70" r="34" fill="#FFF6DA"/>
  <path d="M0 230 Q160 170 330 222 T640 206 V360 H0 Z" fill="#9CC793"/><path d="M0 286 Q200 240 400 280 T640 270 V360 H0 Z" fill="#6FA874"/>
  ${["#F26D5B", "#F7B93E", "#C2366B", "#F4F0E6", "#F28C4E", "#9B6BC0", "#F26D5B"].map((color, index) => flower(58 + index * 88, 372, 118 + ((index * 53) % 74), 9 * wave(moment, index / 8), color, 0.82 + (index % 3) * 0.16)).join("")}
  <g transform="translate(${x} ${y}) rotate(${18 * wave(moment, 0.25)})"><ellipse cx="${-15 * wing}" cy="-4" rx="${18 * wing}" ry="21" fill="#E8694A"/><ellipse cx="${15 * wing}" cy="-4" rx="${18 * wing}" ry="21" fill="#F2A33A"/><path d="M0 -16 V18" stroke="#4A2A2A" stroke-width="5" stroke-linecap="round"/></g>`;
};

const steam = (x: number, moment: number, delay: number) => {
  // Goes from 0 to 1 and starts again. The opacity, 0.75 times half a sine, is 0 at both ends, so
  // the jump from y 66 back to 150 isn't seen.
  const rise = (moment + delay) % 1;
  const y = 150 - rise * 84;
  return `<path d="M${x} ${y + 40} q${14 * wave(moment, delay)} -16 0 -30 t0 -30" stroke="#FFF" stroke-width="9" stroke-linecap="round" fill="none" opacity="${0.75 * Math.sin(Math.PI * rise)}"/>`;
};

/**
 * The steam is drawn before lid and pot and so comes from behind them. Its delays lie about a
 * third of a loop apart: when one wisp fades out, the other two are clearly visible.
 */
const kitchen: Scene = (moment) => `
  ${sky("kitchen", "#FBE6C4", "#F6D09E")}
  <rect x="56" y="36" width="150" height="130" rx="10" fill="#BFE0E6"/><path d="M56 130 q40 -34 78 -8 t72 -10 v44 q0 10 -10 10 H66 q-10 0 -10 -10 z" fill="#8DB98A"/><path d="M131 36 V166 M56 100 H206" stroke="#FFF8EC" stroke-width="7"/>
  <rect y="262" width="640" height="98" fill="#C1805A"/><path d="M0 262 H640" stroke="#DDA47C" stroke-width="6"/>
  ${[0, 0.33, 0.66].map((delay, index) => steam(292 + index * 42, moment, delay)).join("")}
  <g transform="translate(0 ${1.5 * wave(moment * 6)})"><path d="M236 176 H432 L426 190 H242 Z" fill="#F0B65A"/><circle cx="334" cy="170" r="10" fill="#B5543A"/></g>
  <path d="M224 190 H444 V252 Q444 284 410 284 H258 Q224 284 224 252 Z" fill="#5B7FB8"/><path d="M200 212 h24 M444 212 h24" stroke="#46659A" stroke-width="14" stroke-linecap="round"/><path d="M244 206 V246" stroke="#89A8D6" stroke-width="9" stroke-linecap="round"/>
  <ellipse cx="114" cy="300" rx="74" ry="19" fill="#FFF8EC"/>${count(3, (index) => `<ellipse cx="${108 + index * 6}" cy="${292 - index * 9}" rx="52" ry="11" fill="${["#D99A55", "#E5AE6A", "#F0C384"][index]}"/>`).join("")}
  <ellipse cx="546" cy="302" rx="66" ry="18" fill="#FFF8EC"/><g><circle cx="522" cy="286" r="17" fill="#E8694A"/><circle cx="556" cy="280" r="17" fill="#F2A33A"/><circle cx="578" cy="292" r="14" fill="#8DB06A"/></g>`;

/**
 * The crown turns around the foot of the trunk, not its own middle, so it also moves sideways: 2.4
 * degrees shift the top circle, 104 units up, by about 4.4 units before scaling.
 */
const tree = (x: number, y: number, size: number, sway: number, color: string) => `
  <g transform="translate(${x} ${y}) scale(${size})"><path d="M-5 0 L-3 -64 H3 L5 0 Z" fill="#5B4636"/>
    <g fill="${color}" transform="rotate(${sway})"><circle cy="-104" r="38"/><circle cx="-26" cy="-78" r="32"/><circle cx="26" cy="-78" r="32"/></g></g>`;

/**
 * Rings start without size and end without opacity, which hides their restart. Drops fall three or
 * four times a loop from y -30 to 370; their streaks are 18 units long, so they appear and vanish
 * outside the picture. With factors other than whole numbers the drops would jump at the seam.
 */
const rain: Scene = (moment) => `
  ${sky("rain", "#5F8296", "#9DB9B4", "#C8D8BF")}
  ${count(8, (index) => tree(30 + index * 86, 236 + ((index * 29) % 30), 1.1 + (index % 3) * 0.2, 2.4 * wave(moment, index / 8), ["#4E7F66", "#5E9474", "#41705C"][index % 3] as string)).join("")}
  <path d="M0 240 Q180 212 340 240 T640 232 V360 H0 Z" fill="#507C5E"/><ellipse cx="318" cy="312" rx="226" ry="36" fill="#8FB4BE"/>
  ${count(6, (index) => {
    const age = (moment * 2 + index / 6) % 1;
    return `<ellipse cx="${160 + ((index * 127) % 320)}" cy="${300 + ((index * 17) % 26)}" rx="${34 * age}" ry="${9 * age}" stroke="#EAF4F2" stroke-width="2.6" fill="none" opacity="${1 - age}"/>`;
  }).join("")}
  <g stroke="#F2F8F6" stroke-width="2.4" stroke-linecap="round" opacity="0.62">
    ${count(54, (index) => {
      const y = (((index * 61) / 360 + moment * (3 + (index % 2))) % 1) * 400 - 30;
      return `<path d="M${(index * 103) % 650} ${y} l-4 18"/>`;
    }).join("")}
  </g>`;

/**
 * The rings start at their strongest with radius 70, hidden behind the disc of 92 that is drawn
 * after them, and have faded to nothing at 200.
 */
const silence: Scene = (moment) => {
  const breath = 1 + 0.018 * wave(moment * 2);
  return `
  ${sky("silence", "#F7C48E", "#FBDDB0", "#FDEBCB")}
  ${[0, 0.33, 0.66].map((delay) => `<circle cx="320" cy="158" r="${70 + 130 * ((moment + delay) % 1)}" stroke="#FFF8E6" stroke-width="7" fill="none" opacity="${0.9 * (1 - ((moment + delay) % 1))}"/>`).join("")}
  <circle cx="320" cy="158" r="92" fill="#FFF6DA"/>
  <path d="M0 248 Q140 190 300 236 T640 228 V360 H0 Z" fill="#A9C58E"/><path d="M0 300 Q220 262 420 296 T640 288 V360 H0 Z" fill="#7FA862"/>
  <g transform="translate(320 250) scale(${breath})">
    <ellipse cy="88" rx="120" ry="14" fill="#4B6B3C" opacity="0.3"/><path d="M-96 72 Q-70 34 0 50 Q70 34 96 72 Q92 92 50 86 Q0 76 -50 86 Q-92 92 -96 72 Z" fill="#F4EEE0"/>
    <path d="M-42 60 Q-46 -28 0 -32 Q46 -28 42 60 Q0 72 -42 60 Z" fill="#FFF8EC"/><path d="M-36 -8 Q-76 26 -66 62 M36 -8 Q76 26 66 62" stroke="#B97F55" stroke-width="15" stroke-linecap="round" fill="none"/>
    <rect x="-9" y="-52" width="18" height="26" rx="8" fill="#B97F55"/><circle cy="-74" r="30" fill="#C68E63"/><path d="M-32 -72 Q-34 -112 0 -112 Q34 -112 32 -72 Q18 -92 0 -92 Q-18 -92 -32 -72 Z" fill="#2B1B17"/>
    <path d="M-16 -72 q5 5 10 0 M6 -72 q5 5 10 0 M-7 -60 q7 6 14 0" stroke="#3A2A24" stroke-width="2.6" stroke-linecap="round" fill="none"/>
  </g>`;
};

/**
 * A ring starts at every quarter of the loop, in step with the four beats, so both have to change
 * together. Transforms apply from right to left: the drum's middle, (324, 206), first goes to the
 * origin, so that it turns and scales around itself.
 */
const drum: Scene = (moment) => {
  // Without its negative half the sine rests between beats, and the cube sharpens what remains:
  // 0.5 becomes 0.125, while the peak stays 1 and scales the drum from 0.92 to 0.95.
  const beat = Math.max(0, wave(moment * 4)) ** 3;
  return `
  ${sky("drum", "#E9964E", "#F5BE6C", "#FBDFA4")}
  ${[0, 0.25, 0.5, 0.75].map((delay) => `<circle cx="320" cy="180" r="${110 + 260 * ((moment + delay) % 1)}" stroke="#FFF3D2" stroke-width="9" fill="none" opacity="${0.6 * (1 - ((moment + delay) % 1))}"/>`).join("")}
  <g transform="translate(320 186) rotate(${-12 + 2 * wave(moment * 4)}) scale(${0.92 + 0.03 * beat}) translate(-324 -206)">
    <path d="M150 166 Q240 96 320 100 Q430 104 500 174 V240 Q430 308 320 312 Q240 314 150 250 Z" fill="#B5543A"/>
    <path d="M150 166 L236 118 L300 312 L366 102 L430 296 L500 174 M150 250 L222 302 L280 102 L350 312 L420 120 L500 240" stroke="#F6E3C2" stroke-width="5" fill="none"/>
    <ellipse cx="150" cy="208" rx="24" ry="45" fill="#FFF3DC"/><ellipse cx="150" cy="208" rx="11" ry="21" fill="#3A2A24"/><ellipse cx="500" cy="207" rx="20" ry="36" fill="#FFF3DC"/><ellipse cx="500" cy="207" rx="9" ry="17" fill="#3A2A24"/></g>`;
};

/**
 * The opacity belongs to the group, so the overlap of head and stem doesn't show while a note
 * fades.
 */
const note = (x: number, y: number, size: number, opacity: number) => `
  <g transform="translate(${x} ${y}) scale(${size})" opacity="${opacity}"><ellipse cx="-7" cy="18" rx="10" ry="7.5" transform="rotate(-18 -7 18)" fill="#FFF3D2"/><path d="M2 15 V-20 Q14 -12 16 2" stroke="#FFF3D2" stroke-width="4" fill="none" stroke-linecap="round"/></g>`;

/**
 * The notes start a seventh of a loop apart and rise from y 190 to 20. Half a sine lets them fade
 * in and out, so their return isn't seen.
 */
const flute: Scene = (moment) => `
  ${sky("flute", "#17475A", "#2C7479", "#7DB59A")}
  <g transform="translate(136 196) rotate(${-16 + 3 * wave(moment)})">
    <path d="M0 150 Q-14 40 0 -20" stroke="#CFE3B6" stroke-width="6" fill="none" stroke-linecap="round"/>
    <path d="M0 -148 Q84 -92 56 4 Q34 62 0 62 Q-34 62 -56 4 Q-84 -92 0 -148 Z" fill="#5DA37A"/><path d="M0 -108 Q56 -70 38 -6 Q22 34 0 34 Q-22 34 -38 -6 Q-56 -70 0 -108 Z" fill="#E2B04A"/>
    <ellipse cy="-30" rx="27" ry="35" fill="#2B8FA8"/><path d="M0 -54 Q20 -42 14 -18 Q0 -4 -14 -18 Q-20 -42 0 -54 Z" fill="#1D2F6F"/></g>
  <g transform="translate(372 214) rotate(-14)"><rect x="-190" y="-15" width="400" height="30" rx="15" fill="#E7B36A"/><path d="M-190 -5 H206" stroke="#F6D9A4" stroke-width="6" stroke-linecap="round"/>
    ${count(7, (index) => `<ellipse cx="${-40 + index * 32}" rx="7" ry="6" fill="#6B4229"/>`).join("")}<path d="M-150 -15 V15 M180 -15 V15" stroke="#C2410C" stroke-width="11"/></g>
  ${count(7, (index) => {
    const age = (moment + index / 7) % 1;
    return note(
      330 + index * 40 + 16 * wave(moment, index / 5),
      190 - age * 170,
      0.7 + (index % 3) * 0.2,
      Math.sin(Math.PI * age),
    );
  }).join("")}`;

/**
 * The stars lie above y 230, and the mountains, drawn later, hide those behind them. Stars with an
 * even index twinkle once a loop and the others twice, between 0.15 and 0.95.
 */
const stars: Scene = (moment) => `
  ${sky("stars", "#15193F", "#2C2F66", "#5A4A86")}
  ${count(70, (index) => `<circle cx="${(index * 149 + 17) % 640}" cy="${(index * 83) % 230}" r="${1 + (index % 4) * 0.6}" fill="#FFF3D2" opacity="${0.55 + 0.4 * wave(moment * (1 + (index % 2)), index / 11)}"/>`).join("")}
  ${glow(478, 88, 88, "#FFF3D2")}<path d="M478 46 A42 42 0 1 0 516 106 A34 34 0 1 1 478 46 Z" fill="#FFF3D2"/>
  <path d="M0 276 L110 164 L190 236 L300 128 L410 244 L500 182 L640 270 V360 H0 Z" fill="#3A3568"/><path d="M300 128 L344 174 L312 186 L292 168 L264 166 Z M110 164 L138 190 L112 198 L90 186 Z" fill="#E9E4F4"/>
  <path d="M0 306 Q180 258 360 300 T640 292 V360 H0 Z" fill="#241F4A"/>
  <g transform="translate(214 300)"><circle cy="-6" r="${50 + 5 * wave(moment * 3)}" fill="#F2A33A" opacity="0.2"/><path d="M0 -34 Q${13 + 3 * wave(moment * 4)} -12 8 2 Q0 8 -8 2 Q-13 -12 0 -34 Z" fill="#FFC766"/><path d="M-20 8 L20 0 M-20 0 L20 8" stroke="#7A4B32" stroke-width="7" stroke-linecap="round"/></g>`;

/**
 * A row holds an animal's place, size, colour and delay; as it mixes numbers with a string, the
 * delay needs a cast. The head turns by up to 7 degrees around (56, -18), where it meets the body,
 * and the tail moves by a third of that number in units. The delay of 0.4 keeps the two from
 * nodding together.
 */
const meadow: Scene = (moment) => `
  ${sky("meadow", "#9FD0E6", "#DDF0E4")}
  ${count(3, (index) => {
    const x = (((index * 240) / 800 + moment) % 1) * 840 - 120;
    return `<path d="M${x} ${70 + index * 22} q20 -30 50 -14 q30 -26 54 4 q28 -2 26 18 H${x - 8} q-8 -6 8 -8 z" fill="#FFF" opacity="0.9"/>`;
  }).join("")}
  <path d="M0 214 Q180 160 360 208 T640 190 V360 H0 Z" fill="#A5CB83"/><path d="M0 262 Q200 226 420 262 T640 248 V360 H0 Z" fill="#7FB066"/>
  ${[
    [196, 246, 1, "#F6EEDF", 0],
    [428, 262, 1.18, "#C98A5E", 0.4],
  ]
    .map(([x, y, size, color, delay]) => {
      const nod = 7 * wave(moment, delay as number);
      return `<g transform="translate(${x} ${y}) scale(${size})"><ellipse cy="62" rx="84" ry="9" fill="#4B6B3C" opacity="0.25"/>
        <path d="M-58 60 V18 M-34 60 V20 M30 60 V20 M52 60 V18" stroke="${color}" stroke-width="13" stroke-linecap="round"/><path d="M-66 ${-2 + nod / 3} q-16 20 -8 44" stroke="${color}" stroke-width="5" stroke-linecap="round" fill="none"/>
        <path d="M-68 0 Q-66 -34 -26 -34 Q-4 -46 18 -34 Q62 -36 64 2 Q62 30 0 32 Q-64 32 -68 0 Z" fill="${color}"/>
        <g transform="rotate(${nod} 56 -18)"><path d="M50 -38 Q78 -58 96 -34 Q108 -10 92 -2 Q66 2 50 -12 Z" fill="${color}"/><path d="M66 -48 q-4 -16 8 -20 M86 -46 q8 -12 2 -22" stroke="#E8D9B8" stroke-width="6" stroke-linecap="round" fill="none"/><circle cx="80" cy="-30" r="3.6" fill="#3A2A24"/><path d="M56 -34 q-16 -8 -20 2 q8 10 20 4 z" fill="#E9B7A4"/></g>
        <path d="M44 -30 Q54 -6 66 -8" stroke="#E8694A" stroke-width="7" fill="none" stroke-linecap="round"/><circle cx="60" cy="2" r="6" fill="#F2C14E"/></g>`;
    })
    .join("")}
  ${count(12, (index) => `<circle cx="${(index * 113 + 20) % 640}" cy="${300 + ((index * 31) % 52)}" r="6" fill="${["#FFF8EC", "#F7B93E", "#F2846B"][index % 3]}"/>`).join("")}`;

export const mediaScenes = { dawn, river, lamps, garden, kitchen, rain, silence, drum, flute, stars, meadow };
export type SceneName = keyof typeof mediaScenes;
