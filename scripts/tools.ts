import { spawn } from "node:child_process";
import path from "node:path";

export interface Outcome {
  isGood: boolean;
  output: string;
}

interface Options {
  settings?: Record<string, string>;
  /** Shows at once what the program prints. */
  isLive?: boolean;
}

const ownFolder = path.resolve("node_modules/.bin");

/** Runs a program of the installed packages to its end. */
export function runTool(name: string, words: string[], { settings, isLive }: Options = {}): Promise<Outcome> {
  const env = { ...process.env, PATH: `${ownFolder}${path.delimiter}${process.env.PATH}`, ...settings };
  return new Promise((resolve, reject) => {
    const tool = spawn(name, words, { env, shell: process.platform === "win32" });
    let output = "";
    const add = (text: Buffer) => {
      output += text;
      if (isLive) process.stdout.write(text);
    };
    tool.stdout.on("data", add);
    tool.stderr.on("data", add);
    tool.on("error", reject);
    tool.on("close", (code) => resolve({ isGood: code === 0, output: output.trim() }));
  });
}

/** Without these it would ask questions, report to its makers, and look for newer versions. */
const quietly = { CI: "1", EXPO_OFFLINE: "1", EXPO_NO_TELEMETRY: "1" };

export const runExpo = (words: string[], settings: Record<string, string> = {}) =>
  runTool("expo", words, { settings: { ...quietly, ...settings } });
