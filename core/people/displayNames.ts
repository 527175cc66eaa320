import { keepWhole } from "core/language/keepWhole";

/** What the names are made from; users and contacts both have it. */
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
  /** Stands for a person without a name. The id is added to it: hand it in without one. */
  fallbackLabel?: string;
}

/** The name under which everybody sees this person. */
export function resolveUserDisplayName(person: Person, options?: Options): string {
  if (!person) return "";
  const { spiritualName, karmicName, nicknameDisplay, nickname, email } = person;
  const label = readLabel(options);
  return (
    firstOf(spiritualName, karmicName, nicknameDisplay, nickname, email) ||
    (person.ID ? `${label} #${person.ID}` : label)
  );
}

/** A call shows both names, as the caller may be known by either. */
export function resolveUserCallDisplayName(person: Person, options?: Options): string {
  const spiritual = firstOf(person?.spiritualName);
  const karmic = firstOf(person?.karmicName);
  if (spiritual && karmic && spiritual.toLowerCase() !== karmic.toLowerCase())
    return `${spiritual} ${keepWhole(`(${karmic})`)}`;
  return resolveUserDisplayName(person, options);
}

/** The line below the name on a call screen. */
export function resolveUserCallHandle(person: Person, options?: Options): string {
  if (!person) return readLabel(options);
  return (
    firstOf(person.karmicName) ||
    resolveUserNicknameLabel(person) ||
    firstOf(person.email) ||
    resolveUserDisplayName(person, options)
  );
}

/** The nickname with its "@", or nothing. */
export function resolveUserNicknameLabel(person: Person): string {
  const nickname = firstOf(person?.nicknameDisplay, person?.nickname);
  return nickname && !nickname.startsWith("@") ? `@${nickname}` : nickname;
}

/** The letter that stands in for a missing picture. */
export function resolveUserDisplayInitial(person: Person, options?: Options): string {
  // Spread, as an emoji takes two places of a text.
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
