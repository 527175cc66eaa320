/*
 * Moves a profile from draft through friends' approvals and two timed reviews to published, and
 * back when its content or approvals change. One table holds a status row per user and another the
 * approval requests. Submitting, a decisive approval and a profile change lead to `sendOn`, which
 * picks the next stage; `moveTo` writes it, plans the review that may follow and tells the user's
 * clients. Read the status through `find`, since a stored "published" holds only while enough
 * approvals exist. Waiting reviews are planned again from their rows at startup.
 */
import type { User } from "core/session/user";
import type { FastifyInstance } from "fastify";
import type { DatingApprovals, DatingPublicationStatus, UnionApprovalRequest } from "features/dating";
import { nameOf } from "../core/accounts";
import { refuseOthers } from "../core/callers";
import type { Core } from "../core/core";
import { Refusal } from "../core/refusal";
import { type Language, say, type Text } from "../core/texts";
import { areFriends } from "../friends";

type Status = DatingPublicationStatus["status"];

interface Publication {
  user: number;
  status: Status;
  /**
   * Empty when the status speaks for itself; `describe` then uses the general explanation, if
   * there is one.
   */
  reason: Text | "";
  /**
   * Sets when a review is due and also identifies this stay in the status: a planned review acts
   * only if the value is still the same.
   */
  changedAt: number;
}

/**
 * One friend's answer about one profile: `user` is the owner who asks, `approver` the friend who
 * answers.
 */
interface Asked {
  id: number;
  user: number;
  approver: number;
  status: "pending" | "approved" | "rejected";
  note: string;
}

/** Visible to the owner only, until they submit it (again). */
const isWithOwner = (status: Status): boolean =>
  status === "draft" || status === "rejected" || status === "flagged_after_publish";

/**
 * Also written into the SQL condition below. The explanation for waiting profiles says "three" in
 * words and has to change with it.
 */
const requiredApprovals = 3;
/**
 * SQL condition on `union_publications`: other users may see the profile. Approvals end with the friendship, so they
 * are counted each time.
 */
export const isPublished = `status = 'published' AND ${requiredApprovals} <=
  (SELECT count(*) FROM approval_requests AS a WHERE a.user = union_publications.user AND a.status = 'approved')`;
/** Duration of each of the two reviews. This server has no moderators, so it decides automatically. */
const reviewTime = 60_000;

/**
 * Stored untranslated as the reason and put into the reader's language only when it is described.
 */
const tooYoung: Text = "The union is for people of 18 years and over. Please look at your date of birth.";
const emptyProfile: Text = "Please tell others about yourself and save it, then submit the profile again";

/** Explains a status that has no specific reason. */
const explanations: Partial<Record<Status, Text>> = {
  pending_friend_approval: "Ask your friends for approval: three of them have to vouch for you",
  pending_ai_review: "Your profile is being reviewed. It takes a few minutes.",
  pending_admin_review: "Your profile is being reviewed. It takes a few minutes.",
  published: "Others see your profile as long as it is switched on. New words and photos are reviewed first.",
};

/** Publishing a dating profile: it needs three friends' approvals, then passes two reviews. */
export function publication(api: FastifyInstance, core: Core) {
  const { accounts, clock, contacts, db, events, live, people, pushes } = core;

  // A user without a row counts as a draft, and nothing is written for them. A published row with,
  // say, 2 of 3 approvals is reported as waiting for friends but stays as it is, so a third
  // approval makes it visible again without a review.
  function find(user: number): Publication {
    const found = db.get<Publication>("SELECT * FROM union_publications WHERE user = ?", user);
    const publication = found ?? { user, status: "draft", reason: "", changedAt: 0 };
    const isWithoutFriends = publication.status === "published" && !hasEnough(user);
    return isWithoutFriends ? { ...publication, status: "pending_friend_approval" } : publication;
  }

  const countApproved = (user: number): number =>
    db.get<{ count: number }>(
      "SELECT count(*) AS count FROM approval_requests WHERE user = ? AND status = 'approved'",
      user,
    )?.count ?? 0;

  const hasEnough = (user: number) => countApproved(user) >= requiredApprovals;

  // Creates or replaces the user's row. `publishedAt` keeps the time of the first publication: it
  // is NULL until then, and `coalesce` holds on to it through later reviews.
  function moveTo(status: Status, user: number, reason: Text | "" = "") {
    // The same value must reach the row and the plan. With two separate readings of the clock the
    // planned review could take itself for outdated and never act.
    const changedAt = clock.now();
    db.run(
      `INSERT INTO union_publications (user, status, reason, changedAt, publishedAt)
       VALUES (?1, ?2, ?3, ?4, iif(?2 = 'published', ?4, NULL))
       ON CONFLICT (user) DO UPDATE SET status = ?2, reason = ?3, changedAt = ?4,
         publishedAt = coalesce(publishedAt, excluded.publishedAt)`,
      user,
      status,
      reason,
      changedAt,
    );
    planReview({ user, status, changedAt });
    live.tellChange(user, "dating", "publication");
  }

  /** On to the reviews, or to the friends if approvals are missing. */
  const sendOn = (user: number) =>
    moveTo(hasEnough(user) ? "pending_ai_review" : "pending_friend_approval", user);

  /** Friends who can approve a profile. Minors are excluded from the section. */
  const listFriends = ({ ID }: User) =>
    contacts.list(ID, areFriends).filter((friend) => people.isAdult(accounts.get(friend.ID)));

  // Does nothing for a status that isn't a review, so `moveTo` can call it after every change.
  function planReview({ user, status, changedAt }: Omit<Publication, "reason">) {
    if (status !== "pending_ai_review" && status !== "pending_admin_review") return;
    clock.plan(changedAt + reviewTime, () => {
      const now = find(user);
      // Plans are not cancelled, so an outdated one still runs and has to stop here. The status
      // alone is not enough: after a change during the first review, both plans see
      // "pending_ai_review", and only `changedAt` tells them apart.
      if (now.status !== status || now.changedAt !== changedAt) return;
      // Approvals may have ended with a friendship while the review was waiting.
      if (!hasEnough(user)) return moveTo("pending_friend_approval", user);
      // Content is checked in the first review only; a change during the second sends the profile
      // back to the first.
      if (status === "pending_admin_review") return moveTo("published", user);
      const fault = findFault(user);
      moveTo(fault ? "rejected" : "pending_admin_review", user, fault);
    });
  }

  // An empty result means no fault. Age is checked first, so a minor with an empty bio is told
  // about the age.
  function findFault(id: number): Text | "" {
    const user = accounts.get(id);
    if (!people.isAdult(user)) return tooYoung;
    return user.bio?.trim() ? "" : emptyProfile;
  }
  const waiting =
    "SELECT * FROM union_publications WHERE status IN ('pending_ai_review', 'pending_admin_review')";
  // Due times come from the stored `changedAt`, so the time waited before a restart still counts.
  for (const row of db.all<Publication>(waiting)) planReview(row);

  // The approvals and reviews were for the old content.
  events.on("profileChanged", (user) => {
    // A draft or rejected profile waits for its owner. Any other status is written anew, which
    // restarts a running review. A published profile short of approvals is stored as waiting for
    // friends here, so its next third approval leads to a review.
    if (!isWithOwner(find(user).status)) sendOn(user);
  });

  // An approval ends with the friendship. After a new friendship it has to be requested again.
  events.on("friendship", (one, other) => {
    // Covers both directions, as each may have vouched for the other. The event also comes when a
    // friendship begins; the check on `friendships` then keeps the rows.
    db.run(
      `DELETE FROM approval_requests WHERE (user, approver) IN (VALUES (?1, ?2), (?2, ?1))
         AND NOT EXISTS (SELECT 1 FROM friendships WHERE user = ?1 AND friend = ?2)`,
      one,
      other,
    );
    for (const user of [one, other]) live.tellChange(user, "dating");
  });

  /** Returns the current status. Submitting again has no effect. */
  api.post("/dating/profile/:userId/submit", async ({ user, input, language }) => {
    refuseOthers(user, input, "userId");
    if (!user.dob) throw new Refusal(409, "The union is for adults. Please add your date of birth first.");
    // Applies in any status, so a minor's profile is taken out of review or publication too.
    if (!people.isAdult(user)) moveTo("rejected", user.ID, tooYoung);
    else if (!user.bio?.trim()) throw new Refusal(409, emptyProfile);
    else if (isWithOwner(find(user.ID).status)) sendOn(user.ID);
    return describe(user.ID, language);
  });

  api.get("/dating/profile/:userId/publication-status", async ({ user, input, language }) => {
    refuseOthers(user, input, "userId");
    return describe(user.ID, language);
  });

  function describe(user: number, language: Language): DatingPublicationStatus {
    const { status, reason } = find(user);
    const words = reason || explanations[status];
    const approvedCount = countApproved(user);
    return { status, reason: words ? say(language, words) : "", approvedCount, requiredApprovals };
  }

  api.get("/dating/profile/:userId/approvals", async ({ user, input }): Promise<DatingApprovals> => {
    refuseOthers(user, input, "userId");
    return {
      friends: listFriends(user).map(({ ID, spiritualName = "", karmicName = "" }) => ({
        id: ID,
        spiritualName,
        karmicName,
      })),
      approvals: db.all(
        "SELECT approver AS approverId, status FROM approval_requests WHERE user = ?",
        user.ID,
      ),
    };
  });

  api.post("/dating/profile/:userId/approvals/request", async ({ user, input }) => {
    refuseOthers(user, input, "userId");
    const friends = new Set(listFriends(user).map(({ ID }) => ID));
    const wanted = new Set(input.ids("approverIds"));
    // One id that isn't an adult friend refuses the whole list before anything is stored.
    if ([...wanted].some((id) => !friends.has(id))) throw new Refusal(403, "Only friends can be asked");
    // Friends asked earlier yield nothing and drop out: of ids 4 and 7 with 4 already asked, only
    // 7 is left to notify. Messages go out after the transaction, so nobody hears of a request
    // that was not stored.
    const news = db.transact(() => [...wanted].flatMap((approver) => ask(user.ID, approver) ?? []));
    for (const { id, approver } of news) {
      live.tellChange(approver, "dating", "requests");
      pushes.send(approver, (say) => ({
        notification: {
          title: say("A friend asks you to vouch for them"),
          body: say("{name} would like you to approve their union profile", { name: nameOf(user) }),
        },
        data: { type: "union_approval", screen: "UnionApprovals", approvalId: String(id) },
      }));
    }
    return { ok: true };
  });

  /** Each friend is asked only once. Those who declined may still change their mind. */
  function ask(user: number, approver: number): Pick<Asked, "id" | "approver"> | undefined {
    const sql = "INSERT OR IGNORE INTO approval_requests (user, approver) VALUES (?, ?)";
    const { id, changes } = db.run(sql, user, approver);
    // When the row already exists, its status and note are left alone and there is no new id to
    // report.
    return changes === 0 ? undefined : { id, approver };
  }

  api.get(
    "/dating/approval-requests",
    async ({ user, input }): Promise<UnionApprovalRequest[] | { count: number }> => {
      const status = input.choice("status", ["", "pending", "approved", "rejected"]);
      // An empty status switches the filter off. The comparison in ORDER BY yields 1 for pending
      // and 0 otherwise, so descending order puts open requests first.
      const requests = db.all<Asked>(
        `SELECT * FROM approval_requests WHERE approver = ?1 AND (?2 = '' OR status = ?2)
         ORDER BY status = 'pending' DESC, id DESC`,
        user.ID,
        status,
      );
      if (input.word("countOnly") === "true") return { count: requests.length };
      return requests.map(({ id, user: owner, status, note }) => {
        const { spiritualName = "", karmicName = "", city = "", avatarUrl = "" } = accounts.get(owner);
        return { id, userId: owner, user: { spiritualName, karmicName, city, avatarUrl }, status, note };
      });
    },
  );

  api.post("/dating/profile/:ownerId/approvals/:approvalId/respond", async ({ user, input }) => {
    const owner = input.id("ownerId");
    // Stops an empty status before the choice is read, so it can't be recorded as an answer.
    input.requiredText("status");
    const status = input.choice("status", ["approved", "rejected"]);
    const note = input.text("note", 500).trim();
    // All three values must match, so a request sent to someone else looks the same as one that no
    // longer exists.
    const request = db.get<Asked>(
      "SELECT * FROM approval_requests WHERE id = ? AND user = ? AND approver = ?",
      input.id("approvalId"),
      owner,
      user.ID,
    );
    if (!request) throw new Refusal(404, "This request is no longer available");
    if (request.status === "approved" && status === "rejected")
      throw new Refusal(409, "You have answered this request already");
    db.transact(() => {
      db.run("UPDATE approval_requests SET status = ?, note = ? WHERE id = ?", status, note, request.id);
      // Counts after the update, so an approval that raises 2 to 3 is included. A draft stays with
      // its owner even with enough approvals, and a published profile that regains its third needs
      // no new stage.
      if (find(owner).status === "pending_friend_approval" && hasEnough(owner)) sendOn(owner);
    });
    live.tellChange(owner, "dating", "publication");
    return { ok: true };
  });
}
