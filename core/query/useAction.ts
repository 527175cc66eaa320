import { type QueryKey, useQueryClient } from "@tanstack/react-query";
import { ApiFailure, isClosed, isDeclined } from "core/api/failure";
import { log } from "core/log";
import { finish } from "core/navigation/finish";
import { whenOpened } from "core/navigation/open";
import { getSession } from "core/session/session";
import { showFailure } from "core/ui/showFailure";
import { useEffect, useRef, useState } from "react";

export interface ActionOptions<Args extends unknown[] = unknown[], Result = unknown> {
  /** Asks for confirmation: `confirm: () => dialog.confirm({ ... })`. */
  confirm?: (...args: Args) => Promise<boolean>;
  /**
   * Checks with `readNow` that the conditions of the action still hold, e.g. that a dish is available, and throws if
   * not. If the user leaves the screen meanwhile, the action isn't sent.
   */
  check?: (...args: Args) => Promise<unknown>;
  /**
   * Keys of the data that the action changes, including the wallet if it costs money. Refetched after a failure, too,
   * since only the response may be lost.
   */
  invalidates?: QueryKey[];
  /** The action counts as running until this has finished, and the screen that it opens is shown. */
  onSuccess?: (result: Result) => unknown;
  /** Replaces the error dialog. */
  onFailure?: (error: unknown) => void;
  /** Skips `onSuccess` and the error message if the user has left the screen. */
  whileOpen?: boolean;
  /** A new run replaces the last one, whose result is ignored. Only for reads, never for changes. */
  latestOnly?: boolean;
}

export interface Action<Args extends unknown[]> {
  /** Ignored while the last run isn't finished. Never rejects: errors are shown to the user. */
  run: (...args: Args) => Promise<void>;
  isRunning: boolean;
  /** Error of the last run. */
  error: unknown;
}

/**
 * Runs a mutation when a button is pressed, only once even if it is pressed repeatedly. `const save = useAction(() =>
 * service.save(form))`, then `<Button onPress={save.run} busy={save.isRunning} />`. Use one for each button, also in
 * the rows of a list, so that they don't block each other.
 */
export function useAction<Args extends unknown[], Result>(
  work: (...args: Args) => Promise<Result> | Result,
  options: ActionOptions<Args, Result> = {},
): Action<Args> {
  const { confirm, check, invalidates = [], onSuccess, onFailure, whileOpen, latestOnly } = options;
  const cache = useQueryClient();
  // A ref, as the state only changes with the next render.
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
    // A 403 or 404 may mean that the user has lost access to the whole screen.
    if (isClosed(outcome.error)) void cache.invalidateQueries({ type: "active" });
    const isWanted = isOpen.current || !whileOpen;
    // The action has succeeded, even if `onSuccess` fails.
    if (outcome.isDone && isWanted) await follow(() => onSuccess?.(outcome.result));
    if (own !== runs.current) return;
    isBusy.current = false;
    setState({ isRunning: false, error: outcome.error });
    if (outcome.isDone || isDeclined(outcome.error)) return;
    log.failure("An action failed:", outcome.error);
    // Don't show the next user an error caused by the sign-out of the last one.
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
  const isCanceled = error instanceof ApiFailure && error.code === "ERR_CANCELED"; // cancelled by the user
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
