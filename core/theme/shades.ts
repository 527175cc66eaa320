/** Dark overlays that keep white icons and text readable on any picture. */
export const shades = { sign: "rgba(10, 10, 20, 0.45)", words: "rgba(10, 10, 20, 0.68)" };
