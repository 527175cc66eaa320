/*
 * Places itself between the app and a server's request listener and WebSocket frames, and compares
 * both with an `Agreement` while a recording runs. A request is looked up first, then loses query
 * fields and headers that the contract lacks before the listener gets it; its body and the JSON
 * answer are cut later, as they pass. Deviations from both paths gather as texts in one shared
 * set. The server needs its listener before the constructor runs, and `begin` has to come before
 * the traffic that is to be judged.
 */
import { randomUUID } from "node:crypto";
import type { IncomingMessage, RequestListener, Server, ServerResponse } from "node:http";
import { WebSocket } from "ws";
import { Agreement } from "./agreement";

/** External services that the local server imitates. */
const outside: Record<string, string> = {
  "/outside/nominatim": "https://nominatim.openstreetmap.org",
  "/outside/geonames": "https://secure.geonames.org",
  "/outside/countries": "https://restcountries.com",
};
/** URLs that the app receives in answers: radio and TV streams, and the storage for video uploads. */
const handedOut = /^\/multimedia\/(radio|tv)\/\d+\/|^\/messages\/media\/uploads\//;
/** Fields that only the imitation of an external service needs. */
const standInFields = ["POST /auth/telegram/mobile/exchange body.code", "POST /auth/telegram/link body.code"];

/** Headers that browsers add by themselves, and common ones. */
const defaultHeaders =
  /^(accept(-.*)?|authorization|cache-control|connection|content-.*|cookie|dnt|host|if-.*|origin|pragma|priority|range|referer|sec-.*|transfer-encoding|upgrade-.*|user-agent|x-request-id)$/;
/** Headers that any server may send. */
const answeredHeaders =
  /^(accept-ranges|access-control-.*|cache-control|connection|content-.*|date|etag|expires|last-modified|location|retry-after|set-cookie|vary)$/;

/**
 * Proxy between the app and the local server that only lets through what is in the contract, and sends empty lists as
 * null. Calls through `inject` come from the test itself and are ignored. `begin` starts recording, `end` returns the
 * violations.
 */
export class ContractServer {
  /**
   * Replaced by each `begin`, so code that outlives a recording must read this field again instead
   * of keeping the object.
   */
  #agreement = new Agreement(true);
  /**
   * Maps a request id and token to the name of the call that was last sent with them.
   */
  readonly #asked = new Map<string, string>();
  /**
   * Undefined while nothing is recorded, which also switches the cutting off. A set, because the
   * same deviation may occur many times in one recording.
   */
  #faults: Set<string> | undefined;

  constructor(server: Server) {
    // Only the first listener is kept, and from now on it is reached through the wrapper below.
    const [answer] = server.listeners("request") as RequestListener[];
    server.removeAllListeners("request");
    server.on("request", (request, response) => {
      if (!this.#faults || this.#take(request, response)) answer?.(request, response);
    });
    this.#cutFrames(server);
  }

  begin(hasExtras: boolean) {
    this.#asked.clear();
    this.#agreement = new Agreement(hasExtras);
    this.#faults = new Set();
  }

  end(): string[] {
    const faults = [...(this.#faults ?? [])];
    this.#faults = undefined;
    return faults;
  }

  /** Returns false if it has sent the answer itself. */
  #take(request: IncomingMessage, response: ServerResponse): boolean {
    const { method = "GET", headers } = request;
    const url = new URL(request.url ?? "", "http://server");
    const service = Object.keys(outside).find((start) => url.pathname.startsWith(`${start}/`));
    const isOurs = url.pathname.startsWith("/api/");
    if ((!service && !isOurs) || method === "OPTIONS" || method === "HEAD") return true;
    const address = service ? url.pathname.replace(service, outside[service] ?? "") : url.pathname.slice(4);
    const known = this.#agreement.find(method, decodeURI(address));
    if (!known) {
      if (handedOut.test(address)) return true;
      // Ids are masked so that `/cafes/3/tables` and `/cafes/8/tables` count as one violation.
      this.#faults?.add(`${method} ${address.replace(/\/\d+(?=\/|$)/g, "/{id}")} isn't in the contract`);
      request.resume();
      response.writeHead(404, { "content-type": "application/json" }).end('{"error":"Not found"}');
      return false;
    }

    const report = (field: string, fault: string) => {
      if (!standInFields.includes(`${known.name} ${field}`))
        this.#faults?.add(`${known.name}: ${field} ${fault}`);
    };
    const query = this.#agreement.cut(known, "query", Object.fromEntries(url.searchParams), report);
    const left = new URLSearchParams(query as Record<string, string>).toString();
    // Written back so that the listener sees only the cut query. With nothing left, the question
    // mark goes too.
    request.url = url.pathname + (left && `?${left}`);

    const agreed = known.terms.flatMap(({ headers = [] }) => headers);
    // Node gives header names in lower case, so agreed names have to be written that way.
    // `Object.keys` makes a copy, which allows deleting inside the loop.
    for (const name of Object.keys(headers).filter(
      (name) => !defaultHeaders.test(name) && !agreed.includes(name),
    )) {
      report(`header ${name}`, "isn't in the contract");
      delete headers[name];
    }

    // Repeating a request with a new token after a 401 is always allowed.
    const id = `${headers["x-request-id"]} ${headers.authorization}`;
    const mayRepeat = method === "GET" || known.terms.some(({ again }) => again);
    // The same id, token and call as before mean a repeat. After a token refresh the key differs,
    // so the second attempt passes.
    if (!mayRepeat && this.#asked.get(id) === known.name)
      this.#faults?.add(`${known.name} was sent twice, which the contract doesn't allow`);
    this.#asked.set(id, known.name);
    // The listener gets a fresh id and can't recognise a repeat by it. This has to follow the
    // lookup above, which needs the app's own id.
    headers["x-request-id"] = randomUUID();

    readBody(request, (body) => {
      // The cut runs even where the full body is passed on, because it also reports the
      // deviations.
      const taken = this.#agreement.cut(known, body instanceof Map ? "form" : "body", read(body), report);
      const standIn = standInFields.some((field) => field.startsWith(`${known.name} `));
      return standIn ? body : taken;
    });
    changeAnswer(response, (status, answer) => {
      // No `report` is passed here: surplus fields from the server are dropped without counting as
      // a violation.
      if (status < 300) return emptyToNull(this.#agreement.cut(known, "answer", answer));
      // `Object` turns a null answer into an empty object, and fields that stay undefined vanish
      // when the answer is serialized.
      const { error, message, code, errorCode } = Object(answer);
      return { error, message, code, errorCode };
    });
    return true;
  }

  /** Removes WebSocket frames and fields that aren't in the contract. */
  #cutFrames(server: Server) {
    const lines = new WeakSet<object>();
    // Runs before the listeners already registered for upgrades, so that the socket is known when
    // its first frame passes.
    server.prependListener("upgrade", ({ url }, socket) => {
      if (url?.startsWith("/api/ws/")) lines.add(socket);
    });
    const isOurs = (line: object) => {
      // These are private fields of `ws`. The methods patched below serve all WebSockets of the
      // process, clients included, so each call must be matched to a connection of this server.
      const { _isServer, _socket } = line as { _isServer?: boolean; _socket?: object };
      return this.#faults !== undefined && _isServer === true && _socket !== undefined && lines.has(_socket);
    };
    const { send, emit } = WebSocket.prototype;
    const getAgreement = () => this.#agreement;
    const report = (fault: string) => this.#faults?.add(fault);
    WebSocket.prototype.send = function (this: WebSocket, ...words: Parameters<typeof send>) {
      const [text, ...others] = words;
      if (!isOurs(this) || typeof text !== "string") return send.apply(this, words);
      // What the server sends is what the app hears. A frame of which nothing remains isn't sent.
      const left = getAgreement().cutFrame("heard", JSON.parse(text));
      if (left) send.apply(this, [JSON.stringify(left), ...others] as Parameters<typeof send>);
    } as typeof send;
    WebSocket.prototype.emit = function (this: WebSocket, ...words: Parameters<typeof emit>) {
      // The third argument marks binary messages, which pass unchanged.
      if (words[0] === "message" && isOurs(this) && !words[2]) {
        const frame = JSON.parse(String(words[1]));
        const left = getAgreement().cutFrame("sent", frame, (field, fault) => {
          if (fault !== "is missing") report(`frame ${field} ${fault}`);
        });
        if (!left) report(`frame ${frame.type} isn't in the contract`);
        words[1] = Buffer.from(JSON.stringify(left ?? {}));
      }
      return emit.apply(this, words);
    };
  }
}

type Body = object | Map<string, string>;
const read = (body: Body) => (body instanceof Map ? Object.fromEntries(body) : body);

/**
 * Reads a request's body while it streams in. A JSON body is replaced by the result of `change`; of a form, `change`
 * only receives the field names.
 */
function readBody(request: IncomingMessage, change: (body: Body) => unknown) {
  const type = String(request.headers["content-type"] ?? "");
  const isJson = /json/.test(type);
  if (!isJson && !/multipart/.test(type)) return;
  const push = request.push.bind(request);
  const parts: Buffer[] = [];
  if (isJson) {
    // The length may change.
    delete request.headers["content-length"];
    // Body parsers look for one of these two headers to tell whether there is a body.
    request.headers["transfer-encoding"] = "chunked";
  }
  request.push = (part: Buffer | null) => {
    if (part) {
      parts.push(part);
      // JSON is held back until the end, and `true` asks for more. Parts of a form go on at once.
      return isJson || push(part);
    }
    // latin1 maps each byte to one character, so files inside a form can't disturb the search for
    // names.
    const text = Buffer.concat(parts).toString(isJson ? "utf8" : "latin1");
    if (isJson && text) push(Buffer.from(JSON.stringify(change(JSON.parse(text)))));
    if (!isJson) {
      // Finds `photo` in `form-data; name="photo"; filename="a.jpg"`. The semicolon or space
      // required before `name` rules out `filename`.
      const names = [...text.matchAll(/content-disposition:[^\r\n]*?[; ]name="([^"]*)"/gi)];
      if (names.length > 0) change(new Map(names.map(([, name = ""]) => [name, ""])));
    }
    return push(null);
  };
}

/** Changes a JSON answer before it is sent. */
function changeAnswer(response: ServerResponse, change: (status: number, answer: unknown) => unknown) {
  const writeHead = response.writeHead.bind(response) as (status: number, headers?: object) => ServerResponse;
  const end = response.end.bind(response) as (...words: unknown[]) => ServerResponse;
  let held: { status: number; headers: Record<string, unknown> } | undefined;
  response.writeHead = ((status: number, headers: Record<string, unknown> = {}) => {
    const left = Object.fromEntries(
      Object.entries(headers).filter(([name]) => answeredHeaders.test(name.toLowerCase())),
    );
    if (!/json/.test(String(headers["content-type"] ?? ""))) return writeHead(status, left);
    // Held back because the length is known only once `end` has changed the content. `write` isn't
    // replaced, so a JSON answer must be passed to `end` as a whole.
    held = { status, headers: left };
    return response;
  }) as typeof response.writeHead;
  response.end = ((content: unknown, ...words: unknown[]) => {
    if (!held) return end(content, ...words);
    const { status, headers } = held;
    held = undefined;
    const text = JSON.stringify(change(status, JSON.parse(String(content ?? "null"))) ?? null);
    writeHead(status, { ...headers, "content-length": Buffer.byteLength(text) });
    return end(text);
  }) as typeof response.end;
}

/** Some servers send null instead of empty lists. */
function emptyToNull(value: unknown): unknown {
  // `{"items":[{"tags":[]}]}` becomes `{"items":[{"tags":null}]}`; a list with content stays a
  // list.
  if (Array.isArray(value)) return value.length === 0 ? null : value.map(emptyToNull);
  if (typeof value !== "object" || value === null) return value;
  return Object.fromEntries(Object.entries(value).map(([name, content]) => [name, emptyToNull(content)]));
}
