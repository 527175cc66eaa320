import type { User } from "core/session/user";
import { nameOf } from "../core/accounts";
import { type Language, say, type Text } from "../core/texts";
import { townOf } from "../outside/placeNames";
import { split } from "./members";

/**
 * A placeholder for an astrologer's reading: lists what two profiles have in common, without revealing what their
 * cards hide.
 */
export function readCompatibility(one: User, other: User, language: Language): string {
  const shares = (name: "madh" | "yogaStyle" | "guna") => !!one[name] && one[name] === other[name];
  const care = split(one.loveLanguages).some((kind) => split(other.loveLanguages).includes(kind));
  const elements = [one.elementalPrimary, other.elementalPrimary];
  const finds: [boolean, Text][] = [
    [shares("madh"), "You walk in the same tradition. What is holy to one needs no explaining to the other."],
    [shares("yogaStyle"), "You practice in the same way, and a shared morning is a good beginning."],
    [shares("guna"), "Your natures are close: it will be easy to keep the same pace."],
    [care, "You show care in the same way, and that is half of understanding."],
    [
      elements.every(Boolean) && elements[0] === elements[1],
      "Your elements are alike. You will recognize each other at once, and need patience with the same faults.",
    ],
    [
      elements.every(Boolean) && elements[0] !== elements[1],
      "Your elements differ: where one hurries, the other steadies.",
    ],
    [
      !!one.city && townOf(one.city) === townOf(other.city),
      "You live in the same city: a first talk over tea takes no more than an evening.",
    ],
  ];
  const found = finds.flatMap(([holds, text]) => (holds ? [text] : []));
  const middle: Text[] =
    found.length > 0 ? found : ["Your paths differ, so you have much to tell each other."];
  return [
    say(language, "You and {name}", { name: nameOf(other) }),
    ...middle.map((text) => say(language, text)),
    say(language, "The stars only hint. What two people can be to each other shows in a calm, honest talk."),
  ].join("\n\n");
}
