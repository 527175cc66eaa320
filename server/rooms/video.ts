import { createHmac } from "node:crypto";
import type { FastifyInstance } from "fastify";
import { nameOf } from "../core/accounts";
import type { Core } from "../core/core";
import { Refusal } from "../core/refusal";

const maxParticipants = 50;
/**
 * Lifetime of a join token in seconds: long enough to connect, too short for a removed member to return with it.
 * Doesn't end running connections.
 */
const validFor = 60;
/** Timeout in ms. */
const timeout = 5000;

/**
 * Video calls run on a separate media server with LiveKit's protocol. This module issues its tokens and removes or
 * mutes members there.
 */
export function video(api: FastifyInstance, { clock, db, live, rooms, settings }: Core) {
  const { sfuUrl, sfuKey, sfuSecret } = settings;

  rooms.onRemoved.push((room, user) => {
    live.send(user, { type: "room_changed", roomId: room, isRemoved: true });
    tellMediaServer("RemoveParticipant", room, user);
  });
  rooms.onMuted.push((room, user) => {
    const isMuted = rooms.isMuted(room, user);
    const canPublishSources = isMuted ? ["CAMERA"] : [];
    const permission = { canSubscribe: true, canPublish: true, canPublishData: true, canPublishSources };
    tellMediaServer("UpdateParticipant", room, user, { permission });
  });

  api.get("/rooms/:id/sfu/config", async ({ user, input }) => {
    rooms.check(input.id("id"), user.ID);
    return {
      enabled: Boolean(sfuUrl && sfuKey && sfuSecret),
      dynacastEnabled: true,
      adaptiveStreamEnabled: true,
      provider: "LiveKit",
      maxParticipants,
    };
  });

  api.post("/rooms/:id/sfu/token", async ({ user, input }) => {
    const room = input.id("id");
    rooms.check(room, user.ID);
    if (!sfuUrl || !sfuKey || !sfuSecret) throw new Refusal(503, "There are no video calls on this server");
    const sources = rooms.isMuted(room, user.ID) ? { canPublishSources: ["camera"] } : {};
    const grants = { room: nameIn(room), roomJoin: true, canPublish: true, canSubscribe: true, ...sources };
    return { wsUrl: sfuUrl, token: permit({ sub: String(user.ID), name: nameOf(user), video: grants }) };
  });

  function tellMediaServer(method: string, room: number, user: number, more = {}) {
    db.afterCommit(() => {
      ask(method, room, user, more).catch((error) => console.error(`${method} failed:`, error));
    });
  }

  /** Calls the media server's API. A 404 means that the user isn't in the call, which is fine. */
  async function ask(method: string, room: number, user: number, more: object) {
    if (!sfuUrl) return;
    const token = permit({ video: { room: nameIn(room), roomAdmin: true } });
    const service = new URL(`/twirp/livekit.RoomService/${method}`, sfuUrl.replace(/^ws/, "http"));
    const { ok, status } = await fetch(service, {
      method: "POST",
      headers: { Authorization: `Bearer ${token}`, "Content-Type": "application/json" },
      body: JSON.stringify({ room: nameIn(room), identity: String(user), ...more }),
      signal: AbortSignal.timeout(timeout),
    });
    if (!ok && status !== 404) throw new Error(`Status ${status}`);
  }

  function permit(claims: object): string {
    const now = Math.floor(clock.now() / 1000);
    // The media server's clock may be slow.
    return sign({ iss: sfuKey, nbf: now - 60, exp: now + validFor, ...claims }, sfuSecret ?? "");
  }
}

const nameIn = (room: number): string => `room-${room}`;

/** Creates a JSON Web Token. */
function sign(claims: object, secret: string): string {
  const [head, body] = [{ alg: "HS256", typ: "JWT" }, claims].map((part) =>
    Buffer.from(JSON.stringify(part)).toString("base64url"),
  );
  const signature = createHmac("sha256", secret).update(`${head}.${body}`).digest("base64url");
  return `${head}.${body}.${signature}`;
}
