/*
 * Draws people as SVG from tables of path data and saves them as PNG files as soon as it is
 * loaded. A look names a hairstyle, a garment and extras by their keys; `drawPerson` turns these
 * into shapes in a square of 240 by 240, and both the portrait and the photos embed the result.
 * The parts of a person share these coordinates, with the face centred on x 120, so moving one
 * part may mean moving others. The loop at the end runs through the looks and hands each picture
 * to `save`.
 */
import { mkdirSync, writeFileSync } from "node:fs";
import path from "node:path";
import { Resvg } from "@resvg/resvg-js";
import type { PersonKey } from "./people";

/** Draws the portraits of the demo users: `npx tsx server/seeds/portraits.ts`. */
interface Look {
  background: string;
  skin: string;
  hair: string;
  hairstyle: keyof typeof hairstyles;
  clothes: string;
  /**
   * The second colour of the garment; the jacket uses it for what shows beneath.
   */
  trim: string;
  garment: keyof typeof garments;
  /**
   * Their order doesn't matter, because `drawPerson` decides when each one is painted.
   */
  extras?: (keyof typeof extras)[];
}

/**
 * The Record type demands a look for each PersonKey, and the key becomes part of the file names.
 */
const looks: Record<PersonKey, Look> = {
  vera: {
    background: "#F6C9A8",
    skin: "#F7D3BC",
    hair: "#B5693A",
    hairstyle: "braid",
    clothes: "#E8694A",
    trim: "#FFE3B0",
    garment: "sari",
    extras: ["tilak", "beads", "plait"],
  },
  arjun: {
    background: "#BFD8C2",
    skin: "#B97F55",
    hair: "#2A201C",
    hairstyle: "short",
    clothes: "#F4B23E",
    trim: "#FFF4DC",
    garment: "kurta",
    extras: ["beard", "tilak", "beads"],
  },
  grace: {
    background: "#C9D6F2",
    skin: "#8A5A3C",
    hair: "#2B1B17",
    hairstyle: "curls",
    clothes: "#5B7FD1",
    trim: "#FFFFFF",
    garment: "shirt",
    extras: ["earrings"],
  },
  maria: {
    background: "#D9CDEB",
    skin: "#F9DCC8",
    hair: "#4B3328",
    hairstyle: "bob",
    clothes: "#6C4AA0",
    trim: "#F3E9FF",
    garment: "jacket",
    extras: ["glasses"],
  },
  sanjay: {
    background: "#F7DDA0",
    skin: "#A96F48",
    hair: "#F1EEE8",
    hairstyle: "shaved",
    clothes: "#F08A2C",
    trim: "#D96F16",
    garment: "shawl",
    extras: ["tilak", "beads"],
  },
  priya: {
    background: "#F3C4CF",
    skin: "#C98D62",
    hair: "#241A1C",
    hairstyle: "long",
    clothes: "#C2366B",
    trim: "#FFD36B",
    garment: "sari",
    extras: ["bindi", "flower", "earrings"],
  },
  ilya: {
    background: "#BBDDE3",
    skin: "#F5CFB4",
    hair: "#8A5A34",
    hairstyle: "topknot",
    clothes: "#2F7F86",
    trim: "#DFF3F1",
    garment: "shirt",
    extras: ["beard"],
  },
  daniel: {
    background: "#D5DDC8",
    skin: "#F3C6A9",
    hair: "#C9A36A",
    hairstyle: "short",
    clothes: "#54684A",
    trim: "#F2EFE2",
    garment: "jacket",
    extras: ["glasses"],
  },
  anna: {
    background: "#FBE3B8",
    skin: "#FBDFCB",
    hair: "#E2B765",
    hairstyle: "long",
    clothes: "#7CB38B",
    trim: "#FFFFFF",
    garment: "shirt",
    extras: ["flower"],
  },
  rohan: {
    background: "#CFE3F5",
    skin: "#AD7650",
    hair: "#1F1A1D",
    hairstyle: "tousled",
    clothes: "#F26D5B",
    trim: "#FFFFFF",
    garment: "shirt",
  },
  emily: {
    background: "#E6D3C3",
    skin: "#F6D0BA",
    hair: "#A9A3A0",
    hairstyle: "bun",
    clothes: "#8C5A7C",
    trim: "#F5E1C9",
    garment: "sari",
    extras: ["glasses", "beads"],
  },
  mikhail: {
    background: "#C5CFE0",
    skin: "#F0C3A4",
    hair: "#6E5A4C",
    hairstyle: "shaved",
    clothes: "#FFF1D6",
    trim: "#E0A84B",
    garment: "kurta",
    extras: ["beard", "tilak", "beads"],
  },
  leela: {
    background: "#D6E5D0",
    skin: "#B77D57",
    hair: "#D9D6D2",
    hairstyle: "bun",
    clothes: "#FFFFFF",
    trim: "#E3A83A",
    garment: "shawl",
    extras: ["bindi", "earrings"],
  },
};

/** Each style has a part behind the head and one over the forehead. */
const hairstyles = {
  short: {
    back: "",
    front:
      "M78 106 C72 62 98 48 122 48 C150 48 170 66 162 106 C158 92 154 84 146 78 C126 84 100 82 90 76 C84 84 80 94 78 106 Z",
  },
  tousled: {
    back: "",
    front:
      "M77 106 C66 74 82 52 98 54 C104 40 126 40 132 48 C150 42 172 60 163 106 C160 94 156 88 150 82 C144 88 134 82 130 76 C122 88 108 84 104 78 C98 88 84 90 77 106 Z",
  },
  shaved: {
    back: "",
    front: "",
  },
  topknot: {
    back: "M104 44 a16 15 0 1 0 32 0 a16 15 0 1 0 -32 0 Z",
    front: "M78 104 C74 64 98 50 120 50 C144 50 167 64 162 104 C156 82 142 72 120 72 C98 72 84 82 78 104 Z",
  },
  bun: {
    back: "M98 44 a22 20 0 1 0 44 0 a22 20 0 1 0 -44 0 Z",
    front: "M77 110 C70 64 96 50 120 50 C144 50 170 64 163 110 C158 88 146 76 120 68 C94 76 82 88 77 110 Z",
  },
  bob: {
    back: "M72 150 C60 84 82 46 120 46 C158 46 180 84 168 150 C160 160 146 156 142 150 L98 150 C94 156 80 160 72 150 Z",
    front: "M78 112 C70 70 92 50 122 50 C152 50 170 74 162 112 C156 96 146 84 132 76 C116 92 92 94 78 112 Z",
  },
  long: {
    back: "M66 196 C56 120 66 46 120 46 C174 46 184 120 174 196 C158 204 146 196 142 186 L98 186 C94 196 82 204 66 196 Z",
    front: "M77 114 C72 72 96 54 120 54 C144 54 168 72 163 114 C160 92 146 78 120 70 C94 78 80 92 77 114 Z",
  },
  braid: {
    back: "M74 140 C62 84 82 46 120 46 C158 46 178 84 166 140 C162 158 150 160 142 150 L98 150 C90 160 78 158 74 140 Z",
    front: "M77 112 C72 70 98 52 120 52 C144 52 168 72 163 112 C160 90 146 78 120 68 C94 78 80 90 77 112 Z",
  },
  curls: {
    back: "M62 128 C44 112 52 88 64 82 C58 62 78 48 92 50 C100 32 132 30 142 46 C162 42 182 60 176 80 C192 90 194 114 178 126 C186 146 168 162 154 156 L86 156 C70 162 54 146 62 128 Z",
    front:
      "M78 104 C66 84 76 58 94 58 C100 44 140 44 146 58 C166 60 172 86 162 104 C158 92 150 86 142 88 C136 80 126 82 122 86 C114 78 104 82 102 88 C92 84 82 92 78 104 Z",
  },
};

/**
 * Starts and ends at the portrait's bottom edge, y 240, and leaves a curved neckline from x 90 to
 * 150.
 */
const shoulders = "M14 240 C16 200 48 184 90 173 C98 195 142 195 150 173 C192 184 224 200 226 240 Z";

/**
 * Each garment paints the same shoulders first and lays its own shapes on them, so the lower end
 * of the neck is covered in the same way by all of them.
 */
const garments = {
  shirt: ({ clothes, trim }: Look) => `
    <path d="${shoulders}" fill="${clothes}"/>
    <path d="M92 173 C98 196 142 196 148 173 L154 175 C148 208 92 208 86 175 Z" fill="${trim}"/>`,
  kurta: ({ clothes, trim }: Look) => `
    <path d="${shoulders}" fill="${clothes}"/>
    <path d="M90 172 L120 206 L150 172 L158 177 L126 214 L126 240 L114 240 L114 214 L82 177 Z" fill="${trim}"/>`,
  // Here the colours swap roles: the shoulders take the trim and the two panels the clothes
  // colour, which leaves the trim visible as an open front, 20 units wide at the bottom.
  jacket: ({ clothes, trim }: Look) => `
    <path d="${shoulders}" fill="${trim}"/>
    <path d="M14 240 C16 200 48 184 88 174 L110 240 Z M226 240 C224 200 192 184 152 174 L130 240 Z" fill="${clothes}"/>`,
  sari: ({ clothes, trim }: Look) => `
    <path d="${shoulders}" fill="${clothes}"/>
    <path d="M84 175 C112 204 154 222 200 240 H226 C224 200 192 184 150 173 C142 195 98 195 90 173 Z" fill="${trim}"/>
    <path d="M84 176 C112 204 154 222 200 240 L184 240 C146 226 104 210 76 178 Z" fill="${trim}" opacity="0.75"/>`,
  // Two mirrored bands that meet at (120, 240). A change to one side has to be repeated around x
  // 120: 86 matches 154, as both lie 34 from the middle.
  shawl: ({ clothes, trim }: Look) => `
    <path d="${shoulders}" fill="${clothes}"/>
    <path d="M86 175 C92 200 104 222 120 240 L104 240 C88 222 78 200 76 178 Z M154 175 C148 200 136 222 120 240 L136 240 C152 222 162 200 164 178 Z" fill="${trim}"/>`,
};

/**
 * Functions of the look, as plait and beard need the hair colour; the others leave the parameter
 * out. A new extra also has to be named in one of the `add` calls of `drawPerson`, or it is never
 * painted.
 */
const extras = {
  tilak: () =>
    `<path d="M116 76 L116 91 Q120 97 124 91 L124 76" fill="none" stroke="#E3B65C" stroke-width="3.4" stroke-linecap="round"/>`,
  bindi: () => `<circle cx="120" cy="90" r="3.4" fill="#C4203F"/>`,
  // A dash of 0.1 with round caps 5 units wide becomes a dot, so the dashed line looks like a
  // string of beads 7.1 units apart.
  beads: () => `
    <path d="M94 170 C102 192 138 192 146 170" fill="none" stroke="#7A4A2B" stroke-width="5" stroke-linecap="round" stroke-dasharray="0.1 7"/>`,
  // Each hangs from an ear: the ears in `drawPerson` have their centre at y 114 and a radius of 9,
  // so they end at 123, where these circles begin.
  earrings: () => `<g fill="#F2BF4A"><circle cx="79" cy="127" r="4"/><circle cx="161" cy="127" r="4"/></g>`,
  // The lenses are centred on the eyes of `drawPerson`, at (103, 110) and (137, 110), and have to
  // move with them.
  glasses: () => `
    <g fill="#FFFFFF" fill-opacity="0.25" stroke="#4A3B3B" stroke-width="3">
      <circle cx="103" cy="110" r="13"/><circle cx="137" cy="110" r="13"/>
      <path d="M116 108 Q120 105 124 108" fill="none"/>
    </g>`,
  // Built from the lower end upwards, so that each strand overlaps the one beneath it. The end
  // reaches y 250, which the portrait cuts off at 240 while the photos have room for it.
  plait: ({ hair }: Look) => `
    <g fill="${hair}" stroke="#5A2A1A" stroke-opacity="0.25" stroke-width="2">
      <path d="M178 232 L186 232 L190 250 L174 250 Z"/>
      <ellipse cx="180" cy="222" rx="10" ry="13"/><ellipse cx="178" cy="203" rx="12" ry="14"/>
      <ellipse cx="173" cy="183" rx="13" ry="15"/><ellipse cx="166" cy="163" rx="13" ry="16"/>
      <ellipse cx="160" cy="143" rx="12" ry="17"/>
    </g>`,
  flower: () => `
    <g transform="translate(158 72)">
      <g fill="#FFF6EC"><circle r="7" cy="-8"/><circle r="7" cx="8" cy="-2"/><circle r="7" cx="5" cy="7"/><circle r="7" cx="-5" cy="7"/><circle r="7" cx="-8" cy="-2"/></g>
      <circle r="5" fill="#F2B63C"/>
    </g>`,
  beard: ({ hair }: Look) => `
    <path d="M80 116 C82 162 104 170 120 170 C136 170 158 162 160 116 C156 130 148 134 138 132 C130 126 110 126 102 132 C92 134 84 130 80 116 Z" fill="${hair}"/>`,
};

/**
 * Returns bare shapes without an svg element, so that callers can place and scale them. The order
 * of painting is the depth: the back hair lies under everything, the garment over the neck, beads
 * and plait over the garment but under the head, the beard under the mouth, and the front hair
 * over the forehead but under glasses and flower.
 */
function drawPerson(look: Look): string {
  const { skin, hair, hairstyle, garment } = look;
  // Some styles have an empty path, which draws nothing, so they need no case of their own.
  const { back, front } = hairstyles[hairstyle];
  // Gives undefined for a look without extras, which `filter` treats as no.
  const has = (extra: keyof typeof extras) => look.extras?.includes(extra);
  // Paints in the order of the arguments, not of the look. The result is an array, so the template
  // puts a comma between two extras; SVG draws no text outside of text elements.
  const add = (...wanted: (keyof typeof extras)[]) => wanted.filter(has).map((extra) => extras[extra](look));
  return `
    <path d="${back}" fill="${hair}"/>
    <path d="M100 140 L98 170 L86 176 L100 202 L140 202 L154 176 L142 170 L140 140 Z" fill="${skin}"/>
    <path d="M100 150 C110 168 130 168 140 150 L140 160 C130 176 110 176 100 160 Z" fill="#5A2A1A" opacity="0.16"/>
    ${garments[garment](look)}
    ${add("beads", "plait")}
    <g fill="${skin}">
      <circle cx="79" cy="114" r="9"/><circle cx="161" cy="114" r="9"/>
      <path d="M79 104 C79 70 98 56 120 56 C142 56 161 70 161 104 C161 140 140 160 120 160 C100 160 79 140 79 104 Z"/>
    </g>
    <g fill="#E8604C" opacity="0.2"><circle cx="94" cy="126" r="9"/><circle cx="146" cy="126" r="9"/></g>
    ${add("beard")}
    <path d="${front}" fill="${hair}"/>
    <g fill="#33231F"><ellipse cx="103" cy="110" rx="4.2" ry="5"/><ellipse cx="137" cy="110" rx="4.2" ry="5"/></g>
    <g fill="none" stroke-linecap="round">
      <path d="M94 97 Q103 91 111 96 M129 96 Q137 91 146 97" stroke="#33231F" stroke-width="3" opacity="0.75"/>
      <path d="M118 114 Q114 124 121 125" stroke="#5A2A1A" stroke-width="2.6" opacity="0.45"/>
    </g>
    <path d="M106 136 Q120 150 134 136 Q120 141 106 136 Z" fill="#FFFFFF" stroke="#A8433A" stroke-width="2.6" stroke-linejoin="round"/>
    ${add("tilak", "bindi", "earrings", "glasses", "flower")}`;
}

/**
 * The view box equals the square that `drawPerson` uses, so nothing has to be moved or scaled. The
 * pale disc comes before the person and sets the head off from the background.
 */
function drawPortrait(look: Look): string {
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 240 240">
    <rect width="240" height="240" fill="${look.background}"/>
    <circle cx="120" cy="112" r="88" fill="#FFFFFF" opacity="0.35"/>
    ${drawPerson(look)}
  </svg>`;
}

/** Objects that people hold, centred on the origin. */
const things = {
  book: `<path d="M-44 -34 L0 -24 L44 -34 V22 L0 32 L-44 22 Z" fill="#FFF8EC"/><path d="M0 -24 V32" stroke="#D8C3A0" stroke-width="3"/>`,
  cup: `<path d="M-24 -30 H24 L18 18 H-18 Z" fill="#FFFDF7"/><path d="M-24 -30 H24 L22 -16 H-22 Z" fill="#B56A47"/>
    <path d="M-8 -44 q-7 -10 0 -20 M10 -44 q-7 -10 0 -20" stroke="#FFF" stroke-width="4" stroke-linecap="round" fill="none" opacity="0.7"/>`,
  flowers: `<path d="M0 30 L-22 -26 M0 30 V-34 M0 30 L22 -26" stroke="#5E8F5A" stroke-width="5"/>
    <g fill="#F2A33A"><circle cx="-24" cy="-34" r="14"/><circle cx="24" cy="-34" r="14"/></g><circle cy="-46" r="16" fill="#E8694A"/>
    <g fill="#FFF3D2"><circle cx="-24" cy="-34" r="5"/><circle cx="24" cy="-34" r="5"/><circle cy="-46" r="6"/></g>`,
  bowl: `<path d="M-46 -22 H46 Q40 26 0 26 Q-40 26 -46 -22 Z" fill="#C98A5E"/><ellipse cy="-22" rx="46" ry="10" fill="#F7D28B"/>
    <circle cx="-14" cy="-24" r="6" fill="#E8694A"/><circle cx="12" cy="-21" r="6" fill="#6BA368"/>`,
};

/** The backgrounds of the photos, 360 by 640. */
const places = {
  river: `<rect width="360" height="640" fill="#F9CFA8"/><circle cx="280" cy="110" r="40" fill="#FFF3D2"/>
    <path d="M0 300 Q90 190 190 262 T360 220 V400 H0 Z" fill="#C98F92"/><path d="M0 330 Q140 270 360 318 V420 H0 Z" fill="#A9707F"/>
    <rect y="356" width="360" height="284" fill="#6F9DB8"/>
    <path d="M230 380 H330 M20 400 H90 M250 420 H350 M10 450 H70" stroke="#FFF" stroke-width="5" stroke-linecap="round" opacity="0.5"/>`,
  garden: `<rect width="360" height="640" fill="#DDEBCB"/>
    <g fill="#A9C98B"><circle cx="30" cy="170" r="90"/><circle cx="330" cy="140" r="110"/><circle cx="190" cy="90" r="70"/></g>
    <g fill="#84AE6C"><circle cx="0" cy="300" r="80"/><circle cx="350" cy="310" r="90"/></g><rect y="360" width="360" height="280" fill="#6E9A5B"/>
    <g fill="#FFF6EC"><circle cx="24" cy="262" r="8"/><circle cx="52" cy="306" r="8"/><circle cx="318" cy="262" r="8"/><circle cx="340" cy="226" r="8"/></g>
    <g fill="#E8694A"><circle cx="14" cy="318" r="9"/><circle cx="300" cy="304" r="9"/><circle cx="346" cy="330" r="9"/></g>`,
  mountains: `<rect width="360" height="640" fill="#CFE3F0"/><path d="M-40 380 L90 130 L220 380 Z" fill="#8FA9C4"/><path d="M120 380 L270 90 L420 380 Z" fill="#7A95B5"/>
    <path d="M90 130 L58 192 L84 182 L100 200 L122 192 Z M270 90 L230 168 L262 156 L284 178 L311 168 Z" fill="#FFFFFF"/>
    <path d="M0 340 Q180 280 360 344 V640 H0 Z" fill="#7FA27A"/>`,
  temple: `<rect width="360" height="640" fill="#F6DDB4"/><circle cx="180" cy="150" r="120" fill="#FFF3D2" opacity="0.7"/>
    <g fill="#D98C63"><path d="M-30 360 V200 Q30 60 90 200 V360 Z"/><path d="M270 360 V200 Q330 60 390 200 V360 Z"/></g>
    <g fill="#B56A47"><path d="M6 360 V250 Q30 200 54 250 V360 Z M306 360 V250 Q330 200 354 250 V360 Z"/></g>
    <path d="M30 128 V84 M330 128 V84" stroke="#D4AF37" stroke-width="6" stroke-linecap="round"/><rect y="356" width="360" height="284" fill="#E9C79A"/>`,
  home: `<rect width="360" height="640" fill="#EBD9C8"/><rect x="210" y="50" width="170" height="220" rx="10" fill="#CDE4EE"/>
    <path d="M295 50 V270 M210 160 H380" stroke="#FFFDF7" stroke-width="9"/>
    <path d="M0 120 H120" stroke="#A8714C" stroke-width="10"/>
    <g><path d="M12 114 V60 H30 V114 Z" fill="#5B7FD1"/><path d="M32 114 V72 H48 V114 Z" fill="#E8694A"/><path d="M50 114 V54 H70 V114 Z" fill="#6BA368"/></g>
    <path d="M84 114 H112 L108 88 H88 Z" fill="#C98A5E"/><path d="M98 88 q-22 -22 -8 -44 q10 18 8 44 q4 -24 22 -32 q2 24 -22 32" fill="#6E9A5B"/>
    <rect y="380" width="360" height="260" fill="#C9A083"/>`,
};

/**
 * The keys are checked against the two tables, so a photo can't name a place or thing that isn't
 * drawn there.
 */
interface Photo {
  place: keyof typeof places;
  thing: keyof typeof things;
}

/** The demo users' dating photos, the main photo first. */
const photos: Partial<Record<PersonKey, [Photo, Photo]>> = {
  vera: [
    { place: "river", thing: "flowers" },
    { place: "home", thing: "bowl" },
  ],
  arjun: [
    { place: "temple", thing: "flowers" },
    { place: "river", thing: "book" },
  ],
  grace: [
    { place: "garden", thing: "cup" },
    { place: "home", thing: "book" },
  ],
  priya: [
    { place: "temple", thing: "bowl" },
    { place: "garden", thing: "flowers" },
  ],
  ilya: [
    { place: "mountains", thing: "cup" },
    { place: "home", thing: "bowl" },
  ],
  anna: [
    { place: "garden", thing: "bowl" },
    { place: "river", thing: "cup" },
  ],
  rohan: [
    { place: "home", thing: "cup" },
    { place: "mountains", thing: "book" },
  ],
  emily: [
    { place: "home", thing: "book" },
    { place: "garden", thing: "cup" },
  ],
  mikhail: [
    { place: "mountains", thing: "bowl" },
    { place: "garden", thing: "cup" },
  ],
  leela: [
    { place: "river", thing: "book" },
    { place: "mountains", thing: "flowers" },
  ],
};

/**
 * Portrait format with the face in the upper half, because text may cover the lower half. `isFar` shows the person
 * smaller.
 */
function drawPhoto(look: Look, { place, thing }: Photo, isFar: boolean): string {
  // Shared by the shadow and the sleeves, which are the same path drawn twice, the shadow 5 units
  // lower and at an opacity of 0.14.
  const sleeve = `fill="none" stroke-linecap="round" stroke-width="40"`;
  // Both arms bend inwards and end at x 98 and 142, under the hands at 92 and 148.
  const arms = "M34 292 C30 372 66 384 98 352 M206 292 C210 372 174 384 142 352";
  // Near, the person's 240 units fill the width of 360 at scale 1.5, and the face lies from y 120
  // to 276. Far, they take 276, which leaves 42 on either side, and the face lies from 184 to 304;
  // both stay above the middle at 320. The body starts at 238, just above the shoulders' end at
  // 240, so no gap appears, and runs to 460, past the lower edge at either scale. The hands are
  // painted after the thing and so seem to hold it.
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 360 640">
    ${places[place]}
    <g transform="${isFar ? "translate(42 120) scale(1.15)" : "translate(0 36) scale(1.5)"}">
      <path d="M14 238 C8 300 6 380 4 460 H236 C234 380 232 300 226 238 Z" fill="${look.clothes}"/>
      ${drawPerson(look)}
      <path d="${arms}" ${sleeve} stroke="#3A1E12" opacity="0.14" transform="translate(0 5)"/>
      <path d="${arms}" ${sleeve} stroke="${look.clothes}"/>
      <g transform="translate(120 330)">${things[thing]}</g>
      <g fill="${look.skin}"><ellipse cx="92" cy="346" rx="19" ry="15"/><ellipse cx="148" cy="346" rx="19" ry="15"/></g>
    </g>
  </svg>`;
}

const folder = path.join(__dirname, "pictures");
// With `recursive`, an existing folder is no error, so the script can run again; files of the same
// name are overwritten.
mkdirSync(folder, { recursive: true });
/**
 * The height follows from the drawing's view box: portraits become 320 by 320, photos 600 wide and
 * about 1067 high.
 */
const save = (name: string, drawing: string, width: number) => {
  const picture = new Resvg(drawing, { fitTo: { mode: "width", value: width } }).render().asPng();
  writeFileSync(path.join(folder, `${name}.png`), picture);
};
// Has to stay below the tables, since it runs on load and constants can't be read before their
// declaration. Object.entries returns plain string keys, hence the cast.
for (const [key, look] of Object.entries(looks) as [PersonKey, Look][]) {
  save(`portrait-${key}`, drawPortrait(look), 320);
  // People without photos get only a portrait. The file names count from 1, while index 1, the
  // second photo, is the one that shows the person smaller.
  for (const [index, photo] of photos[key]?.entries() ?? [])
    save(`union-${key}-${index + 1}`, drawPhoto(look, photo, index === 1), 600);
}
