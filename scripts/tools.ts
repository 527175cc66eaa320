import { spawn } from "node:child_process";
import path from "node:path";

/** An error that the user of a command can resolve. Shown without a stack trace. */
export class UserError extends Error {
  name = "UserError";
}

export interface Outcome {
  isGood: boolean;
  output: string;
  /** True if the output was already printed live. */
  isShown?: boolean;
}

interface Options {
  settings?: Record<string, string>;
  /** Working directory. Default: the current one. */
  folder?: string;
  /** Prints the program's output immediately. */
  isLive?: boolean;
  /** Restarts the program after this many milliseconds without output, at most twice. */
  longestSilence?: number;
}

function start(
  name: string,
  args: string[],
  settings: Record<string, string>,
  stdio: "pipe" | "inherit",
  cwd?: string,
) {
  const ownPath = `${path.resolve("node_modules/.bin")}${path.delimiter}${process.env.PATH}`;
  const env = { ...process.env, PATH: ownPath, ...settings };
  return spawn(name, args, { env, stdio, cwd, shell: process.platform === "win32" });
}

/** Runs a program from node_modules until it ends. */
export async function runTool(name: string, args: string[], options: Options = {}): Promise<Outcome> {
  for (let start = 1; ; start++) {
    const outcome = await runOnce(name, args, options);
    if (!outcome.isStuck || start === 3) return outcome;
    console.log(`${name} got stuck and is restarted.`);
  }
}

function runOnce(
  name: string,
  args: string[],
  { settings, folder, isLive, longestSilence }: Options,
): Promise<Outcome & { isStuck: boolean }> {
  return new Promise((resolve, reject) => {
    const tool = start(name, args, settings ?? {}, "pipe", folder);
    let output = "";
    let isStuck = false;
    const giveUp = () => {
      isStuck = tool.kill("SIGKILL"); // a stuck process may ignore milder signals
      // Child processes may keep these open.
      tool.stdout?.destroy();
      tool.stderr?.destroy();
    };
    const timeout = longestSilence ? setTimeout(giveUp, longestSilence) : undefined;
    const add = (text: Buffer) => {
      timeout?.refresh();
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
      clearTimeout(timeout);
      process.off("SIGTERM", stop);
      resolve({ isGood: code === 0, output: output.trim(), isShown: isLive, isStuck });
    });
  });
}

/** Runs several programs in this terminal. When one ends, the others are stopped. */
export function runTogether(programs: string[][], settings: Record<string, string>): void {
  const running = programs.map(([name = "", ...args]) => start(name, args, settings, "inherit"));
  const end = () => {
    for (const program of running) program.kill();
  };
  for (const program of running) program.on("exit", end);
  for (const signal of ["SIGINT", "SIGTERM"]) process.on(signal, end);
}

/** Disables prompts, telemetry and update checks. */
const quietly = { CI: "1", EXPO_OFFLINE: "1", EXPO_NO_TELEMETRY: "1" };

export const runExpo = (args: string[], settings: Record<string, string> = {}, folder?: string) =>
  runTool("expo", args, { settings: { ...quietly, ...settings }, folder });

/** Returns only failures and counts. */
export async function runJest(args: string[]): Promise<Outcome> {
  const { isGood, output } = await runTool("jest", ["--silent", "--passWithNoTests", ...args]);
  // With many files Jest prints all failures twice. Keeps the summary.
  const told = output.split("Summary of all failing tests").at(-1) ?? "";
  return { isGood, output: told.replace(/^PASS .*\n/gm, "").trim() };
}
