/*
 * Registers the routes for browsing courses, fetching a module's exam and submitting answers, and
 * sets up the tutor beside them. Course matter comes from data in the program; only the results of
 * answers go to the database. A submission is marked on the server and then stored through the
 * same memory that the tutor reads, so an exam changes the weak topics and the questions of the
 * next tutor turn.
 */
import type { FastifyInstance } from "fastify";
import type { Core } from "../core/core";
import { Input } from "../core/input";
import { Refusal } from "../core/refusal";
import {
  courses,
  describeCourse,
  describeProgramme,
  describeQuestion,
  findRightOption,
  modules,
  type NumberedModule,
} from "./courses";
import { Memory } from "./memory";
import { tutor } from "./tutor";

/** The share of right answers needed to pass. */
const passMark = 0.6;

/** Courses whose modules end with an exam, and a tutor who explains them. */
export function education(api: FastifyInstance, core: Core) {
  // Created before the routes because its constructor makes the table, and handed to the tutor so
  // that both work on the same results.
  const memory = new Memory(core.db);
  tutor(api, core, memory);

  api.get("/education/courses", async ({ input, tradition, language }) => {
    // Both the query parameter and the request's tradition can narrow the list, and absent ones
    // are dropped. A course must match every name left: with none all courses are listed, and with
    // two different names the list is empty.
    const wanted = [input.word("organization"), tradition].filter(Boolean);
    return courses
      .filter(({ organization }) => wanted.every((name) => name === organization))
      .map((course) => describeCourse(course, language));
  });

  api.get("/education/courses/:id", async ({ input, language }) => {
    const id = input.id("id");
    const course = courses.find((one) => one.id === id);
    if (!course) throw new Refusal(404, "This course is no longer available");
    return describeProgramme(course, language);
  });

  api.get("/education/modules/:id/exams", async ({ input, language }) =>
    getModule(input.id("id")).questions.map((question) => describeQuestion(question, language)),
  );

  api.post("/education/modules/:id/submit", async ({ user, input }) => {
    const { questions } = getModule(input.id("id"));
    // Wrapping the record lets each answer be checked by question ID with the same input rules as
    // a whole request.
    const answers = new Input(input.record("answers"));
    // Goes through the module's own questions, not the submitted keys, so answers to foreign
    // questions are ignored and leaving some out doesn't shrink the total. All marks are worked
    // out before anything is stored, so input refused here leaves the earlier results untouched.
    const marks = questions.map((question) => ({
      question: question.id,
      isRight: answers.optionalId(String(question.id)) === findRightOption(question),
    }));
    // One transaction for the whole exam, so the weak topics are never worked out from half a
    // submission.
    core.db.transact(() => {
      for (const { question, isRight } of marks) memory.keep(user.ID, question, isRight);
    });
    const score = marks.filter(({ isRight }) => isRight).length;
    // For four questions, 3/4 = 0.75 passes and 2/4 = 0.5 doesn't. The comparison includes the
    // mark itself, so 3 of 5 is enough.
    return { passed: score / marks.length >= passMark, score, total_points: marks.length };
  });
}

/**
 * Shared by the exam and submit routes, so that an unknown ID ends in the same 404 in both, before
 * any answer is read or stored.
 */
function getModule(id: number): NumberedModule {
  const module = modules.find((one) => one.id === id);
  if (!module) throw new Refusal(404, "This module is no longer available");
  return module;
}
