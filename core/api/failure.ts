import type { Translate } from "core/language/useTranslation";
import { type Json, text } from "./records";

/** What became of a request that got no usable answer. */
type OwnCode = "ECONNABORTED" | "ERR_CANCELED" | "ERR_NETWORK" | "ERR_BAD_RESPONSE";

/** Where a new token comes from. */
export const REFRESH_PATH = "/auth/refresh";

/** What a failure tells of its request: neither body nor headers, which hold secrets. */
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

/** The one way in which a request to a server fails. */
export class ApiFailure extends Error {
  /** None when the server didn't answer. */
  readonly status?: number;
  /** The server's `code`, or our own: "ECONNABORTED" for a time-out, "ERR_CANCELED", "ERR_NETWORK". */
  readonly code?: string;
  readonly errorCode?: string;
  /** The server's answer, empty when there was none. */
  readonly body: Json;
  readonly headers: Record<string, string>;
  readonly request: RequestSummary;
  /** Where the user sees whether it was done all the same, in their language. */
  advice?: string;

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

  /** Sent away before anybody has looked at what was asked for: too often, or without a token that is still good. */
  get isTurnedAway(): boolean {
    return this.status === 401 || this.status === 429 || this.request.path.endsWith(REFRESH_PATH);
  }

  /** Whether it may have been done all the same: only somebody on the way has answered, or nobody. */
  get isInDoubt(): boolean {
    if (this.isTurnedAway) return false;
    return !this.status || this.status >= 500 || this.code === "ERR_BAD_RESPONSE";
  }

  /** What the server says to the user, if anything. */
  get words(): string {
    return readWords(this.body);
  }
}

/** Servers say it as `error`, `error.message` or `message`, and some as a bare text. A page isn't meant for people. */
function readWords(body: Json): string {
  const said = [body.error?.message, body.error, body.message, body].map(text).find((words) => words.trim());
  return said && !isPage(said) ? said.trim() : "";
}

/** HTML, as proxies and the networks of hotels answer in the server's place. */
const isPage = (body: unknown): boolean => typeof body === "string" && /^\s*</.test(body);

function describe(code?: OwnCode, status?: number): string {
  if (code === "ECONNABORTED") return "timeout";
  if (code === "ERR_CANCELED") return "canceled";
  if (code === "ERR_NETWORK") return "Network Error";
  if (code === "ERR_BAD_RESPONSE") return "Unreadable answer";
  return `Request failed with status code ${status}`;
}

/** An error whose message was written for the user, in their language. */
export class UserError extends Error {}

/** The person was asked and has decided otherwise, or has signed out meanwhile: there is nothing to tell. */
export class Declined extends Error {}

/** The same where it was put into words for the user already. */
export const isDeclined = (error: unknown): boolean =>
  error instanceof UserError ? isDeclined(error.cause) : error instanceof Declined;

/** What the user reads when something failed: the server's own words, else what went wrong, else the given text. */
export function failureText(error: unknown, t: Translate, fallback?: string): string {
  if (error instanceof UserError) return error.message;
  if (error instanceof ApiFailure) {
    if (error.advice || error.words) return error.advice || error.words;
    if (error.code === "ECONNABORTED") return t("app.timeout");
    if (error.code === "ERR_NETWORK") return t("app.noConnection");
  }
  return fallback ?? t("app.unexpected");
}

/** The failed request, also where it was put into words for the user. */
function findFailure(error: unknown): ApiFailure | undefined {
  if (error instanceof UserError) return findFailure(error.cause);
  return error instanceof ApiFailure ? error : undefined;
}

/** What the server answered, if it did. */
export const statusOf = (error: unknown): number | undefined => findFailure(error)?.status;

/** "You may not" and "there is no such thing" stay true when asked again. "Too often" doesn't. */
export function isRefusal(error: unknown): boolean {
  const status = statusOf(error) ?? 0;
  return status >= 400 && status < 500 && status !== 429;
}

/** Whether perhaps only the answer was lost. */
export const isUnanswered = (error: unknown): boolean => error instanceof ApiFailure && error.isInDoubt;

/** The same for what must not be done twice: the user is told where to look before another try. */
export const hasAdvice = (error: unknown): boolean => Boolean(findFailure(error)?.advice);

/** It isn't there any more, so there is nothing to try again. */
export const isGone = (error: unknown): boolean => statusOf(error) === 404;

/** The server itself says that the record is gone, or not for this user. */
export function isClosed(error: unknown): boolean {
  const { status, body } = findFailure(error) ?? {};
  return (status === 403 || status === 404) && !isPage(body);
}

/** Gives nothing for what is gone, so that it doesn't hide the others. */
export const ifThere = <Found>(reading: Promise<Found>): Promise<Found | undefined> =>
  reading.catch((error) => {
    if (isGone(error)) return undefined;
    throw error;
  });

/** What the server says to whoever has fewer QMX than something costs. */
export function findShortage(error: unknown): ApiFailure | undefined {
  const failure = findFailure(error);
  return `${failure?.code} ${failure?.words}`.includes("INSUFFICIENT_QMX") ? failure : undefined;
}
