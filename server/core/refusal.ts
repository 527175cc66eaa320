import type { FastifyReply, FastifyRequest } from "fastify";
import { preferredLanguage, say, type Text } from "./texts";

interface Details {
  /** For the app, where it does more than show the text. */
  code?: string;
  /** What stands in place of the names in braces. */
  values?: Record<string, string | number>;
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

/** Turns whatever went wrong into an answer with a text for the user. */
export function answerFailure(
  error: Error & { statusCode?: number },
  request: FastifyRequest,
  reply: FastifyReply,
) {
  const { status, text, details } = error instanceof Refusal ? error : explain(error);
  if (status >= 500) console.error(`${request.method} ${request.routeOptions.url} failed:`, error);
  const language = preferredLanguage(request.headers["accept-language"]);
  return reply.status(status).send({ error: say(language, text, details.values), code: details.code });
}

function explain({ statusCode = 500 }: { statusCode?: number }): Refusal {
  if (statusCode === 413) return new Refusal(413, "This is too large to send");
  if (statusCode < 500) return new Refusal(statusCode, "The server could not read this request");
  return new Refusal(500, "Something went wrong on the server. Please try again.");
}
