/*
 * Takes new users through the sign-up, from the account form to the role and the profile, and
 * interrupts them on the way. Slow answers, a reload, a taken address and a refused request must
 * neither lose input nor lead to a dead end. The results are read from the page and from the
 * server's accounts. The last test changes the role of an existing user, which leads through
 * similar forms.
 */
import { field, fillAccountForm, press } from "../accountForm";
import { holdAnswer } from "../answers";
import { expect, t, test } from "../fixtures";

test("a new user signs up over a slow connection and changes the role without losing input", async ({
  visitor,
  control,
  server,
}) => {
  const page = await visitor();
  await page.goto("/register");
  // The capital letter and the space at the end matter later: the account is found by the address
  // in lower case, and the log-in needs the password with its space.
  await fillAccountForm(page, "Olga@selvara.test", "blank at the end ");
  const answer = await holdAnswer(page, "**/api/register");
  // The second click comes while the answer to the first is held, and the sign-up must still go on
  // normally after the release.
  await page.getByRole("button", { name: t("registration.next") }).dblclick();
  await answer.release();

  await page.getByRole("radio", { name: t("roleDetail.roles.devotee") }).click();
  await press(page, t("roleDetail.cta"));
  await field(page, t("registration.karmicName")).fill("Ольга");
  await page.getByLabel(t("registration.dob")).fill("1990-01-05");
  await press(page, t("roleProfile.saveProfile"));
  // The profile isn't saved without a city. The user leaves the form at this point to choose
  // another role.
  await expect(page.getByText(t("profile.chooseCity"))).toBeVisible();
  await press(page, t("common.ok"));
  await press(page, t("common.back"));

  await page.getByRole("radio", { name: t("roleDetail.roles.yogi") }).click();
  await press(page, t("roleDetail.cta"));
  // The name typed for the first role has to be carried over into the form of the second.
  await expect(field(page, t("registration.karmicName"))).toHaveValue("Ольга");
  await press(page, t("registration.country"));
  await field(page, t("common.search")).fill("Росс");
  await press(page, "Россия");
  // `press` accepts a part of a name, so the comma selects the button whose name goes on after the
  // label.
  await press(page, `${t("registration.city")}, `);
  await field(page, t("common.search")).fill("Атлантида");
  await expect(page.getByText(t("common.nothingFound"))).toBeVisible();
  // The search ignores case: "каз" finds "Казань", which the account stores as "Kazan".
  await field(page, t("common.search")).fill("каз");
  await press(page, "Казань");
  await press(page, t("roleProfile.saveProfile"));
  await expect(page).toHaveURL(/portal/);

  const olga = server.core.accounts.findByEmail("olga@selvara.test")?.user;
  expect(olga).toMatchObject({ country: "Russia", city: "Kazan" });
  // Ending the session brings the app back to the log-in, where the password is tried as it was
  // typed.
  await control("session", { userId: olga?.ID, end: "session" });
  await page.getByPlaceholder(t("auth.emailPlaceholder")).fill("olga@selvara.test");
  await page.getByPlaceholder(t("auth.passwordPlaceholder")).fill("blank at the end ");
  await press(page, t("auth.loginScreen.loginButton"));
  await expect(page).toHaveURL(/portal/);
});

test("the form scrolls to missing fields, and an existing account leads to the log-in", async ({
  visitor,
  control,
}) => {
  // The account exists before the form is sent, so the address is already taken once the passwords
  // agree.
  await control("account", { email: "anna@selvara.test" });
  const page = await visitor();
  await page.goto("/register");
  await fillAccountForm(page, "anna@selvara.test", "another word");
  const confirmation = field(page, t("registration.confirmPassword"));
  // Differs from the password by one letter. After the message is closed, the focus has to be in
  // this field.
  await confirmation.fill("another world");
  await press(page, t("registration.next"));
  await page.getByRole("button", { name: t("common.ok"), exact: true }).click();
  await expect(confirmation).toBeFocused();

  await confirmation.fill("another word");
  await press(page, t("registration.next"));
  await press(page, t("registration.loginCta"));
  await expect(page.getByPlaceholder(t("auth.passwordPlaceholder"))).toBeVisible();
});

test("a reload during the sign-up continues with the profile, including the photo", async ({
  visitor,
  server,
}) => {
  const page = await visitor();
  await page.goto("/register");
  await fillAccountForm(page, "tanya@selvara.test", "selvara");
  await press(page, t("registration.next"));
  await expect(page.getByText(t("roleDetail.subtitle"))).toBeVisible();

  // The account has been created by now, so the app goes on with its profile instead of an empty
  // sign-up.
  await page.reload();
  await press(page, t("app.photo.add"));
  const chooser = page.waitForEvent("filechooser");
  await press(page, t("common.gallery"));
  await (await chooser).setFiles("assets/logo_tilak.png");
  await field(page, t("registration.name")).fill("Таня");
  // Listens before the form is sent, as the photo could otherwise be uploaded before the wait
  // begins.
  const upload = page.waitForResponse("**/api/upload-avatar");
  await press(page, t("registration.updateProfile"));
  expect((await upload).ok()).toBe(true);
  await expect(page).toHaveURL(/portal/);
  const account = server.core.accounts.findByEmail("tanya@selvara.test");
  expect(account?.user).toMatchObject({
    karmicName: "Таня",
    avatarUrl: expect.stringContaining("/uploads/"),
  });
});

test("changing the role needs the loaded profile, and updates the open editor", async ({
  person,
  control,
}) => {
  const { page, open } = await person({ karmicName: "Вера", city: "Moscow", role: "user" });
  await open("EditProfile");
  await field(page, t("dating.bio")).fill("Рисую акварелью");
  await press(page, t("settings.changeRole"));
  await page.getByRole("radio", { name: t("roleDetail.roles.yogi") }).click();

  // Refuses the request for the user's own profile, which the form needs for its values.
  await control("fault", { path: "/api/contacts/me", kind: "refuse", status: 403 });
  await press(page, t("roleDetail.ctaSettings"));
  await expect(page.getByText(t("app.failed"))).toBeVisible();
  // A form without the loaded values must not be offered for saving, as it could overwrite the
  // profile with empty fields.
  await expect(page.getByRole("button", { name: t("common.save") })).toBeHidden();
  await press(page, t("common.retry"));

  await field(page, t("registration.karmicName")).fill("Вера Новая");
  await press(page, t("roleProfile.saveProfile"));
  await press(page, t("common.back"));
  await expect(
    page.getByText(t("roleDetail.roles.yogi"), { exact: true }).filter({ visible: true }),
  ).toBeVisible();
  // The open editor takes over the name saved in the other form but keeps the bio, which hasn't
  // been saved yet.
  await expect(field(page, t("registration.karmicName"))).toHaveValue("Вера Новая");
  await expect(field(page, t("dating.bio"))).toHaveValue("Рисую акварелью");

  // The next change has a waiting period, which is shown before the form is filled in.
  await press(page, t("settings.changeRole"));
  await page.getByRole("radio", { name: t("roleDetail.roles.devotee") }).click();
  await expect(page.getByText(t("profile.roleCooldown", { days: 30 }))).toBeVisible();
  await expect(page.getByRole("button", { name: t("roleDetail.ctaSettings") })).toBeDisabled();
});
