/*
 * Composes thirteen landscapes and interiors from SVG strings, renders them to PNG and saves them
 * in the pictures folder beside the script, all while the module loads. There are two kinds of
 * helpers. Backdrops such as sky, hills and water take absolute heights and fill the full width,
 * while objects are drawn around the origin and put in place by a shared wrapper. The scenes list
 * their parts from back to front, because SVG paints later markup over earlier markup. Positions
 * come from fixed numbers and index arithmetic, so repeated runs draw the same scenes.
 */
import { writeFileSync } from "node:fs";
import path from "node:path";
import { Resvg } from "@resvg/resvg-js";

/** Draws the pictures of trips and stays: `npx tsx server/seeds/travelPictures.ts`. */
const folder = path.join(__dirname, "pictures");

/**
 * Calls the drawing function with 0 up to count - 1 and joins the results without a separator.
 * Joining matters because an array placed directly in a template string would be printed with
 * commas. A count of zero gives an empty string.
 */
const repeat = (count: number, draw: (index: number) => string) =>
  Array.from({ length: count }, (_, index) => draw(index)).join("");
/**
 * The drawing is scaled first and moved afterwards, so its origin lands exactly on x and y at any
 * scale. A tree placed at 90, 420 with scale 1.6 keeps its foot at 420, while the top of its
 * trunk, 90 units up, comes to 420 - 144 = 276. Calls can be nested, as the row of walkers does.
 */
const move = (x: number, y: number, drawing: string, scale = 1) =>
  `<g transform="translate(${x} ${y}) scale(${scale})">${drawing}</g>`;

// Pictures are 960 by 540. Objects stand on their own origin.

/** The sky in bands, the lowest colour last. */
const sky = (...colors: string[]) =>
  colors
    .map((color, index) => {
      // Bands start 70 apart, so four colours begin at 0, 70, 140 and 210. Each one reaches down
      // to the bottom edge, and the next covers all but its upper strip. Painting them in reverse
      // would leave little but the first colour.
      const top = index * 70;
      // The first band is a plain rectangle because a wavy one would not fill the top. The T
      // command mirrors the control point, so the wave rises 17 above its start height on the left
      // and dips 17 below it on the right, which at height 0 would leave a bare strip.
      return index === 0
        ? `<rect width="960" height="540" fill="${color}"/>`
        : `<path d="M0 ${top} Q240 ${top - 34} 480 ${top} T960 ${top} V540 H0 Z" fill="${color}"/>`;
    })
    .join("");
/**
 * The halo is 1.7 times the radius and painted first, at a quarter of the opacity. A radius of 56
 * gives a halo of about 95, so leave that much room when placing it.
 */
const sun = (x: number, y: number, radius: number, color = "#FFF1C9") =>
  `<circle cx="${x}" cy="${y}" r="${radius * 1.7}" fill="${color}" opacity="0.25"/><circle cx="${x}" cy="${y}" r="${radius}" fill="${color}"/>`;
/**
 * One path with two crests and a dip between them. The swing is the distance to the control
 * points, not the height of the crests: with top 300 and swing 30 the line rises to 285 near x
 * 160, sinks to 312.5 near 480 and rises to 272.5 near 800. The shape is filled to the bottom
 * edge, so nearer hills must come later.
 */
const hills = (top: number, color: string, swing = 40) =>
  `<path d="M0 ${top} Q160 ${top - swing} 320 ${top} T640 ${top - swing / 3} T960 ${top} V540 H0 Z" fill="${color}"/>`;
/**
 * The five summits have fixed places, each given as x and height above the top line. The slopes
 * run on to 90 below that line and end there in a straight edge, so a scene needs something in
 * front to cover it. Both scenes that use this paint hills next.
 */
const peaks = (top: number, color: string, snow?: string) => {
  const each = [
    [130, 120],
    [330, 190],
    [560, 140],
    [770, 210],
    [930, 130],
  ] as const;
  // Summits are painted from left to right, each with its cap, so where two slopes overlap the one
  // further right lies in front.
  return each
    .map(([x, height]) => {
      // Y grows downwards, so a taller summit has a smaller value: with top 270 and height 210 the
      // tip is at 60.
      const y = top - height;
      // Without a snow colour the cap has to be an empty string, or the word undefined would end
      // up in the markup. The cap has one size for all summits, 46 to each side and at most 62
      // down.
      const cap = snow
        ? `<path d="M${x} ${y} L${x + 46} ${y + 52} L${x + 18} ${y + 44} L${x - 2} ${y + 62} L${x - 22} ${y + 42} L${x - 46} ${y + 52} Z" fill="${snow}"/>`
        : "";
      // The foot reaches 1.1 times the height to each side. The summit at 770 with height 210
      // spans 539 to 1001, and the part past 960 is cut off by the view box.
      return `<path d="M${x - height * 1.1} ${top + 90} L${x} ${y} L${x + height * 1.1} ${top + 90} Z" fill="${color}"/>${cap}`;
    })
    .join("");
};
/**
 * Fills from the given height to the bottom edge and lays 16 short strokes over it at wrapped
 * positions. With top 422, index 3 gives x 669, y 422 + 18 + 141 % 78 = 503 and length 34 + 87 %
 * 70 = 51. The top has to stay below 500: at exactly 500 the remainder is taken by zero and y
 * becomes NaN.
 */
const water = (top: number, color: string, light: string) =>
  `<rect y="${top}" width="960" height="${540 - top}" fill="${color}"/>${repeat(16, (index) => {
    const [x, y] = [(index * 223) % 900, top + 18 + ((index * 47) % (500 - top))];
    return `<path d="M${x} ${y} h${34 + ((index * 29) % 70)}" stroke="${light}" stroke-width="5" stroke-linecap="round" opacity="0.6"/>`;
  })}`;

/** A curved tower of the northern temple style. */
const shikhara = (fill: string, shade: string) =>
  `<path d="M-46 0 V-70 Q-44 -150 -8 -196 H8 Q44 -150 46 -70 V0 Z" fill="${fill}"/><path d="M8 -196 Q44 -150 46 -70 V0 H14 V-70 Q14 -150 0 -196 Z" fill="${shade}"/>
  <path d="M-44 -40 H44 M-45 -76 H45 M-40 -110 H40 M-30 -144 H30" stroke="${shade}" stroke-width="5"/><ellipse cy="-199" rx="16" ry="7" fill="${shade}"/><path d="M0 -204 V-246" stroke="${shade}" stroke-width="4"/><path d="M0 -246 L34 -236 L0 -224 Z" fill="#E8694A"/>
  <path d="M-15 0 V-24 Q-15 -40 0 -44 Q15 -40 15 -24 V0 Z" fill="#5B3327"/>`;
/** A stepped gate tower of the southern temple style. */
const gopuram = (fill: string, shade: string) =>
  `${repeat(7, (index) => {
    const [width, y] = [150 - index * 16, -index * 34];
    return `<rect x="${-width / 2}" y="${y - 34}" width="${width}" height="34" fill="${index % 2 ? shade : fill}"/>${repeat(5, (place) => `<rect x="${-width / 2 + 8 + (place * (width - 20)) / 5}" y="${y - 26}" width="8" height="18" rx="4" fill="${index % 2 ? fill : shade}"/>`)}`;
  })}<path d="M-30 -238 Q0 -286 30 -238 Z" fill="${fill}"/><path d="M-18 0 V-30 H18 V0 Z" fill="#5B3327"/>`;
/**
 * Stands on y 0 and is 197 high including the ball on top. The three arches are 28 wide and start
 * 42 apart, from -56 to 56, so they sit evenly in the wall.
 */
const dome = (fill: string, shade: string) =>
  `<path d="M-70 0 V-60 H70 V0 Z" fill="${fill}"/><path d="M-54 -60 Q-62 -130 0 -158 Q62 -130 54 -60 Z" fill="${shade}"/><path d="M0 -158 V-186" stroke="#F4B23E" stroke-width="6" stroke-linecap="round"/><circle cy="-190" r="7" fill="#F4B23E"/>
  ${repeat(3, (index) => `<path d="M${-56 + index * 42} 0 V-26 Q${-42 + index * 42} -48 ${-28 + index * 42} -26 V0 Z" fill="#5B3327" opacity="0.8"/>`)}`;
/**
 * The foot of the trunk is the origin and the crown reaches up to -178. The light spots come last,
 * or the leaves would hide them.
 */
const tree = (leaves: string, light: string) =>
  `<path d="M-7 0 Q-2 -50 -10 -90 H10 Q4 -50 9 0 Z" fill="#6B4229"/><circle cx="-26" cy="-100" r="38" fill="${leaves}"/><circle cx="26" cy="-104" r="40" fill="${leaves}"/><circle cy="-136" r="42" fill="${leaves}"/><circle cx="-12" cy="-142" r="18" fill="${light}"/><circle cx="28" cy="-112" r="13" fill="${light}"/>`;
/**
 * The three tiers overlap within one path. They stay solid because all are drawn in the same
 * direction and SVG fills by the nonzero rule unless told otherwise. Reversing one tier would cut
 * holes where it meets its neighbour.
 */
const fir = (color: string) =>
  `<path d="M-6 0 h12 v-24 h-12 z" fill="#6B4229"/><path d="M-42 -18 L0 -92 L42 -18 Z M-34 -62 L0 -128 L34 -62 Z M-25 -102 L0 -158 L25 -102 Z" fill="${color}"/>`;
/**
 * A ready string rather than a function, since nothing about it varies, so scenes pass it to the
 * wrapper without calling it. Leaves turn about the top of the trunk at 9, -160, in steps of 40
 * degrees.
 */
const palm = `<path d="M-6 0 Q10 -80 4 -160 H14 Q22 -80 8 0 Z" fill="#7A4B32"/>${[-70, -30, 10, 50, 90].map((turn) => `<path transform="translate(9 -160) rotate(${turn})" d="M0 0 Q-30 -44 -12 -92 Q18 -48 0 0 Z" fill="#3F7D5A"/>`).join("")}`;
/**
 * Legs come first so that the garment covers their upper ends. The feet and the stick all end at y
 * 0, which is the ground.
 */
const walker = (cloth: string, skin = "#8D5B3E") =>
  `<path d="M-7 0 L-2 -26 L10 0" stroke="#3A2A24" stroke-width="7" stroke-linecap="round" fill="none"/><path d="M-14 -18 Q-13 -62 1 -64 Q16 -62 17 -18 Z" fill="${cloth}"/><circle cx="2" cy="-77" r="12" fill="${skin}"/><path d="M-10 -78 Q0 -98 14 -80 Q2 -88 -10 -78 Z" fill="#2B1B17"/><path d="M14 -48 L28 0" stroke="#7A4B32" stroke-width="4" stroke-linecap="round"/>`;
/**
 * Places one walker per colour, 46 apart, with every second one 5 lower so the row looks less
 * stiff. Index 0, 3 and so on get the lighter skin. Six colours put the last walker at 230, so a
 * group moved to 270 ends near 500. Without colours the result is empty.
 */
const pilgrims = (...cloths: string[]) =>
  cloths
    .map((cloth, index) =>
      move(index * 46, (index % 2) * 5, walker(cloth, index % 3 ? "#8D5B3E" : "#C68E63")),
    )
    .join("");
/**
 * Here the origin lies inside the hull and not at its foot: the rim ends are at -20 and the bottom
 * at 22. The y given when placing it is therefore about where the hull meets the water.
 */
const boat = (color: string, person = "#F2A33A") =>
  `<path d="M-12 -14 Q-11 -48 2 -50 Q14 -48 15 -14 Z" fill="${person}"/><circle cx="2" cy="-61" r="11" fill="#8D5B3E"/><path d="M-90 -20 Q0 6 90 -20 Q70 22 0 22 Q-70 22 -90 -20 Z" fill="${color}"/><path d="M14 -36 L74 30" stroke="#6B4229" stroke-width="5" stroke-linecap="round"/>`;
/**
 * The origin is the centre of the leaf, so this too is placed by its waterline. The flame stands
 * above it, from -4 up to -32.
 */
const lampOnLeaf = `<ellipse rx="26" ry="8" fill="#4F8A4A"/><path d="M0 -32 q12 16 0 28 q-12 -12 0 -28 z" fill="#FFD166"/>`;
/**
 * The roof's lower edge is at -112, 8 below the top of the wall, which hides the seam, and it
 * overhangs by 26 on both sides. The window bars take the roof colour, so changing that recolours
 * them too.
 */
const house = (wall: string, roof: string, door = "#7A4B32") =>
  `<rect x="-120" y="-120" width="240" height="120" fill="${wall}"/><path d="M-146 -112 L0 -206 L146 -112 Z" fill="${roof}"/><path d="M-22 0 V-70 H22 V0 Z" fill="${door}"/>${[-82, 48].map((x) => `<rect x="${x}" y="-88" width="36" height="42" rx="4" fill="#FFE9B0"/><path d="M${x + 18} -88 v42 M${x} -67 h36" stroke="${roof}" stroke-width="4"/>`).join("")}`;
/**
 * Takes absolute coordinates and needs no wrapper. The three marks step down by 14 each and
 * together reach 124 to the right of x.
 */
const birds = (x: number, y: number, color = "#3A2A24") =>
  [0, 46, 84]
    .map(
      (away, index) =>
        `<path d="M${x + away} ${y + index * 14} q10 -12 20 0 q10 -12 20 0" stroke="${color}" stroke-width="4" fill="none" stroke-linecap="round"/>`,
    )
    .join("");
/**
 * Five stripes of 16 make a flight 80 high. In the scene that uses it the flight starts at 342 and
 * so ends at 422, exactly where the water begins. Changing the number or height of the stripes
 * means moving the water as well.
 */
const steps = (top: number, color: string, shade: string) =>
  repeat(
    5,
    (index) => `<rect y="${top + index * 16}" width="960" height="16" fill="${index % 2 ? shade : color}"/>`,
  );
/**
 * The petals fan out from -50 to 50 degrees around the origin, with the leaf beneath them painted
 * first.
 */
const lotus = (color: string) =>
  `<ellipse cy="6" rx="44" ry="10" fill="#4F8A6A"/>${[-50, -25, 0, 25, 50].map((turn) => `<path transform="rotate(${turn})" d="M0 4 Q-15 -18 0 -44 Q15 -18 0 4 Z" fill="${color}"/>`).join("")}`;
/** A chariot of the Ratha Yatra festival in Puri. */
const cart = (cloth: string) =>
  `<path d="M-92 -60 H92 L78 -24 H-78 Z" fill="#8A5A3C"/>${[-60, -20, 20, 60].map((x) => `<circle cx="${x}" cy="-16" r="18" fill="#5B3327"/><circle cx="${x}" cy="-16" r="7" fill="#F4B23E"/>`).join("")}
  <path d="M-74 -60 V-110 H74 V-60 Z" fill="#F7E3BF"/><path d="M-84 -106 Q-66 -220 0 -262 Q66 -220 84 -106 Z" fill="${cloth}"/><path d="M-50 -106 Q-42 -210 0 -262 Q-12 -200 -16 -106 Z M50 -106 Q42 -210 0 -262 Q12 -200 16 -106 Z" fill="#F4B23E"/><path d="M0 -262 V-300" stroke="#5B3327" stroke-width="5"/><path d="M0 -300 L40 -288 L0 -274 Z" fill="${cloth}"/>`;

/**
 * Keys are the file names without their ending. Many numbers depend on each other: the 15 hangers
 * of the bridge follow the curve of its ropes through bend, which is 1 in the middle at x 480 and
 * falls to about 0.13 at x 32, so changed ropes need changed hangers. The 26 people in front of
 * the carts are 38 apart, and since 37 and 26 share no factor, each stands at a different height.
 */
const pictures = {
  "trip-vrindavan": `${sky("#F9C28A", "#FBD29B", "#FCE0B4", "#FDEBCB")}${sun(700, 170, 56)}${birds(480, 70, "#9B6A4A")}${hills(300, "#E2B98A", 30)}
    ${move(150, 345, shikhara("#C9714E", "#A85638"))}${move(300, 345, dome("#F1DDBB", "#D9A066"))}${move(440, 345, shikhara("#D98A5C", "#B5694A"), 0.8)}${move(600, 345, dome("#EBCFA6", "#C96A48"), 0.7)}${move(850, 350, tree("#5E8C4A", "#8DB06A"), 1.1)}
    ${steps(342, "#D3A274", "#BF8A5E")}${water(422, "#6FA3A8", "#CFE6DC")}${move(640, 470, boat("#8A4B32"))}${move(260, 490, lampOnLeaf)}${move(360, 516, lampOnLeaf, 0.8)}${move(820, 510, lampOnLeaf, 0.9)}`,
  "trip-forest": `${sky("#BFE0D2", "#CFE8D4", "#E0F0D6", "#F2F5D8")}${sun(480, 200, 70, "#FFF7D6")}${hills(320, "#A9CBA0", 30)}${move(480, 352, shikhara("#F1DDBB", "#D9B98A"), 0.95)}
    ${hills(360, "#86B184", 26)}${move(90, 420, tree("#4F8A4A", "#7DB06A"), 1.6)}${move(270, 392, tree("#5E9B52", "#8DC07A"), 1.1)}${move(700, 392, tree("#5E9B52", "#8DC07A"), 1.15)}${move(880, 425, tree("#4F8A4A", "#7DB06A"), 1.7)}
    <path d="M300 540 Q430 460 452 400 Q462 372 476 356 L486 356 Q500 380 520 410 Q580 470 690 540 Z" fill="#F3DFB6"/>${move(420, 500, pilgrims("#F2A33A", "#FFF8EC", "#E9B7C4", "#8C6BB1"))}`,
  "trip-mayapur": `${sky("#7FB8D8", "#98C8DE", "#B7D9E2", "#D8EAE2")}${sun(200, 140, 46)}${birds(330, 70, "#4C6F86")}${hills(330, "#A8CF9A", 20)}${move(640, 360, dome("#FFF8EC", "#5B7FD1"), 1.5)}${move(500, 360, dome("#F5EAD2", "#7C9BE0"), 0.8)}${move(790, 360, dome("#F5EAD2", "#7C9BE0"), 0.8)}
    ${hills(365, "#7FB574", 16)}${move(110, 410, palm, 1.2)}${move(200, 396, palm, 0.9)}<path d="M0 470 Q300 420 560 452 T960 440 V540 H0 Z" fill="#F0D9A4"/>${move(270, 500, pilgrims("#F2A33A", "#E8694A", "#FFF8EC", "#5B7FD1", "#F2A33A", "#E9B7C4"))}`,
  "trip-varanasi": `${sky("#5D4B7A", "#8A5D86", "#C4747E", "#EE9A76", "#FBC58C")}${sun(720, 300, 60, "#FFE2A8")}${move(90, 340, shikhara("#7A4658", "#5E3348"), 1.1)}${move(220, 345, dome("#95586A", "#7A4658"), 0.9)}${move(350, 345, shikhara("#8A4F5E", "#6B3B4E"), 0.75)}${move(470, 345, house("#95586A", "#6B3B4E"), 0.55)}
    <path d="M0 342 H560 L640 424 H0 Z" fill="#B5705E"/><path d="M0 362 H580 M0 384 H602 M0 406 H624" stroke="#95586A" stroke-width="7"/>${water(420, "#8A6D94", "#FBC58C")}${move(700, 470, boat("#4A2E3E", "#FFF8EC"))}${move(440, 500, boat("#5B3A4A", "#F2A33A"), 0.8)}${[120, 230, 330, 570, 860].map((x, index) => move(x, 462 + ((index * 31) % 60), lampOnLeaf, 0.9)).join("")}`,
  "trip-rishikesh": `${sky("#A9D3E6", "#BFDEE8", "#D8EAE6")}${peaks(270, "#9DB5C9", "#FFFFFF")}${hills(270, "#7DA88A", 70)}${hills(330, "#5F8F6C", 50)}
    <path d="M0 286 Q480 372 960 270" stroke="#7A4B32" stroke-width="7" fill="none"/><path d="M0 236 Q480 350 960 220" stroke="#7A4B32" stroke-width="4" fill="none"/>${repeat(
      15,
      (index) => {
        const x = 32 + index * 64;
        const bend = 1 - ((x - 480) / 480) ** 2;
        return `<path d="M${x} ${232 + bend * 60} V${282 + bend * 44}" stroke="#7A4B32" stroke-width="3"/>`;
      },
    )}
    ${move(360, 322, pilgrims("#F2A33A", "#E8694A", "#FFF8EC"), 0.62)}${water(392, "#4FA3A8", "#D8F0E6")}<path d="M0 430 Q120 400 240 440 Q300 470 250 540 H0 Z" fill="#E9D8AE"/>${move(110, 500, `<path d="M-44 0 Q0 -26 44 0 Q0 14 -44 0 Z" fill="#8C6BB1"/><path d="M-22 -6 Q-22 -62 0 -64 Q22 -62 22 -6 Z" fill="#FFF8EC"/><circle cy="-80" r="14" fill="#C68E63"/><path d="M-14 -84 Q0 -108 14 -84 Q0 -94 -14 -84 Z" fill="#2B1B17"/>`, 1.2)}${move(880, 420, tree("#3F7D5A", "#6BA57C"), 1.3)}`,
  "trip-tirupati": `${sky("#F3A27C", "#F6B48C", "#F9C9A0", "#FBDDB8")}${sun(220, 150, 50)}${hills(300, "#B98A8E", 110)}${hills(340, "#8F8F74", 90)}${move(640, 330, gopuram("#FFF3DC", "#D9A066"))}${move(790, 336, gopuram("#F7E3BF", "#C98A5E"), 0.55)}
    ${hills(350, "#6E9A64", 44)}<path d="M380 540 Q470 470 440 430 Q420 398 540 372 Q600 358 630 338 L652 338 Q630 372 580 392 Q510 416 540 446 Q580 490 560 540 Z" fill="#F3DFB6"/>${repeat(8, (index) => `<path d="M${396 + index * 6} ${528 - index * 14} h${150 - index * 13}" stroke="#D9B98A" stroke-width="4"/>`)}${move(430, 512, pilgrims("#E8694A", "#F2A33A", "#FFF8EC"), 0.9)}${move(110, 470, palm, 1.3)}${move(870, 480, palm, 1.4)}`,
  "trip-puri": `${sky("#5FB3C9", "#7CC3D2", "#A3D6DA", "#CFE9E0")}${sun(840, 110, 44)}${birds(470, 56, "#3F7F92")}${move(130, 350, shikhara("#EBD6AE", "#D0B282"), 1.1)}${hills(345, "#F0D9A4", 10)}<rect y="372" width="960" height="168" fill="#E6C68E"/>
    ${move(370, 430, cart("#D1493F"), 1.15)}${move(610, 420, cart("#3F7D5A"), 1)}${move(810, 412, cart("#2F4858"), 0.9)}${repeat(26, (index) => `<circle cx="${18 + index * 38}" cy="${478 + ((index * 37) % 26)}" r="14" fill="${["#8D5B3E", "#C68E63", "#6B4229"][index % 3]}"/><path d="M${-6 + index * 38} 540 Q${-4 + index * 38} ${492 + ((index * 37) % 26)} ${18 + index * 38} ${490 + ((index * 37) % 26)} Q${40 + index * 38} ${492 + ((index * 37) % 26)} ${42 + index * 38} 540 Z" fill="${["#F2A33A", "#FFF8EC", "#E8694A", "#E9B7C4", "#8C6BB1"][index % 5]}"/>`)}`,
  "trip-lake": `${sky("#F2B8A0", "#F6C9AE", "#F9DCC2", "#FBEBD6")}${sun(300, 210, 54)}${hills(300, "#9AA8A0", 24)}${repeat(14, (index) => move(20 + index * 72, 330 + ((index * 13) % 14), fir(index % 2 ? "#3F6B5E" : "#527F6E"), 0.6 + ((index * 7) % 4) * 0.08))}
    ${water(330, "#8FB0B8", "#FBEBD6")}<path d="M560 352 Q690 318 830 352 Q690 372 560 352 Z" fill="#6E8F6A"/>${move(690, 342, `<rect x="-34" y="-50" width="68" height="50" fill="#FFF8EC"/><path d="M-14 -50 V-74 Q-20 -92 0 -108 Q20 -92 14 -74 V-50 Z" fill="#5E8C8A"/><path d="M0 -108 V-124" stroke="#F4B23E" stroke-width="4"/>`)}${move(620, 348, fir("#3F6B5E"), 0.5)}${move(770, 348, fir("#3F6B5E"), 0.55)}
    <path d="M0 470 L270 452 L280 466 L0 492 Z" fill="#8A5A3C"/><path d="M60 490 V540 M200 478 V530" stroke="#6B4229" stroke-width="10"/>${move(440, 470, boat("#A8503A", "#FFF8EC"))}`,
  "stay-courtyard": `${sky("#F6B98A", "#F9CBA0", "#FBDDB8")}${sun(760, 120, 44)}<rect y="190" width="960" height="350" fill="#E9C48E"/><path d="M0 190 H960 V214 H0 Z" fill="#C98A5E"/>${repeat(6, (index) => `<path d="M${40 + index * 152} 400 V290 Q${100 + index * 152} 220 ${160 + index * 152} 290 V400 Z" fill="#A8654A"/><path d="M${56 + index * 152} 400 V296 Q${100 + index * 152} 242 ${144 + index * 152} 296 V400 Z" fill="#7A4335"/>`)}
    <rect y="400" width="960" height="140" fill="#F3DFB6"/><path d="M0 440 H960 M0 490 H960" stroke="#E0C08E" stroke-width="5"/>${move(480, 470, `<path d="M-60 0 H60 L48 -64 H-48 Z" fill="#FFF3DC"/><path d="M-56 -64 H56 V-78 H-56 Z" fill="#E8694A"/><path d="M0 -78 V-120" stroke="#4F8A4A" stroke-width="6"/>${[-30, 0, 30].map((x) => `<circle cx="${x}" cy="${-118 - (x ? 0 : 18)}" r="26" fill="#5E9B52"/>`).join("")}`, 1.1)}${move(180, 500, pilgrims("#F2A33A", "#FFF8EC"), 1.1)}${move(800, 500, pilgrims("#E9B7C4"), 1.1)}`,
  "stay-garden": `${sky("#A9D8E0", "#C2E2DC", "#DDEED8")}${sun(160, 120, 44)}${hills(280, "#A8CF9A", 30)}${move(300, 380, house("#FFF3DC", "#C96A48"), 0.95)}${move(620, 380, house("#F7E3BF", "#B5543A"), 0.95)}${move(110, 392, palm, 1.1)}${move(850, 396, palm, 1.2)}<rect y="376" width="960" height="164" fill="#7FB574"/>
    <ellipse cx="480" cy="468" rx="330" ry="58" fill="#5FA3A8"/><ellipse cx="480" cy="462" rx="310" ry="48" fill="#74B5B4"/>${[290, 410, 540, 660].map((x, index) => move(x, 462 + (index % 2) * 20, lotus(index % 2 ? "#FFF8EC" : "#F2A7B8"))).join("")}`,
  "stay-river": `${sky("#C7DDEC", "#D8E6EA", "#E9EFE4")}${peaks(260, "#A9BCCB", "#FFFFFF")}${hills(280, "#7DA88A", 60)}${water(350, "#4FA3A8", "#D8F0E6")}<path d="M0 400 Q260 360 520 430 Q620 470 640 540 H0 Z" fill="#6E9A64"/>${move(250, 440, house("#D9A066", "#7A4335", "#5B3327"), 1)}${move(60, 450, tree("#3F7D5A", "#6BA57C"), 1.2)}${move(460, 470, `<path d="M-40 0 L-30 -34 H30 L40 0 M-30 -34 L-38 -76 H38 L30 -34" stroke="#7A4B32" stroke-width="8" fill="none" stroke-linecap="round"/>`)}`,
  "stay-sea": `${sky("#F7C59A", "#F9D3AC", "#FBE3C4")}${sun(700, 210, 60)}${water(270, "#5FA9B8", "#FBE3C4")}<path d="M0 380 Q300 340 960 400 V540 H0 Z" fill="#F0D9A4"/>${move(280, 450, house("#7CC3D2", "#E8694A"), 1.15)}${move(90, 460, palm, 1.4)}${move(800, 470, palm, 1.3)}<path d="M450 330 L640 360" stroke="#7A4B32" stroke-width="4"/>${["#E8694A", "#FFF8EC", "#8C6BB1", "#F2A33A"].map((color, index) => `<path d="M${470 + index * 42} ${334 + index * 7} h30 v46 h-30 z" fill="${color}"/>`).join("")}`,
  "stay-room": `<rect width="960" height="540" fill="#F2DFC2"/><rect y="420" width="960" height="120" fill="#B98356"/><rect x="330" y="60" width="300" height="230" rx="8" fill="#FFF8EC"/><rect x="346" y="76" width="268" height="198" fill="#BFE0EA"/><path d="M346 230 Q430 190 500 226 T614 214 V274 H346 Z" fill="#8DB58A"/><path d="M480 76 V274 M346 166 H614" stroke="#FFF8EC" stroke-width="10"/><path d="M300 46 Q330 190 300 310 H352 Q380 180 356 46 Z M660 46 Q630 190 660 310 H608 Q580 180 604 46 Z" fill="#E9B7A0"/>
    <rect x="60" y="330" width="300" height="110" rx="12" fill="#FFF8EC"/><rect x="60" y="368" width="300" height="82" rx="10" fill="#5E8C8A"/><rect x="76" y="312" width="92" height="48" rx="16" fill="#FFFFFF"/><path d="M60 300 V470 M360 380 V470" stroke="#7A4B32" stroke-width="14" stroke-linecap="round"/>
    <path d="M640 400 H900 V418 H640 Z" fill="#7A4B32"/><path d="M666 418 V500 M874 418 V500" stroke="#7A4B32" stroke-width="12"/>${move(770, 400, `<path d="M-34 0 H34 L24 -16 H-24 Z" fill="#B5843A"/><path d="M-40 -62 Q0 -100 40 -62 Q44 -30 24 -16 H-24 Q-44 -30 -40 -62 Z" fill="#E0AE4A"/><path d="M-54 -58 Q-66 -46 -46 -40 M54 -58 Q66 -46 46 -40" stroke="#B5843A" stroke-width="7" fill="none"/><rect x="-12" y="-106" width="24" height="20" rx="4" fill="#B5843A"/><path d="M-6 -116 q-10 -14 0 -28 M10 -116 q-10 -14 0 -28" stroke="#FFF" stroke-width="5" fill="none" stroke-linecap="round"/>`, 1.1)}${move(680, 400, `<path d="M-20 0 H20 L26 -30 H-26 Z" fill="#E8694A"/>`)}`,
};

// Object.entries keeps the order in which the scenes are written, and each picture is finished
// before the next begins. If one fails, the earlier files remain and the later ones are not drawn.
for (const [name, drawing] of Object.entries(pictures)) {
  // The scenes hold bare fragments, so the root element is added here once for all. Its view box
  // has to match the 960 by 540 that the backdrops are built for.
  const picture = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 960 540">${drawing}</svg>`;
  // The output width equals the view box width, so one drawing unit becomes one pixel and the
  // height comes out as 540.
  const png = new Resvg(picture, { fitTo: { mode: "width", value: 960 } }).render().asPng();
  // The key already carries its trip or stay prefix, so nothing is added but the ending. Existing
  // files are replaced, and a missing folder makes the write throw.
  writeFileSync(path.join(folder, `${name}.png`), png);
}
