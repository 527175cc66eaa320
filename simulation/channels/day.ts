import { type Caller, caller } from "../world/caller";
import type { Area, Pick } from "../world/days";
import { server } from "../world/server";
import { advance, hour } from "../world/story";
import { block, day, inDays, inHours, offerTrip, trip } from "./running";

interface Block {
  people: [Caller, Caller];
  /** Number of pushes sent before the block. */
  pushes: number;
}

/**
 * Four people, each with a channel, a trip and an opportunity for volunteers. Whatever they offer contains their name.
 * A post for another person's channel belongs to that channel, so it has the author's name in lower case.
 */
async function begin() {
  const people: Caller[] = [];
  for (const name of ["Anna", "Boris", "Clara", "Daniel"]) people.push(await caller(name));
  for (const person of people) {
    const { name } = person;
    await person.post("/channels", {
      title: `${name}'s channel`,
      isPublic: people.indexOf(person) % 2 === 0,
    });
    await offerTrip(person, `${name}'s trip`);
    await person.post("/connect/opportunities", { title: `${name}'s kitchen` });
  }
  server.core.db.run("UPDATE connect_opportunities SET status = 'active'");
  return { phones: [], people, blocks: [] as Block[] };
}
type Week = Awaited<ReturnType<typeof begin>>;

/** Picks a row from the result of a query, with the person whose id is its `who`. */
function choose<Row>({ people }: Week, pick: Pick, sql: string) {
  const rows = server.core.db.all<Row & { who: number }>(sql);
  const row = rows.length > 0 ? pick(rows) : undefined;
  const who = people.find(({ ID }) => ID === row?.who);
  return row && who ? { ...row, who } : undefined;
}
interface Numbered {
  id: number;
  channel: number;
}

/** The team of every channel. */
const team = `(SELECT id AS channel, owner AS user, 'owner' AS role FROM channels
  UNION SELECT channel, user, role FROM channel_team)`;
const openLives = `SELECT channel, id, status, user AS who FROM lives JOIN ${team} AS team USING (channel)`;

/** Both directions of each block, as long as both people have an account. */
const blocked = ({ people, blocks }: Week) =>
  blocks
    .flatMap(({ people: [one, other], pushes }) => [
      { reader: one, other, pushes },
      { reader: other, other: one, pushes },
    ])
    .filter(({ reader, other }) => people.includes(reader) && people.includes(other));

export const weeks: Area<Week> = {
  begin,
  actions: {
    "follows a channel": [
      8,
      async (week, _, pick) => {
        const channel = choose<Numbered>(week, pick, "SELECT id, owner AS who FROM channels");
        if (channel) await pick(week.people).post(`/channels/${channel.id}/follow`);
      },
    ],
    "makes a channel private or public": [
      2,
      async (week, _, pick) => {
        const channel = choose<Numbered>(week, pick, "SELECT id, owner AS who FROM channels");
        await channel?.who.patch(`/channels/${channel.id}`, { isPublic: pick([true, false]) });
      },
    ],
    "adds a team member": [
      6,
      async (week, _, pick) => {
        const channel = choose<Numbered>(week, pick, "SELECT id, owner AS who FROM channels");
        const member = { userId: pick(week.people).ID, role: pick(["editor", "admin"]) };
        await channel?.who.post(`/channels/${channel.id}/members`, member);
      },
    ],
    "removes a team member": [
      3,
      async (week, _, pick) => {
        const sql = "SELECT channel, user, owner AS who FROM channel_team JOIN channels ON id = channel";
        const member = choose<{ channel: number; user: number }>(week, pick, sql);
        await member?.who.remove(`/channels/${member.channel}/members/${member.user}`);
      },
    ],
    "plans a post": [
      10,
      async (week, _, pick) => {
        const member = choose<Numbered>(week, pick, `SELECT channel, user AS who FROM ${team}`);
        if (!member) return;
        const posts = `/channels/${member.channel}/posts`;
        const content = `${member.who.name} writes`.toLowerCase();
        const post = { type: "text", content, ctaType: "none", deliverPersonally: true };
        const { ID } = (await member.who.post(posts, post)).body;
        await member.who.post(`${posts}/${ID}/schedule`, { scheduledAt: inHours(pick([1, 5, 30])) });
      },
    ],
    "comments on a post": [
      4,
      async (week, _, pick) => {
        const sql = "SELECT channel, id, author AS who FROM channel_posts WHERE status = 'published'";
        const post = choose<Numbered>(week, pick, sql);
        const { name, post: send } = pick(week.people);
        if (post) await send(`/channels/${post.channel}/posts/${post.id}/comments`, { body: name });
      },
    ],
    "plans a broadcast": [
      5,
      async (week, _, pick) => {
        const member = choose<Numbered>(week, pick, `SELECT channel, user AS who FROM ${team}`);
        const live = {
          title: `${member?.who.name} speaks`.toLowerCase(),
          scheduledAt: inHours(pick([0, 2, 9])),
        };
        await member?.who.post(`/channels/${member.channel}/live`, live);
      },
    ],
    "begins or ends a broadcast": [
      6,
      async (week, _, pick) => {
        const live = choose<Numbered & { status: string }>(week, pick, openLives);
        const move = live?.status === "live" ? pick(["end", "leave"]) : "start";
        await live?.who.post(`/channels/${live.channel}/live/${live.id}/${move}`);
      },
    ],
    "joins a broadcast": [
      10,
      async (week, _, pick) => {
        const live = choose<Numbered>(week, pick, `${openLives} WHERE status = 'live'`);
        if (live) await pick(week.people).post(`/channels/${live.channel}/live/${live.id}/join`);
      },
    ],
    "asks to join a trip or an opportunity": [
      12,
      async (week, _, pick) => {
        const { name, post } = pick(week.people);
        const yatra = choose<Numbered>(week, pick, "SELECT id, organizer AS who FROM yatras");
        const help = choose<Numbered>(week, pick, "SELECT id, creator AS who FROM connect_opportunities");
        if (yatra) await post(`/yatra/${yatra.id}/join`, { message: `${name} asks` });
        if (help) await post(`/connect/opportunities/${help.id}/apply`, { message: `${name} asks` });
      },
    ],
    "answers a traveller": [
      6,
      async (week, _, pick) => {
        const sql =
          "SELECT guests.id, yatra, organizer AS who FROM yatra_people AS guests JOIN yatras ON yatras.id = yatra";
        const guest = choose<{ id: number; yatra: number }>(week, pick, sql);
        const answer = pick(["approve", "approve", "reject"]);
        await guest?.who.post(`/yatra/${guest.yatra}/participants/${guest.id}/${answer}`);
      },
    ],
    "answers a volunteer": [
      6,
      async (week, _, pick) => {
        const sql = `SELECT asked.id, creator AS who FROM connect_applications AS asked
          JOIN connect_opportunities AS offers ON offers.id = opportunity`;
        const asked = choose<Numbered>(week, pick, sql);
        const status = pick(["approved", "approved", "attended", "rejected"]);
        await asked?.who.post(`/connect/applications/${asked.id}/status`, { status, note: asked.who.name });
      },
    ],
    "changes a trip's dates, or cancels it": [
      4,
      async (week, _, pick) => {
        const yatra = choose<Numbered>(week, pick, "SELECT id, organizer AS who FROM yatras");
        if (!yatra) return;
        const { id, who } = yatra;
        const days = { startDate: inDays(pick([6, 7, 8])), endDate: inDays(9) };
        if (pick([true, true, false]))
          await who.put(`/yatra/${id}`, { ...trip, ...days, title: `${who.name}'s trip` });
        else await who.post(`/yatra/${id}/stop`);
      },
    ],
    "sends a friend request": [
      4,
      async ({ people }, _, pick) =>
        void (await pick(people).post("/friends/request", { receiverId: pick(people).ID })),
    ],
    "blocks a person": [
      3,
      async ({ people, blocks }, _, pick) => {
        const [one, other] = [pick(people), pick(people)];
        if (one === other) return;
        await block(one, other);
        blocks.push({ people: [one, other], pushes: server.core.pushes.sent.length });
      },
    ],
    "deletes the account": [
      1,
      async (week, _, pick) => {
        if (week.people.length < 3) return;
        const leaver = pick(week.people);
        await leaver.remove("/account");
        week.people = week.people.filter((person) => person !== leaver);
      },
    ],
    "time passes": [8, (_, __, pick) => advance(pick([hour, 7 * hour, day]))],
  },
  rules: {
    "blocked people get no notifications about each other": async (week) => {
      for (const { reader, other, pushes } of blocked(week)) {
        const heard = server.core.pushes.sent.slice(pushes).filter(({ user }) => user === reader.ID);
        const words = heard.map(({ notification }) => Object.values(notification).join(": "));
        expect(words.filter((text) => text.toLowerCase().includes(other.name.toLowerCase()))).toEqual([]);
      }
    },
    "lists leave out what blocked people offer": async (week) => {
      const posts =
        "SELECT '/channels/' || channel || '/posts/' || id || '/comments' AS path FROM channel_posts";
      const talks = server.core.db.all<{ path: string }>(posts).map(({ path }) => path);
      const lists = ["/channels", "/feed", "/yatra", "/connect/feed", "/contacts", "/friends/requests"];
      for (const { reader, other } of blocked(week))
        for (const path of [...lists, ...talks])
          expect(JSON.stringify([path, (await reader.get(path)).body])).not.toContain(other.name);
    },
    "blocked people can't open each other's pages, except as participants": async (week) => {
      const sql = `SELECT '/channels/' || id AS path FROM channels WHERE owner = ?1
        UNION SELECT '/yatra/' || id FROM yatras WHERE organizer = ?1 AND id NOT IN (
          SELECT yatra FROM yatra_people WHERE userId = ?2 AND status = 'approved')
        UNION SELECT '/connect/opportunities/' || id FROM connect_opportunities WHERE creator = ?1 AND id NOT IN (
          SELECT opportunity FROM connect_applications WHERE user = ?2 AND status IN ('approved', 'attended'))`;
      for (const { reader, other } of blocked(week))
        for (const { path } of server.core.db.all<{ path: string }>(sql, other.ID, reader.ID))
          expect([path, (await reader.get(path)).status]).toEqual([path, 404]);
    },
    "nothing is published in the name of a former team member": async () => {
      const sql = `SELECT id, author FROM channel_posts WHERE status <> 'published'
        AND (channel, author) NOT IN (SELECT channel, user FROM ${team})`;
      expect(server.core.db.all(sql)).toEqual([]);
    },
    "only those who may watch a broadcast are in its room": async () => {
      const sql = `SELECT user, channel FROM lives JOIN channels ON channels.id = channel JOIN room_members USING (room)
        WHERE lives.status = 'live' AND ((user, owner) IN (SELECT * FROM out_of_reach) OR (channel, user) NOT IN (
          SELECT channel, user FROM ${team} UNION SELECT channel, user FROM channel_followers))`;
      expect(server.core.db.all(sql)).toEqual([]);
    },
  },
};
