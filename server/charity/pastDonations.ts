/*
 * Enters a fixed list of demo gifts through the same Donations class that serves real ones, so
 * amounts are checked, tips added and wallets charged alike. Only the times differ: they are given
 * as minutes before the present and passed on explicitly.
 */
import type { DemoPeople } from "../seeds/community";
import type { PersonKey } from "../seeds/people";
import type { Donations, Gift } from "./donations";
import { findProject } from "./projects";

interface PastGift extends Omit<Gift, "project"> {
  donor: PersonKey;
  projectId: number;
  /**
   * Has to exceed 60 if the gift was taken back, since the refund follows an hour later.
   */
  minutesAgo: number;
  wasTakenBack?: true;
}

/**
 * In minutes, unlike the constant of the same name in charity.ts.
 */
const day = 24 * 60;

/**
 * Oldest first, so that ids rise with time. Each amount has to reach its project's minimum, such
 * as 25 for project 2, or give throws. The last three are less than a day old and thus still
 * pending.
 */
const gifts: PastGift[] = [
  { donor: "vera", projectId: 1, amount: 108, minutesAgo: 35 * day, message: "За бабушкин борщ" },
  { donor: "emily", projectId: 2, amount: 250, minutesAgo: 20 * day, message: "For Gauri and her friends" },
  { donor: "vera", projectId: 4, amount: 60, minutesAgo: 19 * day, wasTakenBack: true },
  { donor: "anna", projectId: 1, amount: 50, minutesAgo: 13 * day, message: "Пусть никто не мёрзнет" },
  {
    donor: "vera",
    projectId: 2,
    amount: 200,
    minutesAgo: 6 * day,
    includeTips: true,
    message: "С любовью к Вриндавану",
  },
  {
    donor: "arjun",
    projectId: 3,
    amount: 151,
    minutesAgo: 5 * day,
    includeTips: true,
    message: "यमुना मैया की जय",
  },
  { donor: "sanjay", projectId: 2, amount: 500, minutesAgo: 4 * day, isAnonymous: true },
  { donor: "grace", projectId: 2, amount: 75, minutesAgo: 3 * day, message: "Fifteen bricks from New York" },
  { donor: "mikhail", projectId: 1, amount: 120, minutesAgo: 2 * day, includeTips: true },
  { donor: "arjun", projectId: 2, amount: 101, minutesAgo: 400 },
  { donor: "grace", projectId: 4, amount: 40, minutesAgo: 300, message: "Thank you for the evenings" },
  {
    donor: "vera",
    projectId: 1,
    amount: 120,
    minutesAgo: 190,
    includeTips: true,
    message: "На десять горячих обедов",
  },
];

/** The demo community's donations. */
export function addPastDonations(donations: Donations, { id, ago }: DemoPeople) {
  for (const { donor, projectId, minutesAgo, wasTakenBack, ...gift } of gifts) {
    const project = findProject(projectId);
    const donation = donations.give(id(donor), { ...gift, project }, ago(minutesAgo));
    // This calls refund and not takeBack, which would judge the 19-day-old gift by the present
    // clock and refuse it. The refund is dated an hour after the gift: 27360 minutes ago becomes
    // 27300.
    if (wasTakenBack) donations.refund(id(donor), donation, ago(minutesAgo - 60));
  }
}
