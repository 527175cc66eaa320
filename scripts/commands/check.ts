import { runChecks } from "../checks";
import { compileChanged } from "../compiler";
import { finish, step } from "../steps";
import { runJest } from "../tools";

/** Types, lint and the unit tests of what changed since the last commit, or of the named folders. */
export async function run(folders: string[]) {
  const tests = folders.length > 0 ? folders : ["--onlyChanged"];
  await Promise.all([
    runChecks(folders),
    step("React Compiler", compileChanged),
    step("unit tests", () => runJest(tests)),
  ]);
  finish();
}
