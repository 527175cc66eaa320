import type { Booking } from "../bookingRecords";

/** Splits a booking's price. If the server sends no provider's share, it is the price minus the fee. */
export function splitPrice({ pricePaid, platformFeeAmount, providerNetAmount }: Booking) {
  const fee = Math.max(0, platformFeeAmount);
  const net = providerNetAmount > 0 ? providerNetAmount : Math.max(0, pricePaid - fee);
  return { fee, net };
}
