/*
 * Gathers the courses into one catalogue, numbers everything in them, and shapes them for the app
 * in one language. The course files hold plain data without ids below the course; ids for modules,
 * questions and options are computed here from their positions. `modules` is a flat list built
 * once on loading, while the describing functions pick the texts of one language on each call.
 * Options get their ids only when a question is described or its right option is looked up, and
 * both go through the same arrangement, so the ids agree.
 */
import type { Language } from "../core/texts";
import { books } from "../library/books";
import { bhagavatam } from "./courses/bhagavatam";
import type { Course, Module, Question } from "./courses/Course";
import { gita } from "./courses/gita";
import { kitchen } from "./courses/kitchen";
import { practice } from "./courses/practice";

/**
 * The order here sets the order of `modules`, but not the ids, which start from each course's own
 * `id`. That `id` must therefore be unique among the courses.
 */
export const courses: Course[] = [gita, practice, bhagavatam, kitchen];

/** Each level adds a digit to the id: course 1, module 11, question 111, option 1111. */
const numberItems = <Item extends object>(id: number, items: Item[]) =>
  items.map((item, index) => ({ ...item, id: id * 10 + index + 1 }));

/**
 * The second module of course 1 gets id 12, and its first question 121. Ids depend on position: a
 * new item at the end leaves the others alone, but one in the middle renumbers all that follow.
 * Keep each list to nine items at most, because a tenth no longer fits in one digit: an eleventh
 * question of module 11 would get 11 * 10 + 11 = 121, the id of the first question of module 12.
 */
export const modules = courses.flatMap((course) =>
  numberItems(course.id, course.modules).map((module) => ({
    ...module,
    course: course.id,
    questions: numberItems(module.id, module.questions),
  })),
);

/**
 * Derived from the value, so it follows any change in the mapping above. Its `course` is the id of
 * the course, not the course itself.
 */
export type NumberedModule = (typeof modules)[number];
/**
 * The plain course types have no ids. This type makes the functions below accept only questions
 * that have been numbered, since the ids of the options are built on the question's id.
 */
type Numbered<Item> = Item & { id: number };

/**
 * Picks fields by name instead of spreading the course, so that lessons, questions and the order
 * of their options don't reach the app through it. A new field in `Course` stays out of the answer
 * until it is added here.
 */
export const describeCourse = (
  { id, organization, cover, title, description }: Course,
  language: Language,
) => ({
  ID: id,
  organization,
  title: title[language],
  description: description[language],
  image_url: `/uploads/${cover}`,
});

/**
 * Adds the book and the modules to the short description. Modules are numbered again from
 * `course.modules`, with the same start and order as in `modules`, so both places give the same
 * ids. Lessons and questions are left out.
 */
export function describeProgramme(course: Course, language: Language) {
  // A course without a book, or with a code that the library doesn't have, gets no
  // `scripture_book`; the undefined field disappears in JSON. A book is given with both its
  // Russian and English names, whatever the language.
  const book = books.find(({ code }) => code === course.book);
  return {
    ...describeCourse(course, language),
    scripture_book: book && { code: book.code, name_ru: book.name.ru, name_en: book.name.en },
    modules: numberItems<Module>(course.id, course.modules).map(({ id, title, description }) => ({
      ID: id,
      title: title[language],
      description: description[language],
    })),
  };
}

/**
 * Nothing in the result marks the right option. The options are sorted by their English text in
 * every language, so an option keeps its id when the user switches languages.
 */
export const describeQuestion = (question: Numbered<Question>, language: Language) => ({
  ID: question.id,
  text: question.text[language],
  verse_reference: nameVerse(question.verse, language),
  options: arrangeOptions(question).map(({ id, text }) => ({ ID: id, text: text[language] })),
});

/**
 * The right option is the first one in the course file, and this finds the id it has after
 * sorting. For question 111 the English texts sort as "With a lamp…" (1111), "With a river…"
 * (1112) and "With changing…" (1113), so the answer is 1113. Texts are compared as objects, not by
 * their words, so the arrangement has to pass on the same objects and not copies. It also has to
 * leave `question.options` unsorted, or its first item would no longer be the right one.
 */
export const findRightOption = (question: Numbered<Question>): number | undefined =>
  arrangeOptions(question).find(({ text }) => text === question.options[0])?.id;

/** A fixed order that doesn't reveal the right option. */
const arrangeOptions = ({ id, options }: Numbered<Question>) =>
  numberItems(
    id,
    options.toSorted((one, other) => (one.en < other.en ? -1 : 1)).map((text) => ({ text })),
  );

/** Expands the book's code: "bg 2.22" becomes "Bhagavad-gita 2.22". */
function nameVerse(verse: string | undefined, language: Language): string | undefined {
  // Splits "bg 2.22" at the space into the code "bg" and the place "2.22". Without a verse both
  // are undefined, no book matches, and the function returns undefined. The place must not contain
  // a space, since anything after a second one would be dropped.
  const [code, place] = verse?.split(" ") ?? [];
  const book = books.find((one) => one.code === code);
  // A code that no book has gives undefined rather than a half-finished reference. The code comes
  // from the verse itself, so a question can quote a book other than the one its course reads.
  return book && `${book.name[language]} ${place}`;
}
