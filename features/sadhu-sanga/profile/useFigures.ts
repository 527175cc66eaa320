/*
 * Gathers the figures of the profile page from four parallel requests into one query, kept under
 * the user's id. Each request goes through `orNothing`, which logs a failure and answers
 * undefined. Without that, `Promise.all` would reject on the first failure and the page would lose
 * the other figures as well.
 */
import { log } from "core/log";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { supportService } from "core/support/supportService";
import { channelService } from "features/channels";
import { multimediaService } from "features/multimedia";
import { sangaKeys } from "../sangaQueries";

/** Figures that couldn't be loaded are undefined. */
export interface Figures {
  followed?: number;
  saved?: number;
  questions?: number;
  /** As saved. Empty for all cities. */
  reminderCity: string;
}

/** Refetched on each return, because every linked screen can change the figures. */
export const useFigures = () =>
  useRead({ queryKey: sangaKeys.figures(useUserId()), queryFn: readFigures, staleTime: 0 });

async function readFigures(): Promise<Figures> {
  // Only the total of the favourites is used, so a single entry is requested.
  const [channels, favorites, tickets, reminders] = await Promise.all([
    orNothing(channelService.getChannels({ page: 1, limit: 100, sadhuSanga: true })),
    orNothing(multimediaService.getFavorites(1, 1)),
    orNothing(supportService.listMyTickets(1, 200)),
    orNothing(channelService.getSadhuSangaPushPreference()),
  ]);
  // `?.` and `&&` pass a failed request on as undefined, which differs from a real 0. The reminder
  // city has no such distinction: a failure gives an empty string.
  return {
    followed: channels?.filter(({ isFollowing }) => isFollowing).length,
    saved: favorites && Math.max(0, favorites.total),
    questions: tickets?.tickets.filter(({ entryPoint }) => entryPoint === "sadhu_sanga_question").length,
    reminderCity: reminders?.city ?? "",
  };
}

const orNothing = <Answer>(answer: Promise<Answer>): Promise<Answer | undefined> =>
  answer.catch((error) => {
    log.failure("Failed to load a figure of the preachers' section:", error);
    return undefined;
  });
