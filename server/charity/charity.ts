/*
 * Registers the charity routes and shapes what clients see of projects and donations. Projects
 * come from the constant list in projects.ts, while storing, paying and refunding are left to the
 * Donations class. The routes read the input, turn times relative to now into stamps, and hide
 * donors where needed. The demo donations are registered here as well, under "charity".
 */
import type { User } from "core/session/user";
import type { FastifyInstance } from "fastify";
import type { CharityEvidenceItem, CharityProject, Donation, KarmaFeedItem } from "features/charity";
import { nameOf } from "../core/accounts";
import type { Core } from "../core/core";
import { Donations, type StoredDonation } from "./donations";
import { addPastDonations } from "./pastDonations";
import { findProject, type Project, projects } from "./projects";

/**
 * In milliseconds, like clock.now().
 */
const day = 24 * 3_600_000;

export function charity(api: FastifyInstance, core: Core) {
  const { accounts, clock, db, people } = core;
  // Creating this also creates the table, so it comes before any route can use it.
  const donations = new Donations(core);
  core.demo.set("charity", (people) => addPastDonations(donations, people));

  api.get("/charity/projects", async ({ tradition }): Promise<{ projects: CharityProject[] }> => {
    return { projects: listProjects(tradition).map(describe) };
  });

  api.get("/charity/projects/:id", async ({ input }): Promise<CharityProject> => {
    return describe(findProject(input.id("id")));
  });

  api.get("/charity/evidence/:id", async ({ input }): Promise<{ evidence: CharityEvidenceItem[] }> => {
    const project = findProject(input.id("id"));
    // Evidence has no stored id: the third item of project 2 gets 202. The ids are distinct as
    // long as a project has at most 100 items, and they shift if items are reordered.
    const evidence = project.evidence.map(({ daysAgo, ...item }, index) => {
      return { ...item, id: project.id * 100 + index, createdAt: clock.stamp(clock.now() - daysAgo * day) };
    });
    return { evidence };
  });

  api.get("/charity/karma-feed", async ({ user, input, tradition }): Promise<{ feed: KarmaFeedItem[] }> => {
    const only = input.optionalId("projectId");
    // The project id narrows the list of the chosen tradition. A project outside that tradition
    // therefore gives an empty feed and no error.
    const shown = listProjects(tradition).flatMap(({ id }) => (only && only !== id ? [] : id));
    return { feed: donations.to(shown, input.page().limit).map((gift) => tellOfGift(gift, user)) };
  });

  api.post("/charity/donate", async ({ user, input }) => {
    // An unknown project is refused first. Whether the amount is whole and large enough is checked
    // in donations.give.
    const gift = {
      project: findProject(input.id("projectId")),
      amount: input.requiredNumber("amount"),
      includeTips: input.flag("includeTips"),
      message: input.text("karmaMessage", 1000).trim(),
      isAnonymous: input.flag("isAnonymous"),
    };
    return { id: donations.give(user.ID, gift) };
  });

  api.get("/charity/my-donations", async ({ user, input }): Promise<{ donations: Donation[] }> => {
    const wanted = input.text("status", 100);
    // The status follows from the clock and isn't a column, so the filter runs after the rows are
    // described. An empty status keeps all.
    return { donations: donations.of(user.ID).filter(({ status }) => !wanted || status === wanted) };
  });

  api.post("/charity/refund/:id", async ({ user, input }) =>
    db.transact(() => {
      // The check of the status and the refund share one transaction. The refund opens another
      // inside it, so transact has to allow nesting.
      donations.takeBack(user.ID, input.id("id"));
      return { ok: true };
    }),
  );

  function describe(project: Project): CharityProject {
    // These four fields stay on the server. A field added to Project for internal use has to be
    // taken out here too, or it goes to clients with the rest.
    const { tradition, earlier, reportDueInDays, evidence, ...shown } = project;
    // A negative number of days gives a date in the past: -4 means the report was due four days
    // ago.
    const nextReportDue = clock.stamp(clock.now() + reportDueInDays * day);
    return { ...shown, ...donations.sumOf(project), nextReportDue };
  }

  /** Hides the name of anonymous donors. */
  function tellOfGift(gift: StoredDonation, reader: User): KarmaFeedItem {
    // The donor is null once the account is deleted; such a gift keeps its message but has no
    // name. If the reader may not see the donor, name and message are both blank, yet the amount
    // stays. An anonymous gift hides only the name and picture.
    const { donor, amount, message, isAnonymous, createdAt } = gift;
    const isHeard = !donor || people.maySee(reader.ID, donor);
    const person = donor && !isAnonymous && isHeard ? accounts.find(donor) : undefined;
    return {
      donorName: person ? nameOf(person) : "",
      donorAvatar: person?.avatarUrl ?? "",
      createdAt: clock.stamp(createdAt),
      amount,
      message: isHeard ? message : "",
    };
  }
}

/**
 * An empty tradition selects all projects.
 */
function listProjects(wanted: string): Project[] {
  return projects.filter(({ tradition }) => !wanted || tradition === wanted);
}
