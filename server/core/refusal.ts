import type { FastifyReply, FastifyRequest } from "fastify";
import { type Language, preferredLanguage, say, type Text, type Values } from "./texts";

interface Details {
  /** For the app, where it does more than show the text. */
  code?: string;
  /** More that the app reads beside the text. */
  fields?: Record<string, string | number>;
  /** What stands in place of the names in braces. */
  values?: Values;
}

/** Throw it anywhere: the caller gets the status and the text in their own language. */
export class Refusal extends Error {
  constructor(
    readonly status: number,
    readonly text: Text,
    readonly details: Details = {},
  ) {
    super(text);
  }
}

/** Answers whatever went wrong with a text for the user. */
export function answerFailure(error: Error, request: FastifyRequest, reply: FastifyReply) {
  const { status } = toRefusal(error);
  if (status >= 500) console.error(`${request.method} ${request.routeOptions.url} failed:`, error);
  return reply.status(status).send(explain(error, preferredLanguage(request.headers["accept-language"])));
}

export function explain(error: Error, language: Language): { error: string; code?: string } {
  const { text, details } = toRefusal(error);
  return { error: say(language, text, details.values), code: details.code, ...details.fields };
}

/** The framework's own errors carry a status: they are the sender's fault. */
function toRefusal(error: Error & { statusCode?: number }): Refusal {
  if (error instanceof Refusal) return error;
  const { statusCode = 500 } = error;
  if (statusCode === 413) return new Refusal(413, "This is too large to send");
  if (statusCode < 500) return new Refusal(statusCode, "The server could not read this request");
  return new Refusal(500, "Something went wrong on the server. Please try again.");
}
