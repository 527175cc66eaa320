import { finish, step } from "../steps";
import { runTool, UserError } from "../tools";

/** Days for each process, as the memory of simulated phones is only freed at its end. */
const slice = 15;

/**
 * `npm run simulate chats 2000` plays 2000 new random days and prints the shortest reproduction of each kind of
 * failure. `npm run simulate chats 1 4711` replays the day with seed 4711, `npm run simulate chats bell` the story of
 * that name.
 */
export async function run([area = "", what = "", first = String(Date.now() % 1e6)]: string[]) {
  const [isCount, isSeed] = [what, first].map((word) => /^\d+$/.test(word));
  if (!isSeed)
    throw new UserError(`"${first}" isn't the number of a day: npm run simulate ${area} ${what} 4711`);
  const play = (name: string, pattern: string, settings = {}) => {
    const args = [`simulation/${area}`, "--testNamePattern", pattern];
    return step(name, () =>
      runTool("jest", args, { settings: { SIMULATE: "1", ...settings }, isLive: true }),
    );
  };
  if (!isCount) await play("simulation", what);
  const end = +first + (isCount ? +what : 0);
  for (let day = +first; day < end; day += slice) {
    const count = Math.min(slice, end - day);
    await play(`days ${day} to ${day + count - 1}`, "random days", {
      DAYS: String(count),
      FIRST_DAY: String(day),
    });
  }
  finish();
}
