/*
 * Fills the community with made-up members whose names, homes and last visits depend only on their
 * index. The languages take turns, and all accounts are created within one transaction.
 */
import type { Core } from "../core/core";

const first = {
  ru: ["Ольга", "Светлана", "Дарья", "Ксения", "Елена", "Надежда", "Юлия", "Татьяна"],
  hi: ["मीरा", "कविता", "अंजलि", "सुनीता", "विक्रम", "राहुल", "सुरेश", "मनोज"],
  en: ["Hannah", "Olivia", "Sophie", "Claire", "Thomas", "Peter", "James", "Oliver"],
};
/**
 * Seven surnames against eight first names: with no common factor, a language gets 56 different
 * pairs before one repeats.
 */
const last = {
  ru: ["Лебедева", "Новикова", "Морозова", "Зайцева", "Павлова", "Семёнова", "Голубева"],
  hi: ["जोशी", "वर्मा", "गुप्ता", "रेड्डी", "कुलकर्णी", "देसाई", "मिश्रा"],
  en: ["Reed", "Walker", "Bennett", "Foster", "Hayes", "Turner", "Brooks"],
};
const homes = {
  ru: { country: "Russia", cities: ["Perm", "Samara", "Ufa", "Voronezh", "Irkutsk"] },
  hi: { country: "India", cities: ["Jaipur", "Pune", "Lucknow", "Nagpur", "Indore"] },
  en: { country: "United States", cities: ["Boston", "Seattle", "Chicago", "Denver", "Austin"] },
};
const languages = ["ru", "hi", "en"] as const;

const pick = (words: string[], index: number) => words[index % words.length] as string;

/** Generates any number of members. Deterministic. */
export function inviteCrowd({ accounts, clock, db }: Core, count: number) {
  db.transact(() => {
    for (let index = 0; index < count; index++) {
      const language = languages[index % 3] as (typeof languages)[number];
      // Advances once per round of three languages. Index 7 is in round 2 and takes the third
      // Hindi names and Lucknow.
      const turn = Math.floor(index / 3);
      const { country, cities } = homes[language];
      const karmicName = `${pick(first[language], turn)} ${pick(last[language], turn)}`;
      const city = pick(cities, turn);
      const { ID } = accounts.create({ karmicName, language, city, country, isProfileComplete: true });
      // Last visits lie 97 minutes apart, beginning 20 minutes ago.
      accounts.saw(ID, clock.now() - (20 + index * 97) * 60_000);
    }
  });
}
