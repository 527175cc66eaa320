/*
 * Finds controls by their accessible names and fills in the sign-up for the tests.
 * `fillAccountForm` leaves the completed form unsent, so that a test can decide how to send it,
 * while `fillRoleProfile` starts at the choice of a role and also saves.
 */
import type { Page } from "@playwright/test";
import { expect, t } from "./fixtures";

/**
 * The whole name has to match here, whereas `press` accepts a part of it.
 */
export const field = (page: Page, name: string) => page.getByRole("textbox", { name, exact: true });
export const press = (page: Page, name: string) => page.getByRole("button", { name }).click();

/** Completes the first step of the sign-up, including the consent to the documents. */
export async function fillAccountForm(page: Page, email: string, password: string) {
  await field(page, t("registration.email")).fill(email);
  await field(page, t("registration.password")).fill(password);
  await field(page, t("registration.confirmPassword")).fill(password);
  await page.getByRole("switch", { name: t("registration.agreement") }).click();
  for (const name of [t("registration.termsOfUse"), t("registration.privacyPolicy")]) {
    await press(page, name);
    // Going back before the document is the top screen could leave the form instead.
    await page.waitForFunction(() => history.state.screens.at(-1).name === "LegalDocument");
    await page.goBack();
    // The check mark shows that the form has registered the visit.
    await expect(page.getByRole("button", { name: `${name} ✓` })).toBeVisible();
  }
}

/** Completes the remaining steps for a new user with a role. */
export async function fillRoleProfile(page: Page, name: string) {
  await page.getByRole("radio", { name: t("roleDetail.roles.devotee") }).click();
  await press(page, t("roleDetail.cta"));
  await field(page, t("registration.karmicName")).fill(name);
  await press(page, t("registration.country"));
  await field(page, t("common.search")).fill("Portu");
  await press(page, "Португалия");
  await press(page, `${t("registration.city")}, `);
  await press(page, "Лиссабон");
  await press(page, t("roleProfile.saveProfile"));
}
