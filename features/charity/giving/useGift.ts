/*
 * Holds the donation form's input, derives the sums from it and sends the gift. Each render parses
 * the amount, adds the tip and compares the total with the regular balance. Pressing the button
 * runs give, which checks the minimum before the request goes through sectionSupport. Success
 * clears the form and reports to the caller, while failure shows a message and keeps the input.
 */
import { isUnanswered } from "core/api/failure";
import { isUnclearNumber, readWholeNumber } from "core/language/readWholeNumber";
import { useTranslation } from "core/language/useTranslation";
import { useUnsavedChanges } from "core/navigation/useUnsavedChanges";
import { useAction } from "core/query/useAction";
import { useUserId } from "core/session/UserProvider";
import { dialog } from "core/ui/dialog";
import { useFault } from "core/ui/FormField";
import { showFailure } from "core/ui/showFailure";
import { useFreshWallet } from "features/wallet";
import { useState } from "react";
import { charityKeys } from "../charityQueries";
import type { CharityProject } from "../charityRecords";
import { sectionSupport } from "../sectionSupport";
import { supportAttributionService } from "../supportAttributionService";
import { countSums } from "./sums";

/** Screens with a donation form. */
export type GivingScreen = "SevaHub" | "SevaProjectDetails";

/**
 * Applies when the project's minDonation is 0.
 */
const defaultMinimum = 10;

/** State of the donation form and its request. */
export function useGift(project: CharityProject, screen: GivingScreen, onGiven: () => void) {
  const { t } = useTranslation();
  const userId = useUserId();
  const { regularBalance } = useFreshWallet();
  const [choices, setChoices] = useState({
    amount: "",
    message: "",
    includeTips: false,
    isAnonymous: false,
    isDebitConfirmed: false,
    isRefundUnderstood: false,
  });
  // Merges into the latest state, so two changes in a row don't undo each other.
  const change = (changes: Partial<typeof choices>) => setChoices((before) => ({ ...before, ...changes }));

  const { includeTips, isAnonymous, message, isDebitConfirmed, isRefundUnderstood } = choices;
  // Text that can't be read as a whole number counts as 0, which keeps the button disabled.
  const amount = readWholeNumber(choices.amount) ?? 0;
  const sums = countSums(amount, includeTips);
  const minimum = project.minDonation || defaultMinimum;

  const gift = { projectId: project.id, amount, isAnonymous, karmaMessage: message, includeTips };
  const from = supportAttributionService.build("seva", "donate_modal", { screen, projectId: project.id });
  const giving = useAction(() => sectionSupport.donate(gift, from), {
    invalidates: [[userId, "wallet"], [userId, "donations"], charityKeys.all(userId)],
    onSuccess: () => {
      // Both consents are withdrawn, so the next gift has to be confirmed anew. The choices on tip
      // and anonymity survive.
      change({ amount: "", message: "", isDebitConfirmed: false, isRefundUnderstood: false });
      // Comes before the alert, so that the sheet is told to close before the thanks appear.
      onGiven();
      void dialog.alert({ title: t("common.success"), message: t("charity.donate.successBody") });
    },
    onFailure: (error) => showFailure(error, "charity.donate.errorBody", "charity.donate.failed"),
  });

  // Just the message counts as work worth keeping; an amount or a few spaces don't.
  useUnsavedChanges(message.trim() !== "", giving.isRunning);

  // If the answer was lost, the balance may already be charged. The button stays enabled, and the next press explains
  // where to check.
  const isCovered = (regularBalance ?? 0) >= sums.total || isUnanswered(giving.error);
  const { check, formOf } = useFault<typeof choices>("charity.donate.invalidAmount");
  const tooLittle = { sentence: t("charity.donate.minAmount", { minimum }) };
  // The button needs no more than an amount above 0, so the minimum is tested on press. With a
  // minimum of 50, a 20 gives check a fault for the amount field, whereas 50 gives it undefined.
  const give = () => check(amount < minimum ? { field: "amount", text: tooLittle } : undefined, giving.run);
  const form = formOf(choices, change, giving.isRunning);
  // Shown at once, as the button stays disabled without an amount.
  const unclear = { field: "amount", message: t("common.wholeNumber") };
  return {
    form: isUnclearNumber(choices.amount) ? { ...form, fault: unclear } : form,
    choices,
    change: form.change,
    amount,
    ...sums,
    balance: regularBalance,
    isCovered,
    isReady: isDebitConfirmed && isRefundUnderstood && amount > 0 && isCovered,
    isGiving: giving.isRunning,
    give,
  };
}

export type GiftForm = ReturnType<typeof useGift>;
