import type { Params, RouteName } from "core/navigation/open";
import type { LeadingPushType } from "features/notifications";
import type { PushService } from "../outside/pushService";
import type { Clock } from "./clock";
import type { Database } from "./database";
import { type Language, preferredLanguage, say, type Text, type Values } from "./texts";

export interface Push {
  notification: { title: string; body: string };
  /** Texts only, as push services carry them. `type` tells the app what happened, and often where a tap leads. */
  data: ({ type: LeadingPushType } | { type: string; screen: RouteName }) & Record<string, string>;
}

/** Where a tap leads, for pushes whose type doesn't tell. */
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
  /** Who brings the pushes: "fcm", or "voip" for an iPhone's calls. */
  provider: string;
}

const remembered = 500;

/** Push notifications for people who may not be looking, on every device that they have registered. */
export class Pushes {
  /** What was sent to whom, for tests. */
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
    // Older data have tokens without a session: they stay until the app registers again.
    db.addColumn("push_tokens", "session INTEGER REFERENCES sessions ON DELETE CASCADE");
    db.addColumn("push_tokens", "provider TEXT NOT NULL DEFAULT 'fcm'");
  }

  /**
   * What the server itself says comes through `say`, in the person's own language. `informed` are the sessions whose
   * devices hear of it live.
   */
  send(user: number, write: Push | ((say: Say, language: Language) => Push), informed: number[] = []) {
    const push = typeof write === "function" ? this.#writeTo(user, write) : write;
    this.db.afterCommit(() => this.#deliver(user, push, informed));
  }

  #deliver(user: number, push: Push, informed: number[]) {
    const isCall = push.data.type === "voip_call";
    const canWait = !isCall; // nobody can answer it later
    // Phones change hands, and may still hear of what was for somebody else.
    const named = { ...push, data: { ...push.data, recipientId: String(user) } };
    // An iPhone has a second token for calls, and closes the app when it brings anything else.
    // A token without a session may be that of any device, so it is silent while one of them is informed.
    const sql = `SELECT token FROM push_tokens WHERE user = ? AND (provider <> 'voip' OR ?)
      AND session NOT IN (SELECT value FROM json_each(?))`;
    const tokens = this.db.all<{ token: string }>(sql, user, Number(isCall), JSON.stringify(informed));
    if (informed.length > 0 && tokens.length === 0) return; // all their devices know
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

  /** A token belongs to the person who registered it last, for as long as they are signed in: phones change hands. */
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
