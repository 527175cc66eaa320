import { getFormat } from "core/language/formats";
import { getTranslation } from "core/language/useTranslation";
import { inSession } from "core/session/tokens";
import { dialog } from "core/ui/dialog";
import { ApiFailure, Declined } from "./failure";
import { postOnce } from "./postOnce";
import { type Json, number } from "./records";

/** How the screen writes the price. */
type Write = (price: number) => string;

const writeQmx: Write = (price) => getFormat(getTranslation().language).amount(price);

/**
 * Sends, as `postOnce` does, what costs something. `price` is the sum that stands on the screen: the server takes no other.
 * If it costs another one by now, the buyer reads that and decides anew.
 */
export const payOnce = (path: string, body: object, price: number, write?: Write): Promise<Json> =>
  payAs(price, (mark) => postOnce(path, body, mark), write);

/** The same for what is sent in another way. `mark` goes into its headers. */
export async function payAs<Answer>(
  price: number,
  send: (mark: { "x-seen-price": string }) => Promise<Answer>,
  write = writeQmx,
): Promise<Answer> {
  try {
    return await send({ "x-seen-price": String(price) });
  } catch (error) {
    if (!(error instanceof ApiFailure && error.code === "price_changed")) throw error;
    const newPrice = number(error.body.price);
    const { t } = getTranslation();
    const question = dialog.confirm({
      title: t("wallet.payment.changed"),
      message: t("wallet.payment.newPrice", { price: write(newPrice) }),
      yes: t("wallet.payment.agree"),
      isOffer: true,
    });
    const isAgreed = await inSession(question);
    if (!isAgreed) throw new Declined();
    return payAs(newPrice, send, write);
  }
}
