import type { Core } from "../core/core";
import type { Language } from "../core/texts";
import type { DemoPeople } from "../seeds/community";
import type { PersonKey } from "../seeds/people";
import { addMessage, openTicket } from "./tickets";

/** A demo ticket: questions and answers in turn. With a `preacher`, it is a question to them. */
interface Talk {
  user: PersonKey;
  preacher?: PersonKey;
  language: Language;
  subject: string;
  hoursAgo: number;
  isResolved?: true;
  messages: string[];
}

const talks: Talk[] = [
  {
    user: "vera",
    language: "ru",
    subject: "Не приходят уведомления",
    hoursAgo: 52,
    isResolved: true,
    messages: [
      "Здравствуйте! Телефон новый, и уведомления о сообщениях перестали приходить.",
      "Здравствуйте, Вера! Проверьте, пожалуйста, что в настройках телефона для Selvara включены уведомления.",
      "Помогло, спасибо большое!",
      "Рады помочь. Хорошего дня!",
    ],
  },
  {
    user: "arjun",
    language: "hi",
    subject: "प्रोफ़ाइल में शहर बदलना",
    hoursAgo: 30,
    messages: [
      "नमस्ते, मैं मथुरा से वृंदावन आ गया हूँ। शहर कहाँ बदलूँ?",
      "नमस्ते अर्जुन जी! प्रोफ़ाइल खोलें और “प्रोफ़ाइल एडिट करें” दबाएँ, वहीं शहर चुन सकते हैं।",
    ],
  },
  {
    user: "grace",
    language: "en",
    subject: "Sunday reading group",
    hoursAgo: 20,
    messages: [
      "Hi! Can a reading room hold more than twenty people?",
      "Hi Grace! Yes, it can. Invite everyone with one link from the room's menu.",
    ],
  },
  {
    user: "grace",
    preacher: "sanjay",
    language: "en",
    subject: "How do I keep a steady morning practice?",
    hoursAgo: 80,
    messages: [
      "I travel a lot for work and my mornings are never the same. What would you keep, if you could keep only one thing?",
      "Keep the first ten minutes after waking. A small lamp that burns every day gives more light than a fire once a month.",
    ],
  },
  {
    user: "vera",
    preacher: "sanjay",
    language: "ru",
    subject: "С чего начать чтение «Бхагавад-гиты»?",
    hoursAgo: 120,
    messages: [
      "Хочу читать вместе с мамой, она никогда не открывала священных книг. С какой главы лучше начать?",
      "Начните с двенадцатой: она короткая и вся о любви. А потом вернитесь к первой.",
    ],
  },
];

export function addPastTickets(core: Core, { id, ago }: DemoPeople) {
  for (const { subject, language, messages, hoursAgo, isResolved, ...talk } of talks) {
    const opened = ago(hoursAgo * 60);
    const people = { user: id(talk.user), preacher: talk.preacher && id(talk.preacher) };
    const ticket = openTicket(
      core,
      { ...people, subject, language, entryPoint: "portal", details: {} },
      opened,
    );
    messages.forEach((text, index) => {
      const isAnswer = index % 2 === 1;
      addMessage(core, ticket, { text, isAnswer }, opened + index * 600_000);
    });
    if (isResolved) core.db.run("UPDATE support_tickets SET status = 'resolved' WHERE id = ?", ticket);
  }
}
