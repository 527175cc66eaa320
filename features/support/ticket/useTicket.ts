/*
 * Holds the state of a new ticket and takes it from typing to sending. `send` passes the result of
 * `findFault` to `check`, together with the action to run. The action attaches the photo, creates
 * the ticket and shows its number in a dialog. `useShowSent` then chooses the next screen, while
 * `useTellFailure` handles errors and offers a new sign-in if the session has expired.
 */
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { useCanGoBack } from "core/navigation/useCanGoBack";
import { useClose } from "core/navigation/useClose";
import { useReplace } from "core/navigation/useReplace";
import { useUnsavedChanges } from "core/navigation/useUnsavedChanges";
import { useAction } from "core/query/useAction";
import { useUser } from "core/session/UserProvider";
import { supportService } from "core/support/supportService";
import { dialog } from "core/ui/dialog";
import { type Fault, useFault } from "core/ui/FormField";
import { showFailure } from "core/ui/showFailure";
import type { PickedFile } from "platform/files.types";
import { useState } from "react";
import { attach, device } from "../attachment";
import { isAboutSignIn, useSignInAgain } from "../signInAgain";
import { supportKeys } from "../supportKeys";
import { isContact } from "./contact";
import type { TicketParams } from "./ticketParams";

/**
 * `TicketValues` is derived from this object, so a new field starts here. The empty strings give
 * `trim()` something to work on before the user has typed.
 */
const blank = { subject: "", message: "", contact: "", name: "" };
type TicketValues = typeof blank;

/** Form values of a new ticket, with the function that sends it. */
export function useTicket({ entryPoint = "portal", ...about }: TicketParams) {
  const { t } = useTranslation();
  const { user, isLoggedIn } = useUser();
  const defaultSubject = t(
    entryPoint === "abuse_report" ? "support.ticket.abuseDefaultSubject" : "support.ticket.defaultSubject",
  );
  // Holds only what the user has changed, so that a prefilled subject doesn't count as unsaved.
  const [typed, setTyped] = useState<Partial<TicketValues>>({});
  const [photo, setPhoto] = useState<PickedFile>();
  const { check, formOf } = useFault<TicketValues>("support.title");
  // Later spreads win: blanks, then the prefilled subject of an abuse report, then the typed
  // words. A cleared subject stays empty in the form, as "" in `typed` still wins, but the default
  // is sent in its place.
  const values = { ...blank, ...(entryPoint === "abuse_report" && { subject: defaultSubject }), ...typed };

  const tellFailure = useTellFailure();
  const showSent = useShowSent(entryPoint);
  const sending = useAction(
    async () => {
      // The names of the reported user and the preacher are only for display and aren't sent.
      const { reportType, reportedUserId, reportedContentType, reportedContentId, targetPreacherId } = about;
      // Must come before the ticket is created: if attaching the photo rejects, no ticket exists
      // yet and the user can try again.
      const attachment = await attach(photo);
      const { conversation } = await supportService.createTicket({
        subject: values.subject.trim() || defaultSubject,
        message: values.message.trim(),
        contact: isLoggedIn ? user?.email || "" : values.contact.trim(),
        name: isLoggedIn ? user?.karmicName || "" : values.name.trim(),
        entryPoint,
        reportType,
        reportedUserId,
        reportedContentType,
        reportedContentId,
        targetPreacherId,
        ...attachment,
        ...device,
      });
      // Also shown if the user has left the screen, as it contains the ticket's number.
      const ticket = conversation.ticketNumber && ` №${conversation.ticketNumber}`;
      const sent = targetPreacherId ? "support.ticket.questionSent" : "support.ticket.sent";
      // Not awaited, so the action returns the ID while the dialog is still open.
      void dialog.alert({ title: t("support.ticket.done"), message: t(sent, { ticket }) });
      return conversation.ID;
    },
    {
      invalidates: [supportKeys.all(user?.ID)],
      whileOpen: true,
      onSuccess: showSent,
      onFailure: tellFailure,
    },
  );

  // Spaces alone don't count as unsaved, but a photo without any words does.
  const isUnsaved = photo !== undefined || Object.values(typed).some((words) => words.trim());
  useUnsavedChanges(isUnsaved, sending.isRunning);

  const change = (changes: Partial<TicketValues>) => setTyped((now) => ({ ...now, ...changes }));
  const form = formOf(values, change, sending.isRunning);
  const send = () => check(findFault(values, photo !== undefined, !isLoggedIn), sending.run);
  return { form, photo, setPhoto, send, isSending: sending.isRunning };
}

/**
 * Returns the first fault, or `undefined` if the ticket can be sent. A photo can stand in for the
 * message. Members skip the contact checks, as their contact comes from the account.
 */
function findFault(
  { message, contact }: TicketValues,
  hasPhoto: boolean,
  isGuest: boolean,
): Fault<TicketValues> | undefined {
  if (!message.trim() && !hasPhoto) return { field: "message", text: "support.ticket.emptyMessage" };
  if (!isGuest) return undefined;
  if (!contact.trim()) return { field: "contact", text: "support.ticket.missingContact" };
  return isContact(contact.trim()) ? undefined : { field: "contact", text: "support.ticket.invalidContact" };
}

/** Opens the new ticket's conversation for members. Guests return to the previous screen. */
function useShowSent(entryPoint: string) {
  const { isLoggedIn } = useUser();
  const hasScreenBelow = useCanGoBack();
  const close = useClose();
  const replace = useReplace();
  return (conversationId: number) => {
    // A member whose new ticket has no ID follows the same path as a guest.
    if (isLoggedIn && conversationId) return void replace("SupportConversation", { conversationId });
    // With no screen below there is nothing to return to, so the support's home takes the form's
    // place.
    if (!hasScreenBelow) return void replace("SupportHome", { entryPoint });
    if (close()) open("SupportHome", { entryPoint });
  };
}

function useTellFailure() {
  const { t } = useTranslation();
  const signInAgain = useSignInAgain();
  return async (error: unknown) => {
    // Only an error whose message contains "auth" leads to the question below. If confirmed,
    // members are signed out, while guests go to the log-in.
    if (!isAboutSignIn(error)) return showFailure(error, "support.failed.createTicket", "support.title");
    const words = {
      title: t("support.title"),
      message: t("support.ticket.sessionExpired"),
      yes: t("support.ticket.signIn"),
    };
    if (await dialog.confirm(words)) signInAgain();
  };
}
