/*
 * Builds drawings as strings of SVG markup, renders them to PNG with Resvg and writes them, with
 * one PDF, into the pictures folder beside it. Small helpers repeat, place and turn pieces of
 * markup, larger constants join these into objects, and a table gives the objects names. The loop
 * near the end takes names from the shop lists, puts each object and its shadow into a room and
 * saves the result. Nothing is sorted by depth: later markup covers earlier markup. The constants
 * are built while the module loads, so helpers must be declared above them.
 */
import { writeFileSync } from "node:fs";
import path from "node:path";
import { Resvg } from "@resvg/resvg-js";
import { print } from "./print";

/** Draws the products of the demo shops, each on a table by the window: `npx tsx server/seeds/marketPictures.ts`. */
const folder = path.join(__dirname, "pictures");

/**
 * Calls draw with 0 up to count - 1 and joins the pieces without a separator; a count of 0 gives
 * an empty string.
 */
const repeat = (count: number, draw: (index: number) => string) =>
  Array.from({ length: count }, (_, index) => draw(index)).join("");
/**
 * SVG applies these transforms from right to left: the drawing turns around its own origin, is
 * scaled, and then moves. That is why x and y count in the units of the surroundings and are not
 * changed by scale.
 */
const move = (x: number, y: number, drawing: string, scale = 1, turn = 0) =>
  `<g transform="translate(${x} ${y}) scale(${scale}) rotate(${turn})">${drawing}</g>`;

/**
 * The base of the leaf is at (x, y) and the tip 56 units above it before turning. Turn comes
 * before size here, while move takes the scale first, so the last two arguments change places.
 */
const leaf = (x: number, y: number, turn: number, color = "#6F9A62", size = 1) =>
  move(x, y, `<path d="M0 0 Q-16 -26 0 -56 Q16 -26 0 0 Z" fill="${color}"/>`, size, turn);
/**
 * Grows upwards from its foot at the origin. The end leaf starts at -98 and is 56 * 0.75 = 42
 * long, so the whole sprig is 140 high; whoever places it has to give the position of the foot,
 * not of the middle.
 */
const sprig = (color: string) =>
  `<path d="M0 0 Q8 -50 0 -104" stroke="${color}" stroke-width="5" fill="none" stroke-linecap="round"/>
  ${[-20, -48, -76].map((y) => leaf(3, y, 52, color, 0.75) + leaf(3, y, -52, color, 0.75)).join("")}${leaf(0, -98, 0, color, 0.75)}`;
/**
 * Centred on the origin, unlike the sprig. Each petal is drawn straight up and turned around the
 * origin in steps of 60 degrees; it reaches 15 + 14 = 29 units out, which is the radius to reckon
 * with when choosing a scale.
 */
const flower = (color: string, heart = "#FFE9B0") =>
  `${repeat(6, (index) => `<ellipse cy="-15" rx="9" ry="14" fill="${color}" transform="rotate(${index * 60})"/>`)}<circle r="8" fill="${heart}"/>`;

// Objects stand on the origin and are at most about 300 wide and high.

const jar = (content: string, shade: string, lid: string, mark: string) => `
  <rect x="-92" y="-206" width="184" height="206" rx="36" fill="${content}"/>
  <path d="M40 -206 h16 q36 0 36 36 v134 q0 36 -36 36 h-16 z" fill="${shade}"/>
  <rect x="-78" y="-240" width="156" height="42" rx="12" fill="${lid}"/><path d="M-78 -212 h156" stroke="#000" stroke-width="4" opacity="0.12"/>
  <rect x="-92" y="-148" width="184" height="92" fill="#FFF6E0"/>${move(0, -102, mark)}
  <rect x="-74" y="-188" width="13" height="30" rx="6" fill="#FFF" opacity="0.6"/><rect x="-74" y="-46" width="13" height="22" rx="6" fill="#FFF" opacity="0.45"/>`;

/**
 * Of the four rings, index 0 and 3 are divisible by 3 and get the narrow width of 42, the two
 * between them 54, which makes a rounded head. Each x is minus half of the width, so a new width
 * needs a new x.
 */
const dipper = `<g transform="rotate(32)"><rect x="-6" y="-196" width="12" height="160" rx="6" fill="#B98252"/>
  ${repeat(4, (index) => `<rect x="${index % 3 ? -27 : -21}" y="${-52 + index * 15}" width="${index % 3 ? 54 : 42}" height="12" rx="6" fill="${index % 2 ? "#A86F42" : "#C99361"}"/>`)}</g>`;

/**
 * A hexagon standing on its point with (x, y) in the middle, 44 wide and 50 high. The honeycomb
 * takes its column step from this width.
 */
const cell = (x: number, y: number, fill: string) =>
  `<path d="M${x} ${y - 25} l22 12.5 v25 l-22 12.5 l-22 -12.5 v-25 z" fill="${fill}" stroke="#F9D27C" stroke-width="5"/>`;
/**
 * Columns are 44 apart, the width of a cell, and odd rows shift by 22, half a cell, so that the
 * points of one row fit between those of the next. Cells where row + column is divisible by 3 are
 * the light ones. The wavy honey comes last to cover the lower edge of the slab.
 */
const honeycomb = `
  <ellipse cy="-8" rx="158" ry="22" fill="#F7F1E5"/><ellipse cy="-14" rx="124" ry="12" fill="#E4D9C4"/>
  <path d="M-122 -18 L-108 -196 H114 L128 -18 Z" fill="#E39A2B"/>
  ${repeat(3, (row) => repeat(4, (column) => cell(-66 + column * 44 + (row % 2) * 22 - 8, -158 + row * 38, (row + column) % 3 ? "#D98717" : "#F0AC3A")))}
  <path d="M-122 -18 Q-100 -54 -70 -22 Q-30 -62 6 -20 Q40 -46 62 -22 Q96 -52 128 -18 Z" fill="#F5B942"/>`;

/**
 * Everything is measured from height, so flame and glow rise with the candle; the glow ends 68
 * units above the wax. The shaded side is height - 14 long because its two rounded corners add 7
 * each. A pattern line comes every 26 units: a candle of 150 gets floor(5.77) = 5 of them, the
 * highest starting at -120.
 */
const candle = (x: number, height: number) => `
  <g transform="translate(${x} 0)"><rect x="-24" y="${-height}" width="48" height="${height}" rx="7" fill="#E9A93C"/>
  <path d="M6 ${-height} h11 q7 0 7 7 v${height - 14} q0 7 -7 7 h-11 z" fill="#CF8B24"/>
  ${repeat(Math.floor(height / 26), (index) => `<path d="M-24 ${-16 - index * 26} l24 -11 l24 11" stroke="#F6C869" stroke-width="4" fill="none"/>`)}
  <path d="M0 ${-height} v-16" stroke="#5B3B22" stroke-width="4"/><circle cy="${-height - 34}" r="34" fill="#FFE3A0" opacity="0.35"/>
  <path d="M0 ${-height - 62} q19 30 0 48 q-19 -18 0 -48 z" fill="#FFB238"/><path d="M0 ${-height - 40} q9 15 0 25 q-9 -10 0 -25 z" fill="#FFF4CF"/></g>`;

/**
 * The grains look scattered but come from remainders, so each run draws the same heap. Index 1
 * gives x = -92 + 53 = -39 and a lift of 31, reduced by 1 - 39 / 150 = 0.74 to about 23. This
 * factor makes the heap lower towards its sides. The expression for x stands twice, for the
 * position and for the factor, and both must change together.
 */
const pollen = `
  <path d="M-140 -84 H140 Q130 0 46 0 H-46 Q-130 0 -140 -84 Z" fill="#C8694A"/><path d="M60 -84 H140 Q130 0 46 0 H20 Q66 -20 60 -84 Z" fill="#AE5539"/>
  <ellipse cy="-84" rx="140" ry="26" fill="#8C4029"/><path d="M-124 -86 Q-60 -170 0 -168 Q70 -166 124 -86 Q0 -50 -124 -86 Z" fill="#F2B632"/>
  ${repeat(34, (index) => `<circle cx="${-92 + ((index * 53) % 186)}" cy="${-84 - ((index * 31) % 42) * (1 - Math.abs(-92 + ((index * 53) % 186)) / 150)}" r="8" fill="${["#F9D155", "#E08E22", "#FBE08A", "#D9782B"][index % 4]}"/>`)}
  ${move(-96, 10, flower("#FFF8EC", "#F2B632"), 1.1)}`;

/**
 * The fold is at x = 0, and the front corner of the cover reaches 24 units below the origin. A
 * book lying on something must therefore be placed a little above the point it should touch, by 24
 * times its scale.
 */
const openBook = (cover: string) => `
  <path d="M-118 8 L0 24 L118 8 V-64 L0 -46 L-118 -64 Z" fill="${cover}"/>
  <path d="M-108 0 Q-56 -14 0 14 V-62 Q-56 -88 -108 -74 Z" fill="#FFFBF0"/><path d="M108 0 Q56 -14 0 14 V-62 Q56 -88 108 -74 Z" fill="#F3EAD6"/>
  <g stroke="#CDBD9F" stroke-width="4" stroke-linecap="round" fill="none"><path d="M-92 -58 Q-56 -66 -16 -48 M-92 -42 Q-56 -50 -16 -32 M-92 -26 Q-56 -34 -16 -16 M92 -58 Q56 -66 16 -48 M92 -42 Q56 -50 16 -32 M92 -26 Q56 -34 40 -26"/></g>`;

/**
 * The legs come first, so that the front edge of the table top hides their upper ends. The inner
 * pair stops at -22 instead of 0, which makes it look further away. The book's lowest point is
 * -130 + 24 * 0.86, about -109, and so lies within the top, which runs from -136 to -92.
 */
const table = (wood: string, dark: string) => `
  <path d="M-128 -92 L-150 0 M128 -92 L150 0 M-96 -92 L-112 -22 M96 -92 L112 -22" stroke="${dark}" stroke-width="17" stroke-linecap="round"/>
  <path d="M-142 -136 H142 L164 -92 H-164 Z" fill="${wood}"/><rect x="-164" y="-94" width="328" height="18" rx="6" fill="${dark}"/>
  <path d="M-120 -124 H40 M-60 -108 H120" stroke="${dark}" stroke-width="4" opacity="0.45" stroke-linecap="round"/>
  ${move(0, -130, openBook("#9C3F35"), 0.86)}`;

/**
 * Painted from back to front: roof, case, dark niche, glow, then the picture and the offerings on
 * their shelf at -48, and the open doors last. Both doors are one path with the signs of x
 * exchanged, so a change on one side needs the same change on the other.
 */
const altar = `
  <path d="M-120 -210 L0 -290 L120 -210 Z" fill="#8F5A35"/><path d="M-92 -212 L0 -272 L92 -212 Z" fill="#B97B4B"/>
  <rect x="-108" y="-212" width="216" height="200" fill="#A76B41"/><path d="M-78 -14 V-132 Q-78 -194 0 -196 Q78 -194 78 -132 V-14 Z" fill="#5A3323"/>
  <circle cy="-110" r="62" fill="#F2A33A" opacity="0.28"/>
  <rect x="-26" y="-152" width="52" height="68" rx="5" fill="#E7C27A"/><rect x="-18" y="-144" width="36" height="52" fill="#F8EBD0"/>${move(0, -112, flower("#E8694A"), 0.62)}
  <path d="M-64 -48 H64 V-14 H-64 Z" fill="#8F5A35"/>${move(-42, -48, `<path d="M-15 -12 h30 q-3 14 -15 14 t-15 -14 z" fill="#E0AE45"/><path d="M0 -38 q10 15 0 25 q-10 -10 0 -25 z" fill="#FFC34D"/>`)}${move(42, -52, flower("#F7B93E"), 0.7)}
  <path d="M-108 -212 L-158 -190 V8 L-108 -12 Z M108 -212 L158 -190 V8 L108 -12 Z" fill="#C98D5C"/>
  <path d="M-120 -186 L-146 -174 V-20 L-120 -30 Z M120 -186 L146 -174 V-20 L120 -30 Z" fill="#A76B41"/><rect x="-124" y="-14" width="248" height="16" rx="5" fill="#8F5A35"/>`;

/**
 * The book is placed so that its cover ends at -128 + 24 * 1.06, about -103, just above the inner
 * fold of the stand at -96. Changing the scale or height of one means adjusting the other.
 */
const bookStand = `
  <path d="M-66 0 L54 -64 M66 0 L-54 -64" stroke="#8A5634" stroke-width="20" stroke-linecap="round"/>
  <path d="M-140 -152 L0 -62 L140 -152 L128 -176 L0 -96 L-128 -176 Z" fill="#C08552"/><path d="M0 -62 L140 -152 L128 -176 L0 -96 Z" fill="#A76F42"/>
  ${move(0, -128, openBook("#35607A"), 1.06)}`;

/**
 * Smoke, stick and ember meet at (62, -62). The point is written out in three places, so they have
 * to move together.
 */
const incense = `
  <path d="M62 -62 Q34 -120 70 -164 T58 -272" stroke="#FFF" stroke-width="9" fill="none" opacity="0.6" stroke-linecap="round"/>
  <path d="M-74 -24 L62 -62" stroke="#6B4A3A" stroke-width="6" stroke-linecap="round"/><circle cx="62" cy="-62" r="6" fill="#FF7A3C"/>
  <path d="M-150 -26 Q0 10 150 -30 Q158 -8 120 0 H-120 Q-160 -4 -150 -26 Z" fill="#9B623C"/><path d="M-150 -26 Q0 10 150 -30 Q0 -8 -150 -26 Z" fill="#D19C69"/>
  ${move(-96, -24, flower("#F7B93E"), 0.72)}`;

/**
 * The dark opening is painted before the fruit and the front rim after it. The fruit reaches down
 * to -96, and without that last path in the colour of the bowl its round undersides would show in
 * front of the wood.
 */
const woodenBowl = `
  <path d="M-148 -122 H148 Q140 0 44 0 H-44 Q-140 0 -148 -122 Z" fill="#D7A66F"/><path d="M70 -122 H148 Q140 0 44 0 H14 Q76 -26 70 -122 Z" fill="#BC8650"/>
  <path d="M-134 -78 Q0 -46 136 -80 M-108 -40 Q0 -16 110 -42" stroke="#BC8650" stroke-width="5" fill="none" opacity="0.7"/><ellipse cy="-122" rx="148" ry="30" fill="#9B6738"/>
  <circle cx="-62" cy="-142" r="46" fill="#E0543E"/><circle cx="18" cy="-158" r="48" fill="#F2A33A"/><circle cx="80" cy="-138" r="40" fill="#A9BF5A"/>
  <path d="M-62 -186 q3 -16 14 -20" stroke="#5B3B22" stroke-width="6" fill="none" stroke-linecap="round"/>${leaf(20, -202, 50)}<path d="M-146 -118 Q0 -84 146 -118 Q140 -96 0 -92 Q-140 -96 -146 -118 Z" fill="#D7A66F"/>`;

/**
 * Hangs from the rod at -290 with its hem on the origin. The four buttons sit at -240, -214, -188
 * and -162, inside the light strip that runs from -254 to -148; a fifth at -136 would fall below
 * it.
 */
const kurta = `
  <path d="M-84 -290 H84" stroke="#8A5634" stroke-width="9" stroke-linecap="round"/><path d="M0 -290 q0 -24 14 -24" stroke="#8A8A90" stroke-width="6" fill="none" stroke-linecap="round"/>
  <path d="M-44 -284 L-92 -262 L-150 -138 L-106 -118 L-80 -172 L-96 0 H96 L80 -172 L106 -118 L150 -138 L92 -262 L44 -284 Q0 -256 -44 -284 Z" fill="#F0A23C"/>
  <path d="M40 0 L52 -180 L80 -172 L96 0 Z M92 -262 L150 -138 L106 -118 L80 -172 Z" fill="#DB8526"/>
  <path d="M-44 -284 Q0 -232 44 -284 L30 -286 Q0 -254 -30 -286 Z" fill="#FFF1D3"/><path d="M0 -254 V-148" stroke="#FFF1D3" stroke-width="15"/>
  ${repeat(4, (index) => `<circle cy="${-240 + index * 26}" r="4" fill="#A85A1C"/>`)}<path d="M-95 -14 H95 M-147 -140 L-108 -122 M147 -140 L108 -122" stroke="#FFF1D3" stroke-width="8"/>`;

/**
 * Lays beads of radius 12 on an ellipse around the origin, in equal steps of angle and not of
 * distance, so they crowd together at the left and right ends of a flat ellipse.
 */
const beads = (count: number, rx: number, ry: number, color: string, shine: string) =>
  repeat(count, (index) => {
    // Since y grows downwards in SVG, the added quarter turn puts bead 0 at the bottom, and the
    // rest follow clockwise. With 34 beads, number 17 is exactly at the top.
    const angle = (index / count) * 2 * Math.PI + Math.PI / 2;
    // Rounding to whole units keeps the markup short and moves a bead by half a unit at most in
    // each direction.
    const [x, y] = [Math.round(Math.cos(angle) * rx), Math.round(Math.sin(angle) * ry)];
    return `<circle cx="${x}" cy="${y}" r="12" fill="${color}"/><circle cx="${x - 4}" cy="${y - 4}" r="3.5" fill="${shine}"/>`;
  });
/**
 * With 34 beads the widest step is about 122 * 2π / 34 = 22.5 units, less than the 24 of a bead,
 * so the string has no gaps; fewer beads would open some. Bead 0 lands at -98 + 58 = -40, and the
 * larger bead at -34 is painted over it, where the tassel begins.
 */
const mala = `
  <ellipse cy="-92" rx="164" ry="92" fill="#F8EBD0"/><ellipse cy="-92" rx="148" ry="80" fill="#EEDCB8"/>
  ${move(0, -98, beads(34, 122, 58, "#9A6238", "#D9A778"))}<circle cy="-34" r="16" fill="#7B4826"/>
  <path d="M0 -22 V8 M0 2 l-14 32 M0 2 l-5 35 M0 2 l5 35 M0 2 l14 32" stroke="#D9483B" stroke-width="6" stroke-linecap="round"/>
  ${move(0, -66, sprig("#5F8A54"), 0.62)}`;

/**
 * The folded cloths are 44 high and lie 46 apart, which leaves a thin line between them. The
 * hanging cloth is painted over the pile and ends at 22, below the origin, as if it fell over the
 * edge. Its nine threads run from x = 20 to 20 + 8 * 13 = 124, the lower right corner of that
 * cloth.
 */
const shawl = `
  ${[
    ["#A93F4B", 0],
    ["#E8B04A", -46],
    ["#3F7470", -92],
  ]
    .map(
      ([
        color,
        y,
      ]) => `<g transform="translate(0 ${y})"><path d="M-140 -44 Q-152 -22 -140 0 H140 V-44 Z" fill="${color}"/><path d="M-140 -30 H140 M-142 -14 H140" stroke="#FFF" stroke-width="4" opacity="0.4"/>
      ${repeat(9, (index) => `<circle cx="${-108 + index * 28}" cy="-22" r="4" fill="#FFF1D3"/>`)}</g>`,
    )
    .join("")}
  <path d="M28 -136 H112 L124 22 H16 Z" fill="#C8505C"/><path d="M22 -22 H120 M20 -6 H122" stroke="#F6D58C" stroke-width="7"/>
  ${repeat(9, (index) => `<path d="M${20 + index * 13} 22 v18" stroke="#F6D58C" stroke-width="4" stroke-linecap="round"/>`)}${move(70, -82, flower("#F6D58C", "#A93F4B"), 1.15)}`;

/**
 * The strap ends at -196, behind the band that covers -214 to -186 and is painted later, so its
 * cut ends stay hidden.
 */
const beadBag = `
  <path d="M-50 -196 Q-110 -290 0 -292 Q110 -290 50 -196" stroke="#E8B04A" stroke-width="11" fill="none"/>
  <path d="M-82 -204 H82 Q112 -96 66 -40 Q30 4 0 4 Q-30 4 -66 -40 Q-112 -96 -82 -204 Z" fill="#7C3D6B"/><path d="M40 -204 H82 Q112 -96 66 -40 Q30 4 0 4 Q66 -70 40 -204 Z" fill="#662F58"/>
  <rect x="-88" y="-214" width="176" height="28" rx="10" fill="#E8B04A"/><circle cx="-52" cy="-122" r="19" fill="#4A1F40"/>
  <g stroke="#F6D58C" stroke-width="5" fill="none"><circle cx="14" cy="-100" r="44"/></g>${move(14, -100, flower("#F2846B"), 1.5)}`;

/**
 * All measures are multiples of size, from an origin below the flame: the flame stands between
 * 1.25 and 2.6 sizes above it, and the glow reaches 3.4 sizes up.
 */
const diya = (size: number) => `
  <circle cy="${-size * 1.9}" r="${size * 1.5}" fill="#FFD27A" opacity="0.28"/>
  <path d="M0 ${-size * 2.6} q${size * 0.52} ${size * 0.8} 0 ${size * 1.35} q${-size * 0.52} ${-size * 0.55} 0 ${-size * 1.35} z" fill="#FFB238"/><path d="M0 ${-size * 2} q${size * 0.24} ${size * 0.38} 0 ${size * 0.68} q${-size * 0.24} ${-size * 0.3} 0 ${-size * 0.68} z" fill="#FFF4CF"/>`;
/**
 * At size 74 the flame ends at -92.5, behind the brass rim around -98. The flame has to stay
 * before the rim in the markup, or its foot would hang in front of the lamp.
 */
const brassLamp = `
  ${diya(74)}
  <path d="M-128 -98 Q0 -72 128 -98 Q118 -30 34 -28 H-34 Q-118 -30 -128 -98 Z" fill="#DFA83B"/><path d="M50 -88 Q100 -92 128 -98 Q118 -30 34 -28 Q74 -48 50 -88 Z" fill="#BD8322"/>
  <ellipse cy="-98" rx="128" ry="18" fill="#F4CE74"/><ellipse cy="-97" rx="104" ry="11" fill="#9D6A1C"/><path d="M-30 -30 H30 L52 0 H-52 Z" fill="#BD8322"/><rect x="-70" y="-10" width="140" height="14" rx="7" fill="#DFA83B"/>`;

/**
 * Bands, holes and cords are laid out along a level flute, and the group then turns all of them by
 * 16 degrees. The shift of -60 makes up for this: the left end sinks by about 172 * sin 16° = 47,
 * which brings its lower edge close to the table. The feather is outside the group and keeps its
 * own direction.
 */
const flute = `
  <g transform="translate(0 -60) rotate(-16)"><rect x="-172" y="-17" width="344" height="34" rx="16" fill="#D7A35A"/><path d="M-172 4 H172 q-2 13 -16 13 H-156 q-14 0 -16 -13 z" fill="#B98140"/>
  ${[-140, -86, 138].map((x) => `<rect x="${x}" y="-18" width="15" height="36" fill="#B3373F"/>`).join("")}<ellipse cx="-108" cy="-3" rx="10" ry="7" fill="#4A2A18"/>
  ${repeat(6, (index) => `<ellipse cx="${-30 + index * 27}" cy="-3" rx="7" ry="6" fill="#4A2A18"/>`)}
  <path d="M146 16 q8 40 -6 66 M150 16 q20 36 16 62" stroke="#B3373F" stroke-width="6" fill="none" stroke-linecap="round"/></g>
  ${move(-66, -100, `<path d="M0 0 Q-24 -70 34 -148" stroke="#4E7F6B" stroke-width="5" fill="none"/><path d="M34 -196 q42 34 6 76 q-50 -18 -6 -76 z" fill="#3F8E86"/><path d="M34 -178 q24 22 4 46 q-28 -12 -4 -46 z" fill="#F2C14E"/><circle cx="35" cy="-151" r="10" fill="#2E4F8C"/>`, 0.9)}`;

/**
 * The mark goes to x = 16, about the middle of the cover between the dark spine, which ends at
 * -70, and the right edge at 100. Marks should be drawn around the origin to sit there properly.
 */
const closedBook = (cover: string, dark: string, mark: string) => `
  <path d="M-96 -256 H88 q12 0 12 12 V-22 q0 12 -12 12 H-96 Z" fill="${cover}"/><path d="M-96 -256 h26 V-10 h-26 z" fill="${dark}"/>
  <path d="M-96 -10 H96 V6 H-84 q-12 0 -12 -10 z" fill="#FFF8EA"/><path d="M-90 -1 H96" stroke="#D8C7A6" stroke-width="3"/>${move(16, -140, mark)}`;
/**
 * The sprig grows from its foot, so it is moved down by 44 to start at the lower edge of the
 * label. Band and pencil are added after the book, to lie over its cover.
 */
const journal = `${closedBook("#3F6B6B", "#2E5252", `<rect x="-46" y="-42" width="92" height="84" rx="6" fill="#F8EBD0"/>${move(0, 44, sprig("#5F8A54"), 0.78)}`)}
  <path d="M64 -256 V6" stroke="#E8B04A" stroke-width="8"/><path d="M126 6 L150 -168" stroke="#B3373F" stroke-width="13" stroke-linecap="round"/><path d="M126 6 l-4 14 l11 -11 z" fill="#3A2A24"/>`;
/**
 * The five lines are 16 apart and centred on the origin, from -32 to 32. The note heads at 24 and
 * 8 therefore sit in the spaces between lines.
 */
const songbook = closedBook(
  "#D9694A",
  "#B54F33",
  `<g stroke="#FFF1D3" stroke-width="4">${repeat(5, (index) => `<path d="M-58 ${-32 + index * 16} H60"/>`)}</g>
  <g fill="#FFF1D3"><ellipse cx="-26" cy="24" rx="14" ry="10"/><ellipse cx="34" cy="8" rx="14" ry="10"/></g><path d="M-14 24 V-52 L46 -68 V8" stroke="#FFF1D3" stroke-width="7" fill="none"/>`,
);

/**
 * Each card stands on its origin at the middle of its lower edge, so turning spreads the cards
 * like a hand. The third is nearly white and gets a golden frame, since the pale frame of the
 * others would not show on it. The scale of 1 is written out because turn comes after it.
 */
const cards = `
  ${[-24, -8, 10]
    .map((turn, index) =>
      move(
        -26 + index * 30,
        -20,
        `<rect x="-72" y="-212" width="144" height="212" rx="14" fill="${["#E8B04A", "#C8505C", "#FFF8EA"][index]}"/><rect x="-60" y="-200" width="120" height="188" rx="8" fill="none" stroke="${index === 2 ? "#E8B04A" : "#FFF1D3"}" stroke-width="4"/>`,
        1,
        turn,
      ),
    )
    .join("")}
  ${move(52, -126, `${repeat(8, (index) => `<path d="M0 0 Q-18 -30 0 -58 Q18 -30 0 0 Z" fill="${index % 2 ? "#E88FA0" : "#D96C84"}" transform="rotate(${index * 45})"/>`)}<circle r="12" fill="#F7C95C"/>`, 0.86, 10)}`;

/**
 * The screen runs from -98 to 98 and from -256 to -26. Its content sits in the turned group and
 * leans with the device, but is not cut off, so drawings passed in have to stay within these
 * limits.
 */
const tablet = (screen: string) => `
  <path d="M-40 0 L-10 -60 H60 L84 0 Z" fill="#8F6B50"/><g transform="rotate(-4)"><rect x="-112" y="-272" width="224" height="262" rx="20" fill="#33302F"/><rect x="-98" y="-256" width="196" height="230" rx="8" fill="#FFF8EA"/>${screen}</g>`;
const ebook = tablet(`
  <circle cy="-196" r="34" fill="#F2A33A"/><path d="M-98 -178 Q-30 -214 30 -180 T98 -186 V-142 H-98 Z" fill="#6B8FA3"/>
  <g stroke="#B9AA8E" stroke-width="6" stroke-linecap="round"><path d="M-74 -116 H74 M-74 -96 H74 M-74 -76 H50 M-74 -56 H66"/></g>`);
/**
 * Petals 0 to 2 are pink, 3 and 4 yellow and the remaining three empty, so the page looks half
 * finished. The fill on each petal overrides the one of the group, which leaves the other shapes
 * as outlines.
 */
const colouring =
  tablet(`<g fill="none" stroke="#4A3B35" stroke-width="5" stroke-linejoin="round"><g transform="translate(0 -160)">
  ${repeat(8, (index) => `<path d="M0 -14 Q-22 -44 0 -76 Q22 -44 0 -14 Z" transform="rotate(${index * 45})" fill="${index < 3 ? "#F2A0A8" : index < 5 ? "#F7C95C" : "none"}"/>`)}<circle r="14"/></g>
  <path d="M0 -84 V-30 M0 -46 q-40 0 -50 -28 q40 -4 50 28 M0 -40 q40 0 50 -28 q-40 -4 -50 28"/></g>`);

/** The file that buyers of the colouring page get. */
const lotusPage = `<rect width="840" height="1188" fill="#FFF"/><g fill="#FFF" stroke="#2B2420" stroke-width="6" stroke-linejoin="round">
  <rect x="50" y="50" width="740" height="1088" rx="40"/><g transform="translate(420 520)">
  ${[330, 240, 150].map((size, ring) => repeat(12, (index) => `<path d="M0 -60 Q${-size * 0.26} ${-size * 0.6} 0 ${-size} Q${size * 0.26} ${-size * 0.6} 0 -60 Z" transform="rotate(${index * 30 + ring * 15})"/>`)).join("")}<circle r="60"/><circle r="34"/></g>
  ${repeat(5, (index) => `<path d="M70 ${930 + index * 42} q58 -34 116 0 t116 0 t116 0 t116 0 t116 0 t116 0"/>`)}
  ${[170, 670].map((x) => `<g transform="translate(${x} 170)">${repeat(6, (index) => `<ellipse cy="-42" rx="22" ry="36" transform="rotate(${index * 60})"/>`)}<circle r="16"/></g>`).join("")}</g>`;

/**
 * The far handle and the two things sticking out are painted first, then the cloth from -214 down
 * covers their lower parts, and the near handle goes over it. This order is what puts them inside
 * the bag.
 */
const bag = `
  <path d="M-62 -204 Q-58 -300 -12 -300 Q30 -300 34 -204" stroke="#B99A6C" stroke-width="13" fill="none"/>
  <path d="M-4 -232 L14 -284 L78 -262 L66 -200 Z" fill="#A93F4B"/><path d="M-74 -262 H-20 V-200 H-74 Z" fill="#3F6B6B"/>
  <path d="M-118 -214 H118 L130 0 H-130 Z" fill="#F2E4C8"/><path d="M70 -214 H118 L130 0 H84 Z" fill="#DECBA6"/><path d="M-70 -204 Q-66 -276 -6 -276 Q54 -276 58 -204" stroke="#CDB180" stroke-width="13" fill="none"/>
  ${move(-12, -96, openBook("#D9694A"), 0.62)}${move(-12, -128, sprig("#5F8A54"), 0.5)}`;

/**
 * The handle precedes the body, which covers the inner ends of its thick line. The rim is half
 * transparent white, so it takes a lighter tone of whatever ground colour is passed.
 */
const cup = (ground: string, drink: string) => `
  <path d="M74 -84 q56 -6 48 32 q-8 34 -66 28" stroke="${ground}" stroke-width="15" fill="none"/>
  <path d="M-86 -104 H86 Q84 0 34 0 H-34 Q-84 0 -86 -104 Z" fill="${ground}"/><ellipse cy="-104" rx="86" ry="19" fill="#FFF" opacity="0.55"/><ellipse cy="-103" rx="72" ry="13" fill="${drink}"/>
  ${[-26, 14].map((x) => `<path d="M${x} -130 q-16 -24 0 -48 t0 -48" stroke="#FFF" stroke-width="7" fill="none" stroke-linecap="round" opacity="0.6"/>`).join("")}`;
/**
 * The cup stands 12 units lower than the tin and is painted after it, which places it in front.
 */
const tea = `${move(-62, 0, `<path d="M-74 -226 H74 L82 0 H-82 Z" fill="#5F8A54"/><path d="M30 -226 H74 L82 0 H38 Z" fill="#4C7343"/><path d="M-76 -240 H76 V-212 H-76 Z" fill="#E7D3A4"/><circle cy="-112" r="48" fill="#F8EBD0"/>${move(0, -68, sprig("#5F8A54"), 0.78)}`)}
  ${move(84, 12, cup("#D9694A", "#8E5A24"), 0.78)}`;

/**
 * The mark is put at -96, the exact middle of the label between -142 and -50, so it should be
 * drawn around the origin. The label has no clipping: a mark higher than 92 units goes over its
 * edges.
 */
const bottle = (content: string, shade: string, cap: string, mark: string) => `
  <rect x="-22" y="-292" width="44" height="44" rx="8" fill="${cap}"/><path d="M-17 -250 H17 V-214 Q66 -194 66 -146 V-22 Q66 0 44 0 H-44 Q-66 0 -66 -22 V-146 Q-66 -194 -17 -214 Z" fill="${content}"/>
  <path d="M17 -214 Q66 -194 66 -146 V-22 Q66 0 44 0 H24 Q42 -100 17 -214 Z" fill="${shade}"/><rect x="-66" y="-142" width="132" height="92" fill="#FFF6E0"/>${move(0, -96, mark)}<path d="M-48 -158 q4 -22 18 -32" stroke="#FFF" stroke-width="8" fill="none" opacity="0.6" stroke-linecap="round"/>`;
const oil = `${move(-40, 0, bottle("#C98224", "#A86413", "#5B3B22", `<path d="M0 -32 Q28 4 0 30 Q-28 4 0 -32 Z" fill="#DB9A2B"/>`))}
  ${move(86, 6, `<path d="M-58 -36 H58 Q50 0 18 0 H-18 Q-50 0 -58 -36 Z" fill="#F8F1E2"/><ellipse cy="-36" rx="58" ry="12" fill="#E0D2B6"/><ellipse cy="-37" rx="44" ry="8" fill="#E5A738"/>`)}`;
/**
 * The inner move has no shift and serves to enlarge the flower. At 1.7 it is about 99 units high
 * and passes the label of 92 by some three units above and below.
 */
const roseWater = `${move(-34, 0, bottle("#F0A9B0", "#DB8790", "#E7C27A", move(0, 0, flower("#D9546C"), 1.7)))}
  ${move(82, -26, flower("#D9546C"), 1.7)}${move(126, 2, flower("#F0A9B0"), 1.1)}${leaf(46, -4, -74, "#6F9A62", 0.8)}`;

/**
 * The second bar has its own origin on top of the first and is tilted around it by 7 degrees. The
 * triples at the end are x, y and radius of the bubbles.
 */
const soap = `
  <path d="M-150 -14 H150 L136 8 H-136 Z" fill="#9B6738"/>${repeat(6, (index) => `<rect x="${-138 + index * 48}" y="-24" width="36" height="14" rx="4" fill="#C08552"/>`)}
  <g><rect x="-126" y="-96" width="170" height="74" rx="20" fill="#A9BF7A"/><rect x="-126" y="-96" width="170" height="30" rx="15" fill="#C2D398"/>${move(-40, -30, sprig("#5F8A54"), 0.4)}</g>
  <g transform="translate(34 -100) rotate(-7)"><rect x="-84" y="-72" width="170" height="74" rx="20" fill="#E8AE3C"/><rect x="-84" y="-72" width="170" height="30" rx="15" fill="#F6CB6C"/></g>
  ${[
    [92, -56, 20],
    [124, -84, 13],
    [112, -36, 10],
  ]
    .map(([x, y, r]) => `<circle cx="${x}" cy="${y}" r="${r}" fill="#FFF" opacity="0.6"/>`)
    .join("")}`;

/**
 * The dents form a grid in which odd rows are shifted by 8, so they do not stand in straight
 * columns. They are mostly transparent and let the light and dark sides of the bottle show
 * through.
 */
const copper = `
  <rect x="-26" y="-290" width="52" height="38" rx="10" fill="#9A4F2B"/><path d="M-34 -254 H34 V-232 Q78 -206 74 -150 L62 -14 Q60 0 44 0 H-44 Q-60 0 -62 -14 L-74 -150 Q-78 -206 -34 -232 Z" fill="#D07C4B"/>
  <path d="M34 -232 Q78 -206 74 -150 L62 -14 Q60 0 44 0 H16 Q48 -120 34 -232 Z" fill="#AE5F33"/><path d="M-44 -190 Q-56 -110 -42 -30" stroke="#F6BE94" stroke-width="10" fill="none" stroke-linecap="round"/>
  ${repeat(4, (row) => repeat(5, (column) => `<circle cx="${-36 + column * 20 + (row % 2) * 8}" cy="${-160 + row * 34}" r="4" fill="#8F4824" opacity="0.45"/>`))}
  ${move(112, 8, `<path d="M-36 -76 H36 L28 0 H-28 Z" fill="#D07C4B"/><path d="M10 -76 H36 L28 0 H8 Z" fill="#AE5F33"/><ellipse cy="-76" rx="36" ry="9" fill="#F6BE94"/>`)}`;

/**
 * Its origin is the upper left corner, not the ground as for the objects. Measures are shares of
 * width and height: at 180 by 122 the water begins at 73.2 and covers the foot of the hills, which
 * are painted before it.
 */
const landscape = (width: number, height: number) => `
  <rect width="${width}" height="${height}" fill="#FBDDB8"/><circle cx="${width * 0.62}" cy="${height * 0.4}" r="${height * 0.13}" fill="#F48A5A"/>
  <path d="M0 ${height * 0.56} Q${width * 0.25} ${height * 0.3} ${width * 0.5} ${height * 0.54} T${width} ${height * 0.48} V${height} H0 Z" fill="#B79BB8" opacity="0.8"/>
  <rect y="${height * 0.6}" width="${width}" height="${height * 0.4}" fill="#7FA9BF"/><path d="M${width * 0.5} ${height * 0.68} h${width * 0.26} M${width * 0.42} ${height * 0.78} h${width * 0.36}" stroke="#FBDDB8" stroke-width="5" stroke-linecap="round"/>`;
/**
 * The inner shift of (-100, -142) puts the origin at the middle of the lower edge, around which
 * each card turns. The landscape of 180 by 122 leaves a white border of 10 on each side of the 200
 * by 142 card.
 */
const postcards = [-16, -3, 11]
  .map((turn, index) =>
    move(
      -34 + index * 34,
      -22 - index * 6,
      `<g transform="translate(-100 -142)"><rect width="200" height="142" fill="#FFFDF7" stroke="#E4D5BA" stroke-width="2"/><g transform="translate(10 10)">${landscape(180, 122)}</g></g>`,
      1,
      turn,
    ),
  )
  .join("");
/**
 * The inner group starts at the corner of the picture, so the trees count from there. Trunks get
 * thinner by 2 and crowns sink by 8 from left to right, so each tree differs a little from the one
 * before.
 */
const birches = `
  <rect x="-124" y="-290" width="248" height="290" rx="4" fill="#8F5A35"/><rect x="-110" y="-276" width="220" height="262" fill="#FFFDF7"/><g transform="translate(-88 -254)"><rect width="176" height="218" fill="#DCE9DA"/>
  <circle cx="132" cy="44" r="26" fill="#F9D27C" opacity="0.8"/><path d="M0 160 Q70 130 176 156 V218 H0 Z" fill="#B5C98A"/>
  ${[30, 74, 126].map((x, index) => `<path d="M${x} 0 L${x - 4} 190" stroke="#FFF" stroke-width="${17 - index * 2}"/><path d="M${x - 6} 40 h8 M${x - 2} 84 h7 M${x - 9} 124 h9 M${x - 4} 160 h7" stroke="#4A4440" stroke-width="4"/><ellipse cx="${x + 10}" cy="${16 + index * 8}" rx="38" ry="26" fill="#8DB36A" opacity="0.7"/>`).join("")}</g>`;

/**
 * The icing is a dashed line: dashes of 2 with round ends on a stroke of 7 become dots about 9
 * long with gaps of 6. Without the round ends they would be thin bars.
 */
const gingerbread = `
  <ellipse cy="-14" rx="162" ry="28" fill="#F7F1E5"/><ellipse cy="-20" rx="130" ry="17" fill="#E0D5C2"/>
  ${move(-60, -92, `<path d="M0 62 Q-86 4 -66 -42 Q-38 -78 0 -40 Q38 -78 66 -42 Q86 4 0 62 Z" fill="#B56A36"/><path d="M0 44 Q-66 0 -52 -34 Q-32 -58 0 -24 Q32 -58 52 -34 Q66 0 0 44 Z" fill="none" stroke="#FFF8EA" stroke-width="7" stroke-dasharray="2 13" stroke-linecap="round"/>${flower("#FFF8EA", "#E0543E")}`, 1, -10)}
  ${move(74, -84, `${repeat(6, (index) => `<path d="M0 0 L-18 -44 L0 -72 L18 -44 Z" fill="#C67B42" transform="rotate(${index * 60})"/>`)}<circle r="32" fill="#C67B42"/><g stroke="#FFF8EA" stroke-width="6" stroke-linecap="round">${repeat(6, (index) => `<path d="M0 -14 V-52" transform="rotate(${index * 60})"/>`)}</g><circle r="9" fill="#E0543E"/>`, 1, 12)}`;

/**
 * The handle and the goods come before the woven front, which hides their lower parts, and the rim
 * closes it off. The rows of the weave shift by 0, 12 and 8 units, so the gaps do not line up.
 */
const basket = `
  <path d="M-120 -110 Q-110 -288 0 -288 Q110 -288 120 -110" stroke="#A76F42" stroke-width="15" fill="none"/>
  ${move(-64, -92, `<rect x="-44" y="-104" width="88" height="124" rx="8" fill="#F8EBD0"/><path d="M-44 -104 h88 l-10 -20 h-68 z" fill="#E7D3A4"/>${move(0, -26, sprig("#B5893F"), 0.56)}`)}
  ${move(30, -96, jar("#E7A23C", "#CD8522", "#B3373F", flower("#E8694A")), 0.5)}<circle cx="94" cy="-122" r="36" fill="#E0543E"/>${leaf(94, -152, 40, "#6F9A62", 0.7)}
  <path d="M-148 -112 H148 L122 0 H-122 Z" fill="#D19C5B"/>${repeat(3, (row) => repeat(8, (column) => `<rect x="${-130 + column * 34 + (row % 2) * 8 + row * 4}" y="${-92 + row * 30}" width="22" height="20" rx="5" fill="#B57D40"/>`))}<rect x="-156" y="-122" width="312" height="24" rx="12" fill="#C08A4C"/>`;

/**
 * The keys are the names used in shops and in the file names. As they are typed as plain strings,
 * a misspelt name in shops passes the compiler and gives a picture with a shadow and no object.
 */
const things: Record<string, string> = {
  honey: move(-26, 0, jar("#EBA52F", "#D38A17", "#F3E3C3", flower("#F2B632"))) + move(104, 12, dipper),
  buckwheat: jar("#8A4A1E", "#6E3713", "#C8505C", flower("#E9C9CF", "#8A4A1E")),
  honeycomb,
  candles: candle(-66, 150) + candle(0, 212) + candle(66, 124),
  pollen,
  table: table("#C99361", "#9B6738"),
  walnut: table("#8A5A40", "#5F3A28"),
  altar,
  stand: bookStand,
  incense,
  bowl: woodenBowl,
  kurta,
  mala,
  shawl,
  beadbag: beadBag,
  lamp: brassLamp,
  flute,
  journal,
  cards,
  ebook,
  songbook,
  bag,
  tea,
  oil,
  soap,
  copper,
  rosewater: roseWater,
  postcards,
  birches,
  gingerbread,
  basket,
  colouring,
};

/** The colours of wall and table for each shop. */
const rooms = {
  bees: ["#F9E3B4", "#FCEFCF", "#C98A55"],
  wood: ["#DDE3D0", "#EBEFE0", "#B9835A"],
  vraj: ["#F6CFAE", "#FADFC6", "#A8654A"],
  books: ["#CFDDE0", "#E0EAEB", "#B4805C"],
  herbs: ["#D6E2C4", "#E6EED8", "#B98A60"],
  studio: ["#F2D3CE", "#F8E4E0", "#B97F62"],
} as const;

/**
 * Order matters: the first three goods stand left, middle and right on the cover, and the second
 * is also the logo. For bees these are candles, honey and honeycomb, with honey as the logo. A
 * shop needs at least three goods, and a name used in two shops would overwrite its own picture.
 */
const shops: Record<keyof typeof rooms, string[]> = {
  bees: ["candles", "honey", "honeycomb", "buckwheat", "pollen"],
  wood: ["stand", "altar", "table", "walnut", "incense", "bowl"],
  vraj: ["mala", "kurta", "lamp", "shawl", "beadbag", "flute"],
  books: ["songbook", "bag", "journal", "cards", "ebook"],
  herbs: ["oil", "tea", "copper", "soap", "rosewater"],
  studio: ["gingerbread", "birches", "basket", "postcards", "colouring"],
};

/**
 * Surface is the height, counted from the top, at which the wall ends and the table begins; it
 * must be smaller than height. The two slanting patches of light stop there. The second runs to
 * 1.14 times the width and is cut off by the edge of the picture. Content comes last, over wall
 * and table.
 */
function drawRoom(room: keyof typeof rooms, width: number, height: number, content: string, surface: number) {
  const [wall, light, wood] = rooms[room];
  return `<rect width="${width}" height="${height}" fill="${wall}"/>
    <path d="M${width * 0.12} 0 H${width * 0.46} L${width * 0.86} ${surface} H${width * 0.42} Z M${width * 0.54} 0 H${width * 0.72} L${width * 1.14} ${surface} H${width * 0.94} Z" fill="${light}"/>
    <rect y="${surface}" width="${width}" height="${height - surface}" fill="${wood}"/><rect y="${surface}" width="${width}" height="9" fill="#FFF" opacity="0.2"/>${content}`;
}

/**
 * The shadow is painted first and moves 14 to the right and 6 down, scaled like the object. At a
 * scale of 1.36 and x = 300 its centre is at about 319 and its half width about 228.
 */
const stand = (thing: string, x: number, y: number, scale: number) =>
  `<ellipse cx="${x + 14 * scale}" cy="${y + 6 * scale}" rx="${168 * scale}" ry="${25 * scale}" fill="#3B1F12" opacity="0.2"/>${move(x, y, things[thing] ?? "", scale)}`;

/**
 * Width and height set the units of the drawing, size the width of the image in pixels, with the
 * height following in proportion. A product drawn at 600 by 600 is saved at 640 by 640. The folder
 * must exist already; files of the same name are replaced.
 */
function save(name: string, width: number, height: number, drawing: string, size = width) {
  const picture = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}">${drawing}</svg>`;
  const png = new Resvg(picture, { fitTo: { mode: "width", value: size } }).render().asPng();
  writeFileSync(path.join(folder, `market-${name}.png`), png);
}

for (const [room, goods] of Object.entries(shops) as [keyof typeof rooms, string[]][]) {
  // The foot is at 488, below the edge of the table at 400, so the object stands on the wood and
  // not against the wall. At 1.36 an object 300 units wide fills 408 of the 600.
  for (const thing of goods)
    save(thing, 600, 600, drawRoom(room, 600, 600, stand(thing, 300, 488, 1.36), 400), 640);
  const [left, middle, right] = goods as [string, string, string];
  // The middle object is joined last, larger and 26 units lower, so it looks nearest. The shadows
  // overlap slightly: the left one ends at about 313 and the middle one starts at about 294.
  const row = stand(left, 160, 350, 0.84) + stand(right, 748, 350, 0.84) + stand(middle, 440, 376, 0.95);
  save(`${room}-cover`, 900, 450, drawRoom(room, 900, 450, row, 296));
  save(`${room}-logo`, 400, 400, drawRoom(room, 400, 400, stand(middle, 200, 330, 0.92), 272));
}
save("lotus-page", 840, 1188, lotusPage);

// The title says twelve, so it must change along with the numbered lines. One-digit numbers are
// followed by two spaces and the others by one, so that the questions begin at the same character.
writeFileSync(
  path.join(folder, "market-sundays.pdf"),
  print([
    "Twelve slow Sundays with the Gita",
    "",
    "1.  Chapter 1, 26-30: What do I not want to see?",
    "2.  Chapter 2, 13-14: What has passed, though it hurt?",
    "3.  Chapter 2, 47-48: Which work would I do for nothing?",
    "4.  Chapter 3, 19-21: Who learns from how I live?",
    "5.  Chapter 4, 34: Whom could I ask?",
    "6.  Chapter 5, 18: Whom do I look past?",
    "7.  Chapter 6, 25-26: Where does my mind go by itself?",
    "8.  Chapter 9, 26: What small thing can I give today?",
    "9.  Chapter 10, 34-38: What do I admire?",
    "10. Chapter 12, 13-15: Who is easy to be with, and why?",
    "11. Chapter 16, 1-3: Which of these grew this year?",
    "12. Chapter 18, 63: What do I decide now?",
    "",
    "Read the verses aloud, twice. Be quiet for three minutes.",
    "Then everybody says one thing, and nobody answers it.",
    "Make tea.",
  ]),
);
