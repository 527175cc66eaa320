let isAppLeaving = false;

/** Lets the app close screens whose work is done: people aren't asked about words that they have just sent. */
export function finish<Result>(leave: () => Result): Result {
  isAppLeaving = true;
  try {
    return leave();
  } finally {
    isAppLeaving = false;
  }
}

export const isFinishing = () => isAppLeaving;
