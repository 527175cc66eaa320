/*
 * Connects accounts at sign-in providers with accounts here. A stranger, as described by a
 * provider, either signs in, which finds or creates the account, or is linked to a user who is
 * signed in already. Both ways first look up who owns the provider's account and store new ones
 * through the same insert. Linking and unlinking answer with the fresh list of ways to sign in,
 * which also decides whether one may be removed.
 */
import type { AuthLinkAnswer, AuthPayload, AuthProvider, LinkedAuthProviders, User } from "core/session/user";
import type { FastifyRequest } from "fastify";
import type { Core } from "../core/core";
import type { Database } from "../core/database";
import { Refusal } from "../core/refusal";
import type { Stranger } from "../outside/strangers";

const providerNames = { google: "Google", vk: "VK", telegram: "Telegram" };
export const providers = ["google", "vk", "telegram"] as const;

/** Accounts at sign-in providers. Each opens one account here, and an account here can have one per provider. */
export function createIdentities(db: Database) {
  // The rows go with their user, so after a deletion the same provider account can sign up afresh.
  db.exec(`
    CREATE TABLE IF NOT EXISTS identities (
      provider TEXT NOT NULL,
      id TEXT NOT NULL,
      user INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
      label TEXT NOT NULL,
      PRIMARY KEY (provider, id),
      UNIQUE (user, provider)
    ) WITHOUT ROWID
  `);
}

/** Signs in with a provider's account. Creates an account at the first sign-in. */
export function enter(core: Core, stranger: Stranger, { input, language }: FastifyRequest): AuthPayload {
  const { accounts, db, sessions } = core;
  // One transaction, so that a failure while storing the identity or opening the session doesn't
  // leave behind an account that nobody can enter.
  return db.transact(() => {
    const id = ownerOf(db, stranger) ?? welcome(core, stranger, language);
    return { user: accounts.get(id), ...sessions.open(id, input.text("deviceId")) };
  });
}

/**
 * Linking an account that is already the user's own changes nothing and returns the current list,
 * so a repeated request does no harm.
 */
export function link(core: Core, user: User, stranger: Stranger): AuthLinkAnswer {
  const { db } = core;
  const values = { provider: providerNames[stranger.provider] };
  const owner = ownerOf(db, stranger);
  if (owner && owner !== user.ID)
    throw new Refusal(409, "This {provider} account belongs to somebody else here", { values });
  if (!owner) {
    // The table's unique constraint would stop a second account of the same provider too, but only
    // with a database error instead of this explanation.
    const hasOther = db.get(
      "SELECT 1 FROM identities WHERE user = ? AND provider = ?",
      user.ID,
      stranger.provider,
    );
    if (hasOther)
      throw new Refusal(409, "Another {provider} account is linked already. Unlink it first.", { values });
    add(db, user.ID, stranger);
  }
  return { user, providers: listWays(core, user) };
}

/** Never removes the last way to sign in. */
export function unlink(core: Core, user: User, provider: AuthProvider): AuthLinkAnswer {
  const ways = listWays(core, user);
  const linked = ways.providers.filter((way) => way.linked);
  // With no password and only Google linked, unlinking Google is refused. Unlinking VK in that
  // state passes, but deletes no row.
  if (!ways.hasPassword && linked.length === 1 && linked[0]?.provider === provider) {
    const fields = { errorCode: "AUTH_PROVIDER_LAST_METHOD" };
    throw new Refusal(409, "This is your only way to sign in, so it has to stay", { fields });
  }
  core.db.run("DELETE FROM identities WHERE user = ? AND provider = ?", user.ID, provider);
  return { user, providers: listWays(core, user) };
}

export function listWays({ accounts, db }: Core, { ID }: User): LinkedAuthProviders {
  const linked = db.all<{ provider: string; label: string }>(
    "SELECT provider, label FROM identities WHERE user = ?",
    ID,
  );
  return {
    providers: providers.map((provider) => {
      const label = linked.find((identity) => identity.provider === provider)?.label;
      // Compares with undefined because a label can be an empty text, and such an account is
      // linked all the same.
      return { provider, linked: label !== undefined, label };
    }),
    hasPassword: accounts.hasPassword(ID),
  };
}

function ownerOf(db: Database, { provider, id }: Stranger): number | undefined {
  return db.get<{ user: number }>("SELECT user FROM identities WHERE provider = ? AND id = ?", provider, id)
    ?.user;
}

function welcome({ accounts, db }: Core, stranger: Stranger, language: string): number {
  const { provider, firstName, lastName, email } = stranger;
  // The provider may not have verified the address, so it must not open an existing account.
  if (email && accounts.findByEmail(email)) {
    const values = { email, provider: providerNames[provider] };
    throw new Refusal(
      409,
      "{email} has an account already. Sign in to it and link {provider} in the settings.",
      { values },
    );
  }
  // Telegram names go to fields of their own, so the user still has to choose a name. Names from
  // the others prefill the profile, which stays incomplete until it is saved.
  const names =
    provider === "telegram"
      ? { telegramFirstName: firstName, telegramLastName: lastName }
      : { karmicName: `${firstName} ${lastName}`.trim() };
  const { ID } = accounts.create({ email, ...names, language, isProfileComplete: false });
  add(db, ID, stranger);
  return ID;
}

function add(db: Database, user: number, { provider, id, firstName, lastName, email }: Stranger) {
  // The label tells users which account they linked: the email address if there is one, otherwise
  // the name. Trimming removes the space that a missing first or last name leaves.
  const label = email ?? `${firstName} ${lastName}`.trim();
  db.insert("identities", { provider, id, user, label });
}
