/*
 * Runs a real Node process that hangs the first time and finishes the second time, to see runTool
 * kill and restart it.
 */
import { mkdtempSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import path from "node:path";
import { runTool } from "./tools";

test("restarts a program that has stopped responding", async () => {
  const folder = mkdtempSync(path.join(tmpdir(), "stuck-"));
  // The mark file is written before Atomics.wait blocks the process for good, so the next run
  // finds it and prints "done" instead.
  const getStuckOnce = `
    const { existsSync, writeFileSync } = require("node:fs");
    const mark = process.argv[1];
    if (existsSync(mark)) console.log("done");
    else {
      writeFileSync(mark, "");
      Atomics.wait(new Int32Array(new SharedArrayBuffer(4)), 0, 0);
    }`;
  const args = ["-e", getStuckOnce, path.join(folder, "mark")];
  try {
    const outcome = await runTool("node", args, { longestSilence: 5000 });
    expect(outcome).toMatchObject({ isGood: true, output: "done" });
  } finally {
    rmSync(folder, { recursive: true });
  }
}, 30_000);
