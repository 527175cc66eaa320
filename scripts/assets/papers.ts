import { glassLotus, mandala } from "./ornament";
import { palette } from "./palette";
import type { Picture } from "./render";
import { linear, picture, place, radial } from "./svg";

/** Golden lines for the invitation card, shown faintly on its dark background. */
const invitation = picture(
  900,
  1440,
  place(mandala(440, palette.gold, 2), 450, 560),
  place(glassLotus("lotus", "#FFE3A0", palette.saffron, "#FFF3D0"), 450, 1400, 0.52),
);

/** Old paper with stains, worn edges and a faded drawing. */
const parchment = picture(
  540,
  1080,
  `<filter id="stains" x="0" y="0" width="1" height="1"><feTurbulence type="fractalNoise" baseFrequency="0.006 0.004" numOctaves="4" seed="12"/>`,
  `<feColorMatrix values="0 0 0 0 0.55  0 0 0 0 0.4  0 0 0 0 0.18  1.3 0 0 0 -0.45"/></filter>`,
  radial("worn", "#8A663000 50%, #8A663029 85%, #6B4A1E6B 100%", 'cx="0.5" cy="0.5" r="0.72"'),
  linear("paper", "#EADBB8 0%, #EFE2C2 50%, #E5D3A9 100%"),
  `<rect width="540" height="1080" fill="url(#paper)"/>`,
  `<rect width="540" height="1080" filter="url(#stains)" opacity="0.5"/>`,
  `<rect width="540" height="1080" fill="url(#worn)"/>`,
  `<g opacity="0.2">${place(mandala(330, "#7A5524", 1.2), 540, 60)}${place(mandala(330, "#7A5524", 1.2), 0, 1040)}</g>`,
);

/** Upper half of a sun made of fine lines. Tinted by the app to match the background. */
const risingSun = picture(
  840,
  420,
  radial(
    "haze",
    "#FFFFFF00 30%, #FFFFFF 74%, #FFFFFF 88%, #FFFFFF33 100%",
    'gradientUnits="userSpaceOnUse" cx="420" cy="420" r="420"',
  ),
  `<mask id="rays"><rect width="840" height="420" fill="url(#haze)"/></mask>`,
  `<g mask="url(#rays)">${place(mandala(440, "#FFFFFF", 1.2), 420, 420)}</g>`,
);

export const papers: Picture[] = [
  { file: "invite_bg.png", width: 720, drawing: invitation },
  { file: "ancient_parchment.png", width: 540, drawing: parchment },
  { file: "rising_sun.png", width: 1260, drawing: risingSun },
];
