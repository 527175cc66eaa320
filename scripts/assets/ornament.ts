import { linear, mirrored, place, radial, ring } from "./svg";

/** A lotus petal that stands on the origin and points up. */
export function petal(length: number, width: number): string {
  const [low, high] = [width * 0.65, width * 0.55];
  const [belly, neck] = [-length * 0.3, -length * 0.72];
  return `M0 0C${-low} ${belly} ${-high} ${neck} 0 ${-length}C${high} ${neck} ${low} ${belly} 0 0Z`;
}

/** A twig along a curve ("M0 0C1 1 2 2 3 3"), with leaves to both sides that grow smaller towards its end. */
export function twig(curve: string, leaves: number, size: number): string {
  const numbers = curve.match(/-?\d+/g)?.map(Number) ?? [];
  const along = (at: number, axis: 0 | 1) => {
    const [a = 0, b = 0, c = 0, d = 0] = numbers.filter((_, index) => index % 2 === axis);
    return (1 - at) ** 3 * a + 3 * (1 - at) ** 2 * at * b + 3 * (1 - at) * at ** 2 * c + at ** 3 * d;
  };
  const leaf = (at: number, side: number) => {
    const [x, y] = [along(at, 0), along(at, 1)];
    const heading = Math.atan2(along(at + 0.01, 1) - y, along(at + 0.01, 0) - x) * (180 / Math.PI) + 90;
    const length = size * (1 - at * 0.45);
    const shape = `<path d="${petal(length, length * 0.52)}"/><path d="M0 0V${-length * 0.8}" stroke-opacity="0.6"/>`;
    return place(shape, x, y, 1, heading + side * 52);
  };
  const pairs = Array.from({ length: leaves }, (_, index) =>
    leaf((index + 0.6) / leaves, index % 2 ? 1 : -1),
  );
  const stem = `<path fill="none" stroke="currentColor" stroke-width="${size / 14}" stroke-opacity="1" d="${curve}"/>`;
  return stem + pairs.join("") + leaf(1, 0);
}

/** A lotus seen from the side, 1600 wide and 820 high, that stands on the origin. Petals of coloured glass. */
export function glassLotus(id: string, light: string, deep: string, rim: string): string {
  const petals: [turn: number, length: number, width: number][] = [
    [82, 600, 230],
    [60, 680, 270],
    [39, 750, 290],
    [19, 800, 290],
  ];
  const side = petals.map(
    ([turn, long, wide]) => `<path d="${petal(long, wide)}" transform="rotate(${turn})"/>`,
  );
  return [
    linear(`${id}Glass`, `${light}6B 0%, ${deep}33 60%, ${deep}1A 100%`),
    linear(`${id}Rim`, `${rim}CC 0%, ${rim}59 50%, ${rim}00 100%`),
    `<g fill="url(#${id}Glass)" stroke="url(#${id}Rim)" stroke-width="2.5">`,
    mirrored(side.join(""), 0),
    `<path d="${petal(820, 290)}"/></g>`,
  ].join("");
}

/** A lotus seen from above, 400 across, around the origin. */
export function openLotus(id: string, heart: string, tip: string, rim: string): string {
  const rows: [count: number, length: number, width: number][] = [
    [10, 200, 112],
    [10, 168, 96],
    [8, 124, 76],
    [8, 84, 50],
  ];
  const petals = rows.map(([count, length, width], row) =>
    ring(count, `<path d="${petal(length, width)}"/>`, row % 2 ? 180 / count : 0),
  );
  return [
    radial(
      `${id}Petal`,
      `${heart} 0%, ${heart}D9 45%, ${tip}99 100%`,
      'gradientUnits="userSpaceOnUse" cx="0" cy="0" r="200"',
    ),
    `<g fill="url(#${id}Petal)" stroke="${rim}" stroke-opacity="0.5" stroke-width="1.6">${petals.join("")}</g>`,
    `<circle r="27" fill="#E9B44C"/><g fill="#9A6420">`,
    ring(9, `<circle cy="-17" r="3"/>`),
    `<circle r="3"/></g>`,
  ].join("");
}

/** 300 high, standing on the origin. */
export const peacockFeather = [
  linear("feather", "#2DB489 0%, #0B5A66 100%"),
  `<path fill="url(#feather)" stroke="#9BE3C8" stroke-opacity="0.5" stroke-width="2" d="${petal(300, 104)}"/>`,
  `<ellipse cy="-232" rx="31" ry="40" fill="#F4C542"/>`,
  `<ellipse cy="-226" rx="22" ry="29" fill="#14A3A8"/><ellipse cy="-218" rx="13" ry="17" fill="#16305E"/>`,
].join("");

/** An arch with scalloped edge, open at the foot, that stands on the origin. */
export function arch(width: number, height: number): string {
  const [half, spring, scallops] = [width / 2, height - width * 0.62, 9];
  const points = Array.from({ length: scallops }, (_, index) => {
    const angle = Math.PI * (1 - (index + 1) / scallops);
    const x = Math.cos(angle) * half;
    const y = -spring - Math.sin(angle) ** 0.85 * width * 0.62;
    return `A${width * 0.11} ${width * 0.11} 0 0 1 ${x} ${y}`;
  });
  return `M${-half} 0V${-spring}${points.join("")}V0Z`;
}

/** Rings of petals from the centre outwards: count, start and end as fractions of the radius. */
const rings: [count: number, from: number, to: number][] = [
  [16, 0.12, 0.3],
  [16, 0.3, 0.56],
  [32, 0.58, 0.74],
  [64, 0.78, 0.86],
];

/** Fine line pattern around the origin, for plain backgrounds. */
export function mandala(radius: number, color: string, lineWidth = radius / 420): string {
  const circle = (part: number) => `<circle r="${radius * part}"/>`;
  const petals = rings.map(([count, from, to], index) => {
    const length = (to - from) * radius;
    const width = (Math.PI * (from + to) * radius) / count / 1.2;
    const shape =
      `<g transform="translate(0 ${-from * radius})"><path d="${petal(length, width)}"/>` +
      `<path d="${petal(length * 0.62, width * 0.5)}" stroke-opacity="0.6"/>` +
      `<circle cy="${-length - radius * 0.012}" r="${radius * 0.005}" fill="${color}"/></g>`;
    return ring(count, shape, index % 2 ? 180 / count : 0);
  });
  const circles = [0.12, 0.58, 0.77, 0.89, 0.9].map(circle);
  const beads = ring(128, `<circle cy="${-radius * 0.93}" r="${radius * 0.004}" fill="${color}"/>`);
  return `<g fill="none" stroke="${color}" stroke-width="${lineWidth}">${petals.join("")}${circles.join("")}${beads}</g>`;
}
