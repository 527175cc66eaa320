import { existsSync } from "node:fs";
import { startServer } from "./index";
import { demoAccounts, demoPassword } from "./seeds/community";
import { readSettings } from "./settings";

if (existsSync(".env")) process.loadEnvFile();
if (process.env.APP_ENV !== "production") process.loadEnvFile(".env.development");
const settings = readSettings(process.env);

startServer(settings).then(
  ({ url, close }) => {
    console.log(
      `Selvara runs at ${url.replace("127.0.0.1", "localhost")}\n\nSign in with the password "${demoPassword}" as`,
    );
    for (const { email, karmicName, city } of demoAccounts)
      console.log(`  ${email.padEnd(24)}${karmicName}, ${city}`);
    for (const signal of ["SIGINT", "SIGTERM"])
      process.once(signal, () => close().then(() => process.exit()));
  },
  (error: NodeJS.ErrnoException) => {
    if (error.code !== "EADDRINUSE") throw error;
    console.error(
      `Port ${settings.port} is taken. End the program that uses it, or choose another: PORT=8081 npm start`,
    );
    process.exit(1);
  },
);
