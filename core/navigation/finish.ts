let isAppLeaving = false;

/** Closes a screen without the prompt for unsaved changes, as they were just saved. */
export function finish<Result>(leave: () => Result): Result {
  isAppLeaving = true;
  try {
    return leave();
  } finally {
    isAppLeaving = false;
  }
}

export const isFinishing = () => isAppLeaving;
