import { isGone } from "core/api/failure";
import { createListeners } from "core/listeners";
import { log } from "core/log";
import type { ZevoMatchSnapshot } from "../records/matchRecords";
import { serverClock } from "./matchClock";
import {
  applyZevoRealtimeEvent,
  createInitialZevoRealtimeState,
  isZevoRealtimeEventForMatch,
  parseZevoRealtimeEvent,
  type ZevoRealtimeState,
} from "./matchEvents";

/** Client-side state of a match. Applies the server's events, and reloads the match after missing some. */
export class MatchSession {
  #state: ZevoRealtimeState;
  readonly #listeners = createListeners();

  constructor(
    readonly matchCode: string,
    readonly read: () => Promise<ZevoMatchSnapshot>,
    known?: ZevoMatchSnapshot,
  ) {
    this.#state = createInitialZevoRealtimeState(known);
  }

  getState = (): ZevoRealtimeState => this.#state;

  readonly subscribe = this.#listeners.add;

  /** Handles a WebSocket frame. */
  receive = (message: unknown): void => {
    const event = parse(message);
    if (!event || !isZevoRealtimeEventForMatch(event, this.matchCode)) return;
    const [told, held] = [event.payload.snapshot, this.#state.snapshot];
    // The same user plays on another device in another language.
    if (told && held && told.locale !== held.locale) return void this.load();
    const next = applyZevoRealtimeEvent(this.#state, event);
    // Without a snapshot the event announces a new question or result, but doesn't contain it.
    const isBare = !event.payload.snapshot && next.snapshot !== this.#state.snapshot;
    const hasMore = event.type === "game_round_started" || event.type === "game_round_resolved";
    this.#change(next);
    if (next.requiresRecovery || (isBare && hasMore)) void this.load();
  };

  /** Loads the match from the server. Resolves with the error if that failed. */
  load = async (): Promise<unknown> => {
    const { snapshot: before } = this.#state;
    if (!this.matchCode) return undefined;
    this.#change({
      ...this.#state,
      connectionState: before ? "reconnecting" : "connecting",
      requiresRecovery: false,
    });
    try {
      const loaded = await this.read();
      this.#take(loaded, before?.stateVersion ?? 0);
      return undefined;
    } catch (error) {
      // A match that doesn't exist needs no polling.
      this.#change({ ...this.#state, connectionState: isGone(error) ? "idle" : "fallback_polling" });
      return error;
    }
  };

  /** Ignores a response that is older than the events received meanwhile. */
  #take(loaded: ZevoMatchSnapshot, askedFrom: number) {
    const { snapshot: held } = this.#state;
    const isOvertaken = held && held.stateVersion > askedFrom && loaded.stateVersion < held.stateVersion;
    this.#change({
      snapshot: isOvertaken ? held : loaded,
      connectionState: "live",
      requiresRecovery: false,
      lastEventType: "http_recovery",
    });
  }

  #change(state: ZevoRealtimeState) {
    const serverTime = state.snapshot?.serverTime;
    if (serverTime !== this.#state.snapshot?.serverTime) serverClock.sync(serverTime);
    this.#state = state;
    this.#listeners.emit();
  }
}

function parse(message: unknown) {
  try {
    return parseZevoRealtimeEvent(message);
  } catch (error) {
    log.failure("Failed to parse a match event:", error);
    return null;
  }
}
