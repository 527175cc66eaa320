import { apiClient } from "core/api/apiClient";
import { ApiFailure } from "core/api/failure";
import { flag, type Json, number, text } from "core/api/records";
import type { RoomId } from "../roomService";

/** The server that carries a room's calls, and what it can do. */
export interface RoomSfuConfig {
  enabled: boolean;
  dynacastEnabled: boolean;
  adaptiveStreamEnabled: boolean;
  provider: string;
  maxParticipants: number;
}

export interface RoomSfuToken {
  wsUrl: string;
  token: string;
}

export const roomCallService = {
  async getRoomSfuConfig(roomId: RoomId): Promise<RoomSfuConfig> {
    const { data } = await apiClient
      .get(`/rooms/${roomId}/sfu/config`)
      .catch(explain("Failed to load room SFU config"));
    return readConfig(data);
  },

  async getRoomSfuToken(roomId: RoomId, body: object = {}): Promise<RoomSfuToken> {
    const { data } = await apiClient
      .post(`/rooms/${roomId}/sfu/token`, body)
      .catch(explain("Failed to issue room SFU token"));
    return { wsUrl: text(data.wsUrl), token: text(data.token) };
  },
};

const readConfig = (config: Json): RoomSfuConfig => ({
  enabled: flag(config.enabled),
  dynacastEnabled: flag(config.dynacastEnabled),
  adaptiveStreamEnabled: flag(config.adaptiveStreamEnabled),
  provider: text(config.provider),
  maxParticipants: number(config.maxParticipants),
});

const explain =
  (what: string) =>
  (cause: unknown): never => {
    const status = cause instanceof ApiFailure ? cause.status : undefined;
    throw new Error(`${what} (${status ?? "unknown"})`, { cause });
  };
