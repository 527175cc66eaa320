/*
 * Sends the support desk's requests and turns the answers into typed records. A method wraps its
 * request in a function and passes it to `ask`, or to `askSignedIn` if it needs a user, together
 * with the key of a fallback text. `ask` runs the request and converts a failure into a
 * `UserError`, preferring the server's own words to those of `failureText`. Where a result is
 * needed, the answer then goes through a reader.
 */
import { ApiFailure, failureText, UserError } from "core/api/failure";
import { getJson } from "core/api/getJson";
import { type Json, list, number, text, whole } from "core/api/records";
import { type UploadedFile, upload } from "core/files/upload";
import { getTranslation, type TextKey } from "core/language/useTranslation";
import { getAccessToken } from "core/session/tokens";
import { submit } from "core/submit/submit";
import {
  type CreatedSupportTicket,
  type PreacherQuestion,
  type QuestionVote,
  readAttachment,
  readConversation,
  readCreated,
  readQuestion,
  readTicket,
  readVote,
  type SupportAttachment,
  type SupportConfig,
  type SupportConversation,
  type SupportMessageRequest,
  type SupportTicket,
  type SupportTicketRequest,
} from "./supportRecords";

/** Client for the support desk. Errors have a localized message. */
export const supportService = {
  /** Idempotency key for a new ticket. */
  randomRequestId: () => `support_${Date.now()}_${Math.random().toString(36).slice(2, 10)}`,

  async getConfig(): Promise<SupportConfig> {
    return whole(await ask(() => getJson("/support/config"), "support.failed.loadConfig"));
  },

  async uploadAttachment(file: UploadedFile): Promise<SupportAttachment> {
    return readAttachment(
      await ask(() => upload("/support/uploads", file), "support.failed.uploadAttachment"),
    );
  },

  async createTicket(ticket: Omit<SupportTicketRequest, "clientRequestId">): Promise<CreatedSupportTicket> {
    // The function that creates the key is passed on, not called here. The parameter type leaves
    // out `clientRequestId`, so callers aren't expected to supply one.
    const key = { field: "clientRequestId", create: supportService.randomRequestId };
    const request = () => submit("/support/tickets", ticket, { key, shownIn: "support.home.myTickets" });
    return readCreated(await ask(request, "support.failed.createTicket"));
  },

  async listMyTickets(page = 1, limit = 20): Promise<{ tickets: SupportTicket[] }> {
    const request = () => getJson("/support/tickets", { page, limit });
    const { tickets } = await askSignedIn(request, "support.failed.fetchTickets");
    return { tickets: list(tickets, readTicket) };
  },

  async getTicketMessages(ticketId: number): Promise<SupportConversation> {
    const request = () => getJson(`/support/tickets/${ticketId}/messages`);
    return readConversation(await askSignedIn(request, "support.failed.fetchMessages"));
  },

  async postTicketMessage(ticketId: number, message: SupportMessageRequest): Promise<void> {
    const request = () => submit(`/support/tickets/${ticketId}/messages`, message, "ask");
    await askSignedIn(request, "support.failed.postMessage");
  },

  async markTicketRead(ticketId: number): Promise<void> {
    await askSignedIn(
      () => submit(`/support/tickets/${ticketId}/read`, {}, "no retry"),
      "support.failed.markRead",
    );
  },

  async getUnreadCount(): Promise<{ unreadCount: number }> {
    const answer = await askSignedIn(() => getJson("/support/unread-count"), "support.failed.fetchUnread");
    return { unreadCount: number(answer.unreadCount) };
  },

  async getPreacherQuestions(
    preacherId: number,
    page = 1,
    limit = 20,
  ): Promise<{ questions: PreacherQuestion[] }> {
    const request = () => getJson(`/support/preachers/${preacherId}/questions`, { page, limit });
    const { questions } = await askSignedIn(request, "support.failed.fetchQuestions");
    return { questions: list(questions, readQuestion) };
  },

  /** Without a value the server toggles the current vote. */
  async votePreacherQuestion(ticketId: number, value?: boolean): Promise<QuestionVote> {
    const request = () => submit(`/support/tickets/${ticketId}/vote`, { value }, "no retry");
    return readVote(await askSignedIn(request, "support.failed.updateVote"));
  },
};

/**
 * A function rather than a promise, so that `askSignedIn` can check the token before anything is
 * sent, and `ask` can start the request within its `try`.
 */
type Request = () => Promise<Json>;

async function ask(request: Request, fallback: TextKey): Promise<Json> {
  try {
    // The `await` is needed: if the bare promise were returned, its rejection would bypass the
    // `catch` and the error would stay unconverted.
    return await request();
  } catch (error) {
    const { t } = getTranslation();
    // `||` rather than `??`, as `findServerWords` returns an empty string when it has nothing to
    // show. The first error stays available as `cause`.
    throw new UserError(findServerWords(error) || failureText(error, t, t(fallback)), { cause: error });
  }
}

/** Skips requests that require a signed-in user. */
async function askSignedIn(request: Request, fallback: TextKey): Promise<Json> {
  // Thrown outside `ask`, so the message stays a fixed code and isn't localized.
  if (!(await getAccessToken())) throw new Error("UNAUTHORIZED");
  return ask(request, fallback);
}

/** The server sends plain text, an `error` or a `message`. An HTML page comes from a proxy. */
function findServerWords(error: unknown): string {
  // Other errors, such as a lost connection, carry no answer to read. The empty record then leads
  // to an empty result.
  const body = error instanceof ApiFailure ? error.body : {};
  const bare = text(body);
  // Trimming only serves the checks: " Busy " is returned with its spaces, while
  // "<html>502</html>" gives an empty string, so that `ask` uses its own text.
  if (bare.trim()) return bare.trimStart().startsWith("<") ? "" : bare;
  // An empty `error` gives way to `message`: with "" and "Closed", the result is "Closed".
  return text(body.error || body.message);
}
