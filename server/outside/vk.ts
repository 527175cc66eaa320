/*
 * Plays VK's part in an OAuth sign-in. The authorize page stores an attempt under the app's state,
 * and its links return to the app with a code made of the attempt's id and the chosen person.
 * redeemVkCode later checks that code against the stored attempt and uses it up. The table is
 * created when the routes are added, so vk has to run before any code is redeemed.
 */
import { createHash, randomUUID } from "node:crypto";
import type { FastifyInstance, FastifyRequest } from "fastify";
import type { Core } from "../core/core";
import { Input } from "../core/input";
import { Refusal } from "../core/refusal";
import { say } from "../core/texts";
import { originOf } from "../web";
import { drawNote, drawSignInPage, languageOf } from "./signInPage";
import { findStranger, type Stranger } from "./strangers";

interface Attempt {
  id: string;
  client: string;
  challenge: string;
}

const lifetime = 10 * 60_000;
/** How long used states are remembered, so that they can't be used again. */
const memory = 24 * 3_600_000;

/** A stand-in for VK's two authorize pages. Each state can be used for one sign-in. */
export function vk(app: FastifyInstance, core: Core) {
  const { clock, db } = core;
  db.exec(`
    CREATE TABLE IF NOT EXISTS vk_attempts (
      state TEXT PRIMARY KEY,
      id TEXT NOT NULL UNIQUE,
      client TEXT NOT NULL,
      challenge TEXT NOT NULL,
      ends INTEGER NOT NULL,
      isUsed INTEGER NOT NULL DEFAULT 0
    ) WITHOUT ROWID
  `);

  app.get("/outside/vk/authorize", async (request, reply) => {
    const input = new Input(request.query);
    const state = input.requiredText("state", 300);
    // Comes first, so an unknown address is refused before anything is stored.
    const callback = readCallback(input.text("redirect_uri"), request, core);
    const language = languageOf(request);
    db.run("DELETE FROM vk_attempts WHERE ends < ?", clock.now() - memory);
    // A state that is already stored keeps its first row, so reloading the page neither extends
    // the ten minutes nor replaces the challenge.
    db.run(
      "INSERT OR IGNORE INTO vk_attempts (state, id, client, challenge, ends) VALUES (?, ?, ?, ?, ?)",
      state,
      randomUUID(),
      input.word("client_id"),
      input.text("code_challenge", 300),
      clock.now() + lifetime,
    );
    // Finds nothing if the state was used or its time is up, even though the row is still
    // remembered.
    const attempt = db.get<Attempt>(
      "SELECT id FROM vk_attempts WHERE state = ? AND ends > ? AND NOT isUsed",
      state,
      clock.now(),
    );
    reply.type("text/html; charset=utf-8");
    if (!attempt) return drawNote(language, "vk", "This sign-in is over. Please start again.");

    const refusal = {
      error: "access_denied",
      error_description: say(language, "You did not let Selvara in"),
    };
    // Both outcomes return the state to the app. A person adds a code, nobody adds the error.
    const leadTo = (stranger?: Stranger) => {
      const answer = stranger && { code: `${attempt.id}.${stranger.id}`, device_id: attempt.id };
      return `${callback}?${new URLSearchParams({ ...(answer ?? refusal), state })}`;
    };
    return drawSignInPage({ provider: "vk", language, leadTo });
  });
}

/** Exchanges the code from the redirect for the account. */
export function redeemVkCode({ clock, db }: Core, input: Input): Stranger | undefined {
  const code = input.text("code") || input.text("accessToken");
  // The id is a UUID, which contains no dots, so the first dot separates it from the person.
  const [id = "", person = ""] = code.split(".");
  const attempt = db.get<Attempt & { state: string }>(
    "SELECT * FROM vk_attempts WHERE id = ? AND ends > ? AND NOT isUsed",
    id,
    clock.now(),
  );
  // Fields that the app leaves out count as matching.
  const isSame = (name: string, value?: string) => !input.text(name) || input.text(name) === value;
  const isRight =
    attempt?.client === input.word("clientId") &&
    isSame("state", attempt.state) &&
    isSame("vkDeviceId", id) &&
    (!attempt.challenge || attempt.challenge === challengeOf(input.text("codeVerifier")));
  if (!isRight) return undefined;
  // Done before the person is looked up, so a code with an unknown person uses up the attempt too.
  db.run("UPDATE vk_attempts SET isUsed = 1 WHERE id = ?", id);
  return findStranger("vk", person);
}

/**
 * The S256 method of PKCE: the app sent this hash at the start and now proves that it knows the
 * verifier.
 */
function challengeOf(verifier: string): string {
  return createHash("sha256").update(verifier).digest("base64url");
}

/** Codes must only be sent to the app, not to any URL that is asked for. */
function readCallback(address: string, request: FastifyRequest, { settings }: Core): string {
  const known = [
    `${originOf(request)}/auth/vk/callback`,
    "selvara://auth/vk/callback",
    settings.appSettings.VK_REDIRECT_URI,
  ];
  // Known addresses must match exactly. The pattern covers the app schemes of VK, "vk" followed by
  // digits.
  if (known.includes(address) || /^vk\d+:\/\/vk\.com\/blank\.html$/.test(address)) return address;
  throw new Refusal(400, "The server does not know this address");
}
