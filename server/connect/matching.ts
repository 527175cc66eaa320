/*
 * Rates how well an opportunity suits a user, in percent, and collects the reasons in the reader's
 * language. `match` tests each condition in a table, adds the points of those that hold to a base
 * score and translates their texts. City and interest tests sit in helpers, and `isNear` is
 * exported so that the feed can filter and sort by the same rule.
 */
import { createSearch } from "core/words";
import type { ConnectProfile } from "features/connect";
import type { Language, Text, Values } from "../core/texts";
import { say } from "../core/texts";
import { readCity } from "../outside/placeNames";
import type { Opportunity } from "./opportunities";

type Wishes = Pick<
  ConnectProfile,
  "city" | "interests" | "needsMentor" | "wantsCompany" | "quietServicePreferred" | "hasTransport"
>;

/**
 * `why` follows the order of the table in `match`, not the number of points.
 */
interface Match {
  /** In percent. */
  score: number;
  why: string[];
}

/**
 * Points start here, so an opportunity with no fitting reason still shows 40.
 */
const defaultScore = 40;
const highestScore = 99;

/** How well an opportunity suits a user, with the reasons. */
export function match(opportunity: Opportunity, wishes: Wishes, language: Language): Match {
  const { city, newcomerFriendly, mentorAvailable, participationModes, category } = opportunity;
  const isSocial = participationModes.includes("social");
  const interest = findInterest(opportunity, wishes.interests);
  // Near city, a shared interest and a welcome for newcomers give 40 + 25 + 20 + 5 = 90. The first
  // two rows exclude each other, because `isNear` is false for an empty city.
  const reasons: [fits: boolean, points: number, text: Text, values?: Values][] = [
    [isNear(city, wishes.city), 25, "In your city"],
    [city === "", 10, "You can join from anywhere"],
    [interest !== undefined, 20, "Close to your heart: {interest}", { interest: interest ?? "" }],
    [wishes.hasTransport && category === "transport", 15, "Your transport helps"],
    [wishes.needsMentor && mentorAvailable, 10, "A mentor is at your side"],
    [wishes.wantsCompany && isSocial, 10, "You won't be alone"],
    [wishes.quietServicePreferred && !isSocial, 10, "Quiet work"],
    [newcomerFriendly, 5, "Newcomers are welcome"],
  ];
  const fitting = reasons.filter(([fits]) => fits);
  const score = fitting.reduce((sum, [, points]) => sum + points, defaultScore);
  return {
    score: Math.min(score, highestScore),
    why: fitting.map(([, , text, values]) => say(language, text, values)),
  };
}

/**
 * An empty city on either side is never near, so online opportunities don't earn the points for
 * the user's own city.
 */
export const isNear = (city: string, wanted: string): boolean =>
  wanted.trim() !== "" && city !== "" && readCity(wanted)(city);

/** Search terms for the predefined kinds of service, as users name them among their interests. */
const kinds: Record<string, string> = {
  harinama: "harinama kirtan singing music харинама киртан пение музыка фисгармония हरिनाम कीर्तन संगीत",
  prasadam: "prasadam cooking kitchen baking прасад прасадам кухня готовка выпечка кулинария प्रसाद रसोई भोजन",
  transport: "transport driving car транспорт машина вождение परिवहन गाड़ी",
  media: "media photography film медиа фотография фото видео съёмка मीडिया फ़ोटोग्राफ़ी",
  festival: "festival holidays фестиваль праздники उत्सव",
};

/**
 * Returns the first match in the user's own order. Entries of one or two characters are skipped,
 * and so is the empty one that splitting an empty list of interests leaves.
 */
function findInterest(opportunity: Opportunity, interests: string[]): string | undefined {
  const { title, description, category } = opportunity;
  return interests.find(
    (interest) =>
      interest.trim().length > 2 && createSearch(interest)(title, description, category, kinds[category]),
  );
}
