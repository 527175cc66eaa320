/*
 * Checks that stored text is merged over the initial panels, and that unusable text gives the
 * initial ones.
 */
import { asyncStore } from "platform/asyncStore";
import { openPanels } from "./openPanels";

const atFirst = openPanels.initial;

test.each([
  ['{"models":true}', { ...atFirst, models: true }],
  ['{"quick":false,"later":true}', { ...atFirst, quick: false, later: true }],
  ["null", atFirst],
  ["5", atFirst],
  ["{", atFirst],
])("reads the stored value %s", async (text, panels) => {
  // Keeps warnings out of the test output, as "{" makes JSON.parse throw.
  jest.spyOn(console, "warn").mockImplementation();
  await asyncStore.setItem(openPanels.name, text);
  expect(await openPanels.get()).toEqual(panels);
});
