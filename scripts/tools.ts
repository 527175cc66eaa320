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
  /** Shows at once what the program prints. */
  isLive?: boolean;
}

function start(name: string, words: string[], settings: Record<string, string>, stdio: "pipe" | "inherit") {
  const ownPath = `${path.resolve("node_modules/.bin")}${path.delimiter}${process.env.PATH}`;
  const env = { ...process.env, PATH: ownPath, ...settings };
  return spawn(name, words, { env, stdio, shell: process.platform === "win32" });
}

/** Runs a program of the installed packages to its end. */
export function runTool(name: string, words: string[], { settings, isLive }: Options = {}): Promise<Outcome> {
  return new Promise((resolve, reject) => {
    const tool = start(name, words, settings ?? {}, "pipe");
    let output = "";
    const add = (text: Buffer) => {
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
      process.off("SIGTERM", stop);
      resolve({ isGood: code === 0, output: output.trim(), isShown: isLive });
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

export const runExpo = (words: string[], settings: Record<string, string> = {}) =>
  runTool("expo", words, { settings: { ...quietly, ...settings } });

/** Answers only what failed, and the counts. */
export async function runJest(words: string[]): Promise<Outcome> {
  const { isGood, output } = await runTool("jest", ["--silent", "--passWithNoTests", ...words]);
  // With many files the failures come twice, the second time together.
  const told = output.split("Summary of all failing tests").at(-1) ?? "";
  return { isGood, output: told.replace(/^PASS .*\n/gm, "").trim() };
}
