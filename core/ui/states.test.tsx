/*
 * Renders `ReadState` with a failed query and checks that the status decides the only way on: 404
 * leads back, 500 to another read.
 */
import { fireEvent, render, screen } from "@testing-library/react-native";
import { ApiFailure } from "core/api/failure";
import { textsReady } from "core/language/i18n";
import { goBack } from "core/navigation/open";
import { ReadState } from "./states";

jest.mock("core/session/UserProvider", () => ({ useUser: () => ({}) }));
jest.mock("core/navigation/open", () => ({ goBack: jest.fn() }));

const refetch = jest.fn();

test.each([
  [500, "Retry", refetch],
  [404, "Back", goBack],
])("after a %i the error state has only the button “%s”", async (status, way, follow) => {
  // The buttons are found by their translated names, so the texts must be there before rendering.
  await textsReady();
  const request = { method: "GET", path: "" };
  const error = new ApiFailure({ status, body: { error: "This order is not there" } as never, request });
  // Only an error with `idle` gets this far: `paused` would show the offline state, `fetching` the
  // spinner.
  await render(<ReadState query={{ isError: true, error, fetchStatus: "idle", refetch }} />);
  expect(screen.getByText("This order is not there")).toBeTruthy();
  expect(screen.getAllByRole("button")).toHaveLength(1);
  await fireEvent.press(screen.getByRole("button", { name: way }));
  expect(follow).toHaveBeenCalledTimes(1);
});
