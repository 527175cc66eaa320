import { linear, mirrored, place, radial, ring } from "./svg";

/** Random numbers from 0 to 1 with a seed, so that pictures can be reproduced. */
export function dice(seed: number): () => number {
  let state = seed;
  return () => {
    state = (state * 48271) % 2147483647;
    return state / 2147483647;
  };
}

export type Ridge = { top: number; rise: number; seed: number };

/** Height of a ridge at a position from 0 (left) to 1 (right). */
export function ridgeAt({ top, rise, seed }: Ridge, at: number): number {
  const wave =
    Math.sin(at * 5 + seed) + 0.5 * Math.sin(at * 11 + seed * 2.3) + 0.16 * Math.sin(at * 27 + seed * 5.1);
  return Math.round(top - wave * rise * 0.6);
}

/** A range of hills, filled down to the bottom edge. */
export function hills(width: number, foot: number, ridge: Ridge): string {
  const points = Array.from(
    { length: 61 },
    (_, index) => `${Math.round((index / 60) * width)} ${ridgeAt(ridge, index / 60)}`,
  );
  return `M0 ${foot}L${points.join("L")}L${width} ${foot}Z`;
}

/** A temple tower that stands on the origin, 100 wide and 300 high with its finial. */
const tower = [
  `<path d="M-50 0V-40H-46V-60C-46 -150 -24 -216 -15 -238H15C24 -216 46 -150 46 -60V-40H50V0Z"/>`,
  `<rect x="-21" y="-250" width="42" height="12" rx="6"/>`,
  `<path d="M-9 -250C-16 -262 -6 -268 0 -272C6 -268 16 -262 9 -250ZM-1.5 -268H1.5L0.8 -304H-0.8Z"/>`,
].join("");

const flag = `<path d="M1 -303C12 -309 20 -297 34 -301C26 -296 26 -291 30 -286C18 -284 12 -294 1 -290Z"/>`;

/** A temple with a tall middle tower, about 330 wide. */
export const temple = [
  mirrored(place(tower, -118, 0, 0.5) + place(tower, -74, 0, 0.74), 0),
  tower,
  flag,
  `<rect x="-165" y="-22" width="330" height="24"/>`,
].join("");

export function stars(count: number, width: number, height: number, seed: number): string {
  const next = dice(seed);
  return Array.from({ length: count }, () => {
    const [x, y, size] = [next() * width, next() ** 1.5 * height, 0.8 + next() ** 4 * 2.6];
    return `<circle cx="${x}" cy="${y}" r="${size}" opacity="${0.3 + next() * 0.6}"/>`;
  }).join("");
}

/** Light on water: flat gleams that grow longer and fainter towards the viewer. */
export function glitter(x: number, from: number, to: number, spread: number, seed: number): string {
  const next = dice(seed);
  const gleams: string[] = [];
  for (let depth = 0; depth < 1; depth += 0.008 + depth * 0.03) {
    const length = spread * (0.16 + 0.5 * next()) * (0.5 + depth * 0.8);
    const shift = (next() + next() - 1) * spread * (0.35 + depth * 0.5);
    const [cx, cy, rx, ry] = [x + shift, from + (to - from) * depth, length / 2, 0.9 + depth * 3.4];
    gleams.push(
      `<ellipse cx="${cx}" cy="${cy}" rx="${rx}" ry="${ry}" opacity="${0.9 * (1 - depth) ** 1.3}"/>`,
    );
  }
  return gleams.join("");
}

/** A river boat with its roof, 200 wide, afloat on the origin. */
export const boat = [
  `<path d="M-104 -26C-70 -8 66 -8 112 -34C96 2 62 14 0 14C-58 14 -90 0 -104 -26Z"/>`,
  `<path d="M-46 -16V-46C-30 -62 34 -62 50 -46V-17H45V-43H-41V-16Z"/>`,
].join("");

/** A floating leaf of the lotus, 200 across, around the origin; its notch points down. */
export const lilyPad = [
  `<path d="M0 0L-13 99A100 100 0 1 1 13 99Z"/>`,
  `<g fill="none" stroke-opacity="0.35">`,
  ring(17, `<path d="M0 -12L0 -91"/>`, 360 / 34),
  "</g>",
].join("");

export const lampColors = [
  radial("halo", "#FFC868BF 0%, #FFA63E5C 20%, #FF99331C 50%, #FF993300 100%"),
  linear("flame", "#FFF6D8 0%, #FFD36B 55%, #FF8A24 100%"),
  linear("clay", "#D9772F 0%, #6E2F17 100%"),
].join("");

/** An oil lamp with its light, 100 wide, that stands on the origin; needs `lampColors`. */
export const lamp = [
  `<circle cy="-50" r="190" fill="url(#halo)"/>`,
  `<path fill="url(#clay)" d="M-50 -32C-44 -4 -22 0 0 0C22 0 44 -4 50 -32C30 -24 -30 -24 -50 -32Z"/>`,
  `<ellipse cy="-31" rx="49" ry="7" fill="#F2A65A"/>`,
  `<path fill="url(#flame)" d="M0 -104C3 -78 17 -66 17 -48C17 -36 9 -30 0 -30C-9 -30 -17 -36 -17 -48C-17 -66 -3 -78 0 -104Z"/>`,
].join("");
