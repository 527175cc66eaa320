/** Unvalidated JSON from a server: read its fields with the readers below. */
export interface Json {
  readonly [field: string]: Json | undefined;
}

/** A string, or "". */
export function text(value: unknown): string {
  if (typeof value === "number") return String(value);
  return typeof value === "string" ? value : "";
}

/** A number, also parsed from a string, or 0. */
export function number(value: unknown): number {
  const read = typeof value === "string" ? Number(value) : value;
  return typeof read === "number" && Number.isFinite(read) ? read : 0;
}

/** A positive integer, or 0. */
export function id(value: unknown): number {
  const read = number(value);
  return Number.isSafeInteger(read) && read > 0 ? read : 0;
}

/** Some servers write 1 for true. */
export function flag(value: unknown): boolean {
  return value === true || value === 1;
}

/** One of the known values, else undefined: `oneOf(order.status, ["new", "paid"]) ?? "new"`. */
export function oneOf<Word extends string>(value: unknown, words: readonly Word[]): Word | undefined {
  return words.find((word) => word === value);
}

/** Reads every item with the given reader. Returns an empty list if the server sent none. */
export function list<Item>(value: unknown, read: (item: Json) => Item): Item[] {
  return Array.isArray(value) ? value.filter((item) => item != null).map((item) => read(item)) : [];
}

/** Reads a list of texts, which can also arrive as a comma-separated text. */
export function normalizeCsvList(value: unknown): string[] {
  const items = typeof value === "string" ? value.split(",") : Array.isArray(value) ? value : [];
  return items.map((item) => String(item ?? "").trim()).filter(Boolean);
}

/** Reads one field; `record` is there for values that depend on other fields. */
type Reader<Value> = (value: unknown, record: Json) => Value;
type Readers = Record<string, Reader<unknown>>;
type Values<Fields extends Readers> = { [Name in keyof Fields]: ReturnType<Fields[Name]> };
type OptionalNames<Fields extends Readers> = {
  [Name in keyof Fields]: undefined extends ReturnType<Fields[Name]> ? Name : never;
}[keyof Fields];
type Shape<Fields extends Readers> = Omit<Values<Fields>, OptionalNames<Fields>> &
  Partial<Pick<Values<Fields>, OptionalNames<Fields>>>;

/**
 * Declares a record: `const readAd = shape({ ID: id, title: text })` reads it, and its type is `ReturnType<typeof readAd>`.
 */
export function shape<Fields extends Readers>(fields: Fields) {
  const readers = Object.entries(fields);
  const read = (value: unknown): { [Name in keyof Shape<Fields>]: Shape<Fields>[Name] } => {
    const json = record(value);
    return Object.fromEntries(readers.map(([name, read]) => [name, read(json[name], json)])) as never;
  };
  return Object.assign(read, { fields });
}

/** Reader for a list of records: `photos: many(readPhoto)`. */
export const many =
  <Item>(read: (item: Json) => Item) =>
  (value: unknown): Item[] =>
    list(value, read);

/** Reader for one of the known values, with a default: `status: choice(["new", "paid"], "new")`. */
export const choice =
  <const Word extends string, Fallback extends Word | undefined = undefined>(
    words: readonly Word[],
    fallback?: Fallback,
  ) =>
  (value: unknown): Word | Fallback =>
    oneOf(value, words) ?? (fallback as Fallback);

/** Undefined if the field is missing or empty. */
export const optional =
  <Value>(read: (value: unknown) => Value) =>
  (value: unknown): Value | undefined =>
    value ? read(value) || undefined : undefined;

/** A nested record, or an empty one. */
export function record(value: unknown): Json {
  return typeof value === "object" && value !== null ? (value as Json) : {};
}

/** Casts a record without validating it. Unlike `shape`, it keeps the fields that the app doesn't know. */
export function whole<Type>(record: Json): Type {
  return record as unknown as Type;
}

/** Only those fields of the record that the form has. */
export const pickFields = <Fields extends object>(form: Fields, record: Fields): Fields =>
  Object.fromEntries(Object.keys(form).map((name) => [name, record[name as keyof Fields]])) as Fields;
