import type { Core } from "../core/core";
import { befriend } from "../friends";
import type { DemoPeople } from "../seeds/community";
import type { PersonKey } from "../seeds/people";
import { readCompatibility } from "./compatibility";

/** Who looks for company, how many hours ago their profile was published, and what they have written there. */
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

/** The members whose profiles went through their publication, with photos of two kinds of days. */
export function publishProfiles({ accounts, db }: Core, { id, ago }: DemoPeople) {
  for (const [person, hours, post] of published) {
    const [user, at] = [id(person), ago(hours * 60)];
    db.run(
      "INSERT INTO union_publications (user, status, changedAt, publishedAt) VALUES (?1, 'published', ?2, ?2)",
      user,
      at,
    );
    for (const photo of [1, 2])
      db.run(
        "INSERT INTO union_photos (user, url, isProfile) VALUES (?, ?, ?)",
        user,
        `/uploads/union-${person}-${photo}.png`,
        photo === 1,
      );
    const insert = "INSERT INTO union_posts (user, body, status, createdAt) VALUES (?, ?, 'active', ?)";
    if (post) db.run(insert, user, post, at);
  }

  const [vera, arjun] = [accounts.get(id("vera")), accounts.get(id("arjun"))];
  db.run(
    "INSERT INTO union_favorites (user, candidate, reading) VALUES (?, ?, ?)",
    vera.ID,
    arjun.ID,
    readCompatibility(vera, arjun, "ru"),
  );
}

/** Friends who have vouched for the profiles of the demo accounts. */
const vouching: [PersonKey, friends: PersonKey[]][] = [
  ["vera", ["arjun", "grace", "mikhail"]],
  ["arjun", ["vera", "grace", "priya"]],
  ["grace", ["vera", "arjun", "emily"]],
];

/** The others, whose friends were found later. */
const vouchingToo: typeof vouching = [
  ["anna", ["vera", "ilya", "mikhail"]],
  ["priya", ["arjun", "leela", "sanjay"]],
  ["ilya", ["mikhail", "anna", "emily"]],
  ["rohan", ["leela", "priya", "sanjay"]],
  ["emily", ["grace", "ilya", "leela"]],
  ["mikhail", ["vera", "ilya", "anna"]],
  ["leela", ["arjun", "priya", "emily"]],
];

/** Who still needs the word of friends, and of whom they have asked it. */
const asking: [PersonKey, friends: PersonKey[]][] = [
  ["maria", ["vera"]],
  ["sanjay", ["arjun", "grace"]],
];

export function askFriends({ db }: Core, { id, ago }: DemoPeople) {
  const ask = (person: PersonKey, friends: PersonKey[], status: string) => {
    const sql = "INSERT INTO approval_requests (user, approver, status) VALUES (?, ?, ?)";
    for (const friend of friends) db.run(sql, id(person), id(friend), status);
  };
  for (const [person, friends] of vouching) ask(person, friends, "approved");
  for (const [person, friends] of asking) {
    const sql =
      "INSERT INTO union_publications (user, status, changedAt) VALUES (?, 'pending_friend_approval', ?)";
    db.run(sql, id(person), ago(2 * 24 * 60));
    ask(person, friends, "pending");
  }
  db.run(
    "INSERT INTO union_links (user, platform, url, visible) VALUES (?, 'telegram', 'https://t.me/vraja_lata', 1)",
    id("vera"),
  );
}

export function findFriends({ db }: Core, { id }: DemoPeople) {
  for (const [person, friends] of vouchingToo)
    for (const friend of friends) {
      befriend(db, id(person), id(friend));
      const sql =
        "INSERT OR REPLACE INTO approval_requests (user, approver, status) VALUES (?, ?, 'approved')";
      db.run(sql, id(person), id(friend));
    }
}
