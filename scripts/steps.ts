import type { Outcome } from "./tools";

let passed = 0;
let failed = 0;
const flaky: string[] = [];

/** Runs one step of a command, prints its result and counts it. For test runners, each test counts. */
export async function step(name: string, work: () => Promise<Outcome>): Promise<boolean> {
  const start = Date.now();
  const { isGood, output, isShown } = await work().catch(
    (error: Error): Outcome => ({ isGood: false, output: error.message }),
  );
  const tests = countTests(output);
  passed += tests.passed ?? (isGood ? 1 : 0);
  failed += tests.failed ?? (isGood ? 0 : 1);
  flaky.push(...tests.flaky);

  const time = ((Date.now() - start) / 1000).toFixed(1);
  console.log(`${isGood ? "ok    " : "FAILED"} ${name}, ${time} s`);
  if (!isGood && !isShown) console.log(`\n${output}\n`);
  return isGood;
}

interface Counts {
  passed?: number;
  failed?: number;
  /** Tests that passed on retry. */
  flaky: string[];
}

/**
 * Jest prints "Tests: 1 failed, 2 passed, 3 total". Playwright prints a line per count, with the names of "flaky"
 * tests below theirs.
 */
export function countTests(output: string): Counts {
  if (/^No tests found/m.test(output)) return { passed: 0, flaky: [] };
  const names = output.match(/^ *\d+ flaky\n((?: {4,}.*\n?)*)/m)?.[1] ?? "";
  const flaky = names.split("\n").flatMap((name) => name.replace(/─+$/, "").trim() || []);
  const find = (word: string) => output.match(new RegExp(`^(?:Tests:.*?)? *\\b(\\d+) ${word}\\b`, "m"))?.[1];
  const [good, bad] = [find("passed"), find("failed")];
  const hasCounts = good || bad || flaky.length > 0;
  return {
    passed: hasCounts ? Number(good ?? 0) + flaky.length : undefined,
    failed: bad ? Number(bad) : undefined,
    flaky,
  };
}

/** Prints the totals and sets the exit code. */
export function finish(): void {
  if (flaky.length > 0) console.log(`\nFlaky, passed on retry:\n${flaky.join("\n")}`);
  console.log(`\n${passed} passed, ${failed} failed`);
  process.exitCode = failed > 0 ? 1 : 0;
}
