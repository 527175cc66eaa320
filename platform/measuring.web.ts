import { UIManager } from "react-native";

type Tell = (x: number, y: number, width: number, height: number, left: number, top: number) => void;

/** Where something lies on the page. */
interface Place {
  left: number;
  top: number;
}

const waiting: [node: HTMLElement, tell: Tell][] = [];

/**
 * React Native's kit for browsers (0.21) measures each view in a timer of its own. Whoever hears of a size changes the page, so
 * that the browser has to lay it out again for the next one: a list of pictures spent most of its time on that. Here all views
 * that wait are measured together, and told afterwards.
 */
Object.assign(UIManager, {
  measure(node: HTMLElement, tell: Tell) {
    if (waiting.push([node, tell]) === 1) setTimeout(measureAll, 0);
  },
});

function measureAll(): void {
  const places = new Map<Element, Place>();
  const measured = waiting.splice(0).flatMap(([node, tell]) => {
    const parent = node.parentElement;
    if (!node.isConnected || !parent) return [];
    const [{ left, top }, around] = [findPlace(node, places), findPlace(parent, places)];
    const { offsetWidth, offsetHeight } = node;
    return () => tell(left - around.left, top - around.top, offsetWidth, offsetHeight, left, top);
  });
  // One that fails keeps nobody else from hearing.
  for (const tell of measured) queueMicrotask(tell);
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
