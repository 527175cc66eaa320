/** Rejects if a promise takes too long. The underlying work continues. */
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
