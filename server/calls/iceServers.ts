import { createHmac } from "node:crypto";
import type { FastifyInstance } from "fastify";
import type { Core } from "../core/core";

const credentialLifetime = 24 * 3600;

/** The STUN and TURN servers for calls. */
export function iceServers(api: FastifyInstance, { clock, settings }: Core) {
  api.get("/turn-credentials", async ({ user, hostname, server }) => {
    const { turnUrls, turnSecret } = settings;
    // Our own stand-in is a STUN server: devices near this server reach each other directly.
    if (!turnUrls) return { iceServers: [{ urls: [`stun:${hostname}:${portOf(server)}`] }] };
    // The TURN REST API: the username holds the expiry date, and the shared secret signs it.
    const username = `${Math.floor(clock.now() / 1000) + credentialLifetime}:${user.ID}`;
    const credential = createHmac("sha1", turnSecret).update(username).digest("base64");
    return { iceServers: [{ urls: turnUrls.split(","), username, credential }] };
  });
}

function portOf({ server }: FastifyInstance): number {
  const address = server.address();
  return typeof address === "object" && address ? address.port : 0;
}
