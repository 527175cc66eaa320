import { randomBytes } from "node:crypto";
import type { Server } from "node:http";
import type { Push } from "platform/pushes.types";
import { type WebSocket, WebSocketServer } from "ws";

const maxWaiting = 100;

/**
 * A stand-in for the push services of phones. A browser opens a WebSocket and gets a token, under which it receives
 * pushes, including those sent while it was closed.
 */
export class PushService {
  readonly #server = new WebSocketServer({ noServer: true });
  readonly #lines = new Map<string, Set<WebSocket>>();
  readonly #waiting = new Map<string, Push[]>();

  attach(server: Server) {
    server.on("upgrade", (request, socket, head) => {
      const [path, query] = (request.url ?? "").split("?");
      if (path !== "/outside/push") return;
      this.#server.handleUpgrade(request, socket, head, (line) => {
        line.on("error", () => line.terminate());
        this.#welcome(line, new URLSearchParams(query).get("token") || randomBytes(24).toString("base64url"));
      });
    });
  }

  send(token: string, push: Push, { canWait = true } = {}) {
    // A browser's tabs share its token and storage, so only the newest one gets the push.
    const line = [...(this.#lines.get(token) ?? [])].at(-1);
    if (line) line.send(JSON.stringify({ push }));
    else if (canWait) {
      this.#waiting.set(token, [...(this.#waiting.get(token) ?? []), push].slice(-maxWaiting));
    }
  }

  /** Discards undelivered pushes. */
  clear() {
    this.#waiting.clear();
  }

  close() {
    for (const line of this.#server.clients) line.terminate();
    this.#server.close();
  }

  #welcome(line: WebSocket, token: string) {
    const lines = this.#lines.get(token) ?? new Set();
    this.#lines.set(token, lines.add(line));
    line.on("close", () => {
      lines.delete(line);
      if (lines.size === 0) this.#lines.delete(token);
    });
    line.send(JSON.stringify({ token }));
    for (const push of this.#waiting.get(token) ?? []) line.send(JSON.stringify({ push }));
    this.#waiting.delete(token);
  }
}
