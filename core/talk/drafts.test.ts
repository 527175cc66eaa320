import { replaceWords } from "./drafts";

test.each([
  ["typing on", "Hello", "Hello", "Hello there", "Hello there"],
  ["sending", "Hello\nthere", "Hello\nthere", "", ""],
  ["sending, with a long draft in another tab", "A long draft\nYes", "Yes", "", "A long draft"],
  ["typing where another tab has a draft", "A long draft", "", "Yes", "A long draft\nYes"],
  ["typing on between the drafts of others", "One\nYes\nTwo", "Yes", "Yes!", "One\nYes!\nTwo"],
  ["sending what another tab has typed on", "Hello there", "Hello", "", "Hello there"],
  ["only blanks before", "", " ", "Hello", "Hello"],
])("after %s", (_, stored, before, now, left) => {
  expect(replaceWords(stored, before, now)).toBe(left);
});
