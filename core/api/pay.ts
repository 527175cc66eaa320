import { getFormat } from "core/language/formats";
import { getTranslation } from "core/language/useTranslation";
import { ApiFailure } from "./failure";
import { askToGoOn, type Once } from "./once";
import { type Json, number } from "./records";
import { hasSkill } from "./skills";

export interface Price {
  /** The sum that stands on the screen. */
  price: number;
  /** What it costs by now. */
  readPrice?: () => Promise<number>;
  /** How the screen writes the price. */
  write?: (price: number) => string;
}

export type Payment = Once & Price;

export const isPayment = (deed: object): deed is Payment => "price" in deed;

export const paymentQuestion: Once["question"] = {
  title: "wallet.payment.again.title",
  message: "wallet.payment.again.message",
  yes: "wallet.payment.again.yes",
};

/** If it costs another sum by now, the buyer reads that and decides anew. The answer tells what was paid as `paidPrice`. */
export async function pay(
  payment: Payment,
  send: (marks?: Record<string, string>) => Promise<Json>,
): Promise<Json> {
  const { price, readPrice, write = writeQmx } = payment;
  const payNow = async (newPrice: number) => {
    const { t } = getTranslation();
    await askToGoOn({
      title: t("wallet.payment.changed"),
      message: t("wallet.payment.newPrice", { price: write(newPrice) }),
      yes: t("wallet.payment.agree"),
    });
    return pay({ ...payment, price: newPrice }, send);
  };
  if (!hasSkill("prices")) {
    const now = readPrice ? await readPrice() : price;
    return now === price ? { ...(await send()), paidPrice: price as unknown as Json } : payNow(now);
  }
  try {
    return { ...(await send({ "x-seen-price": String(price) })), paidPrice: price as unknown as Json };
  } catch (error) {
    if (!(error instanceof ApiFailure && error.code === "price_changed")) throw error;
    return payNow(number(error.body.price));
  }
}

const writeQmx = (price: number) => getFormat(getTranslation().language).amount(price);
