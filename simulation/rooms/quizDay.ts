import type { Area } from "../world/days";
import type { Phone } from "../world/phone";
import { server } from "../world/server";
import { advance, minute, t } from "../world/story";
import { answer, joinDuel, type Match, players } from "./playing";

/** Three people who play duels, with clocks that differ. */
async function begin() {
  const phones = await players("Anna", "Boris", "Clara");
  for (const [place, phone] of phones.entries()) phone.clockAhead = [0, 25_000, -40_000][place] ?? 0;
  return { phones };
}

const playFor = async (phone: Phone, seconds: number) => {
  const ready = t("portal.zevo.actions.ready");
  for (let second = 0; second < seconds; second++) {
    await phone.tap(ready);
    await answer(phone);
    await advance(1000);
  }
};

export const quiz: Area<{ phones: Phone[] }> = {
  begin,
  actions: {
    "asks for a duel": [10, (_, phone) => phone.app && joinDuel(phone)],
    plays: [20, (_, phone, pick) => playFor(phone, pick([1, 5, 10]))],
    "leaves the game": [2, (_, phone) => phone.open("Portal")],
  },
  rules: {
    "every duel ends, and only players can win it": async () => {
      await advance(10 * minute);
      const rows = server.core.db.all<{ state: string }>("SELECT state FROM zevo_matches");
      for (const { status, winner, rounds } of rows.map(({ state }): Match => JSON.parse(state))) {
        expect(status).toBe("finished");
        if (winner) expect(rounds.some(({ answers }) => answers[winner])).toBe(true);
      }
    },
    "players leave a duel that has ended": async ({ phones }) => {
      for (const phone of phones) expect(phone.shows(t("portal.zevo.actions.answer"))).toBe(false);
    },
  },
};
