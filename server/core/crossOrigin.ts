import type { FastifyInstance } from "fastify";

const allowed = {
  "Access-Control-Allow-Methods": "GET, POST, PUT, PATCH, DELETE",
  "Access-Control-Allow-Headers": "Authorization, Content-Type, Accept, Accept-Language, X-Request-ID",
  "Access-Control-Max-Age": "600",
};

/** CORS headers for development, where the bundler serves the pages from another port. */
export function allowOrigin(app: FastifyInstance, origin: string) {
  app.addHook("onRequest", async (request, reply) => {
    if (request.headers.origin !== origin) return;
    reply.headers({ "Access-Control-Allow-Origin": origin, Vary: "Origin" });
    if (request.method === "OPTIONS") return reply.headers(allowed).status(204).send();
  });
}
