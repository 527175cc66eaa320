/**
 * Fake timers for apps, network and server alike. Time moves only in `advance`, so a day takes seconds and the same seed always
 * gives the same day. Jest's own fake timers don't wait for the server's work, and are slow with hundreds of timers.
 */
const RealDate = Date;
const firstDay = RealDate.parse("2027-01-05T09:00:00Z");
let now = firstDay;

class Timer {
  isOff = false;
  constructor(
    public at: number,
    readonly act: () => void,
    readonly pause?: number,
  ) {}
  ref = () => this;
  unref = () => this;
}

/** Sorted by time, the next one last. */
const timers: Timer[] = [];

function add(timer: Timer): Timer {
  const place = timers.findIndex(({ at }) => at <= timer.at);
  timers.splice(place < 0 ? timers.length : place, 0, timer);
  return timer;
}

type Act = (...words: unknown[]) => void;
const clockTimers = {
  setTimeout: (act: Act, ms = 0, ...words: unknown[]) =>
    add(new Timer(now + Math.max(0, Number(ms) || 0), () => act(...words))),
  setInterval: (act: Act, ms = 0, ...words: unknown[]) =>
    add(new Timer(now + Math.max(1, ms), () => act(...words), Math.max(1, ms))),
  clearTimeout(timer?: Timer) {
    if (timer) timer.isOff = true;
  },
  clearInterval: (timer?: Timer) => clockTimers.clearTimeout(timer),
};

class ClockDate extends RealDate {
  constructor(...given: []) {
    super(...((given.length > 0 ? given : [now]) as []));
  }
  static override now() {
    return now;
  }
}
Object.assign(globalThis, clockTimers, { Date: ClockDate });

/** Limit for timers at the same moment: more of them mean an endless loop. */
const maxTurns = 5000;
const turn = () => new Promise((resolve) => setImmediate(resolve));
let busy = 0;

/** Stops the clock until real asynchronous work, such as the server's, is done. */
export async function atOnce<Result>(work: () => Promise<Result>): Promise<Result> {
  busy++;
  try {
    return await work();
  } finally {
    await turn();
    busy--;
  }
}

async function settle() {
  await turn();
  while (busy > 0) await turn();
}

/** Sets the clock to nine in the morning and drops all timers except the server's intervals, which start anew. */
export function startDay(day: number) {
  const pulses = timers.splice(0).filter(({ pause, isOff }) => pause && !isOff);
  now = firstDay + day * 24 * 3_600_000;
  for (const pulse of pulses) add(Object.assign(pulse, { at: now + (pulse.pause ?? 0) }));
}

/** Lets the given time pass, in milliseconds. */
export async function advance(ms: number) {
  const end = now + ms;
  let turns = 0;
  await settle();
  for (let next = timers.at(-1); next && next.at <= end; next = timers.at(-1)) {
    timers.pop();
    if (next.isOff) continue;
    turns = next.at > now ? 0 : turns + 1;
    if (turns > maxTurns)
      throw new Error("The app never rests: it renders or sends requests in an endless loop.");
    now = Math.max(now, next.at);
    next.act();
    if (next.pause) {
      next.at = now + next.pause;
      add(next);
    }
    await settle();
  }
  now = end;
}

/** Lets time pass until the condition holds, and returns whether it does. */
export async function until(isSo: () => unknown, max = 60_000): Promise<boolean> {
  for (const end = now + max; now < end && !isSo(); ) await advance(20);
  return !!isSo();
}
