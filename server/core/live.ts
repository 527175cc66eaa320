import type { Server } from "node:http";
import type { ACCOUNT_DELETED } from "core/session/tokens";
import type { User } from "core/session/user";
import { type RawData, type WebSocket, WebSocketServer } from "ws";
import type { Accounts } from "./accounts";
import { refuseOthers } from "./callers";
import { Input, tidy } from "./input";
import { explain, Refusal } from "./refusal";
import type { Sessions } from "./sessions";
import { type Language, preferredLanguage } from "./texts";

export interface Frame {
  type: string;
  [field: string]: unknown;
}
type Handler = (user: User, input: Input, frame: Frame) => void | Promise<void>;

/** One WebSocket connection. A user has one for each open device and tab. */
export interface Device {
  send(frame: Frame): void;
}

interface Socket extends Device {
  connection: WebSocket;
  user: number;
  session: number;
  language: Language;
  isAlive: boolean;
}

const largestFrame = 256 * 1024;
/** In bytes. A client that doesn't read its data is disconnected; it reconnects and loads what it missed. */
const maxWaiting = 4 * 1024 * 1024;
const pulse = 30_000;

/** Close code at which the app refreshes its token. */
const unauthorized = 4401;
const accountDeleted: typeof ACCOUNT_DELETED = "account_deleted";

/** The WebSocket connections of all users online. Frames to one user arrive in the order they were sent. */
export class Live {
  readonly #server = new WebSocketServer({
    noServer: true,
    maxPayload: largestFrame,
    perMessageDeflate: false,
  });
  readonly #sockets = new Map<number, Set<Socket>>();
  readonly #handlers = new Map<string, Handler>();
  readonly #greetings: ((user: number, device: Device) => void)[] = [];
  readonly #pulse = setInterval(() => this.#dropSilent(), pulse);

  constructor(
    readonly accounts: Accounts,
    readonly sessions: Sessions,
  ) {}

  attach(server: Server) {
    server.on("upgrade", (request, socket, head) => {
      // Without a listener, a connection error would end the process.
      socket.on("error", () => socket.destroy());
      const [path = "", query] = (request.url ?? "").split("?");
      const [, user] = path.match(/^\/api\/ws\/(\d+)$/) ?? [];
      if (path === "/outside/push") return; // handled by the push service
      if (!user) return socket.end("HTTP/1.1 404 Not Found\r\n\r\n");
      this.#server.handleUpgrade(request, socket, head, (connection) => {
        connection.on("error", () => connection.terminate());
        const token = new URLSearchParams(query).get("token") ?? "";
        this.#welcome(connection, Number(user), token, preferredLanguage(request.headers["accept-language"]));
      });
    });
  }

  /** Registers the handler for a frame type. An error that it throws is sent back to the sender. */
  on(type: string, handler: Handler) {
    this.#handlers.set(type, handler);
  }

  /** Called for each new connection, to send it the initial state. */
  greet(greeting: (user: number, device: Device) => void) {
    this.#greetings.push(greeting);
  }

  /** Sends to all of a user's connections. */
  send(user: number, frame: Frame) {
    for (const socket of this.#sockets.get(user) ?? []) socket.send(frame);
  }

  /** Tells the user's open apps to refetch the queries whose key begins with this, after their id. */
  tellChange(user: number, ...key: string[]) {
    this.send(user, { type: "changed", key });
  }

  isHere(user: number): boolean {
    return this.#sockets.has(user);
  }

  /** The sessions that are online; each device has its own. */
  sessionsOf(user: number): number[] {
    return [...(this.#sockets.get(user) ?? [])].map(({ session }) => session);
  }

  /** Closes all of a user's connections, or those of one session. */
  disconnect(user: number, session?: number) {
    for (const socket of [...(this.#sockets.get(user) ?? [])]) {
      if (session === undefined || socket.session === session) this.#dismiss(socket);
    }
  }

  disconnectAll() {
    for (const user of [...this.#sockets.keys()]) this.disconnect(user);
  }

  close() {
    clearInterval(this.#pulse);
    for (const socket of this.#all()) this.#forget(socket);
    for (const connection of this.#server.clients) connection.terminate();
    this.#server.close();
  }

  /** Browsers can't read the status of a rejected handshake, so the connection is accepted and closed with a code. */
  #welcome(connection: WebSocket, user: number, token: string, language: Language) {
    const caller = this.sessions.authenticate(token);
    if (!caller) return connection.close(unauthorized, this.sessions.explainEnd(token) ?? "unauthorized");
    if (caller.user !== user) return connection.close(4403, "another user's connection");

    const send = (frame: Frame) => {
      const text = JSON.stringify(frame);
      this.accounts.db.afterCommit(() => {
        if (connection.bufferedAmount > maxWaiting) connection.terminate();
        else connection.send(text);
      });
    };
    const { session } = caller;
    const socket: Socket = { connection, user, session, language, isAlive: true, send };
    const sockets = this.#sockets.get(user) ?? new Set();
    this.#sockets.set(user, sockets.add(socket));
    this.accounts.saw(user);
    connection.on("pong", () => {
      socket.isAlive = true;
    });
    connection.on("message", (data, isBinary) => this.#receive(socket, data, isBinary));
    connection.on("close", () => this.#forget(socket));
    for (const greet of this.#greetings) greet(user, socket);
  }

  async #receive(socket: Socket, data: RawData, isBinary: boolean) {
    const { connection, user, language } = socket;
    if (connection.readyState !== connection.OPEN) return;
    try {
      const frame = isBinary ? undefined : readFrame(data.toString());
      const sender = this.accounts.find(user);
      if (!frame || !sender) throw new Refusal(400, "The server could not read this request");
      const input = new Input(frame);
      refuseOthers(sender, input, "senderId");
      await this.#handlers.get(frame.type)?.(sender, input, frame);
    } catch (error) {
      if (!(error instanceof Refusal)) console.error("Handling a WebSocket frame failed:", error);
      socket.send({ type: "error", ...explain(error as Error, language) });
    }
  }

  #all(): Socket[] {
    return [...this.#sockets.values()].flatMap((sockets) => [...sockets]);
  }

  #dismiss(socket: Socket) {
    this.#forget(socket);
    const isDeleted = !this.accounts.find(socket.user);
    socket.connection.close(unauthorized, isDeleted ? accountDeleted : "unauthorized");
  }

  #forget(socket: Socket) {
    const sockets = this.#sockets.get(socket.user);
    if (!sockets?.delete(socket)) return;
    if (sockets.size === 0) this.#sockets.delete(socket.user);
    this.accounts.saw(socket.user);
  }

  #dropSilent() {
    for (const socket of this.#all()) {
      if (!socket.isAlive) {
        socket.connection.terminate();
        continue;
      }
      socket.isAlive = false;
      socket.connection.ping();
    }
  }
}

function readFrame(text: string): Frame | undefined {
  try {
    const frame = tidy(JSON.parse(text)) as Frame | null;
    return typeof frame?.type === "string" ? frame : undefined;
  } catch {
    return undefined;
  }
}
