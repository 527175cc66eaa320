/*
 * Checks which presses get through when a control is replaced or changed between two quick taps.
 * The tests follow one pattern: press, re-render with the successor, let the fake clock run, press
 * again and look at the recorded calls. They first move the clock on by a second, so that the last
 * press of the preceding test, made at the same spot, is no longer recent.
 */
import { fireEvent, render } from "@testing-library/react-native";
import { Text } from "react-native";
import { Pressable } from "./Pressable";
import { SlideArea } from "./SlideArea";

/**
 * Differences from the first press: a new key or place, plus props that `draw` passes to both
 * renders.
 */
interface Change {
  key?: string;
  place?: object;
  "aria-checked"?: boolean;
}

const spot = { x: 100, y: 200 };
const later = (milliseconds: number) => jest.advanceTimersByTime(milliseconds);

jest.useFakeTimers();

// Columns: case, first label, second label, change, pause in milliseconds, and whether the second
// press counts.
test.each([
  ["the same control", "Plus", "Plus", {}, 300, true],
  [
    "another control that moved to the same position",
    "Accept: Anna",
    "Accept: Boris",
    { key: "other" },
    300,
    false,
  ],
  ["the same control with a new meaning", "Remove friend", "Add friend", {}, 300, false],
  ["a toggle whose label changes", "Like", "Unlike", { "aria-checked": true }, 300, true],
  [
    "another control at another position",
    "Archive",
    "Pin",
    { key: "other", place: { x: 160, y: 200 } },
    100,
    true,
  ],
  ["another control after a pause", "Archive", "Pin", { key: "other" }, 600, true],
  ["another control by keyboard or screen reader", "Open", "Close", { key: "other", place: {} }, 100, true],
])("whether a second press reaches %s", async (_, first, second, change, pause, isReached) => {
  // An empty `place` isn't replaced by the default, so that press has no coordinates, like one
  // from a keyboard.
  const { place = spot, key = "one", ...state }: Change = change;
  const pressed = jest.fn();
  // With another key React mounts a new control, whose `useId` differs; with the same key only the
  // props change.
  const draw = (name: string, itsKey: string) => (
    <Pressable key={itsKey} accessibilityLabel={name} onPress={() => pressed(name)} {...state} />
  );
  const press = (name: string, { x, y }: { x?: number; y?: number }) =>
    fireEvent.press(screen.getByLabelText(name), { nativeEvent: { pageX: x, pageY: y } });
  later(1000);
  const screen = await render(draw(first, "one"));
  await press(first, spot);
  await screen.rerender(draw(second, key));
  later(pause);
  await press(second, place);
  expect(pressed.mock.calls.flat()).toEqual(isReached ? [first, second] : [first]);
});

// Without an accessibility label the name comes from the child text, so the same mounted control
// changes its meaning from "Join" to "Leave".
test("a double tap on 'Join' doesn't press 'Leave', which replaces it", async () => {
  const pressed = jest.fn();
  const draw = (words: string) => (
    <Pressable onPress={() => pressed(words)}>
      <Text>{words}</Text>
    </Pressable>
  );
  later(1000);
  const screen = await render(draw("Join"));
  const press = (words: string) =>
    fireEvent.press(screen.getByText(words), { nativeEvent: { pageX: spot.x, pageY: spot.y } });
  await press("Join");
  await screen.rerender(draw("Leave"));
  later(300);
  await press("Leave");
  expect(pressed.mock.calls.flat()).toEqual(["Join"]);
});

test("a double tap on a steady toggle switches it only once", async () => {
  const pressed = jest.fn();
  // For a steady toggle the state is part of the identity, which changes here from `false` to
  // `true`. Without `isSteady` it would stay the same and the second press would count.
  const draw = (isOn: boolean) => (
    <Pressable accessibilityLabel="Subscribe" aria-checked={isOn} isSteady onPress={pressed} />
  );
  later(1000);
  const screen = await render(draw(false));
  const press = () =>
    fireEvent.press(screen.getByLabelText("Subscribe"), { nativeEvent: { pageX: spot.x, pageY: spot.y } });
  await press();
  await screen.rerender(draw(true));
  later(300);
  await press();
  expect(pressed).toHaveBeenCalledTimes(1);
  // After the longer pause the same toggle, still on, can be pressed again.
  later(600);
  await press();
  expect(pressed).toHaveBeenCalledTimes(2);
});

test("a double tap doesn't move a slider that appears at the same position", async () => {
  const slid = jest.fn();
  later(1000);
  const screen = await render(<Pressable accessibilityLabel="Open" onPress={slid} />);
  const touch = { nativeEvent: { pageX: spot.x, pageY: spot.y } };
  await fireEvent.press(screen.getByLabelText("Open"), touch);
  await screen.rerender(<SlideArea label="Volume" value={1} onSlide={slid} onChange={slid} />);
  // Asks the slider directly whether it would take the touch, which is decided before any sliding.
  const takesTouch = () => screen.getByLabelText("Volume").props.onStartShouldSetResponder(touch);
  later(300);
  expect(takesTouch()).toBe(false);
  // Now 600 ms have passed since the press.
  later(300);
  expect(takesTouch()).toBe(true);
});
