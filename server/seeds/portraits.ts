import { mkdirSync, writeFileSync } from "node:fs";
import path from "node:path";
import { Resvg } from "@resvg/resvg-js";
import type { PersonKey } from "./people";

/** Draws the portraits of the demo community into the pictures of the seeds: `npx tsx server/seeds/portraits.ts`. */
interface Look {
  background: string;
  skin: string;
  hair: string;
  hairstyle: keyof typeof hairstyles;
  clothes: string;
  trim: string;
  garment: keyof typeof garments;
  extras?: (keyof typeof extras)[];
}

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

/** Each style has a part behind the head and one that lies over the forehead. */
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

const shoulders = "M14 240 C16 200 48 184 90 173 C98 195 142 195 150 173 C192 184 224 200 226 240 Z";

const garments = {
  shirt: ({ clothes, trim }: Look) => `
    <path d="${shoulders}" fill="${clothes}"/>
    <path d="M92 173 C98 196 142 196 148 173 L154 175 C148 208 92 208 86 175 Z" fill="${trim}"/>`,
  kurta: ({ clothes, trim }: Look) => `
    <path d="${shoulders}" fill="${clothes}"/>
    <path d="M90 172 L120 206 L150 172 L158 177 L126 214 L126 240 L114 240 L114 214 L82 177 Z" fill="${trim}"/>`,
  jacket: ({ clothes, trim }: Look) => `
    <path d="${shoulders}" fill="${trim}"/>
    <path d="M14 240 C16 200 48 184 88 174 L110 240 Z M226 240 C224 200 192 184 152 174 L130 240 Z" fill="${clothes}"/>`,
  sari: ({ clothes, trim }: Look) => `
    <path d="${shoulders}" fill="${trim}"/>
    <path d="M14 240 C16 200 48 184 84 176 C112 204 154 222 200 240 Z" fill="${clothes}"/>
    <path d="M84 176 C112 204 154 222 200 240 L184 240 C146 226 104 210 76 178 Z" fill="${trim}" opacity="0.75"/>`,
  shawl: ({ clothes, trim }: Look) => `
    <path d="${shoulders}" fill="${clothes}"/>
    <path d="M86 175 C92 200 104 222 120 240 L104 240 C88 222 78 200 76 178 Z M154 175 C148 200 136 222 120 240 L136 240 C152 222 162 200 164 178 Z" fill="${trim}"/>`,
};

const extras = {
  tilak: () =>
    `<path d="M116 76 L116 91 Q120 97 124 91 L124 76" fill="none" stroke="#E3B65C" stroke-width="3.4" stroke-linecap="round"/>`,
  bindi: () => `<circle cx="120" cy="90" r="3.4" fill="#C4203F"/>`,
  beads: () => `
    <path d="M94 170 C102 192 138 192 146 170" fill="none" stroke="#7A4A2B" stroke-width="5" stroke-linecap="round" stroke-dasharray="0.1 7"/>`,
  earrings: () => `<g fill="#F2BF4A"><circle cx="79" cy="127" r="4"/><circle cx="161" cy="127" r="4"/></g>`,
  glasses: () => `
    <g fill="#FFFFFF" fill-opacity="0.25" stroke="#4A3B3B" stroke-width="3">
      <circle cx="103" cy="110" r="13"/><circle cx="137" cy="110" r="13"/>
      <path d="M116 108 Q120 105 124 108" fill="none"/>
    </g>`,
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

function draw(look: Look): string {
  const { background, skin, hair, hairstyle, garment } = look;
  const { back, front } = hairstyles[hairstyle];
  const has = (extra: keyof typeof extras) => look.extras?.includes(extra);
  const add = (...wanted: (keyof typeof extras)[]) => wanted.filter(has).map((extra) => extras[extra](look));
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 240 240">
    <rect width="240" height="240" fill="${background}"/>
    <circle cx="120" cy="112" r="88" fill="#FFFFFF" opacity="0.35"/>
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
    ${add("tilak", "bindi", "earrings", "glasses", "flower")}
  </svg>`;
}

const folder = path.join(__dirname, "pictures");
mkdirSync(folder, { recursive: true });
for (const [key, look] of Object.entries(looks)) {
  const picture = new Resvg(draw(look), { fitTo: { mode: "width", value: 320 } }).render().asPng();
  writeFileSync(path.join(folder, `portrait-${key}.png`), picture);
}
