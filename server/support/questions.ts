import type { PreacherQuestion, QuestionVote } from "core/support/supportRecords";
import type { FastifyInstance } from "fastify";
import type { Core } from "../core/core";
import { maySee } from "../core/people";
import { Refusal } from "../core/refusal";

interface QuestionRow {
  id: number;
  subject: string;
  text: string;
  voteCount: number;
  myVote: number;
  createdAt: number;
}

/** Questions to preachers are tickets whose beginning is public, and which users can vote for. */
export function questions(api: FastifyInstance, { db, clock }: Core) {
  api.get(
    "/support/preachers/:id/questions",
    async ({ user, input }): Promise<{ questions: PreacherQuestion[] }> => {
      const { limit, offset } = input.page();
      const rows = db.all<QuestionRow>(
        `SELECT id, subject, createdAt,
         (SELECT text FROM support_messages WHERE ticket = support_tickets.id ORDER BY id LIMIT 1) AS text,
         (SELECT count(*) FROM question_votes WHERE ticket = support_tickets.id) AS voteCount,
         EXISTS (SELECT 1 FROM question_votes WHERE ticket = support_tickets.id AND user = ?1) AS myVote
       FROM support_tickets WHERE preacher = ?2 AND ${maySee("?1", "preacher")} AND ${maySee("?1", "coalesce(user, 0)")}
       ORDER BY voteCount DESC, id DESC LIMIT ?3 OFFSET ?4`,
        user.ID,
        input.id("id"),
        limit,
        offset,
      );
      return {
        questions: rows.map(({ text, myVote, createdAt, ...question }) => ({
          ...question,
          excerpt: text.length > 200 ? `${text.slice(0, 199)}…` : text,
          myVote: myVote === 1,
          createdAt: clock.stamp(createdAt),
        })),
      };
    },
  );

  api.post("/support/tickets/:id/vote", async ({ user, input }): Promise<QuestionVote> => {
    const id = input.id("id");
    const isQuestion = db.get("SELECT 1 FROM support_tickets WHERE id = ? AND preacher IS NOT NULL", id);
    if (!isQuestion) throw new Refusal(404, "This question is no longer available");

    const had = db.run("DELETE FROM question_votes WHERE ticket = ? AND user = ?", id, user.ID).changes > 0;
    const voted = input.has("value") ? input.flag("value") : !had;
    if (voted) db.insert("question_votes", { ticket: id, user: user.ID });
    const votes = db.get<{ votes: number }>(
      "SELECT count(*) AS votes FROM question_votes WHERE ticket = ?",
      id,
    );
    return { voted, votes: votes?.votes ?? 0 };
  });
}
