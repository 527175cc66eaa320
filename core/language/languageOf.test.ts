import { languageOf } from "./languageOf";

test.each([
  ["वृंदावन: यमुना से गोवर्धन तक", "hi"],
  ["«Туласи», Покровка, 12", "ru"],
  ["A week of mornings by the Ganges", "en"],
  ["868,5 QMX", undefined],
  ["Google", undefined],
  ["śrī-bhagavān uvāca", undefined],
  [["5", 1], undefined],
])("the language of %s is detected as %s", (text, language) => expect(languageOf(text)).toBe(language));
