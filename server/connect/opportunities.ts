/*
 * Stores volunteering opportunities, communities, applications and preferences in SQLite, and
 * decides who may see or change them. Details live as JSON in `record`, while the fields that
 * queries and rules need have columns of their own. Most actions on one opportunity begin with
 * `get`, which refuses readers who may not see it, and then check their own conditions before
 * writing. Reading methods pass rows through `#describe`, which adds the score from `match`.
 * Methods that change something return the row, so that the caller can notify the people
 * concerned.
 */
import { isStaff, type User } from "core/session/user";
import { createSearch } from "core/words";
import type {
  ApplicationStatus,
  ConnectCommunity,
  ConnectFeed,
  ConnectOpportunityPage,
  ConnectProfile,
  ConnectSourceLink,
  ConnectTrustSummary,
  FeedbackFlags,
  OpportunityRequest,
  OpportunityStatus,
} from "features/connect";
import type { Core } from "../core/core";
import type { Input } from "../core/input";
import { maySee } from "../core/people";
import { Refusal } from "../core/refusal";
import { type Language, say, type Text } from "../core/texts";
import { labelsOf } from "../core/words";
import { isNear, match } from "./matching";

/**
 * This is what `record` holds as JSON. Ids, status and moderation data are kept in columns
 * instead.
 */
export interface Opportunity extends OpportunityRequest {
  district?: string;
  sourceLink?: ConnectSourceLink;
}

/** Type and verification are translated for the reader. */
export interface Community extends Omit<ConnectCommunity, "id"> {
  communityType: Text;
  verificationStatus: Text;
}

/**
 * `moderatedAt` and `moderator` are null until a decision. `moderator` becomes null again when
 * that account is deleted, while the time stays.
 */
export interface StoredOpportunity {
  id: number;
  creator: number;
  community: number | null;
  record: string;
  status: OpportunityStatus;
  createdAt: number;
  moderationNote: string;
  moderatedAt: number | null;
  moderator: number | null;
}

export type Verdict = "approve" | "reject";

/**
 * The table allows one application per user and opportunity, so applying again replaces the row
 * and gives it a new id.
 */
interface StoredApplication {
  id: number;
  opportunity: number;
  user: number;
  message: string;
  status: ApplicationStatus;
  reviewNote: string;
}

interface Reader {
  user: User;
  language: Language;
}

/** Allowed status changes of an application. */
const moves: Record<ApplicationStatus, ApplicationStatus[]> = {
  pending: ["approved", "rejected"],
  approved: ["attended", "completed", "rejected"],
  attended: ["completed"],
  completed: [],
  rejected: [],
};

/** Awaiting approval, or sent back by the team. */
const hidden: OpportunityStatus[] = ["moderation", "paused"];

/** Volunteering opportunities with their applications and feedback. */
export class Opportunities {
  /**
   * Deleting a user also deletes their opportunities, applications and preferences, and deleting
   * an opportunity deletes its applications. Deleting a community merely clears the reference to
   * it.
   */
  constructor(readonly core: Core) {
    core.db.exec(`
      CREATE TABLE IF NOT EXISTS connect_communities (
        id INTEGER PRIMARY KEY AUTOINCREMENT,
        record TEXT NOT NULL
      );
      CREATE TABLE IF NOT EXISTS connect_opportunities (
        id INTEGER PRIMARY KEY AUTOINCREMENT,
        creator INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
        community INTEGER REFERENCES connect_communities ON DELETE SET NULL,
        record TEXT NOT NULL,
        status TEXT NOT NULL DEFAULT 'moderation',
        createdAt INTEGER NOT NULL,
        moderationNote TEXT NOT NULL DEFAULT '',
        moderatedAt INTEGER,
        moderator INTEGER REFERENCES users ON DELETE SET NULL
      );
      CREATE INDEX IF NOT EXISTS connect_opportunities_by_status ON connect_opportunities (status);
      CREATE INDEX IF NOT EXISTS connect_opportunities_of_creator ON connect_opportunities (creator);
      CREATE TABLE IF NOT EXISTS connect_applications (
        id INTEGER PRIMARY KEY AUTOINCREMENT,
        opportunity INTEGER NOT NULL REFERENCES connect_opportunities ON DELETE CASCADE,
        user INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
        message TEXT NOT NULL,
        status TEXT NOT NULL DEFAULT 'pending',
        reviewNote TEXT NOT NULL DEFAULT '',
        UNIQUE (opportunity, user)
      );
      CREATE TABLE IF NOT EXISTS connect_profiles (
        user INTEGER PRIMARY KEY REFERENCES users ON DELETE CASCADE,
        profile TEXT NOT NULL
      );
    `);
  }

  addCommunity(community: Community): number {
    return this.core.db.insert("connect_communities", { record: JSON.stringify(community) }).id;
  }

  /**
   * The status isn't passed, so the column's default puts each new opportunity into moderation.
   */
  add(creator: number, opportunity: Opportunity, createdAt = this.core.clock.now()): number {
    return this.core.db.insert("connect_opportunities", {
      creator,
      record: JSON.stringify(opportunity),
      createdAt,
    }).id;
  }

  /** Online opportunities match every city, because participants can live anywhere. */
  feed(reader: Reader, input: Input): ConnectFeed {
    const { user } = reader;
    // Filters are trimmed and lowercased. An empty one counts as not set in the checks on city,
    // level and format.
    const word = (name: string) => input.text(name, 300).trim().toLowerCase();
    const city = word("city");
    const isOfCategory = createSearch(word("category"));
    const [entryLevel, format] = [word("entryLevel"), word("participationFormat")];
    const isOn = (name: string) => word(name) === "true";
    const profile = this.profileOf(user.ID);
    // The city for sorting: the one asked for, else the one in the preferences, else the one in
    // the account.
    const home = city || profile?.city || user.city || "";
    // Lets everything through when no city is asked for, and places without a city in any case.
    const isReachable = (place: string) => !city || !place || isNear(place, city);
    // Puts near places first: if `one` is near and `other` isn't, the result is 0 - 1 = -1. Two
    // near or two distant places give 0, so opportunities then fall back to the higher score.
    const nearFirst = (one: { city: string }, other: { city: string }) =>
      Number(isNear(other.city, home)) - Number(isNear(one.city, home));

    // Read once here and handed to `#describe`, which would otherwise query the preferences again
    // for each opportunity.
    const wishes = this.#wishesOf(user);
    const opportunities = this.list("active", reader)
      .map((stored) => this.#describe(stored, reader, wishes))
      .filter(
        (opportunity) =>
          isReachable(opportunity.city) &&
          isOfCategory(
            opportunity.category,
            ...labelsOf(({ portal }) => portal.connect.categories, opportunity.category),
          ) &&
          (!entryLevel || opportunity.entryLevel === entryLevel) &&
          (!format || opportunity.participationFormat === format) &&
          (!isOn("newcomerOnly") || opportunity.newcomerFriendly),
      )
      .sort((one, other) => (isOn("nearbyOnly") && nearFirst(one, other)) || other.score - one.score);
    const communities = this.core.db
      .all<{ id: number; record: string }>("SELECT * FROM connect_communities ORDER BY id")
      .map((community) => describeCommunity(community, reader.language))
      .filter((community) => isReachable(community.city))
      .sort(nearFirst);
    return { opportunities, communities, profile };
  }

  /** Newest first. */
  list(status: OpportunityStatus, { user }: Reader): StoredOpportunity[] {
    // `maySee` supplies an SQL condition, so opportunities of coordinators hidden from this user
    // are dropped in the query itself. ?2 is the reader.
    const sql = `SELECT * FROM connect_opportunities WHERE status = ?1 AND ${maySee("?2", "creator")} ORDER BY id DESC`;
    return this.core.db.all<StoredOpportunity>(sql, status, user.ID);
  }

  /**
   * Applies neither status nor visibility, because the farewell to helpers has to reach those of
   * each opportunity.
   */
  listOf(creator: number): StoredOpportunity[] {
    return this.core.db.all("SELECT * FROM connect_opportunities WHERE creator = ?", creator);
  }

  /** Adds the fields for moderators. */
  describeForStaff(stored: StoredOpportunity, reader: Reader) {
    // The fields below come after the spread on purpose: they replace the blank moderation fields
    // that `#describe` gives ordinary readers.
    const { creator, createdAt, moderationNote, moderatedAt, moderator } = stored;
    return {
      ...this.#describe(stored, reader),
      createdByUser: this.#namePerson(creator),
      createdAt: this.core.clock.stamp(createdAt),
      moderationNote,
      moderatedAt: moderatedAt === null ? undefined : this.core.clock.stamp(moderatedAt),
      moderatedByUserId: moderator ?? undefined,
    };
  }

  /** Throws for hidden opportunities, unless the user is involved. */
  get(id: number, user: User): StoredOpportunity {
    const stored = this.core.db.get<StoredOpportunity>(
      "SELECT * FROM connect_opportunities WHERE id = ?",
      id,
    );
    const application = this.applicationOf(id, user.ID);
    // If the user may see the coordinator, a hidden status still opens for managers and for anyone
    // with an application, even a rejected one. If not, just those who were approved, attended or
    // completed get in. A missing row ends in the same 404, so the answer doesn't tell the cases
    // apart.
    const isSeen =
      stored &&
      (this.core.people.maySee(user.ID, stored.creator)
        ? !hidden.includes(stored.status) || mayManage(stored, user) || application
        : hasTakenPart(application));
    if (!isSeen) throw new Refusal(404, "This opportunity is no longer available");
    return stored;
  }

  /**
   * Visibility is checked first: an outsider gets 404 for a hidden opportunity, and 403 just for
   * one they can see.
   */
  getManaged(id: number, user: User): StoredOpportunity {
    const stored = this.get(id, user);
    if (!mayManage(stored, user)) throw new Refusal(403, "Only its coordinator can do this");
    return stored;
  }

  show(id: number, reader: Reader): Omit<ConnectOpportunityPage, "opportunity"> & { opportunity: object } {
    const { user, language } = reader;
    const stored = this.get(id, user);
    const { reviews } = this.core;
    // Takes the first ten reviews as `reviews.list` orders them; the summary below counts beyond
    // these.
    const { items } = reviews.list(subjectOf(id), user.ID, { limit: 10, offset: 0 });
    const application = this.applicationOf(id, user.ID);
    const own = reviews.find(subjectOf(id), user.ID);
    // The team's note explains a refusal, so it goes to the coordinator and staff, and not while
    // the status is anything but paused.
    const isRefused = stored.status === "paused" && mayManage(stored, user);
    // Only the team learns who felt unsafe, not the coordinator or the other helpers.
    const seesAll = isStaff(user) && stored.creator !== user.ID;
    return {
      opportunity: {
        ...this.#describe(stored, reader),
        moderationNote: isRefused ? stored.moderationNote : "",
        moderatedAt: isRefused ? this.core.clock.stamp(stored.moderatedAt ?? 0) : "",
        community: this.#communityOf(stored, language),
      },
      trustSummary: this.#sumUp(id, user.ID),
      feedback: items.map(({ id, author, rating, comment, details }) => ({
        id,
        authorLabel:
          ((details.feltSafe || seesAll) && (author.spiritualName || author.karmicName)) ||
          say(language, "A participant"),
        rating,
        comment,
        ...(details as unknown as FeedbackFlags),
      })),
      viewerFeedback: own && { ...own, ...(own.details as unknown as FeedbackFlags) },
      canSubmitFeedback: hasTakenPart(application),
      canManageApplications: mayManage(stored, user),
      viewerApplication: application && this.describeApplication(application),
    };
  }

  /**
   * Lists the active opportunities the reader may see, so the same community can show fewer to one
   * reader than to another.
   */
  showCommunity(id: number, reader: Reader) {
    const sql = "SELECT * FROM connect_communities WHERE id = ?";
    const stored = this.core.db.get<{ id: number; record: string }>(sql, id);
    if (!stored) throw new Refusal(404, "This community is no longer available");
    return {
      community: describeCommunity(stored, reader.language),
      opportunities: this.list("active", reader)
        .filter(({ community }) => community === id)
        .map((opportunity) => this.#describe(opportunity, reader)),
    };
  }

  /** Approves or rejects a pending opportunity. An approved one can still be taken down. */
  decide(id: number, moderator: User, verdict: Verdict, note: string): StoredOpportunity {
    const stored = this.get(id, moderator);
    // Approval needs the status "moderation", while rejection works from any status but "paused".
    // So an active opportunity can be taken down, but approving a paused one gives 409.
    const isOpen = verdict === "approve" ? stored.status === "moderation" : stored.status !== "paused";
    if (!isOpen) throw new Refusal(409, "This has been decided already");
    this.core.db.run(
      "UPDATE connect_opportunities SET status = ?, moderationNote = ?, moderatedAt = ?, moderator = ? WHERE id = ?",
      verdict === "approve" ? "active" : "paused",
      note,
      this.core.clock.now(),
      moderator.ID,
      id,
    );
    // This is the row as read before the update, so its `status` and `moderationNote` are the old
    // ones.
    return stored;
  }

  apply(id: number, user: User, message: string): StoredOpportunity {
    const stored = this.get(id, user);
    const { creator, status } = stored;
    if (creator === user.ID) throw new Refusal(409, "You look after this opportunity yourself");
    const last = this.applicationOf(id, user.ID);
    // After a rejection or a completed service the user may apply again; pending, approved and
    // attended applications block a second one.
    if (last && !["rejected", "completed"].includes(last.status))
      throw new Refusal(409, "You have applied already");
    if (status !== "active") throw new Refusal(409, "Nobody more can join here for now");
    // Comes before the deletion, so that a refusal thrown here leaves the earlier application in
    // place.
    this.core.people.checkReach(user.ID, creator);
    // The old row has to go first, because the table is unique by opportunity and user and the
    // insert would fail. Its message and review note are lost.
    if (last) this.core.db.run("DELETE FROM connect_applications WHERE id = ?", last.id);
    this.core.db.insert("connect_applications", { opportunity: id, user: user.ID, message });
    return stored;
  }

  applicationOf(opportunity: number, user: number): StoredApplication | undefined {
    const sql = "SELECT * FROM connect_applications WHERE opportunity = ? AND user = ?";
    return this.core.db.get<StoredApplication>(sql, opportunity, user);
  }

  /** Deletes pending applications between the two users, after a block. */
  forgetRequests(one: number, other: number) {
    // Covers both directions: for users 3 and 8 it deletes what 3 sent to 8's opportunities and
    // what 8 sent to 3's. Approved and later applications stay, and with them the right to give
    // feedback.
    this.core.db.run(
      `DELETE FROM connect_applications WHERE status = 'pending'
       AND (user, (SELECT creator FROM connect_opportunities WHERE id = opportunity)) IN (VALUES (?1, ?2), (?2, ?1))`,
      one,
      other,
    );
  }

  /**
   * An empty `status` means all of them. Oldest first, as ids grow.
   */
  applicationsTo(opportunity: number, status: string): StoredApplication[] {
    const sql =
      "SELECT * FROM connect_applications WHERE opportunity = ?1 AND (?2 = '' OR status = ?2) ORDER BY id";
    return this.core.db.all<StoredApplication>(sql, opportunity, status);
  }

  /**
   * Renames the two id columns for the app, since `user` there holds the person's names.
   */
  describeApplication({ opportunity, user, ...application }: StoredApplication) {
    return { ...application, opportunityId: opportunity, userId: user, user: this.#namePerson(user) };
  }

  move(id: number, manager: User, status: ApplicationStatus, reviewNote: string) {
    const { db } = this.core;
    const application = db.get<StoredApplication>("SELECT * FROM connect_applications WHERE id = ?", id);
    if (!application) throw new Refusal(404, "This application is no longer available");
    // Checks the rights through the opportunity, as an application doesn't name its coordinator.
    const stored = this.getManaged(application.opportunity, manager);
    // No status lists itself in `moves`, so repeating an answer gives 409 too. Going from pending
    // straight to attended is refused, as approval must come first.
    if (!moves[application.status].includes(status)) throw new Refusal(409, "This has been decided already");
    db.run("UPDATE connect_applications SET status = ?, reviewNote = ? WHERE id = ?", status, reviewNote, id);
    // Both values are what the notice to the applicant needs.
    return { stored, applicant: application.user };
  }

  /** Replaces the user's earlier feedback. Possible after a block too, because the team must learn who felt unsafe. */
  judge(id: number, user: User, opinion: { rating: number; comment: string }, flags: FeedbackFlags) {
    const stored = this.get(id, user);
    if (!hasTakenPart(this.applicationOf(id, user.ID)))
      throw new Refusal(403, "Feedback opens after you join");
    const { reviews } = this.core;
    // Has to be read before `replace` overwrites the earlier feedback. No feedback yet counts as
    // safe.
    const wasSafe = reviews.find(subjectOf(id), user.ID)?.details.feltSafe !== false;
    reviews.replace(subjectOf(id), user.ID, { ...opinion, details: { ...flags } });
    // True just when the user turns from safe to unsafe. A first unsafe report gives true, editing
    // it while still unsafe gives false, so the team isn't alerted twice for one report.
    return { stored, isDanger: wasSafe && !flags.feltSafe };
  }

  profileOf(user: number): ConnectProfile | null {
    const sql = "SELECT profile FROM connect_profiles WHERE user = ?";
    const stored = this.core.db.get<{ profile: string }>(sql, user);
    return stored ? JSON.parse(stored.profile) : null;
  }

  /**
   * Replaces the whole stored profile without merging. Fields left out fall back to the defaults
   * in `#wishesOf`.
   */
  saveProfile(user: number, profile: Partial<ConnectProfile>) {
    const sql = "INSERT OR REPLACE INTO connect_profiles (user, profile) VALUES (?, ?)";
    this.core.db.run(sql, user, JSON.stringify(profile));
  }

  #describe(
    { id, record, status, createdAt }: StoredOpportunity,
    { user, language }: Reader,
    wishes = this.#wishesOf(user),
  ) {
    // `district` is taken out so that a record without one yields "" and not a missing field. The
    // rest is spread after the defaults below, so a field in the record wins over a default of the
    // same name.
    const { district = "", ...opportunity }: Opportunity = JSON.parse(record);
    return {
      id,
      status,
      district,
      locationLabel: [opportunity.city, district].filter(Boolean).join(", "),
      requiresApproval: true,
      startsAt: "",
      createdAt: this.core.clock.stamp(createdAt),
      moderationNote: "",
      moderatedAt: "",
      moderatedByUserId: 0,
      ...opportunity,
      ...match(opportunity, wishes, language),
    };
  }

  /** Users without preferences for volunteering get those of their profile. */
  #wishesOf({ ID, city = "", interests = "" }: User) {
    // The stored preferences come last and override these values one by one. Without any,
    // `profileOf` gives null, and spreading null adds nothing.
    return {
      city,
      interests: interests.split(","),
      needsMentor: false,
      wantsCompany: false,
      quietServicePreferred: false,
      hasTransport: false,
      ...this.profileOf(ID),
    };
  }

  #communityOf({ community }: StoredOpportunity, language: Language) {
    // Undefined both for an opportunity without a community and for one whose community can't be
    // found.
    if (community === null) return undefined;
    const sql = "SELECT * FROM connect_communities WHERE id = ?";
    const stored = this.core.db.get<{ id: number; record: string }>(sql, community);
    return stored && describeCommunity(stored, language);
  }

  /** Reveals the email only if the user has no name. */
  #namePerson(id: number) {
    // `accounts.get` throws a 404 if the account is gone.
    const { spiritualName = "", karmicName = "", email = "" } = this.core.accounts.get(id);
    return { spiritualName, karmicName, email: spiritualName || karmicName ? "" : email };
  }

  #sumUp(id: number, viewer: number): ConnectTrustSummary | undefined {
    // SQLite reads the JSON flags as 1 and 0, so their average is a share: two of three who felt
    // safe give round(66.67) = 67. Authors the viewer may not see are left out, so the figures can
    // differ between viewers.
    const sum = this.core.db.get<ConnectTrustSummary>(
      `SELECT avg(rating) AS averageRating, count(*) AS reviewsCount,
         round(100 * avg(details ->> 'feltSafe')) AS feltSafePercent,
         round(100 * avg(details ->> 'newcomerFriendly')) AS newcomerFriendlyPercent,
         round(100 * avg(details ->> 'wouldReturn')) AS wouldReturnPercent
       FROM reviews WHERE subject = ?1 AND ${maySee("?2", "author")}`,
      subjectOf(id),
      viewer,
    );
    // Without reviews the averages are null, so no summary is given at all.
    return sum?.reviewsCount ? sum : undefined;
  }
}

/**
 * The key under which reviews are stored, such as "opportunity:12". Changing its form would cut
 * existing feedback off from its opportunity.
 */
const subjectOf = (opportunity: number): string => `opportunity:${opportunity}`;

/**
 * Staff may manage each opportunity, including those of other coordinators.
 */
const mayManage = ({ creator }: StoredOpportunity, user: User): boolean =>
  creator === user.ID || isStaff(user);

/**
 * True for approved, attended and completed, so feedback opens with the approval and not just
 * after the event.
 */
const hasTakenPart = (application?: StoredApplication): boolean =>
  application !== undefined && !["pending", "rejected"].includes(application.status);

function describeCommunity(
  { id, record }: { id: number; record: string },
  language: Language,
): ConnectCommunity {
  // The row's id is set after the spread, so it wins over an id in the record. Type and
  // verification are stored as English texts and translated on each read.
  const community: Community = JSON.parse(record);
  return {
    ...community,
    id,
    communityType: say(language, community.communityType),
    verificationStatus: say(language, community.verificationStatus),
  };
}
