import { reportAnswer, reportNetworkFailure } from "core/network/networkHealth";
import { API_PATH } from "./config";
import { ApiFailure, type RequestSummary } from "./failure";
import { exchange, type HttpAnswer, type HttpRequest } from "./http";
import type { Json } from "./records";

export interface RequestOptions
  extends Pick<HttpRequest, "timeout" | "isAnswerLong" | "signal" | "onProgress" | "outlivesPage"> {
  /** What is undefined stays out of the address. */
  query?: Record<string, string | number | boolean | undefined>;
  headers?: Record<string, string>;
}

export interface ApiRequest extends RequestOptions {
  method: string;
  /** Below the API's root, or the whole address of another service. */
  path: string;
  /** A record, sent as JSON, or a form. */
  body?: object;
}

const apiRoot = API_PATH.replace(/\/+$/, "");

const getAddress = (path: string): string =>
  /^https?:\/\//i.test(path) ? path : `${apiRoot}/${path.replace(/^\/+/, "")}`;

/** Whether a request goes to our own server, and not to somebody who must not see our tokens. */
export const isOwnRequest = ({ path }: ApiRequest): boolean => getAddress(path).startsWith(apiRoot);

/** Sends a request with the given headers, whose names are in lower case. Any status but a success is a failure. */
export async function sendRequest(request: ApiRequest, headers: Record<string, string>): Promise<HttpAnswer> {
  const { path, query = {}, body: _, ...options } = request;
  const address = getAddress(path) + writeQuery(path, query);
  const answer = await exchange({ ...options, address, ...encode(request, headers) }).catch(
    (failure: ApiFailure) => {
      if (isOwnRequest(request)) reportLostLine(failure, request);
      throw failure;
    },
  );
  if (isOwnRequest(request)) reportAnswer();
  if (answer.status >= 200 && answer.status <= 299) {
    return answer;
  }
  // Some refusals are a bare text.
  const body = readJson(answer.text) ?? (answer.text as unknown as Json);
  throw new ApiFailure({ ...answer, body, request });
}

/** The record in a successful answer, where nothing else will do. */
export function readRecord({ text, status, headers }: HttpAnswer, request: RequestSummary): Json {
  const record = readJson(text);
  // The log-in page of a hotel's network also answers with a success.
  if (!record) throw new ApiFailure({ status, headers, code: "ERR_BAD_RESPONSE", request });
  return record;
}

/** The same where a bare "OK" will do as well. */
export function readAnswer(answer: HttpAnswer, request: RequestSummary): Json {
  const isPage = answer.text.trimStart().startsWith("<");
  return isPage ? readRecord(answer, request) : (readJson(answer.text) ?? {});
}

/** An answer without a body reads as an empty record, one that is no JSON as nothing. */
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
  // Only the system knows the boundary that it puts between the parts.
  const { "content-type": _, ...others } = headers;
  return { headers: others, body };
}

function reportLostLine({ code }: ApiFailure, { body }: ApiRequest): void {
  if (code === "ECONNABORTED") reportNetworkFailure(body instanceof FormData ? "upload_timeout" : "timeout");
  if (code === "ERR_NETWORK") reportNetworkFailure("network");
}
