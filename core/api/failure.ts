import type { Translate } from "core/language/useTranslation";
import { type Json, text } from "./records";

/** Why a request got no usable response. */
type OwnCode = "ECONNABORTED" | "ERR_CANCELED" | "ERR_NETWORK" | "ERR_BAD_RESPONSE";

/** Token refresh endpoint. */
export const REFRESH_PATH = "/auth/refresh";

/** What an error says about its request. Without body and headers, as these hold secrets. */
export interface RequestSummary {
  method: string;
  path: string;
}

interface Facts {
  status?: number;
  body?: Json;
  headers?: Record<string, string>;
  code?: OwnCode;
  request: RequestSummary;
}

/** The error that every failed request to a server throws. */
export class ApiFailure extends Error {
  /** Undefined if the server didn't respond. */
  readonly status?: number;
  /** The server's `code`, or our own: "ECONNABORTED" for a timeout, "ERR_CANCELED", "ERR_NETWORK". */
  readonly code?: string;
  readonly errorCode?: string;
  /** The response body, empty if there was none. */
  readonly body: Json;
  readonly headers: Record<string, string>;
  readonly request: RequestSummary;
  /** Where the user sees whether it was done all the same, in their language. */
  advice?: string;
  /** The device was offline all the time, so this request never left it. */
  isStuck = false;

  constructor({ status, body = {}, headers = {}, code, request }: Facts) {
    super(readWords(body) || describe(code, status));
    this.name = "ApiFailure";
    this.status = status;
    this.body = body;
    this.headers = headers;
    this.code = code ?? (text(body.code) || undefined);
    this.errorCode = text(body.errorCode) || undefined;
    this.request = { method: request.method, path: request.path };
  }

  /** Rejected before it was processed: rate-limited, or without a valid token. */
  get isTurnedAway(): boolean {
    return this.status === 401 || this.status === 429 || this.request.path.endsWith(REFRESH_PATH);
  }

  /** Whether the server may have processed the request all the same: no response, or only one from a proxy. */
  get isInDoubt(): boolean {
    if (this.isTurnedAway) return false;
    return !this.status || this.status >= 500 || this.code === "ERR_BAD_RESPONSE";
  }

  /** Whether the server can't have processed this request. If it was a retry, an earlier attempt may have gone through. */
  get isUndone(): boolean {
    return this.isStuck || !this.isInDoubt;
  }

  /** The server's message for the user, or "". */
  get words(): string {
    return readWords(this.body);
  }
}

/** Servers send the message as `error`, `error.message`, `message` or plain text. HTML pages are ignored. */
function readWords(body: Json): string {
  const said = [body.error?.message, body.error, body.message, body].map(text).find((words) => words.trim());
  return said && !isPage(said) ? said.trim() : "";
}

/** HTML, sent by proxies and captive portals in place of the server. */
const isPage = (body: unknown): boolean => typeof body === "string" && /^\s*</.test(body);

function describe(code?: OwnCode, status?: number): string {
  if (code === "ECONNABORTED") return "timeout";
  if (code === "ERR_CANCELED") return "canceled";
  if (code === "ERR_NETWORK") return "Network Error";
  if (code === "ERR_BAD_RESPONSE") return "Unreadable answer";
  return `Request failed with status code ${status}`;
}

/** An error with a localized message for the user. */
export class UserError extends Error {}

/** The user cancelled, or has signed out meanwhile: no error message is shown. */
export class Declined extends Error {}

/** Also finds it as the cause of a `UserError`. */
export const isDeclined = (error: unknown): boolean =>
  error instanceof UserError ? isDeclined(error.cause) : error instanceof Declined;

/** Error message for the user: the server's own, else one for timeouts and network errors, else the fallback. */
export function failureText(error: unknown, t: Translate, fallback?: string): string {
  if (error instanceof UserError) return error.message;
  if (error instanceof ApiFailure) {
    if (error.advice || error.words) return error.advice || error.words;
    if (error.code === "ECONNABORTED") return t("app.timeout");
    if (error.code === "ERR_NETWORK") return t("app.noConnection");
  }
  return fallback ?? t("app.unexpected");
}

/** Also finds it as the cause of a `UserError`. */
function findFailure(error: unknown): ApiFailure | undefined {
  if (error instanceof UserError) return findFailure(error.cause);
  return error instanceof ApiFailure ? error : undefined;
}

/** HTTP status, if the server responded. */
export const statusOf = (error: unknown): number | undefined => findFailure(error)?.status;

/** Errors that a retry won't change: 4xx except rate limiting. */
export function isRefusal(error: unknown): boolean {
  const status = statusOf(error) ?? 0;
  return status >= 400 && status < 500 && status !== 429;
}

/** Whether the request may have succeeded, with only its response lost. */
export const isUnanswered = (error: unknown): boolean => error instanceof ApiFailure && error.isInDoubt;

/** Like `isUnanswered`, for requests that must not be sent twice: the user is told where to check before retrying. */
export const hasAdvice = (error: unknown): boolean => Boolean(findFailure(error)?.advice);

/** The record no longer exists, so a retry is pointless. */
export const isGone = (error: unknown): boolean => statusOf(error) === 404;

/** The server itself, not a proxy, says that the record is deleted or not accessible to this user. */
export function isClosed(error: unknown): boolean {
  const { status, body } = findFailure(error) ?? {};
  return (status === 403 || status === 404) && !isPage(body);
}

/** Resolves with undefined on a 404, so that one deleted record doesn't fail a whole list. */
export const ifThere = <Found>(reading: Promise<Found>): Promise<Found | undefined> =>
  reading.catch((error) => {
    if (isGone(error)) return undefined;
    throw error;
  });

/** The server's error when the user's QMX balance is too low. */
export function findShortage(error: unknown): ApiFailure | undefined {
  const failure = findFailure(error);
  return `${failure?.code} ${failure?.words}`.includes("INSUFFICIENT_QMX") ? failure : undefined;
}
