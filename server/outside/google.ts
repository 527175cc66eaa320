import type { FastifyInstance } from "fastify";
import type { Core } from "../core/core";
import { drawSignInPage, languageOf } from "./signInPage";
import { findStranger, type Stranger } from "./strangers";

const tokenStart = "google-stand-in.";

/**
 * A stand-in for Google sign-in in browsers. The app opens "authorize" in a popup, which posts a message with the id
 * token (empty if the user declined) and closes.
 */
export function google(app: FastifyInstance, { settings }: Core) {
  app.get("/outside/google/authorize", async (request, reply) => {
    reply.type("text/html; charset=utf-8");
    return drawSignInPage({
      provider: "google",
      language: languageOf(request),
      leadTo: (stranger) => `answer#${stranger ? tokenStart + stranger.id : ""}`,
    });
  });

  app.get("/outside/google/answer", async (_, reply) => {
    reply.type("text/html; charset=utf-8");
    const receiver = settings.devOrigin ? JSON.stringify(settings.devOrigin) : "location.origin";
    return `<!doctype html><script>
      opener?.postMessage({ googleIdToken: location.hash.slice(1) }, ${receiver});
      close();
    </script>`;
  });
}

/** Verifies an id token and returns its account. */
export function readGoogleToken(token: string): Stranger | undefined {
  return token.startsWith(tokenStart) ? findStranger("google", token.slice(tokenStart.length)) : undefined;
}
