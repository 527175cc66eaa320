/*
 * Renders the legal documents inside the providers they need, with the server's settings and the
 * opening of links replaced by mocks. The tests cover the choice of language, the switch from
 * default values to the server's, and the message after a link fails to open. Expected texts are
 * the real translations, so changing those breaks the tests.
 */
import { QueryClientProvider } from "@tanstack/react-query";
import { fireEvent, render, screen } from "@testing-library/react-native";
import { changeLanguage, textsReady } from "core/language/i18n";
import { queryClient } from "core/query/queryClient";
import { UserProvider } from "core/session/UserProvider";
import { SettingsProvider } from "core/settings/SettingsProvider";
import { dialog } from "core/ui/dialog";
import { openLink } from "platform/links";
import LegalDocumentScreen from "./LegalDocumentScreen";
import { DEFAULT_LEGAL_RUNTIME_CONFIG } from "./legalConfig";
import { legalConfigService } from "./legalConfigService";

jest.mock("platform/links", () => ({ openLink: jest.fn() }));

const getConfig = jest.spyOn(legalConfigService, "getPublicConfig");
beforeAll(textsReady);
// The settings are cached under one key, so without clearing, the answer from one test would
// appear in the next.
beforeEach(() => {
  queryClient.clear();
  getConfig.mockResolvedValue(DEFAULT_LEGAL_RUNTIME_CONFIG);
});

const show = (props: Parameters<typeof LegalDocumentScreen>[0]) =>
  render(
    <QueryClientProvider client={queryClient}>
      <UserProvider>
        <SettingsProvider>
          <LegalDocumentScreen {...props} />
        </SettingsProvider>
      </UserProvider>
    </QueryClientProvider>,
  );

// A regional code such as "ru-RU" counts as Russian. An unsupported one gives English even in a
// Russian app, and with none the app's language is used.
test.each([
  ["en", "ru-RU", "Условия использования", /· Русский$/],
  ["ru", "pt", "Terms of Use", /· English$/],
  ["hi", undefined, "उपयोग की शर्तें", /· हिन्दी$/],
] as const)("in an app in %s, a document in %s has the title %s", async (own, language, title, label) => {
  await changeLanguage(own);
  await show({ type: "terms", language });
  expect(screen.getByText(title)).toBeTruthy();
  expect(screen.getByText(label)).toBeTruthy();
});

test("replaces the default values with the server's", async () => {
  // The promise hands its resolve function to this variable, so the test decides when the server
  // answers. Until then the default address must be visible.
  let answer = (_: typeof DEFAULT_LEGAL_RUNTIME_CONFIG) => {};
  getConfig.mockReturnValue(new Promise((resolve) => (answer = resolve)));
  await show({ type: "account-deletion", language: "en" });
  expect(screen.getByText(/privacy@selvara\.example/)).toBeTruthy();
  answer({ ...DEFAULT_LEGAL_RUNTIME_CONFIG, privacyEmail: "law@example.com" });
  expect(await screen.findByText(/law@example\.com/)).toBeTruthy();
});

test("shows an error when nothing can open the web version", async () => {
  // The app is in Russian and the document in Hindi, which shows that the button and the error
  // follow the app's language.
  await changeLanguage("ru");
  const alert = jest.spyOn(dialog, "alert").mockResolvedValue();
  jest.spyOn(console, "warn").mockImplementation();
  await show({ type: "account-deletion", language: "hi" });
  const press = () => fireEvent.press(screen.getByRole("button", { name: "Открыть веб-версию" }));
  await press();
  expect(openLink).toHaveBeenCalledWith("https://selvara.example/delete-account");
  expect(alert).not.toHaveBeenCalled();
  // From here on opening fails, so the same press that was silent before must now raise the alert.
  jest.mocked(openLink).mockRejectedValue(new Error("No browser"));
  await press();
  expect(alert).toHaveBeenCalledWith({ title: "Ошибка", message: "Попробуйте ещё раз" });
});
