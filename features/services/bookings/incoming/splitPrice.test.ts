/*
 * Checks the fallback from the server's share to price minus fee, and that a negative fee or an
 * excessive one can't push a result below 0.
 */
import type { Booking } from "../bookingRecords";
import { splitPrice } from "./splitPrice";

test.each([
  [100, 10, 90, { fee: 10, net: 90 }],
  [100, 10, 0, { fee: 10, net: 90 }],
  [100, -5, 0, { fee: 0, net: 100 }],
  [100, 120, 0, { fee: 120, net: 0 }],
])(
  "splits %d with a fee of %d and a provider's share of %d",
  (pricePaid, platformFeeAmount, providerNetAmount, shares) => {
    expect(splitPrice({ pricePaid, platformFeeAmount, providerNetAmount } as Booking)).toEqual(shares);
  },
);
