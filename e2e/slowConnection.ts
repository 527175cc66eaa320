import { type AddressInfo, connect, createServer, type Socket } from "node:net";

/**
 * Proxy that delays every byte between browser and server, including WebSocket frames: `person({}, line.proxy)`. In a
 * tunnel, data is dropped without closing the connections, as after a change of network. Those connections stay dead
 * and are closed at the end of the tunnel, except for the app's WebSocket, which has to notice by itself.
 */
export async function slowConnection(serverUrl: string, delay = 0) {
  const { port } = new URL(serverUrl);
  const ends = new Set<Socket>();
  const [live, dead] = [new Set<Socket>(), new Set<Socket>()];
  let isInTunnel = false;
  const carry = (from: Socket, to: Socket) => {
    ends.add(from);
    if (isInTunnel) dead.add(from);
    const pass = (act: () => void) => setTimeout(() => dead.has(from) || act(), delay);
    from.on("data", (bytes: Buffer) => {
      if (bytes.includes("GET /api/ws/")) live.add(from).add(to);
      pass(() => to.writable && to.write(bytes));
    });
    from.on("error", () => from.destroy());
    from.on("close", () => pass(() => to.destroy()));
  };
  // SOCKS 5 handshake. The requested address is ignored, because there is only one server.
  const proxy = createServer((browser) => {
    browser.once("data", () => {
      browser.write(Buffer.from([5, 0]));
      browser.once("data", () => {
        const server = connect(Number(port), "127.0.0.1");
        carry(browser, server);
        carry(server, browser);
        browser.write(Buffer.from([5, 0, 0, 1, 0, 0, 0, 0, 0, 0]));
      });
    });
  });
  await new Promise<void>((resolve) => proxy.listen(0, "127.0.0.1", resolve));
  const { port: own } = proxy.address() as AddressInfo;
  return {
    proxy: { server: `socks5://127.0.0.1:${own}`, bypass: "<-loopback>" },
    enterTunnel() {
      isInTunnel = true;
      for (const end of ends) dead.add(end);
    },
    leaveTunnel() {
      isInTunnel = false;
      for (const end of dead) if (!live.has(end)) end.destroy();
    },
    close() {
      for (const end of ends) end.destroy();
      proxy.close();
    },
  };
}
