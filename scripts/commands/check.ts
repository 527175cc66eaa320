import { listChanged } from "../changes";
import { runChecks } from "../checks";
import { compileChanged } from "../compiler";
import { finish, step } from "../steps";
import { runJest } from "../tools";

/** Types, lint and the unit tests of what changed since the last commit, or of the named folders. */
export async function run(folders: string[]) {
  // Nearly all tests stand on the texts, which have a check of their own.
  const changed = listChanged("last commit").filter((file) => !file.startsWith("i18n/"));
  const tests = folders.length > 0 ? folders : changed.length > 0 && ["--findRelatedTests", ...changed];
  await Promise.all([
    runChecks(folders),
    step("React Compiler", compileChanged),
    // Nearly every change reaches a screen, and drawing them all takes its time; so do the simulated days.
    tests &&
      step("unit tests", () => runJest([...tests, "--testPathIgnorePatterns=scripts/testing/|simulation/"])),
  ]);
  finish();
}
