import type { Core } from "../core/core";
import { leadTo } from "../core/pushes";
import type { Language } from "../core/texts";
import { addMessage } from "./tickets";

const delay = 5_000;
const answers: Record<Language, { title: string; body: string }> = {
  en: {
    title: "Selvara support",
    body: "Thank you for writing! We have received your message and will get back to you soon.",
  },
  ru: {
    title: "Поддержка Selvara",
    body: "Спасибо, что написали! Мы получили ваше сообщение и скоро вернёмся с ответом.",
  },
  hi: {
    title: "Selvara सहायता",
    body: "लिखने के लिए धन्यवाद! हमें आपका संदेश मिल गया है और जल्द ही उत्तर देंगे।",
  },
};

/** This server has no support team, so each new ticket gets an automatic first answer. */
export function planFirstAnswer(core: Core, id: number, openedAt = core.clock.now()) {
  core.clock.plan(openedAt + delay, () => {
    const find = "SELECT user, language FROM support_tickets WHERE id = ?";
    const ticket = core.db.get<{ user: number | null; language: Language }>(find, id);
    if (!ticket) return;
    const notification = answers[ticket.language];
    addMessage(core, id, { text: notification.body, isAnswer: true });
    const data = { type: "support_update", ...leadTo("SupportConversation", { conversationId: id }) };
    if (ticket.user) core.pushes.send(ticket.user, { notification, data });
  });
}

/** Reschedules the answers to tickets that were waiting when the server stopped. */
export function planOpenAnswers(core: Core) {
  const waiting = core.db.all<{ id: number; createdAt: number }>(
    "SELECT id, createdAt FROM support_tickets WHERE id NOT IN (SELECT ticket FROM support_messages WHERE isAnswer)",
  );
  for (const { id, createdAt } of waiting) planFirstAnswer(core, id, createdAt);
}
