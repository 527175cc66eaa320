import { EventEmitter } from "node:events";
import type { App } from "./app";
import { connect, cutFrame } from "./server";

type Handler = (event: object) => void;

/** The `WebSocket` class of one run of the app, connected to the server. */
export const socketOf = (app: App) => {
  const { network } = app.phone;
  return class Socket {
    readonly OPEN = 1;
    readyState = 0;
    onopen?: Handler;
    onmessage?: Handler;
    onclose?: Handler;
    onerror?: Handler;
    /** Dead without a close event. */
    isBroken = network.state === "dead";
    readonly #epoch = network.epoch;
    readonly #latest = { up: 0, down: 0 };
    readonly #server = Object.assign(new EventEmitter(), {
      readyState: 0,
      OPEN: 1,
      bufferedAmount: 0,
      send: (text: string) => {
        const data = cutFrame("heard", text);
        if (data) this.#carry("down", () => this.onmessage?.({ data }));
      },
      close: (code = 1000, reason = "") => {
        this.#carry("down", () => this.end(code, reason));
        this.#leave();
      },
      terminate: () => this.#server.close(1006),
      ping: () => this.#carry("up", () => this.#server.emit("pong")),
    });

    constructor(address: string) {
      app.sockets.add(this);
      app.phone.socketCount++;
      const reach = () => {
        if (network.state === "offline") return this.end(1006);
        if (this.isLost) return;
        this.#server.readyState = 1;
        this.#carry("down", () => {
          this.readyState = 1;
          this.onopen?.({});
        });
        const { pathname, search } = new URL(address);
        connect(this.#server, pathname + search);
      };
      setTimeout(reach, network.latency() + app.phone.socketDelay);
    }

    get isLost(): boolean {
      return this.isBroken || network.epoch !== this.#epoch || app.isOver || this.readyState === 3;
    }

    /** Frames arrive in the order of sending. */
    #carry(way: "up" | "down", act: () => void) {
      this.#latest[way] = Math.max(this.#latest[way], Date.now() + network.latency());
      setTimeout(() => this.isLost || act(), this.#latest[way] - Date.now());
    }

    #leave() {
      if (this.#server.readyState !== 1) return;
      this.#server.readyState = 3;
      setImmediate(() => this.#server.emit("close"));
    }

    send(text: string) {
      const known = cutFrame("sent", text) ?? "{}";
      if (this.readyState === 1)
        this.#carry("up", () => this.#server.readyState === 1 && this.#server.emit("message", known, false));
    }

    /** Closes the app's side. */
    end(code: number, reason = "") {
      if (this.readyState === 3) return;
      this.readyState = 3;
      app.sockets.delete(this);
      if (code === 1006) this.onerror?.({ message: "lost" });
      this.onclose?.({ code, reason, wasClean: code !== 1006 });
    }

    close() {
      if (this.readyState > 1) return;
      this.readyState = 2;
      this.#carry("up", () => this.#leave());
      setTimeout(() => app.isOver || this.end(1000), 5);
    }

    /** Called when the app is killed. If the phone is online, the system closes the connection. */
    cut() {
      if (!this.isLost && network.state === "online") setTimeout(() => this.#leave(), 20);
      this.readyState = 3;
    }
  };
};
