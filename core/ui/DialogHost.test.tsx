import { fireEvent, render, screen } from "@testing-library/react-native";
import { DialogHost } from "./DialogHost";
import { dialog } from "./dialog";

jest.mock("core/session/UserProvider", () => ({ useUser: () => ({}) }));

test("a press outside the dialog cancels it, and the caller has received the typed text", async () => {
  const onType = jest.fn();
  const answer = dialog.ask({ title: "Your review", skip: "Skip", onType });
  await render(<DialogHost />);
  await fireEvent.changeText(screen.getByPlaceholderText("Your review"), "Good");
  await fireEvent.press(screen.getByLabelText("Close", { includeHiddenElements: true }));
  expect(await answer).toBeUndefined();
  expect(onType).toHaveBeenLastCalledWith("Good");
});
