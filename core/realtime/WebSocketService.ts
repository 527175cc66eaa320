import { WS_PATH } from "core/api/config";
import { id } from "core/api/records";
import { log } from "core/log";
import { reportNetworkFailure } from "core/network/networkHealth";
import {
  ACCOUNT_DELETED,
  accountDeleted,
  getAccessToken,
  isOfflineDevAccessToken,
  refreshAuthTokens,
} from "core/session/tokens";
import { personalValue } from "core/storage/storedValue";
import { type RealtimeMessage, readFrame } from "./RealtimeMessage";

const longestDelay = 30_000;
/** The longest delay while `waitUntilOpen` is pending. */
const longestWaitingDelay = 4000;
/** Attempts on a network that has just come up may hang. */
const connectTimeout = 15_000;
/** A ping is sent after so long without a frame. */
const pingAfter = 20_000;
/** How long a ping waits for its echo. Longer on slow connections. */
const shortestPingTimeout = 5000;
/** A token that is refused so soon after its renewal hasn't expired: retry with a delay instead of renewing it again. */
const renewalCooldown = 30_000;

/** Whether the server echoes our pings. Some servers don't, and then a missing echo means nothing. */
const echoes = personalValue("line_echoes", { initial: false });

let lastInstance = 0;
/** The current instance for each user. Older ones stop at their next step. */
const owners = new Map<number, number>();

/** The WebSocket connection of a signed-in user. It reconnects until `disconnect` is called. */
export class WebSocketService {
  readonly instanceId = ++lastInstance;
  #socket?: WebSocket;
  /** The replaced socket. It still receives until the new one is open. */
  #previous?: WebSocket;
  /** When the current socket was created or last received a frame. */
  #heardAt = 0;
  #hasEcho = false;
  #pingedAt = 0;
  #pingTimeout = shortestPingTimeout;
  #pingTimer?: ReturnType<typeof setTimeout>;
  #connecting?: Promise<void>;
  #timer?: ReturnType<typeof setTimeout>;
  #reconnectAttempts = 0;
  #reconnectEvents: number[] = [];
  /** The number of pending `waitUntilOpen` calls. */
  #waiting = 0;
  #isRecovering = false;
  #lastRecoveryAt = 0;
  #isDisposed = false;

  constructor(
    readonly userId: number,
    readonly onMessage: (message: RealtimeMessage) => void,
    /** Called when the token can't be renewed. Returns whether the user can still connect. */
    readonly onAuthError: () => Promise<boolean>,
    readonly onOpen = () => {},
    /** False while the connection must stay closed, as on a phone in the background. */
    readonly isWanted = () => true,
  ) {
    const previous = owners.get(userId) ?? "none";
    owners.set(userId, this.instanceId);
    this.#note("ws_owner_claimed", `previous_instance=${previous} source=constructor`);
    void echoes(userId)
      .get()
      .then((hasEcho) => {
        this.#hasEcho ||= hasEcho;
      });
  }

  get isOpen(): boolean {
    return this.#socket !== undefined && this.#socket.readyState === this.#socket.OPEN;
  }

  /** Resolves after the attempt, not when the connection is open. Never rejects: failed attempts are retried. */
  async connect(): Promise<void> {
    // An existing socket is open or connecting: closed ones are removed.
    if (this.#isRetired("connect") || this.#isRecovering || this.#socket) return;
    this.#connecting ??= this.#attempt();
    await this.#connecting;
  }

  /**
   * Replaces the socket, or only if it has received nothing since the given time. Called after an outage or a change of
   * network, when the socket may be dead without a close event.
   */
  async renew(since = Number.POSITIVE_INFINITY): Promise<void> {
    if (this.#isRetired("renew")) return;
    const wasClockSetBack = this.#heardAt > Date.now();
    if (this.#heardAt < since || wasClockSetBack) {
      clearTimeout(this.#pingTimer);
      if (this.isOpen) this.#previous = this.#socket;
      else this.#socket?.close();
      this.#socket = undefined;
    }
    await this.connect();
  }

  async #attempt(): Promise<void> {
    clearTimeout(this.#timer);
    try {
      const token = await getAccessToken();
      if (this.#isRetired("connectInternal") || !this.isWanted()) return;
      if (!token) {
        log.warn("[WebSocket] No valid token found, cannot connect");
        return await this.#recover("missing_token");
      }
      if (isOfflineDevAccessToken(token)) {
        this.#reconnectAttempts = 0;
        return log.info("[WebSocket] Offline DEV token detected, skipping realtime connection");
      }
      this.#note("ws_connect_attempt", `attempt=${this.#reconnectAttempts + 1}`);
      this.#listen(new WebSocket(`${WS_PATH}/ws/${this.userId}?token=${encodeURIComponent(token)}`));
    } catch (error) {
      log.failure("[WebSocket] Connection attempt failed:", error);
      this.#reconnect();
    } finally {
      this.#connecting = undefined;
    }
  }

  #listen(socket: WebSocket): void {
    this.#socket = socket;
    this.#heardAt = Date.now();
    let hasOpened = false;
    const timeout = setTimeout(() => socket.close(), connectTimeout);
    // Events of a replaced socket are ignored.
    const isCurrent = (source: string) => socket === this.#socket && !this.#isRetired(`socket.${source}`);

    socket.onopen = () => {
      if (!isCurrent("onopen")) return;
      log.info(`[WebSocket] Connection established (instance=${this.instanceId})`);
      hasOpened = true;
      clearTimeout(timeout);
      this.#previous?.close();
      this.#previous = undefined;
      this.#reconnectAttempts = 0;
      this.#ping();
      this.onOpen();
    };
    socket.onmessage = ({ data }) => {
      if (socket !== this.#previous && !isCurrent("onmessage")) return;
      if (socket === this.#socket) this.#heardAt = Date.now();
      const message = readFrame(data);
      if (message && this.#isEcho(message)) this.#hearEcho();
      else if (message) this.onMessage(message);
      else log.warn("[WebSocket] Ignored non-json message");
      if (this.#hasEcho && this.isOpen) this.#schedule(() => this.#ping(), pingAfter);
    };
    socket.onclose = ({ code, reason = "", wasClean }) => {
      clearTimeout(timeout);
      if (!isCurrent("onclose")) return;
      this.#socket = undefined;
      clearTimeout(this.#pingTimer);
      log.info(
        `[WebSocket] Closed: code=${code} reason=${reason || "No reason"} clean=${wasClean} opened=${hasOpened} instance=${this.instanceId}`,
      );
      if (reason === ACCOUNT_DELETED) return accountDeleted.emit();
      const isRefused = code === 1008 || code === 4401 || isUnauthorized(reason);
      if (isRefused || (!hasOpened && /token/i.test(reason))) void this.#recover("ws_close_auth");
      else this.#reconnect();
    };
    // Always followed by a close event, which reconnects.
    socket.onerror = (event) => {
      if (!isCurrent("onerror")) return;
      const { message = "" } = event as { message?: string };
      log.warn(`[WebSocket] Connection error (instance=${this.instanceId}): ${message}`);
      if (isUnauthorized(message)) void this.#recover("ws_error_auth");
      else reportNetworkFailure("ws_reconnect");
    };
  }

  /**
   * Sends a ping, and replaces the socket if no echo arrives in time. The protocol has no ping, so this is a typing indicator
   * that is addressed to the sender.
   */
  #ping(): void {
    this.#schedule(() => {
      if (!this.#hasEcho) return;
      this.#pingTimeout *= 2; // the connection may only be slow
      void this.renew();
    }, this.#pingTimeout);
    this.#pingedAt = Date.now();
    this.sendTypingIndicator(this.userId, false);
  }

  #hearEcho(): void {
    if (!this.#hasEcho) void echoes(this.userId).update(() => true);
    this.#hasEcho = true;
    // Unset for the echo of another device's ping.
    if (this.#pingedAt) this.#pingTimeout = Math.max(shortestPingTimeout, 2 * (Date.now() - this.#pingedAt));
    this.#pingedAt = 0;
  }

  #schedule(act: () => void, delay: number): void {
    clearTimeout(this.#pingTimer);
    this.#pingTimer = setTimeout(act, delay);
  }

  #isEcho({ type, senderId, recipientId }: RealtimeMessage): boolean {
    return type === "typing" && id(senderId) === this.userId && id(recipientId) === this.userId;
  }

  /** Schedules the next attempt with exponential backoff. */
  #reconnect(): void {
    if (this.#isRetired("reconnect") || !this.isWanted() || this.#isRecovering || this.#waiting > 0) return;
    const attempt = ++this.#reconnectAttempts;
    reportNetworkFailure("ws_reconnect");
    const delay = Math.min(2 ** attempt * 1000, longestDelay) + Math.floor(Math.random() * 700);
    log.info(`[ws_reconnect_backoff_ms] value=${delay} attempt=${attempt}`);
    this.#watchForStorms();
    this.#connectIn(delay);
  }

  #watchForStorms(): void {
    const now = Date.now();
    this.#reconnectEvents = [...this.#reconnectEvents, now].filter((at) => now - at <= 30_000);
    const count = this.#reconnectEvents.length;
    if (count >= 6) this.#note("ws_reconnect_storm_detected", `count=${count}`, log.warn);
  }

  #connectIn(delay: number): void {
    clearTimeout(this.#timer);
    this.#timer = setTimeout(() => this.connect(), delay);
  }

  /** Called when the server refused the token, or there is none. */
  async #recover(source: "missing_token" | "ws_close_auth" | "ws_error_auth"): Promise<void> {
    if (this.#isRetired(`handleAuthFailure:${source}`) || this.#isRecovering) return;
    this.#isRecovering = true;
    this.#drop();
    this.#note("ws_auth_refresh", `source=${source}`);
    let outcome: "refresh" | "callback" | "refused" | "offline" = "refused";
    try {
      if (await refreshAuthTokens()) outcome = "refresh";
      else if (await this.onAuthError()) outcome = "callback";
    } catch (error) {
      log.failure("[WebSocket] Auth recovery failed:", error);
      outcome = "offline";
    }
    this.#isRecovering = false;
    if (outcome === "refused" || this.#isRetired("authRecovery")) return;

    const isRepeated = Date.now() - this.#lastRecoveryAt < renewalCooldown;
    if (outcome !== "offline") this.#lastRecoveryAt = Date.now();
    if (outcome === "offline" || isRepeated) return this.#reconnect();
    this.#reconnectAttempts = 0;
    this.#note("ws_auth_reconnect_now", `source=${source} reason=${outcome}`);
    this.#connectIn(0);
  }

  /**
   * Connects if necessary, and returns whether the connection is open in time. Retries sooner than `#reconnect`, without
   * increasing its delay.
   */
  async waitUntilOpen(timeoutMs = 4000): Promise<boolean> {
    const deadline = Date.now() + Math.max(timeoutMs, 250);
    let [delay, nextAttempt] = [500, 0];
    this.#waiting++;
    while (!this.isOpen && Date.now() < deadline && !this.#isRetired("waitUntilOpen")) {
      if (!this.#socket && Date.now() >= nextAttempt) {
        await Promise.race([this.connect(), wait(deadline - Date.now())]);
        nextAttempt = Date.now() + delay;
        delay = Math.min(delay * 2, longestWaitingDelay);
      }
      if (!this.isOpen) await wait(Math.min(150, deadline - Date.now()));
    }
    this.#waiting--;
    if (!this.#socket && !this.#connecting) this.#reconnect();
    return this.isOpen;
  }

  /** Drops the message if the connection isn't open. */
  send(message: RealtimeMessage): void {
    if (this.#isRetired("send")) return;
    if (this.isOpen) this.#socket?.send(JSON.stringify(message));
    else log.warn("[WebSocket] Cannot send, socket not open");
  }

  sendTypingIndicator(recipientId: number, isTyping: boolean): void {
    if (this.isOpen) this.send({ type: "typing", senderId: this.userId, recipientId, isTyping });
  }

  /** Closes the connection until `connect` is called. */
  rest(): void {
    this.#drop();
  }

  /** Closes the connection for good. */
  disconnect(): void {
    this.#isDisposed = true;
    this.#drop();
    if (owners.get(this.userId) !== this.instanceId) return;
    owners.delete(this.userId);
    this.#note("ws_owner_released", "source=disconnect");
  }

  #isRetired(source: string): boolean {
    const owner = owners.get(this.userId);
    if (owner === this.instanceId) return this.#isDisposed;
    this.#note("ws_owner_skip", `active_instance=${owner ?? "none"} source=${source}`);
    this.#isDisposed = true;
    this.#drop();
    return true;
  }

  /** Closes the socket, ignores its events, and cancels all timers. */
  #drop(): void {
    clearTimeout(this.#timer);
    clearTimeout(this.#pingTimer);
    const sockets = [this.#previous, this.#socket];
    this.#previous = this.#socket = undefined;
    for (const socket of sockets) socket?.close();
  }

  #note(event: string, details: string, write = log.info): void {
    write(`[${event}] user_id=${this.userId} instance=${this.instanceId} ${details}`);
  }
}

const isUnauthorized = (words: string) => /401|unauthorized/i.test(words);
const wait = (ms: number) => new Promise<void>((resolve) => setTimeout(resolve, ms));
