// As the server sends them.

export interface Course {
  ID: number;
  title: string;
  description: string;
  /** The tradition that teaches it. */
  organization: string;
  image_url?: string;
  /** Both only where one course was asked for. */
  scripture_book?: { code?: string; name_ru?: string; name_en?: string } | null;
  modules?: CourseModule[];
}

export interface CourseModule {
  ID: number;
  title: string;
  description: string;
}

export interface ExamQuestion {
  ID: number;
  text: string;
  /** The verse that it rests on. */
  verse_reference?: string;
  options: { ID: number; text: string }[];
}

/** The chosen option of each question, by their ids. */
export type ExamAnswers = Record<number, number>;

export interface ExamResult {
  passed: boolean;
  score: number;
  total_points: number;
}

export interface TutorStatus {
  enabled?: boolean;
}

export interface TutorTurn {
  message: string;
  /** What was said before, oldest first. */
  history: { role: "user" | "assistant"; content: string }[];
}

export interface TutorSource {
  id: string;
  title: string;
  sourceType: string;
}

export interface TutorReply {
  reply: string;
  assistant_context?: { sources?: TutorSource[] };
  weak_topics?: TutorWeakTopic[];
  model: string;
}

export interface TutorWeakTopic {
  topicLabel: string;
  /** From 0 to 1. */
  mastery: number;
}
