/*
 * Takes an exam with a failing connection, carries its result over to the tutor, and in a second
 * test follows a source from the assistant to a course and its book. The exam comes first because
 * the tutor's weak topics are drawn from its mistakes.
 */
import { loseAnswer } from "../answers";
import { expect, t, test } from "../fixtures";

test("an exam can be taken over a poor connection, and the tutor helps with the mistakes", async ({
  person,
}) => {
  const anna = await person();
  const { page } = anna;
  const button = (name: string | RegExp) => page.getByRole("button", { name });
  const choose = (name: string) => page.getByRole("radio", { name }).click();
  // Locators look for their element when used, so these can be made before the exam is open.
  const [next, finish] = [button(t("education.next")), button(t("education.finish"))];
  await anna.open("EducationHome");
  await button("Гита в трёх беседах").click();
  await button("То, что не умирает").click();

  await expect(next).toBeDisabled();
  await choose("С рекой, которая пересыхает");
  // An answer has been chosen, so going back asks first. After staying, the next button works
  // without choosing again.
  await page.goBack();
  await button(t("app.unsaved.stay")).click();
  await next.click();
  await choose("Память сильнее времени");
  await next.click();
  await choose("Ровным счётом ничего");
  await next.click();
  await choose("Терпеливо переносить");
  // The request is stopped in the browser and never reaches the server. The route must be removed
  // before the second try, and the chosen answer must still be marked by then.
  await page.route("**/submit", (route) => route.abort());
  await finish.click();
  await expect(page.getByText(t("education.submitError"))).toBeVisible();
  await button(t("common.ok")).click();
  await page.unroute("**/submit");
  await expect(page.getByRole("radio", { name: "Терпеливо переносить" })).toBeChecked();
  await finish.click();
  // Two right answers out of four are 50%, the figure the tutor shows beside this topic further
  // down.
  await expect(page.getByText(`${t("education.yourResult")}: 2 / 4`)).toBeVisible();
  await expect(page.getByText(t("education.attemptNeeded"))).toBeVisible();
  await button(t("education.backToCourse")).click();
  await button(t("common.back")).click();

  await button(t("education.aiTutor.ctaTitle")).click();
  await expect(page.getByText("1. То, что не умирает (50%)")).toBeVisible();
  const field = page.getByTestId("ai-tutor-input");
  await field.fill("  Что Кришна говорит о смерти и душе?  ");
  // Asking again after the lost answer must bring the reply without the question being typed anew,
  // and leave the field empty.
  await loseAnswer(page, "**/education/tutor/turn");
  await page.getByTestId("ai-tutor-send").click();
  await button(t("common.ok")).click();
  await button(t("chat.askAgain")).click();
  await expect(page.getByText(/А что скажете вы\? .*С чем он её сравнивает\?/)).toBeVisible();
  await expect(field).toHaveValue("");
  await button("То, что не умирает").click();
  // The quoted passage is cut short, so the text has to end in three dots.
  await expect(page.getByText(/^Арджуна опускает лук.*\.\.\.$/)).toBeVisible();
  await button(t("common.ok")).click();

  await page.getByTestId("ai-tutor-clear-memory").click();
  // More than one button can match this name. The last one belongs to the confirmation that the
  // click above has opened.
  await button(t("education.aiTutor.clearMemoryAction")).last().click();
  await expect(page.getByText(t("education.aiTutor.memoryCleared"))).toBeVisible();
  await button(t("common.ok")).click();
  // Clearing the memory also removes the weak topic that was listed before.
  await expect(page.getByText(t("education.aiTutor.noWeakTopics"))).toBeVisible();
});

test("a lesson quoted by the assistant leads to its course, and the course to its book", async ({
  person,
}) => {
  const { page } = await person();
  const button = (name: string) => page.getByRole("button", { name });
  // Waits for the route itself, so that the next button is looked for on the new screen.
  const isAt = (screen: string) => page.waitForFunction((name) => selvara.current() === name, screen);
  await button(t("chat.openAssistant")).click();
  await page.getByPlaceholder(t("chat.placeholder")).fill("О чём мудрецы спросили Суту в лесу Наймиша?");
  await button(t("contacts.sendMessage")).click();
  await button("Вопросы мудрецов").click();
  await button(t("chat.openSource")).click();
  await isAt("CourseDetails");
  await button(t("education.readOriginal")).click();
  await isAt("Reader");
  // Texts of earlier screens may still be in the page, so hidden matches are left out.
  await expect(page.getByText("Шримад-Бхагаватам").filter({ visible: true }).first()).toBeVisible();
});
