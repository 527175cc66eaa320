import type { Database } from "../core/database";
import type { Language } from "../core/texts";
import { modules, type NumberedModule } from "./courses";

/** The result of each user's last answer to every question, from which the tutor knows their weak topics. */
export class Memory {
  readonly #db: Database;

  constructor(db: Database) {
    this.#db = db;
    db.exec(`
      CREATE TABLE IF NOT EXISTS exam_answers (
        user INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
        question INTEGER NOT NULL,
        isRight INTEGER NOT NULL,
        PRIMARY KEY (user, question)
      ) WITHOUT ROWID;
    `);
  }

  keep(user: number, question: number, isRight: boolean) {
    this.#db.run("INSERT OR REPLACE INTO exam_answers VALUES (?, ?, ?)", user, question, isRight);
  }

  forget(user: number) {
    this.#db.run("DELETE FROM exam_answers WHERE user = ?", user);
  }

  /** Modules whose last exam had wrong answers, weakest first. */
  listWeakTopics(user: number, language: Language) {
    const answers = this.#read(user);
    return modules
      .filter(({ questions }) => questions.some(({ id }) => answers.has(id)))
      .map(({ title, questions }) => ({
        topicLabel: title[language],
        mastery: questions.filter(({ id }) => answers.get(id)).length / questions.length,
      }))
      .filter(({ mastery }) => mastery < 1)
      .sort((one, other) => one.mastery - other.mastery);
  }

  /** A question that the user hasn't answered correctly yet. */
  chooseQuestion(user: number, { questions }: NumberedModule) {
    const answers = this.#read(user);
    return questions.find(({ id }) => !answers.get(id)) ?? questions[0];
  }

  #read(user: number): Map<number, boolean> {
    const sql = "SELECT question, isRight FROM exam_answers WHERE user = ?";
    const rows = this.#db.all<{ question: number; isRight: number }>(sql, user);
    return new Map(rows.map(({ question, isRight }) => [question, isRight === 1]));
  }
}
