import { spawn } from "node:child_process";
import path from "node:path";

export interface Outcome {
  passed: boolean;
  output: string;
}

const ownFolder = path.resolve("node_modules/.bin");

/** Runs a program of the installed packages, and answers what it printed. */
export function runTool(name: string, options: string[], settings: Record<string, string> = {}): Promise<Outcome> {
  const env = { ...process.env, PATH: `${ownFolder}${path.delimiter}${process.env.PATH}`, ...settings };
  return new Promise((resolve, reject) => {
    const tool = spawn(name, options, { env, shell: process.platform === "win32" });
    let output = "";
    const add = (text: Buffer) => {
      output += text;
    };
    tool.stdout.on("data", add);
    tool.stderr.on("data", add);
    tool.on("error", reject);
    tool.on("close", (code) => resolve({ passed: code === 0, output: output.trim() }));
  });
}

/** Without these it would ask questions, report to its makers, and look for newer versions. */
const quietly = { CI: "1", EXPO_OFFLINE: "1", EXPO_NO_TELEMETRY: "1" };

export const runExpo = (options: string[]) => runTool("expo", options, quietly);
