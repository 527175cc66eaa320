let lastTurn: Promise<unknown> = Promise.resolve();

/** Mutex for everything stored on the device, since reading and writing are asynchronous. */
export function withStorageLock<Result>(work: () => Promise<Result>): Promise<Result> {
  const turn = lastTurn.then(work);
  lastTurn = turn.catch(() => {});
  return turn;
}
