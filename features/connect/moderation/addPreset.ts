/** Adds a ready-made sentence to a note on a line of its own, and only once. */
export function addPreset(note: string, preset: string): string {
  const written = note.trim();
  if (!written) return preset;
  return written.includes(preset) ? note : `${written}\n${preset}`;
}
