/*
 * Provides scripted conversations as plain data, with times given as distances into the past
 * instead of dates. Each script names its two people and lists who says what; a line is either a
 * string or part of a message, such as the picture, recording and document built here. The scripts
 * hold no message ids or user ids: people appear under their seed keys. One longer script comes
 * from its own module and takes its place in the same list. The list isn't sorted by time: 1500
 * minutes stands before 300, and 25 comes later still.
 */
import type { PersonKey } from "../seeds/people";
import type { NewMessage } from "./store";
import { threeDays } from "./threeDays";

/**
 * A string is the short form for what somebody says; an object describes anything else. It is
 * partial because the sender and the recipient follow from the speaker's key and the pair, so a
 * script doesn't have to repeat them. The compiler therefore won't notice an object without a
 * `type` or `content`; the attachments below set both.
 */
type Line = string | Partial<NewMessage>;

/** A demo conversation between two users. */
export interface Talk {
  /**
   * The order of the pair doesn't say who speaks first: in the talk of "sanjay" and "grace", grace
   * begins. The type accepts any person as the speaker of a line, so whoever writes a script must
   * see to it that its speakers are these two. A key that isn't among the seeds fails to compile.
   */
  people: [PersonKey, PersonKey];
  /** The time of the last message. */
  minutesAgo: number;
  /** A number is a pause in minutes. */
  lines: ([speaker: PersonKey, line: Line] | number)[];
  /** How many of the last messages are unread. */
  unread?: number;
}

/**
 * Derives the path and the file name from one word: `picture("river")` gives
 * "/uploads/chat-river.png" and "river.png". A new picture needs a file whose name follows this
 * pattern. The size is left out, which the message type allows.
 */
export const picture = (name: string) => ({
  type: "image",
  content: `/uploads/chat-${name}.png`,
  fileName: `${name}.png`,
  mimeType: "image/png",
});
/**
 * The size and the duration are written by hand, so they have to be changed along with the
 * recording. The type "audio" is the one that the transcription routes accept. They measure the
 * file behind `content` and don't rely on the `duration` given here. This is one shared object,
 * not a copy for each use, so code that goes through the lines shouldn't change it.
 */
export const bowl = {
  type: "audio",
  content: "/uploads/chat-bowl.wav",
  fileName: "bowl.wav",
  fileSize: 48_044,
  mimeType: "audio/wav",
  duration: 6,
};
/**
 * Here the file name differs from the stored path: `content` says where the file lies, `fileName`
 * is what people read. The store builds the search text of such a message from the file name, so
 * this one is found by "Halava", not by "chat-recipe".
 */
export const recipe = {
  type: "document",
  content: "/uploads/chat-recipe.pdf",
  fileName: "Halava for forty people.pdf",
  fileSize: 861,
  mimeType: "application/pdf",
};

/** The demo conversations, with every type of message, in three languages. */
export const pastTalks: Talk[] = [
  {
    people: ["maria", "vera"],
    minutesAgo: 4,
    unread: 2,
    lines: [
      ["maria", "Вера, привет! Ты в воскресенье на кухне?"],
      ["vera", "Привет! Да, с восьми утра. Ждём человек сорок 🙈"],
      ["maria", "Ого. Возьмёшь меня в помощницы? Резать овощи умею, плакать над луком не буду"],
      ["vera", "Лука у нас не бывает, так что никаких слёз 😄 Приезжай!"],
      ["vera", "А я тут рисую. Скажи честно, лепестки не слишком бледные?"],
      ["vera", picture("watercolour")],
      ["maria", "Какая красота! Ничего не трогай, он как будто светится"],
      ["vera", "Спасибо 🌸 Тогда подарю его Анне, у неё в пятницу день рождения"],
      ["maria", "Кстати, что готовим на сладкое?"],
      ["maria", "Если халаву, то у меня есть вопрос про манку"],
    ],
  },
  {
    people: ["vera", "mikhail"],
    minutesAgo: 95,
    lines: [
      ["vera", "Мукунда, а где найти ту запись с чашей, которую вы ставили в начале чтения?"],
      ["mikhail", "Харе Кришна! Сейчас пришлю."],
      ["mikhail", bowl],
      ["vera", "Вот она! Теперь моё утро начинается с неё."],
      ["mikhail", "Хорошее начало. Сегодня в семь читаем двенадцатую главу, приходите и зовите маму."],
      ["vera", "Придём обе 🙏"],
    ],
  },
  {
    people: ["arjun", "vera"],
    minutesAgo: 210,
    unread: 1,
    lines: [
      ["arjun", "Good morning from Vrindavan! This is what the river looked like at half past five."],
      ["arjun", picture("river")],
      ["vera", "Oh! I can almost hear the bells. Here it is snowing, of course."],
      ["arjun", "Then come in March. The gardens will be in flower and there is a room for guests."],
      ["vera", "I've been dreaming of it for three years. What does one need to bring?"],
      ["arjun", "Good shoes and an empty notebook. Everything else is here."],
    ],
  },
  {
    people: ["grace", "vera"],
    minutesAgo: 1500,
    lines: [
      [
        "grace",
        "Hi Vera! Emily told me that you cook for the Sunday feast. How do you make halava for so many?",
      ],
      ["vera", "Hi Grace! With a very big spoon :) Here is our recipe:"],
      ["vera", recipe],
      ["grace", "You are a treasure. We'll try it on Saturday and I'll tell you everything."],
      ["grace", "**Update:** the pot was empty in ten minutes. Somebody asked if it was *illegal*."],
      ["vera", "Best review ever!"],
    ],
  },
  {
    people: ["ilya", "vera"],
    minutesAgo: 300,
    unread: 1,
    lines: [
      [
        "ilya",
        "Здравствуйте, Вера! Мы вместе были на киртане в ноябре, я играл на мриданге. Вы ещё ищете, с кем читать по вечерам?",
      ],
    ],
  },
  threeDays,
  {
    people: ["priya", "arjun"],
    minutesAgo: 25,
    unread: 2,
    lines: [
      ["priya", "राधे राधे अर्जुन जी! कल की योग कक्षा कितने बजे है?"],
      ["arjun", "राधे राधे! सुबह छह बजे, घाट के पास वाले आँगन में।"],
      ["priya", "मेरी बहन भी आना चाहती है। क्या वह पहली बार में कर पाएगी?"],
      ["arjun", "बिल्कुल। बस खाली पेट आए और साथ में पानी लाए।"],
      ["priya", "बहुत धन्यवाद!"],
      ["priya", "और हाँ, बाँसुरी भी लाइएगा 🙂"],
    ],
  },
  {
    people: ["sanjay", "arjun"],
    minutesAgo: 700,
    lines: [
      ["sanjay", "We need four more hands for cleaning the ghat on Saturday. Do you know anybody?"],
      ["arjun", "I'll ask the morning group. Rohan has a boat, too."],
      ["sanjay", "A boat would help a lot. Tell him that lunch is on us."],
      ["arjun", "He says yes to the lunch. And to the rest."],
    ],
  },
  {
    people: ["emily", "grace"],
    minutesAgo: 12,
    unread: 2,
    lines: [
      ["emily", "Are we still reading together tonight?"],
      ["grace", "Yes! 8 pm, I'll open the room. Chapter two, from verse 47."],
      ["emily", "That's the one about doing your work without clinging to the fruit, isn't it?"],
      ["grace", "The very one. I have it on a note above my desk and still forget it every Monday."],
      ["emily", "Ha! I'll bring tea. You bring Monday."],
      ["grace", "Oh, and Daniel would like to listen in. All right with you?"],
    ],
  },
  {
    people: ["sanjay", "grace"],
    minutesAgo: 2900,
    lines: [
      ["grace", "Thank you for your answer the other day. I do keep the first ten minutes now."],
      ["sanjay", "I'm glad. And on the days when you don't?"],
      ["grace", "I try to keep one."],
      ["sanjay", "One minute is a very good teacher. Stay with it."],
    ],
  },
  {
    people: ["priya", "grace"],
    minutesAgo: 180,
    unread: 1,
    lines: [["priya", "Hello Grace, I saw your post about the reading room. May I join from Bengaluru?"]],
  },
];
