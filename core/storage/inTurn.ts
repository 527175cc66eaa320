let lastTurn: Promise<unknown> = Promise.resolve();

/** Reading and writing what the device keeps takes moments, in which nobody else may read or write (a mutex). */
export function inTurn<Result>(work: () => Promise<Result>): Promise<Result> {
  const turn = lastTurn.then(work);
  lastTurn = turn.catch(() => {});
  return turn;
}
