import type { Area } from "../world/days";
import type { Phone } from "../world/phone";
import { callAs } from "../world/server";
import { advance, minute, person, t } from "../world/story";

/** Text typed into a form, with the run of the app that holds it until it is saved. */
interface Typed {
  text: string;
  phone: Phone;
  app: Phone["app"];
}

/** Anna plans a trip on two devices: its title on the phone, its programme on the tablet, the stops on both. */
async function begin() {
  const anna = await person("Anna");
  const trip = { title: "start", description: "start", startDate: "2027-05-01", endDate: "2027-05-02" };
  const stops = { routePoints: JSON.stringify([{ name: "start" }]) };
  const yatraId: number = (await callAs(anna.id, "POST", "/yatra", { ...trip, ...stops })).body.id;
  const phones = [anna.phone(), anna.phone("Anna's tablet")];
  await advance(3000);
  const read = async () => {
    const { title, description, routePoints } = (await callAs(anna.id, "GET", `/yatra/${yatraId}`)).body;
    const stops: string[] = JSON.parse(routePoints).map(({ name }: { name: string }) => name);
    return { words: [title, description], stops };
  };
  return { phones, yatraId, read, words: [] as Typed[], stops: [] as Typed[], savedAt: 0 };
}
type Day = Awaited<ReturnType<typeof begin>>;

const save = t("travel.form.save");

async function openForm({ yatraId }: Day, phone: Phone) {
  phone.toForeground();
  if (phone.shows(save)) return;
  await phone.open("CreateYatra", { yatraId });
  await advance(2000);
}

async function type(day: Day, phone: Phone, field: string, list: Typed[]) {
  const text = `word${day.words.length + day.stops.length}`;
  await phone.write(field, text);
  list.push({ text, phone, app: phone.app });
}

/**
 * Saves on one device at a time. The server takes whole records without a version, so the later of two simultaneous
 * saves wins.
 */
async function pressSave(day: Day, phone: Phone) {
  if (!phone.shows(save) || Date.now() - day.savedAt < minute) return;
  day.savedAt = Date.now();
  await phone.press(save);
}

async function saveAll(day: Day) {
  for (const phone of day.phones)
    for (let time = 0; time < 5 && phone.shows(save); time++) {
      await phone.press(save);
      await advance(20_000);
      for (const answer of [t("app.changedTwice.own"), t("common.ok")]) await phone.tap(answer);
      await advance(20_000);
    }
}

export const forms: Area<Day> = {
  begin,
  actions: {
    "writes into the form": [
      12,
      async (day, phone) => {
        await openForm(day, phone);
        const field = phone === day.phones[0] ? "travel.form.title" : "travel.form.descriptionPlaceholder";
        if (phone.shows(save)) await type(day, phone, t(field), day.words);
      },
    ],
    "adds a stop": [
      8,
      async (day, phone) => {
        await openForm(day, phone);
        if (!phone.shows(t("travel.form.addPoint"))) return;
        await phone.press(t("travel.form.addPoint"));
        await type(day, phone, t("travel.form.pointName"), day.stops);
      },
    ],
    saves: [8, pressSave],
    "saves, and the response gets lost": [
      6,
      async (day, phone) => {
        const stop = phone.loseAnswers(/PUT/);
        await pressSave(day, phone);
        await advance(2000);
        stop();
      },
    ],
  },
  rules: {
    "the server has the last text of each device": async (day) => {
      await saveAll(day);
      const { words, stops } = await day.read();
      const isKept = ({ phone, app }: Typed) => phone.app === app;
      const last = day.phones.map((phone) => day.words.findLast((one) => one.phone === phone));
      for (const [place, one] of last.entries()) if (one && isKept(one)) expect(words[place]).toBe(one.text);
      expect(stops).toEqual(expect.arrayContaining(day.stops.filter(isKept).map(({ text }) => text)));
    },
    "nothing is stored twice, and nothing that wasn't typed": async (day) => {
      const { words, stops } = await day.read();
      const known = ["start", ...[...day.words, ...day.stops].map(({ text }) => text)];
      expect(known).toEqual(expect.arrayContaining([...words, ...stops]));
      expect(stops).toEqual([...new Set(stops)]);
    },
  },
};
