import { type QueryKey, useQueryClient } from "@tanstack/react-query";
import { ApiFailure, isClosed, isDeclined } from "core/api/failure";
import { log } from "core/log";
import { finish } from "core/navigation/finish";
import { whenOpened } from "core/navigation/open";
import { getSession } from "core/session/session";
import { showFailure } from "core/ui/showFailure";
import { useEffect, useRef, useState } from "react";

export interface ActionOptions<Args extends unknown[] = unknown[], Result = unknown> {
  /** Asks first: `confirm: () => dialog.confirm({ ... })`. */
  confirm?: (...args: Args) => Promise<boolean>;
  /**
   * Looks, with `readNow`, whether what the deed depends on still holds: a dish is served, say. It throws when it
   * doesn't. Whoever leaves meanwhile no longer wants the deed.
   */
  check?: (...args: Args) => Promise<unknown>;
  /**
   * What the action changes on the server, the wallet too if it costs money. It is read again wherever it is shown,
   * after a failure as well: perhaps only the answer was lost.
   */
  invalidates?: QueryKey[];
  /** What it opens, or asks, belongs to the run: nobody can press again before the next screen stands. */
  onSuccess?: (result: Result) => unknown;
  /** Shows the failure in a dialog, unless given. */
  onFailure?: (error: unknown) => void;
  /** Tells nothing and does nothing further once the person has left: for what matters only here. */
  whileOpen?: boolean;
  /** A new run takes the place of the last one, of which nothing more is heard: for questions, never for deeds. */
  latestOnly?: boolean;
}

export interface Action<Args extends unknown[]> {
  /** Does nothing while the last run goes on. Never fails: the user has been told. */
  run: (...args: Args) => Promise<void>;
  isRunning: boolean;
  /** Why the last run failed. */
  error: unknown;
}

/**
 * Does what a person asked for (a mutation), once, however often they press: sends, saves, buys.
 * `const save = useAction(() => service.save(form))`, then `<Button onPress={save.run} busy={save.isRunning} />`.
 * Each button has its own, so the rows of a list do too: one that is at work doesn't hold up the others.
 */
export function useAction<Args extends unknown[], Result>(
  work: (...args: Args) => Promise<Result> | Result,
  options: ActionOptions<Args, Result> = {},
): Action<Args> {
  const { confirm, check, invalidates = [], onSuccess, onFailure, whileOpen, latestOnly } = options;
  const cache = useQueryClient();
  // The state would only be known from the next drawing on.
  const isBusy = useRef(false);
  const isOpen = useRef(true);
  const runs = useRef(0);
  const [state, setState] = useState<{ isRunning: boolean; error?: unknown }>({ isRunning: false });

  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);

  const run = async (...args: Args) => {
    if (isBusy.current && !latestOnly) return;
    isBusy.current = true;
    const own = ++runs.current;
    const person = getSession().user?.ID;
    const answer = await attempt(() => !confirm || confirm(...args));
    if (!answer.result) {
      isBusy.current = false;
      return;
    }
    setState({ isRunning: true });
    const checked = await attempt(() => check?.(...args));
    if (check && !isOpen.current) return;
    const outcome = checked.isDone ? await attempt(() => work(...args)) : checked;
    if (own !== runs.current) return;
    for (const queryKey of invalidates) void cache.invalidateQueries({ queryKey });
    // Whoever may not do this, or finds it gone, may no longer read the page either.
    if (isClosed(outcome.error)) void cache.invalidateQueries({ type: "active" });
    const isWanted = isOpen.current || !whileOpen;
    // It is done, whatever becomes of the rest.
    if (outcome.isDone && isWanted) await follow(() => onSuccess?.(outcome.result));
    if (own !== runs.current) return;
    isBusy.current = false;
    setState({ isRunning: false, error: outcome.error });
    if (outcome.isDone || isDeclined(outcome.error)) return;
    log.failure("An action failed:", outcome.error);
    // What fails because somebody has signed out is no news for the next person.
    const hasLeft = person !== undefined && person !== getSession().user?.ID;
    if (isWanted && !hasLeft) (onFailure ?? tellFailure)(outcome.error);
  };

  return { run, isRunning: state.isRunning, error: state.error };
}

async function follow(onSuccess: () => unknown): Promise<void> {
  const { error } = await attempt(() => finish(onSuccess));
  if (error) log.failure("What follows an action failed:", error);
  await whenOpened();
}

function tellFailure(error: unknown): void {
  const isCanceled = error instanceof ApiFailure && error.code === "ERR_CANCELED"; // the person's own wish
  if (!isCanceled) showFailure(error);
}

type Outcome<Result> =
  { isDone: true; result: Result; error?: undefined } | { isDone: false; result?: undefined; error: unknown };

async function attempt<Result>(work: () => Promise<Result> | Result): Promise<Outcome<Result>> {
  try {
    return { isDone: true, result: await work() };
  } catch (error) {
    return { isDone: false, error };
  }
}
