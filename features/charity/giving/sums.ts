/** Total of a donation. The optional tip for the platform is 5 %, with halves rounded up. */
export function countSums(amount: number, includeTips: boolean) {
  const tip = includeTips ? Math.floor((amount + 10) / 20) : 0;
  return { tip, total: amount + tip };
}
