import type { Words } from "../../core/texts";

export interface Course {
  id: number;
  /** The tradition, spelled as in users' profiles. */
  organization: string;
  /** The library's code of the book that the course reads. */
  book?: string;
  cover: string;
  title: Words;
  description: Words;
  modules: Module[];
}

export interface Module {
  title: Words;
  description: Words;
  /** A summary, on which the tutor's explanations are based. */
  lesson: Words;
  questions: Question[];
}

export interface Question {
  text: Words;
  /** The verse with the answer: "bg 2.22". */
  verse?: string;
  /** The right one comes first. The app gets them in another order. */
  options: [Words, Words, Words];
}
