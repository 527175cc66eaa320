/*
 * Checks that a mounted component swaps its placeholder for a text added later: the store's
 * "added" event replaces the language's translation object, and the new identity triggers the
 * re-render.
 */
import { act, render, screen } from "@testing-library/react-native";
import { Text } from "react-native";
import { i18n, languageChosen } from "./i18n";
import { useTranslation } from "./useTranslation";

const Title = () => <Text>{useTranslation().find("test.title") ?? "..."}</Text>;

test("a text that loads late appears in components already rendered", async () => {
  await languageChosen;
  await render(<Title />);
  expect(screen.getByText("...")).toBeOnTheScreen();
  await act(async () => void i18n.addResource(i18n.language, "translation", "test.title", "Обучение"));
  expect(screen.getByText("Обучение")).toBeOnTheScreen();
});
