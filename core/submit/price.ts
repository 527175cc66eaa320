import { getFormat } from "core/language/formats";
import { getTranslation } from "core/language/useTranslation";
import { askToGoOn } from "./questions";

export interface Price {
  /** The price shown on the screen. */
  price: number;
  /** Fetches the current price. Omitted if the user chooses the amount. */
  readPrice?: () => Promise<number>;
  /** Formats the price like the screen. */
  write?: (price: number) => string;
}

/** Fetches the current price, and asks the user to confirm it if it has changed. Resolves with the price to pay. */
export async function agreeOnPrice({ price, readPrice, write = writeQmx }: Price): Promise<number> {
  const now = readPrice ? await readPrice() : price;
  if (now === price) return price;
  const { t } = getTranslation();
  await askToGoOn({
    title: t("wallet.payment.changed"),
    message: t("wallet.payment.newPrice", { price: write(now) }),
    yes: t("wallet.payment.agree"),
  });
  return agreeOnPrice({ price: now, readPrice, write }); // it may have changed again while the dialog was open
}

const writeQmx = (price: number) => getFormat(getTranslation().language).amount(price);
