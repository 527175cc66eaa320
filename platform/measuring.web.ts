import { UIManager } from "react-native";

type Tell = (x: number, y: number, width: number, height: number, left: number, top: number) => void;

/** Position relative to the page. */
interface Place {
  left: number;
  top: number;
}

const waiting: [node: HTMLElement, callback: Tell][] = [];

/**
 * Replaces `measure` of react-native-web (0.21), which measures each view in a timer of its own. Its callbacks change
 * the page, so the browser had to do a new layout for each view, and lists of pictures spent most of their time on
 * that. Here all waiting views are measured first, and then all callbacks are called.
 */
Object.assign(UIManager, {
  measure(node: HTMLElement, callback: Tell) {
    if (waiting.push([node, callback]) === 1) setTimeout(measureAll, 0);
  },
});

function measureAll(): void {
  const places = new Map<Element, Place>();
  const measured = waiting.splice(0).flatMap(([node, callback]) => {
    const parent = node.parentElement;
    if (!node.isConnected || !parent) return [];
    const [{ left, top }, around] = [findPlace(node, places), findPlace(parent, places)];
    const { offsetWidth, offsetHeight } = node;
    return () => callback(left - around.left, top - around.top, offsetWidth, offsetHeight, left, top);
  });
  // A callback that throws doesn't affect the others.
  for (const callback of measured) queueMicrotask(callback);
}

function findPlace(node: HTMLElement, places: Map<Element, Place>): Place {
  const known = places.get(node);
  if (known) return known;
  const place = { left: node.offsetLeft, top: node.offsetTop };
  const parent = node.offsetParent as HTMLElement | null;
  if (parent) {
    const around = findPlace(parent, places);
    place.left += around.left + parent.clientLeft - parent.scrollLeft;
    place.top += around.top + parent.clientTop - parent.scrollTop;
  } else {
    place.left -= window.scrollX;
    place.top -= window.scrollY;
  }
  places.set(node, place);
  return place;
}
