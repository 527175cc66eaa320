import { getFormat } from "core/language/formats";
import { getTranslation } from "core/language/useTranslation";
import { askToGoOn } from "./questions";

export interface Price {
  /** The sum that stands on the screen. */
  price: number;
  /** Reads what it costs now. Left out where the user names the sum. */
  readPrice?: () => Promise<number>;
  /** How the screen writes the price. */
  write?: (price: number) => string;
}

/** Resolves with the price just read, once the user has agreed to it if it has changed. */
export async function agreeOnPrice({ price, readPrice, write = writeQmx }: Price): Promise<number> {
  const now = readPrice ? await readPrice() : price;
  if (now === price) return price;
  const { t } = getTranslation();
  await askToGoOn({
    title: t("wallet.payment.changed"),
    message: t("wallet.payment.newPrice", { price: write(now) }),
    yes: t("wallet.payment.agree"),
  });
  return agreeOnPrice({ price: now, readPrice, write }); // it may have changed again while the user was reading
}

const writeQmx = (price: number) => getFormat(getTranslation().language).amount(price);
