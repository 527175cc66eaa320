import type { Params, RouteName } from "core/navigation/open";
import type { LeadingPushType } from "features/notifications";
import type { PushService } from "../outside/pushService";
import type { Clock } from "./clock";
import type { Database } from "./database";
import { type Language, preferredLanguage, say, type Text, type Values } from "./texts";

export interface Push {
  notification: { title: string; body: string };
  /**
   * Strings only, a limit of push services. `type` says what happened and, for most types, which screen a tap opens.
   */
  data: ({ type: LeadingPushType } | { type: string; screen: RouteName }) & Record<string, string>;
}

/** The screen that a tap opens, for pushes whose type doesn't determine it. */
export const leadTo = <Name extends RouteName>(screen: Name, ...[params]: Params<Name>) => ({
  screen,
  params: JSON.stringify(params ?? {}),
});

export type Say = (text: Text, values?: Values) => string;

interface SentPush extends Push {
  user: number;
  sentAt: string;
}

interface Phone {
  device: string;
  platform: string;
  /** "fcm", or "voip" for calls on iPhones. */
  provider: string;
}

const remembered = 500;

/** Push notifications to all devices that the user has registered. */
export class Pushes {
  /** The latest pushes, for tests. */
  sent: SentPush[] = [];

  constructor(
    readonly db: Database,
    readonly clock: Clock,
    readonly service: PushService,
  ) {
    db.exec(`
      CREATE TABLE IF NOT EXISTS push_tokens (
        token TEXT PRIMARY KEY,
        user INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
        device TEXT NOT NULL,
        platform TEXT NOT NULL
      );
      CREATE INDEX IF NOT EXISTS push_tokens_of_user ON push_tokens (user);
    `);
    // Tokens from older databases have no session: they stay until the app registers again.
    db.addColumn("push_tokens", "session INTEGER REFERENCES sessions ON DELETE CASCADE");
    db.addColumn("push_tokens", "provider TEXT NOT NULL DEFAULT 'fcm'");
  }

  /**
   * The server's own texts go through `say`, in the recipient's language. `informed` are sessions that get the news
   * over the WebSocket and need no push.
   */
  send(user: number, write: Push | ((say: Say, language: Language) => Push), informed: number[] = []) {
    const push = typeof write === "function" ? this.#writeTo(user, write) : write;
    this.db.afterCommit(() => this.#deliver(user, push, informed));
  }

  #deliver(user: number, push: Push, informed: number[]) {
    const isCall = push.data.type === "voip_call";
    const canWait = !isCall; // an incoming call is useless later
    // Phones change hands: the app checks that the push is meant for its current user.
    const named = { ...push, data: { ...push.data, recipientId: String(user) } };
    // iPhones have a second token for calls; iOS kills the app when anything else arrives on it.
    // A token without a session may belong to any device, so it is skipped while one of the sessions is informed.
    const sql = `SELECT token FROM push_tokens WHERE user = ? AND (provider <> 'voip' OR ?)
      AND session NOT IN (SELECT value FROM json_each(?))`;
    const tokens = this.db.all<{ token: string }>(sql, user, Number(isCall), JSON.stringify(informed));
    if (informed.length > 0 && tokens.length === 0) return; // every device has got the news already
    this.sent = [...this.sent, { ...push, user, sentAt: this.clock.stamp() }].slice(-remembered);
    for (const { token } of tokens) this.service.send(token, named, { canWait });
  }

  #writeTo(user: number, write: (say: Say, language: Language) => Push): Push {
    const sql = "SELECT profile ->> 'language' AS language FROM users WHERE id = ?";
    const language = preferredLanguage(this.db.get<{ language: string | null }>(sql, user)?.language ?? "");
    return write((text, values) => say(language, text, values), language);
  }

  clear() {
    this.sent = [];
    this.service.clear();
  }

  /** A token belongs to the user who registered it last, until they sign out: phones change hands. */
  register(user: number, session: number | undefined, token: string, phone: Partial<Phone> = {}) {
    const { device = "", platform = "", provider = "fcm" } = phone;
    this.db.transact(() => {
      if (device) this.db.run("DELETE FROM push_tokens WHERE device = ? AND provider = ?", device, provider);
      this.db.run(
        `INSERT OR REPLACE INTO push_tokens (token, user, session, device, platform, provider)
         VALUES (?, ?, ?, ?, ?, ?)`,
        token,
        user,
        session,
        device,
        platform,
        provider,
      );
    });
  }

  unregister(user: number, token: string, device: string) {
    this.db.run(
      "DELETE FROM push_tokens WHERE user = ? AND (token = ? OR (device = ? AND device <> ''))",
      user,
      token,
      device,
    );
  }
}
