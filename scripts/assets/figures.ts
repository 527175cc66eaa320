import { mirrored } from "./svg";

const limb = (path: string, width: number) =>
  `<path d="${path}" fill="none" stroke="currentColor" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`;

/** People as shadows against the light. Each stands on the origin, in the `color` around it. */
export const figures = {
  /** On the way, with staff and bundle; 190 high. */
  pilgrim: [
    `<g fill="currentColor"><circle cx="14" cy="-172" r="14"/><circle cx="1" cy="-182" r="6"/>`,
    `<path d="M8 -158C-12 -156 -24 -138 -24 -108C-26 -72 -34 -44 -44 -20L-24 -12C-16 -32 -6 -46 2 -52C10 -42 18 -28 20 -12L40 -16C38 -48 30 -76 30 -104C32 -128 32 -152 20 -158Z"/>`,
    `<ellipse cx="-24" cy="-132" rx="13" ry="20" transform="rotate(14 -24 -132)"/></g>`,
    limb("M-36 -20L-46 -4L-36 -2M30 -16L32 -3L43 -3", 8),
    limb("M18 -136C26 -122 36 -114 50 -116", 9),
    limb("M58 -164L46 0", 3.5),
  ].join(""),

  /** In lotus posture, 200 high. */
  yogi: [
    `<g fill="currentColor"><ellipse cy="-166" rx="16" ry="19"/><circle cy="-190" r="8"/>`,
    mirrored(
      `<path fill-rule="evenodd" d="M-1 -150H8C8 -141 14 -137 28 -132C42 -127 46 -116 49 -96C53 -72 64 -52 84 -36` +
        `C104 -26 112 -10 96 -2C70 6 30 2 -1 2ZM30 -100C28 -82 27 -62 30 -46C40 -44 50 -42 60 -40C44 -56 36 -76 30 -100Z"/>`,
      0,
    ),
    "</g>",
  ].join(""),

  /** On her knees, her hands held out to the right; 135 high. */
  gardener: [
    `<g fill="currentColor"><ellipse cx="0" cy="-118" rx="13" ry="15"/><circle cx="-17" cy="-124" r="8"/>`,
    `<path d="M-6 -106C-24 -98 -32 -78 -32 -58C-34 -38 -52 -26 -66 -8C-68 -2 -62 0 -54 0H30C40 0 42 -8 36 -14C26 -24 14 -30 8 -40C14 -58 16 -84 6 -104Z"/></g>`,
    limb("M-4 -90C8 -72 24 -66 46 -74", 9),
    limb("M0 -92C14 -80 28 -76 48 -82", 7),
  ].join(""),

  /** Seated, seen from behind, 120 high. */
  listener: [
    `<ellipse cy="-106" rx="16" ry="19"/>`,
    `<path d="M-7 -92C-8 -84 -20 -80 -30 -74C-42 -66 -42 -44 -44 -28C-60 -22 -66 -10 -62 0H62C66 -10 60 -22 44 -28C42 -44 42 -66 30 -74C20 -80 8 -84 7 -92Z"/>`,
  ].join(""),

  /** Seated and veiled, seen from behind, 120 high. */
  veiled: `<path d="M0 -122C-18 -122 -20 -104 -20 -94C-22 -80 -38 -72 -42 -52C-46 -30 -62 -20 -60 0H60C62 -20 46 -30 42 -52C38 -72 22 -80 20 -94C20 -104 18 -122 0 -122Z"/>`,
};
