import { mirrored } from "./svg";

/** People as shadows against the light. Each stands on the origin, in the paint around it. */
export const figures = {
  /** In lotus posture, 204 high. */
  yogi: [
    `<ellipse cy="-167" rx="15.5" ry="19"/><ellipse cy="-192" rx="8.5" ry="8"/>`,
    mirrored(
      `<path fill-rule="evenodd" d="M-1 -154H7.5C7.5 -145 11 -140 25 -136C39 -132 45 -121 48 -104C52 -78 62 -58 82 -42` +
        `C100 -38 114 -28 114 -15C114 -3 100 1 82 1H-1ZM29 -106C29 -88 25 -72 28 -50C38 -52 50 -50 62 -46C46 -62 35 -82 29 -106Z"/>`,
      0,
    ),
  ].join(""),

  /** Seated, seen from behind, 124 high. */
  listener: [
    `<ellipse cy="-106" rx="16" ry="18"/>`,
    `<path d="M-7.5 -94C-7.5 -84 -14 -80 -28 -75C-42 -70 -47 -58 -48 -40C-49 -28 -52 -22 -62 -17C-72 -12 -74 0 -66 0H66C74 0 72 -12 62 -17C52 -22 49 -28 48 -40C47 -58 42 -70 28 -75C14 -80 7.5 -84 7.5 -94Z"/>`,
  ].join(""),

  /** Seated, seen from behind, 125 high, the end of her sari over her head. */
  veiled: `<path d="M0 -126C-13 -126 -20 -116 -20 -104C-20 -92 -22 -84 -31 -76C-42 -67 -46 -52 -48 -36C-50 -26 -54 -20 -62 -16C-71 -11 -72 0 -64 0H64C72 0 71 -11 62 -16C54 -20 50 -26 48 -36C46 -52 42 -67 31 -76C22 -84 20 -92 20 -104C20 -116 13 -126 0 -126Z"/>`,
};
