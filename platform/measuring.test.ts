import { UIManager } from "react-native";

test("views that wait for their size are all measured before one of them changes the page", async () => {
  Object.assign(window, { scrollX: 0, scrollY: 0 });
  require("./measuring.web");
  const deeds: string[] = [];
  const page = { offsetLeft: 0, offsetTop: 0, offsetParent: null };
  const list = {
    offsetLeft: 5,
    offsetTop: 50,
    offsetParent: page,
    clientLeft: 1,
    clientTop: 1,
    scrollLeft: 0,
    scrollTop: 20,
  };
  const createRow = (name: string, offsetTop: number) => ({
    offsetLeft: 0,
    offsetTop,
    offsetParent: list,
    parentElement: list,
    isConnected: true,
    offsetHeight: 40,
    get offsetWidth() {
      deeds.push(`${name} measured`);
      return 300;
    },
  });
  const gone = { isConnected: false };
  const measure = (node: object, name: string) =>
    (UIManager.measure as unknown as (node: object, tell: (...place: number[]) => void) => void)(
      node,
      (...place) => deeds.push(`${name}: ${place}`),
    );
  measure(createRow("first", 0), "first");
  measure(gone, "gone");
  measure(createRow("second", 40), "second");
  await new Promise((resolve) => setTimeout(resolve, 1));
  expect(deeds).toEqual([
    "first measured",
    "second measured",
    "first: 1,-19,300,40,6,31",
    "second: 1,21,300,40,6,71",
  ]);
});
