import type { Contact } from "core/directory/contact";
import { createSearch } from "core/words";
import type { ChannelMember } from "../channelRecords";
import { toPositiveInt } from "../toPositiveInt";

const maxSuggestions = 8;

/** Reads a user id or, where allowed, a nickname. */
export function readPerson(
  typed: string,
  hasNicknames: boolean,
): { userId: number } | { nickname: string } | undefined {
  const text = typed.trim();
  const userId = toPositiveInt(text);
  if (userId) return { userId };
  const isNickname = text.startsWith("@") || /[a-z_.]/i.test(text);
  return hasNicknames && isNickname ? { nickname: text } : undefined;
}

/** Directory entries that match the input and aren't in the team yet. */
export function suggestPeople(typed: string, people: Contact[], members: ChannelMember[]): Contact[] {
  if (!typed.trim()) return [];
  const isWanted = createSearch(typed);
  const team = new Set(members.map(({ userId }) => userId));
  return people
    .filter(({ ID, karmicName, spiritualName, nickname, email }) => {
      const isMeant = String(ID) === typed.trim() || isWanted(karmicName, spiritualName, nickname, email);
      return isMeant && !team.has(ID);
    })
    .slice(0, maxSuggestions);
}
