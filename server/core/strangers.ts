import rateLimit from "@fastify/rate-limit";
import type { FastifyInstance, FastifyRequest } from "fastify";
import { Input } from "./input";
import { Refusal } from "./refusal";

/**
 * Rate limit for guests, on routes where they could guess passwords or fill the disk: `api.post("/path", rateLimited,
 * ...)`.
 */
export const rateLimited = {
  config: { open: true, rateLimit: { max: 10, timeWindow: 60_000 } },
};

/** Counts requests by IP address and account, so that other users behind the same address can still sign in. */
export async function limitGuestRequests(app: FastifyInstance) {
  await app.register(rateLimit, {
    global: false,
    hook: "preHandler", // needs the body, which names the account
    keyGenerator: (request) => `${request.ip} ${accountOf(request)}`,
    allowList: ({ caller }) => !!caller,
    errorResponseBuilder: () => new Refusal(429, "That was too often. Please try again in a minute."),
  });
}

/** Reads the credentials of HTTP basic authentication, for which browsers ask by themselves. */
export function readBasic({ headers }: FastifyRequest): [email: string, password: string] {
  const [, sent = ""] = headers.authorization?.match(/^Basic (.+)$/) ?? [];
  const [email = "", ...password] = Buffer.from(sent, "base64").toString().split(":");
  return [readEmail(email), password.join(":")];
}

export function readEmail(typed: string): string {
  return typed.trim().toLowerCase();
}

const accountOf = (request: FastifyRequest): string =>
  readEmail(new Input(request.body).text("email")) || readBasic(request)[0];
