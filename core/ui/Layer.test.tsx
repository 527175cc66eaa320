/*
 * Checks that `Layer` reacts to a document picker that stays open until the test resolves its
 * promise.
 */
import { act, render, screen } from "@testing-library/react-native";
import { pickDocument } from "platform/documents";
import { Text } from "react-native";
import { Layer } from "./Layer";

const mockPick = jest.fn();
jest.mock("expo-document-picker", () => ({ getDocumentAsync: () => mockPick() }));

test("on an iPhone an open layer hides while a system sheet is open, and keeps its content", async () => {
  let close = (_: object) => {};
  // The promise runs its callback at once, so `close` is already the real resolver here.
  mockPick.mockReturnValue(new Promise((resolve) => (close = resolve)));
  await render(
    <Layer onClose={() => {}}>
      <Text>A room's picture</Text>
    </Layer>,
  );
  const content = screen.getByText("A room's picture");
  expect(content).toBeVisible();
  // Wrapped in an object, as `act` would otherwise wait for the pick itself, which ends only after
  // `close`.
  const picking = await act(async () => ({ done: pickDocument(["*/*"]) }));
  expect(content).not.toBeVisible();
  await act(async () => {
    close({ assets: null });
    await picking.done;
  });
  expect(content).toBeVisible();
});
