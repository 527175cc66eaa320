/*
 * Draws the wide pictures behind banner titles as SVG text on a canvas of 1200 by 675. Each
 * picture starts with a lit ground and stacks its layers on top, so their order decides what
 * covers what. Motifs such as the cup or the feather are drawn around the origin, and place then
 * moves, scales and turns them. Some refer to gradients such as brass or clay, which the picture
 * that uses them has to define.
 */
import { arch, glassLotus, mandala, twig } from "./ornament";
import type { Picture } from "./render";
import { glitter, hills, lamp, lampColors, temple } from "./scenery";
import { linear, mirrored, picture, place, radial } from "./svg";

/**
 * Several layers contain 1200 and 675 as plain numbers, and the motifs are positioned for this
 * size, so changing only the constants would leave them behind.
 */
const width = 1200;
const height = 675;
const middle = width / 2;

/** Titles on these pictures are white, so the middle must stay dark enough. */
function ground(top: string, center: string, bottom: string, light: string, y: number): string {
  // The light must be a six-digit hex colour, as digits for the opacity are appended: #FFD58A
  // starts as #FFD58A99, 60 % opaque, and fades out. The y moves only the light, for example to
  // 130 on the morning path, close to its sun at 112. Other gradients of a picture can't be called
  // ground or light.
  return [
    linear("ground", `${top} 0%, ${center} 55%, ${bottom} 100%`),
    radial("light", `${light}99 0%, ${light}4C 35%, ${light}14 70%, ${light}00 100%`),
    `<rect width="${width}" height="${height}" fill="url(#ground)"/>`,
    `<ellipse cx="${middle}" cy="${y}" rx="640" ry="430" fill="url(#light)"/>`,
  ].join("");
}

/** A brass bowl with a heap of spice, 150 wide. */
const spice = (color: string) =>
  [
    `<path fill="${color}" d="M-64 -50C-40 -76 -16 -112 0 -128C16 -112 40 -76 64 -50Z"/>`,
    `<path fill="#000000" opacity="0.14" d="M0 -128C16 -112 40 -76 64 -50H14C22 -80 10 -108 0 -128Z"/>`,
    `<path fill="url(#brass)" d="M-75 -54H75C72 -20 44 0 0 0C-44 0 -72 -20 -75 -54Z"/>`,
    `<path fill="#FFE7A8" opacity="0.5" d="M-75 -54H75L74 -46H-74Z"/>`,
  ].join("");

/**
 * The cord reaches 300 above the origin. The market scales it by 0.8 to 240 and hangs the lanterns
 * at y 190 or 236, so the cords end at -50 or -4, just outside the picture. Lower lanterns would
 * need a longer cord. The picture must include lampColors for halo and flame.
 */
const lantern = [
  `<circle r="120" fill="url(#halo)"/><path stroke="#3A1420" stroke-width="3" d="M0 -300V-34"/>`,
  `<path fill="url(#flame)" opacity="0.9" d="M0 -34C26 -26 30 10 16 34H-16C-30 10 -26 -26 0 -34Z"/>`,
  `<path fill="#3A1420" d="M-12 -36H12L17 -26H-17ZM-18 32H18L12 42H-12Z"/>`,
  `<path fill="none" stroke="#3A1420" stroke-width="2.5" d="M0 -30V34M-9 -26C-20 0 -16 18 -9 34M9 -26C20 0 16 18 9 34"/>`,
].join("");

/**
 * The market uses these three arches twice. In the mask they stay black, which cuts openings into
 * the dark wall and shows the lit ground behind it. The slightly larger second set is only an
 * outline around them. Both are placed at y 640, and the floor, which is drawn later from 600
 * down, covers their lower ends.
 */
const arches = (wide: number, high: number) =>
  [150, 600, 1050].map((x) => place(`<path d="${arch(wide, high)}"/>`, x, 640)).join("");

/** Spices and lanterns under the arches of a bazaar. */
const market = picture(
  width,
  height,
  ground("#A2503A", "#C77A44", "#8C3C2C", "#FFD58A", 330),
  linear("wall", "#3D1422 0%, #6E2A2B 100%"),
  linear("brass", "#D79A3C 0%, #6F3F16 100%"),
  lampColors,
  `<rect width="1200" height="675" fill="url(#wall)" mask="url(#openings)"/>`,
  `<mask id="openings"><rect width="1200" height="675" fill="#FFFFFF"/>${arches(330, 560)}</mask>`,
  `<g fill="none" stroke="#F0B85A" stroke-opacity="0.7" stroke-width="2">${arches(350, 572)}</g>`,
  ...[30, 270, 480, 720, 930, 1170].map((x, at) => place(lantern, x, at % 2 ? 190 : 236, 0.8)),
  `<rect y="600" width="1200" height="75" fill="#2A0E18"/>`,
  ...["#C8381E", "#E8A317", "#6F8F3A", "#E0701C", "#F2C230", "#9B2E4A", "#D9541E", "#E8B93A"].map(
    (color, at) => place(spice(color), 75 + at * 150, 612, 0.92),
  ),
);

/** Afloat on the origin, her head to the right, 190 high. */
const swan = [
  `<path fill="url(#swan)" d="M-104 -30C-118 -44 -124 -62 -126 -80C-108 -66 -86 -68 -56 -74C-22 -80 16 -70 34 -48C52 -66 52 -92 42 -118C30 -150 46 -178 74 -178C92 -178 102 -166 106 -154L122 -140C112 -138 102 -140 94 -146C86 -156 72 -158 66 -146C60 -134 68 -120 74 -100C84 -70 82 -40 66 -20C46 4 8 10 -30 8C-66 6 -92 -8 -104 -30Z"/>`,
  `<path fill="#FFF3EA" opacity="0.55" d="M-140 -92C-112 -86 -84 -92 -56 -90C-24 -88 10 -76 22 -50C30 -32 14 -16 -12 -18C-40 -20 -62 -34 -82 -46C-104 -58 -128 -68 -140 -92Z"/>`,
  `<path fill="none" stroke="#B9738F" stroke-width="2" stroke-linecap="round" opacity="0.6" d="M-116 -74C-84 -64 -56 -62 -16 -56M-92 -54C-66 -46 -44 -42 -10 -40M-66 -38C-48 -30 -30 -28 -10 -27"/>`,
  `<path fill="#7A3050" d="M105 -155L122 -140C112 -138 102 -140 95 -146Z"/><circle cx="90" cy="-161" r="2.6" fill="#4A2048"/>`,
].join("");

/**
 * Mirroring the swan at x 478 around 600 puts her mate at 722, facing her. The lake also shows the
 * pair upside down as a reflection: its transform turns y into 1096 - y, so the fold is at 548.
 * That is about the lowest edge of the birds, 8 below their origin at 540, and must move along
 * with them.
 */
const pair = mirrored(place(swan, 478, 540), middle);

/** Two swans on a lake. */
const union = picture(
  width,
  height,
  ground("#40204E", "#9C4A70", "#D98A7E", "#FFD9B8", 350),
  `<g opacity="0.3">${place(mandala(330, "#FFE6CC"), middle, 370)}</g>`,
  `<circle cx="${middle}" cy="370" r="120" fill="#F0B49C" opacity="0.6"/>`,
  `<path fill="#7A3E68" opacity="0.7" d="${hills(width, 470, { top: 435, rise: 36, seed: 2 })}"/>`,
  linear("lake", "#B87084 0%, #6A386C 40%, #2A1A44 100%"),
  linear("swan", "#FFF0E6 0%, #F0C4BE 55%, #B07A9C 100%"),
  `<rect y="462" width="1200" height="213" fill="url(#lake)"/>`,
  `<g opacity="0.2" transform="translate(0 1096) scale(1 -1)">${pair}</g>`,
  `<g fill="#FFD9BC">${glitter(middle, 468, 670, 330, 5)}</g>${pair}`,
  place(glassLotus("near", "#FFC3B8", "#B05A8A", "#FFE3C8"), 70, 700, 0.3, 8),
  place(glassLotus("far", "#FFC3B8", "#B05A8A", "#FFE3C8"), 1140, 700, 0.26, -8),
);

/**
 * Comes first in the cup and the plate, as it would otherwise darken their feet instead of lying
 * beneath them.
 */
const shadow = `<ellipse cy="5" rx="120" ry="13" fill="#120903" opacity="0.5"/>`;

/** A clay cup of tea, 160 wide, that stands on the origin. */
const cup = [
  shadow,
  `<path fill="url(#clay)" d="M-80 -134C-78 -78 -66 -24 -50 -6C-38 3 38 3 50 -6C66 -24 78 -78 80 -134Z"/>`,
  `<path fill="#FFE2B8" opacity="0.2" d="M-66 -118C-64 -74 -54 -30 -42 -12C-34 -8 -28 -8 -24 -8C-38 -34 -46 -76 -48 -116Z"/>`,
  `<path fill="none" stroke="#5E2410" stroke-opacity="0.45" stroke-width="3" d="M-74 -84C-40 -73 40 -73 74 -84M-72 -74C-40 -63 40 -63 72 -74"/>`,
  `<ellipse cy="-134" rx="80" ry="17" fill="#EBA468"/><ellipse cy="-133" rx="69" ry="12" fill="#5E2410"/>`,
  `<ellipse cy="-130" rx="63" ry="9" fill="#C98A50"/><ellipse cx="-14" cy="-131" rx="34" ry="4" fill="#E8B888" opacity="0.7"/>`,
  `<g fill="url(#steam)"><path d="M-26 -150C-58 -196 12 -226 -20 -278C-34 -304 -22 -336 -6 -356C-12 -326 -6 -306 4 -284C30 -226 -36 -196 -8 -150Z"/>`,
  `<path d="M22 -150C2 -186 48 -212 26 -252C16 -272 24 -292 36 -306C32 -286 38 -272 46 -256C64 -212 16 -184 36 -150Z"/></g>`,
].join("");

/** A brass plate of sweet laddus, 260 wide, that stands on the origin. */
const sweets = [
  shadow,
  ...[
    [-75, 0],
    [-25, 0],
    [25, 0],
    [75, 0],
    [-50, 1],
    [0, 1],
    [50, 1],
    [-25, 2],
    [25, 2],
    [0, 3],
  ].map(([x = 0, row = 0]) => `<circle cx="${x}" cy="${-58 - row * 42}" r="29" fill="url(#laddu)"/>`),
  `<path fill="url(#brass)" d="M-134 -46H134C122 -20 78 -10 46 -6L40 2H-40L-46 -6C-78 -10 -122 -20 -134 -46Z"/>`,
  `<path fill="#FFE7A8" opacity="0.6" d="M-134 -46H134L131 -40H-131Z"/>`,
].join("");

/** Tea and sweets in the shade of a tree. */
const cafe = picture(
  width,
  height,
  ground("#1E2A1C", "#5A5A2E", "#A8783E", "#FFDF9E", 320),
  linear("leafy", "#8DBB6ABF 0%, #2C5A36D9 100%"),
  linear("clay", "#D98A4E 0%, #8A3E1C 100%"),
  linear("steam", "#FFF0D800 0%, #FFF0D859 60%, #FFF0D826 100%"),
  linear("brass", "#E8B04A 0%, #7A4A18 100%"),
  radial("laddu", "#FFD27A 0%, #F0A030 55%, #B8641A 100%", 'cx="0.4" cy="0.32" r="0.75"'),
  `<g opacity="0.35">${place(mandala(300, "#FFE9C0"), middle, 330)}</g>`,
  `<path fill="#2A160C" d="M0 575H1200V675H0Z"/><path fill="#6B3D1E" d="M0 575H1200V583H0Z"/>`,
  `<g color="#33502C" fill="url(#leafy)" stroke="#DCE8A8" stroke-opacity="0.6" stroke-width="1.6">`,
  mirrored(
    twig("M-20 60C90 60 190 130 250 250", 10, 104) + twig("M-20 250C60 250 120 320 130 420", 8, 92),
    middle,
  ),
  "</g>",
  place(cup, 236, 612, 0.86),
  place(cup, 392, 634, 0.98),
  place(sweets, 900, 630, 1.02),
);

/** Many lamps around one lotus. */
const services = picture(
  width,
  height,
  ground("#23163A", "#6A3560", "#C86B3E", "#FFCB80", 420),
  lampColors,
  `<g opacity="0.35">${place(mandala(420, "#FFE2B0"), middle, 520)}</g>`,
  place(glassLotus("lotus", "#FFC977", "#D9612E", "#FFE6B8"), middle, 650, 0.46),
  `<path fill="#1E1024" d="${hills(width, height, { top: 618, rise: 16, seed: 3 })}"/>`,
  ...[60, 180, 300, 900, 1020, 1140].map((x, at) => place(lamp, x, 636 - (at % 2) * 14, 0.62)),
);

/** A peacock feather, 420 high, on the origin. */
function plume(): string {
  const barbs = Array.from({ length: 44 }, (_, index) => {
    // Runs from 0 at the lowest barb to 1 at the highest, as 44 barbs have 43 gaps.
    const at = index / 43;
    // Where the barb leaves the shaft, from -40 to -406, as negative y points up.
    const foot = -40 - at * 366;
    // Half a sine wave makes the barbs 5 wide at both ends and up to 89 between. The exponent
    // below 1 moves the widest place down a little, to an at of about 0.44 instead of 0.5.
    const reach = 5 + Math.sin(at ** 0.85 * Math.PI) * 84;
    // The tip is 46 above the foot, but the control point only 12, so the barb first leads
    // outwards and then bends up.
    return `<path d="M0 ${foot}Q${reach * 0.7} ${foot - 12} ${reach} ${foot - 46}"/>`;
  });
  // One layer of the eye, around a point 318 up the shaft. The layers must be drawn from large to
  // small, as each leaves only a rim of the one before.
  const drop = (size: number, color: string) =>
    `<path fill="${color}" transform="translate(0 -318) scale(${size})" d="M0 -56C24 -44 42 -18 42 6C42 34 22 50 0 50C-22 50 -42 34 -42 6C-42 -18 -24 -44 0 -56Z"/>`;
  // The gradient is measured in the feather's own coordinates, so its colours run once along the
  // whole length. With the default units, it would start anew in each barb. Mirroring at 0 adds
  // the barbs on the other side of the shaft.
  return [
    linear(
      "barbs",
      "#7FD9A0 0%, #1E8C82 100%",
      'gradientUnits="userSpaceOnUse" x1="0" y1="-420" x2="0" y2="-40"',
    ),
    `<g fill="none" stroke="url(#barbs)" stroke-width="4.5" stroke-linecap="round">${mirrored(barbs.join(""), 0)}</g>`,
    `<path fill="none" stroke="#E3D49A" stroke-width="4" stroke-linecap="round" d="M0 0V-330"/>`,
    drop(1.12, "#C9A23C") + drop(0.86, "#2B9C7C") + drop(0.66, "#18B4BE") + drop(0.42, "#16244F"),
  ].join("");
}

/**
 * Lies level with its middle on the origin and brings its own gradient, so a picture only has to
 * place it.
 */
const flute = [
  linear("cane", "#F2C879 0%, #C98A3C 50%, #7A4316 100%"),
  `<rect x="-420" y="-15" width="840" height="30" rx="13" fill="url(#cane)"/>`,
  ...[-330, -40, 30, 100, 170, 240, 310].map(
    (x) => `<ellipse cx="${x}" cy="-3" rx="11" ry="7" fill="#3A1C0A"/>`,
  ),
  ...[-400, -270, -110, 380].map(
    (x) =>
      `<rect x="${x}" y="-16" width="16" height="32" fill="#B8321E"/><rect x="${x + 5}" y="-16" width="5" height="32" fill="#F4C542"/>`,
  ),
].join("");

/** A flute and peacock feathers. */
const media = picture(
  width,
  height,
  ground("#0E1B33", "#1F4A5E", "#3A7A72", "#8FD9C0", 340),
  `<g opacity="0.32">${place(mandala(380, "#D8F2DC"), middle, 340)}</g>`,
  place(plume(), 850, 640, 1.2, 26),
  place(plume(), 860, 640, 1.02, 56),
  place(flute, 600, 520, 1.1, -9),
);

/** A way between lamps, over the hills to a temple in the first light. The titles stand on the meadow. */
const morningPath = picture(
  width,
  height,
  ground("#27406B", "#B5677A", "#F0A868", "#FFE2A0", 130),
  linear("far", "#7C5A86 0%, #B5707C 100%"),
  linear("near", "#35566A 0%, #2A4A4E 100%"),
  linear("meadow", "#3D6B52 0%, #1E3F36 100%"),
  linear("way", "#FFE9B8 0%, #E0B074 100%"),
  lampColors,
  `<circle cx="${middle}" cy="112" r="70" fill="#FFF1C4"/>`,
  `<path fill="url(#far)" d="${hills(width, height, { top: 160, rise: 60, seed: 2 })}"/>`,
  `<path fill="url(#near)" d="${hills(width, height, { top: 216, rise: 40, seed: 5 })}"/>`,
  `<g fill="#2B2344">${place(temple, middle, 202, 0.42)}</g>`,
  `<path fill="url(#meadow)" d="M0 270C220 206 420 200 600 200C780 200 980 206 1200 270V675H0Z"/>`,
  `<path fill="url(#way)" d="M592 200C640 228 720 246 692 286C646 348 440 380 380 675H820C780 540 830 350 796 286C770 236 656 226 608 200Z"/>`,
  ...[
    [560, 246, 0.14],
    [752, 232, 0.14],
    [520, 322, 0.24],
    [870, 322, 0.24],
    [330, 470, 0.42],
    [890, 470, 0.42],
  ].map(([x = 0, y = 0, size]) => place(lamp, x, y, size)),
);

/**
 * This width is separate from that of the drawing: the morning path is drawn on the canvas of
 * 1200, too, but asks for 900.
 */
export const banners: Picture[] = [
  { file: "market_banner_bg.jpg", width, drawing: market },
  { file: "services_banner_bg.jpg", width, drawing: services },
  { file: "cafe_banner_bg.jpg", width, drawing: cafe },
  { file: "dating_banner_bg.jpg", width, drawing: union },
  { file: "amrella_media_bg.jpg", width, drawing: media },
  { file: "morning_path_bg.jpg", width: 900, drawing: morningPath },
];
