import { watch } from "node:fs";
import { networkInterfaces } from "node:os";
import { writeTextLists } from "../texts";
import { runTogether } from "../tools";

const bundlerPort = "8081";

/** Starts the server and the bundler, which both reload on changes. */
export async function run(args: string[], start = ["start"]) {
  // The address in the local network works for this computer's browser, emulators and phones alike.
  const addresses = Object.values(networkInterfaces()).flatMap((list) => list ?? []);
  const own =
    addresses.find(({ family, internal }) => family === "IPv4" && !internal)?.address ?? "localhost";
  const server = `http://${own}:${process.env.PORT || 8080}`;
  const settings = {
    HOST: "0.0.0.0",
    DEV_ORIGIN: `http://localhost:${bundlerPort}`,
    API_BASE_URL: server,
    PUSH_URL: `${server}/outside/push`,
    EXPO_OFFLINE: "1",
    EXPO_NO_TELEMETRY: "1",
  };
  console.log(`In the browser: ${settings.DEV_ORIGIN}\n`);
  watch("i18n", { recursive: true, persistent: false }, takeNewTexts);
  const serverCommand = ["tsx", "watch", "--clear-screen=false", "server/main.ts"];
  runTogether([serverCommand, ["expo", ...start, "--port", bundlerPort, ...args]], settings);
}

function takeNewTexts(): void {
  try {
    writeTextLists();
  } catch (error) {
    console.log((error as Error).message); // the file is still being written
  }
}
