/*
 * Asks the server about a room's calls: one request reads the call settings, the other issues the
 * address and token for joining. Both turn a failed request into an error with a readable message,
 * and run the reply through a record reader before returning it.
 */
import { apiClient } from "core/api/apiClient";
import { ApiFailure } from "core/api/failure";
import { flag, number, shape, text } from "core/api/records";
import { submit } from "core/submit/submit";
import type { RoomId } from "../roomService";

const explain =
  (what: string) =>
  (cause: unknown): never => {
    // A refusal with status 403 ends as "Failed to load room SFU config (403)". A failure without
    // a status ends in "(unknown)". The first error stays available as `cause`.
    const status = cause instanceof ApiFailure ? cause.status : undefined;
    throw new Error(`${what} (${status ?? "unknown"})`, { cause });
  };

/** The media server of a room's calls, and its features. */
export type RoomSfuConfig = ReturnType<typeof readConfig>;
const readConfig = shape({
  enabled: flag,
  dynacastEnabled: flag,
  adaptiveStreamEnabled: flag,
  provider: text,
  maxParticipants: number,
});

export type RoomSfuToken = ReturnType<typeof readToken>;
const readToken = shape({ wsUrl: text, token: text });

export const roomCallService = {
  async getRoomSfuConfig(roomId: RoomId): Promise<RoomSfuConfig> {
    const { data } = await apiClient
      .get(`/rooms/${roomId}/sfu/config`)
      .catch(explain("Failed to load room SFU config"));
    return readConfig(data);
  },

  async getRoomSfuToken(roomId: RoomId, body: object = {}): Promise<RoomSfuToken> {
    const data = await submit(`/rooms/${roomId}/sfu/token`, body, "no retry").catch(
      explain("Failed to issue room SFU token"),
    );
    return readToken(data);
  },
};
