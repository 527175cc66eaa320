import type { KeyboardEvent, MouseEvent, SyntheticEvent } from "react";
import type { PressableProps } from "react-native";

/** What is chosen is said in other words of each role: a tab is selected, a switch is checked, a button is pressed. */
const choices = ["checkbox", "menuitem", "radio", "switch", "tab"];

/** What react-native-web (0.21) leaves out of its Pressable: keys, and how a state is said. */
export function browserPress(props: PressableProps): object {
  const { accessibilityRole: role = "", disabled, focusable, onLongPress } = props;
  const isSelected = props["aria-selected"];
  const isBusy = disabled ? undefined : props["aria-busy"];
  return {
    "aria-selected": role === "tab" ? isSelected : undefined,
    "aria-pressed": role === "button" ? isSelected : undefined,
    ...(isBusy !== undefined && { ref: isBusy ? markBusy : markReady }),
    // Left to fingers: keys and screen readers have other ways to the same.
    ...(focusable === false && { tabIndex: -1, accessibilityLabel: undefined }),
    onKeyDown: choices.includes(role) ? pressWithSpace : undefined,
    onContextMenu: (event: MouseEvent<HTMLElement>) => {
      if (!onLongPress || !isOwn(event) || !isFromKey(event)) return;
      event.preventDefault();
      onLongPress(event as never);
    },
  };
}

/** A button that is really disabled loses the focus, and the kit disables whatever is said to be. */
const markBusy = (control: HTMLElement | null) => control?.setAttribute("aria-disabled", "true");
const markReady = (control: HTMLElement | null) => control?.removeAttribute("aria-disabled");

/** And not of a control that stands within. */
const isOwn = ({ target, currentTarget }: SyntheticEvent) => target === currentTarget;

/** The menu key, or Shift and F10. Fingers and mice say what they are. */
const isFromKey = ({ nativeEvent, button }: MouseEvent) =>
  button !== 2 && !(nativeEvent as PointerEvent).pointerType;

function pressWithSpace(event: KeyboardEvent<HTMLElement>) {
  if (event.key !== " " || !isOwn(event)) return;
  event.preventDefault(); // the page would scroll
  if (!event.repeat) event.currentTarget.click();
}
