/*
 * Builds each dish as a string of SVG markup and writes PNG files for single dishes, cafe covers
 * and cafe logos. Small helpers return markup fragments, which are joined, shifted and stacked;
 * later markup paints over earlier markup, so the order of joining decides what is visible. The
 * finished dishes are kept in one table by name, and the cafe table refers to those names. The
 * loops at the end run on load: they lay a striped cloth, place dishes on it and hand the result
 * to the one function that renders and saves. Nothing is random, so a repeated run draws the same
 * markup.
 */
import { writeFileSync } from "node:fs";
import path from "node:path";
import { Resvg } from "@resvg/resvg-js";

/** Draws the pictures of the demo cafes' dishes, seen from above: `npx tsx server/seeds/cafePictures.ts`. */
const folder = path.join(__dirname, "pictures");

/**
 * Joins without a separator, because an array put straight into a template would bring commas into
 * the markup. A count of 0 gives an empty string.
 */
const repeat = (count: number, draw: (index: number) => string) =>
  Array.from({ length: count }, (_, index) => draw(index)).join("");
/**
 * SVG applies the rightmost transform first: the drawing is scaled, then turned, then shifted. So
 * x and y stay in the units of the surrounding drawing, whatever the scale.
 */
const move = (x: number, y: number, drawing: string, scale = 1, turn = 0) =>
  `<g transform="translate(${x} ${y}) rotate(${turn}) scale(${scale})">${drawing}</g>`;

/** Distributes things evenly in a circle, like the seeds of a sunflower. */
const scatter = (count: number, radius: number, draw: (index: number) => string) =>
  repeat(count, (index) => {
    // The square root keeps the density even, since area grows with the square of the distance.
    // With count 9 and radius 104 the first thing lies about 25 from the centre and the last about
    // 101. The angle is in radians; 2.4 is close to the golden angle, which keeps neighbours from
    // lining up in spokes.
    const [away, angle] = [radius * Math.sqrt((index + 0.5) / count), index * 2.4];
    const [x, y] = [Math.round(Math.cos(angle) * away), Math.round(Math.sin(angle) * away)];
    // Turns things by different amounts so that they don't look stamped; index 6 gives 402 % 360 =
    // 42 degrees.
    return move(x, y, draw(index), 1, (index * 67) % 360);
  });
/**
 * The rotation stands before the shift, so a thing is moved outwards along its own turned axis and
 * its top points away from the centre. The first one sits at the top; with five, the next follows
 * 72 degrees clockwise.
 */
const ring = (count: number, radius: number, draw: (index: number) => string) =>
  repeat(
    count,
    (index) => `<g transform="rotate(${(index * 360) / count}) translate(0 ${-radius})">${draw(index)}</g>`,
  );

// Everything is centred on the origin and about 400 wide.

const disc = (radius: number, fill: string, more = "") => `<circle r="${radius}" fill="${fill}" ${more}/>`;
/**
 * Has to come first in a drawing, or it would darken what it should lie under.
 */
const shadow = (radius: number) => `<circle cx="10" cy="18" r="${radius}" fill="#3B1F12" opacity="0.2"/>`;
/**
 * The size is multiplied into the coordinates instead of being a transform, so the vein stays 2
 * wide even at size 0.55. A surrounding scale still thickens it.
 */
const leaf = (color = "#5E9150", size = 1) =>
  `<path d="M0 ${26 * size} Q${-17 * size} 0 0 ${-26 * size} Q${17 * size} 0 0 ${26 * size} Z" fill="${color}"/><path d="M0 ${22 * size} V${-18 * size}" stroke="#FFF" stroke-width="2" opacity="0.4"/>`;
const herbs =
  move(0, 8, leaf("#4F8A4A"), 1, -38) + move(22, 4, leaf("#6BA55C"), 1, 34) + move(10, -14, leaf("#5E9B52"));

/**
 * The inner line is a disc of 146 with one of 141 over it, leaving a ring 5 wide. Food is painted
 * last and isn't clipped: the dosa reaches 178 to either side and crosses that ring, but stays on
 * the plate.
 */
const plate = (food: string, color = "#FFFAF0", rim = "#EADFC9") =>
  `${shadow(202)}${disc(202, rim)}${disc(196, color)}${disc(146, rim, 'opacity="0.55"')}${disc(141, color)}${food}`;
/**
 * The highlight follows an arc of radius 134 inside the broth's 160. It comes before the food, so
 * toppings cover it.
 */
const bowl = (broth: string, light: string, food: string, clay = "#B5694A") =>
  `${shadow(186)}${disc(186, clay)}${disc(172, "#FFF", 'opacity="0.16"')}${disc(160, broth)}
  <path d="M-118 -62 A134 134 0 0 1 -20 -132" stroke="${light}" stroke-width="15" stroke-linecap="round" fill="none" opacity="0.75"/>${food}`;
/**
 * The segments point inwards: placed 20 out, their tips end 5 from the centre and their round ends
 * stay inside the pale disc of 39.
 */
const lemon = (size = 1) =>
  move(
    0,
    0,
    `${disc(46, "#F0B92F")}${disc(39, "#FFF3BF")}${ring(8, 20, () => `<path d="M0 15 L-10 -13 Q0 -20 10 -13 Z" fill="#F9D34F"/>`)}`,
    size,
  );
/**
 * The top is 9 shorter than the side beneath it, which leaves a darker strip along the lower edge.
 * The thali replaces the texts 48 and -24 in this markup, so its result depends on how these
 * numbers are written here.
 */
const cube = (fill: string, side: string) =>
  `<rect x="-24" y="-24" width="48" height="48" rx="9" fill="${side}"/><rect x="-24" y="-24" width="48" height="39" rx="9" fill="${fill}"/>`;
const swirl = (color: string, width = 14) =>
  `<path d="M-84 20 C-70 -70 50 -84 72 -8 C84 62 -22 72 -30 10 C-32 -22 20 -26 20 6" stroke="${color}" stroke-width="${width}" fill="none" stroke-linecap="round"/>`;

/**
 * Spot lengths cycle through three values and heights through two, so shapes repeat after six.
 * Spot centres stay 26 from the edge, enough room for the longest half-length of 19.
 */
const flatBread = (size: number) =>
  `${disc(size, "#E4B271")}${disc(size - 9, "#F1CB91")}${scatter(13, size - 26, (index) => `<ellipse rx="${9 + (index % 3) * 5}" ry="${7 + (index % 2) * 4}" fill="#BD7B3C" opacity="0.75"/>`)}`;
const samosa = `<path d="M-78 56 Q-88 40 -70 22 L-14 -72 Q0 -92 14 -72 L74 26 Q86 44 74 56 Q0 82 -78 56 Z" fill="#D99745"/><path d="M0 -76 L66 40 Q0 62 -66 40 Z" fill="#EDB766"/><path d="M-74 52 Q0 76 74 52" stroke="#B8722C" stroke-width="9" fill="none" stroke-dasharray="12 9"/>`;
/**
 * The dark disc has the same radius as the light one but lies 9 lower, so just a crescent shows as
 * the thick edge.
 */
const pancake = `<circle cy="9" r="66" fill="#B97431"/>${disc(66, "#E2A552")}${disc(50, "#F3CC85")}<path d="M-30 -18 Q0 -40 32 -16" stroke="#FFF" stroke-width="7" opacity="0.45" fill="none" stroke-linecap="round"/>`;
const berry = (color: string) =>
  `${disc(15, color)}<circle cx="-5" cy="-5" r="4" fill="#FFF" opacity="0.6"/>`;
/**
 * The radius of 54 suits the thali: placed 128 from the centre, a bowl spans 74 to 182, between
 * the middle disc of 66 and the tray's inner disc of 186.
 */
const smallBowl = (fill: string, food = "") =>
  `${disc(54, "#A9AEB2")}${disc(49, "#D9DEE0")}${disc(43, fill)}${food}`;
/**
 * The handle starts at 96, inside the cup's radius of 116, and is drawn before the cup, which
 * hides the joint.
 */
const drink = (fill: string, food: string, cup = "#FFF6E6") =>
  `${shadow(178)}${disc(178, "#E9D7BB")}${disc(172, "#F8EBD3")}${disc(116, "#CDB48F", 'opacity="0.5"')}
  <rect x="96" y="-17" width="86" height="34" rx="17" fill="${cup}" transform="rotate(-28)"/>${disc(116, cup)}${disc(102, fill)}${food}`;

/**
 * The keys become file names and are what the cafes list as known, so a renamed dish has to be
 * renamed there too. Their order also picks the cloth in the first loop, so inserting a dish
 * shifts the cloths of those after it.
 */
const dishes = {
  dal: bowl(
    "#E9A82E",
    "#F8D377",
    scatter(22, 116, () => disc(7, "#C98116")) + move(-52, 40, lemon(), 1.05) + move(46, -24, herbs, 1.5),
  ),
  borscht: bowl(
    "#A82C3E",
    "#D8606B",
    scatter(
      12,
      118,
      (index) =>
        `<rect x="-22" y="-5" width="44" height="10" rx="5" fill="${index % 2 ? "#C9414F" : "#E58A4E"}"/>`,
    ) +
      disc(48, "#FFFDF6") +
      move(4, -2, herbs, 1.15),
    "#3F5E73",
  ),
  pumpkin: bowl(
    "#EE8B2D",
    "#FBB768",
    swirl("#FFF3DC") + scatter(9, 104, () => leaf("#6B8A3A", 0.55)),
    "#66724E",
  ),
  paneer: bowl(
    "#CF5A2B",
    "#EE8D5B",
    scatter(9, 104, () => cube("#FFF8E6", "#E4D2AE")) + move(6, 4, herbs, 1.35),
    "#7A4A33",
  ),
  saag: bowl(
    "#4F7B3C",
    "#7FA966",
    scatter(8, 104, () => cube("#FFF8E6", "#DFCFA8")) + move(0, 6, swirl("#F5EBD0", 8), 0.6),
    "#C0893F",
  ),
  khichdi: plate(
    disc(118, "#EFC252") +
      scatter(
        60,
        108,
        (index) => `<ellipse rx="11" ry="5" fill="${["#FBE29A", "#D99A2B", "#FFF0C2"][index % 3]}"/>`,
      ) +
      scatter(9, 96, (index) => disc(9, index % 2 ? "#76A54F" : "#DD6A35")) +
      move(0, 0, herbs, 1.5),
  ),
  thali: `${shadow(204)}${disc(204, "#B4B9BC")}${disc(197, "#E2E6E7")}${disc(186, "#CBD0D2")}${ring(
    5,
    128,
    (index) =>
      smallBowl(
        ["#E9A82E", "#4F7B3C", "#CF5A2B", "#FFF8E8", "#E7C07A"][index] as string,
        [
          scatter(7, 32, () => disc(4, "#B97412")),
          scatter(4, 24, () => cube("#FFF", "#DDD"))
            .replaceAll("48", "20")
            .replaceAll("-24", "-10"),
          move(0, 0, herbs, 0.7),
          scatter(6, 28, () => disc(3.5, "#7FA966")),
          disc(17, "#A85A24"),
        ][index],
      ),
  )}${disc(66, "#FFFDF5")}${scatter(36, 58, () => `<ellipse rx="9" ry="3.5" fill="#EFE7D2"/>`)}${move(0, 2, herbs, 0.9)}`,
  samosas: plate(
    move(-64, 26, samosa, 1, -18) +
      move(62, 34, samosa, 1, 24) +
      move(2, -66, samosa, 0.96, 4) +
      move(4, 104, `${disc(40, "#7A3B22")}${disc(33, "#3F7A3B")}${disc(8, "#8DBB6A")}`),
  ),
  dosa: plate(
    `<g transform="rotate(-24)"><rect x="-178" y="-48" width="356" height="104" rx="50" fill="#C9853B"/><rect x="-178" y="-52" width="356" height="92" rx="46" fill="#EBB366"/><path d="M-150 -14 H150 M-140 12 H146" stroke="#C98A42" stroke-width="6" opacity="0.6"/></g>` +
      move(-76, 92, smallBowl("#FFFBEF", move(0, 0, herbs, 0.6)), 0.95) +
      move(60, 100, smallBowl("#D9652E"), 0.8),
    "#8FBF6D",
    "#6FA152",
  ),
  breads: plate(
    move(-38, -26, flatBread(112)) +
      move(40, 34, flatBread(106)) +
      move(40, 34, `<rect x="-26" y="-22" width="52" height="40" rx="8" fill="#FFE9A3"/>`),
  ),
  syrniki: plate(
    move(-62, 30, pancake) +
      move(64, 34, pancake) +
      move(0, -56, pancake) +
      `<path d="M-40 -14 Q0 40 46 -10 Q30 74 -6 66 Q-52 56 -40 -14 Z" fill="#FFFDF8"/>` +
      scatter(9, 62, (index) => berry(index % 2 ? "#C43A4B" : "#4C4E8F")),
  ),
  salad: plate(
    scatter(26, 122, (index) => leaf(["#7DB35B", "#5B9648", "#A3CB74"][index % 3], 1.5)) +
      scatter(8, 98, () => `${disc(23, "#D9412F")}${disc(15, "#F0705A")}`) +
      scatter(6, 70, () => cube("#FFFDF4", "#E6DCC2")) +
      scatter(6, 112, () => disc(10, "#4B3A4F")),
    "#F4EAD9",
  ),
  burger: plate(
    move(
      0,
      0,
      `${disc(112, "#5E9B45")}${ring(14, 104, () => disc(21, "#79B257"))}${disc(102, "#E05540")}${disc(98, "#C98038")}${disc(88, "#E3A356")}${scatter(26, 74, () => `<ellipse rx="7" ry="4" fill="#FFF1CE"/>`)}`,
    ) + move(142, 68, herbs, 0.9),
    "#E8E2D6",
    "#CFC6B4",
  ),
  pasta: plate(
    repeat(9, (index) =>
      move(
        (index % 3) * 24 - 24,
        Math.floor(index / 3) * 22 - 22,
        `<ellipse rx="${98 - index * 7}" ry="${62 - index * 4}" fill="none" stroke="${index % 2 ? "#F3D48C" : "#E5BC66"}" stroke-width="15"/>`,
        1,
        index * 40,
      ),
    ) +
      scatter(7, 74, () => disc(17, "#D8442E")) +
      move(0, 0, herbs, 1.5),
  ),
  cake: plate(
    `<path d="M-106 74 L0 -118 L112 74 Q0 116 -106 74 Z" fill="#8C4A2C"/><path d="M-106 58 L0 -130 L112 58 Q0 100 -106 58 Z" fill="#FFF4E3"/>` +
      move(
        0,
        24,
        scatter(7, 42, (index) => berry(index % 3 ? "#C43A4B" : "#4C4E8F")),
      ) +
      move(18, -34, leaf()),
    "#F6DDD6",
    "#EBC8BF",
  ),
  gulab: bowl(
    "#E9B765",
    "#FBDDA4",
    [
      [-56, -34],
      [56, -30],
      [0, 54],
    ]
      .map(([x = 0, y = 0]) =>
        move(
          x,
          y,
          `${disc(51, "#7A3517")}${disc(46, "#A04C21")}<ellipse cx="-14" cy="-17" rx="14" ry="9" fill="#E9A567" opacity="0.8"/>`,
        ),
      )
      .join("") + scatter(12, 96, () => `<rect x="-8" y="-3" width="16" height="6" rx="3" fill="#8DB35B"/>`),
    "#A8AEB1",
  ),
  chai: drink(
    "#B9713A",
    `${disc(84, "#CB8850", 'opacity="0.7"')}${swirl("#E3B583", 7)}${move(
      -20,
      26,
      ring(8, 15, () => `<path d="M0 13 L-5 -9 L0 -15 L5 -9 Z" fill="#6B3A1E"/>`),
    )}`,
  ),
  lassi: drink(
    "#FFF2D5",
    `${move(0, 0, swirl("#F3A43B", 16), 0.9)}${scatter(8, 62, () => `<rect x="-7" y="-3" width="14" height="6" rx="3" fill="#8DB35B"/>`)}`,
    "#C97B4A",
  ),
  herbTea: drink("#D9B14A", `${move(-28, 20, lemon(0.95))}${move(30, -24, herbs, 1.25)}`, "#F1F5EE"),
} as const;

/** The tablecloth of each cafe, and its specialities. */
const tables = {
  tulsi: { cloth: "#DCE7D0", stripe: "#C7D8B7", known: ["dal", "thali", "herbTea"] },
  vraj: { cloth: "#F7D9A8", stripe: "#F1C784", known: ["samosas", "thali", "lassi"] },
  green: { cloth: "#D3E2E0", stripe: "#BDD3D1", known: ["salad", "burger", "pumpkin"] },
  samovar: { cloth: "#F3D3CB", stripe: "#E9BDB3", known: ["borscht", "syrniki", "chai"] },
  coast: { cloth: "#CFE3EC", stripe: "#B7D3E0", known: ["dosa", "paneer", "lassi"] },
  garden: { cloth: "#E5DAEC", stripe: "#D5C6E0", known: ["pasta", "cake", "saag"] },
} as const;

/**
 * Rounding up covers the full width: 500 gives five stripes, the last starting at 510 and falling
 * outside the picture, while 400 gives four, the last cut off at the edge.
 */
const layCloth = ({ cloth, stripe }: { cloth: string; stripe: string }, width: number, height: number) =>
  `<rect width="${width}" height="${height}" fill="${cloth}"/>${repeat(Math.ceil(width / 120), (index) => `<rect x="${index * 120 + 30}" width="26" height="${height}" fill="${stripe}"/>`)}`;

/**
 * Width and height are drawing units; size is the width of the PNG in pixels, and its height
 * follows in proportion. The folder must exist, since writing doesn't create it, and an existing
 * picture of the same name is overwritten.
 */
function save(name: string, width: number, height: number, drawing: string, size = width) {
  const picture = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}">${drawing}</svg>`;
  const png = new Resvg(picture, { fitTo: { mode: "width", value: size } }).render().asPng();
  writeFileSync(path.join(folder, `cafe-${name}.png`), png);
}

const cloths = Object.values(tables);
// The index runs through the cloths in turn: the thali, at index 6, gets the first of the six
// again. At scale 1.08 a plate with its shadow reaches about 238 from the centre, inside the 250
// available.
for (const [index, [name, dish]] of Object.entries(dishes).entries())
  save(
    name,
    500,
    500,
    layCloth(cloths[index % cloths.length] as (typeof cloths)[number], 500, 500) + move(250, 250, dish, 1.08),
  );
for (const [name, table] of Object.entries(tables)) {
  // The order in the table matters: the first dish goes left and also becomes the logo, the second
  // takes the middle. The cast relies on there being three.
  const [left, middle, right] = table.known.map((dish) => dishes[dish]) as [string, string, string];
  // The middle dish is joined last so that it lies over its neighbours where they meet. The outer
  // two run past the edges and are cut off there.
  const row = move(104, 300, left, 0.82) + move(800, 120, right, 0.8) + move(456, 226, middle, 1.02);
  // Comes out at 540 by 270 pixels.
  save(`${name}-cover`, 900, 450, layCloth(table, 900, 450) + row, 540);
  save(`${name}-logo`, 400, 400, layCloth(table, 400, 400) + move(200, 200, left, 0.86), 240);
}
