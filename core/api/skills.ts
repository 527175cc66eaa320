/**
 * What a server may be able to do beyond what the app needs:
 * - `repeats`: it remembers each `x-request-id`, so what is sent again under the same one is done once;
 * - `prices`: it reads `x-seen-price`, and takes no other sum;
 * - `comments`: it keeps the words of a comment on a video circle;
 * - `hindiNews`: it has news in Hindi;
 * - `moments`: the `serverTime` of a match is the present moment, and it minds when an answer was given;
 * - `turns`: it takes no step from a page of a room that others have turned meanwhile;
 * - `zones`: it reads `x-time-zone`, and counts days by the device's own clock.
 */
export type Skill = "repeats" | "prices" | "comments" | "hindiNews" | "moments" | "turns" | "zones";

let heard: string[] = [];

/** The server names its skills with each answer. Nothing heard means none: no call waits for it. */
export function hearSkills(headers: Record<string, string>): void {
  heard = headers["x-skills"]?.split(/\s*,\s*/) ?? [];
}

export const hasSkill = (skill: Skill): boolean => heard.includes(skill);
