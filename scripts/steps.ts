import type { Outcome } from "./tools";

let passed = 0;
let failed = 0;

/** Does one part of a command, says how it went, and counts it. What runs tests counts with each of them. */
export async function step(name: string, work: () => Promise<Outcome>): Promise<boolean> {
  const start = Date.now();
  const { isGood, output, isShown } = await work().catch(
    (error: Error): Outcome => ({ isGood: false, output: error.message }),
  );
  const tests = countTests(output);
  passed += tests.passed ?? (isGood ? 1 : 0);
  failed += tests.failed ?? (isGood ? 0 : 1);

  const time = ((Date.now() - start) / 1000).toFixed(1);
  console.log(`${isGood ? "ok    " : "FAILED"} ${name}, ${time} s`);
  if (!isGood && !isShown) console.log(`\n${output}\n`);
  return isGood;
}

/** Jest ends with "Tests: 1 failed, 2 passed, 3 total", Playwright with a line for each number. */
function countTests(output: string): { passed?: number; failed?: number } {
  if (/^No tests found/m.test(output)) return { passed: 0 };
  const find = (word: string) => output.match(new RegExp(`^(?:Tests:.*?)? *\\b(\\d+) ${word}\\b`, "m"))?.[1];
  const [good, bad] = [find("passed"), find("failed")];
  return { passed: good || bad ? Number(good ?? 0) : undefined, failed: bad ? Number(bad) : undefined };
}

/** The last line of a command that checks something. */
export function finish(): void {
  console.log(`\n${passed} passed, ${failed} failed`);
  process.exitCode = failed > 0 ? 1 : 0;
}
