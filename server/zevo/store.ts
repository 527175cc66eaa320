import type { User } from "core/session/user";
import type { Core } from "../core/core";
import type { Input } from "../core/input";
import { Refusal } from "../core/refusal";
import type { Language, Words } from "../core/texts";
import { inAllLanguages, type Progress } from "./progress";

interface Item {
  code: string;
  type: "cosmetic" | "siddhi" | "gift" | "ticket" | "fund";
  name: Words;
  description: Words;
  /** Prices in bonus Qumari and in QMX. Only items with an effect may cost QMX. */
  bonus?: number;
  real?: number;
  isFeatured?: boolean;
}

interface Purchase {
  id: number;
  user: number;
  item: string;
  currency: "bonus" | "real";
  price: number;
  at: number;
  /** When a charge or ticket was used up. */
  usedAt: number | null;
}

interface Gift extends Purchase {
  receiver: number;
  message: string;
}

export const items: Item[] = [
  {
    code: "mathura_avatar",
    type: "cosmetic",
    name: { en: "Mathura Avatar", ru: "Аватар Матхуры", hi: "मथुरा अवतार" },
    description: {
      en: "For your collection: a cowherd's turban with a peacock feather.",
      ru: "В вашу коллекцию: тюрбан пастушка с павлиньим пером.",
      hi: "आपके संग्रह के लिए: मोरपंख वाली ग्वाले की पगड़ी।",
    },
    bonus: 120,
    isFeatured: true,
  },
  {
    code: "lotus_frame",
    type: "cosmetic",
    name: { en: "Lotus Frame", ru: "Лотосовая рамка", hi: "कमल फ़्रेम" },
    description: {
      en: "For your collection: a frame of lotus petals.",
      ru: "В вашу коллекцию: рамка из лепестков лотоса.",
      hi: "आपके संग्रह के लिए: कमल की पंखुड़ियों का फ़्रेम।",
    },
    bonus: 60,
  },
  {
    code: "maya_charge",
    type: "siddhi",
    name: { en: "Maya Charge", ru: "Заряд майи", hi: "माया चार्ज" },
    description: {
      en: "One more siddhi in a match: for a round your rivals' right answers bring half.",
      ru: "Ещё одна сиддхи за матч: на один раунд верные ответы соперников приносят половину.",
      hi: "मैच में एक और सिद्धि: एक राउंड के लिए प्रतिद्वंद्वियों के सही उत्तर आधे अंक देते हैं।",
    },
    bonus: 15,
  },
  {
    code: "mantra_shield_charge",
    type: "siddhi",
    name: { en: "Mantra Shield Charge", ru: "Заряд щита мантры", hi: "मंत्र कवच चार्ज" },
    description: {
      en: "One more siddhi in a match: for a round a mistake costs nothing.",
      ru: "Ещё одна сиддхи за матч: на один раунд ошибка ничего не стоит.",
      hi: "मैच में एक और सिद्धि: एक राउंड के लिए गलती का कोई नुकसान नहीं।",
    },
    bonus: 15,
    real: 5,
  },
  {
    code: "survival_ticket",
    type: "ticket",
    name: { en: "Survival Ticket", ru: "Билет на выживание", hi: "सर्वाइवल टिकट" },
    description: {
      en: "Forgives the first mistake in your next survival.",
      ru: "Прощает первую ошибку в следующем выживании.",
      hi: "अगले सर्वाइवल मैच में पहली गलती माफ़।",
    },
    bonus: 40,
    real: 10,
  },
  {
    code: "janmashtami_cup",
    type: "ticket",
    name: { en: "Janmashtami Cup", ru: "Кубок Джанмаштами", hi: "जन्माष्टमी कप" },
    description: {
      en: "A festive tournament. Entry opens before the holiday.",
      ru: "Праздничный турнир. Запись откроется перед праздником.",
      hi: "उत्सव का टूर्नामेंट। प्रवेश पर्व से पहले खुलेगा।",
    },
  },
  {
    code: "guru_gift",
    type: "gift",
    name: { en: "Guru Gift", ru: "Подарок гуру", hi: "गुरु उपहार" },
    description: {
      en: "A garland and kind words for whoever has taught you.",
      ru: "Гирлянда и добрые слова тому, кто вас учил.",
      hi: "जिसने आपको सिखाया, उसके लिए माला और स्नेह भरे शब्द।",
    },
    bonus: 50,
  },
  {
    code: "dharma_share",
    type: "fund",
    name: { en: "Dharma Fund Share", ru: "Доля фонда дхармы", hi: "धर्म कोष अंश" },
    description: {
      en: "For your collection: a reminder to share. Real meals are given through “Charity”.",
      ru: "В вашу коллекцию: напоминание делиться. Настоящие обеды дарят в «Благотворительности».",
      hi: "आपके संग्रह के लिए: बाँटने की याद। सच्चा भोजन “परोपकार” के ज़रिए दिया जाता है।",
    },
    bonus: 80,
  },
];

/** Maximum length of the purchase and gift history. */
const historyLength = 20;

/** The game's store. Items cost its own bonus Qumari, or QMX from the app's wallet. */
export class Store {
  constructor(
    readonly core: Core,
    readonly progress: Progress,
  ) {
    core.db.exec(`
      CREATE TABLE IF NOT EXISTS zevo_purchases (
        id INTEGER PRIMARY KEY AUTOINCREMENT,
        user INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
        item TEXT NOT NULL,
        currency TEXT NOT NULL,
        price INTEGER NOT NULL,
        at INTEGER NOT NULL,
        usedAt INTEGER
      );
      CREATE INDEX IF NOT EXISTS zevo_purchases_of_user ON zevo_purchases (user);
      CREATE TABLE IF NOT EXISTS zevo_gifts (
        id INTEGER PRIMARY KEY AUTOINCREMENT,
        user INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
        receiver INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
        item TEXT NOT NULL,
        currency TEXT NOT NULL,
        price INTEGER NOT NULL,
        message TEXT NOT NULL,
        at INTEGER NOT NULL
      );
      CREATE INDEX IF NOT EXISTS zevo_gifts_of_user ON zevo_gifts (user);
      CREATE INDEX IF NOT EXISTS zevo_gifts_of_receiver ON zevo_gifts (receiver);
    `);
    core.db.addColumn("zevo_purchases", "dedupKey TEXT NOT NULL DEFAULT ''");
  }

  /** `dedupKey` is the idempotency key: a repeated purchase isn't charged again. */
  buy(
    user: User,
    code: string,
    currency: "bonus" | "real",
    language: Language,
    { dedupKey = "", at = this.core.clock.now() } = {},
  ) {
    const paid = "SELECT id FROM zevo_purchases WHERE user = ? AND dedupKey = ?";
    const known = dedupKey && this.core.db.get<{ id: number }>(paid, user.ID, dedupKey);
    if (known) return { ok: true, purchaseId: known.id };
    const item = getItem(code);
    if (item.type === "gift") throw new Refusal(409, "This is a gift for somebody");
    if (isKeepsake(item) && this.has(user.ID, code)) throw new Refusal(409, "You have this already");
    return this.core.db.transact(() => {
      const price = priceOf(item, currency);
      const { id } = this.core.db.insert("zevo_purchases", {
        user: user.ID,
        item: code,
        currency,
        price,
        dedupKey,
        at,
      });
      this.#pay(user.ID, item, `purchase:${id}`, currency, price, language, at);
      return { ok: true, purchaseId: id };
    });
  }

  give(user: User, input: Input, language: Language) {
    const { accounts, clock, db, people } = this.core;
    const item = getItem(input.requiredText("itemCode"));
    const currency = input.choice("currency", ["real", "bonus"]);
    const receiver = accounts.find(input.id("toUserId"));
    if (!receiver) throw new Refusal(404, "This person is no longer here");
    people.checkReach(user.ID, receiver.ID);
    if (item.type !== "gift") throw new Refusal(409, "This can't be given away");
    return db.transact(() => {
      const price = priceOf(item, currency);
      const { id } = db.insert("zevo_gifts", {
        user: user.ID,
        receiver: receiver.ID,
        item: item.code,
        currency,
        price,
        message: input.text("message"),
        at: clock.now(),
      });
      this.#pay(user.ID, item, `gift:${id}`, currency, price, language, clock.now());
      return { ok: true, giftId: id };
    });
  }

  has(user: number, code: string): boolean {
    return this.#findUnused(user).some(({ item }) => item === code);
  }

  /** Uses up one of the player's charges or tickets. Returns false if there is none. */
  use(user: number, code: string): boolean {
    const { db, clock } = this.core;
    const unused = "SELECT min(id) FROM zevo_purchases WHERE user = ? AND item = ? AND usedAt IS NULL";
    const sql = `UPDATE zevo_purchases SET usedAt = ? WHERE id = (${unused})`;
    return db.run(sql, clock.now(), user, code).changes > 0;
  }

  list() {
    return items.map(({ code, type, name, description, bonus, real, isFeatured = false }, index) => ({
      code,
      type,
      ...inAllLanguages("name", name),
      ...inAllLanguages("description", description),
      priceBonus: bonus ?? 0,
      priceReal: real ?? 0,
      canUseBonus: bonus !== undefined,
      canUseReal: real !== undefined,
      isFeatured,
      sortOrder: index + 1,
      status: "active",
    }));
  }

  describe(user: number, language: Language) {
    const { clock, db, wallet } = this.core;
    const purchases = db.all<Purchase>("SELECT * FROM zevo_purchases WHERE user = ? ORDER BY id DESC", user);
    const gifts = db.all<Gift>(
      "SELECT * FROM zevo_gifts WHERE user = ?1 OR receiver = ?1 ORDER BY id DESC",
      user,
    );
    const priceIn = (wanted: string, { currency, price }: Purchase) => (currency === wanted ? price : 0);
    return {
      realBalance: wallet.balance(user).balance,
      storeItems: this.list(),
      ownedItems: purchases.flatMap(({ item, at, usedAt }) => {
        const { code, type, name, description } = getItem(item);
        if (usedAt) return [];
        return {
          code,
          name: name[language],
          description: description[language],
          type,
          state: isKeepsake({ type }) ? "owned" : "stored",
          source: "store_purchase",
          ownedAt: clock.stamp(at),
          expiresAt: null,
          isEquipped: false,
        };
      }),
      purchaseHistory: purchases.slice(0, historyLength).map((purchase) => {
        const { code, type, name } = getItem(purchase.item);
        return {
          purchaseId: purchase.id,
          itemCode: code,
          itemType: type,
          itemName: name[language],
          currency: purchase.currency,
          priceBonus: priceIn("bonus", purchase),
          priceReal: priceIn("real", purchase),
          status: "paid",
          state: purchase.usedAt ? "expired" : "owned",
          purchasedAt: clock.stamp(purchase.at),
          fulfilledAt: clock.stamp(purchase.at),
          expiresAt: purchase.usedAt ? clock.stamp(purchase.usedAt) : null,
        };
      }),
      giftHistory: gifts.slice(0, historyLength).map((gift) => {
        const isIncoming = gift.receiver === user;
        return {
          giftId: gift.id,
          itemCode: gift.item,
          itemName: getItem(gift.item).name[language],
          direction: isIncoming ? "incoming" : "outgoing",
          status: isIncoming ? "stored" : "sent",
          message: gift.message,
          currency: gift.currency,
          bonusAmount: priceIn("bonus", gift),
          realAmount: priceIn("real", gift),
          counterpartyUserId: isIncoming ? gift.user : gift.receiver,
          sentAt: clock.stamp(gift.at),
          deliveredAt: clock.stamp(gift.at),
        };
      }),
    };
  }

  #findUnused(user: number): Purchase[] {
    return this.core.db.all("SELECT * FROM zevo_purchases WHERE user = ? AND usedAt IS NULL", user);
  }

  #pay(
    user: number,
    { code, name }: Item,
    deed: string,
    currency: "bonus" | "real",
    price: number,
    language: Language,
    at: number,
  ) {
    if (currency === "real") {
      const words = { description: "Quiz game: {about}", about: name[language], at } as const;
      return this.core.wallet.spend(user, { deed: `zevo:${deed}`, amount: price, ...words });
    }
    if (this.progress.balance(user) < price) throw new Refusal(402, "Not enough bonus Qumari");
    this.progress.enter(user, deed, "store", code, -price, at);
  }
}

/** Items without an effect can be bought only once. */
const isKeepsake = ({ type }: Pick<Item, "type">) => type === "cosmetic" || type === "fund";

function getItem(code: string): Item {
  const item = items.find((item) => item.code === code);
  if (!item) throw new Refusal(404, "This offer is no longer available");
  return item;
}

function priceOf(item: Item, currency: "bonus" | "real"): number {
  const price = item[currency];
  if (price === undefined) throw new Refusal(409, "This can't be bought that way");
  return price;
}
