/*
 * Fills the demo with rooms that already have a history. The data lists each room's people and
 * lines in the order they were spoken, without times. The function works out the times backwards
 * from the last message, creates the room, admits its admins and then adds the lines one by one.
 * Rooms and messages go through the core and the room talk, so both have to be ready before it is
 * called.
 */
import type { Core } from "../core/core";
import { bowl, picture, recipe } from "../messages/pastTalks";
import type { DemoPeople } from "../seeds/community";
import type { PersonKey } from "../seeds/people";
import type { RoomTalk } from "./talk";

/**
 * The shapes of the ready-made attachments from the private talks, which rooms reuse.
 */
type File = typeof bowl | typeof recipe | ReturnType<typeof picture>;

/**
 * One room as it is written down below. The room's own fields are those that creation takes, apart
 * from owner and members, which are given here by key and turned into ids later. Admins are listed
 * apart from members, because they are admitted in a step of their own.
 */
interface PastRoom {
  room: Omit<Parameters<Core["rooms"]["create"]>[0], "owner" | "members">;
  owner: PersonKey;
  admins?: PersonKey[];
  members: PersonKey[];
  /** The time of the last message. */
  minutesAgo: number;
  /** A number is a pause in minutes. */
  lines: ([speaker: PersonKey | "assistant", line: string | File] | number)[];
}

/**
 * Minutes before each message. A number in the lines comes on top of it: with an 8 in between, two
 * messages are 11 minutes apart.
 */
const pause = 3;
/**
 * In milliseconds, as the clock counts, unlike the pause above.
 */
const hour = 3_600_000;

/**
 * The rooms are created in this order, which decides their ids. The test of the message history
 * reads room 2 and expects 13 messages with an image, a recording and a document among them, so
 * changes to the second room have to be matched there.
 */
const pastRooms: PastRoom[] = [
  {
    room: {
      name: "Гита по вечерам",
      description: "Читаем вместе по несколько стихов и говорим о них. Приходите с чаем.",
      imageUrl: "scriptures",
      bookCode: "bg",
      currentChapter: 12,
      currentVerse: 13,
      showPurport: true,
      aiEnabled: true,
      location: "Москва, Московская ятра",
    },
    owner: "vera",
    admins: ["mikhail"],
    members: ["maria", "anna", "ilya"],
    minutesAgo: 35,
    lines: [
      ["mikhail", "Харе Кришна! Сегодня двенадцатая глава, с тринадцатого стиха. Начнём в семь."],
      ["vera", "Я поставлю чайник и позову маму 🙏"],
      ["anna", "А можно прийти, если я не читала одиннадцатую?"],
      ["mikhail", "Конечно. Двенадцатая короткая и понятная, с неё хорошо начинать."],
      ["mikhail", bowl],
      ["mikhail", "Это чаша, с которой мы начинаем. Послушайте минуту в тишине."],
      ["maria", "Каждый раз мурашки."],
      8,
      ["ilya", "Что значит «ровен в радости и в горе»? Это же не равнодушие?"],
      [
        "mikhail",
        "Нет. Равнодушному всё равно, а этот человек всем друг. Он просто не тонет в том, что чувствует.",
      ],
      ["vera", "Мне помогает представлять реку: рябь сверху, а в глубине спокойно. Даже нарисовала."],
      ["vera", picture("watercolour")],
      ["anna", "Вера, это очень красиво. Можно, я поставлю на заставку?"],
      ["vera", "Нужно! 🌸"],
      ["ilya", "Тогда до завтра. Я приведу сестру."],
    ],
  },
  {
    room: {
      name: "Воскресная кухня",
      description: "Кто режет, кто мешает, кто моет. Сорок обедов каждое воскресенье.",
      imageUrl: "lotus",
      isPublic: true,
    },
    owner: "vera",
    members: ["maria", "anna", "mikhail"],
    minutesAgo: 12,
    lines: [
      ["vera", "Всем доброе утро! В воскресенье ждём сорок человек. Кто сможет к восьми?"],
      ["maria", "Я буду. Нож беру свой."],
      ["mikhail", "Приду к девяти и привезу рис, пять килограммов."],
      ["vera", "Вот рецепт халавы на всех:"],
      ["vera", recipe],
      ["anna", "Я в Казани, но мысленно мешаю вместе с вами 😄"],
      600,
      ["maria", "Утро было такое, что я остановилась на мосту и опоздала:"],
      ["maria", picture("river")],
      ["vera", "За такое опоздание не ругают ❤️"],
      ["mikhail", "Под эту запись тесто поднимается лучше, проверено:"],
      ["mikhail", bowl],
      ["maria", "Сорок два обеда! Двое пришли за добавкой три раза."],
      ["vera", "Спасибо всем! Осталась одна ложка халавы, и она моя."],
    ],
  },
  {
    room: {
      name: "Sunday reading circle",
      description: "One chapter of the Gita a month, slowly. Everybody is welcome to listen.",
      imageUrl: "tulasi",
      isPublic: true,
      bookCode: "bg",
      currentChapter: 2,
      currentVerse: 47,
      language: "en",
      aiEnabled: true,
      location: "New York and online",
    },
    owner: "grace",
    admins: ["emily"],
    members: ["daniel", "sanjay", "priya"],
    minutesAgo: 95,
    lines: [
      ["grace", "Welcome, everybody! Tonight we stay with one verse: 2.47."],
      ["emily", "My favourite, and the one I fail at most."],
      ["daniel", "First time here. Do I need to know any Sanskrit?"],
      ["grace", "Not a word. Read the English aloud and listen to what stays with you."],
      ["daniel", "What does karma mean here?"],
      ["sanjay", "Simply what you do. The verse asks you to do it well and to let go of the result."],
      20,
      ["grace", "In our hospital we say: the treatment is ours, the cure is not."],
      ["priya", "Grace, I'm writing that down."],
    ],
  },
  {
    room: {
      name: "व्रज की सेवा",
      description: "घाट की सफ़ाई, गौशाला और बगीचे। हर शनिवार सुबह।",
      imageUrl: "peacock",
      isPublic: true,
    },
    owner: "arjun",
    members: ["priya", "rohan", "sanjay"],
    minutesAgo: 180,
    lines: [
      ["arjun", "राधे राधे! शनिवार को छह बजे केशी घाट पर मिलते हैं।"],
      ["rohan", "मैं नाव लेकर आऊँगा।"],
      ["sanjay", "I'll bring gloves and lunch for ten."],
      ["arjun", picture("river")],
      ["arjun", "आज सुबह यमुना ऐसी थीं।"],
      ["priya", "कितना सुंदर! अगली बार मैं भी आऊँगी।"],
    ],
  },
  {
    room: {
      name: "Киртан онлайн",
      description: "По пятницам поём вместе. Микрофон не обязателен.",
      imageUrl: "kirtan",
      isPublic: true,
    },
    owner: "ilya",
    members: ["anna"],
    minutesAgo: 1500,
    lines: [
      ["ilya", "В пятницу в восемь. Я на мриданге, нужен кто-нибудь с фисгармонией."],
      ["anna", "Есть караталы и желание 🙂"],
      ["ilya", "Этого достаточно!"],
    ],
  },
  {
    room: {
      name: "Quiet morning japa",
      description: "We start the day with one round, each at home, together.",
      imageUrl: "japa",
      isPublic: true,
    },
    owner: "leela",
    members: ["arjun", "sanjay"],
    minutesAgo: 300,
    lines: [
      ["leela", "Good morning. Beads ready? We begin at half past five."],
      ["sanjay", "Here, with the first birds."],
      ["arjun", "🙏"],
    ],
  },
];

/** Returns the rooms' ids. */
export function addPastRooms({ clock, rooms }: Core, talk: RoomTalk, { id, ago }: DemoPeople): number[] {
  // Destructures each entry and supplies an empty list of admins where there is none. The result
  // keeps the order of the data.
  return pastRooms.map(({ room, owner, admins = [], members, minutesAgo, lines }) => {
    // Gives every line its length in minutes, so that the sum covers both spoken lines and
    // explicit pauses.
    const silences = lines.map((line) => (typeof line === "number" ? line : pause));
    // The moment before the first line. The Sunday kitchen has 13 messages and one pause of 600,
    // which makes 13 × 3 + 600 = 639, and with its last message 12 minutes ago the count starts at
    // 651.
    let minutesLeft = minutesAgo + silences.reduce((sum, silence) => sum + silence, 0);
    // The next meeting is in a few hours, at a full hour.
    const startTime = room.bookCode
      ? clock.stamp(Math.ceil((clock.now() + 4 * hour) / hour) * hour)
      : undefined;
    // Only rooms with a book get a start time, and for the others the key is left out altogether.
    // Rounding up after adding four hours gives a full hour four to five hours ahead: at 14:20 the
    // sum is 18:20 and the reading starts at 19:00.
    const made = { ...room, owner: id(owner), members: members.map(id), ...(startTime && { startTime }) };
    // The room is a week older than its talk, so no message comes before its creation. For the
    // kitchen that is 651 + 10080 = 10731 minutes ago.
    const { ID } = rooms.create(made, ago(minutesLeft + 7 * 24 * 60));
    // Needs the id of the created room, and comes before the lines because admins speak in them.
    for (const admin of admins) rooms.admit(ID, id(admin), "admin");
    for (const line of lines) {
      // Subtracts before the message is added. The kitchen's first message is therefore 648
      // minutes old, and the last one ends at exactly 12, provided that the list ends with a
      // message and not with a pause.
      minutesLeft -= typeof line === "number" ? line : pause;
      // A bare number has only moved the time on.
      if (typeof line === "number") continue;
      const [speaker, words] = line;
      // Plain strings become text messages, while attachments bring their own type and content.
      const content = typeof words === "string" ? { type: "text", content: words } : words;
      // The assistant has no account and writes with sender 0.
      talk.add(ID, { ...content, senderId: speaker === "assistant" ? 0 : id(speaker) }, ago(minutesLeft));
    }
    return ID;
  });
}
