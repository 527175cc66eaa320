const vowels: Record<string, [letter: string, sign: string]> = {
  a: ["अ", ""],
  ā: ["आ", "ा"],
  i: ["इ", "ि"],
  ī: ["ई", "ी"],
  u: ["उ", "ु"],
  ū: ["ऊ", "ू"],
  ṛ: ["ऋ", "ृ"],
  ṝ: ["ॠ", "ॄ"],
  e: ["ए", "े"],
  ai: ["ऐ", "ै"],
  o: ["ओ", "ो"],
  au: ["औ", "ौ"],
};

const latinOnes = "k kh g gh ṅ c ch j jh ñ ṭ ṭh ḍ ḍh ṇ t th d dh n p ph b bh m y r l v ś ṣ s h".split(" ");
const indianOnes = [..."कखगघङचछजझञटठडढणतथदधनपफबभमयरलवशषसह"];
const consonants = new Map(latinOnes.map((letter, index) => [letter, indianOnes[index]]));

const others: Record<string, string> = { ṃ: "ं", ḥ: "ः", "'": "ऽ" };
const silent = "्";
const sound = /[kgcjṭḍtdpb]h|a[iu]|./gsu;

/**
 * Converts Sanskrit from Latin transliteration (IAST) to Devanagari. There a word that ends in a consonant is joined
 * to the next one, and hyphens within words don't exist.
 */
export function toDevanagari(latin: string): string {
  const written = latin
    .normalize("NFC")
    .replaceAll("-", "")
    .replace(/ (?=')/g, "")
    .replace(/(?<=[^aāiīuūṛṝeoṃḥ\s]) /gu, "");
  let text = "";
  let isOpen = false; // the last consonant has no vowel yet
  for (const [letter] of written.matchAll(sound)) {
    const [alone, joined] = vowels[letter] ?? [];
    const consonant = consonants.get(letter);
    if (alone !== undefined) text += isOpen ? joined : alone;
    else text += (isOpen ? silent : "") + (consonant ?? others[letter] ?? letter);
    isOpen = consonant !== undefined;
  }
  return isOpen ? text + silent : text;
}
