/** What a gift costs. The platform gets a twentieth on top where the person wants that, halves rounded up. */
export function countSums(amount: number, includeTips: boolean) {
  const tip = includeTips ? Math.floor((amount + 10) / 20) : 0;
  return { tip, total: amount + tip };
}
