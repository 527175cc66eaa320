/*
 * Checks with plain objects as fake nodes that `measure` reads the layout of all waiting nodes
 * before it calls back, and that the reported positions are right.
 */
import { UIManager } from "react-native";

test("all waiting views are measured before a callback changes the page", async () => {
  Object.assign(window, { scrollX: 0, scrollY: 0 });
  require("./measuring.web");
  const calls: string[] = [];
  const at = { offsetLeft: 0, offsetTop: 0, clientLeft: 0, clientTop: 0, scrollLeft: 0, scrollTop: 0 };
  const page = { ...at, offsetParent: null };
  const list = { ...at, offsetTop: 50, clientTop: 1, scrollTop: 20, offsetParent: page };
  const createRow = (name: string, offsetTop: number) => ({
    offsetLeft: 0,
    offsetTop,
    offsetParent: list,
    parentElement: list,
    isConnected: true,
    offsetHeight: 40,
    // Logs when the layout is read, so that the order relative to the callbacks is visible.
    get offsetWidth() {
      calls.push(`${name} measured`);
      return 300;
    },
  });
  // A node that has left the page gets no callback.
  const gone = { isConnected: false };
  const measure = (node: object, name: string) =>
    (UIManager.measure as unknown as (node: object, callback: (...place: number[]) => void) => void)(
      node,
      (...place) => calls.push(`${name}: ${place}`),
    );
  measure(createRow("first", 0), "first");
  measure(gone, "gone");
  measure(createRow("second", 40), "second");
  // This timer starts after that of `measure`, so the callbacks have run when it ends.
  await new Promise((resolve) => setTimeout(resolve, 1));
  // The first row's top is 50 + 1 - 20 = 31 on the page, and 31 - 50 = -19 relative to the list.
  expect(calls).toEqual([
    "first measured",
    "second measured",
    "first: 0,-19,300,40,0,31",
    "second: 0,21,300,40,0,71",
  ]);
});
