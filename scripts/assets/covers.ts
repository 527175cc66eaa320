/*
 * Draws book covers as SVG text, 240 by 336. The cover function lays cloth, spine and frame, then
 * puts an emblem in the middle of the front. The emblem sits in a group filled with the gold
 * gradient, so its parts are gold unless they set a fill of their own. The list at the end pairs
 * the emblems with colours of cloth.
 */
import { mandala, petal } from "./ornament";
import type { Picture } from "./render";
import { linear, mirrored, picture, ring } from "./svg";

const width = 240;
const height = 336;
const middle = 126; // centre of the cover without the spine

const gold = linear("gold", "#FFE9AE 0%, #E3B04B 55%, #B97A24 100%", 'x1="0" y1="0" x2="0.4" y2="1"');

/** Book cover: cloth, spine and a gold frame around an emblem at the origin. */
const cover = (cloth: string, emblem: string) =>
  picture(
    width,
    height,
    gold,
    linear("cloth", cloth, 'x1="0" y1="0" x2="0.6" y2="1"'),
    linear(
      "spine",
      "#00000066 0%, #0000001A 60%, #FFFFFF2E 78%, #00000033 100%",
      'x1="0" y1="0" x2="1" y2="0"',
    ),
    `<rect width="${width}" height="${height}" fill="url(#cloth)"/><rect width="24" height="${height}" fill="url(#spine)"/>`,
    `<g fill="none" stroke="url(#gold)"><rect x="36" y="16" width="180" height="304" rx="8" stroke-width="4"/>`,
    `<rect x="46" y="26" width="160" height="284" rx="4" stroke-width="1.5"/></g><g fill="url(#gold)">`,
    mirrored([60, 276].map((y) => corner(y, y < 100 ? 1 : -1)).join(""), middle),
    `<g transform="translate(${middle} 168)">${emblem}</g></g>`,
  );

/**
 * Three petals in a corner of the frame, pointing to the centre. The left corners are drawn at y
 * 60 and 276, and mirrored adds the right ones. A side of -1 flips the lower corner: 60 becomes 34
 * and 276 becomes 302, which are both 8 inside the inner line of the frame.
 */
const corner = (y: number, side: 1 | -1) =>
  `<g transform="translate(54 ${side > 0 ? y - 26 : y + 26}) scale(1 ${side}) rotate(135)">` +
  [-40, 0, 40]
    .map((turn) => `<path transform="rotate(${turn})" d="${petal(turn ? 22 : 32, 12)}"/>`)
    .join("") +
  "</g>";

/** Wheel of the chariot on which the Gita was spoken. */
const wheel = [
  `<g fill="none" stroke="url(#gold)"><circle r="62" stroke-width="9"/><circle r="50" stroke-width="2"/></g>`,
  ring(8, `<path d="M-2.5 -10L-4 -48H4L2.5 -10Z"/><circle cy="-72" r="4"/>`),
  ring(8, `<circle cy="-36" r="5"/>`, 22.5),
  `<circle r="15"/>`,
].join("");

/**
 * The outermost petals come first and the upright one last, so that it lies on top. Towards the
 * middle they grow from 78 to 86, 94 and finally 104.
 */
const lotus = [
  `<g transform="translate(0 44)" stroke="#5A1030" stroke-width="2.5">`,
  mirrored(
    [82, 58, 30]
      .map((turn, row) => `<path transform="rotate(${turn})" d="${petal(78 + row * 8, 36)}"/>`)
      .join(""),
    0,
  ),
  `<path d="${petal(104, 42)}"/></g><path d="M-50 58Q0 76 50 58Q0 66 -50 58Z"/>`,
].join("");

/** Peacock feather, as worn by Krishna. */
const feather = [
  `<g transform="rotate(14) translate(0 84)"><path d="M-2 26L0 -60L2 26Z"/><path d="${petal(178, 92)}"/>`,
  `<g stroke="#0E3F4B" stroke-width="2">`,
  mirrored([0, 1, 2, 3, 4].map((row) => `<path d="M0 ${-8 - row * 15}L34 ${-44 - row * 15}"/>`).join(""), 0),
  `</g><g fill="#0E3F4B"><ellipse cy="-112" rx="28" ry="34"/><ellipse cy="-108" rx="21" ry="26" fill="url(#gold)"/>`,
  `<ellipse cy="-103" rx="13" ry="17"/><ellipse cy="-99" rx="6" ry="9" fill="url(#gold)"/></g></g>`,
].join("");

/**
 * The slanted rays turn around a point 20 above the origin, inside the flame. The upright ray has
 * this shift in its path already, as -58 becomes -78, so it has to change along with them.
 */
const lamp = [
  `<path d="M-62 16H62Q52 58 14 60L20 76H-20L-14 60Q-52 58 -62 16Z"/><path d="M0 12Q-26 -12 0 -62Q26 -12 0 12Z"/>`,
  mirrored(
    [24, 52, 80]
      .map((turn) => `<path transform="translate(0 -20) rotate(${turn})" d="M-2 -58L0 -80L2 -58Z"/>`)
      .join(""),
    0,
  ),
  `<path d="M-2 -78L0 -100L2 -78Z"/>`,
].join("");

/** Covers for books. Each book always gets the same one. */
export const covers: Picture[] = Object.entries({
  mandala: cover("#2F6B57 0%, #123A30 100%", mandala(72, "#EBC06A", 1.6)),
  wheel: cover("#B4451C 0%, #6E1E10 100%", wheel),
  lamp: cover("#4A3A86 0%, #221A4C 100%", lamp),
  feather: cover("#1C6673 0%, #0C3440 100%", feather),
  lotus: cover("#A02F58 0%, #561030 100%", lotus),
}).map(([name, drawing]) => ({ file: `covers/${name}.jpg`, width, drawing }));
