/** The outcome of the work, or a failure when that takes too long. The work itself goes on. */
export function withTimeout<Result>(
  work: Promise<Result>,
  milliseconds: number,
  message = "timeout",
): Promise<Result> {
  let timer: ReturnType<typeof setTimeout>;
  const late = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new Error(message)), milliseconds);
  });
  return Promise.race([work, late]).finally(() => clearTimeout(timer));
}
