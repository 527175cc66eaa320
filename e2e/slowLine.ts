import { type AddressInfo, connect, createServer, type Socket } from "node:net";

/**
 * A real line to the server on which every byte is late, calls and live frames alike. Browsers take it as their proxy:
 * `person({}, line.proxy)`.
 */
export async function slowLine(serverUrl: string, delay: number) {
  const { port } = new URL(serverUrl);
  const ends = new Set<Socket>();
  const carry = (from: Socket, to: Socket) => {
    ends.add(from);
    from.on("data", (bytes) => setTimeout(() => to.writable && to.write(bytes), delay));
    from.on("error", () => from.destroy());
    from.on("close", () => setTimeout(() => to.destroy(), delay));
  };
  // The greeting of SOCKS 5: whatever address is asked for, there is only one server.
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
    close() {
      for (const end of ends) end.destroy();
      proxy.close();
    },
  };
}
