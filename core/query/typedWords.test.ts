import { leaveOutArrived } from "./typedWords";

const [delhi, agra, puri] = ["Delhi", "Agra", "Puri"].map((name) => ({ key: name, name }));
const added = { key: "new 1", name: "Agra " };

test.each([
  ["a stop that had arrived isn't added twice", [delhi, agra], {}, [delhi, added]],
  ["one that had not is still to be sent", [delhi], { route: [delhi, added] }, [delhi]],
  ["nor is it lost where others came first", [delhi, puri], { route: [delhi, added] }, [delhi, puri]],
])("after a save without an answer, %s", (_, stored, own, route) => {
  const sent = { route: [delhi, added] };
  const typed = { before: { route: [delhi] }, own: sent };
  const last = { own: sent, fields: sent, changes: sent };
  const now = { route: stored };
  expect(leaveOutArrived<object, object>(typed, now, now, last)).toMatchObject({
    rest: { own },
    now: { route },
  });
});
