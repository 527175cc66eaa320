import { type QueryKey, useQueryClient } from "@tanstack/react-query";
import { ApiFailure, failureText } from "core/api/failure";
import { useTranslation } from "core/language/useTranslation";
import { log } from "core/log";
import { dialog } from "core/ui/dialog";
import { useRef, useState } from "react";

interface Options<Result> {
  /** What the action changes on the server: it is read again afterwards, wherever it is shown. */
  invalidates?: QueryKey[];
  onSuccess?: (result: Result) => void;
  /** Shows the failure in a dialog, unless given. */
  onFailure?: (error: unknown) => void;
}

export interface Action<Args extends unknown[]> {
  /** Does nothing while the last run goes on. Never fails: the user has been told. */
  run: (...args: Args) => Promise<void>;
  isRunning: boolean;
  /** Why the last run failed. */
  error: unknown;
}

/**
 * Does what a person asked for, once, however often they press: sends, saves, buys.
 * `const save = useAction(() => service.save(form))`, then `<Button onPress={save.run} busy={save.isRunning} />`.
 */
export function useAction<Args extends unknown[], Result>(
  work: (...args: Args) => Promise<Result> | Result,
  options: Options<Result> = {},
): Action<Args> {
  const cache = useQueryClient();
  const { t } = useTranslation();
  // The state would only be known from the next drawing on.
  const isBusy = useRef(false);
  const [state, setState] = useState<{ isRunning: boolean; error?: unknown }>({ isRunning: false });

  const showFailure = (error: unknown) => {
    if (error instanceof ApiFailure && error.code === "ERR_CANCELED") return; // that was the person's own wish
    void dialog.alert({ title: t("common.error"), message: failureText(error, t) });
  };

  const run = async (...args: Args) => {
    if (isBusy.current) return;
    isBusy.current = true;
    setState({ isRunning: true });
    const outcome = await attempt(() => work(...args));
    isBusy.current = false;
    setState({ isRunning: false, error: outcome.error });
    if (!outcome.isDone) {
      log.failure("An action failed:", outcome.error);
      (options.onFailure ?? showFailure)(outcome.error);
      return;
    }
    // It is done, whatever becomes of the rest.
    for (const queryKey of options.invalidates ?? []) void cache.invalidateQueries({ queryKey });
    const { error } = await attempt(() => options.onSuccess?.(outcome.result));
    if (error) log.failure("What follows an action failed:", error);
  };

  return { run, isRunning: state.isRunning, error: state.error };
}

type Outcome<Result> =
  { isDone: true; result: Result; error?: undefined } | { isDone: false; error: unknown };

async function attempt<Result>(work: () => Promise<Result> | Result): Promise<Outcome<Result>> {
  try {
    return { isDone: true, result: await work() };
  } catch (error) {
    return { isDone: false, error };
  }
}
