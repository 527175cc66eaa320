import { publishInUnion } from "server/testing/publishInUnion";
import type { Area, Pick } from "../world/days";
import type { Phone, Route } from "../world/phone";
import { callAs, server } from "../world/server";
import { advance, befriend, hour, minute, person, t } from "../world/story";
import { compareWithNew, pressAnything, randomClock, rest, visit } from "../world/visits";

const profile = {
  bio: "I paint",
  interests: "Kirtan",
  lookingFor: "Friends",
  dob: "1991-04-12",
  birthTime: "06:40",
  birthPlaceLink: "Kazan, Russia",
  city: "Moscow",
  datingEnabled: true,
};

/** Five friends with profiles in the union. Anna has two devices and Boris one; the others call the server directly. */
async function begin() {
  const [anna, boris] = [await person("Anna", profile), await person("Boris", profile)];
  const friends = [
    await person("Clara", profile),
    await person("Daniel", profile),
    await person("Eva", profile),
  ];
  const people = [anna, boris, ...friends];
  for (const one of people) {
    const others = people.filter((other) => other !== one);
    publishInUnion(
      server,
      one.id,
      others.map(({ id }) => id),
    );
    for (const other of others) if (one.id < other.id) befriend(one, other);
  }
  const phones = [anna.phone(), anna.phone("Anna's tablet"), boris.phone()];
  for (const phone of phones.slice(-1)) phone.clockAhead = randomClock();
  await advance(3000);
  return { phones, people, friends, count: 0, photos: 0, invitations: 0 };
}
type Day = Awaited<ReturnType<typeof begin>>;

const screens = (userId: number): Route[] => [
  ["DatingHome"],
  ["DatingFavorites"],
  ["EditDatingProfile", { userId }],
  ["MediaLibrary", { userId }],
  ["UnionApprovals"],
];
const editProfile = (phone: Phone, pick: Pick) =>
  visit(phone, pick, "EditDatingProfile", { userId: phone.userId });

export const dating: Area<Day> = {
  begin,
  actions: {
    "opens a screen": [10, (_, phone, pick) => visit(phone, pick, ...pick(screens(phone.userId)))],
    "adds a favourite, or removes it": [
      10,
      async (_, phone, pick) => {
        await visit(phone, pick, "DatingHome");
        await phone.tap(t(pick(["dating.addToFavorites", "dating.removeFromFavorites"])), pick);
      },
    ],
    "removes a favourite from the list": [
      4,
      async (_, phone, pick) => {
        await visit(phone, pick, "DatingFavorites");
        await phone.tap(t("dating.removeFromFavorites"), pick);
      },
    ],
    "writes a post": [
      8,
      async (day, phone, pick) => {
        await editProfile(phone, pick);
        if (!phone.hasField(t("dating.postPlaceholder"))) return;
        await phone.write(t("dating.postPlaceholder"), `post ${day.count++}`);
        await phone.tap(t("dating.addPost"));
        await phone.tap(t("dating.addPost"));
      },
    ],
    "changes the profile": [
      8,
      async (day, phone, pick) => {
        await editProfile(phone, pick);
        const field = t(pick(["dating.bio", "dating.interests", "dating.lookingFor"]));
        if (!phone.hasField(field)) return;
        await phone.write(field, `text ${day.count++}`);
        await phone.tap(t("common.save"));
      },
    ],
    "adds a photo": [
      6,
      async (day, phone, pick) => {
        await visit(phone, pick, "MediaLibrary", { userId: phone.userId });
        phone.choose(`photo ${day.count++}.gif`);
        await phone.tap(t("dating.addPhoto"));
        if (await phone.tap(t("registration.gallery"))) day.photos++;
      },
    ],
    "reads the compatibility, and saves it or invites the person": [
      12,
      async (day, phone, pick) => {
        await visit(phone, pick, "DatingHome");
        if (!(await phone.tap(t("dating.astroAnalysis"), pick))) return;
        await advance(pick([100, 3000]));
        if (pick([true, false])) await phone.tap(t("dating.save"));
        else if (await phone.tap(t("dating.inviteToMeet")))
          if (await phone.tap(t("dating.meetingOptions.personal"))) day.invitations++;
      },
    ],
    "presses any button": [
      20,
      (_, phone, pick) => pressAnything(phone, pick, /invite|meeting|gallery|chat/i), // these are counted
    ],
    "a friend blocks or unblocks": [
      2,
      ({ friends }, phone, pick) =>
        callAs(pick(friends).id, "POST", pick(["/blocks/add", "/blocks/remove"]), {
          blockedId: phone.userId,
        }),
    ],
    "a friend answers a request for approval, or ends the friendship": [
      4,
      async ({ friends }, { userId }, pick) => {
        const { id } = pick(friends);
        const sql = "SELECT id FROM approval_requests WHERE user = ? AND approver = ?";
        const request = server.core.db.get<{ id: number }>(sql, userId, id);
        if (!request || pick([true, true, false]))
          return callAs(id, "POST", "/friends/remove", { friendId: userId });
        const answer = `/dating/profile/${userId}/approvals/${request.id}/respond`;
        return callAs(id, "POST", answer, { status: pick(["approved", "rejected"]) });
      },
    ],
    "a friend hides the profile, or shows it again": [
      2,
      ({ friends }, _, pick) =>
        callAs(pick(friends).id, "PUT", "/update-profile", { datingEnabled: pick([true, false]) }),
    ],
    "time passes": [3, ({ phones }, _, pick) => rest(phones, pick([2 * minute, hour, 16 * hour]))],
  },
  rules: {
    "each device shows what a new one shows": ({ phones, people }) => compareWithNew(phones, people, screens),
    "no post, photo or invitation is stored twice": async ({ photos, invitations }) => {
      const { db } = server.core;
      const posts = db.all<{ body: string }>("SELECT body FROM union_posts").map(({ body }) => body);
      expect(posts).toEqual([...new Set(posts)]);
      expect(db.all("SELECT id FROM union_photos").length).toBeLessThanOrEqual(photos);
      expect(db.all("SELECT id FROM messages").length).toBeLessThanOrEqual(invitations);
    },
  },
};
