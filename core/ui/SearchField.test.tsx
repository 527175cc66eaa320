/*
 * Tests when `SearchField` reports a search and when a new `value` replaces the typed text, using
 * fake timers for the debounce.
 */
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { SearchField } from "./SearchField";

jest.mock("core/session/UserProvider", () => ({ useUser: () => ({}) }));

const onSearch = jest.fn();
const field = () => screen.getByPlaceholderText("Tea");
const show = (value: string) => <SearchField value={value} onSearch={onSearch} placeholder="Tea" />;

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.useRealTimers();
  onSearch.mockClear();
});

test("searches after a debounce or on submit, and not after unmounting", async () => {
  await render(show(""));
  for (const text of ["t", "te", " tea "]) await fireEvent.changeText(field(), text);
  // Just short of the 350 ms pause, counted from the last change.
  await act(async () => jest.advanceTimersByTime(340));
  expect(onSearch).not.toHaveBeenCalled();
  await fireEvent(field(), "submitEditing");
  await act(async () => jest.advanceTimersByTime(1000));
  // A single call shows that submitting replaced the waiting search; the text arrives trimmed.
  expect(onSearch.mock.calls).toEqual([["tea"]]);

  await fireEvent.changeText(field(), "teapot");
  // Unmounting must cancel the search for "teapot", which is still waiting.
  await screen.unmount();
  jest.advanceTimersByTime(1000);
  expect(onSearch).toHaveBeenCalledTimes(1);
});

test("resetting the search clears the field, but results don't overwrite newer input", async () => {
  await render(show(""));
  await fireEvent.changeText(field(), "teapot");
  // Results for "tea" arrive while the user has already typed on. Only a reset to "" may change
  // the field.
  await screen.rerender(show("tea"));
  expect(field().props.value).toBe("teapot");
  await screen.rerender(show(""));
  expect(field().props.value).toBe("");
});
