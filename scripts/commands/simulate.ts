import { finish, step } from "../steps";
import { runTool, UserError } from "../tools";

/**
 * `npm run simulate chats 2000` plays 2000 new random days and prints the shortest reproduction of each kind of
 * failure. `npm run simulate chats 1 4711` replays the day with seed 4711, `npm run simulate chats bell` the story of
 * that name.
 */
export async function run([area = "", what = "", first = String(Date.now() % 1e6)]: string[]) {
  const [isCount, isSeed] = [what, first].map((word) => /^\d+$/.test(word));
  if (!isSeed)
    throw new UserError(`"${first}" isn't the number of a day: npm run simulate ${area} ${what} 4711`);
  const settings = { SIMULATE: "1", ...(isCount && { DAYS: what, FIRST_DAY: first }) };
  const args = [`simulation/${area}`, "--testNamePattern", isCount ? "random days" : what];
  await step("simulation", () => runTool("jest", args, { settings, isLive: true }));
  finish();
}
