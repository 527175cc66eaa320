/*
 * Fills a demo server with volunteering communities, opportunities, applications and feedback,
 * written as plain data and replayed by one function. The function creates the communities first,
 * then takes each opportunity through proposal, decision, applications and feedback, and saves one
 * profile at the end. It calls the store directly, so the checks on request input and the notices
 * sent by the routes are left out. SQL is used for two things: the link to a community and an
 * application's final status. People, and the trips that opportunities refer to, must exist
 * beforehand.
 */
import type { ApplicationStatus, ConnectSourceLink } from "features/connect";
import type { Core } from "../core/core";
import type { DemoPeople } from "../seeds/community";
import type { PersonKey } from "../seeds/people";
import type { Community, Opportunities, Opportunity } from "./opportunities";

/**
 * Taken from the data, so a misspelt community in an opportunity fails to compile.
 */
type CommunityKey = keyof typeof communities;
/**
 * What an author says about newcomers: "notForNewcomers" turns `newcomerFriendly` off in that one
 * opinion and leaves the opportunity's own flag alone.
 */
type Flags = "all" | "notForNewcomers";

/**
 * An entry may leave out most of an opportunity's fields, and `demoConnect` supplies defaults for
 * them. Title, description and category are declared again below to make them required, because
 * they have no default.
 */
interface DemoOpportunity extends Partial<Opportunity> {
  /**
   * The creator coordinates the opportunity and so can't appear in its `people`: the store refuses
   * an application to one's own opportunity.
   */
  creator: PersonKey;
  community?: CommunityKey;
  title: string;
  description: string;
  category: string;
  /**
   * May be a fraction, which places entries within a day: 4.5 days are 6480 minutes.
   */
  daysAgo: number;
  /** The title of the trip that it belongs to. */
  trip?: string;
  /**
   * The status is the one the application ends up with, whatever steps would normally lead there.
   * Each person may appear once per opportunity, since a second application is refused.
   */
  people?: [who: PersonKey, status: ApplicationStatus, message: string][];
  /**
   * Every author also needs an entry in `people` with an accepted status. The store refuses
   * feedback from somebody whose application is still pending.
   */
  opinions?: [author: PersonKey, rating: number, comment: string, flags?: Flags][];
  /** Awaits the team's approval, unless `sentBack` has the team's note. */
  isNew?: boolean;
  /**
   * Has an effect only without `isNew`, which is tested first. People and opinions are skipped for
   * such an entry.
   */
  sentBack?: string;
}

/**
 * `satisfies` checks each entry against Community but keeps the literal keys, so that CommunityKey
 * is the union of these names. With a type annotation instead, it would be any string.
 */
const communities = {
  kitchen: {
    name: "Кухня Московской ятры",
    communityType: "Kitchen team",
    city: "Moscow",
    description:
      "По субботам варим суп на двести человек и сами едим последними. Ножи острые, характеры мягкие.",
    newcomerFriendly: true,
    mentorAvailable: true,
    verificationStatus: "Checked by the team",
  },
  river: {
    name: "यमुना मित्र मंडल",
    communityType: "Care for the river",
    city: "Vrindavan",
    description: "हर रविवार भोर में घाट पर मिलते हैं। पहले सफ़ाई, फिर नदी के किनारे चाय।",
    newcomerFriendly: true,
    mentorAvailable: false,
    verificationStatus: "Checked by the team",
  },
  feast: {
    name: "Second Avenue Sunday Feast",
    communityType: "Kitchen team",
    city: "New York",
    description:
      "Eleven dishes, one small kitchen and a very long table. We have cooked every Sunday since 1998.",
    newcomerFriendly: true,
    mentorAvailable: true,
    verificationStatus: "Checked by the team",
  },
  goshala: {
    name: "Vraj Goshala",
    communityType: "Care for animals",
    city: "Vrindavan",
    description: "Sixty old cows and bulls who like to be brushed. Some of them like to be sung to as well.",
    newcomerFriendly: true,
    mentorAvailable: true,
    verificationStatus: "Checked by the team",
  },
  voices: {
    name: "Voices at Dusk",
    communityType: "Reading circle",
    city: "",
    description:
      "We read aloud over the phone for people whose eyes are tired. Ten languages so far, one quiet hour a day.",
    newcomerFriendly: true,
    mentorAvailable: true,
    verificationStatus: "New here",
  },
  neva: {
    name: "Киртан над Невой",
    communityType: "Singing circle",
    city: "Saint Petersburg",
    description: "Поём по пятницам у воды, зимой под крышей. Кто не знает слов, держит ритм.",
    newcomerFriendly: true,
    mentorAvailable: false,
    verificationStatus: "New here",
  },
} satisfies Record<string, Community>;

/** Oldest first, as they were proposed. */
const opportunities: DemoOpportunity[] = [
  {
    creator: "sanjay",
    title: "Plant a row of Tulasi",
    description:
      "The garden behind the guest house wants forty young plants before the heat comes. Bring a hat. You will leave with earth under your nails and a seedling of your own.",
    city: "Mayapur",
    category: "garden",
    entryLevel: "one_time",
    participationModes: ["organizational"],
    daysAgo: 40,
    people: [["leela", "completed", "I have a hat."]],
    opinions: [["leela", 5, "Two hours of silence and good soil."]],
  },
  {
    creator: "mikhail",
    title: "Подклеить старые книги",
    description:
      "Библиотека ятры зачитана до дыр. Клей, марля и пресс есть, нужны терпеливые руки по средам вечером. Разговаривать не обязательно.",
    city: "Novosibirsk",
    category: "books",
    entryLevel: "regular",
    participationModes: ["organizational"],
    mentorAvailable: true,
    daysAgo: 33,
    people: [["ilya", "completed", "Приеду на неделю, хочу научиться."]],
    opinions: [["ilya", 4, "Спокойно и по делу. В мастерской прохладно, возьмите свитер."]],
  },
  {
    creator: "leela",
    community: "goshala",
    title: "Brush the cows before sunrise",
    description:
      "One hour, one brush, and somebody large who closes her eyes when you do it right. We show you how, and which of them kicks.",
    city: "Vrindavan",
    category: "animals",
    mentorAvailable: true,
    sourceLink: { type: "seva", id: 2, label: "A winter roof for the cows of Vraj" },
    daysAgo: 28,
    people: [
      ["emily", "completed", "I grew up on a farm."],
      ["arjun", "attended", "सुबह चार बजे भी आ सकता हूँ।"],
    ],
    opinions: [
      ["emily", 5, "Gauri fell asleep on my shoulder. I would fly back for that."],
      ["arjun", 5, "मन शांत हो गया। गौरी को नमस्कार।"],
    ],
  },
  {
    creator: "priya",
    title: "बच्चों के साथ कीर्तन",
    description: "शनिवार की शाम बारह बच्चे, दो मृदंग और बहुत सारा उत्साह। आपको गाना सिखाना नहीं है, बस साथ गाना है।",
    city: "Bengaluru",
    category: "harinama",
    entryLevel: "regular",
    daysAgo: 24,
    people: [["rohan", "approved", "गिटार ला सकता हूँ।"]],
    opinions: [["rohan", 4, "बच्चे बहुत प्यारे हैं। पहली बार थोड़ा शोर लगा।", "notForNewcomers"]],
  },
  {
    creator: "maria",
    community: "neva",
    title: "Харинама на набережной",
    description:
      "Пятница, семь вечера, час пения и прогулка до моста. Нужны голоса и двое, кто раздаст печенье прохожим. Слова напечатаем крупно.",
    city: "Saint Petersburg",
    category: "harinama",
    daysAgo: 20,
    people: [["anna", "completed", "Буду в городе на выходных!"]],
    opinions: [["anna", 5, "Пела тихо, потом громко. Никто не оглянулся, все улыбались."]],
  },
  {
    creator: "emily",
    community: "voices",
    title: "Read aloud for somebody whose eyes are tired",
    description:
      "Twenty minutes by phone, twice a week: a chapter, the news of the day or an old letter. You choose the evening, we find the listener.",
    category: "reading",
    entryLevel: "regular",
    participationFormat: "online",
    mentorAvailable: true,
    daysAgo: 16,
    people: [
      ["vera", "attended", "Могу читать по-русски, по вечерам."],
      ["grace", "approved", "My grandmother says I have the voice for it."],
      ["arjun", "approved", "हिंदी में पढ़ सकता हूँ।"],
      ["daniel", "completed", "Happy to do Tuesdays."],
    ],
    opinions: [
      ["daniel", 5, "Mr. Harris, 91, corrects my pronunciation. We are on chapter nine."],
      ["vera", 5, "Читаю Зое Павловне стихи. Она знает их лучше меня."],
    ],
  },
  {
    creator: "mikhail",
    title: "Кашеварить на Валдае",
    description:
      "Неделя тишины у озера, и раз в день нужен горячий обед на пятнадцать человек. Готовим вдвоём, продукты привозят, посуду моют все.",
    city: "Валдай",
    category: "prasadam",
    entryLevel: "team_based",
    trip: "Валдай: неделя тишины у озера",
    daysAgo: 14,
  },
  {
    creator: "daniel",
    title: "Carry the flags at Chariots in the park",
    description:
      "Forty flags, a slow walk through the park and lunch on the grass. Meet at the north gate at ten, we finish by three.",
    city: "London",
    category: "festival",
    entryLevel: "one_time",
    daysAgo: 12,
    people: [["emily", "pending", "Over from Washington that week. May I hold the green one?"]],
  },
  {
    creator: "rohan",
    title: "उत्सव की तस्वीरें",
    description: "फ़ोन काफ़ी है। दो घंटे लोगों की मुस्कान ढूँढ़िए, शाम को मिलकर बीस तस्वीरें चुनेंगे।",
    city: "Mumbai",
    category: "media",
    entryLevel: "one_time",
    participationFormat: "hybrid",
    daysAgo: 9,
  },
  {
    creator: "vera",
    community: "kitchen",
    title: "Отвезти обеды к вокзалу",
    description:
      "Суббота, час дня: двенадцать термосов, багажник и сорок минут по городу. Бензин наш, музыка ваша.",
    city: "Moscow",
    district: "Сокольники",
    category: "transport",
    entryLevel: "one_time",
    participationModes: ["organizational"],
    newcomerFriendly: true,
    sourceLink: { type: "seva", id: 1, label: "Тёплые обеды у вокзала" },
    daysAgo: 6,
    people: [
      ["anna", "pending", "В субботу буду в Москве на машине. Термосы влезут все."],
      ["mikhail", "approved", "Поеду вторым: ношу, раздаю, пою."],
    ],
  },
  {
    creator: "priya",
    community: "river",
    title: "यमुना घाट पर रविवार की भोर",
    description: "दस्ताने और बोरे हम देंगे। डेढ़ घंटे घाट साफ़ करते हैं, फिर नाव वाले काका सबको चाय पिलाते हैं।",
    city: "Vrindavan",
    category: "river",
    sourceLink: { type: "seva", id: 3, label: "यमुना घाट की सफ़ाई" },
    daysAgo: 5,
    people: [["rohan", "completed", "मुंबई से सीधे घाट पर आऊँगा।"]],
    opinions: [["rohan", 5, "घाट चमकता है, और काका की चाय का जवाब नहीं।"]],
  },
  {
    creator: "arjun",
    title: "परिक्रमा के यात्रियों को पानी",
    description: "एकादशी की सुबह गोवर्धन के रास्ते पर मटके, नींबू और छाया। दो घंटे पानी पिलाइए, यात्री कहानियाँ सुनाएँगे।",
    city: "Vrindavan",
    category: "guests",
    entryLevel: "one_time",
    daysAgo: 4.5,
    people: [["leela", "pending", "I am in Vrindavan until the end of the month and wake up early anyway."]],
  },
  {
    creator: "grace",
    title: "Fifty invitations, written by hand",
    description:
      "Good paper, slow ink and nobody in a hurry. Come for an hour on Thursday evening, or take ten of them home.",
    city: "New York",
    category: "festival",
    entryLevel: "one_time",
    participationFormat: "hybrid",
    participationModes: ["organizational"],
    daysAgo: 4.2,
    people: [["daniel", "pending", "My handwriting is terrible, my envelopes are perfect."]],
  },
  {
    creator: "emily",
    community: "feast",
    title: "Chop, stir and sing before the Sunday feast",
    description:
      "Saturday from six to nine. We peel ninety potatoes and know a song for each of them. Aprons are here, and somebody always stands beside you the first time.",
    city: "New York",
    district: "East Village",
    category: "prasadam",
    mentorAvailable: true,
    daysAgo: 4,
    people: [["daniel", "completed", "In town for a month. I can do potatoes without complaining."]],
    opinions: [["daniel", 5, "Came for an hour, stayed until the last pot was dry."]],
  },
  {
    creator: "maria",
    community: "kitchen",
    title: "Вечер на кухне: овощи для субботнего супа",
    description:
      "Пятница, с шести до девяти. Моем, чистим, режем и поём вполголоса. Фартук и чай найдутся, в первый раз рядом встанет кто-нибудь опытный. Уйти можно в любую минуту.",
    city: "Moscow",
    district: "Сокольники",
    category: "prasadam",
    mentorAvailable: true,
    sourceLink: { type: "seva", id: 1, label: "Тёплые обеды у вокзала" },
    daysAgo: 3,
    people: [
      ["anna", "pending", "Приеду из Казани к шести. Режу медленно, зато ровно."],
      ["mikhail", "completed", "Могу ещё и посуду."],
      ["ilya", "completed", "Никогда не готовил на двести человек."],
    ],
    opinions: [
      ["ilya", 5, "Первый раз, и ни минуты неловкости. Теперь умею чистить свёклу двумя руками."],
      ["mikhail", 4, "Тепло и весело. Ножей на всех не хватило, возьмите свой."],
    ],
  },
  {
    creator: "daniel",
    title: "Helpers wanted",
    description: "We need people. Write to me.",
    city: "London",
    category: "festival",
    daysAgo: 8,
    sentBack: "Needs clearer participant expectations",
  },
  {
    creator: "anna",
    title: "Чай с теми, кто уже не выходит из дома",
    description:
      "Раз в две недели навещаем старших из нашей ятры: пирог, новости и помощь с телефоном. Ходим по двое.",
    city: "Kazan",
    category: "care",
    entryLevel: "regular",
    daysAgo: 1,
    isNew: true,
  },
  {
    creator: "leela",
    title: "Lead the slow walk along the Ganges",
    description:
      "Somebody has to go last, so that nobody else does. Ninety minutes on Sunday morning, with six to ten guests from the ashram.",
    city: "Rishikesh",
    category: "guests",
    entryLevel: "team_based",
    daysAgo: 0.2,
    isNew: true,
  },
];

/** Creates the demo community's opportunities, applications and feedback. */
export function demoConnect(core: Core, store: Opportunities, { id, ago }: DemoPeople) {
  const { accounts, db } = core;
  // Maps each key, such as "river", to the id that the store gave to that community. This has to
  // be complete before the loop, which looks the ids up.
  const communityIds = new Map(
    Object.entries(communities).map(([key, community]) => [key, store.addCommunity(community)]),
  );
  // In minutes, the unit that `ago` is given: 3 days become 4320.
  const day = 24 * 60;
  for (const demo of opportunities) {
    // Takes out what only the demo data knows. The rest holds just fields of an opportunity, so it
    // can be spread into the store's argument.
    const { creator, community, daysAgo, trip, people, opinions, isNew, sentBack, ...opportunity } = demo;
    // The defaults come first and the entry is spread last, so whatever it sets wins. "Tulasi"
    // replaces the entry level and the participation modes, for example, but stays offline and
    // open to newcomers. A link written in the entry would likewise replace the one found through
    // `trip`. Only the opportunity is dated back; applications and feedback are created without a
    // date.
    const added = store.add(
      id(creator),
      {
        city: "",
        entryLevel: "intro",
        participationFormat: "offline",
        participationModes: ["social"],
        newcomerFriendly: true,
        mentorAvailable: false,
        sourceLink: trip ? findTrip(core, trip) : undefined,
        ...opportunity,
      },
      ago(daysAgo * day),
    );
    // `store.add` is given no community, so it is set afterwards. This stands before the early
    // exits below, so that it also covers entries that are still waiting or were sent back.
    db.run(
      "UPDATE connect_opportunities SET community = ? WHERE id = ?",
      community && communityIds.get(community),
      added,
    );
    // A newly added opportunity is in moderation. Leaving it there gives the team something to
    // decide in the demo.
    if (isNew) continue;
    // Goes through the store's own decision, so the status, the note and the deciding person are
    // recorded as for a real rejection. Maria is the team member here as well.
    if (sentBack) {
      store.decide(added, accounts.get(id("maria")), "reject", sentBack);
      continue;
    }
    // Must come before the applications, because an opportunity that isn't approved can't be found
    // by those who want to apply.
    store.decide(added, accounts.get(id("maria")), "approve", "");
    for (const [person, status, message] of people ?? []) {
      // Creates the application as pending. `apply` takes the whole account, while the SQL below
      // needs only its id.
      store.apply(added, accounts.get(id(person)), message);
      // Sets the final status in one step. The store's own `move` would refuse to take a pending
      // application straight to "completed", so each one would need several calls in the right
      // order.
      const sql = "UPDATE connect_applications SET status = ? WHERE opportunity = ? AND user = ?";
      // This has to happen before the opinions are stored, as feedback depends on the status.
      // Opportunity and user together pick out a single application.
      db.run(sql, status, added, id(person));
    }
    // An opinion without flags counts as "all". Ratings of 4 and 5 mean that the author would
    // return, 3 and below that they wouldn't: Rohan's 4 with "notForNewcomers" gives `wouldReturn`
    // true and `newcomerFriendly` false. Everybody felt safe, so no opinion here gives cause to
    // alert the team, and the result of `judge` can be ignored.
    for (const [author, rating, comment, flags = "all"] of opinions ?? [])
      store.judge(
        added,
        accounts.get(id(author)),
        { rating, comment },
        { feltSafe: true, newcomerFriendly: flags === "all", wouldReturn: rating > 3 },
      );
  }
  // Stored as given, without the trimming and defaults that the profile route applies.
  // `hasTransport` and `quietServicePreferred` are therefore absent from this profile, not false.
  const interests = ["киртан", "выпечка"];
  store.saveProfile(id("vera"), { city: "Moscow", interests, needsMentor: false, wantsCompany: true });
}

/**
 * Finds a trip by its exact title, because ids are known only once the trips are stored. If none
 * matches, the opportunity is created without a link and no error is raised, so a renamed trip
 * must be renamed in the data above too.
 */
function findTrip({ db }: Core, title: string): ConnectSourceLink | undefined {
  // `plan` holds JSON, and `->>` takes the title out as plain text. With `->` it would keep its
  // JSON quotes and not equal the parameter.
  const trip = db.get<{ id: number }>("SELECT id FROM yatras WHERE plan ->> 'title' = ?", title);
  // The label is a copy of the title, so the link can be shown without reading the trip again.
  return trip && { type: "yatra", id: trip.id, label: title };
}
