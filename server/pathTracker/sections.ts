import type { Words } from "../core/texts";
import type { Kind } from "./practices/practice";

/** The app's sections that the path introduces one after another, with their displayed names. */
export const sections = {
  multimedia: { en: "Media", ru: "Медиа", hi: "मीडिया" },
  education: { en: "Education", ru: "Обучение", hi: "शिक्षा" },
  seva: { en: "Seva", ru: "Сева", hi: "सेवा" },
  news: { en: "News", ru: "Новости", hi: "समाचार" },
  video_circles: { en: "Circles", ru: "Кружки", hi: "सर्कल" },
  services: { en: "Services", ru: "Услуги", hi: "सेवाएँ" },
} satisfies Record<string, Words>;

export type Section = keyof typeof sections;
export const sectionIds = Object.keys(sections) as Section[];

export const isSection = (name: string): name is Section => Object.hasOwn(sections, name);

/** The section that goes with a kind of practice. */
const related: Partial<Record<Kind, Section>> = {
  singing: "multimedia",
  reading: "education",
  service: "seva",
  writing: "video_circles",
};

/** A section that the user hasn't opened yet; undefined once they know them all. */
export function suggestSection(kind: Kind, opened: string[]): Section | undefined {
  const wish = related[kind];
  const unseen = sectionIds.filter((id) => !opened.includes(id));
  return unseen.find((id) => id === wish) ?? unseen[0];
}
