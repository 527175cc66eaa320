import { longPractices } from "./long";
import { middlePractices } from "./middle";
import type { Energy, Minutes, Mood, Practice } from "./practice";
import { shortPractices } from "./short";

export interface State {
  mood: Mood;
  energy: Energy;
  minutes: Minutes;
}

export const practices: Record<Minutes, Practice[]> = {
  3: shortPractices,
  5: middlePractices,
  10: longPractices,
};

/** Days before a practice may repeat. */
const rest = 3;

/** The practice that suits the user best; among equals the one given longest ago. `given` begins with the latest. */
export function choosePractice({ mood, energy, minutes }: State, given: string[]): Practice {
  const suits = ({ moods, isLively }: Practice) =>
    (moods.includes(mood) ? 2 : 0) +
    (energy === "medium" || (energy === "high") === Boolean(isLively) ? 1 : 0);
  const daysSince = ({ name }: Practice) => {
    const index = given.indexOf(name);
    return index < 0 ? given.length : index;
  };
  const rested = practices[minutes].filter(({ name }) => !given.slice(0, rest).includes(name));
  const [best] = rested.sort((one, other) => suits(other) - suits(one) || daysSince(other) - daysSince(one));
  return best as Practice;
}
