import type { KeyboardEvent, MouseEvent, SyntheticEvent } from "react";
import type { PressableProps } from "react-native";
import { isMenuKey } from "./menuKey";

/** Roles that react-native-web doesn't press with the space bar. */
const choices = ["checkbox", "menuitem", "radio", "switch", "tab"];

/** Adds what the Pressable of react-native-web (0.21) lacks: keyboard support and attributes for the state. */
export function browserPress(props: PressableProps): object {
  const { accessibilityRole: role = "", disabled, focusable, onLongPress } = props;
  const isSelected = props["aria-selected"];
  const isBusy = disabled ? undefined : props["aria-busy"];
  return {
    "aria-selected": role === "tab" ? isSelected : undefined,
    "aria-pressed": role === "button" ? isSelected : undefined,
    ...(isBusy !== undefined && { ref: isBusy ? markBusy : markReady }),
    // Only for touch and mouse: keyboards and screen readers have another way.
    ...(focusable === false && { tabIndex: -1, accessibilityLabel: undefined }),
    onKeyDown: (event: KeyboardEvent<HTMLElement>) => {
      if (!isOwn(event)) return;
      if (event.key === " " && choices.includes(role)) pressWithSpace(event);
      if (onLongPress && isMenuKey(event)) onLongPress(event as never);
    },
    // Otherwise the browser's context menu would open, too.
    onContextMenu: (event: MouseEvent) => {
      if (onLongPress && isOwn(event) && isFromKey(event)) event.preventDefault();
    },
  };
}

/** A disabled button would lose the focus, and react-native-web disables everything with `aria-disabled`. */
const markBusy = (control: HTMLElement | null) => control?.setAttribute("aria-disabled", "true");
const markReady = (control: HTMLElement | null) => control?.removeAttribute("aria-disabled");

/** Whether the event comes from the element itself, not from a control within. */
const isOwn = ({ target, currentTarget }: SyntheticEvent) => target === currentTarget;

/** Pointer events have a type, key events don't. */
const isFromKey = ({ nativeEvent, button }: MouseEvent) =>
  button !== 2 && !(nativeEvent as PointerEvent).pointerType;

function pressWithSpace(event: KeyboardEvent<HTMLElement>) {
  event.preventDefault(); // otherwise the page scrolls
  if (!event.repeat) event.currentTarget.click();
}
