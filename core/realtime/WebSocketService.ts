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
/** The same while somebody waits to send. */
const longestWaitingPause = 4000;
/** A network that has just come may swallow a first attempt without a word. */
const longestAttempt = 15_000;
/** After so long a silence we ask whether the line still stands, and believe it dead when no answer comes in time. */
const silence = 20_000;
/** Longer on a slow line. */
const shortestPatience = 5000;
/** A token that fails so soon after it was renewed is refused for another reason than its age. */
const recoveryLasts = 30_000;

/** Whether the server brings back what we tell ourselves. Where none does, silence says nothing. */
const echoes = personalValue("line_echoes", { initial: false });

let lastInstance = 0;
/** The instance that speaks for a person. An older one retires at its next step. */
const owners = new Map<number, number>();

/** The one line of a signed-in person to the server. After a break it comes back by itself, until it is disconnected. */
export class WebSocketService {
  readonly instanceId = ++lastInstance;
  #socket?: WebSocket;
  /** Heard until the socket that was opened in its place stands. */
  #previous?: WebSocket;
  /** When a sign of life came from the present socket, or it was opened. */
  #heardAt = 0;
  #hasEcho = false;
  #askedAt = 0;
  #patience = shortestPatience;
  #pulse?: ReturnType<typeof setTimeout>;
  #connecting?: Promise<void>;
  #timer?: ReturnType<typeof setTimeout>;
  #reconnectAttempts = 0;
  #reconnectEvents: number[] = [];
  /** How many wait for the line to open. */
  #waiting = 0;
  #isRecovering = false;
  #lastRecoveryAt = 0;
  #isDisposed = false;

  constructor(
    readonly userId: number,
    readonly onMessage: (message: RealtimeMessage) => void,
    /** The last resort when the token can't be renewed: tells whether the sign-in is good again. */
    readonly onAuthError: () => Promise<boolean>,
    readonly onOpen = () => {},
    /** Whoever waits for the line opens none where it isn't wanted, as on a phone that was put away. */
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

  /** Done when the attempt was made, not when the line stands. Never fails: a failed attempt is followed by others. */
  async connect(): Promise<void> {
    if (this.#isRetired("connect")) return;
    this.#connecting ??= this.#attempt().finally(() => {
      this.#connecting = undefined;
    });
    await this.#connecting;
  }

  /**
   * For whoever learns that there was no line, or another one, until the given moment. A socket from before may be dead and
   * still count as open, so a new one takes its place.
   */
  async renew(awayAt = Date.now()): Promise<void> {
    if (this.#isRetired("renew")) return;
    if (this.#heardAt < awayAt) {
      clearTimeout(this.#pulse);
      if (this.isOpen) this.#previous = this.#socket;
      else this.#socket?.close();
      this.#socket = undefined;
    }
    await this.connect();
  }

  async #attempt(): Promise<void> {
    // A socket is forgotten as soon as it closes, so one that is there is open or on its way.
    if (this.#isRecovering || this.#socket) return;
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
    }
  }

  #listen(socket: WebSocket): void {
    this.#socket = socket;
    this.#heardAt = Date.now();
    let hasOpened = false;
    const patience = setTimeout(() => socket.close(), longestAttempt);
    // What a replaced socket still tells is of no interest.
    const isCurrent = (source: string) => socket === this.#socket && !this.#isRetired(`socket.${source}`);

    socket.onopen = () => {
      if (!isCurrent("onopen")) return;
      log.info(`[WebSocket] Connection established (instance=${this.instanceId})`);
      hasOpened = true;
      clearTimeout(patience);
      this.#previous?.close();
      this.#previous = undefined;
      this.#reconnectAttempts = 0;
      this.#ask();
      this.onOpen();
    };
    socket.onmessage = ({ data }) => {
      if (socket !== this.#previous && !isCurrent("onmessage")) return;
      if (socket === this.#socket) this.#heardAt = Date.now();
      const message = readFrame(data);
      if (message && this.#isEcho(message)) this.#hearEcho();
      else if (message) this.onMessage(message);
      else log.warn("[WebSocket] Ignored non-json message");
      if (this.#hasEcho && this.isOpen) this.#plan(() => this.#ask(), silence);
    };
    socket.onclose = ({ code, reason = "", wasClean }) => {
      clearTimeout(patience);
      if (!isCurrent("onclose")) return;
      this.#socket = undefined;
      clearTimeout(this.#pulse);
      log.info(
        `[WebSocket] Closed: code=${code} reason=${reason || "No reason"} clean=${wasClean} opened=${hasOpened} instance=${this.instanceId}`,
      );
      if (reason === ACCOUNT_DELETED) return accountDeleted.tell();
      const isRefused = code === 1008 || code === 4401 || isUnauthorized(reason);
      if (isRefused || (!hasOpened && /token/i.test(reason))) void this.#recover("ws_close_auth");
      else this.#reconnect();
    };
    // Always followed by a close.
    socket.onerror = (event) => {
      if (!isCurrent("onerror")) return;
      const { message = "" } = event as { message?: string };
      log.warn(`[WebSocket] Connection error (instance=${this.instanceId}): ${message}`);
      if (isUnauthorized(message)) void this.#recover("ws_error_auth");
      else reportNetworkFailure("ws_reconnect");
    };
  }

  /**
   * Browsers don't tell every change of network, and a dead line is as silent as a quiet one. No server knows a frame that asks,
   * so we tell ourselves that we aren't typing, and hear it if the line stands.
   */
  #ask(): void {
    this.#plan(() => {
      if (!this.#hasEcho) return;
      this.#patience *= 2; // the line may only be slow
      void this.renew();
    }, this.#patience);
    this.#askedAt = Date.now();
    this.sendTypingIndicator(this.userId, false);
  }

  #hearEcho(): void {
    if (!this.#hasEcho) void echoes(this.userId).update(() => true);
    this.#hasEcho = true;
    // Otherwise another device of ours has asked.
    if (this.#askedAt) this.#patience = Math.max(shortestPatience, 2 * (Date.now() - this.#askedAt));
    this.#askedAt = 0;
  }

  #plan(act: () => void, delay: number): void {
    clearTimeout(this.#pulse);
    this.#pulse = setTimeout(act, delay);
  }

  #isEcho({ type, senderId, recipientId }: RealtimeMessage): boolean {
    return type === "typing" && id(senderId) === this.userId && id(recipientId) === this.userId;
  }

  /** Tries again, later after each failure. */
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

  /** The server refused the token, or there is none. */
  async #recover(source: "missing_token" | "ws_close_auth" | "ws_error_auth"): Promise<void> {
    if (this.#isRetired(`handleAuthFailure:${source}`) || this.#isRecovering) return;
    this.#isRecovering = true;
    this.#drop();
    this.#note("ws_auth_refresh", `source=${source}`);
    let outcome: "refresh" | "callback" | "refused" | "lost line" = "refused";
    try {
      if (await refreshAuthTokens()) outcome = "refresh";
      else if (await this.onAuthError()) outcome = "callback";
    } catch (error) {
      log.failure("[WebSocket] Auth recovery failed:", error);
      outcome = "lost line";
    }
    this.#isRecovering = false;
    if (outcome === "refused" || this.#isRetired("authRecovery")) return;

    const isRepeated = Date.now() - this.#lastRecoveryAt < recoveryLasts;
    if (outcome !== "lost line") this.#lastRecoveryAt = Date.now();
    if (outcome === "lost line" || isRepeated) return this.#reconnect();
    this.#reconnectAttempts = 0;
    this.#note("ws_auth_reconnect_now", `source=${source} reason=${outcome}`);
    this.#connectIn(0);
  }

  /**
   * Opens the line if need be, and tells whether it stands in time. Whoever waits doesn't sit out the pause after a
   * failure; their many attempts don't make the next pause longer.
   */
  async waitUntilOpen(timeoutMs = 4000): Promise<boolean> {
    const deadline = Date.now() + Math.max(timeoutMs, 250);
    let [pause, nextAttempt] = [500, 0];
    this.#waiting++;
    while (!this.isOpen && Date.now() < deadline && !this.#isRetired("waitUntilOpen")) {
      if (!this.#socket && Date.now() >= nextAttempt) {
        await Promise.race([this.connect(), wait(deadline - Date.now())]);
        nextAttempt = Date.now() + pause;
        pause = Math.min(pause * 2, longestWaitingPause);
      }
      if (!this.isOpen) await wait(Math.min(150, deadline - Date.now()));
    }
    this.#waiting--;
    if (!this.#socket && !this.#connecting) this.#reconnect();
    return this.isOpen;
  }

  /** What can't go out now is dropped. */
  send(message: RealtimeMessage): void {
    if (this.#isRetired("send")) return;
    if (this.isOpen) this.#socket?.send(JSON.stringify(message));
    else log.warn("[WebSocket] Cannot send, socket not open");
  }

  sendTypingIndicator(recipientId: number, isTyping: boolean): void {
    if (this.isOpen) this.send({ type: "typing", senderId: this.userId, recipientId, isTyping });
  }

  /** Until `connect` is called again. */
  rest(): void {
    this.#drop();
  }

  /** For good: the next sign-in gets a new instance. */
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

  /** Closes the socket without hearing of it, and forgets every plan to connect. */
  #drop(): void {
    clearTimeout(this.#timer);
    clearTimeout(this.#pulse);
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
