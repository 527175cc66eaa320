import type { Position } from "../outside/places";

const hour = 3_600_000;
const day = 24 * hour;
const sin = (degrees: number) => Math.sin((degrees * Math.PI) / 180);
const cos = (degrees: number) => Math.cos((degrees * Math.PI) / 180);
const degrees = (radians: number) => (radians * 180) / Math.PI;
const turn = (angle: number) => ((angle % 360) + 360) % 360;

/** Mean angles of sun and moon, after J. Meeus, "Astronomical Algorithms", chapters 25 and 47. */
function findAngles(time: number) {
  const centuries = (time - Date.UTC(2000, 0, 1, 12)) / (36_525 * day);
  return {
    moonAhead: 297.8502 + 445_267.1114 * centuries,
    sun: 280.4665 + 36_000.7698 * centuries,
    sunAnomaly: 357.5291 + 35_999.0503 * centuries,
    moonAnomaly: 134.9634 + 477_198.8675 * centuries,
    moonNode: 93.2721 + 483_202.0175 * centuries,
  };
}

/** Periodic terms of the moon's longitude: the amplitude in degrees, and the multiples of the angles. */
const moonSwings: [size: number, ahead: number, sunAnomaly: number, moonAnomaly: number, node: number][] = [
  [6.2888, 0, 0, 1, 0],
  [1.274, 2, 0, -1, 0],
  [0.6583, 2, 0, 0, 0],
  [0.2136, 0, 0, 2, 0],
  [-0.1851, 0, 1, 0, 0],
  [-0.1143, 0, 0, 0, 2],
  [0.0588, 2, 0, -2, 0],
  [0.0571, 2, -1, -1, 0],
  [0.0533, 2, 0, 1, 0],
  [0.0458, 2, -1, 0, 0],
  [-0.0409, 0, 1, -1, 0],
  [-0.0347, 1, 0, 0, 0],
  [-0.0304, 0, 1, 1, 0],
  [0.0153, 2, 0, 0, -2],
  [-0.0125, 0, 0, 1, 2],
  [0.011, 0, 0, 1, -2],
  [0.0107, 4, 0, -1, 0],
  [0.01, 0, 0, 3, 0],
  [0.0085, 4, 0, -2, 0],
];

const sunSwing = (anomaly: number) => 1.9146 * sin(anomaly) + 0.02 * sin(2 * anomaly);

/** The moon's elongation: its angle ahead of the sun, 0 at new moon, 180 at full moon. */
export function findElongation(time: number): number {
  const { moonAhead, sunAnomaly, moonAnomaly, moonNode } = findAngles(time);
  const swings = moonSwings.map(
    ([size, ahead, sun, moon, node]) =>
      size * sin(ahead * moonAhead + sun * sunAnomaly + moon * moonAnomaly + node * moonNode),
  );
  return turn(moonAhead + swings.reduce((sum, swing) => sum + swing, 0) - sunSwing(sunAnomaly));
}

/** The moment nearest to `near` at which the moon has this elongation. */
export function findMoonAt(elongation: number, near: number): number {
  let time = near;
  // Newton's method: the moon gains 12.19 degrees a day on average, so each step is about ten times more precise.
  for (let step = 0; step < 5; step += 1)
    time += ((turn(elongation - findElongation(time) + 180) - 180) / 12.19) * day;
  return time;
}

/** The sun's sidereal longitude, by which Indian calendars begin their months. */
export function findSunAmongStars(time: number): number {
  const { sun, sunAnomaly } = findAngles(time);
  const yearsSince2000 = (time - Date.UTC(2000, 0, 1)) / (365.25 * day);
  return turn(sun + sunSwing(sunAnomaly) - 23.857 - 0.01397 * yearsSince2000);
}

/** Sunrise and sunset of a calendar day, given by its midnight in UTC. */
export function findDaylight(midnight: number, { latitude, longitude }: Position) {
  const noon = midnight + 12 * hour - (longitude / 360) * day;
  const { sun, sunAnomaly } = findAngles(noon);
  const place = sun + sunSwing(sunAnomaly);
  const rightAscension = degrees(Math.atan2(cos(23.438) * sin(place), cos(place)));
  const lateness = turn(rightAscension - sun + 180) - 180;
  const sinOfHeight = sin(23.438) * sin(place);
  const cosOfHeight = Math.sqrt(1 - sinOfHeight ** 2);
  const reach = (sin(-0.833) - sin(latitude) * sinOfHeight) / (cos(latitude) * cosOfHeight);
  // During polar day and night, the day counts from six to six.
  const half = Math.abs(reach) > 1 ? 6 * hour : (degrees(Math.acos(reach)) / 360) * day;
  const middle = noon + (lateness / 360) * day;
  return { sunrise: middle - half, sunset: middle + half };
}
