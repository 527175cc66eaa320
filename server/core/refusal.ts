import type { FastifyReply, FastifyRequest } from "fastify";
import { type Language, preferredLanguage, say, type Text, type Values } from "./texts";

interface Details {
  /** Error code for the app, where it does more than show the text. */
  code?: string;
  /** Extra fields in the response. */
  fields?: Record<string, string | number>;
  /** Values for the placeholders in the text. */
  values?: Values;
}

/**
 * An error meant for the user. Can be thrown anywhere: the response has this status and the text in the caller's
 * language.
 */
export class Refusal extends Error {
  constructor(
    readonly status: number,
    readonly text: Text,
    readonly details: Details = {},
  ) {
    super(text);
  }
}

/** Error handler: every error becomes a JSON response with a text for the user. */
export function answerFailure(error: Error, request: FastifyRequest, reply: FastifyReply) {
  const { status } = toRefusal(error);
  if (status >= 500) console.error(`${request.method} ${request.routeOptions.url} failed:`, error);
  return reply.status(status).send(explain(error, preferredLanguage(request.headers["accept-language"])));
}

export function explain(error: Error, language: Language): { error: string; code?: string } {
  const { text, details } = toRefusal(error);
  return { error: say(language, text, details.values), code: details.code, ...details.fields };
}

/** Fastify's own errors carry a status; those below 500 are the client's fault. */
function toRefusal(error: Error & { statusCode?: number }): Refusal {
  if (error instanceof Refusal) return error;
  const { statusCode = 500 } = error;
  if (statusCode === 413) return new Refusal(413, "This is too large to send");
  if (statusCode < 500) return new Refusal(statusCode, "The server could not read this request");
  return new Refusal(500, "Something went wrong on the server. Please try again.");
}
