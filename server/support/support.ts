import type {
  CreatedSupportTicket,
  SupportAttachment,
  SupportConfig,
  SupportConversation,
  SupportTicket,
} from "core/support/supportRecords";
import type { FastifyInstance } from "fastify";
import { open } from "../core/callers";
import type { Core } from "../core/core";
import { images } from "../core/fileTypes";
import type { Input } from "../core/input";
import { Refusal } from "../core/refusal";
import { rateLimited } from "../core/strangers";
import { planFirstAnswer, planOpenAnswers } from "./firstAnswer";
import { addPastTickets } from "./pastTalks";
import { questions } from "./questions";
import {
  addMessage,
  createSupportTables,
  findSent,
  messagesOf,
  numberOf,
  openTicket,
  ticketOf,
  ticketsOf,
} from "./tickets";

const config: SupportConfig = {
  slaTextRu: "ИИ отвечает сразу, оператор в рабочее время отвечает в течение 4 часов.",
  slaTextEn: "AI replies instantly, operator response during business hours is within 4 hours.",
  slaTextHi: "एआई तुरंत जवाब देता है, कार्य समय में ऑपरेटर 4 घंटे के भीतर जवाब देता है।",
  languages: ["ru", "en", "hi"],
  channels: { inAppTicket: true },
};

/** The charity project "Selvara for everyone". */
const donationPrompt = { enabled: true, projectId: 4, defaultAmount: 20, cooldownHours: 24 };

export function support(api: FastifyInstance, core: Core) {
  const { accounts, db, people, secrets, uploads } = core;
  createSupportTables(db);
  secrets.push(`SELECT ticket AS id, text, isRead FROM support_messages
                JOIN support_tickets ON support_tickets.id = ticket WHERE preacher IS NULL`);
  planOpenAnswers(core);
  core.demo.set("support", (people) => addPastTickets(core, people));
  questions(api, core);

  // Sections that are funded by donations read here whether and how to ask for one.
  api.get("/support/config", open, async ({ input }) =>
    ["rooms", "multimedia"].includes(input.text("service", 50)) ? donationPrompt : config,
  );

  api.post("/support/uploads", rateLimited, (request): Promise<SupportAttachment> => {
    return uploads.receive(request, "file", images, 10);
  });

  // Users who can't sign in need support most, so tickets don't require an account. Questions to preachers do.
  api.post("/support/tickets", rateLimited, async (request): Promise<CreatedSupportTicket> => {
    const { caller, input, language } = request;
    const message = readMessage(input);
    const preacher = input.optionalId("targetPreacherId");
    if (preacher) people.checkReach(request.user.ID, preacher);
    const ticket = {
      user: caller?.ID,
      preacher: preacher && accounts.get(preacher).ID,
      subject: input.requiredText("subject", 300),
      entryPoint: input.text("entryPoint", 100),
      language,
      details: readDetails(input),
      requestId: input.text("clientRequestId", 100),
    };
    return db.transact(() => {
      const known = findSent(core, ticket);
      if (known) return { conversation: { ID: known, ticketNumber: numberOf(known) } };
      const id = openTicket(core, ticket);
      addMessage(core, id, message);
      planFirstAnswer(core, id);
      return { conversation: { ID: id, ticketNumber: numberOf(id) } };
    });
  });

  api.get("/support/tickets", async ({ user, input }): Promise<{ tickets: SupportTicket[] }> => {
    return { tickets: ticketsOf(core, user.ID, input.page()) };
  });

  api.get("/support/tickets/:id/messages", async ({ user, input }): Promise<SupportConversation> => {
    const ticket = ticketOf(core, user.ID, input.id("id"));
    return { ticket, messages: messagesOf(core, ticket.ID) };
  });

  api.post("/support/tickets/:id/messages", async ({ user, input }) => {
    const ticket = ticketOf(core, user.ID, input.id("id"));
    const message = readMessage(input);
    return db.transact(() => {
      addMessage(core, ticket.ID, message);
      return { ok: true };
    });
  });

  api.post("/support/tickets/:id/read", async ({ user, input }) => {
    const ticket = ticketOf(core, user.ID, input.id("id"));
    db.run("UPDATE support_messages SET isRead = 1 WHERE ticket = ?", ticket.ID);
    return { ok: true };
  });

  api.get("/support/unread-count", async ({ user }): Promise<{ unreadCount: number }> => {
    const count = `SELECT count(DISTINCT ticket) AS unreadCount FROM support_messages
                   JOIN support_tickets ON support_tickets.id = ticket WHERE user = ? AND isAnswer AND NOT isRead`;
    return db.get(count, user.ID) ?? { unreadCount: 0 };
  });
}

function readMessage(input: Input): { text: string; mediaUrl: string } {
  const message = { text: input.text("message").trim(), mediaUrl: input.upload("attachmentUrl") };
  if (!message.text && !message.mediaUrl) throw new Refusal(400, "Please write a message");
  return message;
}

function readDetails(input: Input): Record<string, string> {
  const writer = ["contact", "name", "devicePlatform", "deviceOs", "deviceOsVersion"];
  const complaint = ["reportType", "reportedUserId", "reportedContentType", "reportedContentId"];
  return Object.fromEntries([...writer, ...complaint].map((name) => [name, input.word(name)]));
}
