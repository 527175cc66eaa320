import type { Core } from "../core/core";
import { befriend } from "../friends";
import type { DemoPeople } from "../seeds/community";
import type { PersonKey } from "../seeds/people";
import { readCompatibility } from "./compatibility";

/** Published profiles: how many hours ago, and the user's post. */
const published: [PersonKey, hours: number, post?: string][] = [
  ["anna", 5, "Сегодня встретила рассвет у Волги. Если вы тоже рано встаёте, нам есть о чём поговорить."],
  ["priya", 20, "मेरे लिए घर वह है, जहाँ सुबह मंत्र सुनाई दें और शाम को हँसी।"],
  ["grace", 3 * 24, "I am not in a hurry. A walk, a pot of tea and an honest talk are a good first month."],
  ["arjun", 6 * 24, "जो साथ में मौन बैठ सके, उसी के साथ लंबी राह चलती है।"],
  ["vera", 9 * 24, "Хочу дом, в котором поют, пекут хлеб и никого не торопят."],
  ["ilya", 14 * 24, "Сделал стол на восемь человек. Теперь ищу, с кем за ним сидеть."],
  ["rohan", 20 * 24],
  ["emily", 31 * 24, "I answer letters by hand, and I keep every one I get."],
  ["mikhail", 40 * 24],
  ["leela", 52 * 24],
];

/** Publishes the demo users' dating profiles, each with photos of two kinds. */
export function publishProfiles({ accounts, db }: Core, { id, ago }: DemoPeople) {
  for (const [person, hours, post] of published) {
    const [user, at] = [id(person), ago(hours * 60)];
    db.insert("union_publications", { user, status: "published", changedAt: at, publishedAt: at });
    for (const photo of [1, 2])
      db.insert("union_photos", {
        user,
        url: `/uploads/union-${person}-${photo}.png`,
        isProfile: photo === 1,
      });
    if (post) db.insert("union_posts", { user, body: post, status: "active", createdAt: at });
  }

  const [vera, arjun] = [accounts.get(id("vera")), accounts.get(id("arjun"))];
  db.insert("union_favorites", {
    user: vera.ID,
    candidate: arjun.ID,
    reading: readCompatibility(vera, arjun, "ru"),
  });
}

/** Friends who have approved the profiles of the demo accounts. */
const approvals: [PersonKey, friends: PersonKey[]][] = [
  ["vera", ["arjun", "grace", "mikhail"]],
  ["arjun", ["vera", "grace", "priya"]],
  ["grace", ["vera", "arjun", "emily"]],
];

/** The other demo users' approvals, whose friendships are created later. */
const laterApprovals: typeof approvals = [
  ["anna", ["vera", "ilya", "mikhail"]],
  ["priya", ["arjun", "leela", "sanjay"]],
  ["ilya", ["mikhail", "anna", "emily"]],
  ["rohan", ["leela", "priya", "sanjay"]],
  ["emily", ["grace", "ilya", "leela"]],
  ["mikhail", ["vera", "ilya", "anna"]],
  ["leela", ["arjun", "priya", "emily"]],
];

/** Users who still need approvals, and the friends they have asked. */
const pendingApprovals: [PersonKey, friends: PersonKey[]][] = [
  ["maria", ["vera"]],
  ["sanjay", ["arjun", "grace"]],
];

export function addApprovals({ db }: Core, { id, ago }: DemoPeople) {
  const ask = (person: PersonKey, friends: PersonKey[], status: string) => {
    for (const friend of friends)
      db.insert("approval_requests", { user: id(person), approver: id(friend), status });
  };
  for (const [person, friends] of approvals) ask(person, friends, "approved");
  for (const [person, friends] of pendingApprovals) {
    db.insert("union_publications", {
      user: id(person),
      status: "pending_friend_approval",
      changedAt: ago(2 * 24 * 60),
    });
    ask(person, friends, "pending");
  }
  db.insert("union_links", {
    user: id("vera"),
    platform: "telegram",
    url: "https://t.me/vraja_lata",
    visible: 1,
  });
}

export function addLaterApprovals({ db }: Core, { id }: DemoPeople) {
  for (const [person, friends] of laterApprovals)
    for (const friend of friends) {
      befriend(db, id(person), id(friend));
      const sql =
        "INSERT OR REPLACE INTO approval_requests (user, approver, status) VALUES (?, ?, 'approved')";
      db.run(sql, id(person), id(friend));
    }
}
