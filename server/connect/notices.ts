/*
 * Builds and sends the notifications about applications, decisions, cancellations and safety
 * reports. The public methods pick the recipients, the wording and, where the default doesn't fit,
 * the screen to open, and they all end in `#notify`. That method reads the title from the stored
 * record, hides it from users who may not see the coordinator, sends the push and reports a change
 * to the live channel. Nothing is written to the opportunities here, so callers change the data
 * through `Opportunities` themselves.
 */
import type { User } from "core/session/user";
import type { ApplicationStatus } from "features/connect";
import { nameOf } from "../core/accounts";
import type { Core } from "../core/core";
import { leadTo, type Say } from "../core/pushes";
import type { Text } from "../core/texts";
import type { Opportunities, Opportunity, StoredOpportunity, Verdict } from "./opportunities";

type Way = ReturnType<typeof leadTo>;

/**
 * The `Record` type makes the compiler demand a text for each status, so a new status can't be
 * left without an answer.
 */
const answers: Record<ApplicationStatus, Text> = {
  pending: "Your application is being reviewed",
  approved: "Your application was approved",
  rejected: "Your application was not approved",
  attended: "Your participation was recorded. How was it?",
  completed: "This service is completed. Thank you!",
};

/** Notifications about opportunities. Each links to its opportunity. */
export class Notices {
  constructor(
    readonly core: Core,
    readonly store: Opportunities,
  ) {}

  tellOfApplication(opportunity: StoredOpportunity, applicant: User) {
    this.#notify(
      opportunity.creator,
      opportunity,
      (say, title) => [say("{name} would like to help", { name: nameOf(applicant) }), title],
      leadTo("ConnectModeration", { opportunityId: opportunity.id }),
    );
  }

  tellOfAnswer(opportunity: StoredOpportunity, applicant: number, status: ApplicationStatus, note: string) {
    // An applicant who may not see the coordinator doesn't get the coordinator's note either.
    const isHeard = this.core.people.maySee(applicant, opportunity.creator);
    // `Opportunities.get` refuses a rejected applicant who may not see the coordinator, so a link
    // to the details would lead to an error. That case opens the Connect home screen instead.
    const isOpen = isHeard || status !== "rejected";
    this.#notify(
      applicant,
      opportunity,
      (say, title) => [title, joinLines(say(answers[status]), isHeard ? note : "")],
      isOpen ? undefined : leadTo("ConnectHome"),
    );
  }

  tellOfDecision(opportunity: StoredOpportunity, moderator: User, verdict: Verdict, note: string) {
    // Moderators who decide on their own opportunity need no message about it.
    if (opportunity.creator !== moderator.ID)
      this.#notify(opportunity.creator, opportunity, (say, title) =>
        verdict === "approve"
          ? [say("Your service was approved"), say("People find “{title}” in Connect now", { title })]
          : [say("Your service was not approved"), joinLines(title, note)],
      );
    if (verdict === "reject")
      this.#notifyHelpers(opportunity, "The team has taken this service out of Connect");
  }

  /** A coordinator's opportunities are deleted with their account. */
  tellOfFarewell(coordinator: number) {
    // Must run before the account is removed: the foreign keys then delete the opportunities and
    // their applications, and nobody would be left to find here.
    for (const opportunity of this.store.listOf(coordinator))
      this.#notifyHelpers(
        opportunity,
        "This service is called off, as its coordinator has left Selvara",
        leadTo("ConnectHome"),
      );
  }

  /** Tells the helpers that the opportunity won't take place. */
  #notifyHelpers(opportunity: StoredOpportunity, text: Text, way?: Way) {
    // The empty status asks for all applications. Rejected, attended and completed ones are passed
    // over, as those people no longer wait for the service.
    for (const { user, status } of this.store.applicationsTo(opportunity.id, ""))
      if (status === "pending" || status === "approved")
        this.#notify(user, opportunity, (say, title) => [title, say(text)], way);
  }

  tellTeamOfDanger(opportunity: StoredOpportunity) {
    // A coordinator who belongs to the team is left out, so that the report doesn't reach the
    // person it may concern.
    for (const member of this.core.people.listTeam())
      if (member !== opportunity.creator)
        this.#notify(member, opportunity, (say, title) => [say("A participant felt unsafe"), title]);
  }

  /**
   * `write` gets the title and a `say` for the recipient's push, and returns title and body.
   * Passing undefined as `way` selects the default link to the opportunity.
   */
  #notify(
    user: number,
    { id, record, creator }: StoredOpportunity,
    write: (say: Say, title: string) => [title: string, body: string],
    way: Way = leadTo("ConnectOpportunityDetails", { opportunityId: id }),
  ) {
    const { people, pushes, live } = this.core;
    const about: Opportunity = JSON.parse(record);
    const isHeard = people.maySee(user, creator);
    pushes.send(user, (say) => {
      const [title, body] = write(say, isHeard ? about.title : say("Your application"));
      return {
        notification: { title, body },
        data: { type: "connect", ...way },
      };
    });
    live.tellChange(user, "connect");
  }
}

/**
 * Drops empty lines, so a missing note leaves no trailing line break.
 */
const joinLines = (...lines: string[]): string => lines.filter(Boolean).join("\n");
