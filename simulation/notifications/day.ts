import { changeOwner } from "../sessions/signing";
import type { Area } from "../world/days";
import type { Phone, Route } from "../world/phone";
import { callAs, server } from "../world/server";
import { advance, befriend, hour, minute, person, t } from "../world/story";
import { closeDialogs, compareWithNew, pressAnything, rest, visit } from "../world/visits";

/** Anna with two devices and Boris with one. Two friends and two strangers write to them and send requests. */
async function begin() {
  const [anna, boris] = [await person("Anna"), await person("Boris")];
  const friends = [await person("Clara"), await person("Daniel")];
  const strangers = [await person("Eva"), await person("Fyodor")];
  for (const friend of friends) for (const one of [anna, boris]) befriend(one, friend);
  const phones = [anna.phone(), anna.phone("Anna's tablet"), boris.phone()];
  await advance(3000);
  return { phones, people: [anna, boris], friends, strangers, count: 0 };
}
type Day = Awaited<ReturnType<typeof begin>>;

const screens: Route[] = [
  ["Wallet"], // the portal counts anew when it is seen after another screen
  ["Portal", { initialPage: "portal" }],
  ["ChatInbox"],
  ["FriendRequests"],
  ["UnionApprovals"],
  ["SupportInbox"],
  ["ContactsHome"],
  ["Portal", { initialPage: "widgets" }],
];

/** The inbox of a new device lacks new friends without messages, and doesn't count requests without one. */
const onlyKnownHere =
  /(?<=Requests )\d+ ?|\S \S+ [\d:]+ [AP]M Start a first chat from your contacts\.( \w+){3} ?|No conversations yet.*/g;

const first = <Item>([item]: Item[]) => item as Item;

async function openPanel(phone: Phone) {
  await visit(phone, first, "Portal");
  await phone.tap(t("notifications.title"));
  await advance(500);
}
const noticesOn = (phone: Phone) => phone.buttons.filter((name) => /just now|\d (min|hr|d) ago/.test(name));

interface Notice {
  type: string;
  isRead: boolean;
  data: { senderId?: string; requestId?: string };
}

/** Whether a message or a friend request still waits for its receiver. */
function isWaiting({ type, data: { senderId = "", requestId = "" } }: Notice, receiver: number): boolean {
  const { db } = server.core;
  const unread = "SELECT 1 FROM messages WHERE sender = ?1 AND ?2 IN (one, other) AND readAt IS NULL";
  if (type === "new_message") return db.get(unread, senderId, receiver) !== undefined;
  if (type === "friend_request")
    return db.get("SELECT 1 FROM friendship_requests WHERE id = ?", requestId) !== undefined;
  return true;
}

export const notifications: Area<Day> = {
  begin,
  actions: {
    "somebody writes": [
      16,
      (day, { owner }, pick) => {
        const message = { recipientId: owner, content: `word ${day.count++}`, type: "text" };
        return owner && callAs(pick([...day.friends, ...day.strangers]).id, "POST", "/messages", message);
      },
    ],
    "somebody deletes a message": [
      5,
      async (_, __, pick) => {
        const sql = "SELECT id, sender FROM messages ORDER BY id DESC LIMIT 5";
        const messages = server.core.db.all<{ id: number; sender: number }>(sql);
        if (messages.length === 0) return;
        const { id, sender } = pick(messages);
        await callAs(sender, "DELETE", `/messages/${id}`);
      },
    ],
    "a stranger sends a friend request, or cancels it": [
      8,
      async ({ strangers }, { owner }, pick) => {
        const { id } = pick(strangers);
        if (!owner) return;
        const sql = "SELECT id FROM friendship_requests WHERE sender = ? AND receiver = ?";
        const request = server.core.db.get<{ id: number }>(sql, id, owner);
        if (request) await callAs(id, "POST", "/friends/request/cancel", { requestId: request.id });
        else await callAs(id, "POST", "/friends/request", { receiverId: owner });
      },
    ],
    "a friend asks for an approval": [
      3,
      ({ friends }, { owner }, pick) => {
        const { id } = pick(friends);
        const request = { approverIds: [owner] };
        return owner && callAs(id, "POST", `/dating/profile/${id}/approvals/request`, request);
      },
    ],
    "writes to the support": [
      3,
      (day, { owner }) => {
        const ticket = { subject: `Help ${day.count++}`, message: "Please" };
        return owner && callAs(owner, "POST", "/support/tickets", ticket);
      },
    ],
    "reads a conversation": [
      12,
      ({ friends, strangers }, phone, pick) =>
        visit(phone, pick, "Chat", { userId: pick([...friends, ...strangers]).id }),
    ],
    "reads the support's answer": [
      4,
      async (_, phone, pick) => {
        await visit(phone, pick, "SupportInbox");
        await phone.tap("S-", pick);
      },
    ],
    "answers a request": [
      8,
      async (_, phone, pick) => {
        await visit(phone, pick, pick(["FriendRequests", "UnionApprovals"]));
        const answers = ["friendRequests.accept", "friendRequests.reject"] as const;
        const others = ["dating.approvalApprove", "dating.approvalReject"] as const;
        await phone.tap(t(pick([...answers, ...others])), pick);
      },
    ],
    "archives, pins or mutes a conversation": [
      6,
      async (_, phone, pick) => {
        await visit(phone, pick, "ChatInbox");
        const actions = ["archive", "unarchive", "pin", "unpin", "mute", "unmute"] as const;
        await phone.tap(`${t(`chat.inbox.${pick([...actions])}`)}: `, pick);
      },
    ],
    "opens a notification": [
      8,
      async (_, phone, pick) => {
        await openPanel(phone);
        const notices = noticesOn(phone);
        if (notices.length > 0) await phone.press(pick(notices));
      },
    ],
    "marks all notifications as read, or removes them": [
      2,
      async (_, phone, pick) => {
        await openPanel(phone);
        await phone.tap(t(pick(["notifications.readAll", "notifications.clear"])));
      },
    ],
    "adds a widget": [
      6,
      async (_, phone, pick) => {
        await visit(phone, pick, "Portal", { initialPage: "widgets" });
        if (!(await phone.tap(t("portal.widgets.addWidget")))) return;
        await advance(500);
        await phone.tap(t("portal.widgets.add"), pick);
        await closeDialogs(phone);
        await phone.tap(t("common.done"));
      },
    ],
    "changes the settings": [
      6,
      async (_, phone, pick) => {
        await visit(phone, pick, "AppSettings");
        await phone.tap(t("settings.appScreen.appearance.title"));
        await advance(200);
        const choices = [t("settings.theme.dark"), t("settings.theme.light"), t("settings.theme.system")];
        await phone.tap(pick([...choices, t("settings.appScreen.iconStyle.minimal")]));
      },
    ],
    "presses any button": [
      14,
      (_, phone, pick) => pressAnything(phone, pick, /call|camera|film|record|remove|send|assistant|role/i),
    ],
    "somebody else signs in": [2, ({ people }, phone, pick) => changeOwner(phone, people, pick)],
    "time passes": [4, ({ phones }, _, pick) => rest(phones, pick([2 * minute, hour, 3 * hour]))],
  },
  rules: {
    "the bell counts the notifications that nobody has dealt with": async ({ phones }) => {
      for (const phone of phones) await visit(phone, first, "Portal");
      await advance(minute);
      for (const { name, owner = 0, store, find } of phones) {
        const notices: Notice[] = JSON.parse(store.get(`notification_history@${owner}`) ?? "[]");
        const unread = notices.filter(({ isRead }) => !isRead);
        expect([name, ...unread.filter((notice) => !isWaiting(notice, owner))]).toEqual([name]);
        const badge = t("notifications.unread", { count: unread.length });
        const isShown = find(({ props }) => props["aria-label"] === badge) !== undefined;
        expect([name, badge, isShown]).toEqual([name, badge, unread.length > 0]);
      }
    },
    "the tiles count what waits in their lists": async ({ phones }) => {
      for (const phone of phones) {
        const { owner } = phone;
        if (!owner) continue;
        await visit(phone, first, "Wallet");
        await visit(phone, first, "Portal");
        await advance(5000);
        const { items } = (await callAs(owner, "GET", "/messages/conversations?limit=100&filter=all")).body;
        const messages = items.map(({ unreadCount }: { unreadCount: number }) => unreadCount);
        const support = (await callAs(owner, "GET", "/support/unread-count")).body.unreadCount;
        const sql = "SELECT 1 FROM approval_requests WHERE approver = ? AND status = 'pending'";
        const sum = [...messages, support].reduce(
          (sum, count) => sum + count,
          server.core.db.all(sql, owner).length,
        );
        const counts = phone.buttons.map((name) => Number(name.match(/^[A-Z][\w ]+, (\d+)$/)?.[1] ?? 0));
        expect([phone.name, counts.reduce((sum, count) => sum + count, 0)]).toEqual([phone.name, sum]);
      }
    },
    "each notification leads somewhere": async ({ phones }) => {
      for (const phone of phones)
        for (const place of [0, 1, 2, 3]) {
          await openPanel(phone);
          const notice = noticesOn(phone)[place];
          if (!notice) break;
          await phone.press(notice);
          await advance(8000);
          const failure = phone.text.match(/not found|no longer|isn’t there|went wrong|failed to/i)?.[0];
          expect([phone.name, notice, failure]).toEqual([phone.name, notice, undefined]);
        }
    },
    "each device shows what a new one shows": async ({ phones, people }) => {
      for (const phone of phones) {
        await openPanel(phone);
        await phone.tap(t("notifications.clear")); // a new device has no notifications
        await closeDialogs(phone);
        await phone.tap(t("common.done")); // the portal may have been left while it was edited
      }
      await rest(phones, minute); // the portal's layout is read when the app returns
      await compareWithNew(phones, people, () => screens, onlyKnownHere);
    },
    "settings survive a restart": async ({ phones }) => {
      const read = async (phone: Phone) => {
        await visit(phone, first, "Portal"); // so that the settings are mounted anew
        await visit(phone, first, "AppSettings");
        await advance(1000);
        return phone.choices.filter((name) => !/^\d+$/.test(name)); // the image size isn't stored
      };
      for (const phone of phones.filter(({ owner }) => owner)) {
        const before = await read(phone);
        phone.toBackground();
        await advance(2000);
        phone.close();
        phone.start();
        await advance(3000);
        expect([phone.name, ...(await read(phone))]).toEqual([phone.name, ...before]);
      }
    },
  },
};
