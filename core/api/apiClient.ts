import { getSpokenLanguage } from "core/language/i18n";
import { assertSameAccount } from "core/session/storedAccount";
import { getAccessToken, getSessionNumber, inSession, refreshAuthTokens } from "core/session/tokens";
import { ApiFailure } from "./failure";
import { generateRequestID, type HttpAnswer } from "./http";
import type { Json } from "./records";
import { type ApiRequest, isOwnRequest, type RequestOptions, readAnswer, sendRequest } from "./request";

export interface Options extends RequestOptions {
  /** Sends no token, and a 401 doesn't trigger a refresh. */
  __skipAuthSession?: boolean;
  /** Sends the token, but a 401 doesn't trigger a refresh. */
  __skipAuthRetry?: boolean;
  /** The caller gets the response even if the user has signed out meanwhile, as the request itself may cause that. */
  endsSession?: boolean;
}

interface Answer<Data> {
  data: Data;
  status: number;
  headers: Record<string, string>;
}

/**
 * HTTP client for our server. Every failure is an `ApiFailure`, except on a sign-out: pending calls then reject with
 * `Declined`, as the caller's next requests would otherwise go out in the name of the next user.
 */
export const apiClient = {
  get: (path: string, options?: Options) => getJson({ method: "GET", path, ...options }),
  post: (path: string, body?: object, options?: Options) =>
    getJson({ method: "POST", path, body, ...options }),
  put: (path: string, body?: object, options?: Options) => getJson({ method: "PUT", path, body, ...options }),
  patch: (path: string, body?: object, options?: Options) =>
    getJson({ method: "PATCH", path, body, ...options }),
  delete: (path: string, options?: Options) => getJson({ method: "DELETE", path, ...options }),

  /** For responses that aren't JSON. */
  async getText(path: string, options?: Options): Promise<Answer<string>> {
    const { text, status, headers } = await send({ method: "GET", path, ...options });
    return { data: text, status, headers };
  },
};

async function getJson(request: ApiRequest & Options): Promise<Answer<Json>> {
  const answer = await send(request);
  return { data: readAnswer(answer, request), status: answer.status, headers: answer.headers };
}

/** Sends a request; if its token has expired, refreshes the token and retries once. */
async function send(request: ApiRequest & Options): Promise<HttpAnswer> {
  const isOwn = isOwnRequest(request);
  if (isOwn) assertSameAccount(); // a sign-in would also end the session of the account that is signed in by now
  const language = getSpokenLanguage();
  const headers = {
    "x-request-id": generateRequestID(),
    // Error messages of the server are shown to the user as they are.
    ...(isOwn && language && { "accept-language": language }),
    ...readHeaders(request.headers),
  };
  if (request.__skipAuthSession || !isOwn) return sendRequest(request, headers);

  const session = getSessionNumber();
  const token = await inSession(getAccessToken());
  const guard = (answer: Promise<HttpAnswer>) => (request.endsSession ? answer : inSession(answer));
  try {
    const answer = sendRequest(request, { ...authorize(token), ...headers });
    return await (token ? guard(answer) : answer);
  } catch (failure) {
    if (request.__skipAuthRetry || !(failure instanceof ApiFailure && failure.status === 401)) throw failure;
    const newToken = await renewToken(token);
    // A request of one account must not be sent in the name of the next one.
    if (!newToken || getSessionNumber() !== session) throw failure;
    return guard(sendRequest(request, { ...headers, ...authorize(newToken) }));
  }
}

/** The token may have been refreshed already, by another request or another tab. */
async function renewToken(refused: string | undefined): Promise<string | undefined> {
  const token = await getAccessToken();
  return token === refused ? (await refreshAuthTokens())?.accessToken : token;
}

function authorize(token: string | undefined): Record<string, string> {
  return token ? { authorization: `Bearer ${token}` } : {};
}

/** Header names in lower case, so that the caller's override ours. Blank headers are dropped. */
function readHeaders(headers: Record<string, string> = {}): Record<string, string> {
  const given = Object.entries(headers).filter(([, value]) => value.trim());
  return Object.fromEntries(given.map(([name, value]) => [name.toLowerCase(), value]));
}
