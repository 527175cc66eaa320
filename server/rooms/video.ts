import { createHmac } from "node:crypto";
import type { FastifyInstance } from "fastify";
import { nameOf } from "../core/accounts";
import type { Core } from "../core/core";
import { Refusal } from "../core/refusal";

const mostParticipants = 50;
/** Long enough to come in. Who is in stays. */
const validFor = 10 * 60;

/** Calls run over a media server of their own that speaks LiveKit's protocol. This one only lets people in. */
export function video(api: FastifyInstance, { clock, rooms, settings }: Core) {
  const { sfuUrl, sfuKey, sfuSecret } = settings;

  api.get("/rooms/:id/sfu/config", async ({ user, input }) => {
    rooms.check(input.id("id"), user.ID);
    return {
      enabled: Boolean(sfuUrl && sfuKey && sfuSecret),
      dynacastEnabled: true,
      adaptiveStreamEnabled: true,
      provider: "LiveKit",
      maxParticipants: mostParticipants,
    };
  });

  api.post("/rooms/:id/sfu/token", async ({ user, input }) => {
    const room = input.id("id");
    rooms.check(room, user.ID);
    if (!sfuUrl || !sfuKey || !sfuSecret) throw new Refusal(503, "There are no video calls on this server");
    const now = Math.floor(clock.now() / 1000);
    const claims = {
      iss: sfuKey,
      sub: String(user.ID),
      name: nameOf(user),
      nbf: now - 60, // its clock may be slow
      exp: now + validFor,
      video: { room: `room-${room}`, roomJoin: true, canPublish: true, canSubscribe: true },
    };
    return { wsUrl: sfuUrl, token: sign(claims, sfuSecret) };
  });
}

/** As a JSON web token. */
function sign(claims: object, secret: string): string {
  const [head, body] = [{ alg: "HS256", typ: "JWT" }, claims].map((part) =>
    Buffer.from(JSON.stringify(part)).toString("base64url"),
  );
  const signature = createHmac("sha256", secret).update(`${head}.${body}`).digest("base64url");
  return `${head}.${body}.${signature}`;
}
