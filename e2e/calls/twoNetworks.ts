import { execSync, spawn, spawnSync } from "node:child_process";
import { connect, type Server } from "node:net";
import path from "node:path";
import { browserOptions } from "../../scripts/chromium";
import { test as base } from "../fixtures";

/** Requires Linux and root access. */
export const hasTwoNetworks = spawnSync("unshare", ["--net", "true"]).status === 0;

/** Unique per process, because several test runs can share a machine. */
const number = process.pid % 250;
/** Namespaces of the browser and of its router. Links on the machine itself would disturb all other browsers. */
const [own, router] = [`selvara${number}`, `selvara${number}-router`];
const networks = { home: `198.18.${number}`, street: `198.19.${number}` };
type Network = keyof typeof networks;

/** Runs a command in the browser's network namespace. */
const within = (command: string) => execSync(`ip -n ${own} ${command}`);

/** Also deletes the links, because open connections keep the namespaces alive for minutes. */
function remove() {
  for (const name of Object.keys(networks)) spawnSync("ip", ["-n", router, "link", "del", name]);
  for (const space of [own, router]) spawnSync("ip", ["netns", "del", space]);
}

/** Listens in the router's namespace. A process in it opens the port, and hands it over to this one. */
async function openDoor(port: number): Promise<Server> {
  const code = `
    const door = require("node:net").createServer();
    door.listen(${port}, "${networks.home}.1", () => process.send("door", door, () => process.exit()));`;
  const process = spawn("ip", ["netns", "exec", router, "node", "-e", code], {
    stdio: ["ignore", "inherit", "inherit", "ipc"],
  });
  return new Promise((resolve) => process.once("message", (_, door) => resolve(door as Server)));
}

/** Test whose browser can switch between two real networks. */
export const test = base.extend<object, { network: { enter: (to: Network) => void; leave: () => void } }>({
  network: [
    async ({ server }, use) => {
      remove(); // leftovers of an aborted run
      for (const space of [own, router]) execSync(`ip netns add ${space}`);
      within("link set lo up");
      for (const [name, address] of Object.entries(networks)) {
        execSync(`ip -n ${router} link add ${name} type veth peer name ${name} netns ${own}`);
        execSync(`ip -n ${router} addr add ${address}.1/24 dev ${name}`);
        execSync(`ip -n ${router} link set ${name} up`);
      }
      const enter = (to: Network) => {
        within(`link set ${to} up`);
        within(`addr add ${networks[to]}.2/24 dev ${to}`);
        within(`route replace default via ${networks[to]}.1`);
      };
      const leave = () => {
        for (const name of Object.keys(networks)) {
          within(`addr flush dev ${name}`); // otherwise existing connections would continue
          within(`link set ${name} down`);
        }
      };
      enter("home");
      process.env.OWN_NETWORK = own;

      // Forwards connections from the browser's network to the server.
      const port = Number(new URL(server.url).port);
      const door = await openDoor(port);
      door.on("connection", (browser) => {
        const line = connect(port, "127.0.0.1");
        for (const end of [browser, line]) end.on("error", () => {});
        browser.pipe(line).pipe(browser);
      });
      await use({ enter, leave });
      door.close();
      remove();
    },
    { scope: "worker", auto: true },
  ],
});

test.use({
  launchOptions: {
    executablePath: path.join(__dirname, "twoNetworks.sh"),
    args: [...browserOptions, `--host-resolver-rules=MAP 127.0.0.1 ${networks.home}.1`],
  },
});
