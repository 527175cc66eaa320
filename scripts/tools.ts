import { spawn } from "node:child_process";
import path from "node:path";

/** Tells whoever runs a command what they can do, without a trace through the code. */
export class UserError extends Error {
  name = "UserError";
}

export interface Outcome {
  isGood: boolean;
  output: string;
  /** Everybody has seen the output already. */
  isShown?: boolean;
}

interface Options {
  settings?: Record<string, string>;
  /** Where it runs, if not here. */
  folder?: string;
  /** Shows at once what the program prints. */
  isLive?: boolean;
  /** Milliseconds of silence after which the program counts as stuck, and begins anew: twice at most. */
  longestSilence?: number;
}

function start(
  name: string,
  words: string[],
  settings: Record<string, string>,
  stdio: "pipe" | "inherit",
  cwd?: string,
) {
  const ownPath = `${path.resolve("node_modules/.bin")}${path.delimiter}${process.env.PATH}`;
  const env = { ...process.env, PATH: ownPath, ...settings };
  return spawn(name, words, { env, stdio, cwd, shell: process.platform === "win32" });
}

/** Runs a program of the installed packages to its end. */
export async function runTool(name: string, words: string[], options: Options = {}): Promise<Outcome> {
  for (let start = 1; ; start++) {
    const outcome = await runOnce(name, words, options);
    if (!outcome.isStuck || start === 3) return outcome;
    console.log(`${name} was stuck, and begins anew.`);
  }
}

function runOnce(
  name: string,
  words: string[],
  { settings, folder, isLive, longestSilence }: Options,
): Promise<Outcome & { isStuck: boolean }> {
  return new Promise((resolve, reject) => {
    const tool = start(name, words, settings ?? {}, "pipe", folder);
    let output = "";
    let isStuck = false;
    const giveUp = () => {
      isStuck = tool.kill("SIGKILL"); // it may be past hearing anything milder
      // Programs of its own may still hold these.
      tool.stdout?.destroy();
      tool.stderr?.destroy();
    };
    const patience = longestSilence ? setTimeout(giveUp, longestSilence) : undefined;
    const add = (text: Buffer) => {
      patience?.refresh();
      output += text;
      if (isLive) process.stdout.write(text);
    };
    tool.stdout?.on("data", add);
    tool.stderr?.on("data", add);
    const stop = () => {
      tool.kill();
      process.exit(1);
    };
    process.on("SIGTERM", stop);
    tool.on("error", reject);
    tool.on("close", (code) => {
      clearTimeout(patience);
      process.off("SIGTERM", stop);
      resolve({ isGood: code === 0, output: output.trim(), isShown: isLive, isStuck });
    });
  });
}

/** Starts programs that run side by side in this window. When one ends, all end. */
export function runTogether(programs: string[][], settings: Record<string, string>): void {
  const running = programs.map(([name = "", ...words]) => start(name, words, settings, "inherit"));
  const end = () => {
    for (const program of running) program.kill();
  };
  for (const program of running) program.on("exit", end);
  for (const signal of ["SIGINT", "SIGTERM"]) process.on(signal, end);
}

/** Without these it would ask questions, report to its makers, and look for newer versions. */
const quietly = { CI: "1", EXPO_OFFLINE: "1", EXPO_NO_TELEMETRY: "1" };

export const runExpo = (words: string[], settings: Record<string, string> = {}, folder?: string) =>
  runTool("expo", words, { settings: { ...quietly, ...settings }, folder });

/** Answers only what failed, and the counts. */
export async function runJest(words: string[]): Promise<Outcome> {
  const { isGood, output } = await runTool("jest", ["--silent", "--passWithNoTests", ...words]);
  // With many files the failures come twice, the second time together.
  const told = output.split("Summary of all failing tests").at(-1) ?? "";
  return { isGood, output: told.replace(/^PASS .*\n/gm, "").trim() };
}
