/*
 * Plays the life of a volunteering opportunity with three people whose pages stay open side by
 * side: a coordinator proposes it, an admin approves it and a helper applies and rates it. The
 * steps can't be reordered, because each person acts on what the one before has left on the
 * server. A second test saves one person's preferences and checks that the feed request carries
 * them. Both go through `press` for buttons and `answer` for the dialogs that follow.
 */
import type { Page } from "@playwright/test";
import { declineSecond, leaveForm, loseAnswer } from "../answers";
import { expect, named, t, test } from "../fixtures";
import { followNotice } from "../notices";

/**
 * Several elements can match one name, and a click on more than one is an error in Playwright.
 * Hidden matches are dropped and the last visible one in document order is taken. `exact` has no
 * effect when the name is a regular expression, so such patterns must be narrow enough by
 * themselves.
 */
const press = (page: Page, name: string | RegExp, role: "button" | "radio" = "button") =>
  page.getByRole(role, { name, exact: true }).filter({ visible: true }).last().click();
/**
 * Waits for the title before pressing OK, so a wrong or missing dialog fails here and not some
 * steps later. It also makes the test wait until the action before it has been answered.
 */
const answer = async (page: Page, title: string) => {
  await expect(page.getByRole("alertdialog").or(page.getByRole("dialog")).getByText(title)).toBeVisible();
  await press(page, t("common.ok"));
};
test("an opportunity is proposed, approved, applied for in three presses, accepted and reviewed", async ({
  person,
}) => {
  // Triples the time limit, since three people go through the whole flow in one test.
  test.slow();
  const coordinator = await person({ karmicName: "Мария", city: "Moscow", language: "ru" });
  const moderator = await person({ karmicName: "Илья", role: "admin" });
  const helper = await person({ karmicName: "Вера", city: "Moscow", role: "devotee" });

  const lead = coordinator.page;
  await coordinator.open("ConnectHome");
  await press(lead, t("portal.connect.actions.create"));
  await press(lead, t("portal.connect.create.submit"));
  await answer(lead, t("portal.connect.create.errorTitle")); // the title is missing
  await lead.getByLabel(t("portal.connect.create.titleField"), { exact: true }).fill("Вечер на кухне");
  await lead.getByLabel(t("portal.connect.create.cityField"), { exact: true }).fill("Москва");
  await lead.getByLabel(t("portal.connect.create.categoryField"), { exact: true }).fill("прасадам");
  // Has to be set before the press whose answer is to be lost. The form is then submitted again
  // without being refilled, so the fields must have survived the first attempt.
  await loseAnswer(lead, "**/api/connect/opportunities");
  await press(lead, t("portal.connect.create.submit"));
  await answer(lead, t("app.again.unanswered"));
  await press(lead, t("portal.connect.create.submit"));
  await declineSecond(lead);
  await leaveForm(lead);

  await moderator.open("ConnectHome");
  await press(moderator.page, t("portal.connect.actions.moderation"));
  // The coordinator pressed submit twice with a complete form, yet a single entry may be waiting
  // here.
  await expect(moderator.page.getByText("Вечер на кухне")).toHaveCount(1);
  await press(moderator.page, named(t("portal.connect.moderation.approve")));
  await press(moderator.page, t("portal.connect.moderation.presets.approve.goodFirstStep"));
  await moderator.page.getByTestId("connect-moderation-submit").click();
  await answer(moderator.page, t("portal.connect.moderation.approveSuccessTitle"));
  // The queue held this one opportunity, so approving it must leave the list empty.
  await expect(moderator.page.getByText(t("portal.connect.moderation.emptyTitle"))).toBeVisible();

  const { page } = helper;
  await press(page, t("portal.folderLabels.communication"));
  await press(page, t("portal.serviceLabels.connect"));
  // The button's name must begin with the title and go on with a percentage, as in "Вечер на кухне
  // 80%". The title alone doesn't match.
  await press(page, /^Вечер на кухне \d+%/);
  // Feedback goes through three states in this test: locked before applying, pending after
  // applying, and open once the coordinator has accepted.
  await expect(page.getByText(t("portal.connect.feedback.lockedTitle"))).toBeVisible();
  await press(page, t("portal.connect.apply.submit"));
  await answer(page, t("portal.connect.apply.successTitle"));
  await expect(page.getByText(t("portal.connect.feedback.pendingBody"))).toBeVisible();
  // With the button gone, the helper can't apply a second time.
  await expect(page.getByRole("button", { name: t("portal.connect.apply.submit") })).toHaveCount(0);

  await followNotice(lead, { name: "Вера хочет помочь" });
  await press(lead, named(t("portal.connect.applicationStatuses.approved")));
  // This text is looked for twice below, on the coordinator's page and on the helper's, so it has
  // to reach both.
  await lead.getByTestId("connect-moderation-application-reason-input").fill("Ждём к шести!");
  await lead.getByTestId("connect-moderation-application-submit").click();
  await answer(lead, t("portal.connect.moderation.applicationSuccessTitle"));
  await expect(lead.getByText("Ждём к шести!")).toBeVisible();

  await followNotice(page, { name: "Вечер на кухне" });
  await expect(page.getByText("Ждём к шести!")).toBeVisible();
  await press(page, t("calls.feedback.stars", { stars: 4 }), "radio");
  await page.getByPlaceholder(t("portal.connect.feedback.placeholder")).fill("Суп удался");
  await press(page, t("portal.connect.feedback.submit"));
  await answer(page, t("portal.connect.feedback.successTitle"));
  await expect(page.getByText("Вера • 4/5")).toBeVisible();

  // Changing one answer keeps the others.
  await helper.open("Portal");
  // The id is fixed at 1, which holds as long as the opportunity proposed above is the first one
  // in this server's database. Leaving for Portal beforehand means that the rating is changed on a
  // details page opened again.
  await helper.open("ConnectOpportunityDetails", { opportunityId: 1 });
  await press(page, t("calls.feedback.stars", { stars: 5 }), "radio");
  await press(page, t("portal.connect.feedback.submit"));
  await answer(page, t("portal.connect.feedback.successTitle"));
  await expect(page.getByText("Вера • 5/5")).toBeVisible();
  // The words weren't typed a second time. They must come from the first feedback, while the
  // rating went from 4 to 5.
  await expect(page.getByText("Суп удался").first()).toBeVisible();

  // An opportunity can be taken down later, and its author sees the reason.
  await press(moderator.page, t("portal.connect.moderation.filters.active"));
  // The approved opportunity is no longer in the queue of new ones, so it is picked from the
  // active ones. Rejecting uses the same submit button as approving, but with a typed reason in
  // place of a preset.
  await press(moderator.page, named(t("portal.connect.moderation.reject")));
  await moderator.page.getByTestId("connect-moderation-reason-input").fill("В кухне нет выхода");
  await moderator.page.getByTestId("connect-moderation-submit").click();
  await answer(moderator.page, t("portal.connect.moderation.rejectSuccessTitle"));
  await followNotice(lead, "Your service was not approved");
  await expect(lead.getByText("В кухне нет выхода")).toBeVisible();
});

test("preferences are saved, and the feed follows them and its filters", async ({ person }) => {
  const vera = await person({ city: "Kazan" });
  const { page } = vera;
  await vera.open("ConnectHome");
  await press(page, t("portal.connect.actions.profile"));
  // The stray commas are deliberate. Blank entries are dropped and spaces trimmed, so "киртан, ,
  // чай ," must come back as "киртан, чай" when the form is opened again below.
  await page.getByLabel(t("portal.connect.profile.interests"), { exact: true }).fill("киртан, , чай ,");
  await page.getByLabel(t("portal.connect.profile.city"), { exact: true }).fill("Казань");
  await press(page, t("portal.connect.profile.save"));
  await answer(page, t("portal.connect.profile.savedTitle"));
  await expect(page.getByText("Казань", { exact: true }).last()).toBeVisible();
  await press(page, t("portal.connect.actions.profile"));
  await expect(page.getByLabel(t("portal.connect.profile.interests"), { exact: true })).toHaveValue(
    "киртан, чай",
  );
  await press(page, t("common.back"));

  // Listening starts before the filters are touched, or the request could be gone before anybody
  // waits for it. The pattern asks for `category`, so a feed request without that filter isn't
  // taken for the right one.
  const asked = page.waitForRequest(/connect\/feed.*category/);
  await press(page, t("portal.connect.actions.filters"));
  await press(page, "медиа");
  await press(page, t("portal.connect.filters.apply"));
  // Cyrillic letters are percent-encoded in a URL, hence the decoding. The city comes from the
  // saved profile and the category from the filter just applied, where the label "медиа" is sent
  // as `media`. The `$` makes the category the last parameter.
  expect(decodeURIComponent((await asked).url())).toMatch(/city=Казань&category=media$/);
});
