import { advance } from "./clock";
import { disruptions } from "./disruptions";
import type { Phone } from "./phone";
import { pick, seededRandom } from "./random";
import { minute, play, say, t } from "./story";

export type Pick = <Item>(items: Item[]) => Item;
/** A user's action. `pick` makes the random choices. */
export type Action<Day> = (day: Day, phone: Phone, pick: Pick) => unknown;

/** Random days in one area of the app. */
export interface Area<Day extends { phones: Phone[] }> {
  /** Creates people and their phones. Without phones people call the server directly. */
  begin: () => Promise<Day>;
  actions: Record<string, [weight: number, act: Action<Day>]>;
  /** Invariants, as tests with `expect`. They are checked once everything is online again and has come to rest. */
  rules: Record<string, (day: Day) => Promise<void>>;
}

/** Each step has its own seed, so that leaving out others doesn't change it. */
interface Step {
  wait: number;
  phone: number;
  action: string;
  seed: number;
}

const stepCount = 50;
/** Limit for replays of a failing day while searching for its shortest version. */
const maxTries = 60;

/** Each day drops some actions and has more of others: such days find more than evenly mixed ones (swarm testing). */
function plan(seed: number, actions: Record<string, [weight: number, ...unknown[]]>, phones: number): Step[] {
  const random = seededRandom(seed);
  const chosen = Object.entries(actions).flatMap(([action, [weight]]) =>
    Array.from({ length: weight * Math.floor(random() * 4) }, () => action),
  );
  return Array.from({ length: stepCount }, () => ({
    wait: Math.round(random() * pick(random, [300, 300, 3000, 3000, minute])),
    phone: Math.floor(random() * phones),
    action: pick(random, chosen),
    seed: Math.floor(random() * 2 ** 32),
  }));
}

async function playDay<Day extends { phones: Phone[] }>(area: Area<Day>, seed: number, shorter?: Step[]) {
  let steps = shorter ?? [];
  let rule = "no error on the way";
  const { error, story } = await play(seed, async () => {
    const day = await area.begin();
    const { phones } = day;
    const actions: Area<Day>["actions"] = { ...(phones.length > 0 && disruptions), ...area.actions };
    for (const { network } of phones) network.hasJitter = true;
    steps = shorter ?? plan(seed, actions, phones.length);
    for (const { wait, phone: place, action, seed } of steps) {
      await advance(wait);
      const phone = phones[place] as Phone;
      while (phone?.shows(t("common.ok"))) await phone.press(t("common.ok")); // an alert hides what lies behind
      const random = seededRandom(seed);
      await actions[action]?.[1](day, phone, (items) => pick(random, items));
    }
    say("-- everything is online again and comes to rest");
    for (const phone of phones) phone.recover();
    await advance(4 * minute);
    for (const [name, check] of Object.entries(area.rules)) {
      rule = name;
      await check(day);
    }
  });
  return { steps, story, error, rule: error && rule };
}

/** Leaves out steps, many at once and then single ones, for as long as the same rule fails (shrinking). */
async function shorten<Day extends { phones: Phone[] }>(area: Area<Day>, seed: number) {
  let best = await playDay(area, seed);
  const { rule } = best;
  let tries = 0;
  for (let size = stepCount / 2; size >= 1; size = size === 1 ? 0 : Math.ceil(size / 2))
    for (let at = 0; at < best.steps.length && tries++ < maxTries; ) {
      const next = await playDay(area, seed, best.steps.toSpliced(at, size));
      if (next.rule === rule) best = next;
      else at += size;
    }
  return best;
}

/** Tests an area with random days: in `npm test` those of the given seeds, in `npm run simulate` as many as wanted. */
export function days<Day extends { phones: Phone[] }>(area: Area<Day>, defaultSeeds: number[]) {
  const { DAYS, FIRST_DAY = 0 } = process.env;
  const seeds = DAYS ? Array.from({ length: +DAYS }, (_, place) => +FIRST_DAY + place) : defaultSeeds;
  const playAll = async () => {
    const failures = new Map<string, number[]>();
    for (const seed of seeds) {
      const { rule } = await playDay(area, seed);
      if (!rule) continue;
      failures.set(rule, [...(failures.get(rule) ?? []), seed]);
      if (DAYS) process.stderr.write(`Day ${seed} fails: ${rule}\n`); // the shortest version takes minutes
    }
    const reports: string[] = [];
    for (const [rule, [first = 0, ...others]] of failures) {
      const { story, error } = await shorten(area, first);
      const count = `on ${others.length + 1} of ${seeds.length} days, the first with seed ${first}`;
      reports.push(`"${rule}" fails ${count}:\n\n${story}\n\n${error?.message}`);
    }
    if (reports.length > 0) throw new Error(reports.join("\n\n\n"));
  };
  test("random days", playAll, 24 * 60 * minute);
}
