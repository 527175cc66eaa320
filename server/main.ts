/*
 * Runs the server from the command line: loads the environment, starts the server, prints the demo
 * accounts and waits for a signal to close. Start errors with a known cause become one line of
 * advice and exit code 1.
 */
import { existsSync } from "node:fs";
import { startServer } from "./index";
import { demoAccounts, demoPassword } from "./seeds/community";
import { readSettings } from "./settings";

if (existsSync(".env")) process.loadEnvFile();
// loadEnvFile keeps variables that are already set, so the shell wins over .env, and .env over
// this file. It comes second because .env may set APP_ENV.
if (process.env.APP_ENV !== "production") process.loadEnvFile(".env.development");
const settings = readSettings(process.env);

startServer(settings).then(
  ({ url, close }) => {
    console.log(
      `Selvara runs at ${url.replace("127.0.0.1", "localhost")}\n\nSign in with the password "${demoPassword}" as`,
    );
    for (const { email, karmicName, city } of demoAccounts)
      console.log(`  ${email.padEnd(24)}${karmicName}, ${city}`);
    // once removes the listener after the first signal, so a second Ctrl+C ends the process
    // without waiting for close.
    for (const signal of ["SIGINT", "SIGTERM"])
      process.once(signal, () => close().then(() => process.exit()));
  },
  (error: NodeJS.ErrnoException) => {
    const reason = explain(error.code);
    // Thrown again, an unexpected error ends the process with its stack trace.
    if (!reason) throw error;
    console.error(reason);
    process.exit(1);
  },
);

function explain(code = ""): string | undefined {
  const { port, dataDir } = settings;
  if (code === "EADDRINUSE")
    return `Port ${port} is taken. End the program that uses it, or choose another: PORT=8081 npm start`;
  if (["SQLITE_FULL", "ENOSPC"].includes(code))
    return `The disk is full, so nothing can be kept in "${dataDir}". Make room, or choose another folder: DATA_DIR=... npm start`;
  // Matches the beginning only, so longer SQLite codes such as SQLITE_READONLY_DBMOVED count too.
  if (/^(SQLITE_(READONLY|CANTOPEN)|EACCES|EPERM|EROFS)/.test(code))
    return `Nothing can be written to "${dataDir}". Make it yours, or choose another folder: DATA_DIR=... npm start`;
  return undefined;
}
