import { readFileSync } from "node:fs";
import path from "node:path";
import type { InjectOptions } from "fastify";
import { Input } from "../core/input";
import { Uploads } from "../core/uploads";
import type { RunningServer } from "../index";

/** The methods of `Input`, with the type of value each expects. */
const kinds = {
  has: "unknown",
  wasSent: "unknown",
  text: "text",
  word: "text",
  requiredText: "text",
  upload: "path",
  choice: "choice",
  flag: "flag",
  record: "record",
  number: "number",
  requiredNumber: "number",
  amount: "number",
  count: "number",
  id: "id",
  optionalId: "id",
  texts: "texts",
  ids: "ids",
  moment: "text",
  list: "list",
} as const;
type Way = keyof typeof kinds;

interface Field {
  kind: (typeof kinds)[Way] | "self";
  words?: readonly string[];
  longest?: number;
  /** The fields of the records in a list. */
  fields: Fields;
}
type Fields = Map<string, Field>;

/** A value for each type of field. With `fits`, texts are cut to the field's maximum length. */
export type Attack = Partial<Record<Field["kind"], unknown>> & { fits?: boolean };

const picture = readFileSync(path.join(__dirname, "../seeds/pictures/portrait-anna.png"));

/**
 * A fuzzer: a new user who calls all routes with the given values. It learns which fields a route takes by watching
 * what it reads, and sends them the next time.
 */
export class Intruder {
  #fields: Fields = new Map();
  /** The name of the multipart field in which the route expects a file. */
  #part?: string;
  #lastRead = "";
  readonly #ofItems = new WeakMap<Input, Fields>();

  constructor(
    readonly server: RunningServer,
    readonly answer: (route: string, status: number, body: string) => void,
    /** Called with a new stranger's id before their first request. */
    readonly greet: (stranger: number) => void = () => {},
  ) {
    this.#listen();
  }

  async try(method: string, address: string, attacks: Attack[]) {
    this.#fields = new Map();
    this.#part = undefined;
    const call = async (attack?: Attack, token?: string) => {
      const { statusCode, body } = await this.server.app.inject(this.#write(method, address, attack, token));
      this.answer(`${method} ${address}`, statusCode, body);
      const isRefusedName = body.includes("You can only do this for yourself") && !address.includes(":");
      if (isRefusedName) this.#note(this.#fields, this.#lastRead, "self");
      return statusCode;
    };

    const status = await call();
    let me = this.#arrive();
    await call(undefined, me.token);
    for (const attack of attacks) {
      for (let known = ""; known !== this.#describe(); ) {
        known = this.#describe();
        // Some routes sign the user out.
        if ((await call({ ...attack, self: me.ID }, me.token)) === 401) me = this.#arrive();
      }
    }
    return status;
  }

  #arrive(): { ID: number; token: string } {
    const { accounts, sessions } = this.server.core;
    const { ID } = accounts.create({ karmicName: "Stranger", isProfileComplete: true });
    this.greet(ID);
    return { ID, token: sessions.open(ID, "").accessToken };
  }

  #listen() {
    const intruder = this;
    for (const way of Object.keys(kinds) as Way[]) {
      const read = Input.prototype[way] as (...values: unknown[]) => unknown;
      jest.spyOn(Input.prototype, way).mockImplementation(function (this: Input, ...values: unknown[]) {
        const [name, limit] = values as [string, number | readonly string[]];
        const field = intruder.#note(
          intruder.#ofItems.get(this) ?? intruder.#fields,
          name,
          kinds[way],
          limit,
        );
        const value = read.apply(this, values);
        if (way === "list") for (const item of value as Input[]) intruder.#ofItems.set(item, field.fields);
        return value as never;
      });
    }
    const receive = Uploads.prototype.receiveForm;
    jest.spyOn(Uploads.prototype, "receiveForm").mockImplementation(function (this: Uploads, ...values) {
      intruder.#part = [values[1]].flat()[0];
      return receive.apply(this, values);
    });
  }

  #note(fields: Fields, name: string, kind: Field["kind"], limit?: number | readonly string[]): Field {
    this.#lastRead = name;
    const known = fields.get(name);
    if (known && known.kind !== "unknown" && kind !== "self") return known;
    const field: Field = { kind, fields: new Map() };
    if (typeof limit === "number") field.longest = limit;
    else field.words = limit;
    fields.set(name, field);
    return field;
  }

  #describe(fields = this.#fields): string {
    const names = [...fields].map(
      ([name, field]) => `${name} ${field.kind} (${this.#describe(field.fields)})`,
    );
    return [this.#part, ...names].join();
  }

  #fill(fields: Fields, attack: Attack): Record<string, unknown> {
    const values = [...fields].map(([name, { kind, words, longest, fields }]) => {
      if (kind === "list") return [name, [this.#fill(fields, attack)]];
      if (kind === "texts") return [name, [attack.text]];
      if (kind === "ids") return [name, [attack.id]];
      if (kind === "choice") return [name, words?.at(-1)];
      if (kind === "text" && attack.fits) return [name, String(attack.text).slice(0, longest)];
      return [name, attack[kind === "unknown" ? "id" : kind]];
    });
    return Object.fromEntries(values);
  }

  #write(name: string, address: string, attack?: Attack, token?: string): InjectOptions {
    const sent = attack && this.#fill(this.#fields, attack);
    const method = name as "GET";
    const headers = token ? { authorization: `Bearer ${token}` } : {};
    const url = address.replace(/:(\w+)|\*/g, (_, field) => write(sent?.[field]));
    if (method === "GET") {
      const query = Object.entries(sent ?? {}).map(([field, value]) => `${field}=${write(value)}`);
      return { method, url: `${url}?${query.join("&")}`, headers };
    }
    if (!this.#part) return { method, url, headers, payload: sent };
    const form = new FormData();
    for (const [field, value] of Object.entries(sent ?? {})) form.append(field, String(value));
    form.append(this.#part, new File([new Uint8Array(picture)], "a.png"));
    return { method, url, headers, payload: form };
  }
}

const write = (value: unknown = 1): string => encodeURIComponent(String(value).toWellFormed().slice(0, 2000));
