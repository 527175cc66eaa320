import { changeOwner } from "../sessions/signing";
import type { Action, Area } from "../world/days";
import type { Phone, Route } from "../world/phone";
import { server } from "../world/server";
import { advance, hour, minute, person, t } from "../world/story";
import { compareWithNew, go, pressAnything, rest, visit } from "../world/visits";

interface Deed {
  owner?: number;
  phone: Phone;
  /** Id of the completed step. */
  step?: number;
  /** Text of the reflection. */
  comment?: string;
}

/** Two people who take exams and follow the daily path, with three devices on which either may sign in. */
async function begin() {
  const [anna, boris] = [
    await person("Anna", { role: "devotee" }),
    await person("Boris", { role: "devotee" }),
  ];
  // iPhones, as hours pass more quickly on them.
  const phones = [
    anna.phone(undefined, "ios"),
    anna.phone("Anna's tablet", "ios"),
    boris.phone(undefined, "ios"),
  ];
  await advance(3000);
  return { phones, people: [anna, boris], deeds: [] as Deed[], count: 0 };
}
type Day = Awaited<ReturnType<typeof begin>>;

const screens: Route[] = [
  ["PathTrackerHome"],
  ["PathWeeklySummary"],
  ["EducationHome"],
  ["CourseDetails", { courseId: 1 }],
  ["AITutor"],
  ["EkadashiCalendar"],
];

const takeExam: Action<Day> = async (_, phone, pick) => {
  await visit(phone, pick, "CourseDetails", { courseId: pick([1, 2]) });
  const modules = phone.buttons.filter((name) => /^\d /.test(name));
  if (modules.length === 0) return;
  await phone.press(pick(modules));
  await advance(pick([300, 3000]));
  const [next, finish] = [t("education.next"), t("education.finish")];
  do {
    if (!phone.shows(next) && !phone.shows(finish)) return;
    const options = phone.buttons.filter((name) => ![t("common.back"), next, finish].includes(name));
    await phone.press(pick(options));
  } while (await phone.tap(next));
  await phone.tap(finish);
  await advance(pick([50, 4000, 30_000]));
  if (!phone.text.includes(t("education.submitError"))) return;
  await phone.tap(t("common.ok"));
  expect([phone.name, phone.shows(finish)]).toEqual([phone.name, true]); // with the chosen options
};

export const education: Area<Day> = {
  begin,
  actions: {
    "takes an exam": [10, takeExam],
    "asks the tutor": [
      5,
      async (day, phone, pick) => {
        await visit(phone, pick, "AITutor");
        const field = t("education.aiTutor.inputPlaceholder");
        if (!phone.hasField(field)) return;
        await phone.write(field, `What is dharma ${day.count++}?`);
        await phone.tap(t("education.aiTutor.send"));
      },
    ],
    "clears the tutor's memory": [
      2,
      async (_, phone, pick) => {
        await visit(phone, pick, "AITutor");
        const clear = t("education.aiTutor.clearMemoryAction");
        if (await phone.tap(clear)) await phone.tap(clear);
      },
    ],
    "checks in": [
      12,
      async (_, phone, pick) => {
        await visit(phone, pick, "PathCheckin");
        await phone.tap(t(`pathTracker.moodOptions.${pick(["calm", "tired", "heavy"] as const)}`));
        await phone.tap(t("pathTracker.submitCheckin"));
        await phone.tap(t("pathTracker.submitCheckin"));
      },
    ],
    "completes the step": [
      12,
      async ({ deeds }, phone, pick) => {
        await visit(phone, pick, "PathTrackerHome");
        if (!(await phone.tap(t("pathTracker.openStep")))) return;
        await advance(pick([100, 1000]));
        const { owner = 0 } = phone;
        const sql = "SELECT id FROM path_days WHERE user = ? AND practice NOT NULL ORDER BY day DESC LIMIT 1";
        const step = server.core.db.get<{ id: number }>(sql, owner)?.id;
        if (await phone.tap(t("pathTracker.completeStep"))) deeds.push({ owner, phone, step });
      },
    ],
    "reflects on the step": [
      12,
      async ({ deeds }, phone, pick) => {
        await visit(phone, pick, "PathTrackerHome");
        if (!(await phone.tap(t("pathTracker.openReflection")))) return;
        await advance(pick([100, 1000]));
        if (!phone.hasField(t("pathTracker.reflectNote"))) return;
        const comment = `felt ${deeds.length}`;
        await phone.write(t("pathTracker.reflectNote"), comment);
        deeds.push({ owner: phone.owner, phone, comment });
        await phone.tap(t("pathTracker.submitReflection"));
      },
    ],
    "opens a screen": [8, (_, phone, pick) => visit(phone, pick, ...pick(screens))],
    "presses any button": [14, (_, phone, pick) => pressAnything(phone, pick)],
    "somebody else signs in": [3, ({ people }, phone, pick) => changeOwner(phone, people, pick)],
    "time passes": [8, ({ phones }, _, pick) => rest(phones, pick([2 * minute, hour, 9 * hour, 16 * hour]))],
  },
  rules: {
    "each day has one step": async () => {
      const sql = "SELECT user, day FROM path_days GROUP BY user, day HAVING count(*) > 1";
      expect(server.core.db.all(sql)).toEqual([]);
    },
    "completed steps stay completed": async ({ phones, deeds }) => {
      for (const phone of phones) await go(phone, "PathTrackerHome"); // sends what was done offline
      await advance(minute);
      for (const { owner, phone, step } of deeds) {
        if (!step || phone.owner !== owner) continue; // or it is sent once they sign in again
        const sql = "SELECT completedAt NOT NULL AS isCompleted FROM path_days WHERE id = ?";
        expect([step, server.core.db.get(sql, step)]).toEqual([step, { isCompleted: 1 }]);
      }
    },
    "reflections belong to the person who wrote them": async ({ deeds }) => {
      for (const { owner, comment = "" } of deeds) {
        const rows = server.core.db.all("SELECT user FROM path_days WHERE comment = ?", comment);
        if (comment && rows.length > 0) expect([comment, rows]).toEqual([comment, [{ user: owner }]]);
      }
    },
    "each device shows what a new one shows": ({ phones, people }) =>
      compareWithNew(phones, people, () => screens),
  },
};
