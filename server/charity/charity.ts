import type { User } from "core/session/user";
import type { FastifyInstance } from "fastify";
import type { CharityEvidenceItem, CharityProject, Donation, KarmaFeedItem } from "features/charity";
import { nameOf } from "../core/accounts";
import type { Core } from "../core/core";
import type { Input } from "../core/input";
import { Refusal } from "../core/refusal";
import { retellDonations } from "./pastDonations";
import { type Project, projects } from "./projects";

const day = 24 * 3_600_000;
/** How long people can take their donation back. */
const timeToThink = day;

interface Row {
  id: number;
  donor: number | null;
  project: number;
  amount: number;
  tip: number;
  message: string;
  isAnonymous: number;
  createdAt: number;
  refundedAt: number | null;
}

export interface Gift {
  project: Project;
  amount: number;
  includeTips?: boolean;
  message?: string;
  isAnonymous?: boolean;
}

export function charity(api: FastifyInstance, core: Core) {
  const { accounts, clock, db, repeats, wallet } = core;
  db.exec(`
    CREATE TABLE IF NOT EXISTS donations (
      id INTEGER PRIMARY KEY AUTOINCREMENT,
      donor INTEGER REFERENCES users ON DELETE SET NULL,
      project INTEGER NOT NULL,
      amount INTEGER NOT NULL,
      tip INTEGER NOT NULL,
      message TEXT NOT NULL,
      isAnonymous INTEGER NOT NULL,
      createdAt INTEGER NOT NULL,
      refundedAt INTEGER
    );
    CREATE INDEX IF NOT EXISTS donations_of_donor ON donations (donor, createdAt);
    CREATE INDEX IF NOT EXISTS donations_to_project ON donations (project, createdAt);
  `);
  core.demo.set("charity", (people) => retellDonations(people, give, giveBack));

  api.get(
    "/charity/projects",
    async ({ user, input }): Promise<{ projects: CharityProject[] }> => ({
      projects: listProjects(user, input).map(describe),
    }),
  );

  api.get("/charity/projects/:id", async ({ input }): Promise<CharityProject> => {
    return describe(findProject(input.id("id")));
  });

  api.get("/charity/evidence/:id", async ({ input }): Promise<{ evidence: CharityEvidenceItem[] }> => {
    const { evidence } = findProject(input.id("id"));
    return {
      evidence: evidence.map(({ daysAgo, ...item }, index) => ({
        ...item,
        id: index + 1,
        createdAt: clock.stamp(clock.now() - daysAgo * day),
      })),
    };
  });

  api.get("/charity/karma-feed", async ({ user, input }): Promise<{ feed: KarmaFeedItem[] }> => {
    const only = input.optionalId("projectId");
    const shown = listProjects(user, input).flatMap(({ id }) => (only && only !== id ? [] : id));
    const rows = db.all<Row>(
      `SELECT * FROM donations WHERE refundedAt IS NULL AND project IN (SELECT value FROM json_each(?))
       ORDER BY createdAt DESC, id DESC LIMIT ?`,
      JSON.stringify(shown),
      input.page().limit,
    );
    return { feed: rows.map(tellOfGift) };
  });

  api.post("/charity/donate", async ({ user, input, deedId }) => {
    const gift = {
      project: findProject(input.id("projectId")),
      amount: input.requiredNumber("amount"),
      includeTips: input.flag("includeTips"),
      message: input.text("karmaMessage", 1000).trim(),
      isAnonymous: input.flag("isAnonymous"),
    };
    return repeats.once(user.ID, deedId, () => ({ id: give(user.ID, gift, clock.now()) }));
  });

  api.get("/charity/my-donations", async ({ user, input }): Promise<{ donations: Donation[] }> => {
    const rows = db.all<Row>(
      "SELECT * FROM donations WHERE donor = ? ORDER BY createdAt DESC, id DESC",
      user.ID,
    );
    const status = input.text("status", 100);
    return { donations: rows.map(toDonation).filter((donation) => !status || donation.status === status) };
  });

  api.post("/charity/refund/:id", async ({ user, input, deedId }) =>
    repeats.once(user.ID, deedId, () => {
      const row = db.get<Row>("SELECT * FROM donations WHERE id = ? AND donor = ?", input.id("id"), user.ID);
      if (!row || toDonation(row).status !== "pending")
        throw new Refusal(409, "This donation can't be returned any more");
      giveBack(user.ID, row.id, clock.now());
      return { ok: true };
    }),
  );

  function give(
    donor: number,
    { project, amount, includeTips, message, isAnonymous }: Gift,
    at: number,
  ): number {
    const least = project.minDonation || 10;
    if (!Number.isSafeInteger(amount) || amount < least)
      throw new Refusal(400, "Please give a whole amount of at least {least} QMX", { values: { least } });
    // One twentieth, halves up.
    const tip = includeTips ? Math.floor((amount + 10) / 20) : 0;
    return db.transact(() => {
      const { id } = db.run(
        `INSERT INTO donations (donor, project, amount, tip, message, isAnonymous, createdAt)
         VALUES (?, ?, ?, ?, ?, ?, ?)`,
        donor,
        project.id,
        amount,
        tip,
        message ?? "",
        isAnonymous ?? false,
        at,
      );
      const words = { description: "Donation: {about}", about: project.title, at } as const;
      wallet.spend(donor, { deed: `donation:${id}`, amount: amount + tip, ...words });
      return id;
    });
  }

  function giveBack(donor: number, id: number, at: number) {
    db.transact(() => {
      const row = db.get<Row>("UPDATE donations SET refundedAt = ? WHERE id = ? RETURNING *", at, id) as Row;
      const about = findProject(row.project).title;
      wallet.giveBack(donor, `donation:${id}`, { description: "Donation returned: {about}", about, at });
    });
  }

  function describe({ math, earlier, reportDueInDays, evidence, ...project }: Project): CharityProject {
    const given = db.get<{ amount: number; donations: number }>(
      `SELECT coalesce(sum(amount), 0) AS amount, count(*) AS donations FROM donations
       WHERE project = ? AND refundedAt IS NULL`,
      project.id,
    );
    return {
      ...project,
      raisedAmount: earlier.amount + (given?.amount ?? 0),
      donationsCount: earlier.donations + (given?.donations ?? 0),
      nextReportDue: clock.stamp(clock.now() + reportDueInDays * day),
    };
  }

  function toDonation({ id, project, amount, tip, message, createdAt, refundedAt }: Row): Donation {
    const end = createdAt + timeToThink;
    const { title, organization } = findProject(project);
    return {
      id,
      status: refundedAt ? "refunded" : clock.now() < end ? "pending" : "confirmed",
      amount,
      tipsAmount: tip,
      totalPaid: amount + tip,
      karmaMessage: message,
      createdAt: clock.stamp(createdAt),
      canRefundUntil: clock.stamp(end),
      project: { title, organization: { name: organization.name } },
    };
  }

  /** Who wants to stay unknown does. */
  function tellOfGift({ donor, amount, message, isAnonymous, createdAt }: Row): KarmaFeedItem {
    const person = donor && !isAnonymous ? accounts.find(donor) : undefined;
    return {
      donorName: person ? nameOf(person) : "",
      donorAvatar: person?.avatarUrl ?? "",
      createdAt: clock.stamp(createdAt),
      amount,
      message,
    };
  }
}

/** God mode looks at the projects of one tradition. */
function listProjects(user: User, input: Input): Project[] {
  const wanted = user.godModeEnabled ? input.text("math", 300) : "";
  return projects.filter(({ math }) => !wanted || math === wanted);
}

function findProject(wanted: number): Project {
  const project = projects.find(({ id }) => id === wanted);
  if (!project) throw new Refusal(404, "This project is not there any more");
  return project;
}
