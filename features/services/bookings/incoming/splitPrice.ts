import type { Booking } from "../bookingRecords";

/** How the price is shared. Where the server doesn't say what the provider gets, it is what the fee leaves. */
export function splitPrice({ pricePaid, platformFeeAmount, providerNetAmount }: Booking) {
  const fee = Math.max(0, platformFeeAmount);
  const net = providerNetAmount > 0 ? providerNetAmount : Math.max(0, pricePaid - fee);
  return { fee, net };
}
