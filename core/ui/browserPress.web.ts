import type { KeyboardEvent, MouseEvent, SyntheticEvent } from "react";
import type { PressableProps } from "react-native";
import { isMenuKey } from "./menuKey";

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
    onKeyDown: (event: KeyboardEvent<HTMLElement>) => {
      if (!isOwn(event)) return;
      if (event.key === " " && choices.includes(role)) pressWithSpace(event);
      if (onLongPress && isMenuKey(event)) onLongPress(event as never);
    },
    // The browser's own menu would come for that key, too.
    onContextMenu: (event: MouseEvent) => {
      if (onLongPress && isOwn(event) && isFromKey(event)) event.preventDefault();
    },
  };
}

/** A button that is really disabled loses the focus, and the kit disables whatever is said to be. */
const markBusy = (control: HTMLElement | null) => control?.setAttribute("aria-disabled", "true");
const markReady = (control: HTMLElement | null) => control?.removeAttribute("aria-disabled");

/** And not of a control that stands within. */
const isOwn = ({ target, currentTarget }: SyntheticEvent) => target === currentTarget;

/** Fingers and mice say what they are. */
const isFromKey = ({ nativeEvent, button }: MouseEvent) =>
  button !== 2 && !(nativeEvent as PointerEvent).pointerType;

function pressWithSpace(event: KeyboardEvent<HTMLElement>) {
  event.preventDefault(); // the page would scroll
  if (!event.repeat) event.currentTarget.click();
}
