import { Declined } from "core/api/failure";
import { getTranslation, type TextKey } from "core/language/useTranslation";
import { inSession } from "core/session/tokens";
import { dialog } from "core/ui/dialog";

type Words = Record<"title" | "message" | "yes", TextKey>;

/** The dialog that asks whether to send a possible duplicate. */
export interface Question {
  /** Name of the screen where the user can check whether the first request went through. */
  shownIn?: TextKey;
  /** Custom texts. */
  question?: Words;
}

export const defaultQuestion: Words = {
  title: "app.again.title",
  message: "app.again.message",
  yes: "app.again.yes",
};

export const paymentQuestion: Words = {
  title: "wallet.payment.again.title",
  message: "wallet.payment.again.message",
  yes: "wallet.payment.again.yes",
};

/** Message after a lost answer, and before a retry: the request may have succeeded, and this is where to check. */
export function getAdvice({ shownIn, question = defaultQuestion }: Question): string {
  const { t } = getTranslation();
  return shownIn ? t("app.again.shownIn", { place: t(shownIn) }) : t(question.message);
}

export async function askForSecond(asked: Question): Promise<void> {
  const { t } = getTranslation();
  const { title, yes } = asked.question ?? defaultQuestion;
  await askToGoOn({ title: t(title), message: getAdvice(asked), yes: t(yes) });
}

/** Throws `Declined` unless the user confirms. */
export async function askToGoOn(words: { title: string; message: string; yes: string }): Promise<void> {
  const isMeant = await inSession(dialog.confirm({ ...words, isOffer: true }));
  if (!isMeant) throw new Declined();
}
