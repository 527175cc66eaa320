import { Declined } from "core/api/failure";
import { getTranslation, type TextKey } from "core/language/useTranslation";
import { inSession } from "core/session/tokens";
import { dialog } from "core/ui/dialog";

type Words = Record<"title" | "message" | "yes", TextKey>;

/** How the user is asked whether to send something once more. */
export interface Question {
  /** The name of the screen that shows whether the last one went through. */
  shownIn?: TextKey;
  /** The question in words of its own. */
  question?: Words;
}

export const usualQuestion: Words = {
  title: "app.again.title",
  message: "app.again.message",
  yes: "app.again.yes",
};

export const paymentQuestion: Words = {
  title: "wallet.payment.again.title",
  message: "wallet.payment.again.message",
  yes: "wallet.payment.again.yes",
};

export async function askForSecond({ shownIn, question = usualQuestion }: Question): Promise<void> {
  const { t } = getTranslation();
  const message = shownIn ? t("app.again.shownIn", { place: t(shownIn) }) : t(question.message);
  await askToGoOn({ title: t(question.title), message, yes: t(question.yes) });
}

/** Fails with `Declined` unless the user agrees. */
export async function askToGoOn(words: { title: string; message: string; yes: string }): Promise<void> {
  const isMeant = await inSession(dialog.confirm({ ...words, isOffer: true }));
  if (!isMeant) throw new Declined();
}
