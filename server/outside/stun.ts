import { createSocket } from "node:dgram";
import type { FastifyInstance } from "fastify";

const bindingRequest = 0x0001;
const bindingSuccess = 0x0101;
const mappedAddress = 0x0020;
const cookie = 0x2112a442;

/** A STUN server (RFC 8489), which tells clients their public address. Listens on the HTTP server's port. */
export function stun(app: FastifyInstance) {
  app.server.on("listening", () => {
    const address = app.server.address();
    if (typeof address !== "object" || !address) return;
    const socket = createSocket(address.family === "IPv6" ? "udp6" : "udp4");
    socket.on("message", (request, { address: host, port }) => {
      const answer = answerBinding(request, host, port);
      if (answer) socket.send(answer, port, host);
    });
    // Calls within a local network work without it.
    socket.on("error", (error) => console.error("The STUN stand-in failed:", error.message));
    socket.bind(address.port, address.address);
    app.server.on("close", () => socket.close());
  });
}

export function answerBinding(request: Buffer, host: string, port: number): Buffer | undefined {
  const isBinding =
    request.length >= 20 && request.readUInt16BE(0) === bindingRequest && request.readUInt32BE(4) === cookie;
  const ipv4 = host.replace("::ffff:", "").split(".").map(Number);
  // The source address can be forged: sending to port 0 would throw.
  if (!isBinding || ipv4.length !== 4 || port === 0) return undefined;
  const answer = Buffer.alloc(32);
  answer.writeUInt16BE(bindingSuccess, 0);
  answer.writeUInt16BE(12, 2); // the length of the message after the header
  request.copy(answer, 4, 4, 20); // the magic cookie and the transaction id
  answer.writeUInt16BE(mappedAddress, 20);
  answer.writeUInt16BE(8, 22);
  answer.writeUInt8(1, 25); // IPv4
  // XOR with the magic cookie, because some routers rewrite plain addresses in packets.
  answer.writeUInt16BE(port ^ (cookie >>> 16), 26);
  answer.writeUInt32BE((Buffer.from(ipv4).readUInt32BE(0) ^ cookie) >>> 0, 28);
  return answer;
}
