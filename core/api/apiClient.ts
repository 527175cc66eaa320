import { getSpokenLanguage } from "core/language/i18n";
import { getAccessToken, getSessionNumber, inSession, refreshAuthTokens } from "core/session/tokens";
import { refuseIfChanged } from "core/session/whoIsHere";
import { ApiFailure } from "./failure";
import { generateRequestID, type HttpAnswer } from "./http";
import type { Json } from "./records";
import { type ApiRequest, isOwnRequest, type RequestOptions, readAnswer, sendRequest } from "./request";

export interface Options extends RequestOptions {
  /** Sends no token, and takes a 401 for an answer like any other. */
  __skipAuthSession?: boolean;
  /** Sends the token, but takes a 401 for an answer like any other. */
  __skipAuthRetry?: boolean;
  /** Its answer is awaited after a sign-out, too, which may come of the call itself. */
  endsSession?: boolean;
}

interface Answer<Data> {
  data: Data;
  status: number;
  headers: Record<string, string>;
}

/**
 * Every call to the server goes through here. Whatever goes wrong arrives as an `ApiFailure`. Whoever signs out hears no
 * answer any more: what was to follow it would go out in the name of the next person.
 */
export const apiClient = {
  get: (path: string, options?: Options) => getJson({ method: "GET", path, ...options }),
  post: (path: string, body?: object, options?: Options) =>
    getJson({ method: "POST", path, body, ...options }),
  put: (path: string, body?: object, options?: Options) => getJson({ method: "PUT", path, body, ...options }),
  patch: (path: string, body?: object, options?: Options) =>
    getJson({ method: "PATCH", path, body, ...options }),
  delete: (path: string, options?: Options) => getJson({ method: "DELETE", path, ...options }),

  /** For answers that are no JSON. */
  async getText(path: string, options?: Options): Promise<Answer<string>> {
    const { text, status, headers } = await send({ method: "GET", path, ...options });
    return { data: text, status, headers };
  },
};

async function getJson(request: ApiRequest & Options): Promise<Answer<Json>> {
  const answer = await send(request);
  return { data: readAnswer(answer, request), status: answer.status, headers: answer.headers };
}

/** Sends a request and, when its token has run out, once more with a new one. */
async function send(request: ApiRequest & Options): Promise<HttpAnswer> {
  const isOwn = isOwnRequest(request);
  if (isOwn) refuseIfChanged(); // a sign-in, too, would throw out whoever is here by now
  const language = getSpokenLanguage();
  const headers = {
    "x-request-id": generateRequestID(),
    // The user reads the server's refusals as they are.
    ...(isOwn && language && { "accept-language": language }),
    ...readHeaders(request.headers),
  };
  if (request.__skipAuthSession || !isOwn) return sendRequest(request, headers);

  const session = getSessionNumber();
  const token = await inSession(getAccessToken());
  const hear = (answer: Promise<HttpAnswer>) => (request.endsSession ? answer : inSession(answer));
  try {
    const answer = sendRequest(request, { ...authorize(token), ...headers });
    return await (token ? hear(answer) : answer);
  } catch (failure) {
    if (request.__skipAuthRetry || !(failure instanceof ApiFailure && failure.status === 401)) throw failure;
    const newToken = await renewToken(token);
    // What one account asked for must not go out in the name of the next.
    if (!newToken || getSessionNumber() !== session) throw failure;
    return hear(sendRequest(request, { ...headers, ...authorize(newToken) }));
  }
}

/** An answer can come so late that the token has been renewed already, for another request or by another tab. */
async function renewToken(refused: string | undefined): Promise<string | undefined> {
  const token = await getAccessToken();
  return token === refused ? (await refreshAuthTokens())?.accessToken : token;
}

function authorize(token: string | undefined): Record<string, string> {
  return token ? { authorization: `Bearer ${token}` } : {};
}

/** Names in lower case, so that ours and the caller's meet; a blank header counts as none. */
function readHeaders(headers: Record<string, string> = {}): Record<string, string> {
  const given = Object.entries(headers).filter(([, value]) => value.trim());
  return Object.fromEntries(given.map(([name, value]) => [name.toLowerCase(), value]));
}
