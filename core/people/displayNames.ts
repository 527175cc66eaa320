import { withoutLineBreaks } from "core/language/withoutLineBreaks";

/** Names of a user or contact. */
export interface NamedPerson {
  ID?: number;
  spiritualName?: string | null;
  karmicName?: string | null;
  nicknameDisplay?: string | null;
  nickname?: string | null;
  email?: string | null;
}

type Person = NamedPerson | null | undefined;

interface Options {
  /** Used for a person without a name. The id is appended, so pass it without one. */
  fallbackLabel?: string;
}

/** Display name, as all other users see it. */
export function resolveUserDisplayName(person: Person, options?: Options): string {
  if (!person) return "";
  const { spiritualName, karmicName, nicknameDisplay, nickname, email } = person;
  const label = readLabel(options);
  return (
    firstOf(spiritualName, karmicName, nicknameDisplay, nickname, email) ||
    (person.ID ? `${label} #${person.ID}` : label)
  );
}

/** Calls show both names, since the callee may know only one of them. */
export function resolveUserCallDisplayName(person: Person, options?: Options): string {
  const spiritual = firstOf(person?.spiritualName);
  const karmic = firstOf(person?.karmicName);
  if (spiritual && karmic && spiritual.toLowerCase() !== karmic.toLowerCase())
    return `${spiritual} ${withoutLineBreaks(`(${karmic})`)}`;
  return resolveUserDisplayName(person, options);
}

/** Second line on the call screen. */
export function resolveUserCallHandle(person: Person, options?: Options): string {
  if (!person) return readLabel(options);
  return (
    firstOf(person.karmicName) ||
    resolveUserNicknameLabel(person) ||
    firstOf(person.email) ||
    resolveUserDisplayName(person, options)
  );
}

/** The nickname with its "@", or "". */
export function resolveUserNicknameLabel(person: Person): string {
  const nickname = firstOf(person?.nicknameDisplay, person?.nickname);
  return nickname && !nickname.startsWith("@") ? `@${nickname}` : nickname;
}

/** Placeholder for a missing avatar. */
export function resolveUserDisplayInitial(person: Person, options?: Options): string {
  // Spread, since an emoji consists of two UTF-16 code units.
  const [first = "?"] = [...resolveUserDisplayName(person, options)];
  return first.toUpperCase();
}

function firstOf(...names: unknown[]): string {
  const texts = names.map((name) => String(name ?? "").trim());
  return texts.find((name) => name !== "") ?? "";
}

function readLabel(options?: Options): string {
  return firstOf(options?.fallbackLabel, "User");
}
