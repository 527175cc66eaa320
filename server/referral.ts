/*
 * Serves the page on which users see their invitation link, its statistics and the friends who
 * joined through it. The invitations themselves are kept by the core's invites, and this code only
 * adds names, dates and the link. It also registers demo invitations, which go through the same
 * steps as real ones.
 */
import type { FastifyInstance } from "fastify";
import type { ReferralOverview } from "features/referral";
import { nameOf } from "./core/accounts";
import type { Core } from "./core/core";
import { writeDay } from "./core/days";
import type { PersonKey } from "./seeds/people";
import { siteOf } from "./web";

export function referral(api: FastifyInstance, { accounts, demo, invites, settings }: Core) {
  api.get("/referral/overview", async (request): Promise<ReferralOverview> => {
    const { user, input, language, zone } = request;
    const inviteCode = invites.codeOf(user.ID);
    return {
      invite: { inviteCode, webLink: `${siteOf(request, settings)}/register/${inviteCode}` },
      stats: invites.statistics(user.ID),
      referrals: invites.friendsOf(user.ID, input.page(50).limit).map((friend) => ({
        id: String(friend.user),
        name: nameOf(accounts.get(friend.user)),
        joinedAt: writeDay(zone.day(friend.joinedAt), language, "year"),
        status: friend.activeAt ? "active" : "pending",
      })),
    };
  });

  // The order follows a friend's path: accept the code, be welcomed, become active. Times are in
  // minutes before now. Anna joined 62 days ago, which is 89280 minutes, and became active 90
  // minutes later, at 89190.
  demo.set("referral", ({ id, ago }) => {
    for (const [inviter, friend, daysAgo, wasActive] of demoInvitations) {
      invites.accept(id(friend), invites.codeOf(id(inviter)));
      invites.welcome(id(friend), ago(daysAgo * day));
      if (wasActive) invites.activate(id(friend), ago(daysAgo * day - 90));
    }
  });
}

/**
 * In minutes, the unit that ago takes.
 */
const day = 24 * 60;

/** Those with `wasActive` false become active with their next message. */
const demoInvitations: [inviter: PersonKey, friend: PersonKey, daysAgo: number, wasActive: boolean][] = [
  ["vera", "anna", 62, true],
  ["vera", "mikhail", 40, true],
  ["vera", "ilya", 8, true],
  ["vera", "rohan", 2, false],
  ["arjun", "priya", 33, true],
  ["arjun", "leela", 4, false],
  ["grace", "emily", 51, true],
  ["grace", "daniel", 3, false],
];
