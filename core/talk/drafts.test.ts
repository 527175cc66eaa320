import { replaceWords } from "./drafts";

test.each([
  ["typing more", "Hello", "Hello", "Hello there", "Hello there"],
  ["sending", "Hello\nthere", "Hello\nthere", "", ""],
  ["sending, with a long draft in another tab", "A long draft\nYes", "Yes", "", "A long draft"],
  ["typing while another tab has a draft", "A long draft", "", "Yes", "A long draft\nYes"],
  ["editing a draft between those of other tabs", "One\nYes\nTwo", "Yes", "Yes!", "One\nYes!\nTwo"],
  ["sending a draft that was continued in another tab", "Hello there", "Hello", "", "Hello there"],
  ["only whitespace before", "", " ", "Hello", "Hello"],
])("merges the stored draft after %s", (_, stored, before, now, left) => {
  expect(replaceWords(stored, before, now)).toBe(left);
});
