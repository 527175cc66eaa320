import { createHmac } from "node:crypto";
import type { FastifyInstance } from "fastify";
import type { Core } from "../core/core";

const credentialLife = 24 * 3600;

/** The servers that help two devices to find a way to each other. */
export function iceServers(api: FastifyInstance, { clock, settings }: Core) {
  api.get("/turn-credentials", async ({ user, hostname, server }) => {
    const { turnUrls, turnSecret } = settings;
    // Around this server devices reach each other directly, so its own stand-in passes nothing on.
    if (!turnUrls) return { iceServers: [{ urls: [`stun:${hostname}:${portOf(server)}`] }] };
    // The usual agreement with a relay: the name says until when it is good, and the shared secret signs it.
    const username = `${Math.floor(clock.now() / 1000) + credentialLife}:${user.ID}`;
    const credential = createHmac("sha1", turnSecret).update(username).digest("base64");
    return { iceServers: [{ urls: turnUrls.split(","), username, credential }] };
  });
}

function portOf({ server }: FastifyInstance): number {
  const address = server.address();
  return typeof address === "object" && address ? address.port : 0;
}
