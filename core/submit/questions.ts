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

/** Tells that it may have been done, and where to look: after a lost answer, and before another try. */
export function getAdvice({ shownIn, question = usualQuestion }: Question): string {
  const { t } = getTranslation();
  return shownIn ? t("app.again.shownIn", { place: t(shownIn) }) : t(question.message);
}

export async function askForSecond(asked: Question): Promise<void> {
  const { t } = getTranslation();
  const { title, yes } = asked.question ?? usualQuestion;
  await askToGoOn({ title: t(title), message: getAdvice(asked), yes: t(yes) });
}

/** Fails with `Declined` unless the user agrees. */
export async function askToGoOn(words: { title: string; message: string; yes: string }): Promise<void> {
  const isMeant = await inSession(dialog.confirm({ ...words, isOffer: true }));
  if (!isMeant) throw new Declined();
}
