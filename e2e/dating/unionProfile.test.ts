/*
 * Takes a dating profile from incomplete to published, and covers its posts and photos as well.
 * Several tests type something without saving it and check at the end that server updates haven't
 * overwritten it. Progress is read from the owner's open page, while `server.core` supplies what
 * the page can't show: stored fields, sent pushes and the number of rows.
 */
import type { RunningServer } from "../../server/index";
import { publishInUnion } from "../../server/testing/publishInUnion";
import { field, press } from "../accountForm";
import { loseAnswer } from "../answers";
import { expect, type Person, t, test } from "../fixtures";

/**
 * Serves twice: as the starting data of a person and, in the first test, as the values that must
 * still be there after saving.
 */
const told = {
  bio: "Рисую акварелью",
  interests: "Киртан",
  lookingFor: "Друзей",
  maritalStatus: "Не замужем",
  dob: "1991-04-12",
  birthTime: "06:40",
};

/**
 * Friendship is stored in both directions. The numbered parameters let one statement write both
 * rows: for users 5 and 7 it adds (5, 7) and (7, 5).
 */
function befriend({ core }: RunningServer, one: Person, others: Person[]) {
  const sql = "INSERT INTO friendships (user, friend) VALUES (?1, ?2), (?2, ?1)";
  for (const { user } of others) core.db.run(sql, one.user.ID, user.ID);
}

test("a profile can be published once it is complete, with places found by name", async ({
  person,
  server,
}) => {
  // The empty city keeps the profile from being complete, and the latitude and country are wrong
  // on purpose. Choosing a city later has to replace all three.
  const { page, open, user } = await person({ ...told, latitude: 1, country: "Brazil", city: "" });
  await open("EditDatingProfile", { userId: user.ID });
  await expect(page.getByText(t("dating.approvalsNoFriends"))).toBeVisible();
  await page.getByRole("switch", { name: t("dating.enableProfile") }).click();
  await press(page, t("common.save"));
  await expect(page.getByText(t("registration.requiredFieldsForDating"))).toBeVisible();
  await press(page, t("common.ok"));

  // Each row holds a field's label, what is typed and the suggestion to pick. "Вриндав" is cut
  // short because a beginning must be enough to find the city.
  for (const [label, typed, found] of [
    [t("registration.city"), "Вриндав", "Вриндаван, Индия"],
    [t("dating.birthPlace"), "Казань", "Казань, Россия"],
  ] as const) {
    // The button's name is the label with a prompt until a place is chosen, and the label with the
    // place afterwards.
    await press(page, `${label}, ${t("dating.selectCity")}`);
    await field(page, t("dating.searchCity")).fill(typed);
    await press(page, found);
    await expect(page.getByRole("button", { name: `${label}, ${found}` })).toBeVisible();
  }
  await page.getByRole("checkbox", { name: t("dating.intentions.seva") }).click();
  await press(page, t("common.save"));
  await expect(page.getByText(t("profile.updateSuccess"))).toBeVisible();
  await page.waitForFunction(() => globalThis.selvara.current() === "Portal");

  const saved = server.core.accounts.get(user.ID);
  // Places are picked by their Russian names but stored under English ones.
  const place = { city: "Vrindavan", country: "India", birthPlaceLink: "Kazan, Russia" };
  expect(saved).toMatchObject({ ...told, ...place, datingEnabled: true, intentions: "seva" });
  // With 0 digits the difference must be below 0.5, so about 27.1 to 28.1 passes and the old
  // latitude of 1 doesn't.
  expect(saved.latitude).toBeCloseTo(27.6, 0);
  // These options weren't selected.
  expect([saved.identity, saved.childrenIntent]).toEqual(["", ""]);
});

test("recommendations from friends show to the owner before others, and unsaved text is kept", async ({
  person,
  control,
  server,
}) => {
  const owner = await person({ ...told, spiritualName: "Враджа Лата" });
  const friends = [await person(), await person(), await person()];
  befriend(server, owner, friends);
  const { page } = owner;
  await owner.open("EditDatingProfile", { userId: owner.user.ID });
  await press(page, t("dating.submitForPublication"));
  await press(page, t("common.ok"));
  // Left unsaved from here to the end of the test. It first makes the second submission stop with
  // a request to save, and must then survive every change of status.
  await field(page, t("dating.interests")).fill("Ещё не сохранено");
  await press(page, t("dating.submitForPublication"));
  await expect(page.getByText(t("dating.saveFirst"))).toBeVisible();
  await press(page, t("common.ok"));
  await press(page, t("dating.requestApprovals"));
  await press(page, t("common.ok"));

  // Read after the owner's request was confirmed, since the pushes carry the id of the approval
  // that each friend has to open.
  const pushes = server.core.pushes.sent.filter(({ data }) => data.screen === "UnionApprovals");
  for (const friend of friends) {
    const approvalId = pushes.find(({ user }) => user === friend.user.ID)?.data.approvalId;
    await friend.open("UnionApprovals", { focusApprovalId: Number(approvalId) });
    await expect(friend.page.getByText("Враджа Лата")).toBeVisible();
    await press(friend.page, t("dating.approvalApprove"));
    await expect(friend.page.getByText(t("dating.approvalRespondSuccess"))).toBeVisible();
    await press(friend.page, t("common.ok"));
    await expect(friend.page.getByText(t("dating.approvalStatus.approved"))).toBeVisible();
  }
  // The owner's page hasn't been reloaded since the request, so the three answers must have
  // reached it while it was open.
  await expect(page.getByText(t("dating.approvalsProgress", { approved: 3, required: 3 }))).toBeVisible();
  await expect(page.getByText(t("dating.status.pending_ai_review"))).toBeVisible();
  // Moves the server's clock on in two steps of a minute, 120 seconds together, instead of waiting
  // for the review.
  for (const _review of ["one", "other"]) await control("clock", { advance: 60_000 });
  await expect(page.getByText(t("dating.status.published"))).toBeVisible();
  await expect(field(page, t("dating.interests"))).toHaveValue("Ещё не сохранено");
});

test("a post is created once although its answer is lost, and unsaved text is kept", async ({
  person,
  server,
}) => {
  const { page, open, user } = await person(told);
  await open("EditDatingProfile", { userId: user.ID });
  await field(page, t("dating.bio")).fill("Новые слова");
  await field(page, t("dating.postPlaceholder")).fill("Пою по утрам");
  // Set after the fields are filled and before the press, so that it is the post's own answer that
  // gets lost.
  await loseAnswer(page, "**/api/dating/posts");
  await press(page, t("dating.addPost"));
  await press(page, t("common.ok"));
  // The button was pressed once and its answer lost, yet the post has to appear. The row count
  // below shows that it wasn't stored twice.
  await expect(page.getByText(t("dating.postStatus.pending_review"))).toBeVisible();
  await expect(field(page, t("dating.bio"))).toHaveValue("Новые слова");
  expect(server.core.db.all("SELECT id FROM union_posts")).toHaveLength(1);
});

test("photos can be added and set as the main one, but only by the profile's owner", async ({
  person,
  server,
}) => {
  const [owner, guest] = [await person({ datingEnabled: true }), await person()];
  const { page } = owner;
  await owner.open("MediaLibrary", { userId: owner.user.ID });
  for (const number of [1, 2]) {
    await page.getByRole("button", { name: t("dating.addPhoto") }).click();
    // The chooser opens during the press, so the listener must exist before it. Awaiting it at
    // this point would block, as nothing has opened it yet.
    const chooser = page.waitForEvent("filechooser");
    await press(page, t("registration.gallery"));
    await (await chooser).setFiles("server/seeds/pictures/portrait-anna.png");
    await expect(page.getByRole("button", { name: t("dating.photo", { number }) })).toBeVisible();
  }
  const main = (number: number) => `${t("dating.photo", { number })}, ${t("dating.mainPhotoBadge")}`;
  // Keeps the mouse button down for 700 ms, because the photo's options open on a long press and
  // not on a click. The name matches as a part, so it would also find a photo that carries the
  // main badge.
  const hold = (name: string) => page.getByRole("button", { name }).click({ delay: 700 });
  await expect(page.getByRole("button", { name: main(1) })).toBeVisible();
  await hold(t("dating.photo", { number: 2 }));
  await press(page, t("dating.setAsProfile"));
  await expect(page.getByRole("button", { name: main(2) })).toBeVisible();
  await hold(t("dating.photo", { number: 1 }));
  await press(page, t("common.delete"));
  // The first press picks the option, the second confirms it.
  await press(page, t("common.delete"));
  // Photos are numbered by position. With the first one deleted, the main photo that was number 2
  // becomes number 1 and keeps its badge.
  await expect(page.getByRole("button", { name: main(1) })).toBeVisible();

  publishInUnion(server, owner.user.ID);
  await guest.open("MediaLibrary", { userId: owner.user.ID, readOnly: true });
  const photo = guest.page.getByRole("button", { name: main(1) });
  // The same long press that gives the owner the options must give a guest none. An ordinary click
  // afterwards still opens the photo.
  await photo.click({ delay: 700 });
  await expect(guest.page.getByText(t("dating.photoOptionsTitle"))).toBeHidden();
  await expect(guest.page.getByRole("button", { name: t("dating.addPhoto") })).toBeHidden();
  await photo.click();
  await expect(guest.page.getByRole("dialog", { name: t("dating.photo", { number: 1 }) })).toBeVisible();
  await guest.page.keyboard.press("Escape");
  await expect(photo).toBeVisible();
});
