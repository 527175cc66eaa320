/*
 * Reduces requests, answers and WebSocket frames to the fields that the JSON files of this folder
 * allow. The constructor merges the files into lists of specs per record, frame and request.
 * `find` selects the request for a method and an address, and `cut` or `cutFrame` then applies its
 * specs to a value, level by level. Differences go to an optional report, and the given value
 * itself isn't changed.
 */
import { readdirSync, readFileSync } from "node:fs";
import path from "node:path";

/**
 * A string can name a record, an array holds the specs of its items, and an object holds fields,
 * whose names end with "?" if they are optional.
 */
type Spec = string | Spec[] | { [field: string]: Spec };
type Part = "query" | "body" | "form" | "answer";

interface Terms extends Partial<Record<Part, Spec>> {
  headers?: string[];
  again?: boolean;
}

interface File {
  records?: Record<string, Spec>;
  requests?: Record<string, Terms>;
  frames?: { heard?: Record<string, Spec>; sent?: Record<string, Spec> };
}

interface Known {
  name: string;
  method: string;
  path: string[];
  /** One entry per file that declares the request. */
  terms: Terms[];
}

/** Called for each wrong field, such as "body.phone", with the record that has or lacks it. */
type Report = (field: string, fault: "isn't in the contract" | "is missing", record: object) => void;

const isRecord = (value: unknown): value is Record<string, never> =>
  typeof value === "object" && value !== null && !Array.isArray(value);
const isFixed = (part: string) => !part.startsWith("{");
const nobody: Report = () => {};

/** The contract: all JSON files of this folder. */
export class Agreement {
  readonly #requests: Known[] = [];
  readonly #records = new Map<string, Spec[]>();
  readonly #frames = new Map<string, Spec[]>();

  constructor(hasExtras: boolean) {
    // Appends to the specs that other files have given for the same name, so a file can extend a
    // record without repeating it.
    const add = (map: Map<string, Spec[]>, specs: Record<string, Spec> = {}, before = "") => {
      for (const [name, spec] of Object.entries(specs))
        map.set(before + name, [...(map.get(before + name) ?? []), spec]);
    };
    for (const name of readdirSync(__dirname).filter((name) => name.endsWith(".json"))) {
      const file: File = JSON.parse(readFileSync(path.join(__dirname, name), "utf8"));
      // A server without extras accepts them from the app, but sends none.
      const isReceived = hasExtras || name !== "extras.json";
      add(this.#records, isReceived ? file.records : {});
      add(this.#frames, isReceived ? file.frames?.heard : {}, "heard ");
      add(this.#frames, file.frames?.sent, "sent ");
      // If extras aren't received, only the answer is left out: the query, the body and the form
      // stay allowed.
      for (const [request, { answer, ...terms }] of Object.entries(file.requests ?? {}))
        this.#addRequest(request, isReceived ? { answer, ...terms } : terms);
    }
    // Literal path segments take precedence over parameters.
    const order = (known: Known) => known.path.map((part) => (isFixed(part) ? "0" : "1")).join("");
    // `find` returns the first match, so the order decides. "/ads/my" becomes "000" and
    // "/ads/{id}" becomes "001", which puts the literal address first.
    this.#requests.sort((a, b) => order(a).localeCompare(order(b)));
  }

  #addRequest(name: string, terms: Terms) {
    const [, method = "", address = ""] = name.match(/^(\S+) ([^?]+)/) ?? [];
    const parts = address.split("/");
    // Parameters are equal whatever their names, so "/ads/{id}" and "/ads/{adId}" share one entry.
    const isSame = (known: Known) =>
      known.method === method &&
      known.path.length === parts.length &&
      known.path.every(
        (part, place) => part === parts[place] || !(isFixed(part) || isFixed(parts[place] ?? "")),
      );
    const known = this.#requests.find(isSame);
    if (known) known.terms.push(terms);
    else this.#requests.push({ name, method, path: parts, terms: [terms] });
  }

  /**
   * Expects an address without a query, as a "?" would count as part of the last segment.
   */
  find(method: string, address: string): Known | undefined {
    const parts = address.split("/");
    return this.#requests.find(
      (known) =>
        known.method === method &&
        known.path.length === parts.length &&
        known.path.every((part, place) => !isFixed(part) || part === parts[place]),
    );
  }

  /** Removes all fields that aren't in the contract from a part of a request or answer. */
  cut({ terms }: Known, part: Part, value: unknown, report = nobody): unknown {
    // Without any spec for this part, the list is empty and an object loses all its fields.
    const specs = terms.flatMap((one) => (one[part] === undefined ? [] : [one[part] as Spec]));
    return this.#cut(value, specs, report, part);
  }

  /** The same for a WebSocket frame. Undefined if its type is unknown. */
  cutFrame(way: "heard" | "sent", { type, ...frame }: { type: string }, report = nobody): object | undefined {
    // The type is taken out first and put back below, so it's never reported as an unknown field.
    const specs = this.#frames.get(`${way} ${type}`);
    return specs && { type, ...(this.#cut(frame, specs, report, type) as object) };
  }

  #cut(value: unknown, specs: Spec[], report: Report, at: string): unknown {
    const forms = this.#expand(specs);
    // Strings, numbers and null pass unchanged: the contract is about the names of fields, not
    // about the types of their values.
    if (!(Array.isArray(value) || isRecord(value)) || forms.includes("anything")) return value;
    if (Array.isArray(value)) {
      const items = forms.filter(Array.isArray).flat() as Spec[];
      return value.map((item) => this.#cut(item, items, report, `${at}[]`));
    }
    const records = forms.filter(isRecord) as Record<string, Spec>[];
    const fields = new Map<string, Spec[]>();
    // "phone" and "phone?" are the same field, so their specs are joined.
    for (const [name, spec] of records.flatMap((record) => Object.entries(record)))
      fields.set(name.replace(/\?$/, ""), [...(fields.get(name.replace(/\?$/, "")) ?? []), spec]);
    const given = value as Record<string, unknown>;
    // A field is required as soon as one record lists it without "?". Null counts as given.
    for (const name of fields.keys())
      if (given[name] === undefined && records.some((record) => name in record))
        report(`${at}.${name}`, "is missing", value);
    return Object.fromEntries(
      Object.entries(given).flatMap(([name, content]) => {
        const spec = fields.get(name);
        if (spec) return [[name, this.#cut(content, spec, report, `${at}.${name}`)]];
        report(`${at}.${name}`, "isn't in the contract", value);
        return [];
      }),
    );
  }

  /**
   * Replaces names of records by their specs, also if these are names again. Names inside fields
   * stay until `#cut` gets there, so a record may contain itself in a field.
   */
  #expand(specs: Spec[]): Spec[] {
    return specs.flatMap((spec) => {
      const records = typeof spec === "string" ? this.#records.get(spec) : undefined;
      return records ? this.#expand(records) : [spec];
    });
  }
}
