import type { Outcome } from "./tools";

let passed = 0;
let failed = 0;
const shaky: string[] = [];

/** Does one part of a command, says how it went, and counts it. What runs tests counts with each of them. */
export async function step(name: string, work: () => Promise<Outcome>): Promise<boolean> {
  const start = Date.now();
  const { isGood, output, isShown } = await work().catch(
    (error: Error): Outcome => ({ isGood: false, output: error.message }),
  );
  const tests = countTests(output);
  passed += tests.passed ?? (isGood ? 1 : 0);
  failed += tests.failed ?? (isGood ? 0 : 1);
  shaky.push(...tests.shaky);

  const time = ((Date.now() - start) / 1000).toFixed(1);
  console.log(`${isGood ? "ok    " : "FAILED"} ${name}, ${time} s`);
  if (!isGood && !isShown) console.log(`\n${output}\n`);
  return isGood;
}

interface Counts {
  passed?: number;
  failed?: number;
  /** Those that passed at the second try. */
  shaky: string[];
}

/**
 * Jest ends with "Tests: 1 failed, 2 passed, 3 total", Playwright with a line for each number, and below that of the
 * "flaky" ones their names.
 */
export function countTests(output: string): Counts {
  if (/^No tests found/m.test(output)) return { passed: 0, shaky: [] };
  const names = output.match(/^ *\d+ flaky\n((?: {4,}.*\n?)*)/m)?.[1] ?? "";
  const shaky = names.split("\n").flatMap((name) => name.replace(/─+$/, "").trim() || []);
  const find = (word: string) => output.match(new RegExp(`^(?:Tests:.*?)? *\\b(\\d+) ${word}\\b`, "m"))?.[1];
  const [good, bad] = [find("passed"), find("failed")];
  const hasCounts = good || bad || shaky.length > 0;
  return {
    passed: hasCounts ? Number(good ?? 0) + shaky.length : undefined,
    failed: bad ? Number(bad) : undefined,
    shaky,
  };
}

/** The last line of a command that checks something. */
export function finish(): void {
  if (shaky.length > 0) console.log(`\nShaky, passed at the second try:\n${shaky.join("\n")}`);
  console.log(`\n${passed} passed, ${failed} failed`);
  process.exitCode = failed > 0 ? 1 : 0;
}
