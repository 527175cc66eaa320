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
type Handler = (user: User, input: Input, frame: Frame, device: Device) => void | Promise<void>;

/** A person has one for each of their open devices and tabs. */
export interface Device {
  readonly number: number;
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
/** A phone that reads nothing for so long is cut off; it comes back and loads what it missed. */
const mostWaiting = 4 * 1024 * 1024;
const pulse = 30_000;

/** The app takes this close code as a refused token and refreshes it. */
const unauthorized = 4401;
const accountDeleted: typeof ACCOUNT_DELETED = "account_deleted";

/** The WebSockets of the people who are here now. What is sent to one person arrives in the order of sending. */
export class Live {
  readonly #server = new WebSocketServer({
    noServer: true,
    maxPayload: largestFrame,
    perMessageDeflate: false,
  });
  readonly #sockets = new Map<number, Set<Socket>>();
  readonly #handlers = new Map<string, Handler>();
  readonly #greetings: ((user: number, device: Device) => void)[] = [];
  #welcomed = 0;
  readonly #pulse = setInterval(() => this.#dropSilent(), pulse);

  constructor(
    readonly accounts: Accounts,
    readonly sessions: Sessions,
  ) {}

  attach(server: Server) {
    server.on("upgrade", (request, socket, head) => {
      // Without a listener a broken connection would end the process.
      socket.on("error", () => socket.destroy());
      const [path = "", query] = (request.url ?? "").split("?");
      const [, user] = path.match(/^\/api\/ws\/(\d+)$/) ?? [];
      if (path === "/outside/push") return; // the push service answers there
      if (!user) return socket.end("HTTP/1.1 404 Not Found\r\n\r\n");
      this.#server.handleUpgrade(request, socket, head, (connection) => {
        connection.on("error", () => connection.terminate());
        const token = new URLSearchParams(query).get("token") ?? "";
        this.#welcome(connection, Number(user), token, preferredLanguage(request.headers["accept-language"]));
      });
    });
  }

  /** Takes the frames of one type that people send. What it throws goes back to the sender as a refusal. */
  on(type: string, handler: Handler) {
    this.#handlers.set(type, handler);
  }

  /** What a device should hear as soon as it is here. */
  greet(greeting: (user: number, device: Device) => void) {
    this.#greetings.push(greeting);
  }

  /** To all devices of a person, or all but the one of the given number. */
  send(user: number, frame: Frame, except?: number) {
    for (const socket of this.#sockets.get(user) ?? []) if (socket.number !== except) socket.send(frame);
  }

  /** Somebody else has changed what their open screens show. They read it again: whatever has this key after their id. */
  tellChange(user: number, ...key: string[]) {
    this.send(user, { type: "changed", key });
  }

  isHere(user: number): boolean {
    return this.#sockets.has(user);
  }

  /** The sessions in which somebody is here: each of their devices has its own. */
  sessionsOf(user: number): number[] {
    return [...(this.#sockets.get(user) ?? [])].map(({ session }) => session);
  }

  /** Closes the sockets of one person, or those of one of their sessions. */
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

  /** Browsers can't read the status of a refused handshake, so a refusal is a close code. */
  #welcome(connection: WebSocket, user: number, token: string, language: Language) {
    const caller = this.sessions.authenticate(token);
    if (!caller) return connection.close(unauthorized, this.sessions.explainEnd(token) ?? "unauthorized");
    if (caller.user !== user) return connection.close(4403, "another person's channel");

    const send = (frame: Frame) => {
      const text = JSON.stringify(frame);
      this.accounts.db.afterCommit(() => {
        if (connection.bufferedAmount > mostWaiting) connection.terminate();
        else connection.send(text);
      });
    };
    const { session } = caller;
    const number = ++this.#welcomed;
    const socket: Socket = { number, connection, user, session, language, isAlive: true, send };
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
      await this.#handlers.get(frame.type)?.(sender, input, frame, socket);
    } catch (error) {
      if (!(error instanceof Refusal)) console.error("A live frame failed:", error);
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
