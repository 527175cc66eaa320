/*
 * Builds fourteen illustrations as SVG text, turns them into PNG images and writes them to the
 * pictures folder as soon as the module runs. Small helpers return markup strings for one object
 * or one band of scenery, and the scene constants join those strings back to front, since later
 * SVG shapes cover earlier ones. The scenes are plain strings computed while the module loads, so
 * the helpers must be defined above them. At the end, the named scenes go through one function
 * that renders, compresses and saves them. Nothing is random, so scattered details land in the
 * same places on every run.
 */
import { writeFileSync } from "node:fs";
import path from "node:path";
import { Resvg } from "@resvg/resvg-js";
import sharp from "sharp";

/** Draws the guide's holy places in the style of railway posters: `npx tsx server/seeds/dhamaPictures.ts`. */
const folder = path.join(__dirname, "pictures");

/**
 * Joins the pieces without a separator. An array placed directly in a template string would be
 * joined with commas, which would end up in the SVG as stray text. The index starts at 0, and a
 * count of zero or below gives an empty string.
 */
const repeat = (count: number, draw: (index: number) => string) =>
  Array.from({ length: count }, (_, index) => draw(index)).join("");
/**
 * Serves the same purpose as repeat, but for lists of positions or colours. List order is drawing
 * order, so a later item covers an earlier one where they overlap.
 */
const each = <Item>(items: Item[], draw: (item: Item, index: number) => string) => items.map(draw).join("");
/**
 * SVG applies the scale first and the shift second, so x and y stay in the units of the
 * surrounding drawing and the object's origin lands exactly there at any scale. Calls can be
 * nested: inside another move, both the position and the scale are relative to the outer group.
 */
const move = (x: number, y: number, drawing: string, scale = 1) =>
  `<g transform="translate(${x} ${y}) scale(${scale})">${drawing}</g>`;

// Pictures are 800 by 500. Objects are drawn upwards from the origin.

const sky = (top: string, middle: string, low: string) => `
  <defs><linearGradient id="sky" x1="0" y1="0" x2="0" y2="1">
    <stop offset="0" stop-color="${top}"/><stop offset="0.45" stop-color="${middle}"/><stop offset="0.8" stop-color="${low}"/>
  </linearGradient></defs><rect width="800" height="500" fill="url(#sky)"/>`;
/**
 * The two halos come first and the solid disc last, so the disc stays crisp. A radius of 46 gives
 * circles of 119.6, 78.2 and 46. Where both halos overlap their opacity adds up to about 0.29,
 * which makes the glow step down outwards.
 */
const sun = (x: number, y: number, radius: number, color = "#FFF4D6") =>
  each(
    [2.6, 1.7, 1],
    (size) =>
      `<circle cx="${x}" cy="${y}" r="${radius * size}" fill="${color}" opacity="${size === 1 ? 1 : 0.16}"/>`,
  );
/**
 * The quadratic terms keep the stars from lining up in visible rows, and the remainders keep them
 * within 800 across and above the lowest limit. With a limit of 190, index 2 gives x 582 and y 236
 * % 190 = 46. The radius cycles through 1.4, 2.1 and 2.8.
 */
const stars = (count: number, lowest: number) =>
  repeat(
    count,
    (index) =>
      `<circle cx="${(index * index * 37 + index * 197 + 40) % 800}" cy="${(index * index * 13 + index * 83 + 18) % lowest}" r="${1.4 + (index % 3) * 0.7}" fill="#FFF4D6" opacity="0.8"/>`,
  );
/**
 * The outline starts at x -40 and ends at 860, so no edge shows inside the picture, and it is
 * filled down to 500. Nearer ridges must therefore be drawn after farther ones. The left hill
 * rises to three quarters of the height above y: a y of 300 with height 26 peaks at 280.5. The S
 * command mirrors the previous control point, which makes the dip that follows. The shift moves
 * the hills sideways but leaves both ends in place.
 */
const ridge = (y: number, height: number, color: string, shift = 0) =>
  `<path d="M-40 500 V${y} C${90 + shift} ${y - height} ${210 + shift} ${y - height} ${330 + shift} ${y} S${610 + shift} ${y + height * 0.5} ${860} ${y - height * 0.7} V500 Z" fill="${color}"/>`;
/**
 * The origin is the middle of the flat underside, and the shape is 140 wide at size 1. The scaling
 * is left to move, so the path itself never changes.
 */
const cloud = (x: number, y: number, size: number, opacity = 0.5) =>
  move(
    x,
    y,
    `<path d="M-70 0 Q-66 -20 -42 -18 Q-30 -42 -2 -34 Q20 -48 38 -24 Q66 -26 70 0 Z" fill="#FFF" opacity="${opacity}"/>`,
    size,
  );
/**
 * The three birds keep fixed offsets from the first one, and the third value of each entry becomes
 * the scale in move. The defaults for dx and dy are there for the types, as these literals are
 * inferred as plain number arrays of unknown length; the listed values always fill them.
 */
const birds = (x: number, y: number, color = "#5B3A4A") =>
  each(
    [
      [0, 0, 1],
      [44, -16, 0.8],
      [78, 8, 0.65],
    ],
    ([dx = 0, dy = 0, size]) =>
      move(
        x + dx,
        y + dy,
        `<path d="M-16 -6 Q-7 -12 0 0 Q7 -12 16 -6" fill="none" stroke="${color}" stroke-width="3.4" stroke-linecap="round"/>`,
        size,
      ),
  );
/**
 * Scatters 17 dashes over the surface, thicker towards the bottom to suggest nearness. With y at
 * 362, index 1 gives x 281, row 374 + 61 = 435, length 63 and thickness about 3.6. The surface
 * line y must stay below 480, because 480 - y is the divisor of the remainder that spreads the
 * rows. The rectangle is opaque, so reflections and boats have to be drawn after it.
 */
const water = (y: number, color: string, light: string) => `
  <rect y="${y}" width="800" height="${500 - y}" fill="${color}"/>
  <g stroke="${light}" stroke-linecap="round" opacity="0.55">${repeat(17, (index) => {
    const [x, row] = [(index * 251 + 30) % 760, y + 12 + ((index * 61) % (480 - y))];
    return `<path d="M${x} ${row} h${26 + ((index * 37) % 60)}" stroke-width="${2 + ((row - y) / (500 - y)) * 3}"/>`;
  })}</g>`;
/**
 * Stacks nine bars under a light, 13 apart, widening from 28 to 100 and fading from 0.9 to 0.34.
 * Moving left by 5 while growing by 9 keeps them roughly centred on x, and the remainder adds an
 * uneven wobble of 0 to 8. Pass the x of the light source, and call it after water, which would
 * otherwise cover the bars.
 */
const glitter = (x: number, y: number, color: string) =>
  repeat(
    9,
    (index) =>
      `<rect x="${x - 14 - index * 5 + ((index * 13) % 9)}" y="${y + 6 + index * 13}" width="${28 + index * 9}" height="5" rx="2.5" fill="${color}" opacity="${0.9 - index * 0.07}"/>`,
  );

/**
 * The pole foot is at the origin and the cloth flies to the right. The move to 0, 0 is there only
 * to apply the size.
 */
const flag = (color: string, size = 1) =>
  move(
    0,
    0,
    `<path d="M0 0 V-40" stroke="#FFF1D0" stroke-width="4" stroke-linecap="round"/><path d="M2 -40 Q24 -44 46 -30 Q24 -26 2 -18 Z" fill="${color}"/>`,
    size,
  );
/** A curved tower of the northern temple style. */
const tower = (
  width: number,
  height: number,
  stone: string,
  shade: string,
  light: string,
  banner = "#E8552E",
) => {
  // The tower is centred on x 0, so its parts are given as fractions of this half width and
  // mirrored by changing the sign.
  const half = width / 2;
  // Draws a rib from the tip down to the top of the base block at 22% of the height. The argument
  // says how far out it ends: 0.55 and -0.55 give mirrored curves and 0 gives the straight centre
  // line.
  const side = (at: number) =>
    `M0 ${-height} C${half * at * 0.9} ${-height * 0.86} ${half * at} ${-height * 0.5} ${half * at} ${-height * 0.22}`;
  // The order of layers matters. The shade repeats the right half of the body outline, so a change
  // to one curve must be made in the other. The cross bands narrow with the square of the index,
  // from 0.97 to 0.545 of the half width, to follow the curve inwards. The base block then covers
  // the lower end of the body. The flag adds 22 plus its scaled pole above the given height: width
  // 144 and height 232 reach about 306 in all, so leave room in the sky.
  return `
  ${move(0, -height - 22, flag(banner, width / 110))}
  <path d="M${-half} ${-height * 0.2} C${-half} ${-height * 0.56} ${-half * 0.8} ${-height * 0.88} 0 ${-height} C${half * 0.8} ${-height * 0.88} ${half} ${-height * 0.56} ${half} ${-height * 0.2} Z" fill="${stone}"/>
  <path d="M0 ${-height} C${half * 0.8} ${-height * 0.88} ${half} ${-height * 0.56} ${half} ${-height * 0.2} H0 Z" fill="${shade}"/>
  <g fill="none" stroke="${light}" stroke-width="3" opacity="0.6"><path d="${side(0.55)}"/><path d="${side(-0.55)}"/><path d="${side(0)}"/></g>
  ${repeat(6, (index) => {
    const at = -height * (0.3 + index * 0.095);
    const w = half * (0.97 - index * index * 0.017);
    return `<path d="M${-w} ${at} H${w}" stroke="${light}" stroke-width="2" opacity="0.35"/>`;
  })}
  <ellipse cy="${-height + 1}" rx="${half * 0.36}" ry="${half * 0.14}" fill="${light}"/><circle cy="${-height - 12}" r="${half * 0.13}" fill="#F2B441"/>
  <rect x="${-half}" y="${-height * 0.22}" width="${width}" height="${height * 0.22}" fill="${stone}"/><rect y="${-height * 0.22}" width="${half}" height="${height * 0.22}" fill="${shade}"/>
  <rect x="${-half - 5}" y="${-height * 0.23}" width="${width + 10}" height="7" rx="3" fill="${light}"/>
  <path d="M${-half * 0.3} 0 V${-height * 0.1} A${half * 0.3} ${half * 0.34} 0 0 1 ${half * 0.3} ${-height * 0.1} V0 Z" fill="#4A2638"/>`;
};
/** A small roof on pillars, as on the steps of a river bank. */
const pavilion = (stone: string, shade: string, light: string) => `
  <path d="M0 -118 V-104" stroke="#F2B441" stroke-width="4" stroke-linecap="round"/>
  <path d="M-40 -70 Q-42 -104 0 -106 Q42 -104 40 -70 Z" fill="${stone}"/><path d="M0 -106 Q42 -104 40 -70 H0 Z" fill="${shade}"/>
  <rect x="-52" y="-72" width="104" height="9" rx="3" fill="${light}"/>
  ${each([-42, -17, 9, 34], (x) => `<rect x="${x}" y="-63" width="8" height="63" fill="${stone}"/>`)}
  <path d="M-34 -63 q8.5 16 17 0 M-9 -63 q9 16 18 0 M17 -63 q8.5 16 17 0" fill="${stone}"/><rect x="-52" y="-6" width="104" height="8" fill="${light}"/>`;
/**
 * Left and right describe the top step; those below stick out 4 more on both sides, so the flight
 * widens downwards.
 */
const steps = (left: number, right: number, top: number, bottom: number, stone: string, edge: string) => {
  // Steps are 13 apart, so the flight is rounded to whole steps and may end slightly before or
  // after the bottom asked for. From 296 to 376 is 80 / 13 = 6.15, hence 6 steps ending at 374.5;
  // the water drawn from 374 then covers the last edge.
  const count = Math.round((bottom - top) / 13);
  // The blocks are 13.5 high on a spacing of 13, and this small overlap keeps thin gaps from
  // showing between them. For a flight from x 20 to 780, the sixth step starts at 20 - 20 = 0 and
  // is 760 + 40 = 800 wide, exactly the picture width.
  return repeat(
    count,
    (index) =>
      `<rect x="${left - index * 4}" y="${top + index * 13}" width="${right - left + index * 8}" height="13.5" fill="${stone}"/><rect x="${left - index * 4}" y="${top + index * 13}" width="${right - left + index * 8}" height="3" fill="${edge}"/>`,
  );
};
/**
 * The leaf is drawn once, pointing right from its base, then turned about the top of the trunk.
 * The translation must come before the rotation, or the leaves would swing around the foot of the
 * palm instead. An angle of -90 points straight up.
 */
const palm = (leaf: string, trunk = "#6B4634") => `
  <path d="M-5 0 Q-2 -70 12 -140 L18 -138 Q8 -70 7 0 Z" fill="${trunk}"/>
  ${each([-162, -128, -90, -50, -18, 14, 194], (angle) => `<path transform="translate(15 -138) rotate(${angle})" d="M0 0 Q36 -17 74 12 Q36 3 0 5 Z" fill="${leaf}"/>`)}
  <circle cx="11" cy="-130" r="5" fill="#A8612E"/><circle cx="20" cy="-129" r="5" fill="#8E4F25"/>`;
/**
 * Circles without a cx sit at x 0, the SVG default, and the other drawings use the same shorthand
 * for missing positions. The light circles are shifted up from the dark ones, which makes the
 * crown look lit from above.
 */
const tree = (leaf: string, light: string, trunk = "#5E3F32") => `
  <path d="M-7 0 Q-4 -40 -22 -70 L-14 -74 Q0 -54 2 -44 Q8 -60 24 -72 L30 -66 Q10 -42 9 0 Z" fill="${trunk}"/>
  <g fill="${leaf}"><circle cx="-34" cy="-86" r="32"/><circle cx="32" cy="-84" r="34"/><circle cy="-112" r="42"/></g>
  <g fill="${light}"><circle cx="-40" cy="-96" r="16"/><circle cx="-8" cy="-128" r="20"/><circle cx="30" cy="-98" r="15"/></g>`;
/**
 * The people argument is markup in the boat's own coordinates and comes before the hull, so the
 * hull hides the feet and the passengers appear to sit inside. It can hold anything carried on
 * board, such as an awning or a lamp, and may be left empty.
 */
const boat = (hull: string, people = "") => `${people}
  <path d="M-78 -16 Q0 12 82 -20 Q66 20 28 22 H-34 Q-64 18 -78 -16 Z" fill="${hull}"/><path d="M-78 -16 Q0 12 82 -20 L79 -12 Q0 20 -74 -8 Z" fill="#FFF1D0" opacity="0.75"/>`;
/**
 * The feet are at the origin and the figure is about 51 high at scale 1, a useful measure when
 * something has to be placed at the head or in front of it.
 */
const person = (clothes: string, skin = "#8A5639", hair = "#2A1C1A") => `
  <path d="M-11 0 Q-13 -34 0 -36 Q13 -34 11 0 Z" fill="${clothes}"/><circle cy="-43" r="7.4" fill="${skin}"/><path d="M-7.6 -43 a7.6 7.6 0 0 1 15.2 0 q-7 -5 -15.2 0 z" fill="${hair}"/>`;
/**
 * Clothes and skin follow from the place in the list, so inserting a spot in the middle recolours
 * everyone after it. The scenes give spots higher in the picture, and so farther away, the same or
 * a smaller size.
 */
const walkers = (spots: [x: number, y: number, size: number][]) => {
  // The remainder keeps the index inside this list, so the seventh walker gets the first colour
  // again. The empty fallback in the lookup only satisfies the type checker.
  const clothes = ["#F2A33A", "#D9484A", "#FFF6E6", "#3E8E86", "#E87BA0", "#7A5BB5"];
  return each(spots, ([x, y, size], index) =>
    move(x, y, person(clothes[index % clothes.length] ?? "", index % 2 ? "#B97F55" : "#7E4F36"), size),
  );
};
/**
 * Legs and tail share the coat colour with the body and are strokes, while the head is drawn last
 * so that it overlaps the body at the right end. The hooves stand on y 0.
 */
const cow = (coat: string) => `
  <path d="M-22 0 V-20 M-12 0 V-18 M14 0 V-18 M24 0 V-20" stroke="${coat}" stroke-width="6" stroke-linecap="round"/><rect x="-30" y="-42" width="60" height="28" rx="13" fill="${coat}"/>
  <path d="M-29 -32 q-9 10 -5 22" stroke="${coat}" stroke-width="3.4" fill="none"/><path d="M29 -52 q-4 -5 0 -9 M42 -52 q4 -5 0 -9" stroke="#5E3F32" stroke-width="3.4" fill="none" stroke-linecap="round"/>
  <rect x="24" y="-53" width="23" height="25" rx="10" fill="${coat}"/><rect x="27" y="-37" width="18" height="10" rx="5" fill="#E9B8A4"/><circle cx="31" cy="-44" r="2" fill="#2A1C1A"/><circle cx="41" cy="-44" r="2" fill="#2A1C1A"/>`;
/**
 * The petals are one shape turned about the origin: the outer pair first, then the inner pair, and
 * the light upright petal on top. The leaf is centred at y 4 and reaches to 15, slightly below the
 * position passed to move.
 */
const lotus = (petal: string, light: string) => `
  <ellipse cy="4" rx="52" ry="11" fill="#3D7A62"/>
  ${each([-62, 62, -34, 34], (angle) => `<path transform="rotate(${angle})" d="M0 2 Q-17 -28 0 -54 Q17 -28 0 2 Z" fill="${petal}"/>`)}
  <path d="M0 4 Q-17 -28 0 -56 Q17 -28 0 4 Z" fill="${light}"/>`;
/**
 * A finished string rather than a function, because its colours never vary and callers resize it
 * through move. The glow spreads to 46 around the flame, so it also tints whatever was drawn
 * behind the lamp. The bowl reaches a little below the origin.
 */
const lamp = `
  <circle cy="-24" r="46" fill="#FFC65C" opacity="0.16"/><circle cy="-24" r="27" fill="#FFC65C" opacity="0.3"/>
  <path d="M0 -48 Q-13 -24 0 -10 Q13 -24 0 -48 Z" fill="#FFB02E"/><path d="M0 -34 Q-6 -21 0 -12 Q6 -21 0 -34 Z" fill="#FFF4D6"/>
  <path d="M-31 -12 Q0 -3 31 -12 Q26 12 0 13 Q-26 12 -31 -12 Z" fill="#B5562F"/><path d="M-31 -12 Q0 -3 31 -12 L29 -6 Q0 3 -29 -6 Z" fill="#E88A4A"/>`;
/**
 * The origin is the lower end of the stem, so a caller can rotate the feather about it. Eleven
 * pairs of barbs climb from y -18 to -128, and their reach to the left grows from 27 to 41. The
 * eye is layered from the largest ellipse to the smallest. The full height is 218 before scaling,
 * so size 0.13 gives about 28.
 */
const feather = (size = 1) =>
  move(
    0,
    0,
    `<path d="M0 0 Q-8 -90 0 -170" stroke="#3E7F5E" stroke-width="4" fill="none"/>
  ${repeat(11, (index) => `<path d="M-3 ${-18 - index * 11} q${-20 - index} -6 ${-27 - index * 1.4} -22 M-3 ${-18 - index * 11} q${18 + index} -6 ${25 + index * 1.4} -22" stroke="#5FA777" stroke-width="2.6" fill="none"/>`)}
  <ellipse cy="-172" rx="37" ry="46" fill="#4C9A68"/><ellipse cy="-168" rx="28" ry="35" fill="#D9A53C"/><ellipse cy="-164" rx="20" ry="25" fill="#2FA0A8"/><path d="M0 -146 Q-19 -162 -11 -176 Q-4 -182 0 -172 Q4 -182 11 -176 Q19 -162 0 -146 Z" fill="#26346E"/>`,
    size,
  );

/** A chariot of the Ratha Yatra festival. */
const chariot = (cloth: string, other: string) => `
  ${move(0, -156, flag("#E8552E", 0.8))}
  <path d="M0 -164 Q-20 -138 -52 -78 H52 Q20 -138 0 -164 Z" fill="${cloth}"/>
  <path d="M0 -164 Q-10 -130 -26 -78 H-6 Q-3 -130 0 -164 Z M0 -164 Q10 -130 32 -78 H14 Q6 -130 0 -164 Z" fill="${other}"/>
  <path d="M-58 -80 H58 L52 -66 l-9 8 l-9 -8 l-9 8 l-9 -8 l-8 8 l-8 -8 l-8 8 l-9 -8 l-9 8 l-9 -8 l-9 8 l-9 -8 Z" fill="${other}"/>
  ${each([-46, -20, 12, 38], (x) => `<rect x="${x}" y="-62" width="8" height="36" fill="#F2B441"/>`)}
  <rect x="-58" y="-30" width="116" height="14" rx="3" fill="#B5562F"/><rect x="-58" y="-30" width="116" height="4" fill="#F2B441"/>
  ${each([-40, 0, 40], (x) => `<circle cx="${x}" cy="-12" r="14" fill="#6B3A2A"/><circle cx="${x}" cy="-12" r="9" fill="#F2B441"/><path d="M${x - 10} -12 h20 M${x} -22 v20" stroke="#6B3A2A" stroke-width="2.4"/>`)}`;

/** A gate tower of the southern temple style: many storeys with painted figures. */
const gate = (width: number, height: number) => {
  // Rows step through this list two at a time, starting from the storey index. With six colours,
  // even storeys use the first, third and fifth and odd storeys the other three, so neighbouring
  // rows differ. An odd number of colours would lose that pattern.
  const paints = ["#E86A5C", "#4FA6A0", "#F2B441", "#E58BA8", "#6D8FD1", "#8CBF6B"];
  // Tied to the taper below: the eighth storey is 0.416 of the width and holds 4 figures. A much
  // larger number needs a gentler taper, since at the twelfth storey the figure count would reach
  // zero.
  const storeys = 8;
  // The base takes 22% of the height and the storeys share the other 78%, so together they fill
  // exactly the given height. The rounded roof and its spikes rise above that.
  const storey = (height * 0.78) / storeys;
  // Storeys are stacked from the bottom. For a gate 270 wide and 340 high, a storey is 33.15 high;
  // the lowest is 248.4 wide with 11 figures about 22.6 apart, the top one 112.3 wide with 4
  // figures about 28.1 apart. Figures therefore become slightly broader upwards. The spikes reach
  // 38 above the height, so at y 400 the tip is at 22.
  return `
  <rect x="${-width / 2}" y="${-height * 0.22}" width="${width}" height="${height * 0.22}" fill="#D9A978"/><rect x="${-width / 2}" y="${-height * 0.22}" width="${width}" height="6" fill="#FFE6B8"/>
  <path d="M${-width * 0.11} 0 V${-height * 0.15} h${width * 0.22} V0 Z" fill="#5A2F35"/>
  ${repeat(storeys, (index) => {
    const [y, w] = [-height * 0.22 - (index + 1) * storey, width * (0.92 - index * 0.072)];
    const figures = 11 - index;
    const space = w / figures;
    return `<path d="M${-w / 2} ${y + storey} L${-w / 2 + 6} ${y} H${w / 2 - 6} L${w / 2} ${y + storey} Z" fill="${index % 2 ? "#F0C48E" : "#E3AE7C"}"/>
    ${repeat(figures, (place) => `<path d="M${-w / 2 + space * (place + 0.5) - space * 0.27} ${y + storey - 3} v${-storey * 0.42} a${space * 0.27} ${space * 0.3} 0 0 1 ${space * 0.54} 0 v${storey * 0.42} Z" fill="${paints[(place * 2 + index) % paints.length]}"/>`)}
    <rect x="${-w / 2 - 2}" y="${y + storey - 4}" width="${w + 4}" height="4" fill="#FFE6B8"/>`;
  })}
  <path d="M${-width * 0.19} ${-height} Q0 ${-height - 44} ${width * 0.19} ${-height} Z" fill="#C9604C"/>
  ${repeat(7, (index) => `<path d="M${(index - 3) * width * 0.052} ${-height - 22 + Math.abs(index - 3) * 4} v-16" stroke="#F2B441" stroke-width="5" stroke-linecap="round"/>`)}`;
};

/**
 * The wall is drawn after the two towers and hides their feet, and the steps do the same for the
 * pavilions. The glitter uses the sun's x of 560. The leaves and blossoms in the upper right
 * corner come last because they hang in the foreground, in front of the sky and the sun.
 */
const vrindavan = `${sky("#F28F79", "#F9BE8B", "#FFE7B8")}${sun(560, 190, 46)}${birds(330, 90)}${cloud(190, 130, 1)}${cloud(690, 90, 0.7)}
  ${ridge(300, 26, "#D98A86", 40)}
  ${move(92, 296, tower(72, 150, "#C4616A", "#A84F60", "#F7C9A0"))}${move(660, 296, tower(84, 170, "#C4616A", "#A84F60", "#F7C9A0"))}
  <rect y="292" width="800" height="40" fill="#C97A5E"/><rect y="290" width="800" height="6" fill="#F7C9A0"/>
  ${each([40, 130, 600, 660, 760], (x) => `<path d="M${x - 12} 332 v-18 a12 13 0 0 1 24 0 v18 Z" fill="#7E3F4C"/>`)}
  ${move(240, 310, pavilion("#D9825E", "#BE6A52", "#FFDDB0"), 1.35)}${move(420, 310, pavilion("#D9825E", "#BE6A52", "#FFDDB0"), 1.35)}
  ${steps(150, 530, 308, 364, "#D99370", "#FFDDB0")}${water(362, "#4E7C9C", "#CFE3EA")}${glitter(560, 364, "#FFE7B8")}
  ${walkers([
    [300, 338, 0.8],
    [326, 342, 0.8],
    [392, 350, 0.85],
  ])}
  ${move(
    330,
    444,
    boat(
      "#7A3F35",
      each([-34, -4, 26], (x, index) => move(x, 0, person(["#F2A33A", "#FFF6E6", "#E87BA0"][index] ?? ""))),
    ),
    1.15,
  )}
  <g fill="#2F6B57"><circle cx="800" cy="20" r="92"/><circle cx="716" cy="-6" r="62"/><circle cx="786" cy="118" r="44"/></g>
  <g fill="#3F8A63"><circle cx="770" cy="0" r="52"/><circle cx="700" cy="-10" r="36"/><circle cx="800" cy="94" r="32"/></g>
  ${each(
    [
      [690, 34],
      [724, 46],
      [744, 84],
      [764, 40],
      [772, 128],
      [784, 74],
      [706, 8],
      [740, 12],
    ],
    ([x, y]) =>
      `<circle cx="${x}" cy="${y}" r="11" fill="#F6C445"/><circle cx="${x}" cy="${y}" r="5" fill="#FFE39A"/>`,
  )}`;

/**
 * Two hill outlines give a rocky rim above a green slope, with boulders spread over the slope by
 * remainders: index 1 lands at 143, 317 with radii 15 and 9. Trees shrink as they climb, from 0.8
 * at y 340 to 0.4 at y 262. The meadow, the path, the walkers and the cows then follow from back
 * to front.
 */
const govardhan = `${sky("#6FA8B8", "#BFDCC9", "#FBEBC0")}${cloud(150, 110, 1.4, 0.7)}${cloud(560, 84, 1.7, 0.75)}${cloud(380, 150, 0.9, 0.5)}${sun(690, 150, 36)}
  <path d="M-20 500 V300 Q60 250 140 240 Q210 190 300 196 Q370 150 460 176 Q560 170 620 226 Q720 240 820 300 V500 Z" fill="#8C8F6A"/>
  <path d="M-20 500 V316 Q80 268 160 264 Q230 220 310 226 Q390 190 470 208 Q560 206 620 254 Q720 262 820 316 V500 Z" fill="#6E9A5B"/>
  ${repeat(26, (index) => `<ellipse cx="${(index * 113 + 30) % 780}" cy="${276 + ((index * 41) % 54)}" rx="${10 + (index % 4) * 5}" ry="${6 + (index % 3) * 3}" fill="${index % 2 ? "#A9A285" : "#C7BE9C"}"/>`)}
  ${each(
    [
      [70, 330, 0.7],
      [180, 300, 0.55],
      [610, 300, 0.6],
      [740, 340, 0.8],
      [350, 262, 0.4],
      [500, 258, 0.42],
    ],
    ([x = 0, y = 0, size]) => move(x, y, tree("#3F7A4E", "#6FA75E"), size),
  )}
  <path d="M-20 500 V346 Q200 318 420 344 T820 340 V500 Z" fill="#94BC62"/>
  <path d="M-20 430 Q180 372 400 398 T820 380 V424 Q600 436 420 446 T-20 500 Z" fill="#F3D9A2"/>
  ${walkers([
    [120, 424, 1.1],
    [160, 418, 1.1],
    [214, 416, 1.05],
    [330, 412, 1],
    [364, 414, 1],
    [470, 414, 0.95],
    [560, 408, 0.9],
    [590, 406, 0.9],
    [736, 396, 0.85],
  ])}
  ${move(300, 478, cow("#FFF6E6"), 1.25)}${move(620, 476, cow("#B9754B"), 1.3)}${move(736, 486, cow("#F3E3CC"), 1.1)}`;

/**
 * The winding pale band is drawn wider first, and the two dark banks then cover its sides and
 * shape the visible course. The bar and the feather at the end are placed in picture coordinates
 * to match the figure at 280, 474 with scale 1.5, whose head lies around y 410. Moving or resizing
 * that figure means moving both by hand.
 */
const braj = `${sky("#3E4A86", "#B77BA8", "#FBC9A0")}${stars(26, 120)}${sun(400, 214, 60, "#FFE9C2")}
  ${ridge(290, 40, "#8A6A9E", 0)}${ridge(318, 30, "#5F6C94", 160)}${ridge(346, 34, "#3F6B74", -60)}
  ${each(
    [
      [60, 372, 1.1],
      [160, 352, 0.8],
      [250, 340, 0.55],
      [560, 342, 0.6],
      [650, 352, 0.85],
      [752, 376, 1.15],
    ],
    ([x = 0, y = 0, size]) => move(x, y, tree("#24505A", "#3D7A74", "#2B2E46"), size),
  )}
  <path d="M330 340 Q470 352 420 392 Q330 430 420 500 H700 Q520 440 560 396 Q600 350 440 336 Z" fill="#F7BFA0"/><path d="M366 342 Q476 356 438 392 Q356 432 462 500 H620 Q500 440 528 398 Q560 356 430 340 Z" fill="#FBD9B8"/>
  <path d="M-20 500 V392 Q160 360 330 404 Q350 450 420 500 Z" fill="#2F5C5A"/><path d="M820 500 V392 Q700 376 572 398 Q540 440 690 500 Z" fill="#2F5C5A"/>
  ${move(200, 432, cow("#FFF6E6"), 1.15)}${move(106, 452, cow("#E8C9A4"), 1.3)}${move(706, 440, cow("#FFF6E6"), 1.1)}
  ${move(280, 474, person("#F6C445", "#5B6FA8"), 1.5)}<path d="M268 418 h44" stroke="#FFE39A" stroke-width="5" stroke-linecap="round"/>${move(284, 402, feather(0.13))}
  ${birds(500, 110, "#2B2E46")}`;

/**
 * The temple is drawn around its own ground centre and then placed at 470, 326, so it can be moved
 * as one piece. Its arches are spaced to stay symmetrical: eleven of them run from -176 to 176,
 * and the seven above from -80 to 80. The water starts at 344 and covers the lower edge of the
 * green bank.
 */
const mayapur = `${sky("#5AA9C8", "#BFE3E0", "#FFF0C8")}${sun(150, 130, 40)}${cloud(300, 96, 1)}${cloud(660, 130, 1.3, 0.7)}${birds(600, 70, "#3F6B7A")}
  ${ridge(316, 18, "#A6CDB0", 60)}
  ${move(
    470,
    326,
    `
    <rect x="-190" y="-70" width="380" height="70" fill="#FFF8EC"/><rect x="-190" y="-76" width="380" height="8" fill="#E9B64A"/>
    ${repeat(11, (index) => `<path d="M${-176 + index * 33} 0 v-38 a11 12 0 0 1 22 0 v38 Z" fill="#7FA9C9"/>`)}
    ${each([-150, 150], (x) => move(x, -74, `<path d="M-34 0 Q-38 -50 0 -66 Q38 -50 34 0 Z" fill="#3F78B5"/><path d="M0 -66 Q38 -50 34 0 H0 Z" fill="#30629B"/><path d="M0 -66 v-22" stroke="#E9B64A" stroke-width="5" stroke-linecap="round"/>`))}
    <rect x="-92" y="-116" width="184" height="46" fill="#FFF8EC"/>${repeat(7, (index) => `<path d="M${-80 + index * 24} -72 v-22 a8 9 0 0 1 16 0 v22 Z" fill="#7FA9C9"/>`)}<rect x="-98" y="-122" width="196" height="8" fill="#E9B64A"/>
    <path d="M-88 -122 Q-94 -206 0 -232 Q94 -206 88 -122 Z" fill="#3F78B5"/><path d="M0 -232 Q94 -206 88 -122 H0 Z" fill="#30629B"/>
    <g stroke="#E9B64A" stroke-width="3.4" fill="none"><path d="M0 -232 Q-50 -200 -48 -122 M0 -232 Q50 -200 48 -122 M0 -232 V-122"/></g>
    <circle cy="-242" r="11" fill="#F2C65A"/><path d="M0 -252 v-26" stroke="#F2C65A" stroke-width="5" stroke-linecap="round"/>`,
  )}
  <path d="M-20 350 V322 Q200 306 420 324 T820 318 V350 Z" fill="#6FA75E"/>
  ${move(60, 336, palm("#3F8A57"), 1.05)}${move(120, 334, palm("#4F9A5F"), 0.8)}${move(740, 334, tree("#3F8A57", "#77B56A"), 0.9)}${move(212, 332, tree("#3F8A57", "#77B56A"), 0.6)}
  ${water(344, "#4A93A8", "#D8F0EC")}${glitter(150, 346, "#FFF0C8")}
  ${move(290, 440, boat("#6B4634", `<path d="M-30 -8 Q0 -58 34 -8 Z" fill="#D9B47A"/>${move(-54, -8, person("#F2A33A"))}`), 1.2)}${move(
    610,
    396,
    boat(
      "#8E5A3C",
      each([-24, 4, 30], (x, index) => move(x, -2, person(["#D9484A", "#FFF6E6", "#3E8E86"][index] ?? ""))),
    ),
    0.75,
  )}
  ${move(700, 478, lotus("#E87BA0", "#F7B3C8"), 0.8)}${move(780, 456, lotus("#E87BA0", "#F7B3C8"), 0.5)}`;

/**
 * The tall tower comes first so that the two lower ones stand in front of it, and the wall hides
 * the feet of all three. Chariots share the first cloth colour and differ in the second. The
 * walkers are drawn after the chariots and stand nearer to the viewer.
 */
const puri = `${sky("#F2725C", "#F9A66C", "#FFE0A3")}${sun(640, 170, 52)}${birds(90, 80)}${cloud(360, 70, 0.9, 0.4)}
  ${move(400, 330, tower(144, 232, "#F7E6CC", "#E3C4A0", "#C9855F", "#D9362E"))}${move(270, 310, tower(96, 134, "#F7E6CC", "#E3C4A0", "#C9855F"))}${move(520, 310, tower(84, 116, "#F7E6CC", "#E3C4A0", "#C9855F"))}
  <rect y="310" width="800" height="40" fill="#C9754F"/><rect y="306" width="800" height="8" fill="#FFE0B0"/>${repeat(27, (index) => `<path d="M${index * 30} 306 l10 -12 l10 12 Z" fill="#FFE0B0"/>`)}
  <rect y="346" width="800" height="154" fill="#F3C98C"/><path d="M-20 400 Q260 380 820 410 V500 H-20 Z" fill="#EDB974"/>
  ${move(160, 446, chariot("#D9362E", "#2F9468"), 1.06)}${move(400, 456, chariot("#D9362E", "#2B2433"), 1.06)}${move(640, 446, chariot("#D9362E", "#F6C445"), 1.14)}
  ${walkers([
    [40, 478, 1.1],
    [82, 484, 1.1],
    [262, 482, 1.1],
    [292, 490, 1.15],
    [520, 484, 1.1],
    [548, 490, 1.15],
    [748, 484, 1.15],
    [778, 478, 1.1],
  ])}`;

/**
 * The sun's centre is at 250 with radius 56, so it would reach 306; the sea drawn over it from 292
 * cuts it off and makes it look half set. The foreground wave uses the same curve twice, once
 * filled and once as a foam line, and both copies must change together.
 */
const dwarka = `${sky("#3F5E9C", "#E58BA0", "#FFD08A")}${sun(170, 250, 56, "#FFEFC2")}${birds(280, 110, "#3B2B55")}${cloud(640, 70, 1, 0.25)}
  ${water(292, "#55659E", "#FFD9B0")}${glitter(170, 294, "#FFEFC2")}
  <path d="M820 500 V262 Q720 250 640 262 Q560 258 470 282 L430 330 Q400 372 340 392 L320 500 Z" fill="#6A4668"/><path d="M820 500 V300 Q640 290 500 324 Q470 380 420 410 L410 500 Z" fill="#835577"/>
  ${move(480, 290, tower(60, 104, "#E9B98E", "#C98C78", "#FFE6C4"))}${move(604, 280, tower(120, 190, "#F0C69A", "#CF947C", "#FFE6C4"))}${move(730, 284, tower(76, 132, "#E9B98E", "#C98C78", "#FFE6C4"))}
  ${steps(470, 700, 300, 392, "#D9A083", "#FFDDB8")}${walkers([
    [520, 342, 0.8],
    [546, 346, 0.8],
    [620, 372, 0.9],
    [660, 378, 0.9],
  ])}
  <path d="M-20 470 Q40 440 90 462 T200 462 T310 464 T420 462 T530 466 T640 462 T750 466 T860 462 V510 H-20 Z" fill="#2F4378"/><path d="M-20 470 Q40 440 90 462 T200 462 T310 464 T420 462 T530 466 T640 462 T750 466 T860 462" stroke="#FFE6D0" stroke-width="6" fill="none"/>
  ${move(250, 408, `<path d="M0 -12 V-100 Q58 -60 56 -14 Z" fill="#FFF1D0"/><path d="M-6 -12 V-84 Q-38 -50 -36 -14 Z" fill="#E8552E"/>${boat("#4A2B45")}`, 0.8)}`;

/**
 * The snow and its shaded side reuse corner points of the mountain outline, such as the peak at
 * 330, 40, so a moved peak has to be changed in those paths as well. The temple is drawn around
 * its own ground centre. The river follows the steps and covers their lower end.
 */
const badrinath = `${sky("#4E86BF", "#A9D0E3", "#F6E9D2")}${cloud(130, 92, 1)}${cloud(690, 120, 1.1)}
  <path d="M-20 340 L120 130 L190 220 L330 40 L430 170 L500 110 L640 260 L700 200 L820 320 V500 H-20 Z" fill="#7C9CBF"/>
  <path d="M330 40 L430 170 L400 190 L372 160 L340 210 L300 150 L262 176 L246 148 Z M120 130 L190 220 L150 214 L124 184 L92 200 L78 192 Z M500 110 L572 187 L540 182 L512 156 L478 176 L456 148 Z" fill="#FFFFFF"/>
  <path d="M330 40 L430 170 L400 190 L372 160 L356 184 Z M500 110 L572 187 L540 182 L512 156 Z" fill="#D3E2F0"/>
  ${ridge(330, 44, "#5F8A77", -30)}${ridge(360, 24, "#79A668", 120)}
  ${each(
    [
      [40, 360],
      [84, 372],
      [130, 360],
      [650, 366],
      [700, 356],
      [752, 372],
    ],
    ([x = 0, y = 0]) =>
      move(
        x,
        y,
        `<path d="M0 -96 L-24 -50 H-12 L-30 -12 H30 L12 -50 H24 Z" fill="#2F6B57"/><rect x="-4" y="-12" width="8" height="14" fill="#5E3F32"/>`,
      ),
  )}
  ${move(
    400,
    416,
    `
    <rect x="-140" y="-96" width="280" height="96" fill="#E8552E"/><rect x="-140" y="-104" width="280" height="12" fill="#F6C445"/>
    <path d="M-110 -104 H110 L92 -148 H-92 Z" fill="#3E8E86"/><rect x="-98" y="-156" width="196" height="10" fill="#F6C445"/>
    <path d="M-56 -156 Q-54 -200 0 -214 Q54 -200 56 -156 Z" fill="#F2B441"/><path d="M0 -214 Q54 -200 56 -156 H0 Z" fill="#DE9A2C"/><path d="M0 -214 v-22" stroke="#FFF1D0" stroke-width="6" stroke-linecap="round"/>
    ${each([-106, -58, 58, 106], (x) => `<path d="M${x - 15} -22 v-38 a15 17 0 0 1 30 0 v38 Z" fill="#F6C445"/><path d="M${x - 9} -22 v-36 a9 11 0 0 1 18 0 v36 Z" fill="#3F78B5"/>`)}
    <path d="M-26 0 v-52 a26 28 0 0 1 52 0 v52 Z" fill="#F6C445"/><path d="M-17 0 v-50 a17 20 0 0 1 34 0 v50 Z" fill="#6B2A35"/>
    ${each([-74, -37, 0, 37, 74], (x, index) => `<rect x="${x - 11}" y="-140" width="22" height="26" rx="4" fill="${index % 2 ? "#E87BA0" : "#FFF1D0"}"/>`)}
    ${repeat(19, (index) => `<path d="M${-138 + index * 15} -92 l7.5 13 l7.5 -13 Z" fill="${["#FFF1D0", "#3E8E86", "#F6C445"][index % 3]}"/>`)}`,
  )}
  ${steps(340, 460, 414, 452, "#D8CDBA", "#FFFFFF")}
  <path d="M-20 452 Q200 432 400 452 T820 442 V500 H-20 Z" fill="#6FB3C4"/><path d="M-20 468 Q200 448 400 468 T820 458 M60 486 Q240 470 420 486" stroke="#FFF" stroke-width="4" fill="none" opacity="0.7"/>
  ${walkers([
    [300, 440, 0.9],
    [326, 444, 0.9],
    [486, 444, 0.9],
    [524, 440, 0.9],
  ])}`;

/**
 * The const assertions keep the entries as fixed tuples; without them numbers and colours would
 * merge into one union type and the height could not be multiplied. House tops repeat at 230, 208
 * and 186 through the remainder by 3, and the windows use the same offset to stay in their houses.
 * The water comes after the steps, and the lights and their reflections after the water.
 */
const varanasi = `${sky("#1F2A5A", "#5A4A86", "#E88A6A")}${stars(44, 190)}
  ${each(
    [
      [60, 150, "#8A4F6E"],
      [150, 210, "#A25D6E"],
      [250, 176, "#8A4F6E"],
      [560, 190, "#8A4F6E"],
      [660, 230, "#A25D6E"],
      [752, 168, "#8A4F6E"],
    ] as const,
    ([x, height, stone]) => move(x, 296, tower(height * 0.4, height, stone, "#6F3F62", "#F2B88A")),
  )}
  <rect y="246" width="800" height="60" fill="#6F3F62"/>
  ${each([0, 96, 196, 300, 404, 500, 606, 704], (x, index) => `<rect x="${x}" y="${230 - (index % 3) * 22}" width="92" height="90" fill="${index % 2 ? "#B56A5E" : "#C98260"}"/><rect x="${x - 2}" y="${228 - (index % 3) * 22}" width="96" height="6" fill="#F2B88A"/>${each([14, 38, 62], (dx) => `<path d="M${x + dx} ${276 - (index % 3) * 22} v-14 a7 8 0 0 1 14 0 v14 Z" fill="#FFD27A"/>`)}`)}
  ${steps(20, 780, 296, 376, "#A8625E", "#E8A07E")}
  ${each(
    [
      [120, 356, "#E8552E"],
      [270, 340, "#F6C445"],
      [520, 344, "#FFF1D0"],
      [690, 358, "#E8552E"],
    ] as const,
    ([x, y, cloth]) =>
      move(
        x,
        y,
        `<path d="M0 0 V-34" stroke="#5E3F32" stroke-width="4"/><path d="M-36 -28 Q0 -66 36 -28 Q18 -36 0 -28 Q-18 -36 -36 -28 Z" fill="${cloth}"/>`,
      ),
  )}
  ${each([330, 400, 470], (x) => `<rect x="${x - 22}" y="348" width="44" height="22" fill="#F6C445"/>${move(x, 350, person("#E8552E"), 1.05)}${move(x + 16, 318, lamp, 0.42)}`)}
  ${water(374, "#26305F", "#8C86B8")}${each([330, 400, 470], (x) => glitter(x, 372, "#F7A85A"))}
  ${each(
    [
      [70, 424, 0.5],
      [170, 470, 0.75],
      [300, 452, 0.55],
      [560, 480, 0.8],
      [650, 420, 0.45],
      [752, 454, 0.62],
      [230, 410, 0.36],
      [520, 416, 0.36],
    ],
    ([x = 0, y = 0, size]) => move(x, y, lamp, size),
  )}`;

/**
 * The middle gate is drawn over the sky between the smaller ones, and the two wall pieces then
 * overlap its sides, leaving an opening from 310 to 490. The stripes switch to the right wall at
 * index 7. The three rings on the ground hold 18, 13 and 8 petals, flattened to 0.34 vertically so
 * that they appear to lie down: in the smallest ring, index 2 is at a quarter turn and lands at
 * about 400, 460.
 */
const srirangam = `${sky("#3FA3B8", "#A9DCCB", "#FFF0BE")}${sun(640, 110, 44)}${cloud(130, 110, 1.1, 0.7)}${cloud(520, 70, 0.8, 0.6)}${birds(200, 60, "#2F6B74")}
  ${move(130, 392, gate(130, 170))}${move(680, 392, gate(140, 190))}${move(400, 400, gate(270, 340))}
  <rect y="366" width="310" height="36" fill="#D98C5E"/><rect x="490" y="366" width="310" height="36" fill="#D98C5E"/>
  ${repeat(14, (index) => {
    const x = index < 7 ? index * 44 : 492 + (index - 7) * 44;
    return `<rect x="${x}" y="366" width="22" height="36" fill="#FFF1D0"/>`;
  })}
  <rect y="400" width="800" height="100" fill="#F0CF98"/><path d="M330 400 H470 L620 500 H180 Z" fill="#FBE5B8"/>
  ${each([70, 44, 18], (wide, ring) =>
    repeat(18 - ring * 5, (index) => {
      const angle = (index / (18 - ring * 5)) * 2 * Math.PI;
      return `<ellipse cx="${400 + wide * Math.cos(angle)}" cy="${454 + wide * 0.34 * Math.sin(angle)}" rx="7" ry="3.6" fill="${["#E86A5C", "#4FA6A0", "#E58BA8"][ring]}"/>`;
    }),
  )}
  ${move(46, 420, palm("#2F8A5E"), 1.35)}${move(236, 410, palm("#3F9A68"), 0.85)}${move(570, 410, palm("#3F9A68"), 0.9)}${move(750, 424, palm("#2F8A5E"), 1.4)}
  ${walkers([
    [250, 452, 1.1],
    [282, 458, 1.1],
    [356, 420, 0.8],
    [520, 452, 1.1],
    [556, 462, 1.15],
    [450, 418, 0.8],
  ])}`;

/**
 * The roof lines are 19 apart at the ridge and 29 apart at the eaves, so they fan out with the
 * slope. The row of twenty small lamps runs from x 58 to 742 along the steps. The pavilion in the
 * water is a group with further moves inside, so its lamp and roof travel with it, and its
 * reflection is added separately at the same x of 400.
 */
const udupi = `${sky("#16264F", "#2F5578", "#7FA59A")}${stars(50, 220)}${sun(640, 96, 30, "#FFF4D6")}
  ${each(
    [
      [40, 330, 1.3],
      [120, 322, 1],
      [220, 318, 0.8],
      [590, 318, 0.85],
      [680, 324, 1.05],
      [764, 332, 1.35],
    ],
    ([x = 0, y = 0, size]) => move(x, y, palm("#1B4A4E", "#1F2E44"), size),
  )}
  ${each(
    [
      [150, 300],
      [400, 300],
      [650, 300],
    ],
    ([x = 0]) =>
      `<path d="M${x - 132} 288 L${x - 84} 232 H${x + 84} L${x + 132} 288 Z" fill="#A8513F"/><path d="M${x - 132} 288 H${x + 132}" stroke="#E88A5A" stroke-width="6"/>${repeat(9, (index) => `<path d="M${x - 76 + index * 19} 234 L${x - 116 + index * 29} 286" stroke="#8A3F35" stroke-width="3"/>`)}<rect x="${x - 112}" y="291" width="224" height="40" fill="#F3D9A8"/>${each([-88, -46, -4, 38, 80], (dx) => `<path d="M${x + dx - 9} 331 v-22 a11 12 0 0 1 22 0 v22 Z" fill="#FFB84D"/>`)}`,
  )}
  ${steps(40, 760, 328, 356, "#8A8F94", "#C9CDC8")}${repeat(20, (index) => move(58 + index * 36, 334, lamp, 0.26))}
  ${water(354, "#1D3F60", "#7FB0B8")}${each([90, 240, 560, 710], (x) => glitter(x, 352, "#FFB84D"))}
  ${move(400, 420, `<rect x="-92" y="-10" width="184" height="26" fill="#C9CDC8"/><rect x="-92" y="-14" width="184" height="7" fill="#FFF4E0"/>${move(0, -10, pavilion("#F3D9A8", "#D9B47A", "#FFF1D0"), 1.3)}${move(0, -16, lamp, 0.8)}`)}
  ${glitter(400, 434, "#FFB84D")}
  ${move(170, 460, boat("#4A2B35", `<path d="M-46 -10 V-64 H46 V-10" fill="none" stroke="#F6C445" stroke-width="5"/><path d="M-54 -62 Q0 -94 54 -62 Z" fill="#D9484A"/>${move(0, -12, lamp, 0.6)}`), 0.95)}`;

// Pictures shared by several places, for their galleries.

const lamps = `<rect width="800" height="500" fill="#1B2750"/><ellipse cx="400" cy="340" rx="520" ry="210" fill="#26366B"/>
  <g stroke="#FFB84D" stroke-linecap="round" opacity="0.4">${repeat(20, (index) => `<path d="M${(index * 173 + 60) % 700} ${160 + ((index * 67) % 320)} h${40 + ((index * 29) % 70)}" stroke-width="4"/>`)}</g>
  ${each(
    [
      [120, 130, 0.5],
      [300, 100, 0.4],
      [520, 126, 0.5],
      [700, 104, 0.42],
      [200, 220, 0.8],
      [620, 226, 0.85],
    ],
    ([x = 0, y = 0, size]) => move(x, y, lamp, size),
  )}
  ${move(
    400,
    380,
    `<ellipse cy="14" rx="120" ry="34" fill="#2F6B57"/><path d="M-120 14 Q0 60 120 14" stroke="#4F9A68" stroke-width="5" fill="none"/>
    ${repeat(9, (index) => `<circle cx="${-88 + index * 22}" cy="${14 + 14 * Math.sin((index / 8) * Math.PI)}" r="13" fill="${["#F2A33A", "#E8552E", "#F6C445"][index % 3]}"/>`)}${move(0, -8, lamp, 2.3)}`,
  )}`;

/**
 * The seven feathers turn about one shared point at 400, 470, in equal numbers to the left and
 * right of the upright one, and later ones overlap earlier ones. The tilted bar comes last and
 * lies across the stems just above that point.
 */
const feathers = `<rect width="800" height="500" fill="#F7E3B8"/><circle cx="400" cy="250" r="280" fill="#FBEFD2"/>
  ${each([-62, -40, -20, 0, 20, 40, 62], (angle) => `<g transform="translate(400 470) rotate(${angle})">${feather(1.75)}</g>`)}
  <g transform="translate(400 452) rotate(-8)"><rect x="-230" y="-17" width="460" height="34" rx="17" fill="#B9713A"/><rect x="-230" y="-17" width="460" height="12" rx="6" fill="#DE9A55"/>${repeat(7, (index) => `<circle cx="${-60 + index * 38}" r="7" fill="#5E3222"/>`)}${each([-196, 206], (x) => `<rect x="${x - 9}" y="-17" width="18" height="34" fill="#F2C65A"/>`)}</g>`;

/**
 * The flowers grow with y, from 0.5 near the far shore to 1.55 at the front, which gives the flat
 * water its depth. Sun and glitter share x 400.
 */
const pond = `${sky("#F7B3A0", "#FBD9B8", "#FFF0D0")}${sun(400, 150, 56)}${ridge(250, 30, "#C7B08A", 40)}${water(268, "#5A9A9A", "#E0F2E6")}${glitter(400, 270, "#FFF0D0")}
  ${each(
    [
      [110, 330, 0.7],
      [250, 306, 0.5],
      [560, 310, 0.5],
      [700, 340, 0.75],
      [180, 440, 1.4],
      [430, 400, 1],
      [640, 470, 1.55],
    ],
    ([x = 0, y = 0, size]) => move(x, y, lotus("#E87BA0", "#F9C2D2"), size),
  )}
  ${birds(560, 90)}`;

/**
 * The cords are drawn outside the scaled group, so their thickness and dashes stay equal while the
 * bells differ in size. The row of blossoms at the bottom swings between y 470 and 444 through the
 * absolute sine. They are 40 apart and 48 wide, so they overlap into a closed chain from edge to
 * edge.
 */
const bells = `<rect width="800" height="500" fill="#7A2F3A"/><circle cx="400" cy="230" r="330" fill="#93404A"/><circle cx="400" cy="230" r="200" fill="#AD5556"/>
  <rect width="800" height="40" fill="#4A1F2E"/><rect y="38" width="800" height="8" fill="#F2B441"/>
  ${each(
    [
      [130, 150, 0.7],
      [270, 230, 0.95],
      [430, 170, 1.25],
      [590, 240, 0.9],
      [710, 140, 0.7],
    ],
    ([x = 0, y = 0, size = 1]) =>
      `<path d="M${x} 40 V${y}" stroke="#F2C65A" stroke-width="5" stroke-dasharray="9 5"/>${move(x, y, `<circle r="13" fill="#DE9A2C"/><path d="M-64 118 Q-44 92 -42 46 Q-38 8 0 6 Q38 8 42 46 Q44 92 64 118 Z" fill="#F2B441"/><path d="M8 6 Q38 8 42 46 Q44 92 64 118 H22 Q26 50 8 6 Z" fill="#D18F28"/><path d="M-46 90 H46 M-42 52 H42" stroke="#FFE39A" stroke-width="5"/><ellipse cy="118" rx="64" ry="10" fill="#A86A1E"/><circle cy="130" r="13" fill="#5E3222"/>`, size)}`,
  )}
  ${repeat(21, (index) => `<circle cx="${index * 40}" cy="${470 - 26 * Math.abs(Math.sin(index * 0.8))}" r="24" fill="${["#F2A33A", "#E8552E", "#F6C445"][index % 3]}"/>`)}`;

/**
 * The keys become part of the file names, so renaming a constant here also changes the name of the
 * saved picture. A scene that is not listed is never rendered.
 */
const pictures = {
  vrindavan,
  govardhan,
  braj,
  mayapur,
  puri,
  dwarka,
  badrinath,
  varanasi,
  srirangam,
  udupi,
  lamps,
  feathers,
  pond,
  bells,
};

/**
 * Wraps one scene in an SVG root, renders it, reduces its colours and writes it. An error in any
 * of these steps rejects the returned promise.
 */
async function save(name: string, drawing: string) {
  // The view box sets the coordinate system the helpers rely on and cuts off whatever reaches past
  // it, such as ridges and clouds that run over the edge.
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 800 500">${drawing}</svg>`;
  // Fitting to the width keeps the proportions, so 800 by 500 becomes 880 by 550. Rendering is
  // synchronous and blocks until the picture is finished.
  const drawn = new Resvg(svg, { fitTo: { mode: "width", value: 880 } }).render().asPng();
  // The drawings consist mostly of flat areas, so a palette of 96 colours makes small files.
  // Dithering is off because it would add speckles to those areas and make them compress worse.
  // The highest effort costs time but no quality.
  const png = await sharp(drawn).png({ palette: true, colours: 96, dither: 0, effort: 10 }).toBuffer();
  // An existing picture of the same name is replaced. The folder itself must already exist, as
  // this call does not create it.
  writeFileSync(path.join(folder, `dhama-${name}.png`), png);
}

// The calls start one after another, with each rendering done before the next begins; the PNG
// compression can then overlap. The promise is deliberately not awaited, and Node stays alive
// until the pending work ends. If one picture fails, others may still be written.
void Promise.all(Object.entries(pictures).map(([name, drawing]) => save(name, drawing)));
