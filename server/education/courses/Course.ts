import type { Words } from "../../core/texts";

export interface Course {
  id: number;
  /** The tradition that teaches it, as people name theirs in their profile. */
  organization: string;
  /** What the course reads, by the library's code. */
  book?: string;
  cover: string;
  title: Words;
  description: Words;
  modules: Module[];
}

export interface Module {
  title: Words;
  description: Words;
  /** The matter in short, from which the tutor teaches. */
  lesson: Words;
  questions: Question[];
}

export interface Question {
  text: Words;
  /** Where one can read it up: "bg 2.22". */
  verse?: string;
  /** The right one stands first here, and nowhere else. */
  options: [Words, Words, Words];
}
