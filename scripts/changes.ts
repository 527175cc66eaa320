import { execFileSync } from "node:child_process";
import { existsSync } from "node:fs";

const git = (...args: string[]) => execFileSync("git", args, { encoding: "utf8" }).trim();

/** Files that were added or changed since the last commit, or on the whole branch. */
export function listChanged(since: "last commit" | "main"): string[] {
  const hasMain = since === "main" && git("branch", "--list", "main") !== "";
  const files = [
    git("diff", "--name-only", hasMain ? "main" : "HEAD"),
    git("ls-files", "--others", "--exclude-standard"),
  ];
  return files.flatMap((lines) => lines.split("\n")).filter((file) => existsSync(file));
}
