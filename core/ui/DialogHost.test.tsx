import { fireEvent, render, screen } from "@testing-library/react-native";
import { DialogHost } from "./DialogHost";
import { dialog, openDialogs } from "./dialog";

jest.mock("core/session/UserProvider", () => ({ useUser: () => ({}) }));

test("a tap beside a question closes it only while nothing is typed there", async () => {
  const onType = jest.fn();
  const answer = dialog.ask({ title: "Your review", onType });
  await render(<DialogHost />);
  const tapBeside = () => fireEvent.press(screen.getByLabelText("Close", { includeHiddenElements: true }));

  await fireEvent.changeText(screen.getByPlaceholderText("Your review"), "Good");
  await tapBeside();
  expect(openDialogs.get()).toHaveLength(1);
  expect(onType).toHaveBeenCalledWith("Good");

  await fireEvent.changeText(screen.getByPlaceholderText("Your review"), "");
  await tapBeside();
  expect(await answer).toBeUndefined();
});
