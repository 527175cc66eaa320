/** What a server sent: nothing is certain about a field until one of the readers below has looked at it. */
export interface Json {
  readonly [field: string]: Json | undefined;
}

/** A text, or "" where there is none. */
export function text(value: unknown): string {
  if (typeof value === "number") return String(value);
  return typeof value === "string" ? value : "";
}

/** A number, also one written as a text, or 0 where there is none. */
export function number(value: unknown): number {
  const read = typeof value === "string" ? Number(value) : value;
  return typeof read === "number" && Number.isFinite(read) ? read : 0;
}

/** The positive whole number of a record, or 0 where there is none. */
export function id(value: unknown): number {
  const read = number(value);
  return Number.isSafeInteger(read) && read > 0 ? read : 0;
}

/** Some servers write 1 for true. */
export function flag(value: unknown): boolean {
  return value === true || value === 1;
}

/** One of the words that the app knows: `oneOf(order.status, ["new", "paid"]) ?? "new"`. */
export function oneOf<Word extends string>(value: unknown, words: readonly Word[]): Word | undefined {
  return words.find((word) => word === value);
}

/** Every item, read by the given reader; nothing where the server sent no list. */
export function list<Item>(value: unknown, read: (item: Json) => Item): Item[] {
  return Array.isArray(value) ? value.filter((item) => item != null).map((item) => read(item)) : [];
}

/** Reads one field. What stands elsewhere it finds in the whole record. */
type Reader<Value> = (value: unknown, record: Json) => Value;
type Readers = Record<string, Reader<unknown>>;
type Values<Fields extends Readers> = { [Name in keyof Fields]: ReturnType<Fields[Name]> };
type CanLack<Fields extends Readers> = {
  [Name in keyof Fields]: undefined extends ReturnType<Fields[Name]> ? Name : never;
}[keyof Fields];
type Shape<Fields extends Readers> = Omit<Values<Fields>, CanLack<Fields>> &
  Partial<Pick<Values<Fields>, CanLack<Fields>>>;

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

/** A list of records: `photos: many(readPhoto)`. */
export const many =
  <Item>(read: (item: Json) => Item) =>
  (value: unknown): Item[] =>
    list(value, read);

/** One of the words that the app knows, else the usual one: `status: choice(["new", "paid"], "new")`. */
export const choice =
  <const Word extends string, Usual extends Word | undefined = undefined>(
    words: readonly Word[],
    usual?: Usual,
  ) =>
  (value: unknown): Word | Usual =>
    oneOf(value, words) ?? (usual as Usual);

/** Undefined where the server sent nothing, or an empty value. */
export const optional =
  <Value>(read: (value: unknown) => Value) =>
  (value: unknown): Value | undefined =>
    value ? read(value) || undefined : undefined;

/** A record within another one, without fields where there is none. */
export function record(value: unknown): Json {
  return typeof value === "object" && value !== null ? (value as Json) : {};
}

/** For records that are kept as the server sent them, with fields that the app doesn't know. */
export function whole<Type>(record: Json): Type {
  return record as unknown as Type;
}

/** Of a record only what a form holds. */
export const pickFields = <Fields extends object>(form: Fields, record: Fields): Fields =>
  Object.fromEntries(Object.keys(form).map((name) => [name, record[name as keyof Fields]])) as Fields;
