import { listChanged } from "../changes";
import { runChecks } from "../checks";
import { compileChanged } from "../compiler";
import { finish, step } from "../steps";
import { runJest } from "../tools";

/** Types, lint and unit tests of the changes since the last commit, or of the given folders. */
export async function run(folders: string[]) {
  // Excludes texts: they have their own check, and nearly all tests depend on them.
  const changed = listChanged("last commit").filter((file) => !file.startsWith("i18n/"));
  const tests = folders.length > 0 ? folders : changed.length > 0 && ["--findRelatedTests", ...changed];
  await Promise.all([
    runChecks(folders),
    step("React Compiler", compileChanged),
    // Excludes slow tests that nearly every change would trigger: drawing all screens, and the simulation.
    tests &&
      step("unit tests", () => runJest([...tests, "--testPathIgnorePatterns=scripts/testing/|simulation/"])),
  ]);
  finish();
}
