import { Readable } from "node:stream";
import type { AuthPayload } from "core/session/user";
import inject, { type DispatchFunc } from "light-my-request";
import { type RunningServer, startServer } from "server/index";
import type { NewAccount } from "server/testing/controls";
import { visit } from "server/testing/visitor";
import { type WebSocket, WebSocketServer } from "ws";
import { Agreement } from "../../e2e/agreed/agreement";
import { ContractServer } from "../../e2e/agreed/contractServer";
import { atOnce } from "./clock";
import type { Answer } from "./network";

export let server: RunningServer;
let contract: ContractServer;

/** Starts the local server in this process. Requests pass through the same contract check as in the journeys. */
export async function openServer() {
  server = await startServer({ scene: "empty", testControls: true });
  contract = new ContractServer(server.app.server);
}

export const closeServer = () => server.close();

/** Returns the app's violations of the contract. */
export const findContractFaults = () => contract.end();

/** Deletes all data. */
export async function emptyServer() {
  await control("reset", { scene: "empty" });
  contract.begin(true);
}

/** Calls the server's test controls, as the journeys do. */
export async function control<Result>(name: string, payload: object = {}): Promise<Result> {
  const answer = await atOnce(() => server.app.inject({ method: "POST", url: `/test/${name}`, payload }));
  if (answer.statusCode !== 200) throw new Error(`/test/${name} returned ${answer.body}`);
  return answer.json();
}

export const makePerson = (name: string, more: NewAccount = {}) =>
  control<AuthPayload>("account", { karmicName: name, ...more });

/** Calls the server as this user, without a phone and its network. Throws if the server fails. */
export async function callAs(
  user: number,
  method: "GET" | "POST" | "PUT" | "PATCH" | "DELETE",
  path: string,
  body?: object,
) {
  const { accessToken } = server.core.sessions.open(user, "desk");
  const answer = await atOnce(() => visit(server, accessToken).call(method, path, body));
  if (answer.status >= 500) throw new Error(`${method} ${path} returned ${answer.status}`);
  return answer;
}

export interface Request {
  method: string;
  address: string;
  headers: Record<string, string>;
  body?: string | Buffer;
}

const dispatch = ((request, response) =>
  server.app.server.emit("request", request, response)) as DispatchFunc;

/** Passes a request to the server without a network. */
export const ask = ({ method, address, headers, body }: Request): Promise<Answer> =>
  atOnce(async () => {
    const { pathname, search } = new URL(address);
    const payload = body && Readable.from([Buffer.from(body)]);
    const request = { method, url: pathname + search, headers, payload };
    const answer = await inject(dispatch, request as object);
    const heads = Object.entries(answer.headers).map(([name, value]) => [name, String(value)]);
    return { status: answer.statusCode, headers: Object.fromEntries(heads), text: answer.payload };
  });

const agreement = new Agreement(true);
/** Removes what the contract doesn't know from a WebSocket frame. Returns undefined if it doesn't know the frame. */
export function cutFrame(way: "heard" | "sent", text: string): string | undefined {
  const frame = agreement.cutFrame(way, JSON.parse(text));
  return frame && JSON.stringify(frame);
}

/** Connects a simulated WebSocket to the server, past the handshake. */
export function connect(webSocket: object, url: string) {
  const socket = { webSocket, on() {}, end() {}, destroy() {} };
  server.app.server.emit("upgrade", { url, headers: { "accept-language": "en" } }, socket, Buffer.alloc(0));
}
const { handleUpgrade } = WebSocketServer.prototype;
WebSocketServer.prototype.handleUpgrade = function (request, socket, head, welcome) {
  const { webSocket } = socket as { webSocket?: WebSocket };
  if (webSocket) welcome(webSocket, request);
  else handleUpgrade.call(this, request, socket, head, welcome);
};
