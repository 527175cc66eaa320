import { getNetworkRuntimeSnapshot, reportAnswer, reportNetworkFailure } from "core/network/networkHealth";
import { API_PATH } from "./config";
import { ApiFailure, type RequestSummary } from "./failure";
import { exchange, type HttpAnswer, type HttpRequest } from "./http";
import type { Json } from "./records";

export interface RequestOptions
  extends Pick<HttpRequest, "timeout" | "isAnswerLong" | "signal" | "onProgress" | "outlivesPage"> {
  /** Undefined parameters are left out. */
  query?: Record<string, string | number | boolean | undefined>;
  headers?: Record<string, string>;
}

export interface ApiRequest extends RequestOptions {
  method: string;
  /** Relative to the API root, or the full URL of another service. */
  path: string;
  /** A record, sent as JSON, or a `FormData`. */
  body?: object;
}

const apiRoot = API_PATH.replace(/\/+$/, "");

const getAddress = (path: string): string =>
  /^https?:\/\//i.test(path) ? path : `${apiRoot}/${path.replace(/^\/+/, "")}`;

/** Whether a request goes to our own server. Other services must not get our tokens. */
export const isOwnRequest = ({ path }: ApiRequest): boolean => getAddress(path).startsWith(apiRoot);

/** Sends a request. Header names must be in lower case. Throws for any status but 2xx. */
export async function sendRequest(request: ApiRequest, headers: Record<string, string>): Promise<HttpAnswer> {
  const { path, query = {}, body: _, ...options } = request;
  const address = getAddress(path) + writeQuery(path, query);
  const { connectivity } = getNetworkRuntimeSnapshot();
  const answer = await exchange({ ...options, address, ...encode(request, headers) }).catch(
    (failure: ApiFailure) => {
      if (isOwnRequest(request)) reportLostLine(failure, request);
      const isSameNetwork = getNetworkRuntimeSnapshot().connectivity === connectivity;
      failure.isStuck = failure.code === "ERR_NETWORK" && !connectivity.isConnected && isSameNetwork;
      throw failure;
    },
  );
  if (isOwnRequest(request)) reportAnswer();
  if (answer.status >= 200 && answer.status <= 299) {
    return answer;
  }
  // Some error responses are plain text.
  const body = readJson(answer.text) ?? (answer.text as unknown as Json);
  throw new ApiFailure({ ...answer, body, request });
}

/** The JSON of a successful response; throws if there is none. */
export function readRecord({ text, status, headers }: HttpAnswer, request: RequestSummary): Json {
  const record = readJson(text);
  // Captive portals also answer with a 200.
  if (!record) throw new ApiFailure({ status, headers, code: "ERR_BAD_RESPONSE", request });
  return record;
}

/** Like `readRecord`, but accepts a plain "OK". */
export function readAnswer(answer: HttpAnswer, request: RequestSummary): Json {
  const isPage = answer.text.trimStart().startsWith("<");
  return isPage ? readRecord(answer, request) : (readJson(answer.text) ?? {});
}

/** An empty body reads as an empty record, invalid JSON as undefined. */
export function readJson(text: string): Json | undefined {
  if (!text.trim()) return {};
  try {
    return JSON.parse(text) ?? {};
  } catch {
    return undefined;
  }
}

function writeQuery(path: string, query: NonNullable<RequestOptions["query"]>): string {
  const pairs = Object.entries(query)
    .filter(([, value]) => value !== undefined)
    .map(([name, value]) => `${encodeURIComponent(name)}=${encodeURIComponent(String(value))}`);
  if (pairs.length === 0) return "";
  return (path.includes("?") ? "&" : "?") + pairs.join("&");
}

function encode({ body }: ApiRequest, headers: Record<string, string>) {
  if (!body) return { headers };
  if (!(body instanceof FormData)) {
    return { headers: { "content-type": "application/json", ...headers }, body: JSON.stringify(body) };
  }
  // The boundary between the parts is set by the system.
  const { "content-type": _, ...others } = headers;
  return { headers: others, body };
}

function reportLostLine({ code }: ApiFailure, { body }: ApiRequest): void {
  if (code === "ECONNABORTED") reportNetworkFailure(body instanceof FormData ? "upload_timeout" : "timeout");
  if (code === "ERR_NETWORK") reportNetworkFailure("network");
}
