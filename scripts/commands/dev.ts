import { watch } from "node:fs";
import { networkInterfaces } from "node:os";
import { writeTextLists } from "../texts";
import { runTogether } from "../tools";

const bundlerPort = "8081";

/** The server and the bundler, both of which follow every change. */
export async function run(words: string[], start = ["start"]) {
  // One address for the browser here, for emulators and for phones in the same network.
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
  console.log(`For the browser: ${settings.DEV_ORIGIN}\n`);
  watch("i18n", { recursive: true, persistent: false }, takeNewTexts);
  const serverCommand = ["tsx", "watch", "--clear-screen=false", "server/main.ts"];
  runTogether([serverCommand, ["expo", ...start, "--port", bundlerPort, ...words]], settings);
}

function takeNewTexts(): void {
  try {
    writeTextLists();
  } catch (error) {
    console.log((error as Error).message); // it isn't written to its end yet
  }
}
